import { reaction } from 'mobx';
import type { AddFormRow } from '../../../components/common/forms/fields';
import { plainRows } from '../../../components/common/forms/rows';
import { asList, failure, isSuccess, type Listed } from '../../../core/answers';
import { ProcessId } from '../../../core/constants';
import { dashDate, lastDayOfMonth, toDay } from '../../../core/dates';
import { showToast } from '../../../core/Utils';
import { ServiceEnum } from '../../../services/ServiceEnum';
import {
  type Attached,
  type FormMode,
  RequestModel,
  storedDocument,
} from '../../../workflow/requests/RequestModel';

export interface StoredDay {
  id?: string | number;
  ota_date?: string;
  ota_hour?: string | number;
  ota_actual_hour_minute?: string;
  ota_rate_per_hour?: string | number;
  ota_amount?: string | number;
}

interface Claim {
  ota_uniq_id?: string;
  requestDetail?: Listed<StoredDay>;
  totalhours?: string | number;
  total_amount?: string | number;
  ota_dossier_path?: string;
  ota_dossier_doc_name?: string;
}

export class OtaReimbursementDetailsModel extends RequestModel<Claim> {
  protected readonly process = ProcessId.otaReimbursement;
  protected override readonly explains = ['message'] as const;
  otaReimbursementDetails: AddFormRow[] = [];
  totalOtaHours = '';
  totalAmount = '';
  supportiveDocumentAttachment: Attached | undefined = undefined;
  /** The first day that may be claimed while there is none; without it, that of the current month. */
  private earliest = '2000-01-01';

  /** The first and the last day that may be claimed: all lie in the month of the first one. */
  get period(): [from: string, to?: string] {
    const first = toDay(Object(this.otaReimbursementDetails[0]?.otaDate).value);
    if (!first) return [this.earliest];
    const [year, month] = first.split('-');
    return [`${year}-${month}-01`, `${year}-${month}-${lastDayOfMonth(Number(year), Number(month))}`];
  }

  /** Whether a day (YYYY-MM-DD) is in this claim already. */
  holds(day: string): boolean {
    return this.otaReimbursementDetails.some(({ otaDate }) => toDay(Object(otaDate).value) === day);
  }

  protected read() {
    return this.load<Claim>(`${ServiceEnum.otaReimbursement}/${this.id}`, ({ List }) => Object(List)[0]);
  }

  protected fill(claim: Claim) {
    this.otaReimbursementDetails = asList(claim.requestDetail).map(storedDay);
    if (this.otaReimbursementDetails.length) {
      this.totalOtaHours = String(claim.totalhours ?? '');
      this.totalAmount = String(claim.total_amount ?? '');
    }
    this.supportiveDocumentAttachment = storedDocument(claim.ota_dossier_path, claim.ota_dossier_doc_name);
    this.uniqueId = claim.ota_uniq_id ?? '';
  }

  override start() {
    reaction(
      () => this.otaReimbursementDetails.length,
      (count) => {
        // these were the sums of other days
        this.totalOtaHours = this.totalAmount = '';
        if (count === 0) this.earliest = '';
      },
    );
  }

  /** Stored days are deleted at once, for as long as they are there they cannot be claimed anew. */
  async deleteStored(row: AddFormRow | undefined): Promise<void> {
    const { itemId } = Object(row?.otaDate);
    if (!row || !itemId) return;
    const answer = await this.call('delete', `${ServiceEnum.otaRequestDetailDelete}/${itemId}`);
    if (isSuccess(answer)) return;
    this.otaReimbursementDetails.push(row);
    showToast(failure(answer).message);
  }

  protected check() {
    return this.mandatory(this.otaReimbursementDetails);
  }

  protected async send(mode: FormMode) {
    const document = await this.document(this.supportiveDocumentAttachment);
    const days = plainRows(this.otaReimbursementDetails).map((day, index) => [index + 1, sentDay(day)]);
    const body = {
      cpf_number: this.cpfNumber,
      ota_detail: Object.fromEntries(days),
      ref_document: document?.path ?? '',
      reference_doc_name: document?.name ?? '',
    };
    if (mode === 'add') return this.call('post', ServiceEnum.OtaRequest, body);
    return this.call('put', `${ServiceEnum.OtaRequest}/${this.id}`, { ...body, id: String(this.id) });
  }
}

/** A stored day. It goes back with its date in another form than those of new ones. */
function storedDay(day: StoredDay): AddFormRow {
  const entry = (name: string, value: unknown) => ({ name, value, label: value });
  return {
    otaDate: { ...entry('Date', dashDate(day.ota_date)), itemId: day.id },
    otaHours: entry('Hours Of OTA', day.ota_hour),
    otaActualHours: entry('Actual Hours', day.ota_actual_hour_minute),
    otaRatePerHour: entry('Rate Per Hour', day.ota_rate_per_hour),
    otaAmount: entry('Amount', day.ota_amount),
  };
}

const sentDay = ({ otaActualHours = '', ...day }: Record<string, string>) => ({
  ota_date: day.otaDate,
  ota_hour: day.otaHours?.replace(':', '.'),
  ota_actual_hour_minute: otaActualHours,
  ota_actual_hour: otaActualHours.slice(0, 5).replace(':', '.'),
  ota_rate_per_hour: day.otaRatePerHour,
  ota_amount: day.otaAmount,
});
