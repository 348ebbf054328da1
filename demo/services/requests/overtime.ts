import dayjs from 'dayjs';
import { ProcessId } from '../../../app/core/constants';
import { ServiceEnum } from '../../../app/services/ServiceEnum';
import { ok, refuse, refuseField, type Service, type SignedCall } from '../../answers';
import { isoDate } from '../../dates';
import { expect, type Stored } from '../../expect';
import { DEARNESS_ALLOWANCE, described, type Employee, findByMaster, papersOf } from '../../people';
import { settles, usualRoutes } from '../../requestRoutes';
import { day } from '../../state';
import { defineRequests } from '../../workflow';

const body = {
  cpf_number: 'text',
  ota_detail: 'record',
  ref_document: 'text?',
  reference_doc_name: 'text?',
} as const;

/** New days carry the first form of a date, stored ones the other. */
const claimedDay = (form: 'DD/MM/YYYY' | 'DD-MM-YYYY') =>
  ({
    ota_date: form,
    ota_hour: 'text',
    ota_actual_hour_minute: 'HH:mm',
    ota_actual_hour: 'text',
    ota_rate_per_hour: 'number',
    ota_amount: 'number',
  }) as const;

/** Overtime is worked at weekends, half a day each time. */
const workedOn = (date: string) =>
  [0, 6].includes(dayjs(date).day()) && date <= day() ? { totalHours: 4.5, totalHoursMinute: '04:30' } : {};

const readDays = (rows: object = {}) =>
  Object.entries(rows).map(([key, row]) => {
    const claimed = expect(row, claimedDay(String(row.ota_date).includes('/') ? 'DD/MM/YYYY' : 'DD-MM-YYYY'));
    return { ...claimed, key, ota_date: isoDate(claimed.ota_date) };
  });

/** The minutes of a time like 02.30, which may come back as 2.3. */
const minutes = (time: string) => {
  const [hour, minute = ''] = time.split('.');
  return Number(hour) * 60 + Number(minute.padEnd(2, '0'));
};

/** The Saturday so many weeks ago. */
const saturday = (weeks: number) =>
  dayjs(day()).day(0).subtract(1, 'day').subtract(weeks, 'week').format('DD/MM/YYYY');

const worked = (ota_date: string, ota_hour: string, ota_amount: string) => ({
  ota_date,
  ota_hour,
  ota_actual_hour_minute: '04:30',
  ota_actual_hour: '04.30',
  ota_rate_per_hour: '330.0',
  ota_amount,
});

const claims = defineRequests<Stored<typeof body>>({
  process: ProcessId.otaReimbursement,
  name: 'OTA Reimbursement',
  prefix: 'OT',
  particulars: (employee) => ({ cpf_number: papersOf(employee).cpf_number }),
  samples: [
    {
      ota_detail: { 1: worked(saturday(7), '04.30', '1485.00') },
      ref_document: 'samples/order.pdf',
      reference_doc_name: 'order.pdf',
    },
    {
      ota_detail: { 1: worked(saturday(5), '02.30', '825.00'), 2: worked(saturday(6), '04.00', '1320.00') },
    },
  ],
});

const isTaken = (employee: Employee, date: string) =>
  claims.of(employee).some(({ data }) => readDays(data.ota_detail).some(({ ota_date }) => ota_date === date));

/** The id of a stored day: that of its claim, and its place in it. */
const dayId = (claim: number, key: string) => claim * 100 + Number(key);

/** The older screens send nothing but the days of a claim, as a list. */
function asClaim({ body, employee, params, ...call }: SignedCall): SignedCall {
  if (!Array.isArray(body)) return { ...call, body, employee, params };
  const days = body.map((row) => {
    const { ota_actual_hour, ...claimed } = expect(row, {
      ota_date: 'DD/MM/YYYY',
      ota_hour: 'number',
      ota_actual_hour: 'number',
      ota_rate_per_hour: 'number',
      ota_amount: 'number',
    });
    const { totalHoursMinute: time = '' } = workedOn(isoDate(claimed.ota_date));
    return { ...claimed, ota_actual_hour_minute: time, ota_actual_hour: time.replace(':', '.') };
  });
  const claim = { cpf_number: papersOf(employee).cpf_number, ota_detail: { ...days }, ...params };
  return { ...call, employee, params, body: claim };
}

const granted = { id: 'number', admissible_ota_hours: 'number', ota_amount: 'number' } as const;

const usual = usualRoutes(claims, {
  path: ServiceEnum.otaReimbursement,
  body,
  ofUpdate: { id: 'digits' },
  check: ({ ota_detail }) => {
    const days = readDays(ota_detail);
    if (!days.length) refuseField('ota_detail', 'required', 'A claim has one day at least.');
    for (const { ota_date, ota_hour, ota_actual_hour } of days) {
      if (ota_actual_hour !== workedOn(ota_date).totalHoursMinute?.replace(':', '.'))
        refuseField('ota_actual_hour', 'same', `These are not the hours worked on ${ota_date}.`);
      if (minutes(ota_hour) > minutes(ota_actual_hour))
        refuseField('ota_hour', 'max', `More is claimed than was worked on ${ota_date}.`);
    }
  },
  record: ({ id, data, employee, uniqueId }) => {
    const days = readDays(data.ota_detail);
    const total = days.reduce((sum, { ota_hour }) => sum + minutes(ota_hour), 0);
    return {
      List: [
        {
          ...described(employee),
          ...data,
          ota_uniq_id: uniqueId,
          // kept as a number, 02.30 comes back as 2.3
          requestDetail: days.map(({ key, ...row }) => ({
            ...row,
            ota_hour: Number(row.ota_hour),
            id: dayId(id, key),
          })),
          totalhours: `${Math.floor(total / 60)}.${String(total % 60).padStart(2, '0')}`,
          total_day: days.length,
          total_amount: days.reduce((sum, { ota_amount }) => sum + Number(ota_amount), 0).toFixed(2),
          ota_amt: data.ota_amount,
          ota_dossier_path: data.ref_document,
          ota_dossier_doc_name: data.reference_doc_name,
        },
      ],
    };
  },
  list: {
    filter: { from_date: 'DD/MM/YYYY?', to_date: 'DD/MM/YYYY?', status: 'number?' },
    names: { uniqueId: 'ota_uniq_id', employee_id: 'emp_number' },
    answer: (List) => ({ List }),
  },
});

export const service: Service = {
  routes: {
    ...Object.fromEntries(
      Object.entries(usual).map(([name, answer]) => [name, (call: SignedCall) => answer(asClaim(call))]),
    ),
    // spelled so
    [`PUT ${ServiceEnum.otaReimbursement}/reviwer/:id`]: settles(claims, {
      ...granted,
      entries_made: [true, false],
      period_checked: [true, false],
      actual_earned: [true, false],
    }),
    [`PUT ${ServiceEnum.otaReimbursement}/approver/:id`]: settles(claims, {
      ...granted,
      is_rate_correct: [true, false],
      is_incometax_applied: [true, false],
      checked_payment: [true],
    }),
    [`DELETE ${ServiceEnum.otaRequestDetailDelete}/:id`]: ({ employee, params }) => {
      const job = claims.open(Math.floor(Number(params.id) / 100), employee);
      const { ota_detail = {} } = job.data;
      const key = String(Number(params.id) % 100);
      if (!(key in ota_detail)) refuse(404, 'No such day');
      const { [key]: _deleted, ...left } = ota_detail;
      job.data = { ...job.data, ota_detail: left };
      return ok();
    },
    [`GET ${ServiceEnum.otaWorkHoliday}`]: ({ query }) => {
      const { for_date } = expect(query, { for_date: 'YYYY-MM-DD' });
      return ok({ hours: workedOn(for_date) });
    },
    [`GET ${ServiceEnum.EmployeeDa}`]: ({ query }) => {
      const asked = expect(query, { employee_master_id: 'number', effective_date: 'YYYY-MM-DD' });
      const person = findByMaster(asked.employee_master_id) ?? refuse(404, 'No such employee');
      const isotaapplied = isTaken(person, asked.effective_date) ? 1 : 0;
      return ok([
        { pay_code_name: 'Basic Pay', amount: person.basic, isotaapplied },
        { pay_code_name: 'Dearness Allowance', amount: DEARNESS_ALLOWANCE, isotaapplied },
      ]);
    },
  },
};
