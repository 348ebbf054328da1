/*
 * Defines a sample type of request, takes its routes from `usualRoutes` and `settles`, and calls
 * their handlers directly, with no server between. The single test is one story in which each step
 * needs the requests that earlier steps left: an employee applies, the manager lists, the draft is
 * sent in and an amount is settled.
 */
import { expect, it } from '@jest/globals';
import type { Routes, SignedCall } from './answers';
import type { Stored } from './expect';
import { type Employee, findEmployee, signIns } from './people';
import { settles, usualRoutes } from './requestRoutes';
import { defineRequests } from './workflow';

/**
 * `as const` keeps the literal rules in the type, from which `Stored` derives the type of the
 * data.
 */
const body = { kind: [1, 2], amount: 'number', bill: 'document?' } as const;
const claims = defineRequests<Stored<typeof body>>({
  process: '9101',
  name: 'Claim',
  prefix: 'CL',
  hasDrafts: true,
});
/**
 * The update path has no id, so `idKey` names the key in the body that tells which claim is meant.
 */
const routes: Routes = {
  ...usualRoutes(claims, {
    path: 'claims',
    body,
    at: { update: 'PUT claims' },
    ofUpdate: { claim_uniq_id: 'text' },
    idKey: 'claim_uniq_id',
    updatedByUniqueId: true,
    record: ({ data, uniqueId }) => ({ ...data, claim_uniq_id: uniqueId }),
    list: {
      filter: { kind: 'number?', status: 'number?' },
      names: { uniqueId: 'claim_uniq_id', employee_id: 'emp_number' },
      answer: (rows, totalCount) => ({ rows, totalCount }),
    },
  }),
  'PATCH claims/:id': settles(claims, { id: 'number', amount_passed: 'number' }),
};

function person({ id }: { id: string }): Employee {
  const found = findEmployee(id);
  if (!found) throw new Error(id);
  return found;
}

/** What a route answers an employee. */
function call(who: { id: string }, route: string, given: Partial<SignedCall>) {
  const [method = '', path = ''] = route.split(' ');
  const none = { params: {}, query: {}, body: {}, files: [] };
  // `given` comes last and so replaces the empty defaults. `Object` makes a missing route give
  // `undefined` here instead of throwing.
  return Object(routes[route]?.({ method, path, ...none, employee: person(who), ...given })).data;
}

const { employee, manager } = signIns;

it('serves one type of request: drafts, updates, filters, pages and what a manager settles', () => {
  const apply = (claim: object) => call(employee, 'POST claims', { body: { ...claim } });
  for (const amount of [10, 20, 30]) apply({ kind: 1, amount, process_status_id: '2' });
  apply({ kind: 2, amount: 40, process_status_id: '2', bill: {} });
  expect(() => apply({ kind: 1, process_status_id: '2' })).toThrow('amount');
  // Status 11 marks a draft, so an empty amount passes, where status 2 was refused without one.
  apply({ kind: 1, amount: '', process_status_id: '11' });

  const list = (query: Record<string, string>) => call(manager, 'GET claims', { query });
  // Four claims were sent in; neither the refused one nor the draft counts.
  expect(list({})).toMatchObject({ totalCount: 4 });
  // Three claims are of kind 1. Starting at 2 leaves one for the page, while `totalCount` still
  // tells all three.
  expect(list({ kind: '1', start: '2', rowPerPage: '2' })).toEqual({
    totalCount: 3,
    rows: [expect.objectContaining({ emp_number: employee.id, claim_uniq_id: expect.stringMatching('CL-') })],
  });
  expect(() => list({ colour: 'red' })).toThrow('colour');

  // The draft was filed last and is expected first in the list.
  const [draft] = claims.of(person(employee));
  const claim_uniq_id = draft?.uniqueId;
  call(employee, 'PUT claims', { body: { kind: 1, amount: 50, process_status_id: '2', claim_uniq_id } });
  const params = { id: String(draft?.id) };
  // The path decides which claim is settled; `settles` drops the id in the body.
  call(manager, 'PATCH claims/:id', { params, body: { id: draft?.id, amount_passed: 45 } });
  expect(call(manager, 'GET claims/:id', { params })).toEqual({
    kind: 1,
    amount: 50,
    amount_passed: 45,
    claim_uniq_id,
  });
});
