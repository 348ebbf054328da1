/*
 * Draws a pressable button in one of five looks. The preset picks a box style and a text style
 * under the same name, and the caller's own styles are laid over them. Everything else a Pressable
 * accepts, `ref` included, is passed through.
 */
import type { ReactNode, Ref } from 'react';
import {
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  type View,
  type ViewStyle,
} from 'react-native';
import { FontSizes, palette, Specs, spacing } from '../../../core/theme';
import { Text } from './Text';

const action: ViewStyle = {
  alignItems: 'center',
  borderRadius: 10,
  justifyContent: 'center',
  minHeight: 48,
  paddingHorizontal: spacing[4],
  paddingVertical: spacing[3],
};
const actionText: TextStyle = { ...Specs.fontSemibold, fontSize: FontSizes.fifTeen, textAlign: 'center' };

/**
 * `satisfies` checks the styles but keeps the exact keys, so `preset` accepts these names only and
 * not just any string.
 */
const viewPresets = {
  primary: {
    alignItems: 'center',
    backgroundColor: palette.orange,
    borderRadius: 4,
    justifyContent: 'center',
    padding: spacing[2],
  },
  link: { alignItems: 'flex-start', borderRadius: 4, justifyContent: 'center' },
  /** The main button of a form or a dialog. */
  action: { ...action, backgroundColor: palette.darkGreen },
  /** The way out beside the main button: quieter than that. */
  cancel: { ...action, backgroundColor: palette.offWhite },
  outline: { ...action, backgroundColor: palette.white, borderColor: palette.PRIMARYBORDER, borderWidth: 1 },
} satisfies Record<string, ViewStyle>;

/**
 * Typed by the keys of `viewPresets`: a preset added there does not compile until it has a text
 * style here.
 */
const textPresets = {
  primary: { color: palette.white, fontSize: 9, paddingHorizontal: spacing[3] },
  link: { color: palette.white },
  action: { ...actionText, color: palette.white },
  cancel: { ...actionText, color: palette.textColor },
  outline: { ...actionText, color: palette.darkGreen },
} satisfies Record<keyof typeof viewPresets, TextStyle>;

interface ButtonProps extends Omit<PressableProps, 'style' | 'children'> {
  ref?: Ref<View>;
  preset?: keyof typeof viewPresets;
  text?: string;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  children?: ReactNode;
}

/**
 * `role` stands before `rest`, so a caller can replace it; `style` stands after. In the style list
 * the later entry wins, so the dimming of a pressed or disabled button overrides an opacity from
 * the caller. Given `children` replace `text`, and `textStyle` then has no effect.
 */
export function Button({ preset = 'primary', text, style, textStyle, children, ...rest }: ButtonProps) {
  return (
    <Pressable
      role="button"
      {...rest}
      style={({ pressed }) => [viewPresets[preset], style, (pressed || rest.disabled) && styles.dimmed]}
    >
      {children ?? <Text text={text} style={[textPresets[preset], textStyle]} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({ dimmed: { opacity: 0.6 } });
