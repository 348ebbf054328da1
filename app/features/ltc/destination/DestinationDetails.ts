import type { PickerOption } from '../../../components/common/forms/fields';
import { ProcessId } from '../../../core/constants';
import { slashDate } from '../../../core/dates';
import { ServiceEnum } from '../../../services/ServiceEnum';
import { choose, chosen, toOption } from '../../../workflow/options';
import { EMPLOYEE_KEYS } from '../../../workflow/requests/formFields';
import {
  type Attached,
  type FormMode,
  RequestModel,
  storedDocument,
} from '../../../workflow/requests/RequestModel';
import type { Json } from '../../../workflow/requests/rows';

export class DestinationDetails extends RequestModel<Json> {
  protected readonly process = ProcessId.ltcDestinationChange;
  /** The city of the employee's travel concession. */
  city_applied_for_name = '';
  state_name: PickerOption[] = [];
  change_city_name: PickerOption[] = [];
  remark = '';
  attachment: Attached | undefined = undefined;
  private cityAppliedFor: Json | undefined = undefined;
  private stored: Json = {};

  override async getRequest() {
    const { GlobalStore } = this.store;
    const [states, cities, city] = await Promise.all([
      this.needed(GlobalStore.getStates()),
      this.needed(GlobalStore.getCities()),
      this.ask(ServiceEnum.Destination),
    ]);
    this.state_name = states;
    this.change_city_name = cities;
    this.cityAppliedFor = Object(city?.data)[0];
    this.city_applied_for_name = String(this.cityAppliedFor?.visiting_city ?? '');
  }

  protected read() {
    return this.load(`${ServiceEnum.ChangeDestination}/${this.id}`, ({ data }) => Object(data)[0]);
  }

  protected fill(change: Json) {
    this.stored = change;
    this.take(change, [...EMPLOYEE_KEYS, 'remark']);
    this.city_applied_for_name = String(change.city_name || this.city_applied_for_name);
    choose(this.state_name, change.state_id);
    // the other cities of its state come once the form is there
    const city = toOption(String(change.change_city_name ?? ''), String(change.change_city_id ?? ''));
    this.change_city_name = [{ ...city, show: true, selected: true }];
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
    const { request_date, bharat_dharshan_uniq_id } = this.stored;
    return this.call('put', `${ServiceEnum.ChangeDestination}/${this.id}`, {
      ...body,
      request_date: slashDate(request_date),
      request_uniq_id: bharat_dharshan_uniq_id,
    });
  }
}
