import { rowOf } from '../../components/common/forms/rows';
import { NetworkOps } from '../../services/NetworkOps';
import { ownRequest, stores } from '../../workflow/workflowTesting';
import { journeyFields } from './journey';
import { LocalTravelAllowanceDetails } from './LocalTravelAllowanceDetails';

const service = 'api-cnb/cb/v1/conveyance-reimbursement-request';
const get = jest.spyOn(NetworkOps, 'get');
const post = jest.spyOn(NetworkOps, 'post').mockResolvedValue({ status: 201 });
const put = jest.spyOn(NetworkOps, 'put').mockResolvedValue({ status: 200 });

const journey = {
  travel_date: '2026-12-10',
  travel_from: 'Office',
  travel_to: 'Court',
  distance: '12',
  amount: '80',
};
const diary = { docName: 'diary.pdf', path: 'x/diary.pdf' };

test('a draft is sent with whatever there is, a claim only when it is complete', async () => {
  const claim = new LocalTravelAllowanceDetails(stores);
  claim.isDraft = true;
  expect(await claim.save('add')).toEqual({ status: true });
  const empty = {
    conveyence_detail: {},
    total_amount: '',
    remark: '',
    bill_no: '',
    approvals: {},
    others: {},
    bill: {},
  };
  expect(post.mock.lastCall?.[1]).toMatchObject({ ...empty, process_status_id: '11' });

  claim.isDraft = false;
  Object.assign(claim, { remark: 'Hearing', billNo: '77', approvedTourDiary: diary });
  claim.conveyence_details = [rowOf(journeyFields, { ...journey, amount: '0' })];
  post.mockClear();
  expect(await claim.save('add')).toEqual({ status: false, message: 'Fill All the Mandatory Filelds' });
  expect(post).not.toHaveBeenCalled();
});

test('stored journeys go back with new ones, each in its own form of a day, and add up', async () => {
  const stored = {
    request_id: 'LT-7',
    total_amount: '120.50',
    requestDetail: [
      {
        ...journey,
        mode_of_travel_id: 3,
        mode_of_travel_name: 'Four Wheeler',
        amount: 120.5,
        proof_document_path: 'x/1.pdf',
        proof_document: null,
      },
    ],
    is_disclaimer: true,
    remark: 'Hearing',
    dossier: [
      {
        bill_no: 77,
        employee_conveyance_reimbursement_request_document_type_id: '2689',
        employee_conveyance_reimbursement_request_dossier_doc_name: 'x/diary.pdf',
        employee_conveyance_reimbursement_request_dossier_path: 'diary.pdf',
      },
      {
        employee_conveyance_reimbursement_request_document_type_id: '2687',
        employee_conveyance_reimbursement_request_dossier_doc_name: 'x/map.pdf',
        employee_conveyance_reimbursement_request_dossier_path: 'map.pdf',
      },
    ],
  };
  get.mockResolvedValue({ status: 200, data: [stored] });
  const claim = new LocalTravelAllowanceDetails(stores);
  await claim.open('edit', ownRequest(7));
  expect(claim).toMatchObject({ total_amount: '120.50', is_disclaimer: '1', billNo: '77' });
  claim.conveyence_details.push(rowOf(journeyFields, journey));

  expect(await claim.save('edit')).toEqual({ status: true });
  const [path, body] = put.mock.lastCall ?? [];
  expect(path).toBe(`${service}/7`);
  expect(body).toMatchObject({
    id: 7,
    total_amount: '200',
    approvals: { filename: 'diary.pdf', filepath: 'x/diary.pdf' },
    others: { filename: 'map.pdf', filepath: 'x/map.pdf' },
    conveyence_detail: {
      0: {
        travel_date: '10/12/2026',
        mode_of_travel: '3',
        amount: '120.5',
        proof_document_path: 'x/1.pdf',
        proof_document: '1.pdf',
      },
      1: { travel_date: '2026-12-10', files: {}, is_active_in: '1' },
    },
  });
  expect(JSON.parse(JSON.stringify(body))).not.toHaveProperty('bill');
});

test('a draft without journeys or documents opens, also where the service writes {} for an empty list', async () => {
  get.mockResolvedValue({ status: 200, data: [{ request_id: 'LT-8', requestDetail: {}, dossier: {} }] });
  const claim = new LocalTravelAllowanceDetails(stores);
  await claim.open('edit', ownRequest(8));
  expect(claim).toMatchObject({ conveyence_details: [], total_amount: '', billNo: '', uniqueId: 'LT-8' });
});

test('a claim that is refused says so in the words of the answer, and is not sent without journeys', async () => {
  const claim = new LocalTravelAllowanceDetails(stores);
  get.mockResolvedValue({ status: 200, data: [{ total_amount: '120', requestDetail: [journey] }] });
  await claim.open('edit', ownRequest(9));
  Object.assign(claim, { remark: 'Hearing', billNo: '77', approvedTourDiary: diary });
  put.mockResolvedValueOnce({ status: 422, message: 'The month is closed', data: { amount: ['Too much'] } });
  expect(await claim.save('edit')).toEqual({ status: false, message: 'The month is closed' });
  claim.conveyence_details.pop();
  expect(await claim.save('edit')).toEqual({ status: false, message: 'Fill All the Mandatory Filelds' });
});
