import type { FieldList, PickerOption } from '../../../components/common/forms/fields';
import { observeFields } from '../../../core/observeFields';
import { strings } from '../../../core/strings';
import { chosen } from '../../../workflow/options';
import { choice, locked, text } from '../../../workflow/requests/formFields';

const { questionnaire, answerType } = strings.Survey.SurveyCreation;

/** The fields of one question of a survey. */
export const questionFields = [
  choice('question_id', questionnaire),
  { ...locked(text('answer', answerType, answerType)), require: false },
] satisfies FieldList;

/** The question that is being chosen in the dialog of the form. */
export class QuestionEntry {
  question_id: PickerOption[];

  constructor(bank: readonly PickerOption[]) {
    // copies, for the choice of one row is no business of the next
    this.question_id = bank.map((question) => ({ ...question }));
    observeFields(this);
  }

  get answer(): string {
    return String(chosen(this.question_id)?.answer_type ?? '');
  }
}
