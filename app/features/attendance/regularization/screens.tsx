import { ProcessId } from '../../../core/constants';
import { strings } from '../../../core/strings';
import { type CellOf, cell, statusCell } from '../../../workflow/requests/cells';
import { withdrawOnly } from '../../../workflow/requests/RequestDescription';
import { requestScreens } from '../../../workflow/requests/RequestScreens';
import type { RequestRow } from '../../../workflow/requests/rows';
import {
  AttendanceRegularizationDetails,
  type StoredRegularization,
} from './AttendanceRegularizationDetails';
import { DayTable } from './DayTable';
import { fields } from './fields';

const { Common, AttendanceRegularization } = strings;

const stored = ({ details = {} }: RequestRow): StoredRegularization => details;

const document: CellOf = (row) => {
  const { file_name, file_path } = stored(row).data?.document ?? {};
  if (!file_name || !file_path) return undefined;
  return { type: 'attachment', name: 'Document', value: file_path, docName: file_name };
};

export const [
  AttendanceRegularizationScreen,
  AttendanceRegularizationMssScreen,
  AttendanceRegularizationFormScreen,
] = requestScreens({
  workflow: 'attendanceRegularization',
  process: ProcessId.attendanceRegularization,
  title: AttendanceRegularization.title,
  routes: { own: 'attendanceRegularization', form: 'attendanceRegularizationForm' },
  own: ({ AttendanceStore }) => AttendanceStore.attendanceRegularization,
  waiting: ({ AttendanceStore }) => AttendanceStore.attendanceRegularizationMss,
  card: {
    ...withdrawOnly,
    waiting: [
      cell(Common.Division, (row) => stored(row).data?.division_name),
      cell(Common.Designation, (row) => stored(row).data?.designation_name),
      cell(AttendanceRegularization.reason, (row) => stored(row).data?.reason, '100%'),
      statusCell,
      document,
    ],
  },
  approval: {
    documents: true,
    hideRevert: true,
    Above: DayTable,
    extra: (row) => ({
      extra_data: JSON.stringify({
        requestDetails: stored(row).data,
        requestLinsData: stored(row).details,
      }),
    }),
  },
  form: {
    Model: AttendanceRegularizationDetails,
    fields,
    done: { add: Common.requestAdd, withdraw: Common.requestWithdraw },
  },
});
