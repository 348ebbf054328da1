import type { FieldList } from '../../../components/common/forms/fields';
import { ProcessId } from '../../../core/constants';
import { strings } from '../../../core/strings';
import { type CellOf, cell, dateCell, statusCell } from '../../../workflow/requests/cells';
import {
  anyDay,
  choice,
  initiatorRemarks,
  locked,
  numeric,
  supportiveDocument,
  text,
} from '../../../workflow/requests/formFields';
import type { FormMode } from '../../../workflow/requests/RequestModel';
import { requestScreens } from '../../../workflow/requests/RequestScreens';
import { attachment } from '../cells';
import { employeeBlock, yesOrNo } from '../fields';
import { captionFor, isUpsc, NocOtherExaminationDetails } from './NocOtherExaminationDetails';

const { Common, NocOtherExamination } = strings;

const fields = (request: NocOtherExaminationDetails, mode: FormMode): FieldList => {
  const count = (id: string, name: string) => {
    const caption = captionFor(name, request.isOther);
    return locked(numeric(id, caption, caption));
  };
  const line = (id: string, name: string) => text(id, `${name} *`, `${name} *`);
  return [
    employeeBlock(request),
    choice('organization', 'Organization *'),
    count('totalApplied', NocOtherExamination.totalApplied),
    count('totalApproved', NocOtherExamination.totalApproved),
    line('examinationName', NocOtherExamination.examinationName),
    line('post', NocOtherExamination.post),
    line('notificationVacancyNumber', NocOtherExamination.notificationVacancyNumber),
    anyDay('lastSubmissionDate', 'Last date of application submission *'),
    choice('recruitmentType', 'Recruitment Type *'),
    choice('certificateRequired', 'Whether Experience Certificate required *'),
    ...supportiveDocument(request, mode, 'Supportive Document *'),
    initiatorRemarks,
  ];
};

/** A count of certificates, under the name of the organisation. */
const countCell =
  (name: string, key: string): CellOf =>
  (row) =>
    cell(captionFor(name, !isUpsc(row.details?.organization_name)), key, '100%')(row);

export const [NocOtherExaminationScreen, NocOtherExaminationMssScreen, NocOtherExaminationFormScreen] =
  requestScreens({
    workflow: 'nocOtherExamination',
    process: ProcessId.nocOtherExamination,
    title: NocOtherExamination.title,
    routes: { own: 'nocOtherExamination', form: 'nocOtherExaminationForm' },
    own: ({ NocOtherExaminationStore }) => NocOtherExaminationStore.nocOtherExamination,
    waiting: ({ NocOtherExaminationStore }) => NocOtherExaminationStore.nocOtherExaminationMss,
    card: {
      own: [attachment],
      waiting: [
        cell(Common.FatherName, 'father_name'),
        dateCell(Common.dob, 'dob'),
        dateCell(Common.dateOfJoiningQEB, 'doj'),
        cell(Common.Designation, 'designation_name'),
        cell(Common.Category, 'category_title'),
        cell(Common.Division, 'division_name'),
        cell(Common.Office, 'office_name'),
        cell(Common.OfficeType, 'office_type_name'),
        cell(NocOtherExamination.organization, ({ details }) =>
          isUpsc(details?.organization_name) ? 'UPSC' : 'Other',
        ),
        countCell(NocOtherExamination.totalApplied, 'total_applied_record'),
        countCell(NocOtherExamination.totalApproved, 'total_approve_record'),
        cell(NocOtherExamination.examinationName, 'examination_name'),
        cell(NocOtherExamination.post, 'post'),
        cell(NocOtherExamination.notificationVacancyNumber, 'not_vacancy_number'),
        dateCell(NocOtherExamination.lastSubmissionDate, 'last_submission_date'),
        cell(NocOtherExamination.recruitmentType, 'recruitment_type'),
        statusCell,
        cell('Whether Experience Certificate required', ({ details }) =>
          yesOrNo(details?.is_exp_certificate),
        ),
        cell(Common.initiatorRemarks, 'remarks', '100%'),
        attachment,
      ],
    },
    approval: { documents: true },
    form: {
      Model: NocOtherExaminationDetails,
      fields,
      idIn: ['view'],
      done: { add: Common.requestAdd, edit: Common.requestUpdate },
    },
  });
