import type { ReactNode } from 'react';
import {
  Text as NativeText,
  type TextProps as NativeTextProps,
  StyleSheet,
  type TextStyle,
} from 'react-native';
import { palette, Specs } from '../../../core/theme';

const base: TextStyle = { ...Specs.fontBold, fontSize: 15, color: palette.textColor };

export const presets = {
  default: base,
  bold: { ...base, fontWeight: 'bold' },
  header: { ...base, fontWeight: 'bold', fontSize: 24 },
  fieldLabel: { ...base, fontSize: 13, color: palette.lightGrey },
  secondary: { ...base, fontSize: 9, color: palette.lightGrey },
} satisfies Record<string, TextStyle>;

interface TextProps extends NativeTextProps {
  preset?: keyof typeof presets;
  /** Drawn before the children, so that a nested `Text` goes on in the same line. */
  text?: string;
  children?: ReactNode;
}

export function Text({ preset = 'default', text, children, style, ...rest }: TextProps) {
  return (
    <NativeText {...rest} style={StyleSheet.flatten([presets[preset] ?? presets.default, style])}>
      {text}
      {children}
    </NativeText>
  );
}
