/*
 * Wraps the link preset of Button with its own text style and a minimum height, so that short
 * texts still have a tall enough area to press.
 */
import { StyleSheet } from 'react-native';
import { Button } from '../../components/common/basics/Button';
import { FontSizes, palette, Specs } from '../../core/theme';

interface Props {
  text: string;
  colour?: string;
  onPress(): void;
}

/** A way aside, quieter than the main button of the screen. */
export function TextButton({ text, colour = palette.darkGreen, onPress }: Props) {
  // The colour comes after styles.text in the list because later styles win.
  return (
    <Button
      preset="link"
      text={text}
      onPress={onPress}
      style={styles.area}
      textStyle={[styles.text, { color: colour }]}
    />
  );
}

const styles = StyleSheet.create({
  area: { minHeight: 44 },
  text: { ...Specs.fontSemibold, fontSize: FontSizes.fifTeen, textAlign: 'center' },
});
