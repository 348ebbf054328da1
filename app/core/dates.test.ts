/*
 * Checks that the readers turn the various spellings of services into one form of day, month and
 * time, with empty text for what is invalid, and that the writers and day counts build on that
 * form.
 */
import {
  dashDate,
  dateFormat,
  getDateDiffernce,
  lastDayOfMonth,
  slashDate,
  toDay,
  toMonth,
  toTime,
  yearSlashDate,
} from './dates';

// The day is taken from the text as written, so neither Z nor +05:30 shifts it. The Date rows are
// built from local parts and hold in any time zone. 30 February is refused because the day is
// checked against the length of its month.
test.each([
  ['2024-03-05', '2024-03-05'],
  ['2024-03-05 23:30:00', '2024-03-05'],
  ['2024-03-05T23:30:00.000Z', '2024-03-05'],
  ['2024-03-05T02:00:00+05:30', '2024-03-05'],
  ['2024/3/5', '2024-03-05'],
  ['05-03-2024', '2024-03-05'],
  ['05/03/2024 10:15', '2024-03-05'],
  [new Date(2024, 2, 5, 23, 59), '2024-03-05'],
  [new Date(2024, 2, 5, 0, 1), '2024-03-05'],
  ['0000-00-00', ''],
  ['30-02-2024', ''],
  ['Invalid date', ''],
  [new Date('none'), ''],
  ['', ''],
  [null, ''],
  [undefined, ''],
])('the day of %p', (value, day) => {
  expect(toDay(value)).toBe(day);
});

test.each([
  ['03/2024', '2024-03-01'],
  ['3-2024', '2024-03-01'],
  ['2024-03', '2024-03-01'],
  ['2024-03-17', '2024-03-01'],
  ['17/03/2024', '2024-03-01'],
  ['13/2024', ''],
])('the month of %p', (value, month) => {
  expect(toMonth(value)).toBe(month);
});

test.each([
  ['9:05', '09:05'],
  ['18:10:59', '18:10'],
  ['2024-03-05 18:10:59', '18:10'],
  ['05/03/2024 18:10', '18:10'],
  ['24:00', ''],
  ['2024-03-05', ''],
  [null, ''],
])('the time of %p', (value, time) => {
  expect(toTime(value)).toBe(time);
});

// For a missing day only `dateFormat` gives a sign; the others stay empty.
test('a day is written as it is shown and as services ask for it', () => {
  const written = (value: unknown) =>
    [dashDate, slashDate, yearSlashDate, dateFormat].map((write) => write(value));
  expect(written('2024-03-05T18:30:00Z')).toEqual(['05-03-2024', '05/03/2024', '2024/03/05', '05-03-2024']);
  expect(written(null)).toEqual(['', '', '', '_']);
});

test('counts days', () => {
  expect(getDateDiffernce('2024-03-05', '05-03-2024')).toBe(0);
  // One millisecond is rounded up to a whole day.
  expect(getDateDiffernce(new Date(0), new Date(1))).toBe(1);
  // The order of the two days does not matter, and 29 February is counted: one day to it and five
  // into March.
  expect(getDateDiffernce('2024-03-05', '2024-02-28')).toBe(6);
  expect([2023, 2024, 1900, 2000].map((year) => lastDayOfMonth(year, 2))).toEqual([28, 29, 28, 29]);
  expect(lastDayOfMonth(2024, 12)).toBe(31);
});
