import { fireEvent, screen } from '@testing-library/react-native';
import { box, press } from '../../components/common/forms/fieldTesting';
import { NetworkOps } from '../../services/NetworkOps';
import { decide, drawFooter, post, posted, remark, send } from '../../workflow/approval/approvalTesting';
import type { SupplementProps } from '../../workflow/approval/decision';
import { PeriodInput } from './PeriodInput';
import { EffectiveDates } from './screens';

jest.mock('../../platform/toast');

const Period = (props: SupplementProps) => (
  <PeriodInput {...props} from="Effective from Date" to="Effective to Date" send={send} />
);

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

test('an establishment is granted from its first day to its last', async () => {
  const put = jest.spyOn(NetworkOps, 'put').mockResolvedValue({ status: 200 });
  await drawFooter('reviewer', { Supplement: EffectiveDates });
  remark();
  pickDay('Effective from Date', /^10 /);
  pickDay('Effective to Date', /^20 /);
  await decide('Review');
  expect(put.mock.lastCall?.[1]).toEqual({
    start_date: expect.stringMatching(/-10$/),
    end_date: expect.stringMatching(/-20$/),
  });
});
