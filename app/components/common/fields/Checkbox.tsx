/*
 * Draws a tick box and keeps its state in a bound field that takes several forms of a tick but
 * stores "1" or "0". A tap or the space key runs `toggle`, which tells the host and writes the
 * field. The form asks through the handle: `getValue` returns a boolean and, on the way, marks a
 * required box that is not ticked, and `hasError` reports that mark. A truthy `editable` locks the
 * box.
 */
import { observer } from 'mobx-react-lite';
import { Pressable, StyleSheet, View } from 'react-native';
import { Images } from '../../../assets/Images';
import { isEmpty } from '../../../core/bound';
import { FontSizes, palette, Specs, spacing } from '../../../core/theme';
import { pressedBySpace } from '../../../platform/spaceKey';
import { Image } from '../basics/Image';
import { Text } from '../basics/Text';
import type { FieldProps } from '../forms/fields';
import { useField, useFieldHandle } from '../forms/useField';

type Props = FieldProps<'checkbox'> & {
  /** Names a box that has no text of its own: the first value of its entry. */
  label?: string;
  /**
   * Called before the field changes, with the state it is about to take; `onSelect` follows after
   * the change.
   */
  onPress?(isChecked: boolean): void;
  onSelect?(): void;
};

type Tick = string | number | boolean;

/**
 * True, 1 and "1" are ticks. Anything else is not, the string "true" included.
 */
const isTick = (value: Tick) => value === true || String(value) === '1';
const toStored = (value: Tick) => (isTick(value) ? '1' : '0');

/**
 * A tick box with its text. Its model holds "1" or "0". One that must be ticked is marked in red until it is; the
 * message comes from the store.
 */
export const Checkbox = observer((props: Props) => {
  const { id, model, name, label, isChecked, initialValue, editable: isLocked } = props;
  // `initialValue` goes before `isChecked` unless it is empty, so "0" shows an unticked box even
  // when `isChecked` is true.
  const seed = isEmpty(initialValue) ? isChecked : initialValue;
  const { field, setValue } = useField<Tick>({ id, model, seed, empty: false, format: toStored });
  const isTicked = isTick(field.value);
  const getValue = () => {
    // The error is set anew at each request, so a box ticked since then loses its mark. A locked
    // box is never missing, as the user could not tick it.
    field.error = props.require && !isTicked && !isLocked ? 'missing' : '';
    return isTicked;
  };
  const control = useFieldHandle(id, { getValue, hasError: () => !!field.error }, props.handleRef);

  const toggle = () => {
    // Needed besides `disabled`, because `toggle` is also handed to the space key handling, which
    // does not get the lock.
    if (isLocked) return;
    props.onPress?.(!isTicked);
    setValue(!isTicked);
    props.onSelect?.();
  };
  return (
    <Pressable
      ref={control}
      {...(field.error && { 'aria-invalid': true })}
      role="checkbox"
      aria-checked={isTicked}
      aria-label={name ? undefined : label}
      disabled={isLocked}
      onPress={toggle}
      {...pressedBySpace(toggle)}
      style={styles.row}
    >
      <View
        style={[
          styles.box,
          !!field.error && styles.missing,
          isTicked && styles.ticked,
          isLocked && styles.locked,
        ]}
      >
        {isTicked && <Image source={Images.filledCheckbox} style={styles.tick} />}
      </View>
      {name ? <Text style={styles.label}>{name}</Text> : null}
    </Pressable>
  );
});

/**
 * The row is at least 44 high and wide to give a finger room, while the drawn box measures 20.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: spacing[3],
    maxWidth: '100%',
    minHeight: 44,
    minWidth: 44,
    paddingVertical: spacing[3],
  },
  box: {
    backgroundColor: palette.white,
    borderColor: palette.checkboxGreyBorder,
    borderRadius: 4,
    borderWidth: 1.5,
    height: 20,
    width: 20,
  },
  missing: { borderColor: palette.errorRed },
  ticked: { borderWidth: 0 },
  locked: { backgroundColor: palette.grey6, opacity: 0.6 },
  tick: { height: 20, width: 20 },
  label: { ...Specs.fontRegular, color: palette.darkBlack, flexShrink: 1, fontSize: FontSizes.fifTeen },
});
