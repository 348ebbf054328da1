import type { PickerOption } from '../../components/common/forms/fields';
import { isSuccess } from '../../core/answers';
import { ProcessId } from '../../core/constants';
import { slashDate } from '../../core/dates';
import { observeFields } from '../../core/observeFields';
import type { RootStore } from '../../core/RootStore';
import { ACTIVE_HOST, ServiceEnum } from '../../services/ServiceEnum';
import { choose, chosen, readOptions } from '../../workflow/options';
import { type Attached, type FormMode, RequestModel } from '../../workflow/requests/RequestModel';

interface Gift {
  gifted_date?: string;
  wishes_from?: string;
  relationship?: string;
  amount?: string;
  payment_type?: string | number;
  gift_description?: string;
  remarks?: string;
  document_name?: string;
  document_path?: string;
  gift_noting_uniq_id?: string;
}

export class GiftNotingDownDetails extends RequestModel {
  protected readonly process = ProcessId.giftNotingDown;
  paymentType: PickerOption[] = [];
  giftedDate = '';
  bestWishesFrom = '';
  relationshipWithGifter = '';
  amount = '';
  giftDescription = '';
  remarks = '';
  supportiveDocumentAttachment: Attached | undefined = undefined;

  constructor(store: RootStore) {
    super(store);
    observeFields(this);
  }

  override async getRequest() {
    const { data } = await this.call('get', ServiceEnum.paymentTypes);
    this.paymentType = readOptions(data, 'payment_type_name');
  }

  async getDetails(id: number) {
    const answer = await this.call<{ data?: Gift }>('get', `${ServiceEnum.giftNotingDown}/${id}`);
    const gift = answer.data?.data;
    if (!isSuccess(answer) || !gift) return false;
    this.giftedDate = gift.gifted_date ?? '';
    this.bestWishesFrom = gift.wishes_from ?? '';
    this.relationshipWithGifter = gift.relationship ?? '';
    this.amount = gift.amount ?? '';
    this.giftDescription = gift.gift_description ?? '';
    this.remarks = gift.remarks ?? '';
    this.uniqueId = gift.gift_noting_uniq_id ?? '';
    this.supportiveDocumentAttachment = { docName: gift.document_name, path: gift.document_path };
    choose(this.paymentType, gift.payment_type);
    return true;
  }

  protected check() {
    return this.mandatory(
      this.giftedDate,
      this.bestWishesFrom,
      this.relationshipWithGifter,
      this.amount,
      chosen(this.paymentType)?.value || undefined,
      this.giftDescription,
      this.remarks,
      this.supportiveDocumentAttachment,
    );
  }

  protected async send(mode: FormMode, id?: number) {
    const document = await this.document(this.supportiveDocumentAttachment);
    const body = {
      gifted_date: slashDate(this.giftedDate),
      wishes_from: this.bestWishesFrom,
      relationship: this.relationshipWithGifter,
      amount: this.amount,
      payment_type: chosen(this.paymentType)?.value,
      gift_description: this.giftDescription,
      remarks: this.remarks,
      ...(document && {
        document_server_name: ACTIVE_HOST,
        document_name: document.name,
        document_path: document.path,
      }),
    };
    if (mode === 'add') return this.call('post', ServiceEnum.giftNotingDown, body);
    const path = `${ServiceEnum.giftNotingDown}/${this.uniqueId}`;
    return this.call('put', path, { ...body, primary_key: JSON.stringify(id) });
  }
}
