import type { FieldDescriptor, PickerOption } from '../../components/common/forms/fields';
import { dashDate, toDay } from '../../core/dates';
import { choose, toOption } from '../../workflow/options';
import { type CellOf, cell } from '../../workflow/requests/cells';
import { choice, dayFrom2000, note, text } from '../../workflow/requests/formFields';
import type { Json } from '../../workflow/requests/rows';

/** A question of a property return. Its confirmation asks the same. */
export interface Question {
  /** The key by which the service takes the answer. */
  id: string;
  text: string;
  /** Questions without an answer of their own: the one to this question covers them. */
  above?: readonly string[];
  placeHolder?: string;
  isDay?: true;
  /** What may be chosen. The service counts the options from 0. */
  options?: readonly string[];
  /** The id of a text that a return asks for when "Others" is chosen, the last of the options. */
  comment?: string;
  /** The key by which the service gives the answer back, where it is another one. */
  storedAs?: string;
}

/** What a return and its confirmation have in common. */
export interface Property {
  /** Stands in the keys of what the service adds: `declare_movable_uniq_id`, `movable_master_id`. */
  name: 'movable' | 'immovable';
  type: 'Movable Property' | 'Immovable Property';
  /** Where the returns are kept. */
  returns: string;
  /** Where the confirmations are kept. */
  confirmations: string;
  questions: readonly Question[];
}

const optionsOf = ({ options = [] }: Question): PickerOption[] =>
  options.map((label, index) => toOption(label, String(index)));

/** A stored answer as its field holds it. */
export function storedAnswer(question: Question, record: Json): string | PickerOption[] {
  const answer = record[question.storedAs ?? question.id] ?? '';
  if (question.isDay) return toDay(answer);
  if (!question.options) return String(answer);
  const options = optionsOf(question);
  choose(options, answer);
  return options;
}

/** A free text of up to 500 characters: its box is one line high and grows. */
const freeText: typeof text = (...field) => ({
  ...text(...field),
  multiline: true,
  inputStyle: { minHeight: 48 },
});

/** The questions without an answer, then the field of the answer. `typed` makes the field of a free text. */
export function questionFields(question: Question, typed = freeText): FieldDescriptor[] {
  const { id, above = [], placeHolder = 'Enter Details' } = question;
  const answer = () => {
    if (question.isDay) return dayFrom2000(id, question.text);
    if (question.options) return { ...choice(id, question.text), data: optionsOf(question) };
    return typed(id, question.text, placeHolder);
  };
  return [...above.map((asked, index) => note(`${id}${index}`, asked)), answer()];
}

/** An answer as the manager reads it, under all that was asked. */
export function answerCell({ id, text, above = [], isDay, options, storedAs = id }: Question): CellOf {
  const read = (answer: string) => {
    if (isDay) return dashDate(answer);
    return (answer && options?.[Number(answer)]) || answer;
  };
  return cell([...above, text].join('\n'), ({ details }) => read(String(details?.[storedAs] ?? '')), '100%');
}
