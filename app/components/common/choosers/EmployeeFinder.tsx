/*
 * Joins the paged search of `usePeople` with a selection of its own and shows both in a
 * `FinderDialog`. The selection stays local until the footer's button passes it to `onConfirm`;
 * closing drops it.
 */
import { useState } from 'react';
import { FormFooterButton } from '../forms/FormFooterButton';
import type { Employee } from '../forms/fields';
import { EmployeeCard } from './EmployeeCard';
import { FinderDialog } from './FinderDialog';
import { usePeople } from './usePeople';

interface Props {
  chosen: Employee[];
  onConfirm(employees: Employee[]): void;
  onClose(): void;
}

/** Searches the organisation's employees, page by page, and lets the user choose one. */
export function EmployeeFinder({ chosen, onConfirm, onClose }: Props) {
  const { people, isBusy, retry, search, searchSoon, next } = usePeople();
  // Read once, on mounting; entries without a name are left out.
  const [selection, setSelection] = useState(() => chosen.filter(({ name }) => name));
  // Shows the footer at once where somebody was already chosen, else from the first tap on. It
  // never goes back, so an emptied selection can be confirmed too.
  const [isTouched, setTouched] = useState(chosen.length > 0);

  // A tap on the chosen employee takes them out. While one is held, a tap on another changes
  // nothing: the first has to be removed before.
  const select = (employee: Employee) => {
    setTouched(true);
    if (selection.some(({ empCode }) => empCode === employee.empCode)) {
      setSelection(selection.filter(({ empCode }) => empCode !== employee.empCode));
    } else if (!selection.length) setSelection([employee]);
  };
  return (
    <FinderDialog
      title="Find Employee"
      subtitle="You can select maximum 1 employee"
      onClose={onClose}
      onType={searchSoon}
      onSearch={search}
      isBusy={isBusy}
      people={people?.map((row) => ({ name: row.employee_name, empCode: row.employee_id }))}
      retry={retry}
      card={(employee) => <EmployeeCard item={employee} selectedEmp={selection} onSelect={select} />}
      onEndReached={next}
    >
      {isTouched && (
        <FormFooterButton
          secondButton={chosen.length ? 'Update' : 'Add'}
          firstButtonClick={onClose}
          secondButtonClick={() => onConfirm(selection)}
        />
      )}
    </FinderDialog>
  );
}
