/** Phones press by touch. */
export const pressedBySpace = (_press: () => void): object => ({});
