import type { FieldDescriptor, FieldList } from '../../../components/common/forms/fields';
import { ProcessId } from '../../../core/constants';
import { strings } from '../../../core/strings';
import { declaration, note } from '../../../workflow/requests/formFields';
import type { FormMode } from '../../../workflow/requests/RequestModel';
import { requestScreens } from '../../../workflow/requests/RequestScreens';
import { returnCard } from '../cells';
import { declarationOf } from '../employee';
import { declarations, immovable, immovableEmployee } from '../immovable';
import { questionFields } from '../questions';
import { ImmovableReturn } from './ImmovableReturn';

const { title, successfullyImmovablePropertyAdded: done } = strings.Property.IMMovable;

const others = (id = ''): FieldDescriptor => ({ id, type: 'input', placeHolder: 'Others', require: true });

const fields = (request: ImmovableReturn, mode: FormMode): FieldList => {
  const { AuthStore } = request.store;
  return [
    immovableEmployee(AuthStore, 'return'),
    ...immovable.questions.flatMap((question) => [
      ...questionFields(question),
      request.isOther(question) && others(question.comment),
    ]),
    mode !== 'view' && {
      ...declaration('declare_1', declarationOf(AuthStore, declarations.first)),
      section: 'DECLARATION',
    },
    mode !== 'view' && {
      ...note('declaration_1', declarationOf(AuthStore, declarations.second)),
      section: 'OR',
    },
    { id: 'attachment', type: 'attachment', size: 20, ErrorNotRequired: true },
  ];
};

export const [ImmovablePropertyScreen, ImmovablePropertyMssScreen, ImmovablePropertyFormScreen] =
  requestScreens({
    workflow: 'immovable',
    process: ProcessId.immovableProperty,
    title,
    routes: { own: 'immovableProperty', form: 'ImmovableForm' },
    own: ({ PropertyStore }) => PropertyStore.immovableProperty,
    waiting: ({ PropertyStore }) => PropertyStore.mssImmovable,
    card: returnCard(immovable),
    approval: {},
    form: {
      Model: ImmovableReturn,
      fields,
      title: 'Immovable Property',
      idIn: [],
      done: { add: done, edit: done },
    },
  });
