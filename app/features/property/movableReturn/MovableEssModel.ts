import { asTick } from '../../../core/answers';
import { isEmpty } from '../../../core/bound';
import { ProcessId } from '../../../core/constants';
import { strings } from '../../../core/strings';
import type { FormMode } from '../../../workflow/requests/RequestModel';
import type { Json } from '../../../workflow/requests/rows';
import { movable } from '../movable';
import { PropertyModel } from '../PropertyModel';

export class MovableEssModel extends PropertyModel {
  protected readonly process = ProcessId.movableProperty;
  protected readonly property = movable;
  declare_1 = '0';
  private dossierId = 0;

  protected override fill(stored: Json) {
    super.fill(stored);
    this.declare_1 = asTick(stored.declare_1);
    this.dossierId = Number(stored.dossier_id);
  }

  protected check(mode: FormMode) {
    if (this.declare_1 !== '1') return strings.CommonMessages.FillMandatoryFields;
    // not everybody has a pay scale, and nobody can enter one here
    const { pay_scale, ...mandatory } = this.body(mode);
    // a number of 0 is no id, while an answer "0" is one
    const isMissing = (value: unknown) => isEmpty(value) || value === 0 || Number.isNaN(value);
    if (Object.values(mandatory).some(isMissing)) return strings.Common.pleaseFillValue;
    // the field itself asks for the document
    return mode === 'add' && !this.attachment ? '' : undefined;
  }

  protected async send(mode: FormMode) {
    const body = { ...this.body(mode), ...(await this.documentKeys(this.attachment, 'filename')) };
    return this.call(mode === 'add' ? 'post' : 'put', movable.returns, body);
  }

  private body(mode: FormMode): Json {
    const { declared } = this;
    const body = { ...declared, declare_1: 1, declaration_1: '1', declaration_2: '1' };
    if (mode === 'add')
      return {
        ...body,
        acquisition_date: declared.Probable_disposal_date,
        model_of_acquisition: declared.Probable_disposal_purchase,
      };
    return {
      ...body,
      dossier_id: this.dossierId,
      declare_movable_uniq_id: this.uniqueId,
      initiator_document: 1,
    };
  }
}
