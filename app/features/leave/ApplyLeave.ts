import { observable } from 'mobx';
import type { FieldDescriptor } from '../../components/common/fields';
import { BaseStore } from '../../core/BaseStore';
import type { RequestRow } from '../../workflow/requests/rows';
import { fieldsFor, type LeaveFormMode } from './form/fields';
import { JoiningReport } from './form/JoiningReport';
import { LeaveDetails } from './form/LeaveDetails';
import { entryOf } from './lists';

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

    const fields = observable([...fieldsFor(mode)]);
    const info = [model.empName, model.office, model.divisionName, model.designation];
    for (const field of fields) {
      field.model = model;
      if (field.id === 'leave_master_id' && leave && entryOf(leave).can_edit) field.editable = true;
      if (field.type === 'View') {
        field.data.forEach((item, position) => {
          item.Name = info[position];
        });
      }
    }
    return { model, fields };
  }
}
