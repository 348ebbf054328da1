import { fireEvent, render, screen } from '@testing-library/react-native';
import type { AppNavigation } from '../../../core/navigation';
import { StoreContext } from '../../../core/stores';
import { openAlert } from '../../../platform/alert';
import type { RootStore } from '../../../RootStore';
import { press } from '../forms/fieldTesting';
import { CardActions } from './CardActions';
import { type CardDetailItem, CardGrid } from './CardGrid';
import { DetailsCard } from './DetailsCard';
import { StatusKeyValue, TextKeyValue } from './KeyValue';

// Without a factory Jest replaces the module's functions with mocks, so `openAlert` shows nothing
// and records its arguments. The call is hoisted above the imports, so the components get the mock
// as well.
jest.mock('../../../platform/alert');

const navigate = jest.fn();
/**
 * Only `navigate` exists here, so a component that calls another navigation method would throw in
 * these tests.
 */
const navigation = { navigate } as unknown as AppNavigation;
const listData = { id: 7 };

// `navigate` is shared by the tests, so without this the `not.toHaveBeenCalled` below would see
// calls of earlier ones.
afterEach(() => jest.clearAllMocks());

test('the head is one button that says whether the card is open', () => {
  const onPress = jest.fn();
  // There is a label for the date but no `primaryValue`, so the whole date text must stay away.
  const info = { secondaryKey: 'Request ID: ', secondaryValue: 'LB-7', primaryKey: 'Request Date: ' };
  const { rerender } = render(<DetailsCard inActive={info} onPress={onPress} />);
  expect(screen.queryByText(/Request Date/)).toBeNull();
  press('Request ID: LB-7');
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(screen.getByRole('button', { name: 'View Details', expanded: false })).toBeTruthy();

  // Without `secondaryKey` the value is drawn as a title, with its capitals toned down.
  rerender(<DetailsCard inActive={{ secondaryValue: 'SERVICE RULES' }} onPress={onPress} show />);
  expect(screen.getByRole('button', { name: 'Hide Details', expanded: true })).toBeTruthy();
  expect(screen.getByText('Service Rules')).toBeTruthy();
});

test('an empty value shows as two underscores, a zero does not', () => {
  render(
    <>
      <TextKeyValue title="Hours" value={null} />
      <TextKeyValue title="Days" value="" />
      <TextKeyValue title="Level" value={0} />
    </>,
  );
  expect(screen.getAllByText('__')).toHaveLength(2);
  expect(screen.getByText('0')).toBeTruthy();
});

test('a status keeps its blanks and opens the history', () => {
  const onPress = jest.fn();
  render(<StatusKeyValue title="Status" status=" Approved " onPress={onPress} />);
  // The default normalizer trims the text before matching; this one returns it unchanged, so the
  // blanks at both ends count.
  fireEvent.press(screen.getByText(' Approved ', { normalizer: (text) => text }));
  expect(onPress).toHaveBeenCalledTimes(1);
});

// Edit alone has the other route and the `edit` flag; View has no flag at all. The expected `type`
// is the mode, although the card is given "Ess".
test.each([
  ['View', 'leaveBalanceNewForm', { type: 'view' }],
  ['Cancel request', 'leaveBalanceNewForm', { type: 'cancel', withdraw: true }],
  ['Edit', 'applyLeave', { type: 'edit', edit: true }],
  ['Withdraw', 'leaveBalanceNewForm', { type: 'withdraw', withdraw: true }],
  ['Report joining', 'leaveBalanceNewForm', { type: 'intimation', withdraw: true }],
])('%s opens its form with the request and the mode', (name, route, params) => {
  render(
    <CardActions
      showEdit
      showCancel
      showWithdraw
      showIntimation
      navigation={navigation}
      viewNavigation="leaveBalanceNewForm"
      editNavigation="applyLeave"
      listData={listData}
      type="Ess"
    />,
  );
  press(name);
  expect(navigate).toHaveBeenCalledWith(route, { listData, ...params });
});

test('a button without a form says so', () => {
  // The view route must not step in for the missing edit route.
  render(<CardActions showEdit navigation={navigation} viewNavigation="applyLeave" />);
  press('Edit');
  expect(navigate).not.toHaveBeenCalled();
  expect(openAlert).toHaveBeenCalledWith('Alert Title', 'Feature under Progress', [{ text: 'OK' }], true);
});

test('the grid downloads a stored document, opens the history, and offers Edit only with the right to it', () => {
  const getDocument = jest.fn();
  // The certificate has an empty path and so gets no link. The proof lies inside a row of the
  // table, so its link comes from `AddViewFooter`.
  const items = (access: string): CardDetailItem[] => [
    { name: 'Attachment', type: 'attachment', value: '/files/7', docName: 'proof.pdf' },
    { name: 'Certificate', type: 'attachment', value: '' },
    { name: 'Status', type: 'status', value: 'Reverted' },
    { name: '', type: 'viewEdit', access },
    {
      name: 'Journeys',
      type: 'addViewFooter',
      value: [{ From: 'Pune', Km: 0, Proof: { type: 'attachement', value: '/files/8', fileName: 'ticket' } }],
    },
  ];
  const card = (access: string) => (
    <StoreContext.Provider value={{ GlobalStore: { getDocument } } as unknown as RootStore}>
      <CardGrid
        items={items(access)}
        type="Ess"
        listData={listData}
        feature="leaveBalanceNew"
        form="leaveBalanceNewForm"
        navigation={navigation}
      />
    </StoreContext.Provider>
  );
  const { rerender } = render(card(''));
  // Two links are expected, one from the card and one from the table row, and the calls must come
  // in that order.
  for (const link of screen.getAllByText('View Document')) fireEvent.press(link);
  expect(getDocument.mock.calls).toEqual([
    ['/files/7', 'proof.pdf'],
    ['/files/8', 'ticket'],
  ]);
  // A zero is a value and must not vanish like an empty one.
  expect(screen.getByLabelText('Km')).toHaveTextContent('Km0');
  press('Reverted');
  expect(navigate).toHaveBeenCalledWith('actionHistory', { data: listData, type: 'leaveBalanceNew' });
  expect(screen.queryByRole('button', { name: 'Edit' })).toBeNull();

  rerender(card('EDIT'));
  press('Edit');
  // The call that opened the history is still recorded, so only the last one is compared.
  expect(navigate).toHaveBeenLastCalledWith('leaveBalanceNewForm', {
    listData,
    type: 'edit',
    edit: true,
  });
});
