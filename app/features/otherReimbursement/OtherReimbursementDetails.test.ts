import { NetworkOps } from '../../services/NetworkOps';
import { ownRequest, stores } from '../../workflow/workflowTesting';
import { OtherReimbursementDetails } from './OtherReimbursementDetails';

const put = jest.spyOn(NetworkOps, 'put').mockResolvedValue({ status: 200 });

const stored = {
  detail: [
    {
      bill_no: 44,
      total_amount: 550.75,
      bill: 'x/bill.pdf',
      declaration: true,
      is_disclaimer: 0,
      employee_other_allowance_uniq_id: 'OR-7',
    },
  ],
  otherAllowance: [
    { for_period: '04/2023', to_period: '06/2023', othername: 'Shoes', bill_amount: 250.75 },
    { for_period: '05/2023', to_period: '05/2023', othername: 'Torch', bill_amount: '300' },
  ],
};

async function openClaim() {
  jest.spyOn(NetworkOps, 'get').mockResolvedValue({ status: 200, data: stored });
  const claim = new OtherReimbursementDetails(stores);
  await claim.open('edit', ownRequest(7));
  return claim;
}

test('a stored claim goes back as it came; a refusal says so in the words of the answer', async () => {
  put.mockResolvedValueOnce({ status: 422, message: 'The month is closed', data: { bill_no: ['Wrong'] } });
  const claim = await openClaim();
  expect(await claim.save('edit')).toEqual({ status: false, message: 'The month is closed' });
  const [path, body] = put.mock.lastCall ?? [];
  expect(path).toBe('api-cnb/cb/v1/other-allowance/7');
  expect(body).toMatchObject({
    other_allowance_detail: [
      {
        for_period_in: '2023-04-01',
        to_period_in: '2023-06-01',
        other_name_in: 'Shoes',
        bill_amount_in: '250.75',
      },
      { for_period_in: '2023-05-01', other_name_in: 'Torch' },
    ],
    total_amount_in: '550.75',
    bill_no: '44',
    declaration_in: '1',
    is_disclaimer: '0',
    bills: 'x/bill.pdf',
  });
  claim.otherReimbursementDetails.pop();
  expect(claim.totalAmount).toBe('250');
});

test.each<object>([
  { otherReimbursementDetails: [] },
  { billNo: '' },
  { bills: undefined },
  { declaration: '0' },
])('with %j nothing is sent', async (missing) => {
  put.mockClear();
  const claim = Object.assign(await openClaim(), missing);
  expect(await claim.save('edit')).toEqual({ status: false, message: 'Please fill Mandatory fields' });
  expect(put).not.toHaveBeenCalled();
});
