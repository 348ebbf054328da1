import type { TextStyle } from 'react-native';

/* Words that are longer than their place, as e-mail addresses are, would be broken anywhere. */

/** The letters that half a line of a phone has room for, and a whole one. */
const HALF_LINE = 17;
const LINE = 34;

const longest = (text: unknown): number =>
  Math.max(
    ...String(text ?? '')
      .split(/[\s-]/)
      .map(({ length }) => length),
  );

/** Whether a text needs a line of its own. */
export const hasLongWord = (text: unknown): boolean => longest(text) > HALF_LINE;

/** Sets a text a little smaller where its longest word has no room on a whole line. */
export const fitted = (text: unknown, fontSize: number): TextStyle | false =>
  longest(text) > LINE && { fontSize: fontSize * Math.max(0.8, LINE / longest(text)) };
