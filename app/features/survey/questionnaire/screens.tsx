import type { FieldList } from '../../../components/common/forms/fields';
import { isYes } from '../../../core/answers';
import { ProcessId } from '../../../core/constants';
import type { ScreenProps } from '../../../core/navigation';
import { useStores } from '../../../core/stores';
import { strings } from '../../../core/strings';
import { type CellOf, cell, rowCell } from '../../../workflow/requests/cells';
import { choice, date, locked, text } from '../../../workflow/requests/formFields';
import type { CardProps } from '../../../workflow/requests/RequestCard';
import { formScreen, ListScreen } from '../../../workflow/requests/RequestScreens';
import { SurveyCard } from '../SurveyCard';
import { optionFields, QuestionnaireDetails } from './QuestionnaireDetails';

const { Questionnaire } = strings.Survey;

const cells: CellOf[] = [
  rowCell('Questionnaire', 'question', '100%'),
  rowCell('Type Of Survey', 'survey_type'),
  rowCell('Answer Type', 'answer_type'),
  cell('Is Active', ({ raw }) => (isYes(raw.is_active) ? 'Active' : 'In Active')),
];

const drawCard = (card: CardProps) => (
  <SurveyCard {...card} subject="question" cells={cells} form="surveyQuesForm" canEdit />
);

export const QuestionnaireMssScreen = (screen: ScreenProps) => (
  <ListScreen
    {...screen}
    side="Mss"
    title={Questionnaire.title}
    list={useStores().SurveyStore.questionnaireData}
    form="surveyQuesForm"
    drawCard={drawCard}
  />
);

const fields = (question: QuestionnaireDetails): FieldList => [
  choice('survey_type_id', Questionnaire.typeSurvey),
  text('question', Questionnaire.enterQue, Questionnaire.enterQue),
  choice('answer_type_id', Questionnaire.ansType),
  question.isChoice && {
    id: 'choices',
    type: 'addForm',
    title: Questionnaire.ansTypeSelect,
    require: true,
    form: optionFields,
  },
  locked(date('effective_date', Questionnaire.effDate, '1950-01-01', '2050-01-01')),
  { id: 'is_active', type: 'MultiRadio', headerName: 'Active', data: [] },
  { id: 'attachment', type: 'attachment', ErrorNotRequired: true },
];

export const QuestionnaireFormScreen = formScreen({
  process: ProcessId.questionnaire,
  title: 'Questionnaire Master',
  routes: { own: 'surveyQuesMss' },
  own: ({ SurveyStore }) => SurveyStore.questionnaireData,
  form: {
    Model: QuestionnaireDetails,
    fields,
    editVerb: 'Update',
    idIn: [],
    help: [],
    done: { add: Questionnaire.add, edit: Questionnaire.update },
  },
});
