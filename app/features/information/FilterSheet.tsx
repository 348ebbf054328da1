import { observer } from 'mobx-react-lite';
import { FilterForm, type FilterValues } from '../../components/common/forms/FilterForm';
import type { FieldDescriptor } from '../../components/common/forms/fields';
import { useStores } from '../../core/stores';

interface Props {
  fields: FieldDescriptor[];
  /** The name of the page. */
  name: string;
  /** The choices that hold. They come back when the sheet is cancelled. */
  applied: FilterValues;
  onApply(values: FilterValues): void;
  onClose(): void;
}

/** The filter of a page, while it is open. */
export const FilterSheet = observer(({ fields, name, applied, onApply, onClose }: Props) => {
  const { FilterStore } = useStores();
  const close = (values: FilterValues) => {
    FilterStore.clearFilter(fields);
    FilterStore.currentFilterValues(fields, values);
    onClose();
  };
  return (
    <FilterForm
      formData={fields}
      name={name}
      onClear={() => FilterStore.clearFilter(fields)}
      onCancel={() => close(applied)}
      onApply={(values) => {
        close(values);
        onApply(values);
      }}
    />
  );
});
