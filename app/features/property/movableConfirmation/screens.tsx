import type { FieldList } from '../../../components/common/forms/fields';
import { ProcessId } from '../../../core/constants';
import { strings } from '../../../core/strings';
import { longText, note } from '../../../workflow/requests/formFields';
import { requestScreens } from '../../../workflow/requests/RequestScreens';
import { declarantCells, isUnconfirmed, lastCells } from '../cells';
import { declarationOf } from '../employee';
import { movable, movableEmployee, movableNotes } from '../movable';
import { answerCell, questionFields } from '../questions';
import { MovablePropertyConfirmationDetails } from './MovablePropertyConfirmationDetails';

const { Common, MovablePropertyConfirmation } = strings;
const texts = strings.Property.Movable;

/** All answers are marked as mandatory but the one whose star stands in the question above it. */
const typed = (id: string, question: string, placeHolder: string) =>
  longText(id, question === texts.otherSources ? question : `${question} *`, placeHolder, 2500);

const fields = ({ store: { AuthStore } }: MovablePropertyConfirmationDetails): FieldList => [
  movableEmployee(AuthStore),
  ...movable.questions.flatMap((question) => questionFields(question, typed)),
  ...movableNotes,
  note('check1', declarationOf(AuthStore, texts.check1)),
  note('check2', declarationOf(AuthStore, texts.check2)),
  { id: 'attachment', type: 'attachment' },
];

export const [
  MovablePropertyConfirmationScreen,
  MovablePropertyConfirmationMssScreen,
  MovablePropertyConfirmationFormScreen,
] = requestScreens({
  workflow: 'movablePropertyConfirmation',
  process: ProcessId.movablePropertyConfirmation,
  title: MovablePropertyConfirmation.title,
  routes: { own: 'movablePropertyConfirmation', form: 'movablePropertyConfirmationForm' },
  own: ({ PropertyStore }) => PropertyStore.movablePropertyConfirmation,
  addsNone: true,
  waiting: ({ PropertyStore }) => PropertyStore.movablePropertyConfirmationMss,
  card: {
    canAdd: isUnconfirmed,
    waiting: [...declarantCells, ...movable.questions.map(answerCell), ...lastCells(movable)],
  },
  approval: { documents: true },
  form: {
    Model: MovablePropertyConfirmationDetails,
    fields,
    done: { add: Common.requestAdd, edit: Common.requestUpdate },
  },
});
