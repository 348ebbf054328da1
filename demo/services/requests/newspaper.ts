/*
 * Handles newspaper reimbursement claims, each made of one or more bills and a total. Every bill
 * is read by readBills, first to check the total when a claim comes in and again to build the
 * answer, so both steps see the same fields. Periods arrive as full dates but are shown as month
 * and year. A separate PATCH route settles a claim with the amount sanctioned.
 */
import { ProcessId } from '../../../app/core/constants';
import { ServiceEnum } from '../../../app/services/ServiceEnum';
import { refuseField, type Service } from '../../answers';
import { slashedDate } from '../../dates';
import { expect, type Stored } from '../../expect';
import { described } from '../../people';
import { settles, usualRoutes } from '../../requestRoutes';
import { defineRequests } from '../../workflow';

/**
 * The total must be an integer, although the single bills carry their amounts as digits in text.
 * The rows of newspaper_allowance_detail are not described here; readBills reads them against
 * bill.
 */
const body = {
  employee_ids: 'list',
  newspaper_allowance_detail: 'list',
  total_amount_in: 'integer',
  total_entitled_amount_in: 'number',
  for_period: 'YYYY-MM-DD',
  to_period: 'YYYY-MM-DD',
  declaration_in: [true],
  bill_no: 'text',
  is_disclaimer: 'any?',
  grade: 'text',
  document_name: 'text',
  reference_doc: 'text',
  document_server_name: 'text',
  reference_doc_number: 'text',
  bills: 'text',
  other: 'text?',
} as const;

const bill = {
  newspaper_name_in: 'text?',
  for_period_in: 'YYYY-MM-DD',
  to_period_in: 'YYYY-MM-DD',
  bill_amount_in: 'digits?',
} as const;

/**
 * Splits each row in two: id and is_active_in are checked by themselves, and the rest is read
 * against bill. Because the result holds only that rest, callers do not get the sent id back. An
 * absent list gives an empty array.
 */
const readBills = (rows: unknown[] = []) =>
  rows.map((row) => {
    // the first line of an update has neither
    const { id, is_active_in, ...rest } = Object(row);
    // A row with no id, or an empty one, skips this check. A row with an id must also carry
    // is_active_in as '1'.
    if (id) expect({ id, is_active_in }, { id: 'text', is_active_in: ['1'] });
    return expect(rest, bill);
  });

/**
 * The one amount fills both the bill, as text, and the total, as a number, so the sample agrees
 * with the rule that the total equals the sum of its bills.
 */
const sample = (newspaper: string, amount: string): Stored<typeof body> => ({
  newspaper_allowance_detail: [
    {
      newspaper_name_in: newspaper,
      for_period_in: '2026-07-01',
      to_period_in: '2026-09-01',
      bill_amount_in: amount,
    },
  ],
  total_amount_in: Number(amount),
  total_entitled_amount_in: 270,
  for_period: '2026-07-01',
  to_period: '2026-09-01',
  declaration_in: true,
  is_disclaimer: true,
  bill_no: '4410',
  document_name: 'memo.pdf',
  reference_doc: 'samples/memo.pdf',
  bills: 'samples/bills.pdf',
});

const claims = defineRequests<Stored<typeof body>>({
  process: ProcessId.newspaperAllowanceId,
  name: 'Newspaper Reimbursement',
  prefix: 'NP',
  samples: [sample('The Morning Post', '240'), sample('Business Daily', '180')],
});

/** MM/YYYY */
const month = (date = '') => slashedDate(date).slice(3);

export const service: Service = {
  routes: {
    ...usualRoutes(claims, {
      path: ServiceEnum.NewspaperAllowance,
      body,
      check: ({ newspaper_allowance_detail, total_amount_in }) => {
        const bills = readBills(newspaper_allowance_detail);
        // A bill without an amount counts as 0, so bills of 240 and none come to 240. The
        // comparison below is strict and does not convert: a total held as the text '240' would
        // differ from the number 240.
        const total = bills.reduce((sum, { bill_amount_in }) => sum + Number(bill_amount_in ?? 0), 0);
        if (total !== total_amount_in) refuseField('total_amount_in', 'sum', `The total amount is ${total}.`);
      },
      // The claim becomes a list with one detail row, and the bills are numbered afresh from 1. An
      // empty other turns into null, and the disclaimer into 1 or 0. The amount_sanctioned is not
      // a field of body; it is the PATCH route that accepts it. Periods go through month, so
      // 2026-07-01 shows as 07/2026.
      record: ({ id, data, employee }) => ({
        detail: [
          {
            ...described(employee),
            id,
            bill_no: data.bill_no,
            employee_newspaper_allowance_dossier_path: data.reference_doc,
            employee_newspaper_allowance_dossier_doc_name: data.document_name,
            employee_newspaper_allowance_dossier_server_name: data.document_name,
            bill: data.bills,
            other: data.other || null,
            total_amount: data.total_amount_in,
            total_entitled_amount: data.total_entitled_amount_in,
            amount_sanctioned: data.amount_sanctioned,
            for_period: month(data.for_period),
            to_period: month(data.to_period),
            declaration: 1,
            is_disclaimer: data.is_disclaimer ? 1 : 0,
          },
        ],
        newspaperAllowance: readBills(data.newspaper_allowance_detail).map((row, index) => ({
          id: index + 1,
          is_active: 1,
          newspapername: row.newspaper_name_in,
          bill_amount: row.bill_amount_in,
          for_period: month(row.for_period_in),
          to_period: month(row.to_period_in),
        })),
      }),
      list: {
        filter: {
          process_status_id: 'number?',
          request_from_date: 'YYYY-MM-DD?',
          request_to_date: 'YYYY-MM-DD?',
        },
        names: { uniqueId: 'employee_newspaper_allowance_uniq_id' },
        // Adds the period from the claim's own data to each list row, in the same month form as
        // the detail view.
        more: ({ date, data }) => ({ request_date: slashedDate(date), for_period: month(data.for_period) }),
        answer: (List) => ({ listingType: 'approver', List }),
      },
    }),
    [`PATCH ${ServiceEnum.NewspaperAllowance}/:id`]: settles(claims, {
      id: 'number',
      amount_sanctioned: 'number?',
    }),
  },
};
