/*
 * Handles claims for local travel, each with a set of journeys and up to three kinds of document.
 * The body check sees the journeys only as a record, so `readJourneys` checks every row, once when
 * a claim is sent and again when it is shown. The stored claim keeps the shape of the form, and
 * the record route reshapes it into numbered journeys and a list of documents.
 */
import { ProcessId } from '../../../app/core/constants';
import { ServiceEnum } from '../../../app/services/ServiceEnum';
import type { Service } from '../../answers';
import { isoDate } from '../../dates';
import { expect, type Stored } from '../../expect';
import { described } from '../../people';
import { settles, usualRoutes } from '../../requestRoutes';
import { defineRequests } from '../../workflow';

/**
 * `conveyence_detail` is an object keyed by row number, not an array; its rows are left to
 * `readJourneys`.
 */
const body = {
  conveyence_detail: 'record',
  total_amount: 'digits',
  remark: 'text',
  document_server_name: 'text',
  bill_no: 'text',
  approvals: 'document',
  bill: 'document?',
  others: 'document?',
  is_disclaimer: ['0', '1'],
} as const;

/** New journeys carry the first form of a day, stored ones the other. */
const journey = (form: 'YYYY-MM-DD' | 'DD/MM/YYYY') =>
  ({
    travel_date: form,
    mode_of_travel: ['2', '3'],
    travel_from: 'text',
    travel_to: 'text',
    files: 'record',
    distance: 'digits',
    proof_document_path: 'text?',
    proof_document: 'text?',
    amount: 'digits',
    is_active_in: ['1'],
  }) as const;

/**
 * The date form is chosen row by row: '12/11/2026' has a slash and is read as DD/MM/YYYY,
 * '2026-11-12' as YYYY-MM-DD. A claim without journeys gives an empty list.
 */
const readJourneys = (rows: object = {}) =>
  Object.values(rows).map((row) =>
    expect(row, journey(String(row.travel_date).includes('/') ? 'DD/MM/YYYY' : 'YYYY-MM-DD')),
  );

/**
 * Builds a journey in the form that `readJourneys` accepts, with distance and amount as text of
 * digits.
 */
const ride = (travel_date: string, travel_to: string, amount: string) => ({
  travel_date,
  mode_of_travel: '2',
  travel_from: 'Head Office',
  travel_to,
  files: {},
  distance: '14',
  proof_document_path: 'samples/receipt.pdf',
  proof_document: 'receipt.pdf',
  amount,
  is_active_in: '1',
});

/**
 * The totals are written out by hand and have to match the rides: three times 99.90 is 299.70.
 */
const claims = defineRequests<Stored<typeof body>>({
  process: ProcessId.localTravelAllowanceRequest,
  name: 'Local Travel Allowance',
  prefix: 'LT',
  hasDrafts: true,
  samples: [
    {
      conveyence_detail: {
        0: ride('2026-11-12', 'Ministry', '99.90'),
        1: ride('2026-11-13', 'Airport', '99.90'),
        2: ride('2026-11-16', 'Ministry', '99.90'),
      },
      total_amount: '299.70',
      remark: 'Meetings on the annual report',
      bill_no: '3316',
      approvals: { filename: 'diary.pdf', filepath: 'samples/diary.pdf' },
      is_disclaimer: '1',
    },
    {
      conveyence_detail: { 0: ride('2026-12-02', 'Press Club', '95') },
      total_amount: '95',
      remark: 'Press briefing',
      bill_no: '87',
      approvals: { filename: 'diary.pdf', filepath: 'samples/diary.pdf' },
      bill: { filename: 'taxi.pdf', filepath: 'samples/taxi.pdf' },
      is_disclaimer: '1',
    },
  ],
});

/**
 * Prefix of the keys in each document entry of the record.
 */
const DOSSIER = 'employee_conveyance_reimbursement_request';

export const service: Service = {
  routes: {
    ...usualRoutes(claims, {
      path: ServiceEnum.LocalTravelAllowance,
      body,
      ofUpdate: { id: 'integer' },
      // Called for its refusals: a row that does not fit stops the claim, and the rows read are
      // not kept.
      check: ({ conveyence_detail }) => readJourneys(conveyence_detail),
      // The bill number and documents are taken out of the claim, because the answer carries them
      // inside `dossier`, with the bill number repeated on each entry. Documents without a path
      // are left out. Number-like keys are walked in ascending order, so others (2687) come first,
      // then the bill (2688), then the approvals (2689), whatever order they are written in.
      record: ({ data, employee, uniqueId }) => {
        const { conveyence_detail, bill_no, approvals, bill, others, ...claim } = data;
        // The record is answered as a list of one. Its journeys are numbered from 1 and lose their
        // `files`.
        return [
          {
            ...described(employee),
            ...claim,
            request_id: uniqueId,
            requestDetail: readJourneys(conveyence_detail).map(
              ({ mode_of_travel, files, ...row }, index) => ({
                ...row,
                id: index + 1,
                travel_date: isoDate(row.travel_date),
                mode_of_travel_id: Number(mode_of_travel),
                mode_of_travel_name:
                  String(mode_of_travel) === '2' ? 'Two Wheeler/Auto Rickshaw' : 'Four Wheeler',
              }),
            ),
            dossier: Object.entries({ 2689: approvals, 2688: bill, 2687: others }).flatMap(
              ([type, document]) =>
                document?.filepath
                  ? [
                      {
                        bill_no,
                        [`${DOSSIER}_document_type_id`]: type,
                        // this service swaps the two
                        [`${DOSSIER}_dossier_path`]: document.filename,
                        [`${DOSSIER}_dossier_doc_name`]: document.filepath,
                      },
                    ]
                  : [],
            ),
          },
        ];
      },
      list: {
        names: { uniqueId: 'employee_conveyance_reimbursement_uniq_id' },
        // The rows go out under `List` with a capital, unlike in the leave balance answer.
        answer: (List, totalCount) => ({ listingType: 'approver', totalCount, List }),
      },
      at: { list: `GET ${ServiceEnum.localTravelAllowanceV2}` },
    }),
    [`PATCH ${ServiceEnum.LocalTravelAllowance}/:id`]: settles(claims, {
      id: 'number',
      amount_passed: 'number?',
    }),
  },
};
