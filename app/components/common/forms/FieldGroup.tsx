import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { FontSizes, palette, Specs, spacing } from '../../../core/theme';
import { Text } from '../basics/Text';
import { fieldName, quietCaption } from './FieldFrame';

interface Props {
  title?: string;
  /** Goes on in the title's line. */
  hint?: string;
  /** Names the group where the title does not. */
  name?: string;
  /** The title stands over something to read, as the caption of a locked field does. */
  isLocked?: boolean;
  children: ReactNode;
}

/** A field made of several controls, under its title. */
export function FieldGroup({ title, hint, name, isLocked, children }: Props) {
  return (
    <View role="group" aria-label={fieldName(name, title) || undefined} style={styles.group}>
      {title && (
        <Text text={title} style={isLocked ? quietCaption : styles.title}>
          {hint && <Text style={styles.hint}>{hint}</Text>}
        </Text>
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  group: { marginTop: spacing[4] },
  title: { ...Specs.fontSemibold, color: palette.TEXTLABEL, fontSize: FontSizes.thirTeen },
  hint: { ...Specs.fontRegular, color: palette.TEXT, fontSize: FontSizes.twelve },
});
