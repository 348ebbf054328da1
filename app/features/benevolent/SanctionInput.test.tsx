import { act, fireEvent, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { open, press } from '../../components/common/forms/fieldTesting';
import { NetworkOps } from '../../services/NetworkOps';
import type { SupplementHandle, SupplementProps } from '../../workflow/approval/decision';
import { waitingRow } from '../../workflow/requests/rows';
import { draw } from '../../workflow/workflowTesting';
import { Sanction } from './Sanction';
import { SanctionInput } from './SanctionInput';

test.each([
  ['100000', '12', '9.5', ['8333', '792', '9125']],
  ['50000', '4', '9.5', ['12500', '1188', '13688']],
  ['10000', '7', '9.5', ['1429', '136', '1565']],
  ['10000', '10', '0', ['1000', '0', '1000']],
  [' 1200 ', '12', '10', ['100', '10', '110']],
  ['10000', '0', '9.5', ['', '', '']],
  ['10000', '2.5', '9.5', ['', '', '']],
  ['ten', '10', '9.5', ['', '', '']],
  ['10000', '10', '', ['', '', '']],
])('%s in %s instalments at %s %%', (sanctionAmount, no_of_instalment, interestRate, expected) => {
  const sanction = new Sanction();
  Object.assign(sanction, { sanctionAmount, no_of_instalment, interestRate });
  expect(sanction.emiAmount).toBe('');
  sanction.isCalculated = true;
  expect([sanction.amount, sanction.interestAmount, sanction.emiAmount]).toEqual(expected);
});

const type = (name: string, text: string) => fireEvent.changeText(screen.getByLabelText(name), text);

test('a decision waits for the sanction, and a refused one can be corrected', async () => {
  const input = createRef<SupplementHandle>();
  const row = waitingRow('179', { uniqueId: 'id' })({ id: 7 });
  const props: SupplementProps = {
    row,
    role: 'reviewer',
    handleRef: input,
  };
  await draw(<SanctionInput {...props} />);
  for (const action of ['reviewer', 'revert'] as const) {
    act(() => {
      input.current?.check(action);
    });
    expect(input.current?.hasError?.()).toBe(true);
  }
  expect(screen.getByText('Please enter sanction Fund')).toBeTruthy();

  press('Add Sanction Fund');
  type('Number Of Installment *', '12');
  type('Sanction Amount *', '100000');
  press('Add');
  expect(screen.getByText('Please select date')).toBeTruthy();

  press('Cancel');
  press('Add Sanction Fund');
  open('Recovery Start Month *');
  fireEvent.press(screen.getAllByRole('button', { name: /^15 / })[0]);
  press('Submit');
  open('Fund Available *');
  fireEvent.press(screen.getByRole('radio', { name: 'Yes' }));
  press('Submit');
  type('Sanction Amount *', '50000');
  press('Add');
  expect(screen.queryByRole('button', { name: 'Add Sanction Fund' })).toBeNull();
  expect(input.current?.check('revert')).toEqual({});
  expect(input.current?.hasError?.()).toBe(false);

  const put = jest.spyOn(NetworkOps, 'put').mockResolvedValue({ status: 422 });
  const supplement = input.current?.check('reviewer');
  await act(() => Object(supplement).before());
  expect(put.mock.lastCall?.slice(0, 2)).toEqual([
    'api-cnb/cb/v1/benevolent-fund/after-review/7',
    {
      uniq_id: 7,
      installment_no: '12',
      interest_rate: '9.5',
      recovery_start_date: expect.stringMatching(/^\d{4}-\d\d-15$/),
      principal_amount: '4167',
      interest_amount: '396',
      emi_amount: '4563',
      fund_available: '1',
      sanction_amount: '50000',
    },
  ]);
  press('Delete row');
  press('Add Sanction Fund');
  expect(screen.getByLabelText('Sanction Amount *').props.value).toBe('50000');
});
