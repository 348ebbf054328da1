import { ProcessId } from '../../../app/core/constants';
import { ServiceEnum } from '../../../app/services/ServiceEnum';
import { ok, type Service } from '../../answers';
import { type Checked, expect } from '../../expect';
import type { Job } from '../../jobs';
import { emailOf, entry, officeTypes } from '../../people';
import { defineRequests, managerRow } from '../../workflow';

const shape = {
  gifted_date: 'DD/MM/YYYY',
  wishes_from: 'text',
  relationship: 'text',
  amount: 'number',
  payment_type: [1, 2, 3],
  gift_description: 'text',
  remarks: 'text',
  document_server_name: 'text?',
  document_name: 'text?',
  document_path: 'text?',
} as const;

const sample = (wishes_from: string, relationship: string, amount: string, gift_description: string) => ({
  gifted_date: '05/11/2026',
  wishes_from,
  relationship,
  amount,
  payment_type: 1 as const,
  gift_description,
  remarks: 'Declared as the rules ask',
});

type Gift = Partial<Checked<typeof shape>> & { gifted_date: string };

const gifts = defineRequests<Gift>({
  process: ProcessId.giftNotingDown,
  name: 'Gift Noting',
  prefix: 'GN',
  samples: [
    sample('Anil Mehta', 'Uncle', '4500', 'A wrist watch for the wedding'),
    sample('Kavita Rao', 'College friend', '1200', 'A set of books'),
  ],
});

const paymentTypes = ['Cash', 'Cheque', 'In kind'].map((payment_type_name, index) => ({
  id: index + 1,
  payment_type_name,
}));

const record = ({ data, employee, uniqueId }: Job<Gift>) => ({
  ...data,
  gifted_date: data.gifted_date.split('/').reverse().join('-'),
  payment_type_name: paymentTypes.find(({ id }) => String(id) === String(data.payment_type))
    ?.payment_type_name,
  gift_noting_uniq_id: uniqueId,
  designation_name: employee.designation.name,
  division_name: employee.division.name,
  office_name: employee.office.name,
  office_type_name: entry(officeTypes, employee.office.type).name,
  category_name: 'General',
  email_id: emailOf(employee),
});

export const service: Service = {
  routes: {
    [`GET ${ServiceEnum.paymentTypes}`]: () => ok(paymentTypes),
    [`POST ${ServiceEnum.giftNotingDown}`]: ({ employee, body }) => {
      gifts.submit(employee, expect(body, shape));
      return ok();
    },
    [`PUT ${ServiceEnum.giftNotingDown}/:id`]: ({ employee, params, body }) => {
      const { primary_key, ...gift } = expect(body, { ...shape, primary_key: 'number' });
      gifts.resubmit(params.id, employee, gift);
      return ok();
    },
    [`GET ${ServiceEnum.giftNotingDown}/:id`]: ({ employee, params }) =>
      ok({ data: record(gifts.open(params.id, employee)) }),
    [`GET ${ServiceEnum.giftNotingDown}`]: ({ employee, query }) => {
      expect(query, {
        request_id: 'text?',
        from_date: 'DD/MM/YYYY?',
        to_date: 'DD/MM/YYYY?',
        status_id: 'number?',
      });
      const { status_id: status, from_date: from, to_date: to, request_id: requestId } = query;
      const rows = gifts.forManager(employee, { status, from, to, requestId }).map((job) => {
        const row = managerRow(job, employee);
        const { employee_id: employee_number, process_status_name } = row;
        return { ...row, employee_number, status: process_status_name, gift_noting_uniq_id: job.uniqueId };
      });
      return ok({ data: rows });
    },
  },
};
