/*
 * Drives the selective revert screen through presses and typed text, with the network's get and
 * post mocked, and checks what is posted, what the user is told and when the screen is left. The
 * main test is one continuing story: each attempt starts from the remarks and the choice that the
 * one before left behind, so its steps can't be reordered.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { press } from '../../components/common/forms/fieldTesting';
import { openAlert } from '../../platform/alert';
import { showToast } from '../../platform/toast';
import { NetworkOps } from '../../services/NetworkOps';
import { draw, navigation } from '../workflowTesting';
import { SelectiveRevertScreen } from './SelectiveRevertScreen';

jest.mock('../../platform/alert');
jest.mock('../../platform/toast');

const get = jest.spyOn(NetworkOps, 'get');
const post = jest.spyOn(NetworkOps, 'post');

beforeEach(() => {
  jest.clearAllMocks();
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

const show = async (...list: object[]) => {
  get.mockResolvedValue({ status: 200, data: { list } });
  const route = {
    name: 'leaveRevert',
    params: { data: { id: 7, process_id: '172' }, name: 'gift' },
  } as const;
  await draw(<SelectiveRevertScreen navigation={navigation} route={route} />);
};
const steps = [
  { id: 1, job_id: 70, step_no: 1, employee_name: 'ASHA' },
  { id: 2, job_id: 71, step_no: 2, employee_name: 'RAJESH', can_revert_to_step: true },
  { id: 3, job_id: 72, step_no: 3, employee_name: 'SUNITA', can_revert_to_step: true },
];
const tap = (name: string) => fireEvent.press(screen.getByRole('radio', { name }));
const revert = async () => {
  await act(async () => press('Revert'));
  act(() => jest.runAllTimers());
};

test('sends the request back to the one step chosen last', async () => {
  await show(...steps);
  // ASHA's step lacks can_revert_to_step, so three steps give two radio buttons.
  expect(screen.getAllByRole('radio')).toHaveLength(2);
  await revert();
  expect(screen.getByText('Please enter remarks')).toBeTruthy();
  expect(openAlert).not.toHaveBeenCalled();

  fireEvent.changeText(screen.getByLabelText('Remarks'), ' Once more ');
  // The first tap chooses RAJESH and the second clears him again, so the remarks pass but no step
  // is left to send.
  tap('RAJESH');
  tap('RAJESH');
  await revert();
  expect(jest.mocked(openAlert).mock.lastCall?.[1]).toBe('You have no person to revert the request');
  expect(post).not.toHaveBeenCalled();

  tap('RAJESH');
  // Choosing SUNITA clears RAJESH, which is why the body below holds job 72 and step 3.
  tap('SUNITA');
  post.mockResolvedValueOnce({ status: 409, message: 'Too late' });
  await revert();
  expect(showToast).toHaveBeenCalledWith('Too late', 'error');
  expect(navigation.goBack).not.toHaveBeenCalled();

  // Nothing is entered again after the refused attempt: this press relies on the remarks and the
  // choice having survived it.
  post.mockResolvedValueOnce({ status: 200, message: 'Reverted' });
  await revert();
  expect(post.mock.lastCall?.slice(0, 2)).toEqual([
    'api-workflow/workflow/v1/approval/selective-revert',
    { process_id: '172', job_id: 72, comments: ' Once more ', revert_from_step_number: 3 },
  ]);
  expect(navigation.goBack).toHaveBeenCalledTimes(1);
  expect(showToast).toHaveBeenLastCalledWith('Reverted', 'success');
});

test('offers nothing without steps', async () => {
  await show();
  expect(screen.queryByRole('button', { name: 'Revert' })).toBeNull();
});
