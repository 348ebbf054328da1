import type { ReactNode } from 'react';
import {
  Text as NativeText,
  type TextProps as NativeTextProps,
  StyleSheet,
  type TextStyle,
} from 'react-native';
import { palette, Specs } from '../../../core/theme';

// without its `minWidth` browsers let a long word stick out of a row rather than break it
const plain: TextStyle = { ...Specs.fontBold, fontSize: 15, color: palette.textColor, minWidth: 0 };

interface TextProps extends NativeTextProps {
  /** Drawn before the children, so that a nested `Text` goes on in the same line. */
  text?: string;
  children?: ReactNode;
}

export function Text({ text, children, style, ...rest }: TextProps) {
  return (
    <NativeText {...rest} style={StyleSheet.flatten([plain, style])}>
      {text}
      {children}
    </NativeText>
  );
}
