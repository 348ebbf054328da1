/*
 * Drives the history screen through its buttons, with real stores and a replaced network call. The
 * stores and the navigation are shared by all tests here, so leftover calls are cleared where they
 * would be counted. Answers queued for one call are used up before the standing answer that the
 * helper sets.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { button, press } from '../../components/common/forms/fieldTesting';
import { NetworkOps } from '../../services/NetworkOps';
import { draw, navigation, stores } from '../workflowTesting';
import { ActionHistoryScreen } from './ActionHistoryScreen';

const get = jest.spyOn(NetworkOps, 'get');
const getDocument = jest.spyOn(stores.GlobalStore, 'getDocument').mockResolvedValue();

/**
 * Sets the standing answer to the given steps and draws the screen for request 7. A test that
 * needs a different first answer must queue it before calling this.
 */
const show = (type: string, ...list: object[]) => {
  get.mockResolvedValue({ status: 200, data: { list } });
  const route = { name: 'actionHistory', params: { data: { id: 7, process_id: '172' }, type } } as const;
  return draw(<ActionHistoryScreen navigation={navigation} route={route} />);
};
const head = /^ASHA/;
/**
 * Pressing inside an async act lets the request that an opened step starts settle before the next
 * check.
 */
const tap = () => act(async () => fireEvent.press(screen.getByRole('button', { name: head })));

test('the latest step is open, and each loads its documents once', async () => {
  const documents = [
    { path: 'x/1.pdf', file_name: 'Bill', server_file_name: '1.pdf' },
    { path: 'x/2.pdf', file_name: 'Rules', server_file_name: '2.pdf' },
  ];
  // RAJESH has the latest date and is the one opened; SUNITA has no date and must not be taken for
  // the latest.
  const list = [
    { id: 1, employee_name: 'ASHA', approved_on: '2026-03-02 10:30:00', version: 1 },
    { id: 2, employee_name: 'RAJESH', approved_on: '2026-03-02 11:30:00', approval_comment: 'Why?' },
    { id: 3, employee_name: 'SUNITA' },
  ];
  // The first answer is the list, the second the failed documents of the step opened by itself.
  // The "Try again" below therefore belongs to that step, not to the whole history.
  get.mockResolvedValueOnce({ status: 200, data: { list } }).mockResolvedValueOnce({ status: 500 });
  await show('leave');
  expect(screen.getByText('Why?')).toBeTruthy();
  expect(screen.getByRole('button', { name: head })).toHaveTextContent('ASHADate of Action - 02-03-2026');
  // Forgets the calls so far, so that the count at the end covers just the retry and ASHA's first
  // opening.
  get.mockClear();

  get.mockResolvedValueOnce({ status: 200, data: { documents } });
  await act(async () => press('Try again'));
  for (const link of screen.getAllByRole('button', { name: 'View Document' })) fireEvent.press(link);
  // The document is asked for by its server file name, not by the name "Bill" or "Rules".
  expect(getDocument.mock.calls).toEqual([
    ['x/1.pdf', '1.pdf'],
    ['x/2.pdf', '2.pdf'],
  ]);
  expect(get.mock.lastCall?.[0]).toContain('process_id=172&job_id=7&history_id=2');

  // An answer without documents still counts as loaded, because the store keeps an empty object
  // for it.
  get.mockResolvedValueOnce({ status: 200, data: {} });
  // Three taps open, close and open again. The step ends open, and its second opening must not
  // send another request.
  for (let taps = 0; taps < 3; taps += 1) await tap();
  expect(screen.getByText('Version')).toBeTruthy();
  expect(get).toHaveBeenCalledTimes(2);
});

test('a history that could not be had is asked for again, and not taken for an empty one', async () => {
  // Only the first request fails; the retry gets the standing answer with ASHA's step.
  get.mockResolvedValueOnce({ status: 500 });
  await show('leave', { id: 1, employee_name: 'ASHA' });
  expect(screen.queryByText('No record found!')).toBeNull();
  await act(async () => press('Try again'));
  expect(screen.getByRole('button', { name: head })).toBeTruthy();
});

// An empty list and an answer with no data at all must both end in the empty screen.
test.each([{ list: [] }, null])(
  'without steps (%j) there is nothing to filter, but a way back',
  async (data) => {
    navigation.goBack.mockClear();
    get.mockResolvedValueOnce({ status: 200, data });
    await show('leave');
    expect(screen.queryByRole('button', { name: 'Filter' })).toBeNull();
    press('Go to leave');
    expect(navigation.goBack).toHaveBeenCalledTimes(1);
  },
);

test('"Cancel" puts back what was applied last', async () => {
  // Both steps share name and date, so only the version can tell them apart.
  const step = { employee_name: 'ASHA', approved_on: '2026-03-02' };
  await show('leave', { ...step, id: 1, version: 1 }, { ...step, id: 2, version: 2 });
  press('Filter');
  fireEvent.press(screen.getByRole('combobox', { name: 'Version' }));
  fireEvent.press(screen.getByRole('radio', { name: '2' }));
  press('Submit');
  press('Apply Filter');
  expect(screen.getAllByRole('button', { name: head })).toHaveLength(1);

  press('Filter');
  // Clearing changes the sheet alone. The applied version 2 still holds, and "Cancel" writes it
  // back into the fields.
  press('Clear Filters');
  expect(screen.getByRole('combobox', { name: 'Version' })).toHaveTextContent('All');
  press('Cancel');
  press('Filter');
  expect(screen.getByRole('combobox', { name: 'Version' })).toHaveTextContent('2');
  press('Clear Filters');
  // Applying the emptied sheet is what finally brings both steps back.
  press('Apply Filter');
  expect(screen.getAllByRole('button', { name: head })).toHaveLength(2);
  expect(button('Filter')).toBeTruthy();
});
