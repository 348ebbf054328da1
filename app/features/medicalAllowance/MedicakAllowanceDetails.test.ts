import { rowOf } from '../../components/common/forms/rows';
import { NetworkOps } from '../../services/NetworkOps';
import { choose, chosen } from '../../workflow/options';
import { type FormMode, storedDocument } from '../../workflow/requests/RequestModel';
import { ownRequest, stores } from '../../workflow/workflowTesting';
import { consultationFields, fieldsOfTest, medicineFields, otherTestFields } from './expenses';
import { MedicakAllowanceDetails } from './MedicakAllowanceDetails';

const service = 'api-cnb/cb/v1/medical-allowance';
const get = jest.spyOn(NetworkOps, 'get');
const post = jest.spyOn(NetworkOps, 'post');
const put = jest.spyOn(NetworkOps, 'put').mockResolvedValue({ status: 200 });

const relationships = ['Self', 'Mother'].map((relationship_name, id) => ({ id, relationship_name }));
const enclosure = { docName: 'bills.pdf', path: 'x/bills.pdf' };

const record = {
  employee_medical_uniq_id: 'MA-7',
  patient_name: 'SAVITRI',
  relationship: 'Mother',
  patient_age: '64.00',
  counsultation_at: 'Home',
  place_fell_sicl: 'New Delhi',
  spouse_employer: 'Bank',
  specialist_consult_date: '2026-11-25',
  specialist_amount: '1200',
  taken_under_advice: true,
  specialist_taken_on: false,
  declare_true: true,
  employee_medical_attendance_dossier_doc_name: 'bills.pdf',
  employee_medical_attendance_dossier_path: 'x/bills.pdf',
  medical_allowance_dossier_form_a_cash: 'x/a.pdf',
};
const lists = {
  medicalAttendance: [
    { id: 1, lab_date: '20/11/2026', lab_type: 'PATHOLOGY', lab_type_id: 3, lab_fee: 850, is_active: 1 },
  ],
  medicalSpecialist: {},
  medicine: [{ cost_memo_no: 'A-1', purchase_date: '21/11/2026', quantity: '30.00', price: '240' }],
};

beforeEach(() => {
  get.mockImplementation(async (path) => ({
    status: 200,
    data: path.startsWith(service) ? { detail: [record], ...lists } : relationships,
  }));
  post.mockImplementation(async (path) =>
    path === service
      ? { status: 201 }
      : { status: 200, data: { emp_da: 14600, emp_hra: 8850, caf_allowance: 2500 } },
  );
});

async function open(mode: FormMode): Promise<MedicakAllowanceDetails> {
  const claim = new MedicakAllowanceDetails(stores);
  await claim.open(mode, mode === 'add' ? undefined : ownRequest(7));
  return claim;
}

const labTest = (fees: string) => rowOf(otherTestFields, { test_date: '2026-12-01', type: '3', fees });
const consultation = (consulation_fees?: string) =>
  rowOf(consultationFields, { consultation_date: '2026-12-01', consulation_fees });
const medicine = (price: string) => rowOf(medicineFields({}), { memo_No: 'A-2', price });

describe('the total claimed', () => {
  test.each([
    ['nothing', [], [], [], '0'],
    ['whole parts only', ['150.75'], [], ['300'], '450'],
    ['nothing for a consultation without a fee', [], [undefined, '600'], [], '600'],
    ['what stands before a sign', ['1,000'], ['.5'], ['20/-'], '21'],
  ])('counts %s', async (_what, tests, consultations, medicines, total) => {
    const claim = await open('add');
    claim.tests_undertaken_on = tests.map(labTest);
    claim.consultation_undertaken_On = consultations.map(consultation);
    claim.cost_of_Medicines = medicines.map(medicine);
    expect(claim.specialist_amount_in).toBe(total);
  });

  test('starts from the stored one, even where its expenses come to another sum', async () => {
    const claim = await open('edit');
    expect(claim.specialist_amount_in).toBe('1200');
    claim.cost_of_Medicines.push(medicine('300'));
    expect(claim.specialist_amount_in).toBe('1500');
    claim.tests_undertaken_on.pop();
    expect(claim.specialist_amount_in).toBe('650');
    // what was claimed beyond the expenses does not go with the last of them
    claim.cost_of_Medicines = [];
    expect(claim.specialist_amount_in).toBe('110');
  });
});

test('an empty draft is sent, an empty claim is not', async () => {
  const claim = await open('add');
  post.mockClear();
  expect(await claim.save('add')).toEqual({ status: false, message: 'Fill All the Mandatory Filelds' });
  expect(post).not.toHaveBeenCalled();

  claim.isDraft = true;
  expect(await claim.save('add')).toEqual({ status: true });
  const [path, body] = post.mock.lastCall ?? [];
  expect(path).toBe(service);
  expect(JSON.parse(JSON.stringify(body))).toEqual({
    ...{ medical_attendance_detail: {}, medical_specialist_detail: {}, medicine_detail: {} },
    ...{ patient_name_in: '', relationship_in: '', patient_age_in: '', place_fell_sicl_in: '' },
    ...{ medical_officer_name_in: '', hospital_name_in: '', pathological_lab_in: '' },
    ...{ authorization_letter_no_in: '', counsultation_at_in: '', spouse_employer: '', disease_name_in: '' },
    ...{ specialist_name_in: '', specialist_hosipital_in: '', specialist_designation_in: '' },
    ...{ allowance_in: 1, total_amount_in: 1, specialist_amount_in: '0' },
    ...{ specialist_taken_on_in: '0', test_taken_on: '0', specialist_consult_date_in: claim.presentDay },
    ...{ hospital_bank_acc_in: null, hospital_bank_ifsc_in: null },
    ...{ hospital_bank_name_in: null, hospital_bank_address_in: null },
    ...{ da_in: '14600', hra_in: '8850', cca_in: '2500', actual_residential_address_in: ',,' },
    employee_ids: [''],
    basic_pay_in: '',
    process_status_id: '11',
  });
});

test.each([
  [{}, true],
  [{ spouse_employer: '' }, false],
  [{ spouse_employer: '' }, true, 'Single'],
  [{ spouse_employer: '' }, false, 'single'],
  [{ name_of_the_patient: '' }, false],
  [{ place_of_patient: '' }, false],
  [{ age: [] }, false],
  [{ relationship: [] }, false],
  [{ enclosures: undefined }, false],
  [{ check3: '0' }, false],
])('a claim with %j is sent: %s %s', async (answers: object, isSent: boolean, maritalStatus = 'Married') => {
  stores.AuthStore.maritalStatus = maritalStatus;
  const claim = await open('add');
  choose(claim.relationship, 1);
  choose(claim.age, '64');
  Object.assign(claim, {
    spouse_employer: 'Bank',
    name_of_the_patient: 'SAVITRI',
    place_of_patient: 'New Delhi',
    enclosures: enclosure,
    check3: '1',
    ...answers,
  });
  expect((await claim.save('add')).status).toBe(isSent);
});

test('a stored claim goes back as it came, with its documents', async () => {
  const claim = await open('edit');
  expect(claim.uniqueId).toBe('MA-7');
  expect(await claim.save('edit')).toEqual({ status: true });
  const [path, body] = put.mock.lastCall ?? [];
  expect(path).toBe(`${service}/7`);
  expect(body).toMatchObject({
    process_status_id: '2',
    relationship_in: 1,
    patient_age_in: '64',
    counsultation_at_in: 'Home',
    specialist_consult_date_in: '2026-11-25',
    specialist_amount_in: '1200',
    test_taken_on: '1',
    specialist_taken_on_in: '0',
    declare_true_in: '1',
    medical_attendance_detail: {
      0: {
        lab_fee_in: '850',
        lab_type_id_in: '3',
        lab_date_in: '2026-11-20',
        lab_description_in: ' ',
        is_active_in: '1',
      },
    },
    medical_specialist_detail: {},
    medicine_detail: { 0: { purchase_date_in: '2026-11-21', quantity_in: '30', remark_in: '' } },
    form_a_cash: 'x/a.pdf',
    document_name: 'bills.pdf',
    reference_doc_number: 'bills.pdf',
    medical_allowance_dossier_path: 'x/bills.pdf',
    reference_doc: 'x/bills.pdf',
  });
  expect(body).not.toHaveProperty('form_b_cash');
});

test('each memo and form goes out under its own key', async () => {
  const claim = Object.assign(await open('add'), {
    isDraft: true,
    pathology_Cash_Memo: storedDocument('x/pathology.pdf'),
    radiology_Cash_Memo: storedDocument('x/radiology.pdf'),
    medicine_Cash_Memo: storedDocument('x/medicine.pdf'),
    formA: storedDocument('x/a.pdf'),
    formB: storedDocument('x/b.pdf'),
  });
  await claim.save('add');
  expect(post.mock.lastCall?.[1]).toMatchObject({
    pathology_cash: 'x/pathology.pdf',
    radiology_cash: 'x/radiology.pdf',
    medicine_cash: 'x/medicine.pdf',
    form_a_cash: 'x/a.pdf',
    form_b_cash: 'x/b.pdf',
  });
});

test('what a stored claim has beyond the form goes back too', async () => {
  const detail = { ...record, employee_medical_attendance_dossier_doc_name: null };
  const medicines = [{ quantity: 120 }, { quantity: '2.50' }, { quantity: null }];
  get.mockImplementation(async (path) => ({
    status: 200,
    data: path.startsWith(service) ? { ...lists, detail: [detail], medicine: medicines } : relationships,
  }));
  const claim = await open('edit');
  expect(await claim.save('edit')).toEqual({ status: true });
  expect(put.mock.lastCall?.[1]).toMatchObject({
    document_name: 'bills.pdf',
    medicine_detail: { 0: { quantity_in: '120' }, 1: { quantity_in: '2.5' }, 2: { quantity_in: '' } },
  });
});

test('a claim is read without the choices of today', async () => {
  get.mockImplementation(async (path) =>
    path.startsWith(service) ? { status: 200, data: { detail: [record], ...lists } } : { status: 500 },
  );
  expect(chosen((await open('view')).relationship)?.label).toBe('Mother');
});

test('only a test of another type is described', () => {
  const type = [{ label: 'OTHER', value: '5', selected: true }];
  expect(fieldsOfTest({ type }).at(-1)?.id).toBe('description');
  expect(fieldsOfTest({}).at(-1)?.id).toBe('fees');
});

test.each([
  [undefined, true],
  ['A-1/22 b', true],
  ['A#1', false],
  ['', false],
])('a cash memo number "%s" is in order: %s', (memo_No, isInOrder) => {
  const [field] = medicineFields({ memo_No });
  expect(field).toHaveProperty(
    'errorMessage',
    isInOrder ? undefined : 'Only Allowed letters,numbers,- and /',
  );
});
