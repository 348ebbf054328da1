import { reaction } from 'mobx';
import type { FieldDescriptor, PickerOption } from '../../../components/common/forms/fields';
import { GENERIC_FAILURE } from '../../../core/answers';
import { dashDate, slashDate } from '../../../core/dates';
import { observeFields } from '../../../core/observeFields';
import { strings } from '../../../core/strings';
import { showToast } from '../../../core/Utils';
import { chosen } from '../../../workflow/options';
import type { AttendanceRegularizationDetails, DayRecord } from './AttendanceRegularizationDetails';
import { dayRow } from './days';
import { dayFields } from './fields';

const TIMES = ['regularizedInTime', 'regularizedOutTime'];
const RULED = [...TIMES, 'description'];

/** What must be entered for a type of request. The rest stays locked; other types ask for both times. */
const ASKED: Record<string, string[]> = { 1: ['regularizedInTime'], 2: ['regularizedOutTime'], 6: RULED };

/** The day that is being typed into the dialog of the form. Its fields read and write it. */
export class DayEntry {
  /** YYYY-MM-DD. */
  regularizationDate = '';
  requestType: PickerOption[] = [];
  inTime = '';
  outTime = '';
  regularizedInTime = '';
  regularizedOutTime = '';
  description = '';
  fields: FieldDescriptor[] = [...dayFields];

  private readonly request: AttendanceRegularizationDetails;
  /** What is known of the date chosen last. */
  private record: Promise<DayRecord | undefined> = Promise.resolve(undefined);

  constructor(request: AttendanceRegularizationDetails) {
    this.request = request;
    observeFields(this);
    for (const field of this.fields) {
      field.model = this;
      // copies, for the choice of one day is no business of the next
      if (field.type === 'picker') field.data = request.requestType.map((option) => ({ ...option }));
    }
    reaction(
      () => this.regularizationDate,
      (day) => this.showRecord(this.request.lookUp(day)),
    );
    reaction(
      () => chosen(this.requestType)?.value,
      (type) => this.follow(type),
    );
  }

  /** Puts the day into the request, unless it is in one already. */
  async add(): Promise<void> {
    const day = this.regularizationDate;
    const record = (await this.record) ?? (await this.request.lookUp(day));
    if (!record) return showToast(GENERIC_FAILURE);

    const label = dashDate(day);
    const { addformDataKey: rows } = this.request;
    if (record.isTaken || rows.some((row) => row.regularizationDate?.label === label)) {
      return showToast(strings.CommonMessages.selectedDateAlreadyApplied);
    }
    const type = chosen(this.requestType);
    rows.push(
      dayRow({
        regularizationDate: { value: slashDate(day), label },
        requestType: type && { value: String(type.value), label: type.label },
        inTime: record.inTime,
        outTime: record.outTime,
        regularizedInTime: this.regularizedInTime,
        regularizedOutTime: this.regularizedOutTime,
        description: this.description,
      }),
    );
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

  /** Opens what this type of request asks for. The times start anew. */
  private follow(type: PickerOption['value'] | undefined): void {
    const asked = ASKED[String(type)] ?? TIMES;
    for (const field of this.fields) {
      if (!RULED.includes(field.id ?? '')) continue;
      const isAsked = asked.includes(field.id ?? '');
      field.editable = !isAsked;
      field.require = isAsked;
      if (field.type === 'input') field.isNotrequire = !isAsked;
    }
    this.regularizedInTime = '';
    this.regularizedOutTime = '';
  }
}
