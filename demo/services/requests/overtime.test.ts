/** @jest-environment node */
import { afterAll, beforeAll, expect, it } from '@jest/globals';
import dayjs from 'dayjs';
import { ProcessId } from '../../../app/core/constants';
import { ServiceEnum } from '../../../app/services/ServiceEnum';
import { type Demo, startDemo } from '../../client';
import { signIns } from '../../people';
import { day } from '../../state';

let api: Demo;

beforeAll(async () => {
  api = await startDemo();
});
afterAll(() => api.close());

it('a claim may also come as the bare list of its days', async () => {
  const employee = await api.signIn(signIns.employee.id);
  const saturday = dayjs(day()).day(0).subtract(1, 'day').format('DD/MM/YYYY');
  const claimed = { ota_hour: '2', ota_actual_hour: '5', ota_rate_per_hour: '330', ota_amount: '1485' };
  const sent = await employee.post(ServiceEnum.OtaRequest, [{ ota_date: saturday, ...claimed }]);
  expect(sent.status).toBe(200);

  const { data } = await employee.get(`${ServiceEnum.EssProcess}/${ProcessId.otaReimbursement}`);
  const { job_id } = Object(data)[0];
  const stored = await employee.get(`${ServiceEnum.OtaRequest}/${job_id}`);
  expect(Object(stored.data).List[0]).toMatchObject({ total_day: 1, total_amount: '1485.00' });
});
