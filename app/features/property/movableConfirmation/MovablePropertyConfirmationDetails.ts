import { ProcessId } from '../../../core/constants';
import type { FormMode } from '../../../workflow/requests/RequestModel';
import type { Json } from '../../../workflow/requests/rows';
import { ConfirmationModel } from '../ConfirmationModel';
import { movable } from '../movable';

export class MovablePropertyConfirmationDetails extends ConfirmationModel {
  protected readonly process = ProcessId.movablePropertyConfirmation;
  protected readonly property = movable;

  protected override fill(stored: Json) {
    super.fill(stored);
    this.returnId = String(stored.movable_uniq_id || this.uniqueId);
  }

  protected send(mode: FormMode) {
    const { empName, fatherName = '' } = this.store.AuthStore;
    return this.post(mode, {
      ...this.declared,
      declare_1: '1',
      declaration_1: empName,
      declaration_2: fatherName,
      movable_uniq_id: this.returnId,
      ...(mode === 'edit' && { declare_movable_uniq_id: this.uniqueId }),
    });
  }
}
