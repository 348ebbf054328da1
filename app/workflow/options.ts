import type { PickerOption } from '../components/common/forms/fields';
import { asList, isSuccess, isYes, type Listed } from '../core/answers';
import type { BaseStore } from '../core/BaseStore';
import { isEmpty } from '../core/bound';
import type { Id } from '../core/EmployeeRecord';

export const toOption = (label: string, value: PickerOption['value']): PickerOption => ({
  label,
  value,
  show: false,
  selected: false,
});

/** Which part of a day is meant. */
export const sessionOptions = (): PickerOption[] => [
  toOption('Full Day', '0'),
  toOption('First Half', '1'),
  toOption('Second Half', '2'),
];

/** Puts "All" first, which stands for no choice: it is shown as marked, but never selected. */
export const withAll = (options: PickerOption[]): PickerOption[] => [
  { ...toOption('All', 0), show: true },
  ...options,
];

/** Reads an option list from the `data` of an answer, where it may lie one level deeper, as `data` or `list`. Options keep their records. */
export function readOptions(data: unknown, label: string, value = 'id'): PickerOption[] {
  const places = [Object(data), Object(data).data, Object(data).list];
  const list =
    places.map((place) => asList<Record<string, string | number>>(place)).find((found) => found.length) ?? [];
  return list.map((record) => ({ ...record, ...toOption(String(record[label] ?? ''), record[value] ?? '') }));
}

/** Asks a service for an option list; nothing when it cannot be had. */
export async function loadOptions(
  store: BaseStore,
  path: string,
  label: string,
): Promise<PickerOption[] | undefined> {
  const answer = await store.call('get', path);
  return isSuccess(answer) ? readOptions(answer.data, label) : undefined;
}

export const chosen = (options: readonly PickerOption[]): PickerOption | undefined =>
  options.find(({ selected }) => selected);

/** Marks the stored choice, of which the record has only the name. */
export const chooseByName = (options: PickerOption[], name: unknown): void =>
  choose(options, options.find(({ label }) => label === name)?.value);

/** Marks the stored choice; ids may come as numbers or as texts. */
export const choose = (options: PickerOption[], value: unknown): void => chooseAll(options, [value]);

/**
 * Marks the stored choice. One that is no longer on offer joins the others, by the name under which its record has
 * it and with what else is known of it.
 */
export function chooseStored(
  options: PickerOption[],
  value: Id | null | undefined,
  name: string | null | undefined,
  details?: object,
): void {
  const isOnOffer = options.some((option) => String(option.value) === String(value));
  if (!isOnOffer && !isEmpty(value) && name) options.push({ ...details, ...toOption(name, value) });
  choose(options, value);
}

/** Marks a stored yes, which is the option "1", or a stored no, "0". */
export const chooseYesOrNo = (options: PickerOption[], answer: unknown): void =>
  choose(options, isEmpty(answer) ? undefined : Number(isYes(answer)));

/** Marks the stored choices where several are allowed. */
export function chooseAll(options: PickerOption[], values: Listed<unknown>): void {
  const stored = asList(values).map(String);
  for (const option of options) {
    const isChosen = stored.includes(String(option.value));
    option.selected = isChosen;
    option.show = isChosen;
  }
}
