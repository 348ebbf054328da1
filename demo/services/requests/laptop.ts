/*
 * Serves claims for a laptop or for its maintenance contract, with one form and one process for
 * both. The usual routes store and list the claims, and the record joins the claimant's office
 * details, the form and a dossier of its documents. A separate PUT route settles a claim and keeps
 * the amount sent with it under the name final_approved_amount.
 */
import { ProcessId } from '../../../app/core/constants';
import { ServiceEnum } from '../../../app/services/ServiceEnum';
import { ok, type Service } from '../../answers';
import { isoDate } from '../../dates';
import { claimant, claimantOf, dossier, sampleDocument } from '../../devices';
import type { Stored } from '../../expect';
import { settles, usualRoutes } from '../../requestRoutes';
import { defineRequests } from '../../workflow';

/**
 * The ids come from the order, 1 for Laptop and 2 for Laptop AMC, and must stay in step with the
 * [1, 2] that the body accepts.
 */
const kinds = ['Laptop', 'Laptop AMC'].map((request_for, index) => ({ id: index + 1, request_for }));

const body = {
  ...claimant,
  request_for: [1, 2],
  laptop_model: 'text',
  laptop_ram: 'text',
  laptop_rom: 'text',
  bill_date: 'DD/MM/YYYY',
  bill_number: 'text',
  entitled_amount: 'text?',
  amount: 'digits',
  approved_amount: 'digits?',
  amc_amount: 'digits?',
  remarks: 'text',
  is_disclaimer: ['0', '1'],
  bill: 'document',
  proof_of_payment: 'document',
  proof_of_buy_back: 'document?',
  other: 'document?',
  office_id: 'number',
} as const;

/**
 * Holds what both samples share, including the bill and the proof of payment, which the body
 * requires for either kind.
 */
const sample = {
  laptop_model: 'Swift 14',
  laptop_ram: '16 GB',
  laptop_rom: '512 GB',
  bill_date: '12/11/2026',
  bill_number: '5521',
  is_disclaimer: '1',
  bill: sampleDocument('bill'),
  proof_of_payment: sampleDocument('payment'),
} as const;

const claims = defineRequests<Stored<typeof body>>({
  process: ProcessId.laptopReimburse,
  name: 'Laptop Reimbursement',
  prefix: 'LR',
  samples: [
    { ...sample, request_for: 1, amount: '48000', remarks: 'The old one is beyond repair' },
    {
      ...sample,
      request_for: 2,
      amount: '6500',
      approved_amount: '6000',
      amc_amount: '6500',
      remarks: 'Second year of maintenance',
      other: sampleDocument('contract'),
    },
  ],
});

export const service: Service = {
  routes: {
    [`GET ${ServiceEnum.LaptopReqFor}`]: () => ok(kinds),
    ...usualRoutes(claims, {
      path: ServiceEnum.laptopReimbursement,
      body,
      ofUpdate: { request_id: 'number', request_date: 'DD/MM/YYYY', request_uniq_id: 'text' },
      // Builds the record as an array of one. The kind is found by comparing ids as text, since
      // request_for may be stored as a number or a string: 2 and '2' both give Laptop AMC.
      record: ({ id, date, data, employee, uniqueId }) => {
        // The four documents leave the form here and return only inside `attachment`, so `claim`
        // can be spread without them.
        const { bill, proof_of_payment, proof_of_buy_back, other, ...claim } = data;
        // The designation is set apart because the record gives it as designation_type_name.
        const { designation_name, ...office } = claimantOf(employee);
        // Form values override the office details where names coincide, and the keys written after
        // both spreads override the form. Moving `claim` to the end would bring back the raw
        // bill_date.
        return [
          {
            ...office,
            ...claim,
            id,
            designation_type_name: designation_name,
            request_for_name: kinds.find((kind) => String(kind.id) === String(claim.request_for))
              ?.request_for,
            bill_date: isoDate(claim.bill_date),
            request_date: date,
            laptop_reimbursement_uniq_id: uniqueId,
            attachment: dossier('laptop_reimbursement', {
              2671: bill,
              2672: proof_of_payment,
              2673: proof_of_buy_back,
              2674: other,
            }),
          },
        ];
      },
      list: {
        filter: {
          status: 'number?',
          from_date: 'DD/MM/YYYY?',
          to_date: 'DD/MM/YYYY?',
          request_for: 'number?',
        },
        names: {
          id: 'request_id',
          uniqueId: 'laptop_reimbursement_uniq_id',
          process_status_name: 'status',
        },
        answer: (data) => ({ listingType: 'approver', data }),
      },
    }),
    [`PUT ${ServiceEnum.laptopApprovedAmount}/:id`]: settles(claims, { amount: 'number?' }, ({ amount }) => ({
      final_approved_amount: amount,
    })),
  },
};
