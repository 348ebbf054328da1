/*
 * Defines the briefcase claims with two samples and the routes for them. usualRoutes gets the
 * claims, the form fields and the functions that shape a record and a list; the review route
 * settles the same claims, with an optional sanctioned amount. Dates change their form on the way
 * out, through slashedDate in the record and dashedDate in the list.
 */
import { ProcessId } from '../../../app/core/constants';
import { ServiceEnum } from '../../../app/services/ServiceEnum';
import type { Service } from '../../answers';
import { dashedDate, slashedDate } from '../../dates';
import { dossier } from '../../devices';
import type { Stored } from '../../expect';
import { described } from '../../people';
import { settles, usualRoutes } from '../../requestRoutes';
import { defineRequests } from '../../workflow';

/**
 * The form sends dates with the year first, whereas the list filter below takes the day first.
 * undertaking accepts nothing but 1, so a claim without it is refused, while is_disclaimer may be
 * 0 or 1.
 */
const body = {
  employee_master_id: 'number',
  employee_id: 'text',
  employee_name: 'text',
  designation_id: 'number',
  division_id: 'number',
  section_id: 'number',
  dob: 'YYYY/MM/DD?',
  doj: 'YYYY/MM/DD?',
  retirement_date: 'YYYY/MM/DD?',
  entitled_amount: 'digits?',
  amount: 'digits',
  subject: 'text',
  bill_date: 'YYYY/MM/DD',
  bill_number: 'text',
  purchase_name_address: 'text',
  remarks: 'text',
  undertaking: ['1'],
  is_disclaimer: ['0', '1'],
  bills: 'document',
  other: 'document?',
} as const;

/**
 * The path of the bill follows from its number: 20871 gives samples/bill-20871.pdf.
 */
const sample = (subject: string, amount: string, bill_number: string): Stored<typeof body> => ({
  subject,
  amount,
  bill_number,
  bill_date: '2026/11/12',
  entitled_amount: '4000',
  purchase_name_address: 'Leather House, 14 Janpath, New Delhi',
  remarks: 'For official tours',
  undertaking: '1',
  is_disclaimer: '1',
  bills: { filename: 'bill.pdf', filepath: `samples/bill-${bill_number}.pdf` },
});

const claims = defineRequests<Stored<typeof body>>({
  process: ProcessId.briefCase,
  name: 'Briefcase Reimbursement',
  prefix: 'BC',
  samples: [
    sample('Briefcase for official use', '3850', '20871'),
    sample('Laptop briefcase', '2990', '3316'),
  ],
});

export const service: Service = {
  routes: {
    ...usualRoutes(claims, {
      path: ServiceEnum.briefcaseReimbursement,
      body,
      // The record is an object with the key 0 next to dossier, not an array. bill_date is taken
      // out because it goes back as bill_Date, and the two documents move into the dossier. The
      // three dates of the employee stand after the claim, so they replace what the form sent for
      // them.
      record: ({ data: { bill_date, bills, other, ...claim }, employee, uniqueId }) => ({
        0: {
          ...described(employee),
          ...claim,
          bill_Date: slashedDate(bill_date),
          dob: slashedDate(employee.dob),
          doj: slashedDate(employee.joined),
          retirement_date: slashedDate(employee.retires),
          briefcase_reimbursement_uniq_id: uniqueId,
        },
        dossier: dossier('briefcase_reimbursement', { 2675: bills, 2677: other }),
      }),
      list: {
        filter: { process_status_id: 'number?', from_date: 'DD/MM/YYYY?', to_date: 'DD/MM/YYYY?' },
        names: { uniqueId: 'briefcase_reimbursement_uniq_id' },
        more: ({ date }) => ({ date: dashedDate(date) }),
        answer: (List) => ({ listingType: 'approver', List }),
      },
    }),
    [`PATCH ${ServiceEnum.briefcaseReimbursementReview}/:id`]: settles(claims, {
      id: 'number',
      amount_sanctioned: 'number?',
    }),
  },
};
