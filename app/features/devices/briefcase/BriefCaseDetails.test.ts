import type { PickedFile } from '../../../platform/files';
import type { RootStore } from '../../../RootStore';
import { Unavailable } from '../../../workflow/requests/RequestModel';
import { ownRequest } from '../../../workflow/workflowTesting';
import { BriefCaseDetails } from './BriefCaseDetails';

const call = jest.fn();
const uploadDocumentData = jest.fn();

const claimOf = (designationName: string) => {
  const AuthStore = {
    empMasterId: 5001,
    empId: '100101',
    empName: 'ASHA VERMA',
    designationName,
    designation_id: 35,
    division_id: 21,
    sectionId: 211,
    dob: '1991-01-31',
    dateOfJoining: '2015-02-01',
    getParticulars: async () => true,
  };
  return new BriefCaseDetails({
    AuthStore,
    GlobalStore: { call, uploadDocumentData },
  } as unknown as RootStore);
};

const bill: PickedFile = { uri: 'file:///bill.pdf', name: 'bill.pdf', type: 'application/pdf' };
const filled = () =>
  Object.assign(claimOf('Manager'), {
    subject: 'Briefcase',
    amount: '3500',
    bill_date: '2026-12-10',
    bill_number: '771',
    purchased_address: 'Leather House',
    remarks: 'For tours',
    bills_attachment: bill,
    undertaking: '1',
  });

const document = (type: string, name: string) => ({
  briefcase_reimbursement_document_type_id: type,
  briefcase_reimbursement_dossier_path: `documents/${name}`,
  briefcase_reimbursement_dossier_doc_name: 'My bill',
  briefcase_reimbursement_dossier_server_name: name,
});
const stored = {
  subject: 'Briefcase',
  entitled_amount: '6500',
  amount: '3500',
  bill_Date: '10/12/2026',
  bill_number: '771',
  purchase_name_address: 'Leather House',
  remarks: 'For tours',
  undertaking: '1',
  dob: '01/02/1990',
  briefcase_reimbursement_uniq_id: 'BC-7',
};

beforeEach(() => {
  call.mockReset().mockResolvedValue({ status: 200 });
  uploadDocumentData.mockReset().mockImplementation(async (_process, { name }: PickedFile) => ({
    success: true,
    response: [{ base_path: `documents/${name}`, filename: `1-${name}`, original_filename: name }],
  }));
});

test.each([
  [' General Manager ', '5000'],
  ['general manager', undefined],
  ['Assistant', undefined],
])('the designation "%s" is entitled to %s', (designation, amount) => {
  expect(claimOf(designation).entitled_amount).toBe(amount);
});

test.each([
  ['add', { subject: '', undertaking: '0' }, 'Please fill Mandatory fields'],
  ['edit', { bills_attachment: undefined }, 'Fill All the Mandatory Filelds'],
  ['add', { undertaking: '0' }, 'Please accept Undertaking'],
] as const)('to %s with %j is stopped', async (mode, missing, message) => {
  const claim = Object.assign(filled(), missing);
  expect(await claim.save(mode)).toEqual({ status: false, message });
  expect(uploadDocumentData).not.toHaveBeenCalled();
  expect(call).not.toHaveBeenCalled();
});

test('a new claim is sent with its bill, once that is uploaded', async () => {
  expect(await filled().save('add')).toEqual({ status: true });
  expect(uploadDocumentData).toHaveBeenCalledWith('554', bill);
  expect(call).toHaveBeenCalledWith('post', 'api-cnb/cb/v1/briefcase-reimbursement', {
    employee_master_id: 5001,
    employee_id: '100101',
    employee_name: 'ASHA VERMA',
    designation_id: 35,
    division_id: 21,
    section_id: 211,
    dob: '1991/01/31',
    doj: '2015/02/01',
    retirement_date: '',
    entitled_amount: '4000',
    amount: '3500',
    subject: 'Briefcase',
    bill_date: '2026/12/10',
    bill_number: '771',
    purchase_name_address: 'Leather House',
    remarks: 'For tours',
    undertaking: '1',
    is_disclaimer: '1',
    bills: { filename: 'bill.pdf', filepath: 'documents/bill.pdf' },
  });
});

test('a failed upload stops the claim', async () => {
  uploadDocumentData.mockResolvedValue({ success: false });
  expect(await filled().save('add')).toEqual({
    status: false,
    message: 'Something went wrong',
  });
  expect(call).not.toHaveBeenCalled();
});

test('an update keeps the stored documents and uploads only what was picked anew', async () => {
  const dossier = [document('2675', 'old.pdf'), document('2676', 'undertaking.pdf')];
  call.mockResolvedValueOnce({ status: 200, data: { 0: stored, dossier } });
  const claim = claimOf('Manager');
  await claim.open('edit', ownRequest(7));
  claim.undertaking = '1';
  expect(claim).toMatchObject({ bill_date: '2026-12-10', uniqueId: 'BC-7', is_disclaimer: '0' });

  claim.Other = { ...bill, name: 'letter.pdf' };
  await claim.save('edit');
  const [method, path, body] = call.mock.lastCall ?? [];
  expect([method, path]).toEqual(['put', 'api-cnb/cb/v1/briefcase-reimbursement/7']);
  expect(body).toMatchObject({
    dob: '1990/02/01',
    doj: '2015/02/01',
    entitled_amount: '6500',
    bill_date: '2026/12/10',
    bills: { filename: 'old.pdf', filepath: 'documents/old.pdf' },
    other: { filename: 'letter.pdf', filepath: 'documents/letter.pdf' },
  });
  expect(uploadDocumentData).toHaveBeenCalledTimes(1);
});

test.each([{ status: 0 }, { status: 200, data: { dossier: [] } }])(
  'a claim answered with %j counts as not loaded',
  async (answer) => {
    call.mockResolvedValueOnce(answer);
    await expect(claimOf('Manager').open('view', ownRequest(7))).rejects.toThrow(Unavailable);
  },
);
