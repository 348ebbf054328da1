/*
 * Shows an employee as a `PersonCard`. The choice is recognised by `empCode`, not by object, so a
 * freshly built employee with the same code still shows as chosen.
 */
import type { Employee } from '../forms/fields';
import { PersonCard } from './PersonCard';

interface Props {
  item: Employee;
  selectedEmp: readonly Employee[];
  onSelect(employee: Employee): void;
}

export function EmployeeCard({ item: { name, empCode }, selectedEmp, onSelect }: Props) {
  return (
    <PersonCard
      name={name}
      detail={`Emp code- ${empCode}`}
      isChosen={selectedEmp.some((employee) => employee.empCode === empCode)}
      onPress={() => onSelect({ name, empCode })}
    />
  );
}
