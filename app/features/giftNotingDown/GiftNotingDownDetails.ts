import type { PickerOption } from '../../components/common/forms/fields';
import { ProcessId } from '../../core/constants';
import { slashDate } from '../../core/dates';
import { ServiceEnum } from '../../services/ServiceEnum';
import { chooseStored, chosen } from '../../workflow/options';
import {
  type Attached,
  type FormMode,
  RequestModel,
  storedDocument,
} from '../../workflow/requests/RequestModel';

interface Gift {
  gifted_date?: string;
  wishes_from?: string;
  relationship?: string;
  amount?: string | number;
  payment_type?: string | number;
  payment_type_name?: string;
  gift_description?: string;
  remarks?: string;
  document_name?: string;
  document_path?: string;
  gift_noting_uniq_id?: string;
}

export class GiftNotingDownDetails extends RequestModel<Gift> {
  protected readonly process = ProcessId.giftNotingDown;
  protected override readonly explains = ['message'] as const;
  protected override readonly namesChoices = true;
  paymentType: PickerOption[] = [];
  giftedDate = '';
  bestWishesFrom = '';
  relationshipWithGifter = '';
  amount = '';
  giftDescription = '';
  remarks = '';
  supportiveDocumentAttachment: Attached | undefined = undefined;

  override async getRequest() {
    this.paymentType = await this.options(ServiceEnum.paymentTypes, 'payment_type_name');
  }

  protected read() {
    return this.load<Gift>(`${ServiceEnum.giftNotingDown}/${this.id}`, ({ data }) => data);
  }

  protected fill(gift: Gift) {
    this.giftedDate = gift.gifted_date ?? '';
    this.bestWishesFrom = gift.wishes_from ?? '';
    this.relationshipWithGifter = gift.relationship ?? '';
    this.amount = String(gift.amount ?? '');
    this.giftDescription = gift.gift_description ?? '';
    this.remarks = gift.remarks ?? '';
    this.uniqueId = gift.gift_noting_uniq_id ?? '';
    this.supportiveDocumentAttachment = storedDocument(gift.document_path, gift.document_name);
    chooseStored(this.paymentType, gift.payment_type, gift.payment_type_name);
  }

  protected check(mode: FormMode) {
    return this.mandatory(
      this.giftedDate,
      this.bestWishesFrom,
      this.relationshipWithGifter,
      this.amount,
      chosen(this.paymentType)?.value || undefined,
      this.giftDescription,
      this.remarks,
      // a stored gift may do without
      mode === 'edit' || this.supportiveDocumentAttachment,
    );
  }

  protected async send(mode: FormMode) {
    const body = {
      gifted_date: slashDate(this.giftedDate),
      wishes_from: this.bestWishesFrom,
      relationship: this.relationshipWithGifter,
      amount: this.amount,
      payment_type: chosen(this.paymentType)?.value,
      gift_description: this.giftDescription,
      remarks: this.remarks,
      ...(await this.documentKeys(this.supportiveDocumentAttachment)),
    };
    if (mode === 'add') return this.call('post', ServiceEnum.giftNotingDown, body);
    const path = `${ServiceEnum.giftNotingDown}/${this.uniqueId}`;
    return this.call('put', path, { ...body, primary_key: String(this.id) });
  }
}
