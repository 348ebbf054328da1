/*
 * Serves the survey part of the demo: a bank of questions, surveys that point into that bank, and
 * the answers employees give. A survey is submitted through the shared request workflow and
 * approved at once in the name of whoever holds it. Employees then find it through their type of
 * office and may answer it once, until its end date has passed. Bank, surveys and participations
 * are built in that order, because each one reads the one before it while it is being built, and a
 * reset follows the same order.
 */
import { ProcessId, StatusId } from '../../../app/core/constants';
import { ServiceEnum } from '../../../app/services/ServiceEnum';
import { type Fields, ok, refuse, refuseField, type Service } from '../../answers';
import { dashedDate, isoDate, slashedDate } from '../../dates';
import { type Checked, expect, type Stored } from '../../expect';
import { holderOf, type Job, newId, statusName } from '../../jobs';
import { type Employee, entry, findEmployee, officeTypes, people, signIns } from '../../people';
import { day, kept } from '../../state';
import { defineRequests } from '../../workflow';

/**
 * The ids are the values that the forms below accept as survey_type_id, so a new type also has to
 * be added to both of those lists.
 */
const surveyTypes = [
  { id: 1, survey_type: 'Employee Satisfaction' },
  { id: 2, survey_type: 'Training Needs' },
];

const answerTypes = [
  { id: 1, answer_type: 'Free text' },
  { id: 2, answer_type: 'Multiple choice' },
];

/**
 * The form that expect checks a question against. The two lists of ids have to match surveyTypes
 * and answerTypes, since named looks the ids up there.
 */
const question = {
  survey_type_id: [1, 2],
  answer_type_id: [1, 2],
  question: 'text',
  is_active: ['1'],
  options: [
    {
      id: 'number',
      value: 'text',
      name: ['Option*'],
      require: 'any',
      sequence_number: 'number',
      option_name: 'text',
      is_active_in: ['1'],
    },
  ],
  document_name: 'text?',
  document_path: 'text?',
  document_server_name: 'text?',
} as const;

/**
 * The options are loosened to Fields because the sample questions carry option_value, where the
 * checked form has option_name.
 */
interface Question extends Omit<Checked<typeof question>, 'options'> {
  options: Fields[];
  id: number;
  effective_date: string;
}

/**
 * An empty document name stays empty as a path too: '' gives '', while 'menu.pdf' gives
 * 'samples/menu.pdf'.
 */
const free = (id: number, text: string, document = ''): Question => ({
  id,
  survey_type_id: 1,
  answer_type_id: 1,
  question: text,
  is_active: '1',
  options: [],
  document_name: document,
  document_path: document && `samples/${document}`,
  document_server_name: '',
  effective_date: day(-90),
});

/** A question from before the app, whose options have other keys. */
const choice = (id: number, text: string, options: string[]): Question => ({
  ...free(id, text),
  answer_type_id: 2,
  options: options.map((option, index) => ({ id: index + 1, option_value: option })),
});

/**
 * Has to stand above the surveys, whose samples read bank.now as soon as the module loads.
 */
const bank = kept(() => [
  free(1, 'What would make your work easier?'),
  free(2, 'How do you find the new canteen menu?', 'menu.pdf'),
  free(3, 'Which training would you like to attend?'),
  choice(4, 'How do you come to work?', ['By train', 'By bus', 'On foot']),
]);

/**
 * The id may come from a path as text, so '3' finds question 3. Text that is no number becomes
 * NaN, which equals no id and ends in the 404.
 */
const questionWith = (id: unknown) =>
  bank.now.find((one) => one.id === Number(id)) ?? refuse(404, 'No such question');

/**
 * Adds what the screens show beside the ids: question 3 gets QN-3 and the names of its two types.
 */
const named = (one: Question) => ({
  ...one,
  question_uniq_id: `QN-${one.id}`,
  survey_type: entry(surveyTypes, Number(one.survey_type_id)).survey_type,
  answer_type: entry(answerTypes, Number(one.answer_type_id)).answer_type,
});

/**
 * An empty list of options passes the form, because free text needs none. For multiple choice
 * (answer type 2) it is refused here.
 */
function readQuestion(body: Fields) {
  const read = expect(body, question);
  if (Number(read.answer_type_id) === 2 && !read.options.length)
    refuseField('options', 'required', 'Name the options to choose from.');
  return read;
}

/**
 * In a question row, question_id is the id in the bank. The id beside it is the row's own, which
 * the samples fill with the position.
 */
const survey = {
  survey_name: 'text',
  survey_type_id: [1, 2],
  office_type_id: 'list',
  office_id: 'list',
  category_id: 'list',
  division_id: 'list',
  designation_id: 'list',
  start_date: 'DD/MM/YYYY',
  end_date: 'DD/MM/YYYY',
  remarks: 'text',
  question: [{ id: 'number', question_uniq_id: 'text', question_id: 'number' }],
} as const;

type Survey = Stored<typeof survey>;

/**
 * The offsets count days from today, so -30 and 30 give a survey that is running now. The dates
 * are written with slashes, as the form sends them, so that samples and submitted surveys can be
 * read by the same code. The first row of questions becomes id 0, QN-1, question_id 1.
 */
const sample = (name: string, from: number, to: number): Survey => ({
  survey_name: name,
  survey_type_id: 1,
  office_type_id: [1, 2, 3],
  category_id: [1],
  start_date: slashedDate(day(from)),
  end_date: slashedDate(day(to)),
  remarks: 'For all employees',
  question: bank.now.slice(0, 2).map(({ id }, position) => ({
    id: position,
    question_uniq_id: `QN-${id}`,
    question_id: id,
  })),
});

const madeBy = { by: signIns.manager.id, passed: Number.POSITIVE_INFINITY };

/** The category of all employees here. */
const GENERAL = 1;

/** Nobody decides on a survey in the app: each is approved as soon as it is there. */
const surveys = defineRequests<Survey>({
  process: ProcessId.surveyCreation,
  name: 'Survey',
  prefix: 'SV',
  route: ['APPROVE'],
  changeableIn: [StatusId.approved],
  samples: [
    sample('Canteen and breaks', -70, -40),
    sample('Working from home', -30, 30),
    sample('Your new office', -5, 60),
  ],
  lives: [
    { ...madeBy, age: 75 },
    { ...madeBy, age: 32 },
    { ...madeBy, age: 8 },
  ],
});

/**
 * The decision is made as the employee whose turn it is, so it passes the workflow like any other
 * approval. The route has a single step, so one decision is enough. A job that nobody holds is
 * left as it is.
 */
function approve(job: Job<Survey>): void {
  const manager = holderOf(job)?.employee;
  if (manager) surveys.decide(job.id, manager, 'approve', { comments: 'Approved' });
}

/**
 * Turns the stored dates into ISO form. The list for participants spreads this row and then
 * replaces the dates and the access.
 */
const surveyRow = (job: Job<Survey>) => ({
  id: job.id,
  sort_id: job.id,
  survey_uniq_id: job.uniqueId,
  survey_name: job.data.survey_name,
  survey_type: entry(surveyTypes, Number(job.data.survey_type_id)).survey_type,
  start_date: isoDate(job.data.start_date),
  end_date: isoDate(job.data.end_date),
  status: statusName(job),
  access: 'VIEW',
});

/**
 * Questions are read from the bank on each call, so a change to a question shows in surveys that
 * already use it. A row whose question_id is not in the bank refuses the whole call with 404.
 */
const questionsOf = ({ data: { question: rows = [] } }: Job<Survey>) =>
  rows.map(({ question_id }) => {
    // The bank's id moves to question_id, and the row goes out without an id of its own.
    const { id, ...one } = named(questionWith(question_id));
    return { ...one, question_id: id };
  });

/**
 * The order of the spreads matters: surveyRow comes after the stored data, so its ISO dates
 * replace the slashed ones. The ids of office types may be text or numbers, hence Number for the
 * comparison and String for the answer.
 */
const surveyRecord = (job: Job<Survey>) => ({
  ...job.data,
  ...surveyRow(job),
  requested_date: job.date,
  office_name: 'All',
  office_type_name: officeTypes
    .filter(({ id }) => job.data.office_type_id?.map(Number).includes(id))
    .map(({ name }) => name)
    .join(', '),
  office_type_id: job.data.office_type_id?.map(String),
  category_id: job.data.category_id?.map(String),
  division_name: 'All',
  designation_name: 'All',
  question: questionsOf(job),
});

/**
 * The texts stand in the order of the survey's questions; asked pairs the two by position.
 */
interface Participation {
  survey: number;
  employee: string;
  texts: string[];
}

/**
 * Lets the sample employee start with one survey already answered: the manager's second, with one
 * text for each of its two questions. Without such a survey the list starts empty.
 */
const participations = kept((): Participation[] => {
  const manager = findEmployee(signIns.manager.id);
  const survey = manager && surveys.of(manager)[1];
  const texts = ['Fewer meetings before noon', 'Good, but it closes too early'];
  return survey ? [{ survey: survey.id, employee: signIns.employee.id, texts }] : [];
});

/**
 * Gives undefined for an employee who has not taken part, which accessOf takes as not answered
 * yet.
 */
const answersTo = (survey: Job, employee: Employee) =>
  participations.now.find((one) => one.survey === survey.id && one.employee === employee.id)?.texts;

/** The surveys for the employees of this one's type of office. */
const addressedTo = ({ office }: Employee) =>
  people.now
    .flatMap((maker) => surveys.of(maker))
    .filter(({ data }) => data.office_type_id?.map(Number).includes(office.type))
    .filter(({ data }) => data.category_id?.map(Number).includes(GENERAL));

/**
 * Having answered comes first, so one's own answers can still be viewed after the end. ISO dates
 * sort as text: an end of 2026-03-09 is before 2026-03-10 and closed, while a survey that ends
 * today is still open.
 */
function accessOf(survey: Job<Survey>, employee: Employee): string {
  if (answersTo(survey, employee)) return 'View';
  return isoDate(survey.data.end_date) < day() ? 'Closed' : 'Open';
}

/**
 * A survey meant for other types of office gets the same 404 as one that does not exist.
 */
const addressed = (id: unknown, employee: Employee) =>
  addressedTo(employee).find((survey) => survey.id === Number(id)) ?? refuse(404, 'No such survey');

/**
 * Without texts the rows have no answer key at all, so the same shape serves the blank form and
 * the answered one.
 */
const asked = (survey: Job<Survey>, texts: string[] = []) => ({
  question_details: questionsOf(survey).map((one, position) => ({
    question_id: one.question_id,
    question: one.question,
    question_doc_name: one.document_name,
    question_doc_path: one.document_path,
    ...(texts.length > 0 && { answer: texts[position] }),
  })),
});

export const service: Service = {
  routes: {
    [`GET ${ServiceEnum.surveyType}`]: () => ok(surveyTypes),
    [`GET ${ServiceEnum.surveyAnswerType}`]: () => ok(answerTypes),
    // New questions are pushed to the end, so reversing puts them first. The map has made a new
    // array, so the bank keeps its order.
    [`GET ${ServiceEnum.questionnaireList}`]: () => ok(bank.now.map(named).reverse()),
    [`GET ${ServiceEnum.surveyQuestions}`]: () => ok(bank.now.map(named)),
    [`GET ${ServiceEnum.surveyQuestion}/:id`]: ({ params }) => ok(questionWith(params.id)),
    [`POST ${ServiceEnum.surveyQuestion}`]: ({ body }) => {
      // The id and the date come after the spread, so nothing in the body can set them.
      bank.now.push({ ...readQuestion(body), id: newId(), effective_date: day() });
      return ok();
    },
    [`PUT ${ServiceEnum.surveyQuestion}/:id`]: ({ params, body }) => {
      // Changes the question in place. Its id and effective_date are not in the form and so stay,
      // and an unknown id is refused before the body is read.
      Object.assign(questionWith(params.id), readQuestion(body));
      return ok();
    },

    [`GET ${ServiceEnum.surveyCreation}`]: ({ employee }) =>
      ok({ data: [...surveys.of(employee), ...surveys.forManager(employee)].map(surveyRow) }),
    [`GET ${ServiceEnum.surveyCreation}/:id`]: ({ employee, params }) =>
      ok(surveyRecord(surveys.open(params.id, employee))),
    [`POST ${ServiceEnum.surveyCreation}`]: ({ employee, body }) => {
      approve(surveys.submit(employee, expect(body, survey)));
      return ok();
    },
    [`PUT ${ServiceEnum.surveyCreation}/:id`]: ({ employee, params, body }) => {
      // An approved survey may be changed because changeableIn names that status. The change needs
      // a decision again, which approve gives at once.
      approve(surveys.resubmit(params.id, employee, expect(body, survey)));
      return ok();
    },

    [`GET ${ServiceEnum.surveyParticipate}`]: ({ employee }) =>
      ok(
        addressedTo(employee).map((job) => ({
          ...surveyRow(job),
          start_date: dashedDate(job.data.start_date),
          end_date: dashedDate(job.data.end_date),
          access: accessOf(job, employee),
        })),
      ),
    [`GET ${ServiceEnum.surveyAddView}/:id`]: ({ employee, params }) =>
      ok(asked(addressed(params.id, employee))),
    [`GET ${ServiceEnum.addSurvey}/:id`]: ({ employee, params }) => {
      const job = addressed(params.id, employee);
      return ok(asked(job, answersTo(job, employee)));
    },
    [`POST ${ServiceEnum.addSurvey}`]: ({ employee, body }) => {
      const { id, answers } = expect(body, {
        id: 'number',
        answers: [{ question_id: 'number', text: 'text', option: [1] }],
      });
      const job = addressed(id, employee);
      // Refuses with 409 both a survey that is over and a second set of answers from the same
      // employee.
      if (accessOf(job, employee) !== 'Open') refuse(409, 'This survey takes no answers from you');
      // Only the number of answers is compared; a survey of two questions takes exactly two.
      if (answers.length !== questionsOf(job).length) refuse(422, 'Answer all questions');
      participations.now.push({
        survey: job.id,
        employee: employee.id,
        texts: answers.map(({ text }) => text),
      });
      return ok(undefined, 'Thank you for taking part');
    },
  },
};
