import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { useStores } from '../../../core/stores';
import { FormFooterButton } from '../forms/FormFooterButton';
import type { Employee } from '../forms/fields';
import { Loader } from '../frames/Loader';
import { EmployeeCard } from './EmployeeCard';
import { FinderDialog } from './FinderDialog';

interface Props {
  chosen: Employee[];
  onConfirm(employees: Employee[]): void;
  onClose(): void;
}

/** Searches the organisation's employees, page by page, and lets the user choose one. */
export const EmployeeFinder = observer(({ chosen, onConfirm, onClose }: Props) => {
  const { Corehr } = useStores();
  const [found, setFound] = useState<Employee[]>();
  const [selection, setSelection] = useState(() => chosen.filter(({ name }) => name));
  const [isTouched, setTouched] = useState(chosen.length > 0);

  const load = async (query?: string) => {
    const rows = await Corehr.getEmpSearchList(query);
    if (rows) setFound(rows.map((row) => ({ name: row.employee_name, empCode: row.employee_id })));
  };
  const search = (text: string) => {
    Corehr.resetPaginationData();
    const key = Number.isNaN(Number(text)) ? 'employee_name' : 'employee_number';
    void load(`${key}=${encodeURIComponent(text)}`);
  };
  useEffect(() => {
    Corehr.resetPaginationData();
    void load();
  }, []);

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
      onSearch={search}
      people={found}
      card={(employee) => <EmployeeCard item={employee} selectedEmp={selection} onSelect={select} />}
      onEndReached={() => {
        if (Corehr.currentPageNo <= Corehr.lastPageNo) void load();
      }}
    >
      {isTouched && (
        <FormFooterButton
          secondButton={chosen.length ? 'Update' : 'Add'}
          firstButtonClick={onClose}
          secondButtonClick={() => onConfirm(selection)}
        />
      )}
      <Loader loading={Corehr.isLoading} />
    </FinderDialog>
  );
});
