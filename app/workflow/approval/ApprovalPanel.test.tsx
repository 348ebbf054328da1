import { act, fireEvent, screen } from '@testing-library/react-native';
import { observable } from 'mobx';
import { box, open, press } from '../../components/common/forms/fieldTesting';
import type { Envelope } from '../../core/answers';
import { showToast } from '../../platform/toast';
import { NetworkOps } from '../../services/NetworkOps';
import { toOption } from '../options';
import type { RequestRow } from '../requests/rows';
import { draw, navigation, stores } from '../workflowTesting';
import { AllowanceInput } from './AllowanceInput';
import { type ApprovalDescription, ApprovalFooter } from './ApprovalFooter';
import { CasteInput } from './CasteInput';
import type { SupplementProps } from './decision';
import { PeriodInput } from './PeriodInput';

jest.mock('../../platform/toast');

const post = jest.spyOn(NetworkOps, 'post');
const send = jest.fn<Promise<Envelope>, unknown[]>();

/** The last part of each path that was posted to. */
const posted = () => post.mock.calls.map(([path]) => path.split('/').pop());
const body = () => post.mock.lastCall?.[1];

beforeEach(() => {
  jest.clearAllMocks();
  post.mockResolvedValue({ status: 200, message: 'Done' });
  send.mockResolvedValue({ status: 200 });
});

const Period = (props: SupplementProps) => (
  <PeriodInput {...props} from="Effective from Date" to="Effective to Date" send={send} />
);
const Allowance = (props: SupplementProps) => (
  <AllowanceInput
    {...props}
    label="Amount Sanctioned"
    claim={{ specialist_amount: '1500.50', ...props.row.details }}
    granted="1500"
    send={send}
  />
);
const Caste = (props: SupplementProps) => (
  <CasteInput {...props} answer={props.row.details?.answer} send={send} />
);

const ROLES = {
  reviewer: { access: 'REVIEW' },
  approver: { access: 'APPROVE', postFacto: true },
  dispatch: { access: 'APPROVE', can_dispatch: true, dispatchData: [toOption('NEHA JOSHI', 5005)] },
  nobody: { access: 'VIEW', addReviewer: true },
  unknown: { access: 'REVIEW', can_dispatch: undefined, hasNoAccess: true },
};

async function drawFooter(role: keyof typeof ROLES, approval: ApprovalDescription = {}, details = {}) {
  const row: RequestRow = observable({
    id: 7,
    process_id: '172',
    uniqueId: 'GN-7',
    requestDate: '',
    show: true,
    details,
    raw: {},
    can_dispatch: false,
    ...ROLES[role],
  });
  const footer = { row, approval, workflow: 'gift', process: '172', navigation };
  await draw(<ApprovalFooter {...footer} />);
}

function choose(picker: string, option: string) {
  open(picker);
  fireEvent.press(screen.getByRole('radio', { name: option }));
  press('Submit');
}
const remark = (text = 'In order') => fireEvent.changeText(screen.getByLabelText(/Remarks$/), text);
const decide = (button: string) => act(async () => press(button));
const shows = (text: string | RegExp) => expect(screen.getByText(text)).toBeTruthy();

test('nothing can be decided before it is known what the manager may do', async () => {
  const get = jest.spyOn(NetworkOps, 'get').mockResolvedValueOnce({ status: 500 });
  get.mockResolvedValue({ status: 403 });
  await drawFooter('unknown');
  await decide('Try again');
  expect(screen.queryByRole('button', { name: 'Review' })).toBeNull();
  await decide('Try again');
  expect(screen.getByRole('button', { name: 'Review' })).toBeTruthy();
});

describe('the decision', () => {
  test.each([
    ['reviewer', 'Review', 'Please enter  remarks', 'review'],
    ['reviewer', 'Revert', 'Please enter  remarks', 'revert'],
    ['approver', 'Approve', 'Please enter approver remarks', 'approve'],
    ['approver', 'Reject', 'Please enter approver remarks', 'reject'],
    ['approver', 'Post Facto', 'Please enter approver remarks', 'post-facto'],
    ['dispatch', 'Revert', 'Please enter dispatcher remarks', 'revert'],
  ] as const)('of a %s, %s, needs remarks', async (role, button, message, path) => {
    await drawFooter(role, { documents: true });
    await decide(button);
    expect(screen.getByText(message, { normalizer: (text) => text })).toBeTruthy();
    expect(post).not.toHaveBeenCalled();

    remark();
    await decide(button);
    expect(posted()).toEqual([path]);
    expect(body()).toEqual({ process_id: '172', job_id: 7, comments: 'In order', documents: [] });
    expect(showToast).toHaveBeenCalledWith('Done', 'success');
  });

  test('to dispatch needs an employee too', async () => {
    await drawFooter('dispatch');
    expect(screen.queryByRole('button', { name: 'Approve' })).toBeNull();
    await decide('Dispatch');
    shows('Please enter dispatcher remarks');
    shows('Please enter value');
    remark();
    await decide('Dispatch');
    expect(post).not.toHaveBeenCalled();

    choose('Dispatch To', 'NEHA JOSHI');
    await decide('Dispatch');
    expect(posted()).toEqual(['dispatch']);
    expect(body()).toMatchObject({ next_reviewer_employee_master_id: 5005 });
  });

  test('is not for everybody', async () => {
    await drawFooter('nobody');
    expect(screen.queryAllByRole('button')).toEqual([]);
  });

  test('without a way back is left to reviewers only', async () => {
    await drawFooter('reviewer', { hideRevert: true });
    expect(screen.queryByRole('button', { name: 'Revert' })).toBeNull();
    screen.unmount();
    await drawFooter('approver', { hideRevert: true });
    expect(screen.getByRole('button', { name: 'Reject' })).toBeTruthy();
  });

  test('keeps its text when it is refused, and ignores a second press meanwhile', async () => {
    await drawFooter('reviewer');
    remark();
    post.mockResolvedValue({ status: 409, message: 'Somebody else was faster' });
    await act(async () => {
      press('Review');
      press('Review');
    });
    expect(post).toHaveBeenCalledTimes(1);
    expect(showToast).toHaveBeenCalledWith('Somebody else was faster', 'error');
    expect(screen.getByLabelText('Remarks').props.value).toBe('In order');
  });
});

describe('an amount', () => {
  const amount = { label: 'Amount Sanctioned', from: 'granted', max: 'asked', send };
  const enter = (text: string) => fireEvent.changeText(screen.getByLabelText('Amount Sanctioned *'), text);

  test.each([
    ['Approve', '', 'Please enter Amount Sanctioned'],
    ['Approve', 'all', 'Please enter Amount Sanctioned'],
    ['Approve', '-5', "Amount Sanctioned can't be zero"],
    ['Approve', '0.5', "Amount Sanctioned can't be zero"],
    ['Approve', '1201', 'Amount Sanctioned cannot be greater than Total Amount'],
    ['Approve', '1200.5', undefined],
    ['Reject', '', undefined],
    ['Post Facto', '9999', 'Amount Sanctioned cannot be greater than Total Amount'],
  ])('on %s of "%s" gives the message %s', async (button, text, message) => {
    await drawFooter('approver', { amount }, { granted: 900, asked: '1200' });
    enter(text);
    await decide(button);
    shows('Please enter approver remarks');
    expect(screen.queryByText(/Amount Sanctioned c|enter Amount/)).toBeNull();

    remark();
    await decide(button);
    if (message) shows(message);
    expect(send.mock.calls).toEqual(message ? [] : [[stores, expect.objectContaining({ id: 7 }), text]]);
    expect(post).toHaveBeenCalledTimes(message ? 0 : 1);
  });

  test.each([
    ['Approve', 0],
    ['Post Facto', 0],
    ['Reject', 1],
  ])('that the server refuses lets %s send %i decisions', async (button, decisions) => {
    send.mockResolvedValue({ status: 422, message: 'Above the limit' });
    await drawFooter('approver', { amount }, { granted: 900, asked: 900 });
    remark();
    await decide(button);
    expect(post).toHaveBeenCalledTimes(decisions);
    if (!decisions) expect(showToast).toHaveBeenCalledWith('Above the limit', 'error');
  });

  test('is not asked of somebody who dispatches', async () => {
    await drawFooter('dispatch', { amount });
    expect(screen.queryByLabelText('Amount Sanctioned *')).toBeNull();
  });
});

const pickDay = (name: string, day: RegExp) => {
  fireEvent.press(box(name));
  fireEvent.press(screen.getByRole('button', { name: day }));
  press('Submit');
};

test('a period is needed for every decision', async () => {
  await drawFooter('approver', { Supplement: Period });
  remark();
  await decide('Reject');
  expect(screen.getAllByText('Please select date')).toHaveLength(2);
  expect(post).not.toHaveBeenCalled();

  pickDay('Effective from Date', /^10 /);
  pickDay('Effective to Date', /^20 /);
  await decide('Reject');
  const day = (end: string) => expect.stringMatching(new RegExp(`^\\d{4}-\\d\\d-${end}$`));
  expect(send.mock.calls).toEqual([[{ from_date: day('10'), to_date: day('20') }]]);
  expect(posted()).toEqual(['reject']);
});

describe('a medical allowance', () => {
  const show = (claim: object) => drawFooter('reviewer', { Supplement: Allowance }, claim);
  const enter = (text: string) => fireEvent.changeText(screen.getByLabelText('Amount Sanctioned *'), text);

  test.each(['', 'none', '-5'])('with the amount "%s" tells at once what is missing', async (text) => {
    await show({});
    enter(text);
    await decide('Revert');
    shows(/Please enter remarks/);
    shows('Please select date');
    shows('Please enter Amount Sanctioned');
  });

  test('is bound by the amount claimed', async () => {
    await show({ effective_date: '2026-03-02' });
    remark();
    enter('1501');
    await decide('Revert');
    expect(showToast).toHaveBeenCalledWith(
      'Amount Sanctioned cannot be greater than  Amount Claimed',
      'error',
    );
    expect(post).not.toHaveBeenCalled();
  });

  test('sends what it started with and what was changed', async () => {
    await show({ effective_date: '2026-03-02', is_nursing: '1', is_xray: '1', is_injection: '0' });
    remark();
    // a day that must be there stays when it is pressed again
    open('Effective Date *');
    press('2 March 2026');
    press('Submit');
    fireEvent.press(screen.getByRole('checkbox', { name: 'Consultation/Diet' }));
    fireEvent.press(screen.getByRole('checkbox', { name: 'Nursing&Accommodation' }));
    await decide('Review');
    const kinds = ['is_consultation', 'is_xray'];
    expect(send.mock.calls).toEqual([[{ kinds, amount: '1500', effectiveDate: '2026-03-02' }]]);
    expect(posted()).toEqual(['review']);
  });
});

describe('the caste question', () => {
  const show = (answer?: unknown) => drawFooter('approver', { Supplement: Caste }, { answer });

  test.each([
    [undefined, 'No', 0],
    [0, 'No', 0],
    ['1', 'Yes', 1],
  ])('starts from %s with %s, and is answered after the decision', async (stored, label, answer) => {
    await show(stored);
    expect(box('Any Caste Dispute')).toHaveTextContent(label);
    remark();
    send.mockImplementation(async () => {
      expect(post).toHaveBeenCalledTimes(1);
      return { status: 200 };
    });
    await decide('Approve');
    expect(send.mock.calls).toEqual([[answer]]);
  });

  test('takes another answer', async () => {
    await show();
    choose('Any Caste Dispute', 'Yes');
    remark();
    await decide('Reject');
    expect(send.mock.calls).toEqual([[1]]);
  });
});
