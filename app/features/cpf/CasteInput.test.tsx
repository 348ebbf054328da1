import { box } from '../../components/common/forms/fieldTesting';
import { choose, decide, drawFooter, post, remark, send } from '../../workflow/approval/approvalTesting';
import type { SupplementProps } from '../../workflow/approval/decision';
import { CasteInput } from './CasteInput';

jest.mock('../../platform/toast');

const Caste = (props: SupplementProps) => (
  <CasteInput {...props} answer={props.row.details?.answer} send={send} />
);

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
