/*
 * Shows the chosen colleagues, one line for each, and opens EmployeeFinder to choose anew. The
 * list lives in the field of useField and may come from the model or from addedSelectedEmp. Lines
 * after the first can be removed; the first is changed through the finder. What is handed out is
 * the employee codes, not the employees.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { keyOf } from '../cards/keyOf';
import { EmployeeFinder } from '../choosers/EmployeeFinder';
import { FinderLine } from '../choosers/FinderLine';
import { FieldGroup } from '../forms/FieldGroup';
import type { Employee, FieldProps } from '../forms/fields';
import { useField, useFieldHandle } from '../forms/useField';

/**
 * Fills the first line while nobody is chosen, so the find button is there from the start. It is
 * drawn but never stored.
 */
const NOBODY: Employee = { name: '', empCode: '' };

const toList = (stored: unknown): Employee[] | undefined => (Array.isArray(stored) ? stored : undefined);

/** Names one colleague. A stored request may name several. */
export const FindEmployee = observer((props: FieldProps<'findEmp'>) => {
  const { id, model, title, placeHolder, editable: isLocked } = props;
  const seed = props.addedSelectedEmp;
  const { field, setValue } = useField<Employee[]>({ id, model, seed, empty: [], parse: toList });
  const [isOpen, setOpen] = useState(false);
  const chosen = field.value;

  useFieldHandle(
    id,
    {
      getValue: () => {
        // Entries without a code are left out: codes "E1" and "" give ["E1"]. If none remains the
        // value is null, not an empty list.
        const codes = chosen.map(({ empCode }) => empCode).filter(Boolean);
        return codes.length ? codes : null;
      },
    },
    props.handleRef,
  );
  return (
    <FieldGroup title={title}>
      {(chosen.length ? chosen : [NOBODY]).map((employee, position) => (
        <FinderLine
          // the first line stays whoever it names, and its button keeps the focus
          key={position && keyOf(employee)}
          facts={[
            { label: 'Employee code', value: employee.empCode },
            { label: 'Employee name', value: employee.name },
          ]}
          isLocked={isLocked}
          find={placeHolder}
          onFind={() => setOpen(true)}
          onRemove={position ? () => setValue(chosen.filter((other) => other !== employee)) : undefined}
        />
      ))}
      {isOpen && (
        <EmployeeFinder
          chosen={chosen}
          onClose={() => setOpen(false)}
          onConfirm={(employees) => {
            // The confirmed list replaces the old one as a whole; closing without confirming
            // leaves it as it was.
            setValue(employees);
            setOpen(false);
          }}
        />
      )}
    </FieldGroup>
  );
});
