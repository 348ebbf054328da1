/*
 * Draws a text box with a floating label and keeps its text in the field of useField. Typing runs
 * through change, which cleans and limits numbers, stores the text and then tells the screen. A
 * form reads and checks the text through the handle: getValue gives the text, undefined when it is
 * empty, or null when it is refused. Messages come from three places, the screen, the minus check
 * at drawing and the last reading or typing, and one of them is shown. Throughout, a true editable
 * means locked.
 */
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { Pressable, StyleSheet, TextInput } from 'react-native';
import { Images } from '../../../assets/Images';
import { isEmpty } from '../../../core/bound';
import { useStores } from '../../../core/stores';
import { FontSizes, palette, Specs, spacing } from '../../../core/theme';
import { isBelowZero, numberIn, wholeDigits } from '../../../core/Utils';
import { growing } from '../../../platform/growing';
import { useLeadTo } from '../../../platform/KeyboardScroll';
import { Image } from '../basics/Image';
import { fitted } from '../basics/longWord';
import { Text } from '../basics/Text';
import { useFault } from '../forms/FieldError';
import { FieldFrame, fieldName, inputText, NOTHING, quietCaption, readText } from '../forms/FieldFrame';
import type { FieldEvents, FieldProps } from '../forms/fields';
import { SectionTitle } from '../forms/SectionTitle';
import { useField, useFieldHandle } from '../forms/useField';

type Props = FieldProps<'input'> &
  FieldEvents & {
    /** The floating label; `placeHolder` when absent. */
    label?: string;
    /** "password" adds a hint under the box. */
    kind?: 'password';
    /**
     * False hides the message under the box; the handle still reports the error.
     */
    showError?: boolean;
  };

/** The text field of every form. Its label moves onto the border once it is in use. */
export const FloatingLabelInput = observer((props: Props) => {
  const { id = '', model, placeHolder, label = placeHolder, headerName, minLength, errorMessage } = props;
  // For a text this limits the characters, for a number the digits of its whole part.
  const { maxLength = 500 } = props;
  // An empty value falls back to initialValue, so a screen may pass both.
  const seed = isEmpty(props.value) ? props.initialValue : props.value;
  const { field, setValue } = useField({
    id,
    model,
    seed: isEmpty(seed) ? undefined : String(seed),
    empty: '',
    parse: String,
  });
  const input = useRef<TextInput>(null);
  const leadTo = useLeadTo();
  const [isFocused, setFocused] = useState(false);
  // secureTextEntry decides here at the first drawing only; afterwards the eye button alone
  // changes whether the text is hidden.
  const [isHidden, setHidden] = useState(!!props.secureTextEntry);

  // it shows at once, and no other message takes its place; a locked text is nobody's fault here
  const refusal =
    props.isNumber && !props.editable && isBelowZero(field.value) && 'Please enter a number without a minus';

  // A field without a placeHolder has no name to put into the message, so it gets the general one.
  const emptyMessage = () => {
    if (props.isFromMpin) return 'Please enter 6 digit MPIN.';
    return placeHolder ? `Please enter ${placeHolder}` : 'Please enter value.';
  };
  const getValue = () => {
    if (!field.value) {
      // Optional, undrawn and locked fields may stay empty: nobody has to fill them, or nobody
      // can. The value is undefined in any case; just the message differs.
      const mayBeEmpty = props.isNotrequire || props.isInputHide || props.editable;
      field.error = mayBeEmpty ? '' : emptyMessage();
      return undefined;
    }
    // With minLength 6, "abc" gives null and a message, while "abcdef" goes on to the next check.
    // An empty text never comes this far, so it gets the message for a missing value instead.
    if (minLength && field.value.length < minLength) {
      field.error = `Please enter the minimum  ${minLength} Words`;
      return null;
    }
    // nobody can change a locked text
    const problem = props.editable ? undefined : props.problem?.(field.value);
    // Written even when there is no problem, so that a message from an earlier reading goes away.
    field.error = problem ?? '';
    // The refusal is worked out at drawing and not kept in field.error, so it has to be tested
    // here as well, or a number below zero would be handed out.
    return problem || refusal ? null : field.value;
  };
  const change = (typed: string) => {
    // Numbers are cleaned before they are measured, so characters that numberIn drops do not count
    // against the limit.
    const text = props.isNumber ? numberIn(typed) : typed;
    // a stored number may be longer, and can be shortened
    if (props.isNumber && wholeDigits(text) > Math.max(maxLength, wholeDigits(field.value))) {
      // The typed text is dropped and the old one stays. With maxLength 5 and a stored number of 7
      // digits the limit is 7: an eighth digit is refused, a shorter number is taken. Once it has
      // 6 digits the limit is 6, so it can shrink to 5 but not grow back.
      field.error = `Please enter at most ${maxLength} digits`;
      return;
    }
    // The field is written first, so a screen that reads it from its callback finds the new text.
    setValue(text);
    props.onChange?.(text);
    props.onChangeWithId?.(id, text);
  };
  useFieldHandle(
    id,
    {
      getValue,
      // Null and undefined become an empty text, whereas 0 becomes "0" and counts as filled in.
      setValue: (value) => setValue(String(value ?? '')),
      setError: (text) => {
        field.error = text;
      },
      focus: () => {
        // one that has the cursor does nothing when it is given it again
        if (input.current?.isFocused()) leadTo(input.current);
        else input.current?.focus();
      },
      // This is true for a missing value too, once getValue has set the message.
      hasError: () => !!(refusal || field.error),
      // Needs a text in the box: a required field left empty has an error but is not refused.
      isRefused: () => !!field.value && !!(refusal || field.error),
    },
    props.handleRef,
  );

  // The order is the rank of the messages: one from the screen hides the refusal, and the refusal
  // hides what field.error holds.
  const fault = useFault(props.showError !== false && (errorMessage || refusal || field.error));

  // a locked text cannot be scrolled through: it shows whole
  const isRead = props.editable && !props.waits;
  // A secret text stays on one line even when locked, because React Native does not hide the text
  // of a multiline input.
  const isWrapped = props.multiline || (props.editable && !props.secureTextEntry);
  const placeholder = () => {
    // A locked empty box shows NOTHING in place of the placeholder, which would otherwise ask for
    // input that cannot be given.
    if (isRead) return field.value ? undefined : NOTHING;
    // The placeholder goes while the cursor is in the box, except in a filter sheet, where it
    // stays.
    return isFocused && !props.filter ? undefined : (placeHolder ?? label);
  };
  const caption = props.filter && props.isInnerHeader ? undefined : headerName;
  return (
    <>
      {props.isHeader && <SectionTitle title={props.isHeaderText ?? 'Remarks'} />}
      {props.isInputHide ? (
        <Text style={[props.isHeader ? styles.note : styles.captionOnly, isRead && quietCaption]}>
          {headerName}
        </Text>
      ) : (
        <FieldFrame
          caption={caption}
          beside={props.docName && <StoredDocument path={props.docPath} name={props.docName} />}
          label={label}
          active={isFocused}
          filled={!!field.value}
          locked={props.editable}
          waits={props.waits}
          filter={props.filter}
          fault={fault}
        >
          <TextInput
            ref={input}
            {...fault.control}
            aria-label={fieldName(headerName, label, placeHolder)}
            value={field.value}
            placeholder={placeholder()}
            placeholderTextColor={palette.lightGrayPlaceholder}
            editable={!props.editable}
            // a number is measured once it is clean, for what is pasted may hold more than that
            maxLength={props.isNumber ? undefined : maxLength}
            keyboardType={props.keyboardType}
            multiline={isWrapped}
            numberOfLines={props.numberOfLines}
            secureTextEntry={isHidden}
            returnKeyType={props.returnKeyType}
            autoCapitalize={props.autoCapitalize}
            autoComplete={props.autoComplete}
            submitBehavior={props.submitBehavior}
            onSubmitEditing={props.onSubmitEditing}
            onChangeText={change}
            onFocus={() => setFocused(true)}
            onBlur={() => {
              setFocused(false);
              // A point at the end is cut off when the cursor leaves: "12." becomes "12". Doing
              // this while typing would make "12.5" impossible to enter.
              if (props.isNumber && field.value.endsWith('.')) setValue(field.value.slice(0, -1));
            }}
            style={[
              ...(isRead
                ? [styles.locked, fitted(field.value, FontSizes.fifTeen)]
                : [styles.input, props.multiline && styles.multiline, props.inputStyle]),
              isWrapped && growing,
            ]}
          />
          {props.secureTextEntry && (
            <Pressable
              role="button"
              aria-label={isHidden ? 'Show password' : 'Hide password'}
              onPress={() => setHidden(!isHidden)}
              style={styles.eye}
            >
              <Image source={isHidden ? Images.eye : Images.invisible} style={styles.eyeImage} />
            </Pressable>
          )}
        </FieldFrame>
      )}
      {props.kind === 'password' && !errorMessage && <Text style={styles.hint}>Minimum 6 characters</Text>}
    </>
  );
});

/**
 * The link beside the caption. A press asks GlobalStore for the document; without a docPath the
 * path is an empty string.
 */
function StoredDocument({ path = '', name }: { path?: string; name: string }) {
  const { GlobalStore } = useStores();
  return (
    <Text role="button" onPress={() => GlobalStore.getDocument(path, name)} style={styles.link}>
      {' Attachment '}
    </Text>
  );
}

/**
 * In input and locked, minWidth 0 lets a long text shrink to the space it has, beside the eye
 * button for instance, which keeps its fixed width of 48.
 */
const styles = StyleSheet.create({
  captionOnly: {
    ...Specs.fontSemibold,
    color: palette.TEXTLABEL,
    fontSize: FontSizes.thirTeen,
    marginTop: spacing[4],
  },
  note: { ...Specs.fontRegular, color: palette.TEXT, fontSize: FontSizes.thirTeen, marginTop: spacing[1] },
  input: {
    ...inputText,
    alignSelf: 'stretch',
    borderRadius: 10,
    flex: 1,
    minWidth: 0,
    outlineStyle: 'solid',
    outlineWidth: 0,
    paddingHorizontal: 14,
    paddingVertical: 10,
  },
  locked: { ...readText, minWidth: 0, outlineWidth: 0, padding: 0 },
  multiline: { minHeight: 96, paddingTop: 14, textAlignVertical: 'top' },
  eye: { alignItems: 'center', height: 48, justifyContent: 'center', width: 48 },
  eyeImage: { height: 20, tintColor: palette.TEXT, width: 20 },
  hint: { ...Specs.fontRegular, color: palette.TEXT, fontSize: FontSizes.twelve, marginTop: spacing[1] },
  link: {
    ...Specs.fontRegular,
    color: palette.angry,
    fontSize: FontSizes.thirTeen,
    textDecorationLine: 'underline',
  },
});
