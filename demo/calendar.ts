/**
 * Keeps the holidays as month and day alone, so that one list serves whatever year is asked for:
 * 2026 turns '01-26' into '2026-01-26'.
 */
const holidays = [
  { date: '01-26', title: 'Republic Day', type: 'Gazetted Holiday' },
  { date: '04-14', title: 'Ambedkar Jayanti', type: 'Restricted Holiday' },
  { date: '05-01', title: 'Labour Day', type: 'Restricted Holiday' },
  { date: '08-15', title: 'Independence Day', type: 'Gazetted Holiday' },
  { date: '10-02', title: 'Gandhi Jayanti', type: 'Gazetted Holiday' },
  { date: '12-25', title: 'Christmas Day', type: 'Gazetted Holiday' },
];

export const holidaysOf = (year: number) =>
  holidays.map(({ date, ...holiday }) => ({ ...holiday, date: `${year}-${date}` }));
