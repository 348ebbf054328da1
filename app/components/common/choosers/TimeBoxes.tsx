/*
 * Splits a time into an hour box and a minute box and joins them again at every change. The text
 * lives with the caller, so each box sends its own new part together with the other part as last
 * passed in.
 */
import { useState } from 'react';
import { StyleSheet, TextInput } from 'react-native';
import { FieldFrame, inputText } from '../forms/FieldFrame';
import { SideBySide } from '../forms/SideBySide';

interface Props {
  /** Hour and minute with a colon between them, as typed so far. */
  time: string;
  onChange(time: string): void;
}

/** A time of day to type. What is no hour or minute cannot be entered. */
export function TimeBoxes({ time, onChange }: Props) {
  // An empty time gives two empty boxes. Typing 9 as the hour then reports "9:", so the caller
  // must cope with half a time and with digits that are not padded.
  const [hour = '', minute = ''] = time.split(':');
  return (
    <SideBySide>
      <NumberBox name="Hour" value={hour} maximum={23} onChange={(text) => onChange(`${text}:${minute}`)} />
      <NumberBox name="Minute" value={minute} maximum={59} onChange={(text) => onChange(`${hour}:${text}`)} />
    </SideBySide>
  );
}

interface BoxProps {
  name: string;
  value: string;
  maximum: number;
  onChange(text: string): void;
}

function NumberBox({ name, value, maximum, onChange }: BoxProps) {
  const [isFocused, setFocused] = useState(false);
  return (
    <FieldFrame caption={name} active={isFocused} isMissing={!value}>
      <TextInput
        aria-label={name}
        value={value}
        keyboardType="number-pad"
        selectTextOnFocus
        onChangeText={(text) => {
          // The empty text passes, as Number('') is 0, so a box can be cleared. With a maximum of
          // 23, "2" is reported but "24" is not, and the box keeps showing "2".
          if (/^\d{0,2}$/.test(text) && Number(text) <= maximum) onChange(text);
        }}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        style={[inputText, styles.input]}
      />
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  input: {
    borderRadius: 10,
    flex: 1,
    minHeight: 48,
    minWidth: 0,
    outlineStyle: 'solid',
    outlineWidth: 0,
    textAlign: 'center',
  },
});
