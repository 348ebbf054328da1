import { reaction } from 'mobx';
import type { PickerOption } from '../../../components/common/forms/fields';
import { GENERIC_FAILURE } from '../../../core/answers';
import { observeFields } from '../../../core/observeFields';
import { strings } from '../../../core/strings';
import { chosen } from '../../../workflow/options';
import type { AttendanceRegularizationDetails, DayRecord } from './AttendanceRegularizationDetails';

const TIMES = ['regularizedInTime', 'regularizedOutTime'];

/** What must be entered for a type of request. The rest stays locked; other types ask for both times. */
const ASKED: Record<string, string[]> = {
  1: ['regularizedInTime'],
  2: ['regularizedOutTime'],
  6: [...TIMES, 'description'],
};

/** The day that is being typed into the dialog of the form. */
export class DayEntry {
  /** YYYY-MM-DD. */
  regularizationDate = '';
  requestType: PickerOption[];
  inTime = '';
  outTime = '';
  regularizedInTime = '';
  regularizedOutTime = '';
  description = '';

  private readonly request: AttendanceRegularizationDetails;
  /** What is known of the date chosen last. */
  private record: Promise<DayRecord | undefined> = Promise.resolve(undefined);

  constructor(request: AttendanceRegularizationDetails) {
    this.request = request;
    // copies, for the choice of one day is no business of the next
    this.requestType = request.requestType.map((option) => ({ ...option }));
    observeFields(this);
    reaction(
      () => this.regularizationDate,
      (day) => this.showRecord(this.request.lookUp(day)),
    );
    reaction(
      () => chosen(this.requestType)?.value,
      () => {
        this.regularizedInTime = this.regularizedOutTime = '';
      },
    );
  }

  get asked(): string[] {
    const type = chosen(this.requestType);
    return type ? (ASKED[String(type.value)] ?? TIMES) : [];
  }

  /** Completes the day with the times recorded, and refuses one that is in a request already. */
  async accept(): Promise<string | undefined> {
    const record = (await this.record) ?? (await this.request.lookUp(this.regularizationDate));
    if (!record) return GENERIC_FAILURE;
    if (record.isTaken || this.request.holds(this.regularizationDate)) {
      return strings.CommonMessages.selectedDateAlreadyApplied;
    }
    this.inTime = record.inTime;
    this.outTime = record.outTime;
    return undefined;
  }

  private async showRecord(record: DayEntry['record']): Promise<void> {
    this.record = record;
    this.inTime = '';
    this.outTime = '';
    const found = await record;
    if (!found || this.record !== record) return;
    this.inTime = found.inTime;
    this.outTime = found.outTime;
  }
}
