import type { PickerOption, RadioOption } from '../../components/common/forms/fields';
import { asTick } from '../../core/answers';
import { ProcessId } from '../../core/constants';
import { toDay } from '../../core/dates';
import type { Id } from '../../core/EmployeeRecord';
import { ServiceEnum } from '../../services/ServiceEnum';
import { chooseStored, chosen } from '../../workflow/options';
import { EMPLOYEE_KEYS } from '../../workflow/requests/formFields';
import {
  type Attached,
  type FormMode,
  RequestModel,
  storedDocument,
} from '../../workflow/requests/RequestModel';
import type { Json } from '../../workflow/requests/rows';
import { requestTypeOf } from './process';

const YES = '1';

const yesOrNo = (): RadioOption[] => [
  { name: 'Yes', value: YES, selected: false },
  { name: 'No', value: '2', selected: true },
];

interface DoubleHra extends Json {
  current_city_id?: Id;
  current_city_name?: string;
}

export class DoubleHraDetails extends RequestModel<DoubleHra> {
  protected readonly process = ProcessId.doubleEstablishment;
  protected override readonly namesChoices = true;
  current_posting_name = this.office;
  reporting_date = '';
  effective_date = '';
  /** The previous place of posting. */
  current_city_id: PickerOption[] = [];
  attachment: Attached | undefined = undefined;
  family_kept_at_last_place_of_posting = yesOrNo();
  address_where_family_maintain = '';
  ta_benefits_claims = yesOrNo();
  remark = '';
  undertaking = '1';
  private stored: DoubleHra = {};

  /** The family has stayed behind, and so has an address. */
  get isFamilyKept(): boolean {
    return answer(this.family_kept_at_last_place_of_posting) === YES;
  }

  override async getRequest() {
    const { GlobalStore, Corehr } = this.store;
    const [cities] = await Promise.all([this.needed(GlobalStore.getCities()), Corehr.getUserBenefits()]);
    this.current_city_id = cities;
    this.reporting_date = toDay(Corehr.userBenefits.date_of_joining);
  }

  protected read() {
    return this.load<DoubleHra>(`${ServiceEnum.DoubleHra}/${this.id}`, ({ 0: request }) => request);
  }

  protected fill(request: DoubleHra) {
    this.stored = request;
    this.uniqueId = String(request.double_hra_uniq_id ?? '');
    this.take(request, [...EMPLOYEE_KEYS, 'address_where_family_maintain', 'remark']);
    this.undertaking = asTick(request.undertaking ?? this.undertaking);
    this.current_posting_name = String(request.office_name || this.office);
    this.reporting_date = toDay(request.date_of_joining) || this.reporting_date;
    this.effective_date = toDay(request.effective_date);
    chooseStored(this.current_city_id, request.current_city_id, request.current_city_name);
    mark(this.family_kept_at_last_place_of_posting, request.family_kept_at_last_place_of_posting);
    mark(this.ta_benefits_claims, request.ta_benefits_claims);
    this.attachment = storedDocument(request.double_hra_dossier_path, request.double_hra_dossier_doc_name);
  }

  protected check() {
    // every version of a request has a document of its own
    const isNew = this.attachment && 'uri' in this.attachment;
    const isComplete =
      isNew &&
      this.effective_date &&
      this.remark &&
      (!this.isFamilyKept || this.address_where_family_maintain);
    return isComplete ? undefined : 'Please fill all mandatory fields';
  }

  protected async send(mode: FormMode) {
    const { AuthStore } = this.store;
    const city = chosen(this.current_city_id);
    const body = {
      current_posting_name: this.current_posting_name,
      effective_date: this.effective_date,
      current_city_id: city && String(city.value),
      family_kept_at_last_place_of_posting: answer(this.family_kept_at_last_place_of_posting),
      address_where_family_maintain: this.isFamilyKept ? this.address_where_family_maintain : '',
      ta_benefits_claims: answer(this.ta_benefits_claims),
      remark: this.remark,
      undertaking: this.undertaking || '0',
      office_id: this.officeId,
      office_name: this.office,
      employee_master_id: this.empMasterId,
      current_city_name: city?.label ?? this.stored.current_city_name,
      reporting_date: this.reporting_date || undefined,
      designation_id: this.designationId,
      current_posting: AuthStore.regionId,
      request_date: this.presentDay,
      division_id: this.divisionId,
      designation_name: this.designation,
      division_name: this.divisionName,
      category_name: this.categoryTitle,
      category_id: this.categoryId,
      request_type_id: requestTypeOf(AuthStore),
      ...(await this.documentKeys(this.attachment, 'filename')),
    };
    if (mode === 'add') return this.call('post', ServiceEnum.DoubleHra, body);
    return this.call('put', `${ServiceEnum.DoubleHra}/${this.uniqueId}`, {
      ...body,
      dossier_id: this.stored.dossier_id,
      double_hra_id: this.uniqueId,
    });
  }
}

const answer = (options: RadioOption[]) => options.find(({ selected }) => selected)?.value;

/** Marks the stored answer. Without one the first answer stands. */
function mark(options: RadioOption[], value: unknown): void {
  if (!options.some((option) => String(option.value) === String(value))) return;
  for (const option of options) option.selected = String(option.value) === String(value);
}
