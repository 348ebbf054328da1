import type { AddFormRow } from '../../../components/common/forms/fields';
import { asList, asTick, type Flag, type Listed } from '../../../core/answers';
import { isEmpty } from '../../../core/bound';
import { ProcessId } from '../../../core/constants';
import { slashDate } from '../../../core/dates';
import { ServiceEnum } from '../../../services/ServiceEnum';
import { type Attached, type FormMode, storedDocument } from '../../../workflow/requests/RequestModel';
import { type StoredRow, sentRows, storedRow, TravelDetails } from '../TravelDetails';
import { visaFields } from './visa';

/** The service gives most values back under other keys than it takes them. */
interface LeaveRequest {
  noc_leave_country_uniq_id?: string;
  passport_issue_date?: string;
  passport_expiry_date?: string;
  leave_sanction_from?: string;
  leave_sanction_to?: string;
  visa_details?: Listed<StoredRow>;
  document_path?: string;
  document_name?: string;
  declaration?: Flag;
  remark?: string;
}

export class NocLeaveCountryDetails extends TravelDetails<LeaveRequest> {
  protected readonly process = ProcessId.nocLeaveCountry;
  protected readonly addView = ServiceEnum.nocLeaveCountryAddView;
  passportIssuedDate = '';
  passportExpiryDate = '';
  leaveSanctionedFrom = '';
  leaveSanctionedTo = '';
  nocLeaveCountryDetails: AddFormRow[] = [];
  supportiveDocumentAttachment: Attached | undefined = undefined;
  remarks = '';
  declaration = '1';

  protected read() {
    return this.load<LeaveRequest>(`${ServiceEnum.nocLeaveCountry}/${this.id}`, ({ data }) => data);
  }

  protected fill(stored: LeaveRequest) {
    this.uniqueId = stored.noc_leave_country_uniq_id ?? '';
    this.passportIssuedDate = stored.passport_issue_date ?? '';
    this.passportExpiryDate = stored.passport_expiry_date ?? '';
    this.leaveSanctionedFrom = stored.leave_sanction_from ?? '';
    this.leaveSanctionedTo = stored.leave_sanction_to ?? '';
    this.nocLeaveCountryDetails = asList(stored.visa_details).map((visa) =>
      storedRow(visaFields(this.countries), visa),
    );
    this.supportiveDocumentAttachment = storedDocument(stored.document_path, stored.document_name);
    this.remarks = stored.remark ?? '';
    this.declaration = isEmpty(stored.declaration) ? '1' : asTick(stored.declaration);
  }

  protected check() {
    return this.mandatory(
      this.nocLeaveCountryDetails,
      this.passportIssuedDate,
      this.passportExpiryDate,
      this.leaveSanctionedFrom,
      this.leaveSanctionedTo,
      this.declaration === '1' || undefined,
    );
  }

  protected async send(mode: FormMode) {
    const body = {
      visa_details: sentRows(this.nocLeaveCountryDetails),
      pass_issue_date: slashDate(this.passportIssuedDate),
      pass_expire_date: slashDate(this.passportExpiryDate),
      leave_sanctionedFrom: slashDate(this.leaveSanctionedFrom),
      leave_sanctionedTo: slashDate(this.leaveSanctionedTo),
      declaration: this.declaration,
      remarks: this.remarks,
      ...(await this.documentKeys(this.supportiveDocumentAttachment)),
    };
    if (mode === 'add') return this.call('post', ServiceEnum.nocLeaveCountry, body);
    const path = `${ServiceEnum.nocLeaveCountry}/${this.uniqueId}`;
    return this.call('put', path, { ...body, primary_key: this.id });
  }
}
