/*
 * Lets employees encash leave, look at a request or withdraw it, and lists requests for a manager.
 * A new request is checked against the free days first and then submitted together with the
 * balance at that moment. The detail route uses this stored balance for the figures before and
 * after, next to the balance of today. Requests live in encashments and balances come from
 * freeDays; nothing is stored here.
 */
import { ServiceEnum } from '../../../app/services/ServiceEnum';
import { ok, Refusal, type Service } from '../../answers';
import { expect } from '../../expect';
import type { Job } from '../../jobs';
import { leaveTypes } from '../../leaveTypes';
import { cadres, entry } from '../../people';
import { flaggedRow } from '../../workflow';
import { encashments } from './leave/encashments';
import { freeDays } from './leave/leaves';

/** Earned and half pay leave. */
const encashable = [2, 3];

/**
 * The id may be stored as text or as a number, so it is converted before the look-up.
 */
const typeName = (job: Job<{ leave_type_id: string | number }>) =>
  entry(leaveTypes, Number(job.data.leave_type_id)).name;

/** This service has its own way to refuse a number of days. */
function refuseDays(text: string): never {
  throw new Refusal({ status: 422, data: { validation_errors: { number_of_leaves: text } } });
}

export const service: Service = {
  routes: {
    [`GET ${ServiceEnum.Encashableleaves}`]: ({ employee }) =>
      ok({
        list: encashable.map((id) => ({
          leave_type_id: id,
          leave_type_title: entry(leaveTypes, id).name,
          balance: freeDays(employee, id),
        })),
      }),

    [`POST ${ServiceEnum.LeaveEncashment}`]: ({ employee, body }) => {
      const form = expect(body, { leave_type_id: encashable, number_of_leaves: 'number?', remarks: 'text' });
      // Read before the submission and stored with the request, because the detail route needs the
      // balance as it was then and not a later one.
      const before_balance = freeDays(employee, form.leave_type_id);
      const { number_of_leaves = '' } = form;
      const days = Number(number_of_leaves);
      // Catches a missing number as well as 0, 2.5 or a negative one. It has to come before the
      // comparison with the balance, which would let all of these pass.
      if (!Number.isInteger(days) || days < 1) refuseDays('Enter the number of leaves to be encashed.');
      // The whole balance may be used: with 30 free days 30 are accepted and 31 refused.
      if (days > before_balance) refuseDays(`Only ${before_balance} leaves can be encashed.`);
      encashments.submit(employee, { ...form, number_of_leaves, before_balance });
      return ok();
    },

    [`GET ${ServiceEnum.LeaveEncashment}/:id`]: ({ employee, params }) => {
      const job = encashments.open(params.id, employee);
      // The two figures are taken out of the spread because the number goes back as
      // leave_encashed. A stored balance of 30 and 12 leaves give an after_balance of 18.
      const { number_of_leaves, before_balance, ...data } = job.data;
      return ok({
        ...data,
        id: job.id,
        leave_encashment_uniq_id: job.uniqueId,
        leave_encashed: number_of_leaves,
        balance: freeDays(job.employee, Number(data.leave_type_id)),
        before_balance,
        after_balance: before_balance - Number(number_of_leaves),
      });
    },

    [`PATCH ${ServiceEnum.LeaveEncashment}/:id/withdraw`]: ({ employee, params, body }) => {
      const { reason = '' } = expect(body, { reason: 'text?' });
      encashments.withdraw(params.id, employee, reason);
      // The reason is also written to the data of the opened request, whose fields the detail
      // route spreads into its answer. This follows the withdrawal, so a refusal there leaves no
      // remark behind.
      encashments.open(params.id, employee).data.withdraw_remark = reason;
      return ok();
    },

    [`GET ${ServiceEnum.approvalListing}`]: ({ employee, query }) => {
      expect(query, { availed_from: 'text?', process_status_id: 'number?' });
      // the first and the last day come under one name
      const [from, to] = (query.availed_from ?? '').split(',');
      // A query of 2026-01-01,2026-01-31 gives both ends of the period; without a comma, to is
      // undefined.
      const found = encashments.forManager(employee, { status: query.process_status_id, from, to });
      return ok({
        listingType: 'approver',
        list: found.map((job) => ({
          ...flaggedRow(job, employee),
          leave_encashment_request_id: job.id,
          leave_encashment_uniq_id: job.uniqueId,
          created_on: job.date,
          category_name: 'General',
          cadre_name: entry(cadres, job.employee.designation.cadre).name,
          leave_type_name: typeName(job),
          leave_encashed: job.data.number_of_leaves,
        })),
      });
    },
  },
};
