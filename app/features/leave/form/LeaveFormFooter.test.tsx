import { act, fireEvent, screen } from '@testing-library/react-native';
import { press } from '../../../components/common/forms/fieldTesting';
import { NetworkOps } from '../../../services/NetworkOps';
import { draw, navigation, ownRequest } from '../../../workflow/workflowTesting';
import { LeaveFormFooter } from './LeaveFormFooter';

jest.mock('../../../platform/toast');

test.each([
  ['withdraw', 'Withdrawal Remark', 'Withdraw', '50'],
  ['cancel', 'Cancellation Remark', 'Submit', '70'],
] as const)('to %s a leave it is named by the id for that', async (mode, field, button, id) => {
  const post = jest.spyOn(NetworkOps, 'post').mockResolvedValue({ status: 200 });
  const leave = { ...ownRequest(7), raw: { leave_availed_request_id: 50, leave_availed_master_id: 70 } };
  const saving = { onSave: jest.fn(), onWithdraw: jest.fn() };
  await draw(<LeaveFormFooter mode={mode} leave={leave} {...saving} navigation={navigation} />);
  fireEvent.changeText(screen.getByLabelText(field), 'We stay at home');
  await act(async () => press(button));
  expect(post.mock.lastCall?.[0]).toMatch(new RegExp(`my-leaves/${id}/${mode}$`));
});
