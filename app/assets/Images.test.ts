import { DashboardIcons, Images } from './Images';

test('the registry has its names and shares only two pictures', () => {
  expect(Object.keys(Images)).toHaveLength(109);
  expect(new Set(Object.values(Images)).size).toBe(107);
  expect(Images.calender).toBe(Images.calendar);
  expect(Images.Salary).toBe(Images.Directory);
  expect(Images.salary).not.toBe(Images.Salary);
  expect(new Set(Object.values(DashboardIcons)).size).toBe(9);
});
