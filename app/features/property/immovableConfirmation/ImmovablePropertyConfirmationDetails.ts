import { ProcessId } from '../../../core/constants';
import type { FormMode } from '../../../workflow/requests/RequestModel';
import type { Json } from '../../../workflow/requests/rows';
import { ConfirmationModel } from '../ConfirmationModel';
import { confirmedImmovable } from '../immovable';

export class ImmovablePropertyConfirmationDetails extends ConfirmationModel {
  protected readonly process = ProcessId.immovablePropertyConfirmation;
  protected readonly property = confirmedImmovable;

  protected override fill(stored: Json) {
    super.fill(stored);
    this.returnId = this.uniqueId;
    this.uniqueId = String(stored.declare_immovable_confirmation_uniq_id ?? '');
  }

  protected send(mode: FormMode) {
    return this.post(mode, {
      ...this.declared,
      declare_immovable_confirmation_uniq_id: this.uniqueId || undefined,
      declare_immovable_uniq_id: this.returnId,
      declare_1: '1',
      declaration_1: this.store.AuthStore.empName,
    });
  }
}
