import { fireEvent, screen } from '@testing-library/react-native';
import { open, press } from '../../components/common/forms/fieldTesting';
import { showToast } from '../../platform/toast';
import {
  decide,
  drawFooter,
  post,
  posted,
  remark,
  send,
  shows,
} from '../../workflow/approval/approvalTesting';
import type { SupplementProps } from '../../workflow/approval/decision';
import { AllowanceInput } from './AllowanceInput';

jest.mock('../../platform/toast');

const Allowance = (props: SupplementProps) => (
  <AllowanceInput
    {...props}
    label="Amount Sanctioned"
    claim={{ specialist_amount: '1500.50', ...props.row.details }}
    granted="1500"
    send={send}
  />
);

describe('a medical allowance', () => {
  const show = (claim: object) => drawFooter('reviewer', { Supplement: Allowance }, claim);
  const enter = (text: string) => fireEvent.changeText(screen.getByLabelText('Amount Sanctioned *'), text);

  test.each(['', 'none', '-5'])('with the amount "%s" tells at once what is missing', async (text) => {
    await show({});
    enter(text);
    await decide('Revert');
    shows(/Please enter remarks/);
    shows('Please select date');
    shows('Please enter Amount Sanctioned');
  });

  test('is bound by the amount claimed', async () => {
    await show({ effective_date: '2026-03-02' });
    remark();
    enter('1501');
    await decide('Revert');
    expect(showToast).toHaveBeenCalledWith(
      'Amount Sanctioned cannot be greater than  Amount Claimed',
      'error',
    );
    expect(post).not.toHaveBeenCalled();
  });

  test('sends what it started with and what was changed', async () => {
    await show({ effective_date: '2026-03-02', is_nursing: '1', is_xray: true, is_injection: '0' });
    remark();
    // a day that must be there stays when it is pressed again
    open('Effective Date *');
    press('2 March 2026');
    press('Submit');
    fireEvent.press(screen.getByRole('checkbox', { name: 'Consultation/Diet' }));
    fireEvent.press(screen.getByRole('checkbox', { name: 'Nursing&Accommodation' }));
    await decide('Review');
    const kinds = ['is_consultation', 'is_xray'];
    expect(send.mock.calls).toEqual([[{ kinds, amount: '1500', effectiveDate: '2026-03-02' }]]);
    expect(posted()).toEqual(['review']);
  });
});
