/*
 * Defines the benevolent fund requests and the routes that serve them. The same requests object
 * goes to usualRoutes, which gets the form fields and the shapes of the record and the list, and
 * to settles, which takes the sanction figures. The fields in body also give the type of a stored
 * request, so samples and record are checked against them by the compiler.
 */
import { ProcessId } from '../../../app/core/constants';
import { ServiceEnum } from '../../../app/services/ServiceEnum';
import { ok, type Service } from '../../answers';
import type { Stored } from '../../expect';
import { papersOf } from '../../people';
import { settles, usualRoutes } from '../../requestRoutes';
import { defineRequests } from '../../workflow';

/**
 * A question mark ends the rule of a field that may be missing, and a list names the allowed
 * values. as const keeps these literals, from which Stored derives its types; without it they
 * would widen to plain strings and numbers.
 */
const body = {
  employee_master_id: 'number',
  benevolent_fund_master_id: 'any?',
  request_date: 'YYYY-MM-DD',
  designation_id: 'number',
  designation_name: 'text',
  division_id: 'number',
  division_name: 'text',
  cpf_no: 'text?',
  doj: 'YYYY-MM-DD?',
  appointment_type: 'text?',
  basic_pay: 'number?',
  bank_acc_no: 'text?',
  reason_type_id: [1, 2, 3, 4],
  reason_other: 'any?',
  advance_amount: 'digits',
  no_of_instalments: 'digits',
  remark: 'text',
  document_name: 'text?',
  document_server_name: 'text?',
  document_path: 'text?',
} as const;

const sample = (
  reason_type_id: 1 | 2 | 3 | 4,
  advance_amount: string,
  remark: string,
): Stored<typeof body> => ({
  reason_type_id,
  advance_amount,
  no_of_instalments: '12',
  remark,
  document_name: 'estimate.pdf',
  document_path: 'samples/estimate.pdf',
});

/**
 * The first sample also carries the figures of a sanction, and they fit together: 60000 in 12
 * instalments is 5000 a month, one month of interest at 9.5 percent a year is 475, and the sum is
 * the emi of 5475.
 */
const requests = defineRequests<Stored<typeof body>>({
  process: ProcessId.benevolent,
  name: 'Benevolent Fund',
  prefix: 'BF',
  route: ['REVIEW', 'DISPATCH', 'APPROVE'],
  // The samples have no cpf_no of their own; it comes from the papers of the employee.
  particulars: (employee) => ({ cpf_no: papersOf(employee).cpf_number }),
  samples: [
    {
      ...sample(1, '60000', 'Surgery of my father'),
      installment_no: '12',
      interest_rate: '9.5',
      principal_amount: '5000',
      interest_amount: '475',
      emi_amount: '5475',
      fund_available: '1',
      sanction_amount: '60000',
    },
    sample(2, '150000', 'Wedding of my sister'),
    sample(4, '40000', 'Repairs after the flood'),
  ],
});

/**
 * The order matters: the reasons route numbers them from 1, and these ids are the values of
 * reason_type_id. The second sample, with reason 2, is therefore a marriage. A new reason also
 * needs its number in body and in sample.
 */
const reasons = ['Medical treatment', 'Marriage', 'Higher education', 'Natural calamity'];

/**
 * In the sanction route uniq_id is checked but dropped from the result, so that just the figures
 * are handed on.
 */
export const service: Service = {
  routes: {
    ...usualRoutes(requests, {
      path: ServiceEnum.benevolentFund,
      body,
      ofUpdate: { dossier_id: 'number?' },
      updatedByUniqueId: true,
      // The document fields are taken out of the request and return under their dossier names.
      // dossier_id repeats the id of the request, or is null without a document. Values of the
      // request replace the designation and division above it, while request_date is overridden by
      // date.
      record: ({ data: { document_name, document_path, ...request }, employee, id, date }) => [
        {
          designation_name: employee.designation.name,
          division_name: employee.division.name,
          ...request,
          request_date: date,
          dossier_id: document_path ? id : null,
          benevolent_fund_dossier_path: document_path,
          benevolent_fund_dossier_doc_name: document_name,
        },
      ],
      list: {
        names: {
          uniqueId: 'benevolent_fund_uniq_id',
          process_status_name: 'status',
          employee_id: 'emp_corp_id',
          employee_name: 'emp_name',
        },
        answer: (List, totalCount) => ({ listingType: 'approver', totalCount, List }),
      },
    }),
    [`PUT ${ServiceEnum.AddSanctionFund}/:id`]: settles(
      requests,
      {
        uniq_id: 'text',
        installment_no: 'number',
        interest_rate: 'number',
        recovery_start_date: 'YYYY-MM-DD',
        principal_amount: 'number',
        interest_amount: 'number',
        emi_amount: 'number',
        fund_available: ['1', '2'],
        sanction_amount: 'number',
      },
      ({ uniq_id, ...sanction }) => sanction,
    ),
    [`GET ${ServiceEnum.benevolentFundReasons}`]: () =>
      ok(reasons.map((reason_type, index) => ({ id: index + 1, reason_type }))),
  },
};
