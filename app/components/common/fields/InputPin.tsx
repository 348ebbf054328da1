import { observable } from 'mobx';
import { observer } from 'mobx-react-lite';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import {
  Keyboard,
  type KeyboardTypeOptions,
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { FontSizes, palette, Shadow, Specs, spacing } from '../../../core/theme';

export interface PinHandle {
  /** The digits typed so far, fewer than six while boxes are empty. */
  getValue(): string;
  setOtpNull(): void;
}

interface Props {
  /** The placeholder of each empty box. */
  label?: string;
  keyboardType?: KeyboardTypeOptions;
  /** Keeps every border in this colour. */
  borderColor?: string;
  containerStyle?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
  /** Has the code typed at once, without a tap on the first box. */
  autoFocus?: boolean;
  /** Called with the new text of each box that changes. */
  onChange?(digit: string): void;
  handleRef?: Ref<PinHandle>;
}

const BOXES = [0, 1, 2, 3, 4, 5];

/** A six-digit code in six boxes; the focus moves on as the user types. */
export const InputPin = observer((props: Props) => {
  const [digits] = useState(() => observable.array(BOXES.map(() => '')));
  const [isFocused, setFocused] = useState(false);
  const inputs = useRef<(TextInput | null)[]>([]);

  useImperativeHandle(
    props.handleRef,
    () => ({
      getValue: () => digits.join(''),
      setOtpNull: () => {
        digits.replace(BOXES.map(() => ''));
      },
    }),
    [],
  );

  const write = (box: number, digit: string) => {
    if (digits[box] === digit) return;
    digits[box] = digit;
    props.onChange?.(digit);
  };
  const change = (box: number, text: string) => {
    if (!text) {
      write(box, '');
      return;
    }
    // A digit typed beside the old one takes its place.
    const added = text.length === 2 ? text.replace(digits[box] ?? '', '') : text;
    // A pasted code, one from a text message or fast typing brings several digits at once.
    const typed = added.replace(/\D/g, '').slice(-BOXES.length);
    if (!typed) return;
    const first = typed.length === BOXES.length ? 0 : box;
    for (const [offset, digit] of [...typed].entries()) {
      if (first + offset < BOXES.length) write(first + offset, digit);
    }
    const next = inputs.current[first + typed.length];
    if (next) next.focus();
    else Keyboard.dismiss();
  };
  const stepBack = (box: number) => {
    if (box === 0) return;
    // In the browser the focus moves before the key takes effect, so this box is emptied here too.
    write(box, '');
    write(box - 1, '');
    inputs.current[box - 1]?.focus();
  };

  const borderColor = props.borderColor ?? (isFocused ? palette.PRIMARY : palette.BORDER);
  return (
    <View style={styles.row}>
      {BOXES.map((box) => (
        <View key={box} style={[styles.box, { borderColor }, props.containerStyle]}>
          <TextInput
            ref={(input) => {
              inputs.current[box] = input;
            }}
            aria-label={`Digit ${box + 1}`}
            value={digits[box]}
            placeholder={props.label}
            placeholderTextColor={palette.lightGrayPlaceholder}
            keyboardType={props.keyboardType}
            autoFocus={box === 0 && props.autoFocus}
            autoComplete={box === 0 ? 'one-time-code' : 'off'}
            selectTextOnFocus
            submitBehavior="submit"
            onChangeText={(text) => change(box, text)}
            onKeyPress={({ nativeEvent }) => {
              if (nativeEvent.key === 'Backspace') stepBack(box);
            }}
            onFocus={() => setFocused(true)}
            onBlur={() => setFocused(false)}
            style={[styles.input, props.inputStyle]}
          />
        </View>
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing[2], justifyContent: 'center', marginTop: 10 },
  box: {
    ...Shadow,
    backgroundColor: palette.white,
    borderRadius: 10,
    borderWidth: 1,
    flex: 1,
    maxWidth: 48,
    minHeight: 52,
  },
  input: {
    ...Specs.fontBold,
    borderRadius: 10,
    color: palette.darkGreen,
    flex: 1,
    fontSize: FontSizes.twenty,
    minWidth: 0,
    outlineStyle: 'solid',
    outlineWidth: 0,
    textAlign: 'center',
  },
});
