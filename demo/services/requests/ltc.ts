/*
 * Handles two linked requests: letters asking for a travel concession, and changes of the
 * destination in an approved letter. Both take their routes from `usualRoutes`, with a schema for
 * the body and a record builder that renames stored fields for the answer. Further routes offer
 * the blocks and years to choose from, the city of the approved letter and the settling of the
 * sanctioned amount. Sample letters, blocks and years all follow the demo's clock.
 */
import { ProcessId, StatusId } from '../../../app/core/constants';
import { ServiceEnum } from '../../../app/services/ServiceEnum';
import { ok, refuseField, type Service } from '../../answers';
import { slashedDate } from '../../dates';
import { expect, type Stored } from '../../expect';
import { familyOf } from '../../family';
import { isApproved, type Job } from '../../jobs';
import { cities, described, type Employee, entry, findEmployee, signIns } from '../../people';
import { settles, usualRoutes } from '../../requestRoutes';
import { day, now } from '../../state';
import { defineRequests } from '../../workflow';

/**
 * One row for each family member in the form. The age is a number, while the income is text of
 * digits.
 */
const member = {
  dependent_name: 'text',
  dependent_age: 'number',
  relation: 'text',
  income: 'digits',
  isChecked: 'any',
  dependent_id: 'number',
  id: 'digits',
  is_active_in: ['1'],
} as const;

/**
 * Many fields are optional here because an encashment does without them; `checkLetter` demands
 * some of them for the other kinds of request.
 */
const letter = {
  designation_name: 'text',
  division_name: 'text',
  block_year: 'text',
  visiting_city: 'number?',
  visiting_location: 'text?',
  apply_block_year: 'number',
  spouse_employment: 'text?',
  parent_income: 'digits?',
  entitle_class_for: 'text?',
  entitle_amount: 'digits?',
  leave_applied: 'digits?',
  leave_type: 'text?',
  from_date: 'DD/MM/YYYY?',
  to_date: 'DD/MM/YYYY?',
  amount_num: 'digits?',
  amount_word: 'text?',
  family_entitled: 'text',
  hometown_city: 'text?',
  extended_block: 'number',
  request_for: ['1', '2', '3', '4'],
  remarks: 'text',
  cpf_number: 'text?',
  emergency_exit: ['0', '1'],
  availing_type: ['1', '2'],
  dependent_ids: 'list',
  is_extended: ['0', '1'],
  detailsArra: [member],
  ltc_bd_attachment: [
    { document_name: 'text', document_path: 'text', document_server_name: 'text', doc_name: 'text' },
  ],
  is_disclaimer: ['0', '1'],
} as const;

/**
 * The stored form of a letter. The samples and `letterRecord` build on it, so a field added to the
 * schema reaches them too.
 */
type Letter = Stored<typeof letter>;

/** What a letter must tell unless it is for an encashment. */
const journey = ['visiting_city', 'visiting_location', 'spouse_employment', 'parent_income', 'amount_num'];

/** The block of four years that holds the present one, or one so many blocks from it. */
function blockYears(distance = 0): string {
  // Blocks are counted from 2022 in steps of four. In 2027 the remainder is 1, so the block is
  // 2026-2029; a distance of -1 gives 2022-2025 and 1 gives 2030-2033. The sum holds for years
  // from 2022 on.
  const year = now().year();
  const first = year - ((year - 2022) % 4) + distance * 4;
  return `${first}-${first + 3}`;
}

/** The blocks and years that one may choose from depend on the office, so that every way can be tried. */
const availingIn: Record<number, unknown> = { 11: 2, 12: 0, 13: 1 };

/**
 * Text, as the year is compared and sent as a string; it is read from the clock at each call, so a
 * reset sees the current year.
 */
const thisYear = () => String(now().year());

/**
 * Builds a complete letter and lays `changes` over it last. A key given as undefined therefore
 * takes the default away, which is how the second sample loses its `availing_type`.
 */
function sample(by: string, changes: Letter): Letter {
  const employee = findEmployee(by);
  // At most two relatives travel along, and an unknown employee number gives none.
  const family = employee ? familyOf(employee).slice(0, 2) : [];
  return {
    block_year: blockYears(),
    apply_block_year: thisYear(),
    extended_block: thisYear(),
    request_for: '1',
    visiting_city: 801,
    visiting_location: 'Jaipur',
    entitle_class_for: 'Jaipur',
    spouse_employment: 'Northern Textiles',
    parent_income: '4000',
    entitle_amount: '12000',
    leave_applied: '5',
    leave_type: 'Earned Leave',
    from_date: slashedDate(day(30)),
    to_date: slashedDate(day(34)),
    amount_num: '18000',
    amount_word: 'Eighteen Thousand',
    family_entitled: 'Northern Textiles',
    remarks: 'With my mother',
    availing_type: '1',
    emergency_exit: '0',
    is_extended: '0',
    is_disclaimer: '1',
    detailsArra: family.map(({ id, family_mem_name, age, relationship_name }, index) => ({
      dependent_name: family_mem_name,
      dependent_age: age,
      relation: relationship_name,
      income: '0',
      isChecked: true,
      dependent_id: id,
      id: String(index),
      is_active_in: '1',
    })),
    ltc_bd_attachment: [
      {
        document_name: 'tickets.pdf',
        document_path: 'samples/tickets.pdf',
        document_server_name: '',
        doc_name: 'Tickets',
      },
    ],
    ...changes,
  };
}

/**
 * Position ties each life to its letter, so the order matters: the second entry, returned to its
 * author, gets the changed letter below. An infinite `passed` goes beyond any route, so the first
 * is decided.
 */
const lives = [
  { by: signIns.employee.id, age: 40, passed: Number.POSITIVE_INFINITY },
  { by: signIns.employee.id, age: 12, passed: 0, isReverted: true },
  { by: '100110', age: 9, passed: 0 },
  { by: '100111', age: 7, passed: 1 },
  { by: '100112', age: 5, passed: 2 },
];

const letters = defineRequests<Letter>({
  process: ProcessId.ltcHometown,
  name: 'LTC Bharat Darshan',
  prefix: 'LTC',
  lives,
  // worked out anew at each reset, for their dates count from today
  get samples() {
    // One letter is made for each life, so the two lists cannot differ in length.
    return lives.map(({ by }, index) =>
      sample(
        by,
        // the second was written before letters told how they are availed
        index === 1
          ? {
              visiting_city: 501,
              visiting_location: 'Dehradun',
              entitle_class_for: 'Dehradun',
              availing_type: undefined,
              parent_income: '0',
            }
          : {},
      ),
    );
  },
});

function checkLetter(data: Letter): void {
  // Request kind 2 is the encashment, which involves no journey, so none of the travel fields is
  // asked for.
  if (data.request_for === '2') return;
  // An absent or empty field is refused, and the first one found ends the check. An income of '0'
  // passes, being text that is not empty. The message is made from the key: `visiting_city`
  // becomes "The visiting city field is required."
  for (const key of journey)
    if (!data[key]) refuseField(key, 'required', `The ${key.replaceAll('_', ' ')} field is required.`);
}

const letterRecord = ({ data, employee, id, uniqueId, date }: Job<Letter>) => {
  // The two lists are taken out because the answer gives them under other names, as `detailsArray`
  // and `attachment`. They default to empty, so a letter without them still gives a record.
  const { detailsArra = [], ltc_bd_attachment = [], ...rest } = data;
  // The order of the spreads matters: fields of the letter replace those of the same name from the
  // employee's description, and the keys written after them replace both.
  return {
    ...described(employee),
    ...rest,
    parent_income: Number(rest.parent_income),
    id,
    bharat_darshan_uniq_id: uniqueId,
    request_date: date,
    date_dated: date,
    personal_file_no: `PF/${employee.master}`,
    detailsArray: detailsArra.map(({ dependent_name, dependent_age, relation, income, dependent_id }) => ({
      dependent_name,
      dependent_age,
      dependent_id,
      relationship_name: relation,
      dependent_income: income,
    })),
    attachment: ltc_bd_attachment.map((document) => ({
      ltc_bharat_darshan_dossier_server_name: document.document_server_name,
      ltc_bharat_darshan_dossier_path: document.document_path,
      ltc_bharat_darshan_dossier_doc_name: document.document_name,
      additional_doc_name: document.doc_name,
    })),
  };
};

/**
 * The form sends the employee's office, designation and division along with the new city; the old
 * city is optional.
 */
const change = {
  state_name: 'text',
  state_id: 'number',
  change_city_name: 'text',
  change_city_id: 'number',
  remark: 'text',
  city_applied_for_id: 'number?',
  city_applied_for_name: 'text?',
  office_id: 'number',
  office_name: 'text',
  designation_id: 'number',
  designation_name: 'text',
  division_id: 'number',
  division_name: 'text',
  category_name: 'text',
  document_name: 'text',
  document_server_name: 'text',
  document_path: 'text',
} as const;

/**
 * The sample moves a trip from Jaipur, city 801, to Udaipur, matching the default city of the
 * sample letters.
 */
const changes = defineRequests<Stored<typeof change>>({
  process: ProcessId.ltcDestinationChange,
  name: 'LTC Destination Change',
  prefix: 'DC',
  changeableIn: [StatusId.approved],
  samples: [
    {
      state_name: 'Rajasthan',
      state_id: 8,
      change_city_name: 'Udaipur',
      change_city_id: 803,
      remark: 'The trains to Jaipur are full',
      city_applied_for_id: 801,
      city_applied_for_name: 'Jaipur',
      document_name: 'trains.pdf',
      document_server_name: 'https://documents.tavu.example',
      document_path: 'samples/trains.pdf',
    },
  ],
});

/** The city of the employee's approved letter. */
const cityAppliedFor = (employee: Employee) =>
  letters
    .of(employee)
    .filter(isApproved)
    .slice(0, 1)
    .map(({ data }) => ({
      id: data.visiting_city,
      visiting_city: entry(cities, Number(data.visiting_city)).city_name,
    }));

/**
 * The two calls of `usualRoutes` stay apart by their paths, so letters and changes never share a
 * list.
 */
export const service: Service = {
  routes: {
    ...usualRoutes(letters, {
      path: ServiceEnum.LtcHometown,
      body: letter,
      ofUpdate: {
        personal_file_no: 'text',
        request_date: 'DD/MM/YYYY',
        request_uniq_id: 'text',
        request_id: 'number',
      },
      check: checkLetter,
      // The record is wrapped in a list of one under `data`.
      record: (job) => ({ data: [letterRecord(job)] }),
      list: {
        filter: { from_date: 'YYYY-MM-DD?', to_date: 'YYYY-MM-DD?', status: 'number?' },
        names: { id: 'request_id', uniqueId: 'bharat_darshan_uniq_id', process_status_name: 'status' },
        // The rows sit directly in `data` here, while the list of destination changes nests them
        // one level deeper.
        answer: (data, totalCount) => ({ listingType: 'approver', data, page: { totalCount } }),
      },
    }),
    [`PATCH ${ServiceEnum.LtcHometownAmountUpdate}/:id`]: settles(letters, {
      id: 'number',
      amount_sanctioned: 'number?',
    }),
    // Answers three questions in turn. Without a query it tells how the office lets one choose,
    // together with the blocks; with `availing` it gives the choices of that way; with a chosen
    // block it gives the years within it.
    [`GET ${ServiceEnum.BlockYear}`]: ({ query, employee }) => {
      // The query holds text, which is why `availing` is compared with '2' and not with a number.
      const { availing, block_year_selected: block } = expect(query, {
        availing: 'number?',
        block_year_selected: 'text?',
      });
      // The choices when availing by year: in 2026 they are '2026' and '2027'.
      const years = [thisYear(), String(now().year() + 1)];
      // Comes first, since a selected block decides the answer whether or not `availing` is given.
      if (block) {
        // The first four characters are the opening year: '2026-2029' gives 2026, 2027, 2028 and
        // 2029. With `availing` 2 the selection is already a year and is handed back alone.
        const first = Number(block.slice(0, 4));
        return ok({
          year: availing === '2' ? [block] : [0, 1, 2, 3].map((offset) => String(first + offset)),
        });
      }
      // The previous, the present and the next block, in that order; in 2026 they start in 2022,
      // 2026 and 2030.
      const block_year = availing === '2' ? years : [blockYears(-1), blockYears(), blockYears(1)];
      if (availing) return ok({ block_year });
      // Offices outside the table get 'block'. The fallback is `??`, so the 0 of office 12 is kept
      // as an answer of its own.
      return ok({ avail_type: availingIn[employee.office.id] ?? 'block', block_year });
    },
    // Gives at most one city, that of the first approved letter in the list, and an empty list for
    // an employee who has none.
    [`GET ${ServiceEnum.Destination}`]: ({ employee }) => ok({ data: cityAppliedFor(employee) }),
    ...usualRoutes(changes, {
      path: ServiceEnum.ChangeDestination,
      body: change,
      ofUpdate: { request_date: 'DD/MM/YYYY', request_uniq_id: 'text' },
      // The proof document and the old city go out under other names, so they are taken out of the
      // data first and do not appear twice. The employee's description comes first, so the office
      // and designation sent with the form win over it.
      record: ({ data, employee, uniqueId, date }) => {
        const { document_name, document_server_name, document_path, city_applied_for_name, ...rest } = data;
        return {
          data: [
            {
              ...described(employee),
              ...rest,
              city_name: city_applied_for_name,
              proof_doc_name: document_name,
              proof_server_name: document_server_name,
              proof_path: document_path,
              request_date: date,
              bharat_dharshan_uniq_id: uniqueId,
            },
          ],
        };
      },
      list: {
        filter: { from_date: 'YYYY-MM-DD?', to_date: 'YYYY-MM-DD?', status: 'number?' },
        names: { id: 'request_id', uniqueId: 'bharat_dharshan_uniq_id', process_status_name: 'status' },
        // The whole list of rows is itself the single element of `data`, and no total is given.
        answer: (rows) => ({ listingType: 'approver', data: [rows] }),
      },
    }),
  },
};
