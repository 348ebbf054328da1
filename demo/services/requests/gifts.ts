/*
 * Declares the demo endpoints for noting down gifts: a request type with two samples, the usual
 * routes built over it, and a list of payment types. The `body` constant describes the posted form
 * and also gives the type of what is stored, so a change there reaches both. The record of a
 * request lays the form over the employee's details and names the payment from the same list that
 * the GET route serves.
 */
import { ProcessId } from '../../../app/core/constants';
import { ServiceEnum } from '../../../app/services/ServiceEnum';
import { ok, type Service } from '../../answers';
import { isoDate } from '../../dates';
import type { Stored } from '../../expect';
import { described } from '../../people';
import { usualRoutes } from '../../requestRoutes';
import { defineRequests } from '../../workflow';

const body = {
  gifted_date: 'DD/MM/YYYY',
  wishes_from: 'text',
  relationship: 'text',
  amount: 'digits',
  payment_type: [1, 2, 3],
  gift_description: 'text',
  remarks: 'text',
  document_server_name: 'text?',
  document_name: 'text?',
  document_path: 'text?',
} as const;

const sample = { gifted_date: '05/11/2026', payment_type: 1, remarks: 'Declared as the rules ask' } as const;

const gifts = defineRequests<Stored<typeof body>>({
  process: ProcessId.giftNotingDown,
  name: 'Gift Noting',
  prefix: 'GN',
  samples: [
    {
      ...sample,
      wishes_from: 'Anil Mehta',
      relationship: 'Uncle',
      amount: '4500',
      gift_description: 'A wrist watch for the wedding',
    },
    {
      ...sample,
      wishes_from: 'Kavita Rao',
      relationship: 'College friend',
      amount: '1200',
      gift_description: 'A set of books',
    },
  ],
});

/**
 * Ids follow the order of the names, so Cash is 1, Cheque 2 and In kind 3. The body accepts
 * exactly these ids, and inserting or moving a name would change what stored requests mean.
 */
const paymentTypes = ['Cash', 'Cheque', 'In kind'].map((payment_type_name, index) => ({
  id: index + 1,
  payment_type_name,
}));

export const service: Service = {
  routes: {
    ...usualRoutes(gifts, {
      path: ServiceEnum.giftNotingDown,
      body,
      ofUpdate: { primary_key: 'digits' },
      updatedByUniqueId: true,
      // Later spreads win: the form overrides the employee's details, and the converted date
      // replaces the raw one. A payment_type of '2' reads index 1, Cheque, while an id outside the
      // list leaves the name undefined.
      record: ({ data, employee }) => ({
        data: {
          ...described(employee),
          ...data,
          gifted_date: isoDate(data.gifted_date),
          payment_type_name: paymentTypes[Number(data.payment_type) - 1]?.payment_type_name,
        },
      }),
      list: {
        filter: {
          request_id: 'text?',
          from_date: 'DD/MM/YYYY?',
          to_date: 'DD/MM/YYYY?',
          status_id: 'number?',
        },
        names: {
          uniqueId: 'gift_noting_uniq_id',
          employee_id: 'employee_number',
          process_status_name: 'status',
        },
        answer: (rows) => ({ data: rows }),
      },
    }),
    [`GET ${ServiceEnum.paymentTypes}`]: () => ok(paymentTypes),
  },
};
