/*
 * Shows the chosen reporting officer as three facts and opens a dialog to find another one. The
 * rows come from the model, and the choice is made by changing `isSelected` in those same objects,
 * so there is no separate copy to keep in step. A tap in the dialog goes to `select`, the mark
 * changes, and the computed lookup brings the new officer to the facts and to the "Done" button.
 */
import { computed } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useMemo, useState } from 'react';
import { readBound } from '../../../core/bound';
import { spacing } from '../../../core/theme';
import { Button } from '../basics/Button';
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

/**
 * If the model holds anything but an array, the list is empty and the facts have no officer to
 * show.
 */
export const ReportingOfficer = observer((props: FieldProps<'reportingOfficer'>) => {
  const { id, model, title, placeHolder } = props;
  const [isOpen, setOpen] = useState(false);
  const [search, setSearch] = useState('');
  const stored = readBound(model, id);
  const officers: Officer[] = Array.isArray(stored) ? stored : [];
  // looked for when a mark changes, not at each redraw: the list may hold a whole office
  const chosen = useMemo(
    () => computed(() => officers.find((officer) => officer.isSelected)),
    [stored],
  ).get();
  // The choice lives in the marks of the model's rows, so the handle has no value to give and
  // answers null.
  useFieldHandle(id, { getValue: () => null }, props.handleRef);

  // The search text outlives the dialog, so it is cleared here. Otherwise the list would open
  // still filtered by the last search.
  const open = () => {
    setSearch('');
    setOpen(true);
  };
  // Unmarks the former officer first, which keeps the choice to one. A tap on the chosen officer
  // skips that step and just turns the mark off, leaving no choice.
  const select = (tapped: Officer) => {
    if (chosen && chosen !== tapped) chosen.isSelected = false;
    tapped.isSelected = !tapped.isSelected;
  };
  // "Done" appears once somebody is chosen and merely closes the dialog, because the tap has
  // already marked the row. Closing by `onClose` therefore keeps the choice as well.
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
          people={search ? officers.filter((officer) => matches(officer, search)) : officers}
          card={(officer) => (
            <ManagerCard
              item={{ ...officer, name: officer.employee_name, empCode: officer.employee_id }}
              onSelect={() => select(officer)}
            />
          )}
        >
          {chosen && (
            <Button
              preset="action"
              text="Done"
              onPress={() => setOpen(false)}
              style={{ marginTop: spacing[5] }}
            />
          )}
        </FinderDialog>
      )}
    </FieldGroup>
  );
});

/**
 * Ignores case and looks through code, name and designation joined without a gap. For E12 and Asha
 * with a null designation the text is "E12Asha", so "asha" and "12a" both match.
 */
function matches({ employee_id, employee_name, designation_name }: Officer, search: string): boolean {
  const text = `${employee_id}${employee_name}${designation_name ?? ''}`;
  return text.toLowerCase().includes(search.toLowerCase());
}
