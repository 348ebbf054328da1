import { asRecord, failure, isAnswered, isSuccess } from '../../core/answers';
import { BaseStore } from '../../core/BaseStore';
import { formatDay, today } from '../../core/dates';
import { showToast } from '../../core/Utils';
import { ServiceEnum } from '../../services/ServiceEnum';
import { filterPicker } from '../../workflow/filterFields';
import { detailAt, RequestList } from '../../workflow/requests/RequestList';
import { ownRow } from '../../workflow/requests/rows';
import { type Bank, type EarningsModel, type Slip, sectionsOf } from './paySlip';

const idOf = (choice: unknown): string => Object(choice).value ?? '';

/** The employee's salary slips and advances. */
export class PayRollStore extends BaseStore {
  readonly myAdvances = new RequestList(this, {
    path: `${ServiceEnum.GetAdvances}?essmenu=true`,
    row: ownRow('', { id: 'id', uniqueId: 'employee_advance_uniq_id' }),
    rows: (data) => data.List,
    // the service wants both choices at each call, made or not
    paging: {
      query: (_page, { advance_type, status }) => `advance_name=${idOf(advance_type)}&status=${idOf(status)}`,
      count: () => 1,
    },
    filter: {
      fields: [filterPicker('advance_type', 'Advance Type'), filterPicker('status', 'Status')],
      query: () => '',
      options: async (filters, fields) => {
        await Promise.all([
          filters.loadOptions(fields, ['advance_type'], ServiceEnum.AdvanceType, 'advance_name'),
          filters.loadOptions(fields, ['status'], ServiceEnum.AdvanceStatus, 'status_name'),
        ]);
      },
    },
    detail: detailAt(ServiceEnum.GetAdvances),
  });

  /** The sections of the slip shown; none when there is no slip for its month. */
  employeeEarnings: EarningsModel[] = [];
  /** Where the slip lies as a document. */
  paySlip: { base_path?: string } = {};
  private asked = '';

  /**
   * Loads the slip of a month, 1 to 12; of the current one when nothing is said. Resolves with nothing when it
   * is not known whether there is one.
   */
  async getPaySlip(month?: number, year?: string): Promise<EarningsModel[] | undefined> {
    const { empMasterId } = this.store.AuthStore;
    const query = `?employee_master_id=${empMasterId}&month=${month ?? formatDay(today(), 'M')}&year=${year ?? formatDay(today(), 'YYYY')}`;
    this.asked = query;
    this.employeeEarnings = [];
    this.paySlip = {};
    const [slip, , profile] = await Promise.all([
      this.call<Slip>('get', ServiceEnum.GetPaySlip + query),
      this.getSlipPdf(query),
      this.call<{ bank?: Bank }>('get', `${ServiceEnum.GetMyProfile}?id=${empMasterId}`),
    ]);
    if (this.asked !== query) return undefined;
    if (isSuccess(slip)) {
      const bank = isSuccess(profile) ? asRecord(profile.data)?.bank : undefined;
      const paid = asRecord(slip.data);
      if (paid) this.employeeEarnings = sectionsOf(paid, asRecord(bank) ?? {});
      return this.employeeEarnings;
    }
    // the body of a refusal says why there is no slip; it may be the answer itself
    const refusal = asRecord(slip.data) ?? (isAnswered(slip) && slip);
    if (refusal) showToast(failure({ ...refusal, status: slip.status }).message);
    return isAnswered(slip) ? [] : undefined;
  }

  private async getSlipPdf(query: string): Promise<void> {
    const answer = await this.call<{ base_path?: string }>('get', ServiceEnum.GetPaySlipPdf + query);
    if (isSuccess(answer) && this.asked === query) this.paySlip = asRecord(answer.data) ?? {};
  }
}
