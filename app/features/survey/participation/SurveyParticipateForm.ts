import {
  asList,
  doneText,
  isSuccess,
  type Listed,
  type StoreResult,
  UNANSWERED,
} from '../../../core/answers';
import type { Id } from '../../../core/EmployeeRecord';
import { observeFields } from '../../../core/observeFields';
import { strings } from '../../../core/strings';
import type { RootStore } from '../../../RootStore';
import { ServiceEnum } from '../../../services/ServiceEnum';
import { ProtoTypeModel } from '../../../workflow/ProtoTypeModel';

interface Question {
  question_id: Id;
  question?: string | null;
  question_doc_name?: string | null;
  question_doc_path?: string | null;
  answer?: string | null;
}

/** A survey with the answers of the signed-in employee. */
export class SurveyParticipateForm extends ProtoTypeModel {
  readonly id: Id;
  questions: Question[] = [];
  /** By the ids of their fields. */
  answers: Record<string, string> = {};

  constructor(store: RootStore, id: Id) {
    super(store);
    this.id = id;
    observeFields(this);
  }

  get isAnswered(): boolean {
    return this.questions.every((_, position) => this.answers[answerId(position)]);
  }

  /** Reads the questions, with the answers if they have been given. */
  async open(isView: boolean): Promise<this | undefined> {
    const service = isView ? ServiceEnum.addSurvey : ServiceEnum.surveyAddView;
    const path = `${service}/${this.id}`;
    const answer = await this.store.GlobalStore.call<{ question_details?: Listed<Question> }>('get', path);
    if (!isSuccess(answer)) return undefined;
    this.questions = asList(answer.data?.question_details);
    this.answers = Object.fromEntries(
      this.questions.map((question, position) => [answerId(position), question.answer ?? '']),
    );
    return this;
  }

  async save(): Promise<StoreResult<{ message?: string }>> {
    const { status, message } = await this.store.GlobalStore.call('post', ServiceEnum.addSurvey, {
      id: this.id,
      answers: this.questions.map(({ question_id }, position) => ({
        question_id,
        text: this.answers[answerId(position)],
        option: 1,
      })),
    });
    if (isSuccess({ status })) return { status: true, message: doneText({ status, message }) };
    return { status: false, message: status === 0 ? UNANSWERED : strings.Common.somethingWentWrong };
  }
}

/** The id of the field for the answer to a question. */
export const answerId = (position: number) => `question${position + 1}`;
