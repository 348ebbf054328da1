/** Phones have no keys to walk through a list of options. */
export const walkedByArrows: object = {};
