import { reaction } from 'mobx';
import type { PickerOption } from '../../../components/common/forms/fields';
import { asTick, type Flag } from '../../../core/answers';
import { ProcessId } from '../../../core/constants';
import { slashDate } from '../../../core/dates';
import { ServiceEnum } from '../../../services/ServiceEnum';
import { chooseStored, chosen } from '../../../workflow/options';
import {
  type Attached,
  type FormMode,
  RequestModel,
  storedDocument,
} from '../../../workflow/requests/RequestModel';
import { ApplicationType, isOfType } from '../applicationType';

interface DependentRequest {
  noc_passport_uniq_id?: string;
  passport_application_type_id?: string | number;
  passport_num?: string | number;
  passport_issue_date?: string;
  passport_expiry_date?: string;
  claim_type_name?: string;
  family_member_id?: string | number;
  family_mem_name?: string;
  relationship_name?: string;
  member_dob?: string;
  document_name?: string;
  document_path?: string;
  image_name?: string;
  image_path?: string;
  declaration?: Flag;
  remark?: string;
}

export class NocPassportDependentDetails extends RequestModel<DependentRequest> {
  protected readonly process = ProcessId.nocPassportDependent;
  protected override readonly explains = ['message'] as const;
  protected override readonly namesChoices = true;
  passportApplicationType: PickerOption[] = [];
  passportNo = '';
  passportIssuedDate = '';
  passportExpiryDate = '';
  familyMembers: PickerOption[] = [];
  relationshipWithMember = '';
  memberDOB = '';
  supportiveDocumentAttachment: Attached | undefined = undefined;
  uploadImageAttachement: Attached | undefined = undefined;
  declaration = '0';
  remarks = '';

  /** Whether the number and the days of a passport are on the form. */
  get hasPassport(): boolean {
    return !isOfType(this.passportApplicationType, ApplicationType.first);
  }

  override async getRequest() {
    const [types, family] = await Promise.all([
      this.options(ServiceEnum.passportApplicationType, 'claim_type_name'),
      this.needed(this.store.GlobalStore.getFamilyMembers()),
    ]);
    this.passportApplicationType = types;
    this.familyMembers = family.filter(({ relationship_name }) => relationship_name !== 'Self');
  }

  protected read() {
    return this.load<DependentRequest>(`${ServiceEnum.nocPassportDependent}/${this.id}`);
  }

  protected fill(stored: DependentRequest) {
    this.uniqueId = stored.noc_passport_uniq_id ?? '';
    chooseStored(this.passportApplicationType, stored.passport_application_type_id, stored.claim_type_name);
    this.passportNo = String(stored.passport_num ?? '');
    this.passportIssuedDate = stored.passport_issue_date ?? '';
    this.passportExpiryDate = stored.passport_expiry_date ?? '';
    chooseStored(this.familyMembers, stored.family_member_id, stored.family_mem_name, {
      relationship_name: stored.relationship_name,
      date_of_birth: stored.member_dob,
    });
    this.relationshipWithMember = stored.relationship_name ?? '';
    this.memberDOB = stored.member_dob ?? '';
    this.supportiveDocumentAttachment = storedDocument(stored.document_path, stored.document_name);
    this.uploadImageAttachement = storedDocument(stored.image_path, stored.image_name);
    this.declaration = asTick(stored.declaration);
    this.remarks = stored.remark ?? '';
  }

  override start() {
    reaction(
      () => chosen(this.familyMembers),
      (member) => {
        this.relationshipWithMember = String(member?.relationship_name ?? '');
        this.memberDOB = String(member?.date_of_birth ?? '');
      },
    );
  }

  protected check(mode: FormMode) {
    const isRenewal = isOfType(this.passportApplicationType, ApplicationType.renewal);
    return this.mandatory(
      chosen(this.passportApplicationType)?.value,
      chosen(this.familyMembers)?.value,
      this.remarks,
      // a stored request may do without
      mode === 'edit' || this.uploadImageAttachement,
      ...(isRenewal ? [this.passportNo, this.passportIssuedDate, this.passportExpiryDate] : []),
    );
  }

  protected async send(mode: FormMode) {
    const body = {
      passport_type_id: chosen(this.passportApplicationType)?.value,
      passport_number: this.passportNo,
      family_member_id: chosen(this.familyMembers)?.value,
      issue_date: slashDate(this.passportIssuedDate),
      expire_date: slashDate(this.passportExpiryDate),
      declaration: this.declaration,
      remarks: this.remarks,
      ...(await this.documentKeys(this.supportiveDocumentAttachment)),
      ...(await this.documentKeys(this.uploadImageAttachement, 'name', 'image')),
    };
    if (mode === 'add') return this.call('post', ServiceEnum.nocPassportDependent, body);
    const path = `${ServiceEnum.nocPassportDependent}/${this.id}`;
    return this.call('put', path, { ...body, uniq_id: this.uniqueId });
  }
}
