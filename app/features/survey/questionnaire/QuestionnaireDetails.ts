import type {
  AddFormRow,
  FieldList,
  PickerOption,
  RadioOption,
} from '../../../components/common/forms/fields';
import { plainRows, rowOf } from '../../../components/common/forms/rows';
import { asList, isRecord, type Listed } from '../../../core/answers';
import { ProcessId } from '../../../core/constants';
import { ACTIVE_HOST, ServiceEnum } from '../../../services/ServiceEnum';
import { choose, chosen } from '../../../workflow/options';
import { numeric, text } from '../../../workflow/requests/formFields';
import {
  type Attached,
  type FormMode,
  RequestModel,
  storedDocument,
} from '../../../workflow/requests/RequestModel';

interface Question {
  survey_type_id?: string | number;
  answer_type_id?: string | number;
  question?: string | null;
  options?: Listed<unknown>;
  effective_date?: string | null;
  document_name?: string | null;
  document_path?: string | null;
}

/** The type of answer that is chosen among options. */
const CHOICE = '2';

/** One option that an answer may choose. */
export const optionFields = [
  { ...numeric('sequence_number', 'S. No. *', 'Enter Details'), name: 'S. No. *' },
  { ...text('option_name', 'Option *', 'Enter Details'), name: 'Option*' },
] satisfies FieldList;

/** A question of the bank from which surveys are made. */
export class QuestionnaireDetails extends RequestModel<Question> {
  protected readonly process = ProcessId.questionnaire;
  protected override readonly explains = ['rule'] as const;
  survey_type_id: PickerOption[] = [];
  question = '';
  answer_type_id: PickerOption[] = [];
  /** The options of a question whose answer is chosen among some. */
  choices: AddFormRow[] = [];
  effective_date = this.presentDay;
  is_active: RadioOption[] = [{ name: 'Active', value: '1', selected: true }];
  attachment: Attached | undefined = undefined;

  get isChoice(): boolean {
    return String(chosen(this.answer_type_id)?.value) === CHOICE;
  }

  override async getRequest() {
    const [surveyTypes, answerTypes] = await Promise.all([
      this.options(ServiceEnum.surveyType, 'survey_type'),
      this.options(ServiceEnum.surveyAnswerType, 'answer_type'),
    ]);
    this.survey_type_id = surveyTypes;
    this.answer_type_id = answerTypes;
  }

  protected read() {
    return this.load<Question>(`${ServiceEnum.surveyQuestion}/${this.id}`);
  }

  protected fill(stored: Question) {
    choose(this.survey_type_id, stored.survey_type_id);
    choose(this.answer_type_id, stored.answer_type_id);
    this.question = stored.question ?? '';
    // some come under other keys, and cannot be sent back
    this.choices = asList(stored.options)
      .filter(isRecord)
      .filter(({ option_name }) => option_name)
      .map((option) => rowOf(optionFields, option));
    this.effective_date = stored.effective_date ?? '';
    this.attachment = storedDocument(stored.document_path, stored.document_name);
  }

  protected check() {
    return this.mandatory(
      chosen(this.survey_type_id),
      chosen(this.answer_type_id),
      this.question,
      !this.isChoice || this.choices,
    );
  }

  protected async send(mode: FormMode) {
    const body = {
      survey_type_id: chosen(this.survey_type_id)?.value,
      answer_type_id: chosen(this.answer_type_id)?.value,
      question: this.question,
      is_active: '1',
      options: this.isChoice ? plainRows(this.choices).map(sentOption) : [],
    };
    const document = await this.documentKeys(this.attachment, 'filename');
    if (mode === 'add') return this.call('post', ServiceEnum.surveyQuestion, { ...body, ...document });
    const none = { document_name: '', document_path: '', document_server_name: ACTIVE_HOST };
    return this.call('put', `${ServiceEnum.surveyQuestion}/${this.id}`, { ...body, ...none, ...document });
  }
}

const sentOption = ({ sequence_number, option_name }: Record<string, string>, position: number) => ({
  id: String(position),
  value: option_name,
  name: 'Option*',
  require: true,
  sequence_number,
  option_name,
  is_active_in: '1',
});
