import { reaction } from 'mobx';
import { GENERIC_FAILURE } from '../../../core/answers';
import { observeFields } from '../../../core/observeFields';
import { strings } from '../../../core/strings';
import { calculateOTAAmount } from '../../../core/Utils';
import { minutesOf } from './hours';
import type { OtaReimbursementDetailsModel } from './OtaReimbursementDetailsModel';
import { lookUpDay, type WorkedDay } from './workedDay';

const { otaMessage, selectedDateAlreadyApplied } = strings.Reimbursement.otaReimbursement;

/** The day that is being typed into the dialog of the form. */
export class DayEntry {
  /** YYYY-MM-DD. */
  otaDate = '';
  otaHours = '';

  private readonly claim: OtaReimbursementDetailsModel;
  /** What is known of the date; nothing while it is looked up, and when that has failed. */
  private worked: WorkedDay | undefined = undefined;

  constructor(claim: OtaReimbursementDetailsModel) {
    this.claim = claim;
    observeFields(this);
    reaction(
      () => this.otaDate,
      () => {
        this.otaHours = '';
        void this.lookUp();
      },
    );
  }

  get otaActualHours(): string {
    return this.worked?.time ?? '';
  }

  get otaRatePerHour(): string {
    return this.worked?.rate ? this.worked.rate.toFixed(1) : '';
  }

  get otaAmount(): string {
    if (!this.otaHours || !this.otaRatePerHour || this.isTooLong) return '';
    return calculateOTAAmount(this.otaHours, Number(this.otaRatePerHour));
  }

  /** More hours are claimed than were worked. */
  get isTooLong(): boolean {
    return !!this.worked && !!this.otaHours && minutesOf(this.otaHours) > minutesOf(this.worked.time);
  }

  /** The day is claimed already, here or in another request. */
  get isTaken(): boolean {
    return !!this.worked?.isTaken || this.claim.holds(this.otaDate);
  }

  /** The reason why the day cannot be claimed. */
  async accept(): Promise<string | undefined> {
    if (!this.worked) await this.lookUp();
    if (!this.worked) return GENERIC_FAILURE;
    if (this.isTaken) return selectedDateAlreadyApplied;
    if (this.isTooLong) return otaMessage;
    return this.otaAmount ? undefined : strings.CommonMessages.FillMandatoryFields;
  }

  private async lookUp(): Promise<void> {
    const day = this.otaDate;
    this.worked = undefined;
    const worked = day ? await lookUpDay(this.claim.store, day) : undefined;
    if (day === this.otaDate) this.worked = worked;
  }
}
