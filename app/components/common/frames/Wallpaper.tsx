import type { ReactNode } from 'react';
import { Keyboard, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { palette } from '../../../core/theme';

interface Props {
  styleContainer?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The ground of the sign-in screens. A tap on it puts the keyboard away. */
export function Wallpaper({ styleContainer, children }: Props) {
  return (
    <View
      onStartShouldSetResponder={() => true}
      // At the start of the tap: at its end the browser has already put the cursor into the field tapped.
      onResponderGrant={() => Keyboard.dismiss()}
      style={[styles.ground, styleContainer]}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ ground: { backgroundColor: palette.loginBackground, flex: 1 } });
