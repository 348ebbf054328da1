import type { FieldList } from '../../../components/common/forms/fields';
import { isYes } from '../../../core/answers';
import { ProcessId } from '../../../core/constants';
import { strings } from '../../../core/strings';
import { cell, dateCell, statusCell } from '../../../workflow/requests/cells';
import { dayFrom2000, longText, withdrawalRemarks } from '../../../workflow/requests/formFields';
import { withdrawOnly } from '../../../workflow/requests/RequestDescription';
import type { FormMode } from '../../../workflow/requests/RequestModel';
import { requestScreens } from '../../../workflow/requests/RequestScreens';
import { employeeBlock } from '../fields';
import { PreApprovalDetails } from './PreApprovalDetails';

const { Common, PreApproval } = strings;

const fields = (request: PreApprovalDetails, mode: FormMode): FieldList => [
  employeeBlock(request),
  dayFrom2000('from_date', 'From *'),
  { ...longText('reason', 'Reason *', 'Reason', 500), isNotrequire: true },
  withdrawalRemarks(mode),
];

export const [PreApprovalScreen, PreApprovalMssScreen, PreApprovalFormScreen] = requestScreens({
  workflow: 'preApproval',
  process: ProcessId.preApproval,
  // the screens break the title where it must
  title: PreApproval.title.replace('\n ', ''),
  routes: { own: 'PreApproval', form: 'PreApprovalForm' },
  own: ({ OutstationStore }) => OutstationStore.PreApproval,
  waiting: ({ OutstationStore }) => OutstationStore.preApprovalMss,
  card: {
    ...withdrawOnly,
    waiting: [
      cell(Common.Designation, 'designation_name'),
      cell(Common.Division, 'division_name'),
      dateCell(Common.date, 'work_date'),
      cell(Common.reason, 'reason'),
      statusCell,
    ],
  },
  approval: { documents: ({ raw }) => isYes(raw.can_approve) },
  form: {
    Model: PreApprovalDetails,
    fields,
    title: 'Pre Approval to work on holiday',
    done: { add: PreApproval.add, withdraw: PreApproval.withdraw },
  },
});
