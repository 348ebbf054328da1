import { ProcessId, StatusId } from '../../core/constants';
import { dashDate, dateFormat } from '../../core/dates';
import { useStores } from '../../core/stores';
import { strings } from '../../core/strings';
import { ServiceEnum } from '../../services/ServiceEnum';
import type { SupplementProps } from '../../workflow/approval/decision';
import {
  cell,
  dateCell,
  documentCell,
  itself,
  numbered,
  statusCell,
  tableCell,
} from '../../workflow/requests/cells';
import { requestScreens } from '../../workflow/requests/RequestScreens';
import { inStatus } from '../../workflow/requests/rows';
import { type Allowance, AllowanceInput } from './AllowanceInput';
import { fields } from './fields';
import { MedicakAllowanceDetails } from './MedicakAllowanceDetails';

const { Common, MedicalAllowance } = strings;

const Sanction = ({ row, ...props }: SupplementProps) => {
  const { GlobalStore } = useStores();
  const { details = {}, id } = row;
  const send = ({ kinds, amount, effectiveDate }: Allowance) => {
    const tick = (kind: Allowance['kinds'][number]) => (kinds.includes(kind) ? '1' : '0');
    return GlobalStore.call('patch', `${ServiceEnum.MedicalAllowance}/${id}`, {
      consultation_in: tick('is_consultation'),
      nursing_in: tick('is_nursing'),
      cost_medicine_in: tick('is_cost_medicine'),
      injection_in: tick('is_injection'),
      xray_in: tick('is_xray'),
      amount_passed_in: amount,
      effective_date_in: effectiveDate,
    });
  };
  return (
    <AllowanceInput
      {...props}
      row={row}
      label="Amount Sanctioned"
      claim={details}
      granted={details.amount_passed}
      send={send}
    />
  );
};

export const [MedicalAllowanceScreen, MedicalAllowanceMssScreen, MedicalAllowanceFormScreen] = requestScreens(
  {
    workflow: 'medicalAllowance',
    process: ProcessId.medicalAllowance,
    title: MedicalAllowance.title,
    routes: { own: 'MedicalAllowance', form: 'MedicalAllowanceForm' },
    own: ({ MedicalAllowanceStore }) => MedicalAllowanceStore.allowance,
    waiting: ({ MedicalAllowanceStore }) => MedicalAllowanceStore.AllowanceModelMss,
    card: {
      canEdit: inStatus(StatusId.reverted, StatusId.draft),
      waitingDate: ({ requestDate }) => dashDate(requestDate) || requestDate,
      waiting: [
        cell('Division Posted', 'division_name'),
        cell(Common.Designation, 'designation_name'),
        dateCell('Date Of Application', 'request_date'),
        cell('Marital Status', 'marital_status'),
        cell('CPF No', 'cpf_number'),
        cell('If Married, The Place Where Wife/Husband Is Employee', 'spouse_employer'),
        cell('Total Amount Claimed', 'specialist_amount'),
        cell('Amount Passed', 'amount_passed'),
        statusCell,
        documentCell(
          'Enclosures Attachment',
          'employee_medical_attendance_dossier_path',
          'employee_medical_attendance_dossier_doc_name',
        ),
        documentCell('Medicine Cash Memo', 'medical_allowance_dossier_medicine_cash'),
        documentCell('Pathology Cash Memo', 'medical_allowance_dossier_pathology_cash'),
        documentCell('Radiology Cash Memo', 'medical_allowance_dossier_radiology_cash'),
        documentCell('Form A', 'medical_allowance_dossier_form_a_cash'),
        documentCell('Form B', 'medical_allowance_dossier_form_b_cash'),
        tableCell('Pay of the employee as defined in the fundamental rules', itself, [
          ['Basic Pay', 'basic_pay'],
          ['DA', 'da'],
          ['HRA', 'hra'],
          ['CCA', 'cca'],
          ['Place Of Duty', 'office_name'],
          ['Actual Residential Address', 'actual_residential_address'],
          ['Name Of The Patient', 'patient_name'],
          ['Relationship', 'relationship'],
          ['Age', 'patient_age'],
          ['Place At Which Patient Fell Ill', 'place_fell_sicl'],
        ]),
        tableCell('Medical Attendance', itself, [
          ['Name Of Medical Officer', 'medical_officer_name'],
          ['Hospital /Dispensary Name', 'hospital_name'],
          ['Pathological Laboratory Name', 'pathological_lab'],
        ]),
        tableCell('Tests Undertaken On', 'medicalAttendance', [
          numbered,
          ['Date', ({ lab_date }) => dateFormat(lab_date)],
          ['Type', 'lab_type'],
          ['Fees', 'lab_fee'],
        ]),
        tableCell('Consultation/Injection At', itself, [
          ['Name Of Specialist', 'specialist_name'],
          ['Hospital /Dispensary Name', 'specialist_hosipital'],
          ['Designation Of Specialist', 'specialist_designation'],
        ]),
        tableCell('Consultation Undertaken On', 'medicalSpecialist', [
          numbered,
          ['Date', ({ specialist_date }) => dateFormat(specialist_date)],
          ['Fees', 'specialist_fee'],
        ]),
        tableCell('Cost of Medicines', itself, [
          ['Name Of Disease', 'disease_name'],
          ['From', ({ disease_from }) => dateFormat(disease_from)],
          ['To', ({ disease_to }) => dateFormat(disease_to)],
        ]),
        tableCell('', 'medicine', [
          numbered,
          ['Case Memo No', 'cost_memo_no'],
          ['Purchase Date', 'purchase_date'],
          ['Name Of Medicine', 'medicine_name'],
          ['QTY', 'quantity'],
          ['Price', 'price'],
          ['Pharmacy Name', 'pharmacy_name'],
          ['Remarks', 'remark'],
        ]),
      ],
    },
    approval: { Supplement: Sanction, documents: ({ can_dispatch }) => !can_dispatch },
    form: {
      Model: MedicakAllowanceDetails,
      fields,
      drafts: ['add', 'edit'],
      done: { add: Common.requestAdd, edit: MedicalAllowance.withdraw },
    },
  },
);
