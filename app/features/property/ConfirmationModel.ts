import type { FormMode } from '../../workflow/requests/RequestModel';
import type { RequestRow } from '../../workflow/requests/rows';
import { PropertyModel } from './PropertyModel';

/** The employee confirms what a return has declared. Nothing is mandatory: the service judges. */
export abstract class ConfirmationModel extends PropertyModel {
  protected override readonly explains = ['rule', 'message'] as const;
  /** The id of the return, as people see it. */
  protected returnId = '';

  /** A new one starts from the answers and the document of its return. */
  override async open(mode: FormMode, row?: RequestRow): Promise<void> {
    await super.open(mode, row);
    if (mode !== 'add') return;
    const id = row?.raw[`${this.property.name}_master_id`];
    this.fill(await this.loadReturn(`${id}?is_confirmation=1`));
  }

  protected override read() {
    return this.load(`${this.property.confirmations}/${this.id}`);
  }

  protected check() {
    return undefined;
  }

  /** An update is posted too, to the confirmation's own address. */
  protected async post(mode: FormMode, body: object) {
    const { confirmations } = this.property;
    const path = mode === 'add' ? confirmations : `${confirmations}/${this.id}`;
    return this.call('post', path, { ...body, ...(await this.documentKeys(this.attachment)) });
  }
}
