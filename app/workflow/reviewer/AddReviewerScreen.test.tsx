/*
 * Walks through the screen as a manager would: picks an office type, an office and an employee,
 * gives a reason and presses Add. `draw` renders it with the real stores, while the network and
 * the toast are replaced. `LOOK_UPS` answers the reads by a part of their path, and the spy on
 * `post` shows what is sent. The tests share the stores and the mocks, and each begins with `open`
 * on a screen newly drawn.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { box, press } from '../../components/common/forms/fieldTesting';
import { showToast } from '../../platform/toast';
import { NetworkOps } from '../../services/NetworkOps';
import { draw, navigation } from '../workflowTesting';
import { AddReviewerScreen } from './AddReviewerScreen';

jest.mock('../../platform/toast');

const post = jest.spyOn(NetworkOps, 'post');

const place = { division_id: 21, division_name: 'Finance', section_id: 211, section_name: 'Payroll' };
const anjali = { id: 5013, employee_name: 'ANJALI', employee_id: '100113', designation_id: 32, ...place };

/** What the look-ups answer, by a part of their path. */
const LOOK_UPS: Record<string, unknown> = {
  'get-all-office-types': [{ id: 1, office_type_name: 'Head Office' }],
  'office_type_id=1': [
    { id: 11, office_name: 'Delhi' },
    { id: 12, office_name: 'Mumbai' },
  ],
  'office_id=11 & selective_fields=': [{ ...anjali, designation_name: 'Manager' }],
  'office_id=12 & selective_fields=': [],
  'histories?process_id=172&job_id=7': {
    list: [
      { id: 1, employee_name: 'ASHA', approved_on: '2026-03-02 10:30:00' },
      { id: 2, employee_name: 'RAJESH', approved_on: null },
    ],
  },
};
// The first entry whose key occurs in the path answers. An empty list is truthy, so office 12
// answers 200 with nobody in it, while a path without an entry gets 404.
jest.spyOn(NetworkOps, 'get').mockImplementation(async (path) => {
  const data = Object.entries(LOOK_UPS).find(([part]) => path.includes(part))?.[1];
  return { status: data ? 200 : 404, data };
});

/**
 * The look-up that a choice sets off begins at Submit; the asynchronous `act` lets it be answered
 * before the next step reads the screen.
 */
const pick = async (picker: string, option: string) => {
  fireEvent.press(box(picker));
  fireEvent.press(screen.getByRole('radio', { name: option }));
  await act(async () => press('Submit'));
};
const isLocked = (name: string) => box(name).props.accessibilityState?.disabled === true;
const add = () => act(async () => press('Add'));

const open = () => {
  const route = {
    name: 'AddReviewer',
    params: { item: { id: 7, process_id: '172' }, type: 'gift' },
  } as const;
  return draw(<AddReviewerScreen navigation={navigation} route={route} />);
};

// Clears the recorded calls but keeps the implementations, so a test that replaces `get` has to
// put the table back itself.
beforeEach(() => jest.clearAllMocks());

test('tells what has happened, and what is missing', async () => {
  await open();
  expect(screen.getByText('Date of Action - 02-03-2026')).toBeTruthy();
  expect(screen.queryByText('RAJESH')).toBeNull();
  await add();
  // Six pickers lack a choice; the reason, the one text field, has its own message.
  expect(screen.getAllByText('Please enter value')).toHaveLength(6);
  expect(screen.getByText('Please enter Reason')).toBeTruthy();
  expect(isLocked('Office')).toBe(true);
});

test('the history, which is only shown, may fail and is tried again by itself', async () => {
  const answer = jest.mocked(NetworkOps.get).getMockImplementation();
  jest.mocked(NetworkOps.get).mockImplementation(async (path, ...rest) => {
    return path.includes('histories') ? { status: 500 } : answer?.(path, ...rest);
  });
  await open();
  await pick('Office Type', 'Head Office');
  if (answer) jest.mocked(NetworkOps.get).mockImplementation(answer);
  await act(async () => press('Try again'));
  expect(screen.getByText('ASHA')).toBeTruthy();
  expect(box('Office Type')).toHaveTextContent('Head Office');
});

test('another office takes back the employee and where they work', async () => {
  await open();
  await pick('Office Type', 'Head Office');
  await pick('Office', 'Delhi');
  await pick('Employee List', 'ANJALI 100113');
  expect(box('Division')).toHaveTextContent('Finance');
  expect(isLocked('Division')).toBe(true);

  // Nobody works in Mumbai: the empty answer locks the employee picker, and the place of the
  // employee chosen before goes with it.
  await pick('Office', 'Mumbai');
  expect(box('Division')).toHaveTextContent('__');
  expect(isLocked('Employee List')).toBe(true);
  // Only the next read fails. It is that of the employees in Delhi, since the offices are there
  // already.
  jest.mocked(NetworkOps.get).mockResolvedValueOnce({ status: 500 });
  await pick('Office', 'Delhi');
  expect(showToast).toHaveBeenCalledWith('Something went wrong', 'error');
  fireEvent.changeText(screen.getByLabelText('Reason'), 'Please check');
  await add();
  expect(post).not.toHaveBeenCalled();
});

test('hands the request over, or stays as it is when that fails', async () => {
  await open();
  await pick('Office Type', 'Head Office');
  await pick('Office', 'Delhi');
  await pick('Employee List', 'ANJALI 100113');
  fireEvent.changeText(screen.getByLabelText('Reason'), 'Please check');
  // The refusal comes first, so that the second press proves that the form has kept its values.
  post.mockResolvedValueOnce({ status: 422, message: 'No' });
  await add();
  expect(showToast).toHaveBeenLastCalledWith('No', 'error');
  expect(navigation.goBack).not.toHaveBeenCalled();

  post.mockResolvedValueOnce({ status: 200, message: 'Reviewer added' });
  await add();
  // The ids of the division, section and designation come from the employee's record, as numbers.
  // Any further arguments of `post` are left out of the comparison.
  expect(post.mock.lastCall?.slice(0, 2)).toEqual([
    'api-workflow/workflow/v1/approval/reviewer',
    {
      comments: 'Please check',
      reviewer_designation_id: 32,
      reviewer_division_id: 21,
      reviewer_section_id: 211,
      reviewer_office_id: 11,
      reviewer_office_type_id: 1,
      employee_master_id: 5013,
      process_id: '172',
      job_id: 7,
    },
  ]);
  expect(navigation.goBack).toHaveBeenCalledTimes(1);
  expect(showToast).toHaveBeenLastCalledWith('Reviewer added', 'success');
});
