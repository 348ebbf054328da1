/*
 * Defines the requests to buy back a laptop or a mobile handset, and their routes. One set of
 * requests serves both devices: request_for tells them apart and decides the process, the name
 * shown and which earlier claim is offered. The device data is shared between the earlier claims
 * and the samples, so a sample request describes the same device as the claim it refers to.
 */
import { ProcessId } from '../../../app/core/constants';
import { ServiceEnum } from '../../../app/services/ServiceEnum';
import { ok, type Service } from '../../answers';
import { isoDate } from '../../dates';
import { claimant, claimantOf } from '../../devices';
import type { Stored } from '../../expect';
import { settles, usualRoutes } from '../../requestRoutes';
import { defineRequests } from '../../workflow';

/**
 * The ids come from the position, so 1 is the laptop and 2 the handset. The same numbers appear in
 * body, as the keys of earlier and in processOf; a change of order here would have to be made
 * there too.
 */
const kinds = ['Laptop', 'Mobile Handset'].map((buy_back_request_for, index) => ({
  id: index + 1,
  buy_back_request_for,
}));

/**
 * Fields of both devices stand side by side and are optional, since a request fills in those of
 * one device. What a laptop or a handset needs in particular is not enforced here.
 */
const body = {
  ...claimant,
  request_for: [1, 2],
  request_id: 'text?',
  request_date: 'DD/MM/YYYY',
  laptop_model: 'text?',
  laptop_ram: 'text?',
  laptop_rom: 'text?',
  bill_date: 'DD/MM/YYYY?',
  bill_number: 'text?',
  entitled_amount: 'text?',
  amount: 'number?',
  approved_amount: 'number?',
  remarks: 'text',
  phone_model: 'text?',
  phone_ram: 'text?',
  phone_rom: 'text?',
  imei_number: 'text?',
  purchased_address: 'text?',
  attachment: 'record',
  office_id: 'number',
} as const;

const laptop = {
  laptop_model: 'Swift 14',
  laptop_ram: '8 GB',
  laptop_rom: '256 GB',
  entitled_amount: '50000',
  bill_number: '4471',
  amount: '48000',
};

const handset = {
  phone_model: 'Nimbus 3',
  phone_ram: '4 GB',
  phone_rom: '64 GB',
  imei_number: '356938035643809',
  purchased_address: 'Phone House, 3 Janpath, New Delhi',
  bill_number: '912',
  amount: '500',
};

/** The claims by which the devices were paid for. */
const earlier = {
  1: {
    ...laptop,
    id: 31,
    buy_back_request_for: 1,
    laptop_reimbursement_uniq_id: 'LR-31',
    final_approved_amount: '45000',
    bill_date: '14/03/2022',
  },
  2: {
    ...handset,
    id: 32,
    buy_back_request_for: 2,
    handset_data_communication_uniq_id: 'HR-32',
    amount_sanctioned: '450',
    bill_date: '02/06/2023',
  },
};

/**
 * An object with numbered keys instead of an array, in line with the record that body asks for.
 * Object.values turns it into a list for the answer.
 */
const letter = {
  0: {
    document_name: 'request.pdf',
    document_path: 'samples/request.pdf',
    document_server_name: '',
    doc_name: 'Request letter',
  },
};

const requests = defineRequests<Stored<typeof body>>({
  process: ProcessId.mobileHandsetBuyBack,
  alsoProcesses: [ProcessId.laptopBuyBackReimbursement],
  // The samples hold the number 1 and a form may send it as text, so the comparison is made on
  // text. Any value other than 1 leads to the handset process.
  processOf: ({ request_for }) =>
    String(request_for) === '1' ? ProcessId.laptopBuyBackReimbursement : ProcessId.mobileHandsetBuyBack,
  name: 'Laptop Mobile Handset Buy Back',
  prefix: 'BB',
  samples: [
    {
      ...laptop,
      request_for: 1,
      request_id: 'LR-31',
      approved_amount: '45000',
      bill_date: '14/03/2022',
      remarks: 'I would like to keep it',
      attachment: letter,
    },
    {
      ...handset,
      request_for: 2,
      request_id: 'HR-32',
      approved_amount: '450',
      bill_date: '02/06/2023',
      remarks: 'Three years old',
      attachment: letter,
    },
  ],
});

/**
 * Both ids are compared as text, so 2 and '2' find the same kind. An unknown or missing id gives
 * undefined.
 */
const kindOf = (id: unknown) => kinds.find((kind) => String(kind.id) === String(id))?.buy_back_request_for;

export const service: Service = {
  routes: {
    [`GET ${ServiceEnum.laptopMobileHandsetBuyBackReqFor}`]: () => ok(kinds),
    // The answer is a list of one claim. Without request_for, or with a value other than 1, it is
    // the handset claim.
    [`GET ${ServiceEnum.laptopMobileHandsetBuyDetails}`]: ({ query }) =>
      ok([query.request_for === '1' ? earlier[1] : earlier[2]]),
    ...usualRoutes(requests, {
      path: ServiceEnum.laptopMobileHandsetBuyBack,
      body,
      ofUpdate: { request_uniq_id: 'text' },
      record: ({ data, employee, uniqueId }) => {
        // designation_name is split off because the record shows it as designation_type_name.
        const { designation_name, ...office } = claimantOf(employee);
        // The order of the spreads counts: values of the request replace those of the office, and
        // the keys below replace both, which is how bill_date ends up converted. A request without
        // attachments gives an empty list. Object() turns a null document into an empty object, so
        // its path reads as undefined instead of throwing.
        return [
          {
            ...office,
            ...data,
            designation_type_name: designation_name,
            bill_date: isoDate(data.bill_date),
            buy_back_request_for: data.request_for,
            request_for_name: kindOf(data.request_for),
            handset_buy_back_uniq_id: uniqueId,
            attachment: Object.values(data.attachment ?? {}).map((document) => ({
              handset_buy_back_dossier_server_name: '',
              handset_buy_back_dossier_path: Object(document).document_path,
              handset_buy_back_dossier_doc_name: Object(document).doc_name,
            })),
          },
        ];
      },
      list: {
        filter: {
          status: 'number?',
          from_date: 'DD/MM/YYYY?',
          to_date: 'DD/MM/YYYY?',
          requestfor: 'number?',
        },
        names: { id: 'request_id', uniqueId: 'handset_buy_back_uniq_id', process_status_name: 'status' },
        more: ({ data }) => ({ request_for_name: kindOf(data.request_for) }),
        answer: (data) => ({ data }),
      },
    }),
    [`PUT ${ServiceEnum.handsetApproved}/:id`]: settles(
      requests,
      { id: 'number', amount: 'number?' },
      ({ amount }) => ({ final_approved_amount: amount }),
    ),
  },
};
