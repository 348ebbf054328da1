import type { FieldList } from '../../../components/common/forms/fields';
import { ProcessId } from '../../../core/constants';
import { dateFormat } from '../../../core/dates';
import type { ScreenProps } from '../../../core/navigation';
import { useStores } from '../../../core/stores';
import { strings } from '../../../core/strings';
import { type CellOf, cell, rowCell, statusCell } from '../../../workflow/requests/cells';
import { choice, date, locked, longText, text } from '../../../workflow/requests/formFields';
import type { CardProps } from '../../../workflow/requests/RequestCard';
import { formScreen, ListScreen } from '../../../workflow/requests/RequestScreens';
import { SurveyCard } from '../SurveyCard';
import { QuestionEntry, questionFields } from './QuestionEntry';
import { SurveyDetails } from './SurveyDetails';

const { Questionnaire, SurveyCreation } = strings.Survey;

const cells: CellOf[] = [
  rowCell('Name of Survey', 'survey_name'),
  rowCell('Type of survey', 'survey_type'),
  cell('Office', 'office_name'),
  cell('Office Type', 'office_type_name'),
  cell('Division', 'division_name'),
  cell('Designation', 'designation_name'),
  cell('Initiator Remarks', 'remarks'),
  cell('Survey Start Date', ({ raw }) => dateFormat(raw.start_date)),
  cell('Survey End Date', ({ raw }) => dateFormat(raw.end_date)),
  statusCell,
];

const drawCard = (card: CardProps) => (
  <SurveyCard {...card} subject="survey_name" cells={cells} form="surveyForm" />
);

export const SurveyCreationScreen = (screen: ScreenProps) => (
  <ListScreen
    {...screen}
    side="Mss"
    title={SurveyCreation.title}
    list={useStores().SurveyStore.surveyCreation}
    form="surveyForm"
    drawCard={drawCard}
  />
);

const anyDay = (id: string, name: string) => date(id, name, '1950-01-01', '2050-01-01');

const fields = (survey: SurveyDetails): FieldList => [
  text('survey_name', SurveyCreation.nameSurvey, SurveyCreation.nameSurvey),
  choice('survey_type_id', Questionnaire.typeSurvey),
  { ...choice('office_type_id', SurveyCreation.officeType), multiSelect: true },
  { ...choice('category_id', SurveyCreation.category), multiSelect: true },
  locked(anyDay('req_date', SurveyCreation.requestedDate)),
  anyDay('start_date', SurveyCreation.surveyStartDate),
  anyDay('end_date', SurveyCreation.surveyEndDate),
  {
    id: 'question1',
    type: 'addForm',
    title: SurveyCreation.questionnaire,
    require: true,
    entry: () => new QuestionEntry(survey.bank),
    form: questionFields,
  },
  longText('remarks', SurveyCreation.initiatorRemarks, 'Initiator Remarks', 500),
];

export const SurveyCreationFormScreen = formScreen({
  process: ProcessId.surveyCreation,
  title: SurveyCreation.title,
  routes: { own: 'survey' },
  own: ({ SurveyStore }) => SurveyStore.surveyCreation,
  form: {
    Model: SurveyDetails,
    fields,
    editVerb: 'Update',
    idIn: [],
    help: [],
    done: { add: SurveyCreation.add, edit: SurveyCreation.update },
  },
});
