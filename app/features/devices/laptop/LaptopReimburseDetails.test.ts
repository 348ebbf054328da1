import { NetworkOps } from '../../../services/NetworkOps';
import { choose } from '../../../workflow/options';
import { ownRequest, stores } from '../../../workflow/workflowTesting';
import { LaptopReimburseDetails } from './LaptopReimburseDetails';

const service = 'api-cnb/cb/v1/laptop-reimbursement';
const put = jest.spyOn(NetworkOps, 'put').mockResolvedValue({ status: 200 });
const kinds = [
  { id: 1, request_for: 'Laptop' },
  { id: 2, request_for: 'Laptop AMC' },
];
const document = (type: string, name: string) => ({
  laptop_reimbursement_document_type_id: type,
  laptop_reimbursement_dossier_path: `x/${name}`,
  laptop_reimbursement_dossier_doc_name: name,
});
const stored = {
  id: 70,
  request_for: '2',
  laptop_model: 'Swift',
  laptop_ram: 16,
  laptop_rom: '512',
  bill_number: 77,
  bill_date: '2026-11-12',
  entitled_amount: '50000',
  amount: 6500,
  approved_amount: '6000',
  amc_amount: null,
  remarks: 'Second year',
  request_date: '2026-12-01',
  dob: '1980-02-01',
  laptop_reimbursement_uniq_id: 'LR-7',
  attachment: [
    document('2671', 'bill.pdf'),
    document('2672', 'paid.pdf'),
    document('2673', 'sold.pdf'),
    document('9', 'note.pdf'),
  ],
};

async function openClaim() {
  jest.spyOn(NetworkOps, 'get').mockImplementation(async (path) => ({
    status: 200,
    data: path.startsWith(service) ? [stored] : kinds,
  }));
  const claim = new LaptopReimburseDetails(stores);
  await claim.open('edit', ownRequest(7));
  return claim;
}

test.each([
  [' General Manager ', '70000'],
  ['general manager', undefined],
  ['Chairman & Managing Director', 'on actual'],
])('the designation "%s" is entitled to %s', (designation, amount) => {
  stores.AuthStore.designationName = designation;
  expect(new LaptopReimburseDetails(stores).entitled_amount).toBe(amount);
});

test('a maintenance contract needs two amounts that a laptop does not, and goes back with the stored documents', async () => {
  const claim = await openClaim();
  expect(await claim.save('edit')).toEqual({ status: false, message: 'Please fill Mandatory fields' });
  choose(claim.request_for, 1);
  expect(await claim.save('edit')).toEqual({ status: true });
  choose(claim.request_for, 2);
  Object.assign(claim, { amc_amount: '6500' });
  expect(await claim.save('edit')).toEqual({ status: true });
  expect(put.mock.lastCall?.[0]).toBe(`${service}/7`);
  expect(put.mock.lastCall?.[1]).toMatchObject({
    request_for: 2,
    laptop_ram: '16',
    bill_date: '12/11/2026',
    dob: '01/02/1980',
    entitled_amount: '50000',
    amc_amount: '6500',
    bill: { filename: 'bill.pdf', filepath: 'x/bill.pdf' },
    proof_of_payment: { filename: 'paid.pdf', filepath: 'x/paid.pdf' },
    proof_of_buy_back: { filename: 'sold.pdf', filepath: 'x/sold.pdf' },
    other: {},
    request_id: 70,
    request_date: '01/12/2026',
    request_uniq_id: 'LR-7',
  });
});
