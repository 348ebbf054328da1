import type { TextStyle } from 'react-native';

// React Native does not know this property of style sheets
export const growing = { fieldSizing: 'content' } as TextStyle;
