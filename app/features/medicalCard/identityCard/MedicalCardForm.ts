import type { AddFormRow } from '../../../components/common/forms/fields';
import { asList, type Flag, GENERIC_FAILURE, isYes, type Listed, SIGNED_OUT } from '../../../core/answers';
import { ProcessId } from '../../../core/constants';
import { dateFormat } from '../../../core/dates';
import { showToast } from '../../../core/Utils';
import { ACTIVE_HOST, ServiceEnum } from '../../../services/ServiceEnum';
import {
  type Attached,
  type FormMode,
  RequestModel,
  storedDocument,
} from '../../../workflow/requests/RequestModel';

interface Dependant {
  id?: string | number;
  family_mem_name?: string;
  relationship_name?: string;
  date_of_birth?: string;
  is_dependent?: Flag;
}

interface StoredMember {
  family_member_id?: string | number;
  family_member_name?: string;
  relationship_name?: string;
  member_dob?: string;
}

interface StoredCard {
  medical_card_family_details?: Listed<StoredMember>;
  family_image_doc_name?: string;
  family_image_path?: string;
  remarks?: string;
}

/** A medical identity card, which covers the family members listed on it. */
export class MedicalCardForm extends RequestModel<StoredCard> {
  protected readonly process = ProcessId.medicalCard;
  familyDetails: AddFormRow[] = [];
  /** A member was taken off the list, which can be undone. */
  canUndo = false;
  initiatorRemarks = '';
  familyPhoto: Attached | undefined = undefined;

  override async getRequest() {
    if (!this.row) await this.listDependants();
  }

  protected read() {
    return this.load<StoredCard>(`${ServiceEnum.MedicalCardView}?id=${this.id}`);
  }

  protected fill(card: StoredCard) {
    this.familyDetails = asList(card.medical_card_family_details)
      .filter((member) => member.family_member_id || member.family_member_name)
      .map((member) =>
        memberRow(
          member.family_member_id,
          member.family_member_name,
          member.relationship_name,
          member.member_dob,
        ),
      );
    this.initiatorRemarks = card.remarks ?? '';
    this.familyPhoto = storedDocument(card.family_image_path, card.family_image_doc_name);
  }

  /** Lists all dependants of the profile again. */
  async undo(): Promise<void> {
    try {
      await this.listDependants();
      this.canUndo = false;
    } catch (error) {
      console.warn('The dependants cannot be had', error);
      showToast(GENERIC_FAILURE);
    }
  }

  protected check() {
    return this.initiatorRemarks ? undefined : '';
  }

  protected async send(mode: FormMode) {
    const photo = await this.document(this.familyPhoto);
    const body = {
      initiator_remarks: this.initiatorRemarks,
      family_member_id: this.familyDetails.flatMap(({ ID }) => ID ?? []),
      ...(photo && { family_image_doc_name: photo.filename, family_image_path: photo.path }),
      ...((photo || mode === 'edit') && { family_image_server_name: ACTIVE_HOST }),
    };
    const { status, message } =
      mode === 'add'
        ? await this.call('post', ServiceEnum.MedicalCreate, body)
        : await this.call('put', ServiceEnum.MedicalUpdate, {
            ...body,
            medical_card_uniq_id: this.uniqueId,
          });
    // the reason that this service gives for a refusal is not meant for employees
    return { status, message: message === SIGNED_OUT ? message : undefined };
  }

  private async listDependants(): Promise<void> {
    const profile = await this.ask<{ dependent?: Listed<Dependant> }>(
      `${ServiceEnum.GetMyProfile}?id=${this.empMasterId}`,
    );
    const dependants = asList(profile?.dependent).filter(({ is_dependent }) => isYes(is_dependent));
    // the field holds on to this very list
    this.familyDetails.splice(
      0,
      this.familyDetails.length,
      ...dependants.map((member) =>
        memberRow(member.id, member.family_mem_name, member.relationship_name, member.date_of_birth),
      ),
    );
  }
}

/** The keys are the titles that people read. */
const memberRow = (
  ID: string | number | undefined,
  name: string | undefined,
  relationship: string | undefined,
  birthday: string | undefined,
): AddFormRow => ({
  ID,
  'Family Member Name': name,
  Relationship: relationship,
  'D.O.B': dateFormat(birthday),
});
