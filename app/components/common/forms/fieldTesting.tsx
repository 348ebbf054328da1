import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { createRef, type ReactElement } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import type { FieldHandle } from './fields';

const insets = { top: 0, right: 0, bottom: 0, left: 0 };
const metrics = { frame: { x: 0, y: 0, width: 360, height: 700 }, insets };

/** What a test of a single field stands in. */
export function inApp(field: ReactElement) {
  return <SafeAreaProvider initialMetrics={metrics}>{field}</SafeAreaProvider>;
}

/** Keeps the handle of the field under test, for the functions below. */
export const handleRef = createRef<FieldHandle>();

/** Asks the field for something, as its form would. */
export function ask<Answer>(question: (field: FieldHandle) => Answer): Answer | undefined {
  let answer: Answer | undefined;
  act(() => {
    if (handleRef.current) answer = question(handleRef.current);
  });
  return answer;
}

export const value = () => ask((field) => field.getValue());

export const button = (name: string) => screen.getByRole('button', { name });
export const press = (name: string) => fireEvent.press(button(name));

export const box = (name: string) => screen.getByRole('combobox', { name });
export const inBox = (name: string) => within(box(name));
export const open = (name: string) => fireEvent.press(box(name));

/** Opens a chooser, takes an option and submits. */
export function choose(name: string, option: string): void {
  open(name);
  press(option);
  press('Submit');
}
