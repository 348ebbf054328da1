/*
 * Takes in property returns and their later confirmations, for movable and for immovable property,
 * and answers with records and lists. The shapes at the top have two uses: they check request
 * bodies, and through `Stored` they give the type of what is kept. Four stores made with
 * `defineRequests` hold the requests, and `usualRoutes` turns a store and its shape into routes. A
 * confirmation names its return by unique id, and `confirmable` joins the two stores on that id.
 * Keys written after a spread of `usualRoutes` win over equal keys from it, so their order in
 * `routes` matters.
 */
import { ProcessId } from '../../../app/core/constants';
import { ServiceEnum } from '../../../app/services/ServiceEnum';
import { type Fields, ok, type Routes, type Service } from '../../answers';
import { expect, type Stored } from '../../expect';
import { isApproved, type Job, ownAccess } from '../../jobs';
import type { Employee } from '../../people';
import { usualRoutes } from '../../requestRoutes';
import { defineRequests, type Requests } from '../../workflow';

/**
 * These fields are spread into all four shapes below. `as const` keeps the literal strings in the
 * type, which `Stored<typeof ...>` needs to work out the fields; a question mark at the end marks
 * a value that may be missing.
 */
const declarant = {
  employee_master_id: 'number',
  office_type_id: 'number',
  office_type_name: 'text',
  office_id: 'number',
  office_name: 'text',
  category_id: 'number',
  category_name: 'text',
  division_id: 'number',
  division_name: 'text',
  designation_id: 'number',
  request_date: 'YYYY-MM-DD',
  employee_name: 'text',
  designation_name: 'text',
  // not everybody has one
  pay_scale: 'text?',
  present_pay: 'number',
} as const;

/**
 * A return has to come with all three of these, while a confirmation is checked against
 * `anyDocument`, where each may be left out.
 */
const document = { document_name: 'text', document_server_name: 'text', document_path: 'text' } as const;

const anyDocument = {
  document_name: 'text?',
  document_server_name: 'text?',
  document_path: 'text?',
} as const;

/**
 * An array of plain values lists what is accepted, so `movable_request_type_id` has to be 'Movable
 * Property'. The return and its confirmation share these answers; a change here alters both
 * checks.
 */
const movableAnswers = {
  movable_request_type_id: ['Movable Property'],
  purpose: 'text',
  is_acquired: 'text',
  probate_already_acquired: 'text',
  property_description: 'text',
  sale_purchase_price: 'text',
  finance_source: 'text',
  sanction_for_disposal: 'text',
  name_address: 'text',
  sanction_gift: 'text',
  other_factor: 'text',
  remark: 'text',
  Probable_disposal_date: 'text',
  Probable_disposal_purchase: 'text',
} as const;

/**
 * The coded answers travel as strings, so code that compares them with numbers converts them
 * first. `finance_source` is such a code here but free text for movable property.
 */
const immovableAnswers = {
  movable_request_type_id: ['Immovable Property'],
  purpose: 'text',
  is_acquired: 'text',
  probate_date: 'YYYY-MM-DD',
  acquisition_mode: ['0', '1', '2', '3'],
  location_detail: 'text',
  property_description: 'text',
  hold_type_id: ['0', '1', '2'],
  applicant_share: 'text',
  exclusive_transaction: 'text',
  sale_purchase_price: 'text',
  finance_source: ['0', '1', '2', '3'],
  personal_saving: 'text',
  other_source: 'text',
  sanction_for_disposal: 'text',
  name_address: 'text',
  party_related: 'text',
  previous_official_dealing: 'text',
  transaction_arrangement: 'text',
  sanction_43: 'text',
  other_factor: 'text',
} as const;

/**
 * `declare_1` is the number 1 in this shape and the string '1' in the other three, which is why
 * the first movable sample below sets it as a number.
 */
const movableReturn = {
  ...declarant,
  ...movableAnswers,
  ...document,
  declare_1: [1],
  declaration_1: ['1'],
  declaration_2: ['1'],
} as const;

/**
 * Both comments are optional here because the need for them hangs on other answers: the `check` of
 * the immovable routes asks for them when the hold type is 2 or the finance source is 3.
 */
const immovableReturn = {
  ...declarant,
  ...immovableAnswers,
  ...document,
  hold_type_comment: 'text?',
  finance_source_comment: 'text?',
  declare_1: ['1'],
  declaration_1: ['1'],
  declare_immovable_uniq_id: 'text?',
} as const;

/**
 * `movable_uniq_id` is the unique id of the return that is being confirmed. It is required, since
 * `confirmable` uses it to take that return off the open ones.
 */
const movableConfirmation = {
  ...declarant,
  ...movableAnswers,
  ...anyDocument,
  declare_1: ['1'],
  declaration_1: 'text',
  declaration_2: 'text?',
  movable_uniq_id: 'text',
} as const;

/**
 * Two ids meet here: `declare_immovable_uniq_id` belongs to the return and is required, while the
 * confirmation's own id may be missing from the body and is filled in by the record.
 */
const immovableConfirmation = {
  ...declarant,
  ...immovableAnswers,
  ...anyDocument,
  declare_1: ['1'],
  declaration_1: 'text',
  declare_immovable_uniq_id: 'text',
  declare_immovable_confirmation_uniq_id: 'text?',
} as const;

const paper = { document_name: 'papers.pdf', document_server_name: '', document_path: 'samples/papers.pdf' };

const scooter = {
  ...paper,
  purpose: 'Intimation of a purchase',
  is_acquired: 'Acquired',
  Probable_disposal_date: 'In the course of the month',
  probate_already_acquired: 'Not yet',
  property_description: 'Scooter, 125 cc',
  Probable_disposal_purchase: 'Purchase',
  sale_purchase_price: '92000',
  finance_source: 'Savings of 50000, the rest is a loan',
  sanction_for_disposal: 'Does not apply',
  name_address: 'City Motors, 12 Ring Road, New Delhi. Not related, no dealings',
  sanction_gift: 'No',
  other_factor: 'None',
  remark: 'The offer is attached',
} as const;

const flat = {
  ...paper,
  purpose: 'Prior intimation of a purchase',
  is_acquired: 'Acquired',
  probate_date: '2027-02-01',
  acquisition_mode: '2',
  location_detail: 'Flat 14, Sector 9, Dwarka, New Delhi',
  property_description: 'Flat of three rooms',
  hold_type_id: '1',
  applicant_share: 'Half',
  exclusive_transaction: 'Half belongs to my husband',
  sale_purchase_price: '6500000',
  finance_source: '1',
  personal_saving: '1500000',
  other_source: 'A loan of 5000000',
  sanction_for_disposal: 'Does not apply',
  name_address: 'Dwarka Homes, Sector 10, New Delhi',
  party_related: 'No',
  previous_official_dealing: 'No',
  transaction_arrangement: 'Through an advertisement',
  sanction_43: 'No',
  other_factor: 'None',
} as const;

/**
 * The overrides have to follow the spread, or the values of `flat` would win. The immovable
 * samples change `hold_type_id` once more, to '2', and then add the comment which that type calls
 * for.
 */
const field = {
  ...flat,
  acquisition_mode: '0',
  hold_type_id: '0',
  finance_source: '0',
  purpose: 'An inheritance',
} as const;
const jewellery = { ...scooter, property_description: 'Jewellery', Probable_disposal_purchase: 'Gift' };

/** The document as all records name it. */
const stored = (name: string, { document_name, document_path, document_server_name }: Fields) => ({
  [`declare_${name}_dossier_doc_name`]: document_name,
  [`declare_${name}_dossier_path`]: document_path,
  [`declare_${name}_dossier_server_name`]: document_server_name,
});

/**
 * Worked out from the employee and handed to all four stores, so the samples need not carry these
 * fields. A grade from 100 to 200 gives the `pay_scale` '100 - 200'.
 */
const particulars = ({ designation, grade, basic }: Employee) => ({
  designation_name: designation.name,
  pay_scale: `${grade.from} - ${grade.to}`,
  present_pay: basic,
});

const movables = defineRequests<Stored<typeof movableReturn>>({
  process: ProcessId.movableProperty,
  name: 'Movable Property',
  prefix: 'MP',
  particulars,
  samples: [{ ...scooter, declare_1: 1 }, jewellery],
});

const immovables = defineRequests<Stored<typeof immovableReturn>>({
  process: ProcessId.immovableProperty,
  name: 'Immovable Property',
  prefix: 'IP',
  particulars,
  samples: [flat, { ...field, hold_type_id: '2', hold_type_comment: 'Shared by the village' }],
});

/**
 * Both samples name the same return, MP-900, because a confirmation has to point at one.
 */
const movableConfirmations = defineRequests<Stored<typeof movableConfirmation>>({
  process: ProcessId.movablePropertyConfirmation,
  name: 'Movable Property Confirmation',
  prefix: 'MC',
  particulars,
  samples: [scooter, jewellery].map((answers) => ({ ...answers, movable_uniq_id: 'MP-900' })),
});

const immovableConfirmations = defineRequests<Stored<typeof immovableConfirmation>>({
  process: ProcessId.immovablePropertyConfirmation,
  name: 'Immovable Property Confirmation',
  prefix: 'IC',
  particulars,
  samples: [flat, field].map((answers) => ({ ...answers, declare_immovable_uniq_id: 'IP-900' })),
});

/**
 * The unique id comes after the spreads, so the job's own id wins over one held in the data. For a
 * confirmation that is the confirmation's id; the return's id stays beside it as
 * `movable_uniq_id`.
 */
const movableRecord = ({ data, uniqueId }: Job<Fields>) => ({
  ...data,
  ...stored('movable', data),
  declare_movable_uniq_id: uniqueId,
});

/**
 * The acquisition mode is taken out and given back under `acquisition_mode_id` alone.
 * `declare_immovable_uniq_id` is left as the data has it, since it means the job itself in a
 * return but another job in a confirmation; the return's route overrides it.
 */
const immovableRecord = ({ data: { acquisition_mode, ...data } }: Job<Fields>) => ({
  ...data,
  ...stored('immovable', data),
  acquisition_mode_id: acquisition_mode,
});

/** The approved returns that have no confirmation yet, then the employee's confirmations. */
const confirmable =
  <R extends Fields, C extends Fields>(
    name: string,
    returns: Requests<R>,
    confirmations: Requests<C>,
    idsOf: (confirmation: Job<C>) => { ofReturn: unknown; keys: Fields },
  ): Routes[string] =>
  ({ employee }) => {
    const made = confirmations.of(employee);
    // The ids of the returns that these confirmations point at, not those of the confirmations
    // themselves.
    const confirmed = made.map((job) => idsOf(job).ofReturn);
    // With IP-1 and IP-3 approved, IP-2 waiting and a confirmation made for IP-3, just IP-1 stays
    // open. The status of the confirmation plays no part in this test.
    const open = returns.of(employee).filter((job) => isApproved(job) && !confirmed.includes(job.uniqueId));
    // The two kinds of row differ in their keys: an open return has its id under
    // `${name}_master_id`, while a confirmation has `id`, its access and its status. The ids that
    // `idsOf` picks are spread last.
    return ok({
      data: [
        ...open.map(({ id, uniqueId, date }) => ({
          [`${name}_master_id`]: id,
          [`declare_${name}_uniq_id`]: uniqueId,
          request_date: date,
        })),
        ...made.map((job) => ({
          id: job.id,
          request_date: job.date,
          access: ownAccess(job),
          process_status_id: job.statusId,
          ...idsOf(job).keys,
        })),
      ],
    });
  };

/**
 * Shared by both confirmation lists, which add the status under different names: `status_id` for
 * movable and `status` for immovable property.
 */
const filter = { request_id: 'text?', from_date: 'DD/MM/YYYY?', to_date: 'DD/MM/YYYY?' } as const;

/** How the movable lists name an employee; those of the immovable returns do too. */
const movableNames = {
  employee_name: 'emp_name',
  employee_id: 'emp_corp_id',
  process_status_name: 'status_title',
} as const;

const office = { office_type_name: 'Head Office', category_name: 'General' };

export const service: Service = {
  routes: {
    ...usualRoutes(movables, {
      path: ServiceEnum.MovableProperty,
      at: { update: `PUT ${ServiceEnum.MovableProperty}` },
      body: movableReturn,
      ofUpdate: { dossier_id: 'number', declare_movable_uniq_id: 'text', initiator_document: [1] },
      idKey: 'declare_movable_uniq_id',
      updatedByUniqueId: true,
      // The record goes out as an array of one. `dossier_id` is derived from the job's number: job
      // 12 gives '7012', a string here but a number in the immovable record.
      record: (job) => [{ ...movableRecord(job), dossier_id: String(job.id + 7000) }],
      list: {
        names: { uniqueId: 'declare_movable_uniq_id', ...movableNames },
        more: () => office,
        // The envelope differs between the lists: this one says `list_type`, the immovable one
        // `listingType`, and those of the confirmations send the rows alone.
        answer: (data, totalCount) => ({ list_type: 'approver', totalCount, data }),
      },
    }),
    // a new return says two things twice, an update does not
    [`POST ${ServiceEnum.MovableProperty}`]: ({ employee, body }) => {
      // These two are added to the shape for this route alone. Put into `movableReturn` they would
      // be demanded of updates and would enter the stored type too.
      const twice = { acquisition_date: 'text', model_of_acquisition: 'text' } as const;
      // `expect` runs before `submit` is called, so the store is given what came out of the check
      // and not the raw body.
      movables.submit(employee, expect(body, { ...movableReturn, ...twice }));
      return ok();
    },

    ...usualRoutes(immovables, {
      path: ServiceEnum.ImmovableProperty,
      at: { update: `PUT ${ServiceEnum.ImmovableProperty}` },
      body: immovableReturn,
      ofUpdate: { dossier_id: 'number', declare_immovable_uniq_id: 'text', initiator_document: [1] },
      idKey: 'declare_immovable_uniq_id',
      updatedByUniqueId: true,
      // Covers what a flat shape cannot say, that one answer makes another necessary. The optional
      // comment is checked a second time, now as plain 'text': hold type '2' without a comment is
      // refused, hold type '1' without one passes.
      check: ({ hold_type_id, hold_type_comment, finance_source, finance_source_comment }) => {
        if (Number(hold_type_id) === 2) expect({ hold_type_comment }, { hold_type_comment: 'text' });
        if (Number(finance_source) === 3)
          expect({ finance_source_comment }, { finance_source_comment: 'text' });
      },
      // `declare_immovable_uniq_id` is set after the spread because the body may carry a value of
      // that name, or none; the job's own id has to win.
      record: (job) => [
        { ...immovableRecord(job), dossier_id: job.id + 7000, declare_immovable_uniq_id: job.uniqueId },
      ],
      list: {
        names: { uniqueId: 'declare_immovable_uniq_id', ...movableNames },
        more: () => office,
        answer: (data, totalCount) => ({ listingType: 'approver', totalCount, data }),
      },
    }),

    ...usualRoutes(movableConfirmations, {
      path: ServiceEnum.movablePropertyConfirmation,
      at: {
        update: `POST ${ServiceEnum.movablePropertyConfirmation}/:id`,
        list: `GET ${ServiceEnum.movablePropertyConfirmationMss}`,
      },
      body: movableConfirmation,
      ofUpdate: { declare_movable_uniq_id: 'text' },
      record: movableRecord,
      list: {
        filter: { ...filter, status_id: 'number?' },
        names: { uniqueId: 'declare_movable_uniq_id', ...movableNames },
        answer: (data) => ({ data }),
      },
    }),
    [`GET ${ServiceEnum.movablePropertyConfirmation}`]: confirmable(
      'movable',
      movables,
      movableConfirmations,
      ({ data, uniqueId }) => ({
        ofReturn: data.movable_uniq_id,
        keys: { declare_movable_uniq_id: uniqueId },
      }),
    ),

    ...usualRoutes(immovableConfirmations, {
      path: ServiceEnum.immovablePropertyConfirmation,
      at: {
        update: `POST ${ServiceEnum.immovablePropertyConfirmation}/:id`,
        list: `GET ${ServiceEnum.immovablePropertyConfirmationMss}`,
      },
      body: immovableConfirmation,
      // The fallback serves requests without `movable_request_type_id`, as the samples built from
      // `flat` and `field` are. The return's id comes through from the data, and the
      // confirmation's own id is added under its longer name.
      record: (job) => ({
        ...immovableRecord(job),
        movable_request_type: job.data.movable_request_type_id ?? 'Immovable Property',
        declare_immovable_confirmation_uniq_id: job.uniqueId,
      }),
      list: {
        filter: { ...filter, status: 'number?' },
        names: { uniqueId: 'declare_immovable_confirmation_uniq_id', process_status_name: 'status' },
        answer: (data) => ({ data }),
      },
    }),
    [`GET ${ServiceEnum.immovablePropertyConfirmation}`]: confirmable(
      'immovable',
      immovables,
      immovableConfirmations,
      ({ data, uniqueId }) => ({
        ofReturn: data.declare_immovable_uniq_id,
        keys: {
          declare_immovable_uniq_id: data.declare_immovable_uniq_id,
          declare_immovable_confirmation_uniq_id: uniqueId,
        },
      }),
    ),
  },
};
