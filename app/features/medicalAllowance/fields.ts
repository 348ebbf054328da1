import { Images } from '../../assets/Images';
import type { FieldList } from '../../components/common/forms/fields';
import {
  choice,
  dayFrom2000,
  declaration,
  document,
  infoBlock,
  known,
  locked,
  lockedIf,
  longText,
  optional,
  text,
} from '../../workflow/requests/formFields';
import type { FormMode } from '../../workflow/requests/RequestModel';
import { consultationFields, fieldsOfTest, medicineFields } from './expenses';
import type { MedicakAllowanceDetails } from './MedicakAllowanceDetails';

const line = (id: string, headerName: string) => optional(text(id, headerName, `${headerName} `));

export const fields = (claim: MedicakAllowanceDetails, mode: FormMode): FieldList => [
  mode !== 'add' &&
    infoBlock(['Employee Number', Images.user, claim.empId], ['CPF No.', Images.PayScale, claim.cpfNumber]),
  known('marital_status', 'Marital Status', claim.maritalStatus),
  locked(dayFrom2000('to_date', 'Date Of Application')),
  lockedIf(mode === 'add' && claim.isSingle, {
    ...text(
      'spouse_employer',
      'If Married, The Place Where Wife/Husband Is Employee *',
      'If Married, The Place Where Wife/Husband Is Employee',
    ),
    isNotrequire: claim.isSingle,
  }),
  known('division_posted', 'Division Posted', claim.divisionName),
  {
    ...known('basic_pay', 'Basic Pay', claim.basicSalery),
    section: 'Pay of the employee as defined in the fundamental rules',
  },
  known('da', 'DA'),
  known('hra', 'HRA'),
  known('cca', 'CCA'),
  known('place_Of_duty', 'Place Of Duty', claim.office),
  {
    ...longText('actual_address', 'Actual Residential Address', 'Actual Residential Address'),
    editable: true,
  },
  text('name_of_the_patient', 'Name Of The Patient *', 'Name Of The Patient'),
  choice('relationship', 'Relationship *', 'Relationship'),
  choice('age', 'Age *', 'Age'),
  text('place_of_patient', 'Place At Which Patient Fell Ill *', 'Place At Which Patient Fell Ill '),
  line('letter_number', 'Authorization Letter Number'),
  { ...line('name_of_medicalOfficer', 'Name Of Medical Officer'), section: 'Medical Attendance' },
  line('dispensary_Name', 'Hospital /Dispensary Name'),
  line('laboratory_name', 'Pathological Laboratory Name'),
  { id: 'tests_undertaken_on', type: 'addForm', title: 'Tests Undertaken On ', form: fieldsOfTest },
  optional(choice('counsultation_at', 'Consultation/Injection At')),
  {
    id: 'check1',
    type: 'checkbox',
    name: 'Whether the tests were undertaken on the advice of the authorized medical attendent.',
  },
  { ...line('name_Of_specialist', 'Name Of Specialist'), section: 'Consultation With Specialist' },
  line('specialist_hosipital_in', 'Hospital /Dispensary Name'),
  line('specialist_designation_in', 'Designation Of Specialist'),
  {
    id: 'consultation_undertaken_On',
    type: 'addForm',
    title: 'Consultation Undertaken On ',
    form: consultationFields,
  },
  {
    id: 'check2',
    type: 'checkbox',
    name: 'Whether the Specialist or Medical Officer was consulted on the advise of the authorized medical attendent.',
  },
  known('specialist_amount_in', 'Total Amount Claimed'),
  document('enclosures', 'Attach Enclosures *'),
  {
    ...optional(text('disease_name_in', 'Name Of Disease', 'Name Of Disease')),
    section: 'Cost of Medicines',
  },
  optional(dayFrom2000('disease_from', 'From')),
  optional(dayFrom2000('disease_to', 'To')),
  { id: 'cost_of_Medicines', type: 'addForm', form: medicineFields },
  document('medicine_Cash_Memo', 'Medicine Cash Memo'),
  document('pathology_Cash_Memo', 'Pathology Cash Memo'),
  document('radiology_Cash_Memo', 'Radiology Cash Memo'),
  document('formA', 'Form A'),
  document('formB', 'Form B'),
  declaration(
    'check3',
    'I hereby declare that statments in the application are true to the best of my knowledge and the person from whom expenses were incurred is wholly dependent upon me. *',
  ),
];
