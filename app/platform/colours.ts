/** The colours of the few things that this layer draws itself, the same as in the app's palette. */
export const colours = {
  green: '#008841',
  red: '#b42323',
  text: '#1f2937',
  white: '#ffffff',
} as const;
