import type { AddFormRow, PickerOption } from '../../../components/common/forms/fields';
import { rowOf } from '../../../components/common/forms/rows';
import { asList, type Listed } from '../../../core/answers';
import { ProcessId } from '../../../core/constants';
import { slashDate, toDay } from '../../../core/dates';
import { ServiceEnum } from '../../../services/ServiceEnum';
import { choose, chooseAll, chosen } from '../../../workflow/options';
import { type FormMode, RequestModel } from '../../../workflow/requests/RequestModel';
import { questionFields } from './QuestionEntry';

interface Survey {
  survey_name?: string | null;
  survey_type_id?: string | number;
  office_type_id?: Listed<string | number>;
  category_id?: Listed<string | number>;
  requested_date?: string | null;
  start_date?: string | null;
  end_date?: string | null;
  remarks?: string | null;
  question?: Listed<StoredQuestion>;
}

interface StoredQuestion {
  question_id: string | number;
  question_uniq_id?: string;
  question?: string;
  answer_type?: string;
}

/** A survey: questions of the bank for the employees of some types of office and categories. */
export class SurveyDetails extends RequestModel<Survey> {
  protected readonly process = ProcessId.surveyCreation;
  protected override readonly explains = ['rule'] as const;
  survey_name = '';
  survey_type_id: PickerOption[] = [];
  office_type_id: PickerOption[] = [];
  category_id: PickerOption[] = [];
  req_date = this.presentDay;
  start_date = '';
  end_date = '';
  question1: AddFormRow[] = [];
  remarks = '';
  /** The questions on offer. */
  bank: PickerOption[] = [];

  override async getRequest() {
    const [surveyTypes, categories, officeTypes, bank] = await Promise.all([
      this.options(ServiceEnum.surveyType, 'survey_type'),
      this.options(ServiceEnum.categories, 'category_title'),
      this.options(ServiceEnum.officetype, 'office_type_name'),
      this.options(ServiceEnum.surveyQuestions, 'question'),
    ]);
    this.survey_type_id = surveyTypes;
    this.category_id = categories;
    this.office_type_id = officeTypes;
    this.bank = bank;
  }

  protected read() {
    return this.load<Survey>(`${ServiceEnum.surveyCreation}/${this.id}`);
  }

  protected fill(survey: Survey) {
    this.survey_name = survey.survey_name ?? '';
    choose(this.survey_type_id, survey.survey_type_id);
    chooseAll(this.office_type_id, survey.office_type_id);
    chooseAll(this.category_id, survey.category_id);
    this.req_date = toDay(survey.requested_date);
    this.start_date = toDay(survey.start_date);
    this.end_date = toDay(survey.end_date);
    this.question1 = asList(survey.question).map(storedRow);
    this.remarks = survey.remarks ?? '';
  }

  protected check() {
    return this.mandatory(
      this.survey_name,
      chosen(this.survey_type_id),
      chosen(this.office_type_id),
      chosen(this.category_id),
      this.start_date,
      this.end_date,
      this.question1,
      this.remarks,
    );
  }

  protected async send(mode: FormMode) {
    const body = {
      survey_name: this.survey_name,
      survey_type_id: chosen(this.survey_type_id)?.value,
      office_type_id: allChosen(this.office_type_id),
      // the form does not ask for these
      office_id: ['1'],
      category_id: allChosen(this.category_id),
      division_id: ['1'],
      designation_id: ['1'],
      start_date: slashDate(this.start_date),
      end_date: slashDate(this.end_date),
      remarks: this.remarks,
      question: this.question1.map((row, id) => this.sentQuestion(row, id)),
    };
    if (mode === 'add') return this.call('post', ServiceEnum.surveyCreation, body);
    return this.call('put', `${ServiceEnum.surveyCreation}/${this.id}`, body);
  }

  private sentQuestion({ question_id }: AddFormRow, id: number) {
    const { value, question_uniq_id } = Object(question_id);
    const known = this.bank.find((question) => String(question.value) === String(value));
    return {
      id,
      question_uniq_id: known?.question_uniq_id ?? question_uniq_id,
      question_id: String(value),
    };
  }
}

const allChosen = (options: readonly PickerOption[]) =>
  options.filter(({ selected }) => selected).map(({ value }) => value);

/** A stored question keeps its id that people see: it may no longer be on offer. */
const storedRow = ({ question_id, question, answer_type, question_uniq_id }: StoredQuestion): AddFormRow =>
  rowOf(questionFields, {
    question_id: { value: question_id, label: question, question_uniq_id },
    answer: answer_type,
  });
