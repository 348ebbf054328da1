import { NetworkOps } from '../../../services/NetworkOps';
import { choose } from '../../../workflow/options';
import { ownRequest, stores } from '../../../workflow/workflowTesting';
import { HandsetReimburseDetails } from './HandsetReimburseDetails';
import { processOf } from './kinds';

const service = 'api-cnb/cb/v1/mobile-handset-reimbursement-request';
const kinds = [
  { id: 1, buy_back_request_for: 'Mobile Handset' },
  { id: 2, buy_back_request_for: 'Data Communication Device' },
];
const stored = {
  request_for: 2,
  request_type: '2',
  subject: 'Data card',
  amount: 450,
  bill_number: 'B-9',
  bill_date: '02/12/2026',
  entitled_amount: '1750',
  remarks: 'Tours',
  uploadDocument: [
    {
      handset_data_communication_document_type_id: 2682,
      handset_data_communication_dossier_path: 'x/bill.pdf',
      handset_data_communication_dossier_doc_name: 'bill.pdf',
    },
    {
      handset_data_communication_document_type_id: 2679,
      handset_data_communication_dossier_path: 'x/form.pdf',
      handset_data_communication_dossier_doc_name: 'form.pdf',
    },
  ],
};

jest.spyOn(NetworkOps, 'get').mockImplementation(async (path) => ({
  status: 200,
  data: path.startsWith(service) ? { List: [stored] } : kinds,
}));
const post = jest.spyOn(NetworkOps, 'post').mockResolvedValue({ status: 201 });
const put = jest.spyOn(NetworkOps, 'put').mockResolvedValue({ status: 200 });

/** What JSON makes of a body: keys without a value go. */
const sent = (call: unknown[] | undefined) => JSON.parse(JSON.stringify(call?.[1]));

test.each([
  [{ request_for: 1, request_type: '2' }, '752'],
  [{ request_for: '2', request_type: '1' }, '555'],
  [{ request_for: 2, request_type: 2 }, '704'],
  [{}, '555'],
])('a claim with %j belongs to process %s', (claim, process) => {
  expect(processOf(claim)).toBe(process);
});

test('the entitlement follows the kind chosen; what was never given is not sent', async () => {
  stores.AuthStore.designationName = ' General Manager ';
  const claim = new HandsetReimburseDetails(stores);
  await claim.open('add');
  choose(claim.request_for, 2);
  expect(claim.entitled_amount).toBe('2500');
  choose(claim.request_for, 1);
  expect(claim.entitled_amount).toBe('20000');

  const bill = { docName: 'bill.pdf', path: 'x/bill.pdf' };
  const given = { phone_model: 'Nimbus', phone_ram: '8', phone_rom: '128', amount: '500', bill_number: '7' };
  Object.assign(claim, { ...given, remarks: 'Old one broke', bill_date: '2026-12-01', tele_bills: bill });
  expect(await claim.save('add')).toEqual({ status: false, message: 'Fill All the Mandatory Filelds' });
  // a document of the other kind does not stand in, and stays behind
  claim.bills_claim = bill;
  expect(await claim.save('add')).toMatchObject({ status: false });
  claim.proof_of_payment = { docName: 'receipt.pdf', path: 'x/receipt.pdf' };
  expect(await claim.save('add')).toEqual({ status: true });
  const body = sent(post.mock.lastCall);
  expect(body).toMatchObject({ ...given, request_type: '', request_for: 1, entitled_amount: '20000' });
  expect(body.bills).toEqual({ filename: 'bill.pdf', filepath: 'x/bill.pdf' });
  expect(body.proof_of_payment).toEqual({ filename: 'receipt.pdf', filepath: 'x/receipt.pdf' });
  for (const key of ['imei_number', 'subject', 'tele_bills', 'bills_claim', 'proof_of_buy_back', 'other'])
    expect(body).not.toHaveProperty(key);
});

test('a stored claim for a data device goes back with its own entitlement and keys, and what was emptied', async () => {
  const claim = new HandsetReimburseDetails(stores);
  await claim.open('edit', ownRequest(7));
  Object.assign(claim, { subject: '' });
  expect(await claim.save('edit')).toEqual({ status: true });
  expect(put.mock.lastCall?.[0]).toBe(`${service}/7`);
  expect(sent(put.mock.lastCall)).toMatchObject({
    request_type: '2',
    subject: '',
    bill_date: '02/12/2026',
    entitled_amount: '1750',
    tele_bills: { filename: 'bill.pdf', filepath: 'x/bill.pdf' },
    bills_claim: { filename: 'form.pdf', filepath: 'x/form.pdf' },
  });

  // one that never told whether its device was the first need not tell it now
  choose(claim.request_type, undefined);
  expect(await claim.save('edit')).toEqual({ status: true });
});
