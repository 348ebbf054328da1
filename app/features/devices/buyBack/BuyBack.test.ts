import { documentRow } from '../../../core/documents';
import * as Utils from '../../../core/Utils';
import { NetworkOps } from '../../../services/NetworkOps';
import { choose } from '../../../workflow/options';
import { delayAnswer, ownRequest, stores } from '../../../workflow/workflowTesting';
import { LaptopMobileHandsetBuyBackDetails } from './LaptopMobileHandsetBuyBackDetails';

const service = 'api-cnb/cb/v1/handset-buyback';
const kinds = [
  { id: 1, buy_back_request_for: 'Laptop' },
  { id: 2, buy_back_request_for: 'Mobile Handset' },
];
const stored = {
  buy_back_request_for: '2',
  handset_buy_back_uniq_id: 'BB-7',
  phone_model: 'Nimbus',
  approved_amount: '450',
  bill_date: '2023-06-02',
  remarks: 'Keep it',
  attachment: [{ handset_buy_back_dossier_path: 'x/a.pdf', handset_buy_back_dossier_doc_name: 'Letter' }],
};
let earlier: unknown;

jest.spyOn(NetworkOps, 'get').mockImplementation(async (path) => {
  if (path.startsWith(service)) return { status: 200, data: [stored] };
  return path.includes('buy-back-detail') ? earlier : { status: 200, data: kinds };
});
const put = jest.spyOn(NetworkOps, 'put').mockResolvedValue({ status: 200 });
const toast = jest.spyOn(Utils, 'showToast').mockImplementation();

/** Chooses a kind as its field does: with a new list. */
async function pick(request: LaptopMobileHandsetBuyBackDetails, kind: number) {
  const options = request.requestFor.map((option) => ({ ...option }));
  choose(options, kind);
  request.requestFor = options;
  await new Promise((resolve) => setTimeout(resolve));
}

async function openRequest() {
  const request = new LaptopMobileHandsetBuyBackDetails(stores);
  await request.open('edit', ownRequest(7));
  return request;
}

test.each([
  [{ final_approved_amount: '', amount_sanctioned: '450' }, ''],
  [{ amount_sanctioned: 450 }, '450'],
  [{}, '0'],
])('the earlier claim %j approves %j', async (claim, amount) => {
  earlier = { status: 200, data: [claim] };
  const request = await openRequest();
  await pick(request, 1);
  expect(request).toMatchObject({ approvedAmount: amount, remarks: '' });
});

test('a stored buy-back stays itself, and keeps its documents, when another device is chosen', async () => {
  earlier = {
    status: 200,
    data: [
      {
        laptop_reimbursement_uniq_id: 'LR-3',
        laptop_model: 'Swift',
        bill_date: '14/03/2022',
        attachment: [{ laptop_reimbursement_dossier_path: 'x/bill.pdf' }],
      },
    ],
  };
  const request = await openRequest();
  expect(request).toMatchObject({ requestUniqeId: 'BB-7', billDate: '2023-06-02' });
  const arrive = delayAnswer();
  await pick(request, 2);
  await pick(request, 1);
  await arrive({ status: 200, data: [{ phone_model: 'Chosen before' }] });
  request.remarks = 'The laptop instead';
  request.attachment.push(documentRow({ name: 'Bill', path: 'x/b.pdf', filename: '1-b.pdf' }));
  expect(await request.save('edit')).toEqual({ status: true });
  expect(put.mock.lastCall?.[1]).toMatchObject({
    request_for: 1,
    request_id: 'LR-3',
    request_uniq_id: 'BB-7',
    laptop_model: 'Swift',
    phone_model: '',
    bill_date: '14/03/2022',
    attachment: {
      0: { document_path: 'x/a.pdf', doc_name: 'Letter' },
      1: { document_name: '1-b.pdf', document_path: 'x/b.pdf', doc_name: 'Bill' },
    },
  });
});

test('nothing is sent while the look-up of the device has failed; one that finds nothing stops nobody', async () => {
  const request = await openRequest();
  earlier = { status: 500 };
  await pick(request, 1);
  expect(toast).toHaveBeenCalledWith('Something went wrong');
  Object.assign(request, { remarks: 'x', attachment: [{}] });
  expect(await request.save('edit')).toMatchObject({ status: false });
  earlier = { status: 404, message: 'No claim found' };
  await pick(request, 1);
  expect(toast).toHaveBeenLastCalledWith('No claim found');
  Object.assign(request, { remarks: 'x', attachment: [{}] });
  expect(await request.save('edit')).toEqual({ status: true });
});
