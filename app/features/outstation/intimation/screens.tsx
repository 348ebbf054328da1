import type { FieldList, FieldOf } from '../../../components/common/forms/fields';
import { ProcessId } from '../../../core/constants';
import { strings } from '../../../core/strings';
import { cell, dateCell, statusCell } from '../../../workflow/requests/cells';
import { dayFrom2000, longText, time, withdrawalRemarks } from '../../../workflow/requests/formFields';
import { withdrawOnly } from '../../../workflow/requests/RequestDescription';
import type { FormMode } from '../../../workflow/requests/RequestModel';
import { requestScreens } from '../../../workflow/requests/RequestScreens';
import { employeeBlock } from '../fields';
import { OutstationDetails } from './OutstationDetails';

const { Common, OutstationIntimation } = strings;

const picker = (id: string, headerName: string, name: string, placeHolder: string): FieldOf<'picker'> => ({
  id,
  type: 'picker',
  headerName,
  name,
  placeHolder,
  require: true,
  data: [],
});

const fields = (request: OutstationDetails, mode: FormMode): FieldList => [
  employeeBlock(request),
  dayFrom2000('from_date', 'From *'),
  dayFrom2000('to_date', 'To *'),
  picker('session', 'Session *', 'Session', 'Session *'),
  picker('reason', 'Going Out Of Station *', 'Reason', 'reason *'),
  request.hasHours && time('outstationFromTime', 'Outstation From Time *'),
  request.hasHours && time('outstationToTime', 'Outstation To Time *'),
  { ...longText('comment', 'Comment *', 'Comment', 500), isNotrequire: !request.needsComment },
  longText('address_Leave', 'Address At The Time Of Leave *', 'Address At The Time Of Leave', 500),
  longText('contact_Details', 'Contact Details *', 'Contact Details', 500),
  withdrawalRemarks(mode),
];

export const [OutstationIntimationScreen, OutstationIntimationMssScreen, OutstationIntimationFormScreen] =
  requestScreens({
    workflow: 'outstationIntimation',
    process: ProcessId.outstationIntimation,
    title: OutstationIntimation.title,
    routes: { own: 'outstationIntimation', form: 'outstationForm' },
    own: ({ OutstationStore }) => OutstationStore.outstation,
    waiting: ({ OutstationStore }) => OutstationStore.outstationModelMss,
    card: {
      ...withdrawOnly,
      waiting: [
        cell(Common.reason, 'reason'),
        cell(OutstationIntimation.intimationID, 'outstation_intimation_uniq_id'),
        cell(Common.comment, 'comments'),
        dateCell(Common.from, 'availed_from'),
        cell(OutstationIntimation.address, 'address'),
        dateCell(Common.to, 'availed_to'),
        cell(Common.contactDetails, 'contact_detail'),
        cell(OutstationIntimation.session, 'session_name'),
        cell(Common.fromTime, 'outstation_from'),
        cell(Common.toTime, 'outstation_to'),
        statusCell,
      ],
    },
    approval: { documents: true },
    form: {
      Model: OutstationDetails,
      fields,
      done: { add: OutstationIntimation.add, withdraw: OutstationIntimation.withdraw },
    },
  });
