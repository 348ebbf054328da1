/*
 * Checks how the notification screen asks for its pages, with the network held back so that a test
 * decides when and in which order the answers come. The screen's own calls fill a list of
 * requests, and a test answers or refuses them by index. The page numbers in that list show what
 * was asked for, and the drawn texts show what came of it.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { press } from '../../components/common/forms/fieldTesting';
import { NetworkOps } from '../../services/NetworkOps';
import { NotificationScreen } from './NotificationScreen';
import { showScreen } from './screenTesting';

interface Request {
  page: string;
  answer(data: object): Promise<void>;
  refuse(): Promise<void>;
}

/** Holds back every answer until the test gives it. */
function holdAnswers() {
  // The same array is returned at once and grows later, so requests[1] exists as soon as the
  // screen has asked a second time.
  const requests: Request[] = [];
  jest.spyOn(NetworkOps, 'get').mockImplementation(
    (path) =>
      new Promise((resolve) => {
        const page = new URLSearchParams(path.split('?')[1]).get('page') ?? '';
        // The wrapping in act lets the store and the screen follow the answer before the test goes
        // on.
        const end = (answer: object) => act(async () => resolve(answer));
        requests.push({
          page,
          answer: (data) => end({ status: 200, data }),
          refuse: () => end({ status: 500 }),
        });
      }),
  );
  return requests;
}

const notices = (...texts: string[]) => ({ Policies: texts.map((notification) => ({ notification })) });

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.restoreAllMocks());

test('pages come one at a time until one is empty, and their sections stay apart', async () => {
  const requests = holdAnswers();
  // stopPaging starts as true, as an earlier visit may leave it. The screen has to put it back on
  // mounting, or page 2 would not be asked for.
  showScreen(NotificationScreen, 'notification', { isKnown: true, notificationData: [], stopPaging: true });
  const reachEnd = () => fireEvent(screen.getByText('First'), 'endReached');

  await requests[0]?.answer(notices('First'));
  reachEnd();
  // The second call comes while page 2 is under way: it sends nothing now, but is remembered, so
  // page 3 is asked for as soon as page 2 arrives.
  reachEnd();
  expect(requests.map(({ page }) => page)).toEqual(['1', '2']);
  await requests[1]?.answer(notices('Second'));
  expect(screen.getAllByRole('heading', { name: 'Policies' })).toHaveLength(2);

  reachEnd();
  await requests[2]?.answer({});
  reachEnd();
  expect(requests).toHaveLength(3);
});

test('a page asked for at an earlier visit does not reach the new list', async () => {
  const requests = holdAnswers();
  const AuthStore = showScreen(NotificationScreen, 'notification', { isKnown: true });
  screen.unmount();
  // A new array takes the place of the old one, as on a new visit. The answer to requests[0]
  // belongs to the old one and must be dropped, although it comes first.
  AuthStore.notificationData = [];
  const second = AuthStore.getNotificationData();
  await requests[0]?.answer(notices('Old'));
  await requests[1]?.answer(notices('New'));
  await second;
  expect(AuthStore.notificationData).toEqual([{ title: 'Policies', data: [{ notification: 'New' }] }]);
});

test('without notices the empty screen shows', async () => {
  const requests = holdAnswers();
  showScreen(NotificationScreen, 'notification', { isKnown: true });
  // While the first page is still under way nobody knows yet whether there are notices.
  expect(screen.queryByText('No New Notification!')).toBeNull();
  await requests[0]?.answer({});
  expect(screen.getByText('No New Notification!')).toBeTruthy();
});

test('a page that fails is no end, and says so', async () => {
  const requests = holdAnswers();
  showScreen(NotificationScreen, 'notification', { isKnown: true });
  await requests[0]?.refuse();
  expect(screen.queryByText('No New Notification!')).toBeNull();
  press('Try again');
  await requests[1]?.answer(notices('First'));
  fireEvent(screen.getByText('First'), 'endReached');
  await requests[2]?.refuse();
  expect(screen.getByText('First')).toBeTruthy();
  press('Try again');
  await requests[3]?.answer(notices('Second'));
  // A retry repeats the number that failed, so no page is skipped: 1 fails and is asked for again,
  // then 2 likewise.
  expect(requests.map(({ page }) => page)).toEqual(['1', '1', '2', '2']);
  expect(screen.getByText('Second')).toBeTruthy();
});
