import type { FieldDescriptor } from '../../../components/common/forms/fields';
import { BaseStore } from '../../../core/BaseStore';
import { bindFields } from '../../../workflow/requests/formFields';
import type { RequestRow } from '../../../workflow/requests/rows';
import { entryOf } from '../lists';
import { fieldsFor, type LeaveFormMode } from './fields';
import { JoiningReport } from './JoiningReport';
import { LeaveDetails } from './LeaveDetails';

export interface LeaveForm {
  model: LeaveDetails;
  fields: FieldDescriptor[];
}

/** Makes the leave form ready. */
export class ApplyLeave extends BaseStore {
  /** Builds the form for a new leave or a stored one; nothing when the stored one cannot be had. */
  async open(mode: LeaveFormMode, leave: RequestRow | undefined): Promise<LeaveForm | undefined> {
    const model = mode === 'intimation' ? new JoiningReport(this.store) : new LeaveDetails(this.store);
    await model.getRequest();
    if (mode !== 'add' && !(leave && (await model.getDetails(Number(leave.id))))) return undefined;
    // a change asks for its document anew
    if (mode === 'edit') model.attachment = undefined;

    const info = [model.empName, model.office, model.divisionName, model.designation];
    const fields = bindFields(fieldsFor(mode), model, info);
    const type = fields.find(({ id }) => id === 'leave_master_id');
    if (type && leave && entryOf(leave).can_edit) type.editable = true;
    return { model, fields };
  }
}
