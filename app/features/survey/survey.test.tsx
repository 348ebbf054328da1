import { act, fireEvent, screen } from '@testing-library/react-native';
import { press } from '../../components/common/forms/fieldTesting';
import { rowOf } from '../../components/common/forms/rows';
import * as Utils from '../../core/Utils';
import { NetworkOps } from '../../services/NetworkOps';
import { choose, chooseAll } from '../../workflow/options';
import { draw, navigation, ownRequest, stores } from '../../workflow/workflowTesting';
import { QuestionEntry, questionFields } from './creation/QuestionEntry';
import { SurveyDetails } from './creation/SurveyDetails';
import { SurveyParticipateFormScreen } from './participation/SurveyParticipateFormScreen';
import { SurveyParticipateScreen } from './participation/SurveyParticipateScreen';
import { optionFields, QuestionnaireDetails } from './questionnaire/QuestionnaireDetails';

const option = (sequence_number: string, option_name: string) => ({ sequence_number, option_name });
const question = { id: 45, survey_type_id: 1, answer_type_id: '2', question: 'Which day?' };
const bank = [
  { id: 7, question: 'Which day?', answer_type: 'Multiple choice', question_uniq_id: 'QN-7' },
  { id: 8, question: 'Why?', answer_type: 'Free text', question_uniq_id: 'QN-8' },
];
const survey = {
  survey_name: 'Training',
  survey_type_id: 1,
  office_type_id: ['1', '3'],
  category_id: ['1'],
  start_date: '2027-03-05',
  end_date: '2027-02-01',
  remarks: 'For planning',
  question: [{ question_id: 6, question: 'Withdrawn?', answer_type: 'Free text', question_uniq_id: 'QN-6' }],
};
const asked = { question_id: 7, question: 'Which day?' };

const post = jest.spyOn(NetworkOps, 'post').mockResolvedValue({ status: 200 });
const put = jest.spyOn(NetworkOps, 'put').mockResolvedValue({ status: 200 });

const answerWith = (own: Record<string, unknown>) => {
  const answers: Record<string, unknown> = {
    'survey-type': [{ id: 1, survey_type: 'Training' }],
    'answer-type': [
      { id: 1, answer_type: 'Free text' },
      { id: 2, answer_type: 'Multiple choice' },
    ],
    'survey-questions': bank,
    categories: [{ id: 1, category_title: 'General' }],
    'get-all-office-types': [1, 2, 3].map((id) => ({ id, office_type_name: `Office ${id}` })),
    ...own,
  };
  jest.spyOn(NetworkOps, 'get').mockImplementation(async (path) => ({
    status: 200,
    data: answers[path.replace(/\?.*/, '').split('/').pop() ?? ''],
  }));
};

test('a stored question keeps its options, which only a choice among them sends', async () => {
  answerWith({ 45: { ...question, options: [option('1', 'Monday')] } });
  const details = new QuestionnaireDetails(stores);
  await details.open('edit', ownRequest(45));
  details.choices.push(rowOf(optionFields, option('2', 'Friday')));
  await details.save('edit');
  const sent = (id: string, number: string, name: string) => ({
    id,
    value: name,
    name: 'Option*',
    require: true,
    ...option(number, name),
    is_active_in: '1',
  });
  expect(put.mock.lastCall?.slice(0, 2)).toEqual([
    'api-er/er/v1/question/45',
    {
      survey_type_id: 1,
      answer_type_id: 2,
      question: 'Which day?',
      is_active: '1',
      options: [sent('0', '1', 'Monday'), sent('1', '2', 'Friday')],
      document_name: '',
      document_path: '',
      document_server_name: expect.any(String),
    },
  ]);

  choose(details.answer_type_id, 1);
  await details.save('add');
  expect(post.mock.lastCall?.[1]).toEqual({
    survey_type_id: 1,
    answer_type_id: 1,
    question: 'Which day?',
    is_active: '1',
    options: [],
  });
});

test('options that come under other keys are asked for again', async () => {
  answerWith({ 45: { ...question, options: [{ id: 1, option: 'Monday' }, 'Friday'] } });
  const details = new QuestionnaireDetails(stores);
  await details.open('edit', ownRequest(45));
  expect(await details.save('edit')).toEqual({ status: false, message: 'Please fill Mandatory fields' });
});

test('surveys are searched for from the first letter on', async () => {
  const surveys = ['Canteen', 'Training'].map((survey_name, id) => ({ id, survey_name, access: 'Open' }));
  answerWith({ 'employee-survey': surveys });
  await draw(
    <SurveyParticipateScreen navigation={navigation} route={{ name: 'surveyParticipate', params: {} }} />,
  );
  fireEvent.changeText(screen.getByLabelText('Search survey by name'), 'c');
  expect(screen.getByText('Canteen')).toBeTruthy();
  expect(screen.queryByText('Training')).toBeNull();
});

test('a survey numbers its questions anew, also one that is no longer on offer', async () => {
  answerWith({ 45: survey });
  const details = new SurveyDetails(stores);
  await details.open('edit', ownRequest(45));
  const entry = new QuestionEntry(details.bank);
  choose(entry.question_id, 8);
  expect(entry.answer).toBe('Free text');
  details.question1.push(rowOf(questionFields, entry));
  expect(await details.save('edit')).toEqual({ status: true });
  expect(put.mock.lastCall?.slice(0, 2)).toEqual([
    'api-er/er/v1/survey/45',
    {
      ...survey,
      office_type_id: [1, 3],
      office_id: ['1'],
      category_id: [1],
      division_id: ['1'],
      designation_id: ['1'],
      start_date: '05/03/2027',
      end_date: '01/02/2027',
      question: [
        { id: 0, question_uniq_id: 'QN-6', question_id: '6' },
        { id: 1, question_uniq_id: 'QN-8', question_id: '8' },
      ],
    },
  ]);

  chooseAll(details.office_type_id, []);
  expect(await details.save('edit')).toEqual({ status: false, message: 'Please fill Mandatory fields' });
});

test('answers are sent once all are there, and stay when they are refused; without questions there is nothing to send', async () => {
  const params = { type: 'edit', id: 45 } as const;
  const open = () =>
    draw(
      <SurveyParticipateFormScreen
        navigation={navigation}
        route={{ name: 'surveyParticipateForm', params }}
      />,
    );
  const toast = jest.spyOn(Utils, 'showToast').mockImplementation();
  post.mockClear().mockResolvedValueOnce({ status: 409, data: { reason: 'Closed' } });
  answerWith({ 45: { question_details: [asked] } });
  await open();
  await act(async () => press('Submit'));
  expect(screen.getByText('Please enter Enter Details')).toBeTruthy();
  expect(post).not.toHaveBeenCalled();

  fireEvent.changeText(screen.getByLabelText('Which day?'), 'Friday');
  await act(async () => press('Submit'));
  expect(post.mock.lastCall?.slice(0, 2)).toEqual([
    'api-er/er/v1/survey-part',
    { id: 45, answers: [{ question_id: 7, text: 'Friday', option: 1 }] },
  ]);
  expect(toast.mock.lastCall).toEqual(['Something went wrong.']);
  expect(screen.getByDisplayValue('Friday')).toBeTruthy();

  answerWith({ 45: { question_details: [] } });
  await open();
  expect(screen.queryByText('Submit')).toBeNull();
});
