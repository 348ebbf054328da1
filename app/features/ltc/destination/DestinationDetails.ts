import type { PickerOption } from '../../../components/common/forms/fields';
import { isAnswered } from '../../../core/answers';
import { ProcessId } from '../../../core/constants';
import { slashDate } from '../../../core/dates';
import type { Id } from '../../../core/EmployeeRecord';
import { ServiceEnum } from '../../../services/ServiceEnum';
import { chooseStored, chosen } from '../../../workflow/options';
import { EMPLOYEE_KEYS } from '../../../workflow/requests/formFields';
import {
  type Attached,
  type FormMode,
  RequestModel,
  storedDocument,
  Unavailable,
} from '../../../workflow/requests/RequestModel';
import type { Json } from '../../../workflow/requests/rows';

interface DestinationChange extends Json {
  state_id?: Id;
  state_name?: string;
  change_city_id?: Id;
  change_city_name?: string;
}

export class DestinationDetails extends RequestModel<DestinationChange> {
  protected readonly process = ProcessId.ltcDestinationChange;
  /** The city of the employee's travel concession. */
  city_applied_for_name = '';
  state_name: PickerOption[] = [];
  change_city_name: PickerOption[] = [];
  remark = '';
  attachment: Attached | undefined = undefined;
  private cityAppliedFor: Json | undefined = undefined;
  private stored: DestinationChange = {};

  /** A view shows what is stored. */
  override async getRequest(mode: FormMode) {
    if (mode === 'view') return;
    const { GlobalStore } = this.store;
    const [states, cities, applied] = await Promise.all([
      this.needed(GlobalStore.getStates()),
      mode === 'add' ? this.needed(GlobalStore.getCities()) : [],
      this.call('get', ServiceEnum.Destination),
    ]);
    // who has no travel concession is refused, and reads so in the form; a stored request knows its city
    if (mode === 'add' && !isAnswered(applied)) throw new Unavailable(ServiceEnum.Destination);
    this.state_name = states;
    this.change_city_name = cities;
    this.cityAppliedFor = Object(applied.data?.data)[0];
    this.city_applied_for_name = String(this.cityAppliedFor?.visiting_city ?? '');
  }

  protected read() {
    const path = `${ServiceEnum.ChangeDestination}/${this.id}`;
    return this.load<DestinationChange>(path, ({ data }) => Object(data)[0]);
  }

  protected fill(change: DestinationChange) {
    this.stored = change;
    this.take(change, [...EMPLOYEE_KEYS, 'remark']);
    this.city_applied_for_name = String(change.city_name || this.city_applied_for_name);
    this.uniqueId = String(change.bharat_dharshan_uniq_id ?? '');
    chooseStored(this.state_name, change.state_id, change.state_name);
    // the other cities of its state come once the form is there
    this.change_city_name = [];
    chooseStored(this.change_city_name, change.change_city_id, change.change_city_name);
    this.attachment = storedDocument(change.proof_path, change.proof_doc_name, change.proof_server_name);
  }

  override start(mode: FormMode) {
    if (mode === 'view') return;
    this.follow(
      () => this.state_name,
      'change_city_name',
      ({ value }) => this.store.GlobalStore.getCities(value),
    );
  }

  protected check(mode: FormMode) {
    if (mode === 'add' && !this.attachment) return 'Please Upload Document';
    const isComplete = chosen(this.state_name) && chosen(this.change_city_name) && this.remark;
    return isComplete ? undefined : '';
  }

  protected async send(mode: FormMode) {
    const state = chosen(this.state_name);
    const city = chosen(this.change_city_name);
    const { city_applied_for_id, city_name } = this.stored;
    const body = {
      state_name: state?.label,
      state_id: String(state?.value),
      change_city_name: city?.label,
      change_city_id: String(city?.value),
      remark: this.remark,
      city_applied_for_id: this.cityAppliedFor?.id ?? city_applied_for_id,
      city_applied_for_name: this.cityAppliedFor?.visiting_city ?? city_name,
      office_id: this.officeId,
      office_name: this.office,
      designation_id: this.designationId,
      designation_name: this.designation,
      division_id: this.divisionId,
      division_name: this.divisionName,
      category_name: this.categoryTitle,
      ...(await this.documentKeys(this.attachment, 'filename')),
    };
    if (mode === 'add') return this.call('post', ServiceEnum.ChangeDestination, body);
    return this.call('put', `${ServiceEnum.ChangeDestination}/${this.id}`, {
      ...body,
      request_date: slashDate(this.stored.request_date),
      request_uniq_id: this.uniqueId,
    });
  }
}
