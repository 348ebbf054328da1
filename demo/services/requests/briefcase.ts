import { ProcessId } from '../../../app/core/constants';
import { ServiceEnum } from '../../../app/services/ServiceEnum';
import { ok, type Service } from '../../answers';
import { type Checked, expect } from '../../expect';
import type { Job } from '../../jobs';
import { defineRequests, managerRow } from '../../workflow';

const shape = {
  employee_master_id: 'number',
  employee_id: 'text',
  employee_name: 'text',
  designation_id: 'number',
  division_id: 'number',
  section_id: 'number',
  dob: 'YYYY/MM/DD?',
  doj: 'YYYY/MM/DD?',
  retirement_date: 'YYYY/MM/DD?',
  entitled_amount: 'number?',
  amount: 'number',
  subject: 'text',
  bill_date: 'YYYY/MM/DD',
  bill_number: 'text',
  purchase_name_address: 'text',
  remarks: 'text',
  undertaking: ['1'],
  is_disclaimer: ['0', '1'],
  bills: { filename: 'text', filepath: 'text' },
  other: 'record?',
} as const;

type Claim = Partial<Checked<typeof shape>> & { bill_date: string; amount_sanctioned?: string | number };

const sample = (subject: string, amount: string, bill_number: string): Claim => ({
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

const claims = defineRequests<Claim>({
  process: ProcessId.briefCase,
  name: 'Briefcase Reimbursement',
  prefix: 'BC',
  samples: [
    sample('Briefcase for official use', '3850', '20871'),
    sample('Laptop briefcase', '2990', '3316'),
  ],
});

const slashed = (date: string) => date.split(/[-/]/).reverse().join('/');

const record = ({ data, employee, uniqueId }: Job<Claim>) => {
  const { bill_date, bills, other, ...claim } = data;
  return {
    ...claim,
    bill_Date: slashed(bill_date),
    dob: slashed(employee.dob),
    doj: slashed(employee.joined),
    retirement_date: slashed(employee.retires),
    designation_name: employee.designation.name,
    division_name: employee.division.name,
    section_name: employee.section.name,
    briefcase_reimbursement_uniq_id: uniqueId,
  };
};

const stored = (type: string, document: Claim['other']) =>
  document
    ? [
        {
          briefcase_reimbursement_document_type_id: type,
          briefcase_reimbursement_dossier_path: document.filepath,
          briefcase_reimbursement_dossier_doc_name: document.filename,
          briefcase_reimbursement_dossier_server_name: document.filename,
        },
      ]
    : [];

export const service: Service = {
  routes: {
    [`POST ${ServiceEnum.briefcaseReimbursement}`]: ({ employee, body }) => {
      claims.submit(employee, expect(body, shape));
      return ok();
    },
    [`PUT ${ServiceEnum.briefcaseReimbursement}/:id`]: ({ employee, params, body }) => {
      claims.resubmit(params.id, employee, expect(body, shape));
      return ok();
    },
    [`PATCH ${ServiceEnum.briefcaseReimbursementReview}/:id`]: ({ employee, params, body }) => {
      const { amount_sanctioned } = expect(body, { id: 'number', amount_sanctioned: 'number?' });
      claims.amend(params.id, employee, { amount_sanctioned });
      return ok();
    },
    [`GET ${ServiceEnum.briefcaseReimbursement}/:id`]: ({ employee, params }) => {
      const claim = claims.open(params.id, employee);
      const dossier = [...stored('2675', claim.data.bills), ...stored('2677', claim.data.other)];
      return ok({ 0: record(claim), dossier });
    },
    [`GET ${ServiceEnum.briefcaseReimbursement}`]: ({ employee, query }) => {
      expect(query, { process_status_id: 'number?', from_date: 'DD/MM/YYYY?', to_date: 'DD/MM/YYYY?' });
      const { process_status_id: status, from_date: from, to_date: to } = query;
      const List = claims.forManager(employee, { status, from, to }).map((job) => ({
        ...managerRow(job, employee),
        date: job.date.split('-').reverse().join('-'),
        briefcase_reimbursement_uniq_id: job.uniqueId,
      }));
      return ok({ listingType: 'approver', List });
    },
  },
};
