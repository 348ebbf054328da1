import { Images } from '../../../assets/Images';
import type { FieldList, FieldOf } from '../../../components/common/forms/fields';
import { ProcessId } from '../../../core/constants';
import { dateFormat } from '../../../core/dates';
import { strings } from '../../../core/strings';
import { cell, documentCell, numbered, statusCell, tableCell } from '../../../workflow/requests/cells';
import { date, document, infoBlock, lockedIf, time } from '../../../workflow/requests/formFields';
import { requestScreens } from '../../../workflow/requests/RequestScreens';
import { DayEntry } from './DayEntry';
import { HoursInput } from './HoursInput';
import { OtaReimbursementDetailsModel } from './OtaReimbursementDetailsModel';

const { Common, Reimbursement } = strings;
const { title, cpfNo, totalOtaHours, totalNoDay, otaMessage } = Reimbursement.otaReimbursement;

const workedOut = (id: string, name: string): FieldOf<'input'> => ({
  id,
  type: 'input',
  name,
  placeHolder: name,
  editable: true,
});

const fields = (claim: OtaReimbursementDetailsModel): FieldList => [
  infoBlock(
    ['Employee Number', Images.user, claim.empId],
    ['Employee Name', Images.user, claim.empName],
    ['Division', Images.division, claim.divisionName],
    ['Designation', Images.designation, claim.designation],
    ['Category', Images.office, claim.categoryTitle],
    ['CPF Number', Images.Leave, claim.cpfNumber],
    [totalOtaHours, Images.clockGreen, claim.totalOtaHours],
    [Common.totalAmount, Images.salary, claim.totalAmount],
  ),
  {
    id: 'otaReimbursementDetails',
    type: 'addForm',
    title: 'Add OTA Reimbursement *',
    require: true,
    entry: () => new DayEntry(claim),
    form: (day: DayEntry): FieldList => [
      { ...date('otaDate', 'Date', ...claim.period), placeHolder: 'Date', dateFormet: 'DD/MM/YYYY' },
      lockedIf(!day.otaDate, {
        ...time('otaHours', 'Hours Of OTA (HH:SS)'),
        name: 'Hours Of OTA',
        format: 'HH:mm',
        errorMessage: day.isTooLong ? otaMessage : undefined,
        // a day that is taken is refused before anything else is asked for
        require: !day.isTaken,
      }),
      workedOut('otaActualHours', 'Actual Hours'),
      workedOut('otaRatePerHour', 'Rate Per Hour'),
      workedOut('otaAmount', 'Amount'),
    ],
    accept: (day: DayEntry) => day.accept(),
    DeletedValue: ([row]) => claim.deleteStored(row),
  },
  document('supportiveDocumentAttachment', 'Attachment'),
];

export const [OtaReimbursementScreen, OtaReimbursementMssScreen, OtaReimbursementFormScreen] = requestScreens(
  {
    workflow: 'otaReimbursement',
    process: ProcessId.otaReimbursement,
    title,
    routes: { own: 'otaReimbursement', form: 'otaReimbursementForm' },
    own: ({ ReimbursementStore }) => ReimbursementStore.otaReimbursement,
    waiting: ({ ReimbursementStore }) => ReimbursementStore.otaReimbursementMss,
    card: {
      waiting: [
        cell(Common.Division, 'division_name'),
        cell(Common.Designation, 'designation_name'),
        cell(cpfNo, 'cpf_number'),
        cell(Common.Category, 'category_name'),
        cell(totalOtaHours, 'totalhours'),
        cell(totalNoDay, 'total_day'),
        cell(Common.totalAmount, 'total_amount'),
        cell(Common.totalApprovedAmount, 'ota_amt'),
        statusCell,
        documentCell(Common.Attachment, 'ota_dossier_path', 'ota_dossier_doc_name'),
        tableCell('', 'requestDetail', [
          numbered,
          ['Date', ({ ota_date }) => dateFormat(ota_date)],
          ['Hours Of OTA', 'ota_hour'],
          ['Actual Hours', 'ota_actual_hour_minute'],
          ['Rate Per Hour', 'ota_rate_per_hour'],
          ['Amount', 'ota_amount'],
        ]),
      ],
    },
    approval: { documents: true, Supplement: HoursInput },
    form: {
      Model: OtaReimbursementDetailsModel,
      fields,
      idIn: ['view'],
      done: { add: Common.requestAdd, edit: Common.requestUpdate },
    },
  },
);
