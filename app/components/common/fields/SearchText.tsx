/*
 * Draws a text box with a search icon and passes each change of its text on to the host. The text
 * lives in the field from `useField`, so typing and the handle's `setValue` reach the same place.
 * Errors come from the host's `errorMessage` or from the field itself, and are shown through the
 * frame around the box.
 */
import { observer } from 'mobx-react-lite';
import { type Ref, useState } from 'react';
import { StyleSheet, TextInput, type TextInputProps } from 'react-native';
import { Images } from '../../../assets/Images';
import { FontSizes, palette } from '../../../core/theme';
import { Image } from '../basics/Image';
import { useFault } from '../forms/FieldError';
import { FieldFrame, inputText } from '../forms/FieldFrame';
import type { FieldHandle } from '../forms/fields';
import { useField, useFieldHandle } from '../forms/useField';

interface Props extends Omit<TextInputProps, 'id' | 'value' | 'onChange' | 'onChangeText' | 'placeholder'> {
  /** The placeholder, which also names the box. */
  label: string;
  id?: string;
  errorMessage?: string;
  onChange?(text: string): void;
  onChangeWithId?(text: string, id: string): void;
  handleRef?: Ref<FieldHandle>;
}

/** A search box that reports each change of its text. */
export const SearchText = observer((props: Props) => {
  // What is left in `input` goes straight to the `TextInput`. `style` is taken out because it is
  // laid over the box's own style instead of replacing it.
  const { label, id = '', errorMessage, onChange, onChangeWithId, handleRef, style, ...input } = props;
  const { field, setValue } = useField({ empty: '' });
  const [isFocused, setFocused] = useState(false);
  useFieldHandle(
    id,
    {
      // An empty box gives undefined and marks the field. There is no optional mode, so a form
      // that asks for the value makes the text mandatory.
      getValue: () => {
        if (field.value) return field.value;
        field.error = 'Please enter the value';
        return undefined;
      },
      // Null and undefined become an empty text, and a number such as 7 becomes "7". The change
      // callbacks are not called here, only on typing.
      setValue: (text) => {
        field.value = String(text ?? '');
      },
      setError: (text) => {
        field.error = text;
      },
      hasError: () => !!field.error,
    },
    handleRef,
  );
  // The host's message wins while it is not empty, and the field's own error is shown otherwise.
  const fault = useFault(errorMessage || field.error);
  // Order matters in the props of the input. Those before the spread, such as the length of 500,
  // are defaults that a host can override, while those after it stay under this component's
  // control.
  return (
    <FieldFrame active={isFocused} fault={fault}>
      <Image source={Images.search} style={styles.icon} />
      <TextInput
        placeholderTextColor={palette.lightGrayPlaceholder}
        maxLength={500}
        autoCorrect={false}
        returnKeyType="search"
        {...input}
        {...fault.control}
        aria-label={label}
        placeholder={label}
        value={field.value}
        onChangeText={(text) => {
          // The field takes the text first, then the two callbacks hear of it, the second one with
          // the id.
          setValue(text);
          onChange?.(text);
          onChangeWithId?.(text, id);
        }}
        onFocus={() => setFocused(true)}
        onBlur={(event) => {
          // This handler replaces the one in `input`, so the host's own `onBlur` has to be called
          // by hand.
          setFocused(false);
          input.onBlur?.(event);
        }}
        style={[styles.input, style]}
      />
    </FieldFrame>
  );
});

/**
 * The outline has no width because the frame shows the focus through `active`. With `minWidth` 0
 * the input can shrink beside the icon in a narrow row.
 */
const styles = StyleSheet.create({
  icon: { height: 18, marginLeft: 14, tintColor: palette.TEXT, width: 18 },
  input: {
    ...inputText,
    alignSelf: 'stretch',
    borderRadius: 10,
    flex: 1,
    // the placeholders are long for a small phone
    fontSize: FontSizes.fourTeen,
    minWidth: 0,
    outlineStyle: 'solid',
    outlineWidth: 0,
    paddingHorizontal: 10,
    paddingVertical: 10,
  },
});
