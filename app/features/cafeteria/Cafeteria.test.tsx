import { act, fireEvent, screen } from '@testing-library/react-native';
import { box, open, press } from '../../components/common/forms/fieldTesting';
import * as Utils from '../../core/Utils';
import { NetworkOps } from '../../services/NetworkOps';
import { draw, navigation, ownRequest, stores } from '../../workflow/workflowTesting';
import { CafeteriaApply } from './CafeteriaApply';
import { CafeteriaFormScreen } from './screens';

const categories = [
  { id: 1, cafeteria_allowance_name: 'Books', percentage_rate: '10' },
  { id: 2, cafeteria_allowance_name: 'Vehicle', percentage_rate: 22 },
  { id: 3, cafeteria_allowance_name: 'Help', percentage_rate: '5.5' },
];

const stored = {
  requestDetail: [{ id: 71, allowance_type_id: '3', allowance_type_name: 'Help', applicable_percent: '4.5' }],
  applicable_percentage: 4,
};

let defaultTotal: number | undefined = 32;

jest.spyOn(NetworkOps, 'get').mockImplementation(async (path) => {
  if (path.endsWith('/7')) return { status: 200, data: [stored] };
  if (!defaultTotal) return { status: 500 };
  return {
    status: 200,
    data: path.endsWith('percent')
      ? { cafeteria_percent: defaultTotal, max_limit_for_cafeteria_allowance: 35 }
      : categories,
  };
});
const post = jest.spyOn(NetworkOps, 'post').mockResolvedValue({ status: 201 });
const toast = jest.spyOn(Utils, 'showToast').mockImplementation();

const tick = (name: string | RegExp) => fireEvent.press(screen.getByRole('checkbox', { name }));
const submit = () => act(async () => press('Submit'));
const total = () => screen.getByLabelText('Total Selected Percentage Allowance').props.value;

test('allowances above the default total name the one that exceeds it', async () => {
  await draw(<CafeteriaFormScreen navigation={navigation} route={{ name: 'cafeteriaApply', params: {} }} />);
  await submit();
  expect(toast).toHaveBeenLastCalledWith('Please check the instructions if you want to proceed');
  tick(/^I hereby opt/);
  await submit();
  expect(toast).toHaveBeenLastCalledWith('Please Select Allowance Category');

  tick('Books');
  tick('Vehicle');
  expect(total()).toBe('32');
  const exceeded = 'Exceeded Percentage Allowance';
  expect(box(exceeded)).toBeDisabled();
  tick('Help');
  expect(total()).toBe('37');
  expect(box(exceeded)).toBeEnabled();
  expect(box(exceeded)).toHaveTextContent('Books');
  open(exceeded);
  fireEvent.press(screen.getByRole('radio', { name: 'Vehicle' }));
  // that of the sheet stands before that of the form
  fireEvent.press(screen.getAllByRole('button', { name: 'Submit' })[0] ?? box(exceeded));
  await submit();
  expect(post.mock.lastCall?.[1]).toMatchObject({
    types_of_allowances: [
      { allowance_type_id: 1, applicable_percent: '10', allowance_type_name: 'Books' },
      { allowance_type_id: 2 },
      { allowance_type_id: 3 },
    ],
    is_declared: 1,
    exceeded_allowance: 2,
    totalPercent: '37',
  });
});

test('a stored request shows what was taken then; a change takes the percentages of today', async () => {
  const put = jest.spyOn(NetworkOps, 'put').mockResolvedValue({ status: 200 });
  const seen = new CafeteriaApply(stores);
  await seen.open('view', ownRequest(7));
  expect(seen.selectedPercentage).toBe('4');
  expect(seen.allowanceCategory).toMatchObject([{ 'S.NO': 1, PERCENTAGE: '4.5', id: 71 }]);

  const changed = new CafeteriaApply(stores);
  await changed.open('edit', ownRequest(7));
  changed.check1 = '1';
  expect(await changed.save('edit')).toEqual({ status: true });
  expect(put.mock.lastCall?.[1]).toEqual({
    types_of_allowances: [{ allowance_type_id: 3, applicable_percent: '5.5', allowance_type_name: 'Help' }],
    is_declared: 1,
    employee_id: stores.AuthStore.empId,
  });
});

test('a stored total above the default opens no choice before a tick; a view needs the stored request only', async () => {
  defaultTotal = 4;
  const changed = new CafeteriaApply(stores);
  await changed.open('edit', ownRequest(7));
  expect(changed).toMatchObject({ selectedPercentage: '5', isExceeded: false });
  for (const row of changed.allowanceCategory) row.SELECT = true;
  expect(changed).toMatchObject({ isExceeded: true, expectedPercentage: { length: 3 } });

  defaultTotal = undefined;
  const seen = new CafeteriaApply(stores);
  await seen.open('view', ownRequest(7));
  expect(seen).toMatchObject({ selectedPercentage: '4', defaultPercentage: '' });
  await expect(new CafeteriaApply(stores).open('edit', ownRequest(7))).rejects.toThrow();
});
