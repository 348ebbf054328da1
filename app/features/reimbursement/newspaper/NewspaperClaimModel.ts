import { AlertUtils } from '../../../components/common/frames/AlertUtils';
import { asTick, type Explanation } from '../../../core/answers';
import { readBound, writeBound } from '../../../core/bound';
import { ProcessId } from '../../../core/constants';
import { toMonth } from '../../../core/dates';
import { strings } from '../../../core/strings';
import { showToast, wholePart } from '../../../core/Utils';
import type { RootStore } from '../../../RootStore';
import { ACTIVE_HOST, ServiceEnum } from '../../../services/ServiceEnum';
import {
  type Attached,
  type FormMode,
  RequestModel,
  storedDocument,
} from '../../../workflow/requests/RequestModel';
import { type NewspaperClaim, readNewspapers } from './claim';

/** What the organisation pays for each month, in rupees. */
const MONTHLY = 90;

const MOST_LINES = 4;

/** One newspaper or periodical. Months are their first days. */
interface Bill {
  newspaper_name_in: string;
  for_period_in: string;
  to_period_in: string;
  bill_amount_in: string;
}

const yearOf = (month: string) => (month || '1970').slice(0, 4);

export class NewspaperClaimModel extends RequestModel<NewspaperClaim> {
  protected readonly process = ProcessId.newspaperAllowanceId;
  protected override readonly needs = ['housing'] as const;
  for_period = '';
  to_period = '';
  /** Both months were chosen here, and stand. */
  isPeriodChosen = false;
  /** The ids of the bill lines. The bills themselves are under these names. */
  lines: string[] = [];
  billNo = '';
  attachment: Attached | undefined = undefined;
  bills: Attached | undefined = undefined;
  other: Attached | undefined = undefined;
  declaration_in = '0';
  is_disclaimer = '1';
  /** What a stored claim was entitled to. It holds until the period is chosen anew. */
  private entitled = 0;
  private hasNewStart = false;
  private lastLine = 0;

  constructor(store: RootStore) {
    super(store);
    this.addLine();
  }

  get totalAmount(): number {
    return this.entries.reduce((total, { bill_amount_in }) => total + wholePart(bill_amount_in), 0);
  }

  /** The months of the period, both ends counted, at the monthly rate. */
  get eligibleAmount(): number {
    if (this.entitled) return this.entitled;
    if (!this.for_period || !this.to_period) return 0;
    return MONTHLY * (Number(this.to_period.slice(5, 7)) - Number(this.for_period.slice(5, 7)) + 1);
  }

  private get entries(): Partial<Bill>[] {
    return this.lines.map((id) => Object(readBound(this, id)));
  }

  choosePeriod(half: 'from' | 'to'): void {
    this.entitled = 0;
    // a stored period stays open until its first month is chosen too
    if (half === 'from') this.hasNewStart = true;
    else this.isPeriodChosen = this.hasNewStart;
  }

  addMore(): void {
    if (!this.eligibleAmount) showToast('Please select Reimbursement year ');
    else if (this.lines.length < MOST_LINES) this.addLine();
    else
      AlertUtils.showAlert('TAVU', strings.Reimbursement.NewspaperReimburse.addUpto4Items, [
        { text: strings.Alert.ok },
      ]);
  }

  deleteLine(id: string): void {
    this.lines = this.lines.filter((line) => line !== id);
  }

  protected read() {
    return this.load<NewspaperClaim>(`${ServiceEnum.NewspaperAllowance}/${this.id}`, readNewspapers);
  }

  protected fill(claim: NewspaperClaim) {
    this.for_period = toMonth(claim.for_period);
    this.to_period = toMonth(claim.to_period);
    this.entitled = Number(claim.total_entitled_amount) || 0;
    this.lines = [];
    this.lastLine = 0;
    for (const { newspapername, for_period, to_period, bill_amount } of claim.newspapers)
      this.addLine(
        {
          newspaper_name_in: newspapername ?? '',
          for_period_in: toMonth(for_period),
          to_period_in: toMonth(to_period),
          bill_amount_in: String(bill_amount || '0'),
        },
        '0',
      );
    this.billNo = String(claim.bill_no ?? '');
    this.attachment = storedDocument(
      claim.employee_newspaper_allowance_dossier_path,
      claim.employee_newspaper_allowance_dossier_doc_name,
    );
    this.bills = storedDocument(claim.bill);
    this.other = storedDocument(claim.other);
    this.declaration_in = asTick(claim.declaration);
    this.is_disclaimer = asTick(claim.is_disclaimer);
  }

  protected override explainedBy(mode: FormMode): readonly Explanation[] {
    return mode === 'add' ? ['message'] : [];
  }

  protected check(mode: FormMode) {
    const { for_period: from, to_period: to } = this;
    if (yearOf(from) !== yearOf(to)) return 'Please select same Newspaper reimbursement year';
    if (from > to) return 'For month is grater than to month in newspaper year';
    if (!from) return strings.CommonMessages.FillMandatoryFields;
    if (this.declaration_in !== '1' || !this.billNo) return strings.Common.pleaseFillValue;
    const problem = this.lineProblem;
    if (problem) return problem;
    if (mode === 'add' && !this.attachment) return 'Upload Cash Memo / Memos ';
    if (mode === 'add' && !this.bills) return 'Please Upload Bills';
    return undefined;
  }

  /** The first of these that is wrong with any line. */
  private get lineProblem(): string | undefined {
    const { for_period, to_period } = this;
    const has = (isWrong: (from: string, to: string) => boolean) =>
      this.entries.some(({ for_period_in = '', to_period_in = '' }) => isWrong(for_period_in, to_period_in));
    if (has((from, to) => yearOf(from) !== yearOf(to))) return 'Please select same Periodical year';
    if (has((from, to) => from > to)) return 'For month is grater than to month';
    if (has((from) => yearOf(from) !== yearOf(for_period)))
      return 'Periodical year must be match with Newspaper reimbursement year';
    if (has((from, to) => from < for_period || to > to_period))
      return 'Periodical month not with in reimbursement year ';
    return undefined;
  }

  protected async send(mode: FormMode) {
    const memo = await this.document(this.attachment);
    const bills = await this.document(this.bills);
    const other = await this.document(this.other);
    const body = {
      employee_ids: [this.empMasterId],
      newspaper_allowance_detail: this.entries.map((bill, index) => ({
        ...bill,
        // the first line of a stored claim is known by its place
        ...((mode === 'add' || index > 0) && { id: `${this.lines[index]}1`, is_active_in: '1' }),
      })),
      total_amount_in: this.totalAmount,
      total_entitled_amount_in: this.eligibleAmount,
      for_period: this.for_period,
      to_period: this.to_period,
      declaration_in: true,
      bill_no: this.billNo,
      is_disclaimer: this.is_disclaimer === '1' || undefined,
      grade: this.gradeName,
      document_name: memo?.filename,
      reference_doc: memo?.path,
      reference_doc_number: memo?.path,
      document_server_name: ACTIVE_HOST,
      bills: bills?.path,
      other: other?.path ?? '',
    };
    if (mode === 'add') return this.call('post', ServiceEnum.NewspaperAllowance, body);
    return this.call('put', `${ServiceEnum.NewspaperAllowance}/${this.id}`, body);
  }

  /** Stored lines are told from new ones by a `mark` in their ids. */
  private addLine(bill: Partial<Bill> = {}, mark = ''): void {
    const id = `responsible_employee_codes${mark}${this.lastLine}`;
    this.lastLine += 1;
    writeBound(this, id, bill);
    this.lines.push(id);
  }
}
