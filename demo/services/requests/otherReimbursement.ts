import { ProcessId } from '../../../app/core/constants';
import { ServiceEnum } from '../../../app/services/ServiceEnum';
import type { Service } from '../../answers';
import { dashedDate } from '../../dates';
import type { Stored } from '../../expect';
import { described } from '../../people';
import { settles, usualRoutes } from '../../requestRoutes';
import { defineRequests } from '../../workflow';

const body = {
  employee_ids: 'list',
  other_allowance_detail: [
    {
      for_period_in: 'YYYY-MM-DD',
      to_period_in: 'YYYY-MM-DD',
      other_name_in: 'text',
      bill_amount_in: 'number',
    },
  ],
  for_period: ['1970-01-01'],
  to_period: ['1970-01-01'],
  bill_no: 'text',
  total_amount_in: 'number',
  reference_doc_number: [''],
  document_name: [''],
  reference_doc: [''],
  grade: 'text?',
  document_server_name: 'text',
  declaration_in: ['1'],
  is_disclaimer: ['0', '1'],
  bills: 'text',
  other: 'text?',
} as const;

const expense = (month: string, other_name_in: string, bill_amount_in: string) => ({
  for_period_in: month,
  to_period_in: month,
  other_name_in,
  bill_amount_in,
});

const claims = defineRequests<Stored<typeof body>>({
  process: ProcessId.otherReimbursement,
  name: 'Other Reimbursement',
  prefix: 'OR',
  route: ['REVIEW', 'DISPATCH', 'APPROVE'],
  samples: [
    {
      other_allowance_detail: [
        expense('2026-09-01', 'Professional magazine', '450'),
        expense('2026-10-01', 'Protective shoes', '1250'),
      ],
      bill_no: '4410',
      // the shoes were paid for in part
      total_amount_in: '1450.50',
      bills: 'samples/bills.pdf',
      declaration_in: '1',
      is_disclaimer: '1',
    },
    {
      other_allowance_detail: [expense('2026-11-01', 'Umbrella for site visits', '250.75')],
      bill_no: '917',
      total_amount_in: '250.75',
      bills: 'samples/umbrella.pdf',
      other: 'samples/note.pdf',
      declaration_in: '1',
      is_disclaimer: '1',
    },
  ],
});

const monthOf = (day = '') => day.slice(0, 7).split('-').reverse().join('/');

export const service: Service = {
  routes: {
    ...usualRoutes(claims, {
      path: ServiceEnum.otherReimbursement,
      body,
      record: ({ data, employee, uniqueId }) => {
        const { other_allowance_detail = [], bills, total_amount_in, declaration_in, ...claim } = data;
        const { designation_name, ...office } = described(employee);
        return {
          detail: [
            {
              ...office,
              ...claim,
              designation: designation_name,
              bill: bills,
              total_amount: total_amount_in,
              declaration: declaration_in,
              employee_other_allowance_uniq_id: uniqueId,
            },
          ],
          otherAllowance: other_allowance_detail.map((row) => ({
            for_period: monthOf(row.for_period_in),
            to_period: monthOf(row.to_period_in),
            othername: row.other_name_in,
            bill_amount: row.bill_amount_in,
          })),
        };
      },
      list: {
        filter: {
          status_id: 'number?',
          request_from_date: 'DD/MM/YYYY?',
          request_to_date: 'DD/MM/YYYY?',
          employee_other_allowance_uniq_id: 'text?',
        },
        names: { uniqueId: 'employee_other_allowance_uniq_id' },
        more: ({ date }) => ({ request_date: dashedDate(date) }),
        answer: (List) => ({ List }),
      },
    }),
    [`PATCH ${ServiceEnum.otherReimbursement}/:id`]: settles(claims, {
      id: 'number',
      amount_sanctioned: 'number?',
    }),
  },
};
