import type { FieldList } from '../../../components/common/forms/fields';
import { ProcessId } from '../../../core/constants';
import { strings } from '../../../core/strings';
import { declaration } from '../../../workflow/requests/formFields';
import type { FormMode } from '../../../workflow/requests/RequestModel';
import { requestScreens } from '../../../workflow/requests/RequestScreens';
import { returnCard } from '../cells';
import { declarationOf } from '../employee';
import { movable, movableEmployee, movableNotes } from '../movable';
import { questionFields } from '../questions';
import { MovableEssModel } from './MovableEssModel';

const texts = strings.Property.Movable;

const fields = ({ store: { AuthStore } }: MovableEssModel, mode: FormMode): FieldList => [
  movableEmployee(AuthStore),
  ...movable.questions.flatMap((question) => questionFields(question)),
  ...movableNotes,
  mode !== 'view' && declaration('declare_1', declarationOf(AuthStore, texts.check1)),
  { id: 'attachment', type: 'attachment', size: 20 },
];

export const [MovablePropertyScreen, MovablePropertyMssScreen, MovablePropertyFormScreen] = requestScreens({
  workflow: 'movable',
  process: ProcessId.movableProperty,
  title: texts.title,
  routes: { own: 'movableProperty', form: 'MovableForm' },
  own: ({ PropertyStore }) => PropertyStore.movableProperty,
  waiting: ({ PropertyStore }) => PropertyStore.mssMovable,
  card: returnCard(movable),
  approval: {},
  form: { Model: MovableEssModel, fields, done: { add: texts.apply, edit: texts.update } },
});
