import { act, screen } from '@testing-library/react-native';
import { press } from '../../components/common/forms/fieldTesting';
import { showToast } from '../../platform/toast';
import { NetworkOps } from '../../services/NetworkOps';
import { toOption } from '../../workflow/options';
import { draw, navigation, stores } from '../../workflow/workflowTesting';
import { MyAttendanceScreen } from './MyAttendanceScreen';

jest.mock('../../platform/toast');

const year = new Date().getFullYear();

test('the filter opens once it has all its options, whatever another page has loaded', async () => {
  stores.Corehr.attendanceYear = [toOption(String(year), 0)];
  const get = jest.spyOn(NetworkOps, 'get').mockResolvedValue({ status: 500 });
  await draw(<MyAttendanceScreen navigation={navigation} route={{ name: 'attandence', params: {} }} />);
  await act(async () => press('Filter'));
  expect(showToast).toHaveBeenCalledWith('Something went wrong', 'error');
  expect(screen.queryByRole('combobox', { name: 'Year' })).toBeNull();

  get.mockResolvedValue({ status: 200, data: [year, year - 1] });
  await act(async () => press('Filter'));
  expect(screen.getByRole('combobox', { name: 'Year' })).toHaveTextContent(String(year));
});
