import type { PickerOption } from '../../components/common/forms/fields';
import { chosen } from '../../workflow/options';

/** A renewal tells the number and the days of the passport. */
export const ApplicationType = { first: '1', renewal: '2' };

export const isOfType = (types: PickerOption[], type: string): boolean =>
  String(chosen(types)?.value) === type;
