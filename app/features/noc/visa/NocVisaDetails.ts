import type { AddFormRow } from '../../../components/common/forms/fields';
import { asList, type Listed } from '../../../core/answers';
import { ProcessId } from '../../../core/constants';
import { slashDate } from '../../../core/dates';
import { ServiceEnum } from '../../../services/ServiceEnum';
import { type Attached, type FormMode, storedDocument } from '../../../workflow/requests/RequestModel';
import { type StoredRow, sentRows, storedRow, TravelDetails } from '../TravelDetails';
import { journeyFields } from './journey';

/** A journey's reason may also lie in `travel_from`. */
export type StoredJourney = StoredRow & { reason?: string; travel_from?: string };

interface VisaRequest {
  request_details?: {
    noc_visa_uniq_id?: string;
    passport_issue_date?: string;
    passport_expiry_date?: string;
    remark?: string;
  };
  visa_detail?: Listed<StoredJourney>;
  document_path?: string;
  document_name?: string;
  image_path?: string;
  image_name?: string;
}

export class NocVisaDetails extends TravelDetails<VisaRequest> {
  protected readonly process = ProcessId.nocVisa;
  protected readonly addView = ServiceEnum.nocVisaAddView;
  issuedDate = '';
  expiryDate = '';
  nocVisaDetails: AddFormRow[] = [];
  supportiveDocumentAttachment: Attached | undefined = undefined;
  uploadImageAttachement: Attached | undefined = undefined;
  /** Ticked at every opening, whatever was declared before. */
  declaration = '1';
  /** Not sent until there are any. */
  remarks: string | undefined = undefined;

  protected read() {
    return this.load<VisaRequest>(`${ServiceEnum.nocVisa}/${this.id}`, ({ data }) => data);
  }

  protected fill(stored: VisaRequest) {
    const { noc_visa_uniq_id, passport_issue_date, passport_expiry_date, remark } =
      stored.request_details ?? {};
    this.uniqueId = noc_visa_uniq_id ?? '';
    this.issuedDate = passport_issue_date ?? '';
    this.expiryDate = passport_expiry_date ?? '';
    this.remarks = remark ?? '';
    this.nocVisaDetails = asList(stored.visa_detail).map((journey) =>
      storedRow(journeyFields(this.countries), { ...journey, ...reasonOf(journey) }),
    );
    this.supportiveDocumentAttachment = storedDocument(stored.document_path, stored.document_name);
    this.uploadImageAttachement = storedDocument(stored.image_path, stored.image_name);
  }

  /** The service alone decides what it needs. */
  protected check() {
    return undefined;
  }

  protected async send(mode: FormMode) {
    const body = {
      issue_date: slashDate(this.issuedDate),
      expire_date: slashDate(this.expiryDate),
      remarks: this.remarks,
      declaration: this.declaration,
      visa_details: sentRows(this.nocVisaDetails),
      ...(await this.documentKeys(picked(this.supportiveDocumentAttachment))),
      ...(await this.documentKeys(picked(this.uploadImageAttachement), 'name', 'image')),
    };
    if (mode === 'add') return this.call('post', ServiceEnum.nocVisa, body);
    return this.call('put', `${ServiceEnum.nocVisa}/${this.uniqueId}`, { ...body, primary_key: this.id });
  }
}

export const reasonOf = ({ reason, travel_from }: StoredJourney) => ({ reason: reason || travel_from });

/** This service keeps the documents that it has, and is told of new ones only. */
const picked = (attached: Attached | undefined) => (attached && 'uri' in attached ? attached : undefined);
