import type { TextStyle } from 'react-native';

/** Lets a text box of several lines grow with its text. On phones it does so by itself. */
export const growing: TextStyle = {};
