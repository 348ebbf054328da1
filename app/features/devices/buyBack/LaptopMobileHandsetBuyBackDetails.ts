import { reaction } from 'mobx';
import type { AddFormRow, PickerOption } from '../../../components/common/forms/fields';
import { asList, failure, GENERIC_FAILURE, isAnswered, isSuccess, type Listed } from '../../../core/answers';
import { ProcessId } from '../../../core/constants';
import { slashDate, toDay } from '../../../core/dates';
import { documentRow, namedDocuments } from '../../../core/documents';
import { getFileName, showToast } from '../../../core/Utils';
import type { RootStore } from '../../../RootStore';
import { ACTIVE_HOST, ServiceEnum } from '../../../services/ServiceEnum';
import { chooseStored, chosen } from '../../../workflow/options';
import { type FormMode, RequestModel } from '../../../workflow/requests/RequestModel';
import { employeeKeys } from '../employee';
import { isLaptop } from './LaptopMobileHandsetBuyBack';

interface StoredDocument {
  handset_buy_back_dossier_path?: string;
  handset_buy_back_dossier_doc_name?: string;
}

/** A buy-back, or the earlier claim for the same device, which the service answers in nearly the same form. */
interface Device {
  buy_back_request_for?: string | number;
  request_for_name?: string;
  handset_buy_back_uniq_id?: string;
  handset_data_communication_uniq_id?: string;
  laptop_reimbursement_uniq_id?: string;
  final_approved_amount?: string | number;
  amount_sanctioned?: string | number;
  approved_amount?: string | number;
  bill_date?: string;
  remarks?: string;
  attachment?: Listed<StoredDocument>;
}

/** What is known of the device, by field and by the key under which it is stored and sent. */
const KNOWN = {
  laptopModel: 'laptop_model',
  laptopRam: 'laptop_ram',
  laptopRom: 'laptop_rom',
  phoneModel: 'phone_model',
  phoneRam: 'phone_ram',
  phoneRom: 'phone_rom',
  imeiNumber: 'imei_number',
  purchasedAddress: 'purchased_address',
  billNumber: 'bill_number',
  entitledAmount: 'entitled_amount',
  amount: 'amount',
} as const;

const idOf = (device: Device) =>
  device.handset_buy_back_uniq_id ??
  device.handset_data_communication_uniq_id ??
  device.laptop_reimbursement_uniq_id ??
  '';

export class LaptopMobileHandsetBuyBackDetails extends RequestModel<Device> {
  protected override readonly explains = ['message'] as const;
  protected override readonly namesChoices = true;
  requestFor: PickerOption[] = [];
  /** The id of the claim by which the device was paid for; that of the buy-back itself, once stored. */
  requestUniqeId = '';
  approvedAmount = '';
  billDate = '';
  attachment: AddFormRow[] = [];
  remarks = '';
  /** Nothing is known of the device chosen, for its look-up failed. */
  private isUnknown = false;

  constructor(store: RootStore) {
    super(store);
    this.show({});
  }

  /** Until something is chosen, the form shows what it asks of a laptop. */
  get isLaptop(): boolean {
    const kind = chosen(this.requestFor);
    return !kind || isLaptop(kind.value);
  }

  protected get process() {
    return this.isLaptop ? ProcessId.laptopBuyBackReimbursement : ProcessId.mobileHandsetBuyBack;
  }

  override async getRequest() {
    this.requestFor = await this.options(
      ServiceEnum.laptopMobileHandsetBuyBackReqFor,
      'buy_back_request_for',
    );
  }

  protected read() {
    const path = `${ServiceEnum.laptopMobileHandsetBuyBack}/${this.id}`;
    return this.load<Device>(path, ({ 0: request }) => request);
  }

  protected fill(request: Device) {
    this.show(request);
    chooseStored(this.requestFor, request.buy_back_request_for, request.request_for_name);
    this.uniqueId = request.handset_buy_back_uniq_id ?? '';
    this.approvedAmount = String(request.approved_amount ?? '0');
    this.remarks = request.remarks ?? '';
  }

  /** Each choice looks the device up, the same one too: the picker replaces the list of options. */
  override start() {
    this.requestUniqeId ||= this.uniqueId;
    reaction(
      () => this.requestFor,
      () => this.lookUp(),
    );
  }

  protected check() {
    if (this.isUnknown) return GENERIC_FAILURE;
    return this.mandatory(chosen(this.requestFor), this.remarks, this.attachment);
  }

  protected async send(mode: FormMode) {
    const known = Object.entries(KNOWN).map(([field, key]) => [key, Reflect.get(this, field)]);
    const documents = namedDocuments(this.attachment).map(({ name, path, filename }) => ({
      document_name: filename,
      document_path: path,
      document_server_name: ACTIVE_HOST,
      doc_name: name,
    }));
    const body = {
      ...employeeKeys(this, slashDate),
      request_for: chosen(this.requestFor)?.value,
      request_id: this.requestUniqeId,
      request_date: slashDate(this.presentDay),
      ...Object.fromEntries(known),
      bill_date: slashDate(this.billDate),
      approved_amount: this.approvedAmount,
      remarks: this.remarks,
      attachment: { ...documents },
      office_id: this.officeId,
    };
    const path = ServiceEnum.laptopMobileHandsetBuyBack;
    if (mode === 'add') return this.call('post', path, body);
    return this.call('put', `${path}/${this.id}`, { ...body, request_uniq_id: this.uniqueId });
  }

  private async lookUp(): Promise<void> {
    const options = this.requestFor;
    const kind = chosen(options)?.value;
    if (kind === undefined) return;
    const path = `${ServiceEnum.laptopMobileHandsetBuyDetails}?request_for=${kind}`;
    const answer = await this.call<Listed<Device>>('get', path);
    if (options !== this.requestFor) return;
    // where there was no claim, some services refuse; the device can be bought all the same
    this.isUnknown = !isAnswered(answer);
    if (!isSuccess(answer)) showToast(failure(answer).message);

    const claim = (isSuccess(answer) && asList(answer.data)[0]) || {};
    this.show(claim);
    this.approvedAmount = String(
      'final_approved_amount' in claim
        ? (claim.final_approved_amount ?? '')
        : (claim.amount_sanctioned ?? '0'),
    );
    this.remarks = '';
  }

  private show(device: Device): void {
    for (const [field, key] of Object.entries(KNOWN))
      Reflect.set(this, field, String(Reflect.get(device, key) ?? ''));
    this.requestUniqeId = idOf(device);
    this.billDate = toDay(device.bill_date);
    // what the employee has added stays; the documents of an earlier claim have other keys, and stay with it
    const held = namedDocuments(this.attachment).map(({ path }) => path);
    const stored = asList(device.attachment).flatMap((document) => {
      const { handset_buy_back_dossier_path: path, handset_buy_back_dossier_doc_name: docName } = document;
      if (!path || held.includes(path)) return [];
      const name = docName || getFileName(path);
      return [documentRow({ name, path, filename: name })];
    });
    this.attachment = [...this.attachment, ...stored];
  }
}
