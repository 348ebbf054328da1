/** What is wrong with the length of an MPIN, or nothing. */
export function lengthFault(mpin: string): string | undefined {
  return mpin.length === 6 ? undefined : 'MPIN must be 6 character';
}

/** What is wrong with a new MPIN, or nothing. Each screen has its own words for two that differ. */
export function newMpinFault(mpin: string, confirmation: string, differ: string): string | undefined {
  return lengthFault(mpin) ?? (mpin === confirmation ? undefined : differ);
}
