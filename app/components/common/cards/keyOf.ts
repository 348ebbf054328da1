let lastKey = 0;
const keys = new WeakMap<object, number>();

/** A key for the drawing of a row without an id. It stays with the row when others are deleted. */
export function keyOf(row: object): number {
  const key = keys.get(row) ?? ++lastKey;
  keys.set(row, key);
  return key;
}
