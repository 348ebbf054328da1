import type { Owner, PickerOption } from '../../components/common/forms/fields';
import { asList, type Explanation } from '../../core/answers';
import { readBound, writeBound } from '../../core/bound';
import { ProcessId, StatusId } from '../../core/constants';
import { slashDate, toDay } from '../../core/dates';
import { strings } from '../../core/strings';
import { ifscValidation, pancardValidation } from '../../core/Utils';
import type { RootStore } from '../../RootStore';
import { ACTIVE_HOST, ServiceEnum } from '../../services/ServiceEnum';
import { chooseYesOrNo, chosen, toOption } from '../../workflow/options';
import {
  type Attached,
  type FormMode,
  RequestModel,
  storedDocument,
} from '../../workflow/requests/RequestModel';
import type { Json } from '../../workflow/requests/rows';

/** Texts that are loaded and sent under the ids of their fields. */
const TEXTS = [
  'req_lease_amount',
  'owner_pan',
  'bank_account',
  'bank_ifsc',
  'posting',
  'premises',
  'unit_type',
  'plinth_arear',
  'area_on_rent',
  'area_shared',
  'carpet_area',
  'hba_received',
  'rental_area',
  'remarks',
  'address',
  'accomd_desc',
] as const;

const DATES = [
  'lease_start_date',
  'lease_end_date',
  'dob',
  'superanuation',
  'possession_date',
  'occupation_date',
  'submission_date',
] as const;

/** What begins the keys of each document, by the id of its field. */
const DOCUMENTS = {
  leaseDeed: 'lease_document',
  uploadPan: 'pan_document',
  affidavit: 'affidavit_document',
  preReceipt: 'receipt_document',
  rentalAssessment: 'rental_document',
  consentLetter: 'consent_document',
  ownershipProof: 'ownership_document',
  floorPlan: 'floor_document',
  employeeUnderTaking: 'undertake_document',
  appliedFillIn: 'application_document',
};

/** The service keeps some answers under other names than those it takes. */
const STORED_AS = {
  bank_account: 'bank_account_number',
  posting: 'posting_place',
  accomd_desc: 'accomdation_desc',
  superanuation: 'superanuation_date',
};

/** What is wrong with the owner's particulars, by the field, in the order in which they are checked. */
export const problems = {
  owner_pan: (pan: string) => (pancardValidation(pan) ? undefined : 'Please enter Valid pan details'),
  bank_ifsc: (code: string) => (ifscValidation(code) ? undefined : 'Please enter Valid Ifsc details'),
  bank_account: (account: string) => (account.length < 9 ? 'Please enter Valid Bank details' : undefined),
};

/** A house that an employee wants to lease. */
export class HouseEssModel extends RequestModel<Json> {
  protected readonly process = ProcessId.houseOnLease;
  protected override readonly needs = ['housing'] as const;
  req_lease_amount = '';
  addOwner: Owner[] = [];
  owner_pan = '';
  bank_account = '';
  bank_ifsc = '';
  posting = this.office;
  /** Whether it was built or bought with an advance of the organisation. */
  hba_value: PickerOption[] = [toOption('Yes', '1'), toOption('No', '0')];
  address: string;
  /** The declaration, which is made anew for each update. */
  check1 = '0';
  private stored: Json = {};

  constructor(store: RootStore) {
    super(store);
    const { preStateName, presCityName, prePinCode } = store.AuthStore;
    const { present_address1, present_address2, present_address3 } = this;
    this.address = [
      present_address1,
      present_address2,
      present_address3,
      preStateName,
      presCityName,
      prePinCode,
    ].join();
  }

  protected override explainedBy(mode: FormMode): readonly Explanation[] {
    return mode === 'add' ? ['rule'] : ['message'];
  }

  /** There was no advance: the dates of the building are not asked for. */
  get hasNoAdvance(): boolean {
    return chosen(this.hba_value)?.value === '0';
  }

  protected read() {
    return this.load(`${ServiceEnum.HouseOnLease}/${this.id}`, ({ data }) => Object(data)[0]);
  }

  protected fill(lease: Json) {
    this.stored = lease;
    const others = Object.entries(STORED_AS).map(([id, key]) => [id, lease[id] || lease[key]]);
    const record = { ...lease, ...Object.fromEntries(others) };
    this.take(record, TEXTS);
    for (const id of DATES) writeBound(this, id, toDay(record[id]) || (id === 'dob' ? this.dob : ''));
    chooseYesOrNo(this.hba_value, record.hba_value);
    this.addOwner = asList<Owner>(record.ownerDetails);
    this.uniqueId = String(record.house_lease_uniq_id ?? '');
    for (const [id, prefix] of Object.entries(DOCUMENTS))
      writeBound(this, id, storedDocument(record[`${prefix}_path`], record[`${prefix}_name`]));
  }

  protected check() {
    if (this.check1 !== '1') return strings.CommonMessages.FillMandatoryFields;
    return (
      problems.owner_pan(this.owner_pan) ??
      problems.bank_ifsc(this.bank_ifsc) ??
      problems.bank_account(this.bank_account)
    );
  }

  protected async send(mode: FormMode) {
    const { AuthStore } = this.store;
    const days = Object.entries(this.answers(DATES)).map(([id, day]) => [id, slashDate(day)]);
    const [owner] = this.addOwner;
    const body = {
      office_id: this.officeId,
      office_type_id: this.officeTypeId,
      city_class_id: AuthStore.cityClassId,
      designation_id: this.designationId,
      pay_grade_id: AuthStore.payGradeId,
      division_id: this.divisionId,
      category_id: this.categoryId,
      pay_scale_id: AuthStore.payGradeId,
      office_name: this.office,
      office_type_name: this.officeTypeName,
      division_name: this.divisionName,
      designation_name: this.designation,
      city_class_name: AuthStore.cityClassName,
      paygrade_name: this.gradeName,
      category_name: this.categoryTitle,
      lease_amount: AuthStore.leaseAmount,
      owner_name: owner?.owner_name,
      owner_address: owner?.owner_address,
      ownerDetails: this.addOwner,
      ...this.answers(TEXTS),
      ...Object.fromEntries(days),
      hba_value: chosen(this.hba_value)?.value,
      process_status_id: String(StatusId.pendingReview),
      ...(await this.documents(mode)),
    };
    if (mode === 'add') return this.call('post', ServiceEnum.HouseOnLease, withoutGaps(body));
    const { request_date } = this.stored;
    return this.call('put', `${ServiceEnum.HouseOnLease}/${this.id}`, {
      ...withoutGaps(body),
      ...(!!request_date && { request_date: slashDate(request_date) }),
      request_uniq_id: this.uniqueId,
    });
  }

  /** An update names every document, also those that there are not. */
  private async documents(mode: FormMode): Promise<Record<string, string>> {
    const keys: Record<string, string> = {};
    for (const [id, prefix] of Object.entries(DOCUMENTS)) {
      const none = { [`${prefix}_name`]: '', [`${prefix}_path`]: '', [`${prefix}_server_name`]: ACTIVE_HOST };
      const attached = readBound(this, id) as Attached | undefined;
      Object.assign(keys, mode === 'edit' && none, await this.documentKeys(attached, 'filename', prefix));
    }
    return keys;
  }
}

/** The service wants an empty text where there is no value. */
const withoutGaps = (body: Json) =>
  Object.fromEntries(Object.entries(body).map(([key, value]) => [key, value ?? '']));
