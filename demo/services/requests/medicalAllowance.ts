/*
 * Keeps medical expense claims and answers the requests about them, from filing to settlement. A
 * claim arrives as one flat set of fields plus three records of rows: tests, consultations and
 * medicines. The check reads each row against its own shape and compares the claimed amount with
 * the sum of the rows; the record step then turns the same data into the four lists of the answer.
 * Field names lose their _in ending on the way out, so the names sent decide the names returned.
 * Settling goes through a PATCH route, where each tick gets an is_ prefix: consultation_in becomes
 * is_consultation.
 */
import { ProcessId } from '../../../app/core/constants';
import { slashDate } from '../../../app/core/dates';
import { ServiceEnum } from '../../../app/services/ServiceEnum';
import { type Fields, refuseField, type Service } from '../../answers';
import { expect, type Shape, type Stored } from '../../expect';
import { isMarried, relationships } from '../../family';
import { described, type Employee, papersOf, presentAddressOf } from '../../people';
import { settles, usualRoutes } from '../../requestRoutes';
import { defineRequests } from '../../workflow';

/**
 * The keys are the names as sent, odd spellings included, and the answer's names are derived from
 * them by dropping _in. Correcting a spelling here therefore changes both sides. The const
 * assertion keeps the literal values, from which Stored<typeof body> derives its types. The three
 * detail fields are only declared as records here; their rows are read later against test,
 * consultation and medicine.
 */
const body = {
  employee_ids: 'list',
  medical_attendance_detail: 'record',
  medical_specialist_detail: 'record',
  medicine_detail: 'record',
  spouse_employer: 'text?',
  patient_name_in: 'text',
  relationship_in: 'number',
  patient_age_in: 'digits',
  medical_officer_name_in: 'text?',
  counsultation_at_in: ['Hospital', 'Dispensary', 'Home', ''],
  pathological_lab_in: 'text?',
  authorization_letter_no_in: 'text?',
  allowance_in: [1],
  total_amount_in: [1],
  specialist_name_in: 'text?',
  specialist_hosipital_in: 'text?',
  specialist_designation_in: 'text?',
  specialist_consult_date_in: 'YYYY-MM-DD',
  disease_name_in: 'text?',
  place_fell_sicl_in: 'text',
  hospital_name_in: 'text?',
  specialist_taken_on_in: ['0', '1'],
  test_taken_on: ['0', '1'],
  specialist_amount_in: 'digits',
  hospital_bank_acc_in: 'any?',
  hospital_bank_ifsc_in: 'any?',
  hospital_bank_name_in: 'any?',
  hospital_bank_address_in: 'any?',
  declare_true_in: ['1'],
  marital_status_in: 'text',
  basic_pay_in: 'number',
  da_in: 'number?',
  hra_in: 'number?',
  cca_in: 'number?',
  actual_residential_address_in: 'text',
  disease_from_in: 'YYYY-MM-DD?',
  disease_to_in: 'YYYY-MM-DD?',
  pathology_cash: 'text?',
  radiology_cash: 'text?',
  medicine_cash: 'text?',
  form_a_cash: 'text?',
  form_b_cash: 'text?',
  reference_doc_number: 'text',
  document_name: 'text',
  document_server_name: 'text',
  medical_allowance_dossier_path: 'text',
} as const;

/**
 * The five values of lab_type_id_in are 1-based positions in testTypes, so a new kind of test has
 * to be added in both places.
 */
const test = {
  lab_fee_in: 'number',
  lab_type_id_in: ['1', '2', '3', '4', '5'],
  lab_date_in: 'YYYY-MM-DD',
  lab_description_in: 'any?',
  is_active_in: ['1'],
} as const;

/**
 * The fee may be absent here, unlike the fee of a test or the price of a medicine, which is why
 * the sum puts 0 in its place.
 */
const consultation = {
  specialist_fee_in: 'number?',
  specialist_date_in: 'YYYY-MM-DD',
  is_active_in: ['1'],
} as const;

const medicine = {
  cost_memo_no_in: 'text',
  purchase_date_in: 'YYYY-MM-DD',
  medicine_name_in: 'text',
  quantity_in: 'number',
  price_in: 'number',
  pharmacy_name_in: 'text',
  remark_in: 'text?',
  is_active_in: ['1'],
} as const;

/**
 * Looked up by lab_type_id minus 1, so the order matters: id 3 takes index 2, PATHOLOGY.
 */
const testTypes = ['CONSULATION', 'INJECTION', 'PATHOLOGY', 'RADIOLOGY', 'OTHER'];

/**
 * Rows come as an object keyed by position, such as { 0: {...}, 1: {...} }, and only the values
 * are used. A missing record gives an empty array, and Object() turns a null row into an empty
 * object, so expect is handed an object either way. The const type parameter keeps the literals of
 * the shape.
 */
const read = <const S extends Shape>(rows: Fields | undefined, shape: S) =>
  Object.values(rows ?? {}).map((row) => expect(Object(row), shape));

/**
 * Rounds each amount down before adding, not the total afterwards: 850.75 and 600.50 give 850 +
 * 600 = 1450, not 1451. No amounts give 0. An undefined or non-numeric amount makes the whole sum
 * NaN.
 */
const whole = (...amounts: unknown[]) =>
  amounts.reduce<number>((sum, amount) => sum + Math.floor(Number(amount)), 0);

/** Keys lose their ending, and days turn round, as this service stores them. */
const stored = (row: Fields): Fields =>
  Object.fromEntries(
    Object.entries(row).map(([key, value]) => [
      key.replace(/_in$/, ''),
      key.endsWith('date_in') ? slashDate(value) : value,
    ]),
  );

/**
 * The sample follows the same rule as a filed claim: 850 for the test, 600 for the consultation
 * and 240 for the medicine make the 1690 in specialist_amount_in. Change one of these and the
 * total has to follow.
 */
const claims = defineRequests<Stored<typeof body>>({
  process: ProcessId.medicalAllowance,
  name: 'Medical Allowance',
  prefix: 'MA',
  hasDrafts: true,
  // The address depends on who claims, so it is computed from the employee and left out of the
  // sample below.
  particulars: (employee) => ({ actual_residential_address_in: presentAddressOf(employee) }),
  samples: [
    {
      medical_attendance_detail: {
        0: { lab_fee_in: '850', lab_type_id_in: '3', lab_date_in: '2026-11-20', is_active_in: '1' },
      },
      medical_specialist_detail: {
        0: { specialist_fee_in: '600', specialist_date_in: '2026-11-21', is_active_in: '1' },
      },
      medicine_detail: {
        0: {
          cost_memo_no_in: 'A-118',
          purchase_date_in: '2026-11-21',
          medicine_name_in: 'Amlodipine',
          quantity_in: '30.00',
          price_in: '240',
          pharmacy_name_in: 'City Chemist',
          is_active_in: '1',
        },
      },
      specialist_amount_in: '1690',
      da_in: '14600',
      hra_in: '12000',
      cca_in: '2500',
      patient_name_in: 'SAVITRI',
      relationship_in: 4,
      patient_age_in: '64',
      counsultation_at_in: 'Hospital',
      place_fell_sicl_in: 'New Delhi',
      medical_officer_name_in: 'Dr Sen',
      hospital_name_in: 'City Hospital',
      pathological_lab_in: 'Central Laboratory',
      specialist_name_in: 'Dr Rao',
      specialist_designation_in: 'Cardiologist',
      disease_name_in: 'Hypertension',
      disease_from_in: '2026-11-18',
      specialist_consult_date_in: '2026-11-25',
      specialist_taken_on_in: '1',
      test_taken_on: '1',
      declare_true_in: '1',
      medicine_cash: 'samples/memo.pdf',
      document_name: 'bills.pdf',
      medical_allowance_dossier_path: 'samples/bills.pdf',
    },
  ],
});

/**
 * Builds the main row of the answer from the employee and the claim without its three detail
 * records. The order of the spreads matters: the employee's marital status and basic pay come
 * first, so values sent with the claim replace them, and they stand where the claim has none, as
 * in the sample. The fields after the spread win over it in turn, so relationship holds an entry
 * of relationships and not the number sent.
 */
const recordOf = (data: Stored<typeof body>, employee: Employee) => {
  const { document_name, medical_allowance_dossier_path, relationship_in, test_taken_on } = data;
  // These keys get a long prefix instead of losing an ending: medicine_cash becomes
  // medical_allowance_dossier_medicine_cash.
  const memos = ['pathology_cash', 'radiology_cash', 'medicine_cash', 'form_a_cash', 'form_b_cash'];
  return {
    ...described(employee),
    cpf_number: papersOf(employee).cpf_number,
    marital_status: isMarried(employee) ? 'Married' : 'Single',
    basic_pay: employee.basic,
    ...Object.fromEntries(
      Object.entries(data).map(([key, value]) => [
        memos.includes(key) ? `medical_allowance_dossier_${key}` : key.replace(/_in$/, ''),
        value,
      ]),
    ),
    relationship: relationships[Number(relationship_in) - 1],
    taken_under_advice: test_taken_on,
    employee_medical_attendance_dossier_doc_name: document_name,
    employee_medical_attendance_dossier_path: medical_allowance_dossier_path,
  };
};

export const service: Service = {
  routes: {
    ...usualRoutes(claims, {
      path: ServiceEnum.MedicalAllowance,
      body,
      ofUpdate: { reference_doc: 'text?' },
      check: ({ medical_attendance_detail, medical_specialist_detail, medicine_detail, ...claim }) => {
        // The price of a medicine counts as the cost of its whole line and is not multiplied by
        // the quantity: 30 tablets at 240 add 240. The || 0 covers an absent or empty fee, which
        // could otherwise turn the sum into NaN.
        const sum = whole(
          ...read(medical_attendance_detail, test).map((row) => row.lab_fee_in),
          ...read(medical_specialist_detail, consultation).map((row) => row.specialist_fee_in || 0),
          ...read(medicine_detail, medicine).map((row) => row.price_in),
        );
        // The claimed amount arrives as digits in text, hence the conversion. A NaN on either side
        // is unequal to everything, so it leads to a refusal too.
        if (sum !== Number(claim.specialist_amount_in))
          refuseField('specialist_amount_in', 'sum', `The expenses come to ${sum}.`);
      },
      record: ({ data, employee, uniqueId, date }) => {
        const { medical_attendance_detail, medical_specialist_detail, medicine_detail, ...claim } = data;
        // Numbers the rows from 1 by their position. The stored row is spread last, so its own
        // is_active, sent as is_active_in, replaces the default 1. An absent detail gives an empty
        // list.
        const rows = (detail: Fields = {}) =>
          Object.values(detail).map((row, index) => ({
            id: index + 1,
            is_active: 1,
            ...stored(Object(row)),
          }));
        // The test rows have already been through stored, so the type is read as lab_type_id,
        // without the _in ending of the request.
        return {
          detail: [{ ...recordOf(claim, employee), employee_medical_uniq_id: uniqueId, request_date: date }],
          medicalAttendance: rows(medical_attendance_detail).map((row) => ({
            ...row,
            lab_type: testTypes[Number(Object(row).lab_type_id) - 1],
          })),
          medicalSpecialist: rows(medical_specialist_detail),
          medicine: rows(medicine_detail),
        };
      },
      list: {
        names: { uniqueId: 'employee_medical_uniq_id' },
        answer: (List) => ({ listingType: 'approver', List }),
      },
    }),
    [`PATCH ${ServiceEnum.MedicalAllowance}/:id`]: settles(
      claims,
      {
        consultation_in: ['0', '1'],
        nursing_in: ['0', '1'],
        cost_medicine_in: ['0', '1'],
        injection_in: ['0', '1'],
        xray_in: ['0', '1'],
        amount_passed_in: 'digits',
        effective_date_in: 'YYYY-MM-DD',
      },
      ({ amount_passed_in, effective_date_in, ...ticks }) => ({
        amount_passed: amount_passed_in,
        effective_date: effective_date_in,
        ...Object.fromEntries(
          Object.entries(ticks).map(([key, value]) => [`is_${key.replace(/_in$/, '')}`, value]),
        ),
      }),
    ),
  },
};
