import { ProcessId } from '../../../app/core/constants';
import { ServiceEnum } from '../../../app/services/ServiceEnum';
import { ok, type Routes, refuseField, type Service } from '../../answers';
import { isoDate } from '../../dates';
import { type Checked, expect } from '../../expect';
import type { Job } from '../../jobs';
import { day } from '../../state';
import { defineRequests, flaggedRow } from '../../workflow';
import { reasons } from './leave/rules';

const sessions = ['Full Day', 'First Half', 'Second Half'];

const intimationShape = {
  from_date: 'YYYY-MM-DD',
  to_date: 'YYYY-MM-DD',
  session_nid: ['0', '1', '2'],
  reason_id: reasons.map(({ reason_id }) => reason_id),
  outstation_from: 'HH:mm?',
  outstation_to: 'HH:mm?',
  comment: 'text?',
  address: 'text',
  contact_details: 'text',
} as const;

type Intimation = Partial<Checked<typeof intimationShape>> & { from_date: string; to_date: string };

const away = (start: number, days: number, reason: number, address: string): Intimation => ({
  from_date: day(start),
  to_date: day(start + days),
  session_nid: '0',
  reason_id: reason,
  ...(reason === 1 && { outstation_from: '09:30', outstation_to: '18:00' }),
  comment: 'Can be reached by telephone',
  address,
  contact_details: '98100 45120',
});

const awayFromStation = defineRequests<Intimation>({
  process: ProcessId.outstationIntimation,
  name: 'Leave Station Intimation',
  prefix: 'LSI',
  samples: [
    away(-30, 2, 2, '12 Lake Road, Jaipur'),
    away(5, 0, 1, '4 Hill View, Dehradun'),
    away(9, 3, 4, 'Sea Breeze Lodge, Puri'),
  ],
});

const intimation = ({ data, uniqueId }: Job<Intimation>) => ({
  outstation_intimation_uniq_id: uniqueId,
  availed_from: data.from_date,
  availed_to: data.to_date,
  session_name: sessions[Number(data.session_nid)],
  reason: reasons.find(({ reason_id }) => reason_id === Number(data.reason_id))?.reason_title,
  outstation_from: data.outstation_from,
  outstation_to: data.outstation_to,
  comments: data.comment,
  address: data.address,
  contact_detail: data.contact_details,
});

const intimationRoutes: Routes = {
  [`POST ${ServiceEnum.OutstationIntimation}`]: ({ employee, body }) => {
    const data = expect(body, intimationShape);
    if (data.to_date < data.from_date) refuseField('to_date', 'after', 'The last day is before the first.');
    awayFromStation.submit(employee, data);
    return ok();
  },
  [`POST ${ServiceEnum.OutstationIntimation}/:id/withdraw`]: ({ employee, params, body }) => {
    awayFromStation.withdraw(
      params.id,
      employee,
      expect(body, { withdraw_remarks: 'text' }).withdraw_remarks,
    );
    return ok();
  },
  [`GET ${ServiceEnum.OutstationIntimation}/:id`]: ({ employee, params }) =>
    ok(intimation(awayFromStation.open(params.id, employee))),
  [`GET ${ServiceEnum.OutstationListing}`]: ({ employee, query }) => {
    const { availed_from, current_page, rowPerPage } = expect(query, {
      paginate: ['true'],
      current_page: 'number',
      rowPerPage: 'number',
      availed_from: 'YYYY-MM-DD?',
    });
    const found = awayFromStation
      .forManager(employee)
      .filter(({ data }) => !availed_from || data.from_date === availed_from);
    const size = Number(rowPerPage);
    const end = Number(current_page) * size;
    const list = found.slice(end - size, end).map((job) => ({
      ...flaggedRow(job, employee),
      availed_from: job.data.from_date,
      outstation_intimation_uniq_id: job.uniqueId,
    }));
    return ok({ listingType: 'approver', total_page: Math.ceil(found.length / size), list });
  },
};

interface HolidayWork {
  work_date: string;
  reason: string;
}

const holidayWork = defineRequests<HolidayWork>({
  process: ProcessId.preApproval,
  name: 'Pre Approval To Work On Holiday',
  prefix: 'PA',
  samples: [
    { work_date: day(-20), reason: 'Closing of the quarterly accounts' },
    { work_date: day(8), reason: 'Move of the server room' },
    { work_date: day(12), reason: 'Stocktaking in the library' },
  ],
});

const preApprovalRoutes: Routes = {
  [`POST ${ServiceEnum.preApproval}`]: ({ employee, body }) => {
    holidayWork.submit(employee, expect(body, { work_date: 'YYYY-MM-DD', reason: 'text' }));
    return ok();
  },
  [`PUT ${ServiceEnum.preApproval}/:id/withdraw`]: ({ employee, params, body }) => {
    holidayWork.withdraw(params.id, employee, expect(body, { withdraw_remark: 'text' }).withdraw_remark);
    return ok();
  },
  [`GET ${ServiceEnum.preApproval}/:id`]: ({ employee, params }) => {
    const job = holidayWork.open(params.id, employee);
    return ok({
      ...job.data,
      work_preapproval_uniq_id: job.uniqueId,
      designation_name: job.employee.designation.name,
      division_name: job.employee.division.name,
    });
  },
  [`GET ${ServiceEnum.preApprovalList}`]: ({ employee, query }) => {
    expect(query, { process_status_id: 'number?', from_date: 'DD/MM/YYYY?', to_date: 'DD/MM/YYYY?' });
    const { process_status_id: status, from_date, to_date } = query;
    const from = isoDate(from_date);
    const to = isoDate(to_date);
    const found = holidayWork
      .forManager(employee, { status })
      .filter(({ data }) => (!from || data.work_date >= from) && (!to || data.work_date <= to));
    const list = found.map((job) => ({
      ...flaggedRow(job, employee),
      work_preapproval_request_id: job.id,
      work_preapproval_uniq_id: job.uniqueId,
      work_date: job.data.work_date,
    }));
    return ok({ listingType: 'approver', list });
  },
};

export const service: Service = { routes: { ...intimationRoutes, ...preApprovalRoutes } };
