import type { FieldList, FieldOf } from '../../components/common/forms/fields';
import { toMonth } from '../../core/dates';
import { closedIf, numeric, text } from '../../workflow/requests/formFields';

const month = (id: string, name: string): FieldOf<'monthInput'> => ({
  id,
  type: 'monthInput',
  name,
  placeHolder: name,
  showDateFormat: 'MM-YYYY',
  require: true,
});

/** The fields of one expense. Its last month follows the first, and is chosen anew after it. */
export function expenseFields({ fromMonthYear }: { fromMonthYear?: string }): FieldList {
  const from = toMonth(fromMonthYear);
  return [
    month('fromMonthYear', 'From Month/Year *'),
    closedIf(!from, {
      ...month('toMonthYear', 'To Month/Year *'),
      initialDate: from,
      minimumDate: from,
    }),
    { ...text('otherReimbursement', 'Other Reimbursement *', 'Other Reimbursement'), maxLength: 500 },
    { ...numeric('amount', 'Amount *', 'Amount'), maxLength: 5 },
  ];
}
