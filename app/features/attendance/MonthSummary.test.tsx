import { readAttendance } from '../../workflow/information/records';
import { countMarks } from './MonthSummary';

test('a month is counted by its marks, those of working days first', () => {
  const days = [
    ['2025-03-01', 'Weekly Off'],
    ['2025-03-02', 'Weekly Off'],
    ['2025-03-08', 'Weekly Off'],
    ['2025-03-03', 'Absent'],
    ['2025-03-04', 'Present'],
    ['2025-03-09', 'Present'],
  ].map(([start, title]) => readAttendance({ start, title }));
  expect(countMarks(days).map(({ mark, count }) => `${count} ${mark}`)).toEqual([
    '2 Present',
    '1 Absent',
    '3 Weekly Off',
  ]);
});
