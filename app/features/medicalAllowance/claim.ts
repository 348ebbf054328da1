import type { AddFormRow } from '../../components/common/forms/fields';
import { plainRows, rowOf } from '../../components/common/forms/rows';
import { asList, asRecord, type Listed } from '../../core/answers';
import type { Json } from '../../workflow/requests/rows';
import { consultationFields, medicineFields, otherTestFields } from './expenses';

/* A claim as its service keeps it. */

type Value = string | number | null;

interface StoredTest {
  lab_date?: string;
  lab_type?: string;
  lab_type_id?: Value;
  lab_fee?: Value;
  lab_description?: string | null;
}

interface StoredConsultation {
  specialist_date?: string;
  specialist_fee?: Value;
}

interface StoredMedicine {
  cost_memo_no?: Value;
  purchase_date?: string;
  medicine_name?: string;
  quantity?: Value;
  price?: Value;
  pharmacy_name?: string;
  remark?: string | null;
}

interface Answer {
  detail?: Json | null;
  medicalAttendance?: Listed<StoredTest>;
  medicalSpecialist?: Listed<StoredConsultation>;
  medicine?: Listed<StoredMedicine>;
}

/** A claim with its rows. */
export interface StoredClaim extends Json {
  medicalAttendance: StoredTest[];
  medicalSpecialist: StoredConsultation[];
  medicine: StoredMedicine[];
}

/** One record of the claim and its three lists, which the service answers side by side. */
export function readClaim(answer: Answer): StoredClaim | undefined {
  const { detail, medicalAttendance, medicalSpecialist, medicine } = answer;
  const claim = asRecord(detail);
  return (
    claim && {
      ...claim,
      medicalAttendance: asList(medicalAttendance),
      medicalSpecialist: asList(medicalSpecialist),
      medicine: asList(medicine),
    }
  );
}

export const storedTest = (test: StoredTest): AddFormRow =>
  rowOf(otherTestFields, {
    test_date: test.lab_date,
    type: { value: test.lab_type_id, label: test.lab_type },
    fees: test.lab_fee,
    // the service expects a blank back
    description: test.lab_description || { value: ' ', label: '__' },
  });

export const storedConsultation = (consultation: StoredConsultation): AddFormRow =>
  rowOf(consultationFields, {
    consultation_date: consultation.specialist_date,
    consulation_fees: consultation.specialist_fee,
  });

/** "30.00" is 30, and what is not on offer here stays as well. */
function quantityOf(stored: unknown) {
  const quantity = Number.parseFloat(String(stored)) || '';
  return { value: quantity, label: quantity };
}

export const storedMedicine = (medicine: StoredMedicine): AddFormRow =>
  rowOf(medicineFields({}), {
    memo_No: medicine.cost_memo_no,
    medicine_date: medicine.purchase_date,
    name_Of_Medicine: medicine.medicine_name,
    qty: quantityOf(medicine.quantity),
    price: medicine.price,
    pharmacy_name: medicine.pharmacy_name,
    remarks: medicine.remark,
  });

/** The service takes rows as a record by their positions, under keys of its own. */
const sent =
  (keys: Record<string, string>) =>
  (rows: readonly AddFormRow[]): object => ({
    ...plainRows(rows).map((row) => ({
      ...Object.fromEntries(Object.entries(keys).map(([key, id]) => [key, row[id] ?? ''])),
      is_active_in: '1',
    })),
  });

export const sentTests = sent({
  lab_fee_in: 'fees',
  lab_type_id_in: 'type',
  lab_date_in: 'test_date',
  lab_description_in: 'description',
});

export const sentConsultations = sent({
  specialist_fee_in: 'consulation_fees',
  specialist_date_in: 'consultation_date',
});

export const sentMedicines = sent({
  cost_memo_no_in: 'memo_No',
  purchase_date_in: 'medicine_date',
  medicine_name_in: 'name_Of_Medicine',
  quantity_in: 'qty',
  price_in: 'price',
  pharmacy_name_in: 'pharmacy_name',
  remark_in: 'remarks',
});
