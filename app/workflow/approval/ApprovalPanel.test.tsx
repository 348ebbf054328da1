/*
 * Draws the approval footer for a manager in a given role, works it as a user would, and checks
 * which requests leave and which messages show. drawFooter renders it, remark and choose fill the
 * fields, decide presses a button, and posted and body read what the post spy caught. Several
 * tests press twice: first with a gap, which must send nothing, then with the gap filled. The
 * answers of post and send are set anew before each test, so a refusal set in one does not reach
 * the next.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { press } from '../../components/common/forms/fieldTesting';
import { showToast } from '../../platform/toast';
import { NetworkOps } from '../../services/NetworkOps';
import { stores } from '../workflowTesting';
import { body, choose, decide, drawFooter, post, posted, remark, send, shows } from './approvalTesting';

jest.mock('../../platform/toast');

test('nothing can be decided before it is known whether the manager dispatches; all else may fail', async () => {
  // The spy reads this variable at each request, so the test can change the answer between two
  // presses.
  let dispatching = { status: 500 };
  // Only the question about dispatching gets the changing answer. All other requests keep failing,
  // and the panel has to appear in spite of them.
  jest
    .spyOn(NetworkOps, 'get')
    .mockImplementation(async (path) => (path.endsWith('=dispatch') ? dispatching : { status: 500 }));
  await drawFooter('unknown');
  await decide('Try again');
  expect(screen.queryByRole('button', { name: 'Review' })).toBeNull();
  // A 403 settles the question: this manager does not dispatch, and the reviewer's buttons appear.
  // The 500 before left it open.
  dispatching = { status: 403 };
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
    // With documents allowed, the body carries the key even when nothing is attached, hence the
    // empty list expected below.
    await drawFooter(role, { documents: true });
    await decide(button);
    // The default normalizer would shrink the double blank in the reviewer's text to one, and the
    // exact match would fail.
    expect(screen.getByText(message, { normalizer: (text) => text })).toBeTruthy();
    expect(post).not.toHaveBeenCalled();

    remark();
    await decide(button);
    // The last part of the path is not always the action's name: `reviewer` posts to review, and
    // `postFacto` to post-facto.
    expect(posted()).toEqual([path]);
    expect(body()).toEqual({ process_id: '172', job_id: 7, comments: 'In order', documents: [] });
    expect(showToast).toHaveBeenCalledWith('Done', 'success');
  });

  test('asks for the file of a document, and for remarks, at once', async () => {
    await drawFooter('reviewer', { documents: true });
    // A name without a file is a half-filled document, which must hold the decision back.
    fireEvent.changeText(screen.getByLabelText('Document Name'), 'Bill');
    await decide('Review');
    shows('Please Attach Document');
    shows(/Please enter remarks/);

    // a name that was missed by "Add" is no longer asked for
    fireEvent.changeText(screen.getByLabelText('Document Name'), '');
    await decide('Add');
    remark();
    await decide('Review');
    expect(posted()).toEqual(['review']);
  });

  test('to dispatch needs an employee too', async () => {
    await drawFooter('dispatch');
    // The row's access is APPROVE, but being able to dispatch comes first, so the approver's
    // button is absent.
    expect(screen.queryByRole('button', { name: 'Approve' })).toBeNull();
    await decide('Dispatch');
    shows('Please enter dispatcher remarks');
    shows('Please enter value');
    remark();
    await decide('Dispatch');
    expect(post).not.toHaveBeenCalled();
    // a screen reader goes on from the box that lacks its choice
    await waitFor(() =>
      expect(AccessibilityInfo.sendAccessibilityEvent).toHaveBeenLastCalledWith(
        expect.objectContaining({
          props: expect.objectContaining({ accessibilityHint: 'Please enter value' }),
        }),
        'focus',
      ),
    );

    // The option shows the name, while the body gets the id behind it, 5005.
    choose('Dispatch To', 'NEHA JOSHI');
    await decide('Dispatch');
    expect(posted()).toEqual(['dispatch']);
    expect(body()).toMatchObject({ next_reviewer_employee_master_id: 5005 });
  });

  test('is not for everybody', async () => {
    await drawFooter('nobody');
    // The row would allow Add Reviewer, yet not even that link is drawn.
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
    // Both presses share one act, so the second comes while the first still waits for its answer.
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
  // `granted` fills the field at first, and `asked` is the limit.
  const amount = { label: 'Amount Sanctioned', from: 'granted', max: 'asked', send };
  const enter = (text: string) => fireEvent.changeText(screen.getByLabelText('Amount Sanctioned *'), text);

  // Amounts are compared by their whole part: 0.5 counts as 0 and is refused, while 1200.5 counts
  // as 1200 and passes a limit of 1200. Post Facto grants, so it has the same limit as Approve.
  // Reject accepts an empty amount, but the field itself refuses a minus for any button.
  test.each([
    ['Approve', '', 'Please enter Amount Sanctioned'],
    ['Approve', 'all', 'Please enter Amount Sanctioned'],
    ['Approve', '-5', 'Please enter a number without a minus'],
    ['Reject', '-5', 'Please enter a number without a minus'],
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
    if (message) shows(message);
    else expect(screen.queryByText(/Amount Sanctioned c|enter Amount/)).toBeNull();

    remark();
    await decide(button);
    // The service gets the text as typed, so 1200.5 is sent with its fraction.
    expect(send.mock.calls).toEqual(message ? [] : [[stores, expect.objectContaining({ id: 7 }), text]]);
    expect(post).toHaveBeenCalledTimes(message ? 0 : 1);
  });

  // A grant depends on the amount being stored first, so a refused amount holds it back. A
  // rejection is posted all the same.
  test.each([
    ['Approve', 0],
    ['Post Facto', 0],
    ['Reject', 1],
  ])('that the server refuses lets %s send %i decisions', async (button, decisions) => {
    send.mockResolvedValue({ status: 422, message: 'Above the limit' });
    // An amount equal to the limit is valid, so only the server's answer can stop the decision
    // here.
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
