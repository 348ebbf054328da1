import type { FieldDescriptor, FieldOf, PickerOption } from '../../components/common/forms/fields';

const picker = (id: string, name: string): FieldOf<'picker'> => ({
  id,
  type: 'picker',
  name,
  placeHolder: name,
  editable: true,
  data: [],
});

/** Each picker but the first is locked until the choices before it have given it options. */
export const AddReviewerForm: FieldDescriptor[] = [
  { ...picker('reviewer_office_type_id', 'Office Type'), editable: false },
  { ...picker('reviewer_office_id', 'Office'), waits: true },
  {
    ...picker('employee_master_id', 'Employee List'),
    waits: true,
    search: true,
    searchText: 'Search Employee',
  },
  picker('reviewer_division_id', 'Division'),
  picker('reviewer_section_id', 'Section'),
  picker('reviewer_designation_id', 'Designation'),
  { id: 'comments', type: 'input', placeHolder: 'Reason', maxLength: 100 },
];

/** Offers options in a picker. Those after it hang on its choice, so they lose theirs. */
export function offer(fields: FieldDescriptor[], id: string, options: PickerOption[]): void {
  const position = fields.findIndex((field) => field.id === id);
  fields.forEach((field, index) => {
    if (field.type !== 'picker' || index < position) return;
    field.data = index === position ? options : [];
    field.editable = field.data.length === 0;
  });
}

/** Shows where the chosen employee works, which cannot be changed here. */
export function showPlace(fields: FieldDescriptor[], employee: PickerOption): void {
  for (const place of ['division', 'section', 'designation']) {
    const field = fields.find(({ id }) => id === `reviewer_${place}_id`);
    if (field?.type !== 'picker') continue;
    const label = String(employee[`${place}_name`] ?? '');
    field.data = [{ label, value: String(employee[`${place}_id`]), show: true, selected: true }];
  }
}
