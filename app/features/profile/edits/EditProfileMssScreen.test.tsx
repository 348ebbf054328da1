import { act, fireEvent, screen } from '@testing-library/react-native';
import { open, press } from '../../../components/common/forms/fieldTesting';
import { NetworkOps } from '../../../services/NetworkOps';
import { draw, navigation } from '../../../workflow/workflowTesting';
import { EditProfileMssScreen } from './screens';

const request = (id: number, process_status_name: string) => ({
  id,
  request_history_uniq_id: `PE-${id}`,
  request_date: '2026-12-05',
  employee_name: 'ASHA VERMA',
  employee_id: '100101',
  process_status_name,
  access: 'REVIEW',
});
const answers: Record<string, unknown> = {
  'employee-profile-update': {
    listingType: 'approver',
    list: [request(7, 'Pending Review'), request(8, 'Approved')],
  },
  'employee-profile-update/7': { request_type_name: 'Change of Address', office_name: 'New Delhi' },
  'processstatus/process-statuses': [
    { id: 2, process_status_name: 'Pending Review' },
    { id: 4, process_status_name: 'Approved' },
  ],
};

test('the requests that wait are filtered by the name of their status, and decided', async () => {
  jest.spyOn(NetworkOps, 'get').mockImplementation(async (path) => {
    const data = answers[path.replace('api-corehr/corehr/v1/', '')];
    return { status: 200, data: data ?? { access: false } };
  });
  const post = jest.spyOn(NetworkOps, 'post').mockResolvedValue({ status: 200, message: 'Reviewed' });
  await draw(<EditProfileMssScreen navigation={navigation} route={{ name: 'editMss', params: {} }} />);
  expect(screen.getByText(/PE-8/)).toBeTruthy();

  await act(async () => press('Filter'));
  open('Status');
  fireEvent.press(screen.getByRole('radio', { name: 'Pending Review' }));
  press('Submit');
  await act(async () => press('Apply Filter'));
  expect(screen.queryByText(/PE-8/)).toBeNull();

  await act(async () => fireEvent.press(screen.getByText(/PE-7/)));
  expect(screen.getByText('Change of Address')).toBeTruthy();
  fireEvent.changeText(screen.getByLabelText('Remarks'), 'In order');
  await act(async () => press('Review'));
  expect(post.mock.lastCall?.slice(0, 2)).toEqual([
    'api-workflow/workflow/v1/approval/review',
    { process_id: '624', job_id: 7, comments: 'In order' },
  ]);
});
