import { act, fireEvent, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { rowOf } from '../../../components/common/forms/rows';
import { NetworkOps } from '../../../services/NetworkOps';
import type { SupplementHandle } from '../../../workflow/approval/decision';
import { waitingRow } from '../../../workflow/requests/rows';
import { delayAnswer, draw, ownRequest, stores } from '../../../workflow/workflowTesting';
import { DayEntry } from './DayEntry';
import { HoursInput } from './HoursInput';
import { minutesOf } from './hours';
import { OtaReimbursementDetailsModel } from './OtaReimbursementDetailsModel';
import { ratePerHour } from './workedDay';

jest.mock('../../../platform/toast');
// as in the browser, where times are typed
jest.mock('../../../platform/dateTimeChooser', () => ({ __esModule: true }));

const service = 'api-cnb/cb/v1/ota-request';
const get = jest.spyOn(NetworkOps, 'get');
const post = jest.spyOn(NetworkOps, 'post').mockResolvedValue({ status: 201 });
const put = jest.spyOn(NetworkOps, 'put').mockResolvedValue({ status: 200 });
const remove = jest.spyOn(NetworkOps, 'delete').mockResolvedValue({ status: 200 });

/** What the look-ups answer: overtime worked, and pay. */
const worked = { status: 200, data: { hours: { totalHours: 8.5, totalHoursMinute: '08:30' } } };
const allowance = { pay_code_name: 'Dearness Allowance', amount: '6400' };
const pay = (entry: object) => ({ status: 200, data: [{ pay_code_name: 'Basic', ...entry }, allowance] });
const answerDays = (work: object, elements: object) =>
  get.mockImplementation(async (path) => (path.includes('work-holiday') ? work : elements) as never);

const stored = {
  ota_uniq_id: 'OT-7',
  totalhours: '2.30',
  total_amount: '550.00',
  requestDetail: [
    {
      id: 71,
      ota_date: '2024-02-05',
      ota_hour: '02.30',
      ota_actual_hour_minute: '08:45:00',
      ota_rate_per_hour: 220,
      ota_amount: '550.00',
    },
  ],
  ota_dossier_path: 'x/order.pdf',
  ota_dossier_doc_name: 'order.pdf',
};

async function openStored() {
  get.mockResolvedValueOnce({ status: 200, data: { List: [stored] } });
  const claim = new OtaReimbursementDetailsModel(stores);
  await claim.open('edit', ownRequest(7));
  return claim;
}

/** Types a day into the dialog of a new claim. */
async function enter(otaDate: string, otaHours: string, claim = new OtaReimbursementDetailsModel(stores)) {
  const day = new DayEntry(claim);
  day.otaDate = otaDate;
  await new Promise(setImmediate);
  day.otaHours = otaHours;
  return day;
}

beforeEach(() => {
  jest.clearAllMocks();
  stores.AuthStore.basic_salary = '30000';
  answerDays(worked, pay({ isotaapplied: 0 }));
});

test.each([
  ['02:35', '550.00', undefined],
  ['00:20', '0.00', undefined],
  ['08:30', '1870.00', undefined],
  ['08:31', '', "Hours of OTA can't be more than actual hours"],
])('%s of 8:30 hours at 220.0 are worth "%s"', async (hours, amount, problem) => {
  const day = await enter('2024-02-05', hours);
  expect(day).toMatchObject({ otaActualHours: '08:30', otaRatePerHour: '220.0', otaAmount: amount });
  expect(await day.accept()).toBe(problem);
});

test.each([
  ['2:35', 155],
  ['02.05', 125],
  [2.3, 150],
  [10, 600],
  [null, 0],
])('%j are %i minutes', (time, minutes) => {
  expect(minutesOf(time)).toBe(minutes);
});

test('the rate is not rounded before it is shown', () => {
  expect(ratePerHour('40000', 14650)).toBeCloseTo(330.302197, 5);
  expect(ratePerHour('40000', undefined)).toBeNaN();
});

test.each([
  ['is claimed already', worked, pay({ isotaapplied: 'true' }), 'Selected Date already applied'],
  ['cannot be looked up', worked, { status: 500 }, 'Something went wrong'],
  ['has no overtime', { status: 200, data: {} }, pay({}), "Hours of OTA can't be more than actual hours"],
  ['has no allowance', worked, { status: 200, data: [] }, 'Please fill Mandatory fields'],
])('a day that %s is refused', async (_case, work, elements, problem) => {
  answerDays(work, elements);
  expect(await (await enter('2024-02-05', '02:00')).accept()).toBe(problem);
});

test('another date empties the hours, and an answer for the date before is dropped', async () => {
  const day = await enter('2024-02-05', '02:00');
  const answerFirst = delayAnswer();
  day.otaDate = '2024-02-06';
  expect(day).toMatchObject({ otaHours: '', otaAmount: '', otaActualHours: '' });
  day.otaDate = '2024-02-07';
  await new Promise(setImmediate);
  await answerFirst({ status: 200, data: { hours: { totalHoursMinute: '01:00' } } });
  expect(day.otaActualHours).toBe('08:30');
});

test('stored and new days go out together, each with its own form of a date', async () => {
  const claim = await openStored();
  expect(claim.period).toEqual(['2024-02-01', '2024-02-29']);
  const day = await enter('2024-02-06', '01:00', claim);
  claim.otaReimbursementDetails.push(
    rowOf(
      [
        { id: 'otaDate', type: 'dateInput', dateFormet: 'DD/MM/YYYY' },
        { id: 'otaHours', type: 'timeInput' },
        ...['otaActualHours', 'otaRatePerHour', 'otaAmount'].map((id) => ({ id, type: 'input' }) as const),
      ],
      day,
    ),
  );
  // this day is in the claim now
  expect(await day.accept()).toBe('Selected Date already applied');
  put.mockResolvedValueOnce({ status: 422, message: 'In words', data: { ota_detail: ['By a rule'] } });
  expect(await claim.save('edit')).toEqual({ status: false, message: 'In words' });

  expect(await claim.save('edit')).toEqual({ status: true });
  expect(put).toHaveBeenCalledWith(
    `${service}/7`,
    {
      id: '7',
      cpf_number: stores.AuthStore.cpfNumber,
      ota_detail: {
        1: {
          ota_date: '05-02-2024',
          ota_hour: '02.30',
          ota_actual_hour_minute: '08:45:00',
          ota_actual_hour: '08.45',
          ota_rate_per_hour: '220',
          ota_amount: '550.00',
        },
        2: {
          ota_date: '06/02/2024',
          ota_hour: '01.00',
          ota_actual_hour_minute: '08:30',
          ota_actual_hour: '08.30',
          ota_rate_per_hour: '220.0',
          ota_amount: '220.00',
        },
      },
      ref_document: 'x/order.pdf',
      reference_doc_name: 'order.pdf',
    },
    undefined,
  );
});

test('a stored day is deleted at once; when that is refused, it comes back', async () => {
  const claim = await openStored();
  const [row] = claim.otaReimbursementDetails.splice(0, 1);
  remove.mockResolvedValueOnce({ status: 409, message: 'Locked' });
  await claim.deleteStored(row);
  expect(claim.otaReimbursementDetails).toHaveLength(1);

  claim.otaReimbursementDetails.splice(0, 1);
  await claim.deleteStored(row);
  expect(remove).toHaveBeenCalledWith('api-cnb/cb/v1/ota-request-detail/71', undefined, undefined);
  expect(claim.period).toEqual(['']);
  expect(await claim.save('edit')).toEqual({ status: false, message: 'Please fill Mandatory fields' });
  expect(post).not.toHaveBeenCalled();
  expect(put).not.toHaveBeenCalled();
});

function chooseHours(time: string) {
  fireEvent.press(screen.getByRole('combobox', { name: 'Hours Of OTA (HH:SS)' }));
  const [hour = '', minute = ''] = time.split(':');
  fireEvent.changeText(screen.getByLabelText('Hour'), hour);
  fireEvent.changeText(screen.getByLabelText('Minute'), minute);
  fireEvent.press(screen.getByText('Submit'));
}

test.each([
  ['reviewer', 'reviewer', 'reviwer', { entries_made: false, period_checked: true, actual_earned: false }],
  [
    'approver',
    'approve',
    'approver',
    { is_rate_correct: false, is_incometax_applied: false, checked_payment: true },
  ],
] as const)('the %s admits hours up to those claimed', async (role, action, path, certificates) => {
  const row = waitingRow('192', { uniqueId: 'ota_uniq_id' })({ id: 9 });
  const day = { ota_rate_per_hour: '220.0' };
  row.details = {
    requestDetail: [{ ...day, ota_hour: '01.35' }, { ota_hour: '01.05' }],
    period_checked: '1',
  };
  const input = createRef<SupplementHandle>();
  await draw(<HoursInput row={row} role={role} handleRef={input} />);
  const certificate = screen.getByRole('checkbox', { name: /^The period/ });
  if (role === 'reviewer') fireEvent.press(certificate);
  expect(certificate).toBeChecked();

  const isRefused = () => {
    act(() => {
      input.current?.check(action);
    });
    return input.current?.hasError?.();
  };
  expect(isRefused()).toBe(true);
  expect(screen.getByText('Please fill Mandatory fields')).toBeOnTheScreen();
  chooseHours('2:41');
  expect(screen.getByText("Hours of OTA can't be more than actual hours")).toBeOnTheScreen();
  expect(isRefused()).toBe(true);
  chooseHours('2:40');
  expect(screen.getByText('OTA Amount 660.00')).toBeOnTheScreen();

  expect(isRefused()).toBe(false);
  await input.current?.check(action).before?.();
  expect(put).toHaveBeenCalledWith(
    `${service}/${path}/9`,
    { id: 9, admissible_ota_hours: '2.40', ota_amount: '660.00', ...certificates },
    undefined,
  );
  expect(input.current?.check('reject')).toEqual({});
});

test('hours of a day or more are typed, and kept when they are refused', async () => {
  const row = waitingRow('192', { uniqueId: 'ota_uniq_id' })({ id: 9 });
  row.details = { requestDetail: [10, 10, 10.3].map((ota_hour) => ({ ota_hour, ota_rate_per_hour: 220 })) };
  const manager = { row, role: 'reviewer' } as const;
  const input = createRef<SupplementHandle>();
  await draw(<HoursInput {...manager} handleRef={input} />);
  const field = screen.getByLabelText('Hours Of OTA (HH:SS)');
  const decide = () => act(() => input.current?.check('reviewer') ?? {});

  for (const [hours, problem] of [
    ['30', 'Please enter the hours as HH:MM'],
    ['30:31', "Hours of OTA can't be more than actual hours"],
  ]) {
    fireEvent.changeText(field, hours);
    decide();
    expect(screen.getByText(problem ?? '')).toBeOnTheScreen();
    expect(input.current?.hasError?.()).toBe(true);
    expect(field.props.value).toBe(hours);
  }
  fireEvent.changeText(field, ' 30:30 ');
  expect(input.current?.hasError?.()).toBe(false);
  await input.current?.check('reviewer').before?.();
  expect(put.mock.lastCall?.[1]).toMatchObject({ admissible_ota_hours: '30.30', ota_amount: '6710.00' });
});

test('no hours are admitted while their rate is unknown', async () => {
  const row = waitingRow('192', { uniqueId: 'ota_uniq_id' })({ id: 9 });
  row.details = { requestDetail: [{ ota_hour: '02.30' }] };
  const manager = { row, role: 'reviewer' } as const;
  const input = createRef<SupplementHandle>();
  await draw(<HoursInput {...manager} handleRef={input} />);
  chooseHours('2:30');
  expect(screen.getByText('Something went wrong')).toBeOnTheScreen();
  input.current?.check('reviewer');
  expect(input.current?.hasError?.()).toBe(true);
});
