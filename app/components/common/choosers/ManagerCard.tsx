/*
 * Shows an employee as a PersonCard, with "--" where the designation is missing or empty, and
 * hands back just name and empCode when pressed.
 */
import type { Employee } from '../forms/fields';
import { PersonCard } from './PersonCard';

interface Props {
  item: Employee & { designation_name?: string | null; isSelected?: boolean };
  onSelect(officer: Employee): void;
}

export function ManagerCard({ item, onSelect }: Props) {
  const { name, empCode } = item;
  return (
    <PersonCard
      name={name}
      detail={`${item.designation_name || '--'}- ${empCode}`}
      isChosen={!!item.isSelected}
      onPress={() => onSelect({ name, empCode })}
    />
  );
}
