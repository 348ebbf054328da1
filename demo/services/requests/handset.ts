/*
 * Handles claims for two kinds of device under one request type, served through one path. The kind
 * in request_for decides which process a claim follows and which bill it must carry, while its
 * documents travel as separate fields of the form and come back gathered in one dossier. The usual
 * routes create, check and list the claims, and a PATCH route settles them, with an optional
 * sanctioned amount.
 */
import { ProcessId } from '../../../app/core/constants';
import { ServiceEnum } from '../../../app/services/ServiceEnum';
import { ok, refuseField, type Service } from '../../answers';
import { isoDate, slashedDate } from '../../dates';
import { claimant, claimantOf, dossier, sampleDocument } from '../../devices';
import type { Stored } from '../../expect';
import { settles, usualRoutes } from '../../requestRoutes';
import { defineRequests } from '../../workflow';

/**
 * The position in the array gives the id, 1 for the handset and 2 for the data device. The process
 * choice, the check and the record all depend on these numbers.
 */
const kinds = ['Mobile Handset', 'Data Communication Device'].map((buy_back_request_for, index) => ({
  id: index + 1,
  buy_back_request_for,
}));

const body = {
  request_type: 'text?',
  ...claimant,
  request_for: [1, 2],
  phone_model: 'text?',
  phone_ram: 'text?',
  phone_rom: 'text?',
  imei_number: 'text?',
  entitled_amount: 'text?',
  amount: 'digits',
  bill_date: 'DD/MM/YYYY',
  bill_number: 'text',
  purchased_address: 'text?',
  remarks: 'text',
  subject: 'text?',
  from_date: 'DD/MM/YYYY?',
  to_date: 'DD/MM/YYYY?',
  is_disclaimer: ['0', '1'],
  bills: 'document?',
  proof_of_payment: 'document?',
  proof_of_buy_back: 'document?',
  tele_bills: 'document?',
  bills_claim: 'document?',
  approval_of_ca: 'document?',
  other: 'document?',
} as const;

const claims = defineRequests<Stored<typeof body>>({
  process: ProcessId.dataCommunication,
  alsoProcesses: [ProcessId.dataCommunication1, ProcessId.mobileHandset],
  // One definition covers three processes, and this picks the one for a claim. The second sample,
  // with request_for 2 and request_type '2', goes to dataCommunication1; a data claim of another
  // type goes to dataCommunication. For a handset the type plays no part.
  processOf: ({ request_for, request_type }) => {
    // The kind may be the number 1, as in the sample, or a string, so it is compared as text.
    if (String(request_for) === '1') return ProcessId.mobileHandset;
    return request_type === '2' ? ProcessId.dataCommunication1 : ProcessId.dataCommunication;
  },
  name: 'Handset Reimbursement',
  prefix: 'HR',
  samples: [
    {
      request_for: 1,
      request_type: '',
      phone_model: 'Nimbus 5',
      phone_ram: '8 GB',
      phone_rom: '128 GB',
      imei_number: '356938035643809',
      subject: 'Handset for official use',
      amount: '500',
      bill_date: '12/11/2026',
      bill_number: 'B-771',
      purchased_address: 'Phone House, 3 Janpath, New Delhi',
      remarks: 'The old one no longer charges',
      is_disclaimer: '1',
      bills: sampleDocument('bill'),
      proof_of_payment: sampleDocument('payment'),
    },
    {
      request_for: 2,
      request_type: '2',
      subject: 'Data card for tours',
      amount: '450',
      bill_date: '02/12/2026',
      bill_number: 'B-912',
      from_date: '01/10/2026',
      to_date: '30/11/2026',
      remarks: 'Second claim of the year',
      is_disclaimer: '1',
      tele_bills: sampleDocument('bill'),
    },
  ],
});

export const service: Service = {
  routes: {
    [`GET ${ServiceEnum.HandsetDataCommunicationTypes}`]: () => ok(kinds),
    ...usualRoutes(claims, {
      path: ServiceEnum.MobileHandsetReimbursementRequest,
      body,
      // Holds the rules that depend on the kind of claim and that the body cannot express, since
      // it marks both bills and the request type as optional.
      check: (claim) => {
        const isHandset = String(claim.request_for) === '1';
        // A claim with request_for 1 must bring `bills`, and one with request_for 2 must bring
        // `tele_bills`.
        const needed = isHandset ? 'bills' : 'tele_bills';
        if (!claim[needed]) refuseField(needed, 'required', `The ${needed} field is required.`);
        if (!isHandset && !claim.request_type)
          refuseField('request_type', 'required', 'The request_type field is required.');
      },
      record: ({ data, employee, uniqueId }) => {
        // The seven documents are taken out in two steps so that `rest` holds plain fields only.
        // Spreading `data` instead would repeat each document beside the dossier.
        const { bills, proof_of_payment, proof_of_buy_back, ...claim } = data;
        const { tele_bills, bills_claim, approval_of_ca, other, ...rest } = claim;
        return {
          List: [
            {
              ...claimantOf(employee),
              ...rest,
              buy_back_request_for: kinds.find(({ id }) => String(id) === String(rest.request_for))
                ?.buy_back_request_for,
              bill_date: isoDate(rest.bill_date),
              from_date: isoDate(rest.from_date),
              to_date: isoDate(rest.to_date),
              handset_data_communication_uniq_id: uniqueId,
              uploadDocument: dossier('handset_data_communication', {
                2678: bills,
                2679: proof_of_payment,
                2680: proof_of_buy_back,
                2681: other,
                2682: tele_bills,
                2683: bills_claim,
                2684: approval_of_ca,
              }),
            },
          ],
        };
      },
      list: {
        filter: { status_id: 'number?', from_date: 'YYYY-MM-DD?', to_date: 'YYYY-MM-DD?' },
        names: { uniqueId: 'handset_data_communication_uniq_id', employee_id: 'emp_number' },
        // The form's own kind and type are added to a listed row, which lets a reader of the list
        // tell the kinds apart without opening the claim.
        more: ({ date, data }) => ({
          request_date: slashedDate(date),
          request_for: data.request_for,
          request_type: data.request_type,
        }),
        answer: (List) => ({ List }),
      },
    }),
    [`PATCH ${ServiceEnum.MobileHandsetReimbursementRequest}/:id`]: settles(claims, {
      id: 'number',
      amount_sanctioned: 'number?',
    }),
  },
};
