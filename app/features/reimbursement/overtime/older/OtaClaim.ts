import { reaction } from 'mobx';
import { asList, GENERIC_FAILURE, type Listed } from '../../../../core/answers';
import { ProcessId } from '../../../../core/constants';
import { slashDate, toDay } from '../../../../core/dates';
import { observeFields } from '../../../../core/observeFields';
import { showToast } from '../../../../core/Utils';
import type { RootStore } from '../../../../RootStore';
import { ServiceEnum } from '../../../../services/ServiceEnum';
import { type FormMode, RequestModel } from '../../../../workflow/requests/RequestModel';
import type { StoredDay } from '../OtaReimbursementDetailsModel';
import { lookUpDay } from '../workedDay';

interface Claim {
  ota_uniq_id?: string;
  request_date?: string;
  category_name?: string;
  division_name?: string;
  requestDetail?: Listed<StoredDay & { ota_actual_hour?: string | number }>;
}

/** One day of a claim. Its date fills the rest: here all hours that were worked are paid. */
export class OtaReimburseDetailsModel {
  ota_date = '';
  ota_hour = '';
  ota_actual_hour = '';
  ota_rate_per_hour = '';
  ota_amount = '';
  isOpen = true;

  constructor(stores: RootStore, stored: Partial<OtaReimburseDetailsModel> = {}) {
    Object.assign(this, stored);
    observeFields(this);
    reaction(
      () => this.ota_date,
      (day) => this.lookUp(stores, day),
    );
  }

  /** The values by their keys; some are empty while the day is incomplete. */
  get values() {
    const { ota_date, ota_hour, ota_actual_hour, ota_rate_per_hour, ota_amount } = this;
    return { ota_date: slashDate(ota_date), ota_hour, ota_actual_hour, ota_rate_per_hour, ota_amount };
  }

  private async lookUp(stores: RootStore, day: string): Promise<void> {
    this.ota_actual_hour = this.ota_rate_per_hour = this.ota_amount = '';
    if (!day) return;
    const worked = await lookUpDay(stores, day);
    if (day !== this.ota_date) return;
    if (!worked) showToast(GENERIC_FAILURE);
    if (!worked?.rate) return;
    this.ota_actual_hour = worked.hours.toFixed(0);
    this.ota_rate_per_hour = worked.rate.toFixed(0);
    this.ota_amount = (worked.rate * worked.hours).toFixed(0);
  }
}

/** A claim as the older screens know it: nothing but a list of days. */
export class OtaClaim extends RequestModel<Claim> {
  protected readonly process = ProcessId.otaReimbursement;
  days: OtaReimburseDetailsModel[] = [];
  requestDate = this.presentDay;

  constructor(store: RootStore) {
    super(store);
    this.addDay();
  }

  /** Opens a further day and closes the others. */
  addDay(): void {
    for (const day of this.days) day.isOpen = false;
    this.days.push(new OtaReimburseDetailsModel(this.store));
  }

  protected read() {
    return this.load<Claim>(`${ServiceEnum.OtaRequest}/${this.id}`, ({ List }) => Object(List)[0]);
  }

  protected fill(claim: Claim) {
    const text = (value: unknown) => String(value ?? '');
    this.uniqueId = claim.ota_uniq_id ?? '';
    this.requestDate = toDay(claim.request_date || this.row?.requestDate);
    this.categoryTitle = claim.category_name ?? '';
    this.divisionName = claim.division_name ?? '';
    const days = asList(claim.requestDetail);
    if (!days.length) return;
    this.days = days.map(
      (day) =>
        new OtaReimburseDetailsModel(this.store, {
          ota_date: toDay(day.ota_date),
          ota_hour: text(day.ota_hour),
          ota_actual_hour: text(day.ota_actual_hour),
          ota_rate_per_hour: text(day.ota_rate_per_hour),
          ota_amount: text(day.ota_amount),
        }),
    );
  }

  protected check() {
    return this.mandatory(...this.days.flatMap(({ values }) => Object.values(values)));
  }

  protected send(mode: FormMode) {
    const days = this.days.map(({ values }) => values);
    if (mode === 'add') return this.call('post', ServiceEnum.OtaRequest, days);
    return this.call('put', `${ServiceEnum.OtaRequest}/${this.id}`, days);
  }
}
