import { act, fireEvent, screen } from '@testing-library/react-native';
import { NetworkOps } from '../../services/NetworkOps';
import { NotificationScreen } from './NotificationScreen';
import { showScreen } from './screenTesting';

type Answer = (data: object) => Promise<void>;

/** Holds back every answer until the test gives it. */
function holdAnswers() {
  const requests: { page: string; answer: Answer }[] = [];
  jest.spyOn(NetworkOps, 'get').mockImplementation(
    (path) =>
      new Promise((resolve) => {
        const page = new URLSearchParams(path.split('?')[1]).get('page') ?? '';
        requests.push({ page, answer: (data) => act(async () => resolve({ status: 200, data })) });
      }),
  );
  return requests;
}

const notices = (...texts: string[]) => ({ Policies: texts.map((notification) => ({ notification })) });

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.restoreAllMocks());

test('pages come one at a time until one is empty, and their sections stay apart', async () => {
  const requests = holdAnswers();
  showScreen(NotificationScreen, 'notification', { notificationData: [], stopPaging: true });
  const reachEnd = () => fireEvent(screen.getByText('First'), 'endReached');

  await requests[0]?.answer(notices('First'));
  reachEnd();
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
  const AuthStore = showScreen(NotificationScreen, 'notification');
  screen.unmount();
  AuthStore.notificationData = [];
  const second = AuthStore.getNotificationData();
  await requests[0]?.answer(notices('Old'));
  await requests[1]?.answer(notices('New'));
  await second;
  expect(AuthStore.notificationData).toEqual([{ title: 'Policies', data: [{ notification: 'New' }] }]);
});

test('without notices the empty screen shows', async () => {
  const requests = holdAnswers();
  showScreen(NotificationScreen, 'notification');
  expect(screen.queryByText('No New Notification!')).toBeNull();
  await requests[0]?.answer({});
  expect(screen.getByText('No New Notification!')).toBeTruthy();
});
