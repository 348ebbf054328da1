/*
 * Guards the picture tables against a name that shows another name's picture by mistake.
 */
import { DashboardIcons, Images } from './Images';

test('each name has a picture of its own, but for two pairs that share one', () => {
  const pictures = [...Object.entries(Images), ...Object.entries(DashboardIcons)];
  const shared = pictures.filter((one) => pictures.some((other) => other !== one && other[1] === one[1]));
  // The default sort puts capitals first, hence 'Salary' before 'calendar'.
  expect(shared.map(([name]) => name).sort()).toEqual(['Directory', 'Salary', 'calendar', 'calender']);
});
