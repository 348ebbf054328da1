import type { FieldList } from '../../../components/common/forms/fields';
import { ProcessId } from '../../../core/constants';
import { strings } from '../../../core/strings';
import { cell } from '../../../workflow/requests/cells';
import { note } from '../../../workflow/requests/formFields';
import { requestScreens } from '../../../workflow/requests/RequestScreens';
import { declarantCells, isUnconfirmed, lastCells } from '../cells';
import { declarationOf } from '../employee';
import { confirmedImmovable, declarations, immovableEmployee } from '../immovable';
import { answerCell, questionFields } from '../questions';
import { ImmovablePropertyConfirmationDetails } from './ImmovablePropertyConfirmationDetails';

const { Common, ImmovablePropertyConfirmation } = strings;

const fields = ({ store: { AuthStore } }: ImmovablePropertyConfirmationDetails): FieldList => [
  immovableEmployee(AuthStore, 'confirmation'),
  ...confirmedImmovable.questions.flatMap((question) => questionFields(question)),
  note('check1', declarationOf(AuthStore, declarations.first)),
  { ...note('check2', declarationOf(AuthStore, declarations.second)), section: 'OR' },
  { id: 'attachment', type: 'attachment', ErrorNotRequired: true },
];

export const [
  ImmovablePropertyConfirmationScreen,
  ImmovablePropertyConfirmationMssScreen,
  ImmovablePropertyConfirmationFormScreen,
] = requestScreens({
  workflow: 'immovablePropertyConfirmation',
  process: ProcessId.immovablePropertyConfirmation,
  // the title breaks by itself where it has to
  title: ImmovablePropertyConfirmation.title.replace('\n ', ''),
  routes: { own: 'immovablePropertyConfirmation', form: 'immovablePropertyConfirmationForm' },
  own: ({ PropertyStore }) => PropertyStore.immovablePropertyConfirmation,
  addsNone: true,
  waiting: ({ PropertyStore }) => PropertyStore.immovablePropertyConfirmationMss,
  card: {
    canAdd: isUnconfirmed,
    waiting: [
      cell(ImmovablePropertyConfirmation.requestType, 'movable_request_type'),
      ...declarantCells,
      ...confirmedImmovable.questions.map((question) =>
        // managers read the code of the source of finance, not its name
        answerCell(question.id === 'finance_source' ? { ...question, options: undefined } : question),
      ),
      ...lastCells(confirmedImmovable),
    ],
  },
  approval: { documents: true },
  form: {
    Model: ImmovablePropertyConfirmationDetails,
    fields,
    done: { add: Common.requestAdd, edit: Common.requestUpdate },
  },
});
