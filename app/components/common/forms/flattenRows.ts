import type { AddFormRow } from './fields';

/**
 * The rows as the API takes them: one flat record a row, with the fields of all its entries and each entry's
 * value under its key. Later entries replace fields of the same name.
 */
export function flattenRows(rows: readonly AddFormRow[]): Record<string, unknown>[] {
  const plain: AddFormRow[] = JSON.parse(JSON.stringify(rows));
  return plain.map((row, position) => {
    const flat: Record<string, unknown> = {};
    for (const [key, entry] of Object.entries(row)) {
      if (isRecord(entry)) Object.assign(flat, entry);
      flat[key] = isRecord(entry) ? sentValue(entry) : entry;
    }
    return { ...flat, id: String(position), is_active_in: '1' };
  });
}

/** An entry without a value stays whole. */
function sentValue(entry: Record<string, unknown>): unknown {
  return Number.isInteger(entry.value) ? String(entry.value) : entry.value || entry;
}

export function isRecord(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}
