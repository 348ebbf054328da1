/** @jest-environment node */
import { afterAll, beforeAll, expect, it } from '@jest/globals';
import dayjs from 'dayjs';
import { ServiceEnum } from '../../../app/services/ServiceEnum';
import type { Answer } from '../../answers';
import { type Demo, startDemo } from '../../client';
import { clockOn } from '../../clock';
import { findEmployee, signIns } from '../../people';
import { day } from '../../state';

let api: Demo;

// One running demo serves the whole file, and it is closed at the end so that nothing keeps the
// process alive.
beforeAll(async () => {
  api = await startDemo();
});
afterAll(() => api.close());

it('a rejected request frees its day, and an approved one corrects the calendar', async () => {
  const employee = await api.signIn(signIns.employee.id);
  // The order matters: `decide` pairs these three by index with its three steps.
  const managers = await Promise.all(
    [signIns.manager, signIns.reviewer, signIns.approver].map(({ id }) => api.signIn(id)),
  );
  const asha = findEmployee(signIns.employee.id);
  if (!asha) throw new Error('Nobody to test with');
  // Looks from yesterday, `day(-1)`, back to `day(-30)` and takes the latest day on which the
  // clock says 'Late'.
  const date = Array.from({ length: 30 }, (_, back) => day(-1 - back)).find(
    (candidate) => clockOn(asha, candidate).title === 'Late',
  );
  if (!date) throw new Error('No late day in a month');

  const { in_time, out_time } = clockOn(asha, date);
  // The recorded time can be replaced, so that a request with a wrong one can be tried. Reversing
  // the parts turns 2027-02-01 into 01/02/2027, the format the route expects.
  const apply = (recorded = in_time) =>
    employee.post(ServiceEnum.EssAttendanceRegularization, {
      request_table_data: [
        {
          request_table_date: date.split('-').reverse().join('/'),
          regularization_table_type_id: '1',
          regularized_table_in_time: '09:01',
          regularized_table_out_time: '',
          table_in_time: recorded,
          table_out_time: out_time,
          description: '',
        },
      ],
      reason: 'Reader out of order',
    });
  const decide = async (last: string) => {
    const { data } = await employee.get(`${ServiceEnum.EssProcess}/721`);
    const body = { process_id: '721', job_id: Object(data)[0].job_id, comments: 'Seen' };
    const steps = [ServiceEnum.ReviewLeave, ServiceEnum.ReviewLeave, last];
    const answers: Answer[] = [];
    // One after the other and not at once, since a request has to pass one manager before the next
    // can act.
    for (const [index, step] of steps.entries()) {
      const answer = await managers[index]?.post(step, body);
      if (answer) answers.push(answer);
    }
    expect(answers.map(({ status }) => status)).toEqual([200, 200, 200]);
  };
  const applied = async () => {
    const query = `?biometric_change_date=${date}`;
    const { data } = await employee.get(`${ServiceEnum.attendanceRegularizationAppliedRequest}${query}`);
    return !!Object(data).request_dates;
  };

  // A time the clock did not record is refused. The true one is accepted once, and the same day is
  // refused again while that request waits.
  expect(await apply('09:00')).toMatchObject({ status: 422 });
  expect(await apply()).toMatchObject({ status: 200 });
  expect(await apply()).toMatchObject({ status: 422 });
  expect(await applied()).toBe(true);
  await decide(ServiceEnum.RejectLeave);
  expect(await applied()).toBe(false);

  // The same day can be asked for again because the rejection has freed it.
  await apply();
  await decide(ServiceEnum.ApproveLeave);
  const month = dayjs(date).format('MMMM');
  const query = `?year=${date.slice(0, 4)}&month=${month}`;
  const { data } = await employee.get(`${ServiceEnum.AttendanceList}${query}`);
  // The in time is the one asked for; the out time was left empty in the request, so the recorded
  // one remains.
  expect(Object(data).list.find(({ start }: { start: string }) => start === date)).toMatchObject({
    title: 'Present',
    in_time: '09:01',
    out_time,
  });
});
