import DateTimePicker, { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import type { ComponentType } from 'react';
import { isAndroid } from './device';

interface Options {
  mode: 'date' | 'time';
  value: Date;
  minimumDate?: Date;
  maximumDate?: Date;
}

interface DialogOptions extends Options {
  onChoose(value: Date): void;
  onDismiss(): void;
}

interface WheelProps extends Options {
  locale?: string;
  onChange(value: Date): void;
}

/** Opens the phone's own dialog for a date or a time. Only Android has one. */
export const openChooser: ((options: DialogOptions) => void) | undefined = isAndroid
  ? ({ onChoose, ...options }) =>
      DateTimePickerAndroid.open({
        ...options,
        is24Hour: true,
        onValueChange: (_, value) => onChoose(value),
        onError: options.onDismiss,
      })
  : undefined;

/** The wheel of iOS, to stand in a sheet. Where neither is there, the app draws a chooser of its own. */
export const Wheel: ComponentType<WheelProps> | undefined = isAndroid
  ? undefined
  : ({ onChange, ...options }) => (
      <DateTimePicker {...options} display="spinner" onValueChange={(_, value) => onChange(value)} />
    );
