import { act, fireEvent, screen } from '@testing-library/react-native';
import { showToast } from '../../../../platform/toast';
import { NetworkOps } from '../../../../services/NetworkOps';
import { delayAnswer, draw, navigation, ownRequest, stores } from '../../../../workflow/workflowTesting';
import { OtaClaim } from './OtaClaim';
import { ApplyOtaScreen } from './screens';

jest.mock('../../../../platform/toast');

const service = 'api-cnb/cb/v1/ota-request';
const post = jest.spyOn(NetworkOps, 'post').mockResolvedValue({ status: 201 });
const put = jest.spyOn(NetworkOps, 'put').mockResolvedValue({ status: 200 });
const day = { ota_date: '2026-12-05', ota_hour: '02.30', ota_actual_hour: '04.30', ota_rate_per_hour: 330 };

const answers: Record<string, unknown> = {
  'work-holiday': { hours: { totalHours: 4.5, totalHoursMinute: '04:30' } },
  'employee-da': [{ pay_code_name: 'Dearness Allowance', amount: 14650 }],
  'ota-request/7': { List: [{ ota_uniq_id: 'OT-7', requestDetail: [{ ...day, ota_amount: '825.00' }] }] },
};
const get = jest.spyOn(NetworkOps, 'get').mockImplementation(async (path) => {
  const found = Object.entries(answers).find(([part]) => path.includes(part));
  return { status: 200, data: found?.[1] ?? [] } as never;
});

test('the date of a day fills it in, and the days go out as a bare list', async () => {
  stores.AuthStore.basic_salary = '40000';
  const claim = new OtaClaim(stores);
  const [first] = claim.days;
  const arrive = delayAnswer();
  Object.assign(first ?? {}, { ota_date: '2026-12-04' });
  Object.assign(first ?? {}, { ota_date: '2026-12-05', ota_hour: '2' });
  await new Promise(setImmediate);
  // what is known of the day before comes too late
  await arrive({ status: 200, data: { hours: { totalHours: 9 } } });
  claim.addDay();
  expect(first?.isOpen).toBe(false);
  expect(await claim.save('add')).toEqual({ status: false, message: 'Please fill Mandatory fields' });

  claim.days.pop();
  expect(await claim.save('add')).toEqual({ status: true });
  const sent = { ota_date: '05/12/2026', ota_hour: '2', ota_actual_hour: '5', ota_rate_per_hour: '330' };
  expect(post).toHaveBeenCalledWith(service, [{ ...sent, ota_amount: '1486' }], undefined);

  get.mockClear();
  if (first) first.ota_date = '';
  expect(first).toMatchObject({ ota_actual_hour: '', ota_amount: '' });
  expect(get).not.toHaveBeenCalled();
});

test('a stored claim is updated, and the list comes back', async () => {
  const route = { name: 'applyOTA', params: { type: 'edit', listData: ownRequest(7) } } as const;
  await draw(<ApplyOtaScreen navigation={navigation} route={route} />);
  fireEvent.changeText(screen.getByLabelText('OTA Hours'), '3');
  fireEvent.press(screen.getByText('Update'));
  await act(() => new Promise(setImmediate));
  expect(put).toHaveBeenCalledWith(
    `${service}/7`,
    [expect.objectContaining({ ota_date: '05/12/2026', ota_hour: '3', ota_amount: '825.00' })],
    undefined,
  );
  expect(navigation.navigate).toHaveBeenCalledWith('otaReimburse');
  expect(showToast).toHaveBeenCalledWith('Successfully updated OTA', 'success');
});
