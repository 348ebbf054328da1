import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { readBound } from '../../../core/bound';
import { FinderDialog } from '../choosers/FinderDialog';
import { FinderLine } from '../choosers/FinderLine';
import { ManagerCard } from '../choosers/ManagerCard';
import { FieldGroup } from '../forms/FieldGroup';
import type { FieldProps } from '../forms/fields';
import { useFieldHandle } from '../forms/useField';

/** A row of the list that the host keeps in the model. The choice is the mark in the row. */
interface Officer {
  id: string | number;
  employee_id: string;
  employee_name: string;
  designation_name?: string | null;
  isSelected?: boolean;
}

export const ReportingOfficer = observer((props: FieldProps<'reportingOfficer'>) => {
  const { id, model, title, placeHolder } = props;
  const [isOpen, setOpen] = useState(false);
  const [search, setSearch] = useState('');
  const stored = readBound(model, id);
  const officers: Officer[] = Array.isArray(stored) ? stored : [];
  const chosen = officers.find((officer) => officer.isSelected);
  useFieldHandle(id, { getValue: () => null }, props.handleRef);

  const open = () => {
    setSearch('');
    setOpen(true);
  };
  const select = (tapped: Officer) => {
    for (const officer of officers) officer.isSelected = officer === tapped && !officer.isSelected;
  };
  return (
    <FieldGroup title={title}>
      <FinderLine
        facts={[
          { label: 'Reporting Officer', value: chosen?.employee_name },
          { label: 'Employee code', value: chosen?.employee_id },
          { label: 'Designation', value: chosen?.designation_name ?? '' },
        ]}
        isLocked={props.editable}
        find={placeHolder}
        onFind={open}
      />
      {isOpen && (
        <FinderDialog
          title="Find Reporting officer"
          subtitle="You can select maximum 1 Reporting Officer"
          onClose={() => setOpen(false)}
          onType={setSearch}
          people={officers.filter((officer) => matches(officer, search))}
          card={(officer) => (
            <ManagerCard
              item={{ ...officer, name: officer.employee_name, empCode: officer.employee_id }}
              onSelect={() => select(officer)}
            />
          )}
        />
      )}
    </FieldGroup>
  );
});

function matches({ employee_id, employee_name, designation_name }: Officer, search: string): boolean {
  const text = `${employee_id}${employee_name}${designation_name ?? ''}`;
  return text.toLowerCase().includes(search.toLowerCase());
}
