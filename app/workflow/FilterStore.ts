import type { FilterValues } from '../components/common/forms/FilterForm';
import type { FieldDescriptor, PickerOption } from '../components/common/forms/fields';
import { isSuccess } from '../core/answers';
import { ServiceEnum } from '../services/ServiceEnum';
import { FilterQueries } from './filterQueries';
import { filterData } from './filterRows';
import { readOptions, withAll } from './options';

/** Serves the filter sheets of all lists. Their fields belong to the lists and are changed in place. */
export class FilterStore extends FilterQueries {
  readonly filterData = filterData;

  /**
   * Gives the pickers with these ids their options. Of two lists, pickers at even positions take the first and
   * those at odd positions the second.
   */
  updateKey(fields: FieldDescriptor[], ids: string[], lists: PickerOption[][]): void {
    fields.forEach((field, position) => {
      if (field.type !== 'picker' || !ids.includes(field.id)) return;
      field.data = lists[position % lists.length] ?? [];
    });
  }

  clearFilter(fields: FieldDescriptor[]): void {
    for (const field of fields) {
      if (field.type === 'input') field.selectedValue = '';
      if (field.type === 'from_to_date') field.selectedDate = '';
      if (field.type !== 'picker') continue;
      for (const option of field.data) {
        option.show = option.label === 'All';
        option.selected = false;
      }
    }
  }

  /** Marks the values in their fields. A field without a value keeps what it holds. */
  currentFilterValues(fields: FieldDescriptor[], values: FilterValues): void {
    for (const field of fields) {
      const value = values[field.id ?? ''];
      if (!value) continue;
      if (typeof value === 'string') {
        if (field.type === 'input') field.selectedValue = value;
        if (field.type === 'from_to_date') field.selectedDate = value;
      } else if (field.type === 'picker') {
        field.data = field.data.map((option) => {
          const isChosen = option.label === value.label && option.value === value.value;
          return { ...option, show: isChosen, selected: isChosen };
        });
      }
    }
  }

  async getFilterValues(fields: FieldDescriptor[]): Promise<void> {
    const ids = ['status_id', 'status'];
    await this.loadOptions(fields, ids, ServiceEnum.processStatuses, 'process_status_name');
  }

  async getDocLettersFilterValuesProcessList(fields: FieldDescriptor[]): Promise<void> {
    const path = `${ServiceEnum.processList}?is_mobile=true`;
    await this.loadOptions(fields, ['processName'], path, 'process_name');
  }

  async getLeaveBalanceNewLeaveTypesList(fields: FieldDescriptor[]): Promise<void> {
    await this.loadOptions(fields, ['leaveType'], ServiceEnum.leaveTypes, 'leave_name');
  }

  async getLeaveBalanceNewOfficeList(fields: FieldDescriptor[]): Promise<void> {
    await this.loadOptions(fields, ['office'], ServiceEnum.office, 'office_name');
  }

  async getMedicalAuthFilterValues(fields: FieldDescriptor[]): Promise<void> {
    const onlyDoAndRo = (types: PickerOption[]) =>
      types.filter(({ label }) => label === 'DO' || label === 'RO');
    await this.loadOptions(fields, ['office_type'], ServiceEnum.officetype, 'office_type_name', onlyDoAndRo);
  }

  async getLaptopMobileHandsetBuyBackRequestFor(fields: FieldDescriptor[]): Promise<void> {
    const path = ServiceEnum.laptopMobileHandsetBuyBackReqFor;
    await this.loadOptions(fields, ['request_for'], path, 'buy_back_request_for');
  }

  /** Fills pickers from a list of the server, whose key `label` names the options. */
  async loadOptions(
    fields: FieldDescriptor[],
    ids: string[],
    path: string,
    label: string,
    arrange = withAll,
  ): Promise<void> {
    // nobody waits for them until the sheet is opened
    const answer = await this.callQuietly('get', path);
    if (isSuccess(answer)) this.updateKey(fields, ids, [arrange(readOptions(answer.data, label))]);
  }
}
