import { act, fireEvent, screen } from '@testing-library/react-native';
import { open, press } from '../../components/common/forms/fieldTesting';
import { showToast } from '../../platform/toast';
import { NetworkOps } from '../../services/NetworkOps';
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
import { draw, navigation } from '../../workflow/workflowTesting';
import { AllowanceInput } from './AllowanceInput';
import { MedicalAllowanceMssScreen } from './screens';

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

  test.each([
    ['', 'Please enter Amount Sanctioned'],
    ['none', 'Please enter Amount Sanctioned'],
    ['-5', 'Please enter a number without a minus'],
  ])('with the amount "%s" tells at once what is missing', async (text, message) => {
    await show({});
    enter(text);
    await decide('Revert');
    shows(/Please enter remarks/);
    shows('Please select date');
    shows(message);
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

test.each([
  ['is_consultation', 'consultation_in'],
  ['is_nursing', 'nursing_in'],
  ['is_cost_medicine', 'cost_medicine_in'],
  ['is_injection', 'injection_in'],
  ['is_xray', 'xray_in'],
])('a claim with the tick %s alone is granted with %s alone', async (stored, sent) => {
  const claim = { [stored]: '1', amount_passed: '1500', effective_date: '2026-03-02' };
  const answers: Record<string, object> = {
    'medical-allowance': { List: [{ id: 7, employee_medical_uniq_id: 'MA-7', access: 'REVIEW' }] },
    7: { detail: [{ ...claim, specialist_amount: '1500' }] },
  };
  jest
    .spyOn(NetworkOps, 'get')
    .mockImplementation(async (path) => ({ status: 200, data: answers[path.split('/').pop() ?? ''] ?? {} }));
  const patch = jest.spyOn(NetworkOps, 'patch').mockResolvedValue({ status: 200 });
  const route = { name: 'MedicalAllowanceMss', params: {} } as const;
  await draw(<MedicalAllowanceMssScreen navigation={navigation} route={route} />);
  await act(async () => fireEvent.press(screen.getByText(/MA-7/)));
  remark();
  await decide('Review');
  expect(patch.mock.lastCall?.slice(0, 2)).toEqual([
    'api-cnb/cb/v1/medical-allowance/7',
    {
      ...{ consultation_in: '0', nursing_in: '0', cost_medicine_in: '0', injection_in: '0', xray_in: '0' },
      [sent]: '1',
      amount_passed_in: '1500',
      effective_date_in: '2026-03-02',
    },
  ]);
});
