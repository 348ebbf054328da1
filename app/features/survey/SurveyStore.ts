import { BaseStore } from '../../core/BaseStore';
import { ProcessId } from '../../core/constants';
import { ServiceEnum } from '../../services/ServiceEnum';
import { detailAt, RequestList } from '../../workflow/requests/RequestList';
import { ownRow } from '../../workflow/requests/rows';

/** These cards show what the list brought. */
const noDetail = { path: () => undefined };

/** The bank of questions, the surveys made of them, and those that the employee is asked to answer. */
export class SurveyStore extends BaseStore {
  readonly questionnaireData = new RequestList(this, {
    path: ServiceEnum.questionnaireList,
    row: ownRow(ProcessId.questionnaire, { id: 'id', uniqueId: 'question_uniq_id' }),
    rows: (data) => data,
    detail: noDetail,
  });

  readonly surveyCreation = new RequestList(this, {
    path: ServiceEnum.surveyCreation,
    row: ownRow(ProcessId.surveyCreation, { id: 'id', uniqueId: 'survey_uniq_id', status: 'status' }),
    rows: ({ data }) => data,
    detail: detailAt(ServiceEnum.surveyCreation),
  });

  readonly surveyParticipate = new RequestList(this, {
    path: ServiceEnum.surveyParticipate,
    row: ownRow(ProcessId.surveyCreation, { id: 'id', uniqueId: 'survey_uniq_id' }),
    rows: (data) => data,
    detail: noDetail,
  });
}
