import type { AddFormRow } from '../../components/common/forms/fields';
import { plainRows, rowOf, type StoredTotal, totalOf } from '../../components/common/forms/rows';
import { asList, asTick, type Listed } from '../../core/answers';
import { ProcessId, StatusId } from '../../core/constants';
import { dateFormat, slashDate } from '../../core/dates';
import { wholePart } from '../../core/Utils';
import { ACTIVE_HOST, ServiceEnum } from '../../services/ServiceEnum';
import { readDossier } from '../../workflow/requests/dossier';
import {
  type Attached,
  type FormMode,
  RequestModel,
  storedDocument,
} from '../../workflow/requests/RequestModel';
import { journeyFields } from './journey';

export interface StoredJourney {
  travel_date?: string;
  mode_of_travel_id?: string | number;
  mode_of_travel_name?: string;
  travel_from?: string;
  travel_to?: string;
  distance?: string | number;
  amount?: string | number;
  proof_document_path?: string;
  proof_document?: string;
}

interface Claim {
  request_id?: string;
  requestDetail?: Listed<StoredJourney>;
  total_amount?: string | number;
  remark?: string;
  is_disclaimer?: string | number;
  dossier?: unknown;
}

const DOSSIER = 'employee_conveyance_reimbursement_request';

export const DocumentType = { other: '2687', bill: '2688', approvedTourDiary: '2689' };

/** The documents of a claim. This service keeps the path under the key of the name, and the name under that of the path. */
export const documentsOf = ({ dossier }: { dossier?: unknown }) =>
  readDossier(DOSSIER, dossier).map(({ type, path, docName }) => ({ type, path: docName, docName: path }));

/** The bill number of a claim, which its documents carry. */
export const billNumberOf = ({ dossier }: { dossier?: unknown }) =>
  asList<{ bill_no?: string | number }>(Object(dossier))[0]?.bill_no;

export class LocalTravelAllowanceDetails extends RequestModel<Claim> {
  protected readonly process = ProcessId.localTravelAllowanceRequest;
  protected override readonly explains = ['message'] as const;
  conveyence_details: AddFormRow[] = [];
  billNo = '';
  approvedTourDiary: Attached | undefined = undefined;
  bill: Attached | undefined = undefined;
  other: Attached | undefined = undefined;
  remark = '';
  is_disclaimer = '1';
  private stored: StoredTotal | undefined = undefined;

  get total_amount(): string {
    const total = totalOf(this.conveyence_details, 'amount', this.stored);
    return wholePart(total) ? total : '';
  }

  protected read() {
    return this.load<Claim>(`${ServiceEnum.LocalTravelAllowance}/${this.id}`, ({ 0: claim }) => claim);
  }

  protected fill(claim: Claim) {
    this.conveyence_details = asList(claim.requestDetail).map(storedJourney);
    this.stored = { total: claim.total_amount, rows: [...this.conveyence_details] };
    this.remark = claim.remark ?? '';
    this.is_disclaimer = asTick(claim.is_disclaimer);
    this.billNo = String(billNumberOf(claim) ?? '');
    this.uniqueId = claim.request_id ?? '';
    for (const { type, path, docName } of documentsOf(claim)) {
      const document = storedDocument(path, docName);
      if (type === DocumentType.approvedTourDiary) this.approvedTourDiary = document;
      if (type === DocumentType.bill) this.bill = document;
      if (type === DocumentType.other) this.other = document;
    }
  }

  protected check() {
    if (this.isDraft) return undefined;
    const { conveyence_details, total_amount, remark, approvedTourDiary, billNo } = this;
    const missing = this.mandatory(conveyence_details, total_amount, remark, approvedTourDiary, billNo);
    return missing && 'Fill All the Mandatory Filelds';
  }

  protected async send(mode: FormMode) {
    // a new claim names every kind of document, an update only those there are
    const absent = mode === 'add' ? {} : undefined;
    const body = {
      conveyence_detail: { ...this.conveyence_details.map(sentJourney) },
      process_status_id: String(this.isDraft ? StatusId.draft : StatusId.pendingReview),
      total_amount: this.total_amount,
      remark: this.remark,
      document_server_name: ACTIVE_HOST,
      bill_no: this.billNo,
      approvals: (await this.file(this.approvedTourDiary)) ?? absent,
      bill: (await this.file(this.bill)) ?? absent,
      others: (await this.file(this.other)) ?? absent,
      is_disclaimer: this.is_disclaimer,
    };
    if (mode === 'add') return this.call('post', ServiceEnum.LocalTravelAllowance, body);
    return this.call('put', `${ServiceEnum.LocalTravelAllowance}/${this.id}`, { id: this.id, ...body });
  }
}

/** The service takes the days of stored journeys in another form than those of new ones. */
const storedJourney = (journey: StoredJourney): AddFormRow =>
  rowOf(journeyFields, {
    ...journey,
    travel_date: { value: slashDate(journey.travel_date), label: dateFormat(journey.travel_date) },
    mode_of_travel: { value: journey.mode_of_travel_id, label: journey.mode_of_travel_name },
    attachement: storedDocument(journey.proof_document_path, journey.proof_document),
  });

function sentJourney(row: AddFormRow) {
  const [journey = {}] = plainRows([row]);
  return {
    travel_date: journey.travel_date ?? '',
    mode_of_travel: journey.mode_of_travel ?? '',
    travel_from: journey.travel_from ?? '',
    travel_to: journey.travel_to ?? '',
    files: {},
    distance: journey.distance ?? '',
    proof_document_path: journey.attachement ?? '',
    proof_document: Object(row.attachement).fileName ?? '',
    amount: journey.amount ?? '',
    is_active_in: '1',
  };
}
