import type { FieldList, FieldOf } from '../../components/common/forms/fields';
import { ProcessId } from '../../core/constants';
import { strings } from '../../core/strings';
import { statusCell, tableCell } from '../../workflow/requests/cells';
import { closedIf, declaration } from '../../workflow/requests/formFields';
import type { FormMode } from '../../workflow/requests/RequestModel';
import { requestScreens } from '../../workflow/requests/RequestScreens';
import { CafeteriaApply } from './CafeteriaApply';

const { Cafeteria } = strings;

const known = (id: string, headerName: string): FieldOf<'input'> => ({
  id,
  type: 'input',
  headerName,
  placeHolder: headerName,
  editable: true,
  isNotrequire: true,
});

const exceeded = 'Exceeded Percentage Allowance';

const fields = (request: CafeteriaApply, mode: FormMode): FieldList => [
  known('year', 'Year'),
  known('defaultPercentage', Cafeteria.DefaultPercentage),
  known('maxLimit', Cafeteria.MaxLimit),
  known('selectedPercentage', Cafeteria.SelectedPercentage),
  { id: 'allowanceCategory', type: 'addViewTable' },
  mode !== 'view' &&
    closedIf(!request.isExceeded, {
      id: 'expectedPercentage',
      type: 'picker',
      name: exceeded,
      placeHolder: exceeded,
      TopHeaderTitleHide: false,
      disableError: true,
      data: [],
    }),
  mode !== 'view' && declaration('check1', Cafeteria.checkText),
];

const allowances = tableCell('', 'requestDetail', [
  [Cafeteria.AllowanceType, 'allowance_type_name'],
  [Cafeteria.AllowancePercentage, 'applicable_percent'],
]);

export const [CafeteriaScreen, CafeteriaMssScreen, CafeteriaFormScreen] = requestScreens({
  workflow: 'cafeteria',
  process: ProcessId.cafeteria,
  title: Cafeteria.title,
  routes: { own: 'cafeteria', form: 'cafeteriaApply' },
  own: ({ AllowanceStore }) => AllowanceStore.cafeteriaData,
  waiting: ({ AllowanceStore }) => AllowanceStore.cafeteriaDataMss,
  card: {
    own: [allowances],
    canEdit: () => false,
    waiting: [allowances, statusCell],
  },
  approval: {},
  form: {
    Model: CafeteriaApply,
    fields,
    editVerb: 'Update',
    idIn: [],
    help: [],
    done: {
      add: 'Cafeteria Request has been submitted successfully',
      edit: 'Cafeteria Request has been updated successfully',
    },
  },
});
