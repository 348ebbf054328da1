import type { AddFormRow, PickerOption } from '../../components/common/forms/fields';
import { type StoredTotal, totalOf } from '../../components/common/forms/rows';
import { asTick, isSuccess } from '../../core/answers';
import { readBound, writeBound } from '../../core/bound';
import { ProcessId, StatusId } from '../../core/constants';
import { toDay } from '../../core/dates';
import { wholePart } from '../../core/Utils';
import { ACTIVE_HOST, ServiceEnum } from '../../services/ServiceEnum';
import { choose, chooseByName, chooseStored, chosen, toOption } from '../../workflow/options';
import {
  type Attached,
  type FormMode,
  RequestModel,
  storedDocument,
} from '../../workflow/requests/RequestModel';
import {
  readClaim,
  type StoredClaim,
  sentConsultations,
  sentMedicines,
  sentTests,
  storedConsultation,
  storedMedicine,
  storedTest,
} from './claim';
import { upTo99 } from './expenses';

/** Answers by the ids of their fields, and the keys under which they are stored. They are sent with "_in" behind. */
const ANSWERS = {
  name_of_the_patient: 'patient_name',
  name_of_medicalOfficer: 'medical_officer_name',
  laboratory_name: 'pathological_lab',
  letter_number: 'authorization_letter_no',
  name_Of_specialist: 'specialist_name',
  specialist_hosipital_in: 'specialist_hosipital',
  specialist_designation_in: 'specialist_designation',
  disease_name_in: 'disease_name',
  place_of_patient: 'place_fell_sicl',
  dispensary_Name: 'hospital_name',
  actual_address: 'actual_residential_address',
  da: 'da',
  hra: 'hra',
  cca: 'cca',
};

/** The documents that may come with a claim, by the ids of their fields, and the keys by which they are sent. */
const MEMOS = [
  ['pathology_Cash_Memo', 'pathology_cash'],
  ['radiology_Cash_Memo', 'radiology_cash'],
  ['medicine_Cash_Memo', 'medicine_cash'],
  ['formA', 'form_a_cash'],
  ['formB', 'form_b_cash'],
] as const;

/** A claim for what the employee has paid for tests, consultations and medicines. */
export class MedicakAllowanceDetails extends RequestModel<StoredClaim> {
  protected readonly process = ProcessId.medicalAllowance;
  protected override readonly needs = ['master'] as const;
  to_date = this.presentDay;
  spouse_employer = '';
  actual_address = [this.present_address1, this.present_address2, this.present_address3].join();
  da = '';
  hra = '';
  cca = '';
  name_of_the_patient = '';
  relationship: PickerOption[] = [];
  age = upTo99();
  place_of_patient = '';
  tests_undertaken_on: AddFormRow[] = [];
  counsultation_at = [toOption('Hospital', '1'), toOption('Dispensary', '2'), toOption('Home', '3')];
  consultation_undertaken_On: AddFormRow[] = [];
  disease_from = '';
  disease_to = '';
  cost_of_Medicines: AddFormRow[] = [];
  check1 = '0';
  check2 = '0';
  check3 = '0';
  enclosures: Attached | undefined = undefined;
  pathology_Cash_Memo: Attached | undefined = undefined;
  radiology_Cash_Memo: Attached | undefined = undefined;
  medicine_Cash_Memo: Attached | undefined = undefined;
  formA: Attached | undefined = undefined;
  formB: Attached | undefined = undefined;
  private stored: StoredTotal | undefined = undefined;

  get isSingle(): boolean {
    return this.maritalStatus === 'Single';
  }

  /** The total claimed. */
  get specialist_amount_in(): string {
    return totalOf(this.expenses, 'amount', this.stored);
  }

  /** All that was paid, whose amounts have a name of their own in each list. */
  private get expenses(): AddFormRow[] {
    return [
      ...this.tests_undertaken_on.map((test) => ({ ...test, amount: test.fees })),
      ...this.consultation_undertaken_On.map((visit) => ({ ...visit, amount: visit.consulation_fees })),
      ...this.cost_of_Medicines.map((medicine) => ({ ...medicine, amount: medicine.price })),
    ];
  }

  override async getRequest(mode: FormMode) {
    if (mode === 'view') return;
    const [relationship] = await Promise.all([
      this.options(ServiceEnum.RelationshipTypes, 'relationship_name'),
      !this.row && this.lookUpPay(),
    ]);
    this.relationship = relationship;
  }

  protected read() {
    return this.load<StoredClaim>(`${ServiceEnum.MedicalAllowance}/${this.id}`, readClaim);
  }

  protected fill(claim: StoredClaim) {
    const text = (key: string) => String(claim[key] ?? '');
    for (const [id, key] of Object.entries(ANSWERS)) writeBound(this, id, text(key));
    this.uniqueId = text('employee_medical_uniq_id');
    this.spouse_employer = text('spouse_employer');
    this.to_date = toDay(claim.specialist_consult_date);
    this.disease_from = toDay(claim.disease_from);
    this.disease_to = toDay(claim.disease_to);
    const relationship = text('relationship');
    // a view comes without the choices
    if (this.relationship.length) chooseByName(this.relationship, relationship);
    else chooseStored(this.relationship, relationship, relationship);
    choose(this.age, wholePart(claim.patient_age));
    chooseByName(this.counsultation_at, text('counsultation_at'));
    this.tests_undertaken_on = claim.medicalAttendance.map(storedTest);
    this.consultation_undertaken_On = claim.medicalSpecialist.map(storedConsultation);
    this.cost_of_Medicines = claim.medicine.map(storedMedicine);
    this.stored = { total: claim.specialist_amount, rows: this.expenses };
    this.check1 = asTick(claim.taken_under_advice);
    this.check2 = asTick(claim.specialist_taken_on);
    this.check3 = asTick(claim.declare_true);
    this.enclosures = storedDocument(
      claim.employee_medical_attendance_dossier_path,
      claim.employee_medical_attendance_dossier_doc_name,
    );
    for (const [id, key] of MEMOS) this[id] = storedDocument(claim[`medical_allowance_dossier_${key}`]);
  }

  protected check() {
    if (this.isDraft) return undefined;
    return (
      this.mandatory(
        this.isSingle || this.spouse_employer,
        this.name_of_the_patient,
        chosen(this.relationship),
        chosen(this.age),
        this.place_of_patient,
        this.enclosures,
        this.check3 === '1' || undefined,
      ) && 'Fill All the Mandatory Filelds'
    );
  }

  protected async send(mode: FormMode) {
    const answers = Object.entries(ANSWERS).map(([id, key]) => [`${key}_in`, readBound(this, id) ?? '']);
    const body = {
      employee_ids: [this.empMasterId],
      medical_attendance_detail: sentTests(this.tests_undertaken_on),
      medical_specialist_detail: sentConsultations(this.consultation_undertaken_On),
      medicine_detail: sentMedicines(this.cost_of_Medicines),
      ...Object.fromEntries(answers),
      spouse_employer: this.spouse_employer,
      relationship_in: chosen(this.relationship)?.value ?? '',
      patient_age_in: chosen(this.age)?.value ?? '',
      counsultation_at_in: chosen(this.counsultation_at)?.label ?? '',
      allowance_in: 1,
      total_amount_in: 1,
      specialist_consult_date_in: this.to_date,
      specialist_taken_on_in: this.check2,
      test_taken_on: this.check1,
      specialist_amount_in: this.specialist_amount_in,
      hospital_bank_acc_in: null,
      hospital_bank_ifsc_in: null,
      hospital_bank_name_in: null,
      hospital_bank_address_in: null,
      declare_true_in: this.check3 === '1' ? '1' : undefined,
      marital_status_in: this.maritalStatus,
      basic_pay_in: this.basicSalery,
      process_status_id: String(this.isDraft ? StatusId.draft : StatusId.pendingReview),
      disease_from_in: this.disease_from || undefined,
      disease_to_in: this.disease_to || undefined,
      ...(await this.memos()),
      ...(await this.enclosure(mode)),
    };
    if (mode === 'add') return this.call('post', ServiceEnum.MedicalAllowance, body);
    return this.call('put', `${ServiceEnum.MedicalAllowance}/${this.id}`, body);
  }

  /** The employee's allowances. A claim can be made without them. */
  private async lookUpPay(): Promise<void> {
    const answer = await this.call('post', ServiceEnum.StepUpEmployees, { employee_id: this.empId });
    if (!isSuccess(answer) || !answer.data) return;
    this.da = String(answer.data.emp_da ?? '');
    this.hra = String(answer.data.emp_hra ?? '');
    this.cca = String(answer.data.caf_allowance ?? '');
  }

  private async memos(): Promise<Record<string, string>> {
    const memos: Record<string, string> = {};
    for (const [id, key] of MEMOS) {
      const memo = await this.document(this[id]);
      if (memo) memos[key] = memo.path;
    }
    return memos;
  }

  private async enclosure(mode: FormMode): Promise<object | undefined> {
    const document = await this.document(this.enclosures);
    return (
      document && {
        reference_doc_number: document.filename,
        document_name: document.filename,
        document_server_name: ACTIVE_HOST,
        medical_allowance_dossier_path: document.path,
        ...(mode === 'edit' && { reference_doc: document.path }),
      }
    );
  }
}
