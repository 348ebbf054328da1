import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { Images } from '../../../assets/Images';
import { FontSizes, palette, Specs, spacing } from '../../../core/theme';
import { Button } from '../basics/Button';
import { Image } from '../basics/Image';
import { Text } from '../basics/Text';
import { FloatingLabelInput } from '../fields/FloatingLabelInput';
import type { Fault } from '../forms/FieldError';

interface Fact {
  label: string;
  value?: string;
  /** Drawn above the box. */
  caption?: string;
}

interface Props {
  /** The button, and what is wrong with the field that it belongs to. */
  ref?: Ref<View>;
  fault?: Fault;
  facts: Fact[];
  /** No button is drawn. */
  isLocked?: boolean;
  /** Text of the button that opens the finder. */
  find?: string;
  onFind(): void;
  /** Puts "Remove" in place of the finder's button. */
  onRemove?(): void;
}

/** A person in locked boxes, with the button to find another or to remove this one. */
export function FinderLine({ ref, fault, facts, isLocked, find, onFind, onRemove }: Props) {
  return (
    <View>
      {facts.map(({ label, value = '', caption }) => (
        <FloatingLabelInput
          key={caption ?? label}
          headerName={caption}
          label={label}
          value={value}
          editable
        />
      ))}
      {!isLocked && (
        <Button
          ref={ref}
          {...fault?.control}
          preset="outline"
          onPress={onRemove ?? onFind}
          style={[styles.button, onRemove && styles.remove]}
        >
          {!onRemove && <Image source={Images.addUser} style={styles.icon} />}
          <Text style={[styles.text, onRemove && styles.removeText]}>{onRemove ? 'Remove' : find}</Text>
        </Button>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  button: {
    alignSelf: 'flex-end',
    flexDirection: 'row',
    gap: spacing[2],
    marginTop: spacing[3],
    minWidth: '50%',
  },
  remove: { borderColor: palette.errorRed },
  icon: { height: 18, tintColor: palette.darkGreen, width: 18 },
  text: { ...Specs.fontSemibold, color: palette.darkGreen, flexShrink: 1, fontSize: FontSizes.fourTeen },
  removeText: { color: palette.angry },
});
