/** @jest-environment node */
import { afterAll, afterEach, beforeAll, describe, expect, it } from '@jest/globals';
import { ServiceEnum } from '../app/services/ServiceEnum';
import { type Demo, startDemo } from './client';
import { isoDate } from './dates';
import { type Employee, fatherOf, findEmployee, papersOf, people, signIns } from './people';
import { allRequests, defineRequests } from './workflow';

/**
 * Filled by the loans' onApproved. It is a plain array that no reset empties, so the exact
 * comparison below holds only while a single test approves a loan.
 */
const approved: string[] = [];
/**
 * Defined without a route, so it takes the default one: in the tests the manager and the reviewer
 * review, then the approver approves.
 */
const loans = defineRequests<{ amount: number }>({
  process: '9001',
  name: 'Loan',
  prefix: 'LN',
  onApproved: (job) => approved.push(job.uniqueId),
});
/**
 * Has one empty sample, from which the test of the samples below gets its requests at every stage.
 */
const letters = defineRequests({
  process: '9002',
  name: 'Letter',
  prefix: 'LT',
  route: ['DISPATCH', 'APPROVE'],
  samples: [{}],
});
/**
 * The only type here with drafts, and with 4, the status of an approved request, among those in
 * which it may be changed.
 */
const claims = defineRequests<{ amount: number }>({
  process: '9003',
  name: 'Claim',
  prefix: 'CL',
  route: ['REVIEW', 'APPROVE'],
  hasDrafts: true,
  changeableIn: [4],
});

let api: Demo;

// One demo serves all tests. It shares its state with this file, so requests submitted directly
// through loans are seen by the calls over api.
beforeAll(async () => {
  api = await startDemo();
});
// Throws away the requests a test has made, so each test has to submit its own and sign in anew.
afterEach(() => api.reset());
afterAll(() => api.close());

/**
 * Fails at once with the id if the employee is missing, so the tests need not deal with undefined.
 */
const person = (id: string): Employee => {
  const found = findEmployee(id);
  if (!found) throw new Error(id);
  return found;
};
/**
 * A function and not a constant, so that the employee is looked up anew after each reset.
 */
const asha = () => person(signIns.employee.id);

const signInAll = async () => ({
  employee: await api.signIn(signIns.employee.id),
  manager: await api.signIn(signIns.manager.id),
  reviewer: await api.signIn(signIns.reviewer.id),
  approver: await api.signIn(signIns.approver.id),
});

const comments = 'As agreed';
/**
 * Fits loans only, because of the process; letters need a body of their own.
 */
const decision = (job_id: number) => ({ process_id: '9001', job_id, comments });

describe('a request', () => {
  it('lives from application over correction to approval', async () => {
    const { employee, manager, reviewer, approver } = await signInAll();
    const { id, uniqueId } = loans.submit(asha(), { amount: 500 });
    const ownRow = async () => (await employee.get(`${ServiceEnum.EssProcess}/9001`)).data;
    const documents = [{ path: 'documents/1.pdf', file_name: 'Note', server_file_name: '1.pdf' }];

    expect(await ownRow()).toMatchObject([
      { job_uniq_id: uniqueId, request_status_id: 2, access: 'WITHDRAW' },
    ]);
    // The manager sends the request back, which gives its owner the right to edit it (status 5).
    expect(await manager.post(ServiceEnum.RevertLeave, decision(id))).toMatchObject({ status: 200 });
    expect(await ownRow()).toMatchObject([{ request_status_id: 5, access: 'EDIT' }]);

    // Called on the object itself, since no service has a route for submitting these test types.
    loans.resubmit(id, asha(), { amount: 400 });
    // After the correction the route starts again with the manager, now with the new amount.
    expect(loans.waitingFor(person(signIns.manager.id))).toMatchObject([{ id, data: { amount: 400 } }]);
    await manager.post(ServiceEnum.ReviewLeave, { ...decision(id), documents });
    await reviewer.post(ServiceEnum.ReviewLeave, decision(id));
    // Two reviews are done and the approver's decision is still missing: status 8, and the owner
    // can only look.
    expect(await ownRow()).toMatchObject([{ request_status_id: 8, access: 'VIEW' }]);
    await approver.post(ServiceEnum.ApproveLeave, decision(id));
    expect(await ownRow()).toMatchObject([{ request_status_id: 4 }]);
    expect(approved).toEqual([uniqueId]);

    const query = `?process_id=9001&job_id=${id}`;
    const { data } = await employee.get(`${ServiceEnum.ActionHistory}${query}`);
    expect(data).toMatchObject({
      list: [
        { action_taken: 'Initiated', version: 1, step_no: 1 },
        { action_taken: 'Reverted', version: 1, employee_name: 'RAJESH KUMAR', approval_comment: comments },
        { action_taken: 'Initiated', version: 2 },
        { action_taken: 'Reviewed', version: 2 },
        { action_taken: 'Reviewed', version: 2, employee_name: 'SUNITA IYER' },
        { action_taken: 'Approved', version: 2, review_type_name: 'Approver' },
      ],
    });
    // The fourth step is the manager's review of the second version, the one sent with documents.
    // The first three are the application, the revert and the second application.
    const review = loans.open(id, asha()).steps[3]?.id;
    const detail = await employee.get(`${ServiceEnum.GetActionHistoryDetails}${query}&history_id=${review}`);
    expect(detail).toMatchObject({ data: { documents } });
  });

  it('is decided by no one whose turn it is not', async () => {
    const { employee, manager, reviewer, approver } = await signInAll();
    const stranger = await api.signIn('100113');
    const { id } = loans.submit(asha(), { amount: 500 });
    const waits = { status: 403, message: 'This request waits for RAJESH KUMAR' };
    // Whoever is on the route but not in turn is told for whom the request waits; the applicant
    // gets the same answer.
    expect(await approver.post(ServiceEnum.ApproveLeave, decision(id))).toMatchObject(waits);
    expect(await employee.post(ServiceEnum.ApproveLeave, decision(id))).toMatchObject(waits);
    expect(await stranger.post(ServiceEnum.ReviewLeave, decision(id))).toMatchObject({ status: 403 });
    // It is the manager's turn, but this place in the route may review and not approve.
    expect(await manager.post(ServiceEnum.ApproveLeave, decision(id))).toMatchObject({ status: 403 });

    await manager.post(ServiceEnum.ReviewLeave, decision(id));
    // Having already acted gives 409, unlike the 403 for those whose turn has not come.
    expect(await manager.post(ServiceEnum.ReviewLeave, decision(id))).toMatchObject({ status: 409 });
    await reviewer.post(ServiceEnum.ReviewLeave, decision(id));
    await approver.post(ServiceEnum.RejectLeave, decision(id));
    expect(await approver.post(ServiceEnum.ApproveLeave, decision(id))).toMatchObject({
      status: 409,
      message: 'This request is closed: Rejected',
    });
    // Direct calls throw where a call over the api would answer with a status. A rejected request
    // can be neither withdrawn nor changed.
    expect(() => loans.withdraw(id, asha(), '')).toThrow('no longer');
    expect(() => loans.resubmit(id, asha(), { amount: 1 })).toThrow('no longer');
  });

  it('goes to one more reviewer, and back to a chosen step', async () => {
    const { manager, reviewer } = await signInAll();
    const imran = await api.signIn('100110');
    const { id } = loans.submit(asha(), { amount: 500 });
    // Adding a reviewer also passes the request on: the added one can review right away, and the
    // usual reviewer has to wait until then.
    const added = await manager.post(ServiceEnum.addReviewer, {
      comments,
      reviewer_designation_id: 35,
      reviewer_division_id: 21,
      reviewer_section_id: 212,
      reviewer_office_id: 11,
      reviewer_office_type_id: 1,
      employee_master_id: person('100110').master,
      process_id: '9001',
      job_id: id,
    });
    expect(added).toMatchObject({ status: 200 });
    expect(await reviewer.post(ServiceEnum.ReviewLeave, decision(id))).toMatchObject({ status: 403 });
    expect(await imran.post(ServiceEnum.ReviewLeave, decision(id))).toMatchObject({ status: 200 });

    const access = `${ServiceEnum.PageAccess}?process_id=9001&job_id=${id}&page_type=selective-revert`;
    expect(await reviewer.get(access)).toMatchObject({ data: { access: true } });
    // Steps count from the application as 1, so the manager is 2 and the added reviewer 3.
    const back = { ...decision(id), revert_from_step_number: 3 };
    expect(await reviewer.post(ServiceEnum.SelectiveRevert, back)).toMatchObject({ status: 200 });
    expect(loans.waitingFor(person('100110'))).toMatchObject([{ id, statusId: 10 }]);
  });

  it('is dispatched to an employee of the list, who then reviews it', async () => {
    const { manager, reviewer } = await signInAll();
    const { id } = letters.submit(asha(), {});
    const access = `${ServiceEnum.PageAccess}?process_id=9002&job_id=${id}&page_type=dispatch`;
    const { data } = await manager.get(access);
    // The list names employees by master number, which the dispatch call below sends back as the
    // next reviewer.
    const target = { id: person('100110').master, employee_name: 'IMRAN QURESHI' };
    expect(data).toMatchObject({ access: true, employee_list: expect.arrayContaining([target]) });

    const body = { process_id: '9002', job_id: id, comments };
    // Dispatching without naming anyone is refused as a faulty form, and the request stays with
    // the manager.
    expect(await manager.post(ServiceEnum.DispatchLeave, body)).toMatchObject({ status: 422 });
    const named = { ...body, next_reviewer_employee_master_id: target.id };
    expect(await manager.post(ServiceEnum.DispatchLeave, named)).toMatchObject({ status: 200 });
    const imran = await api.signIn('100110');
    // The route of letters has no review in it; the dispatch has put one in for the chosen
    // employee.
    expect(await imran.post(ServiceEnum.ReviewLeave, body)).toMatchObject({ status: 200 });
    // The last in the route may approve post facto instead of approving, and the request ends as
    // approved (4) all the same.
    expect(await reviewer.post(ServiceEnum.PostFacto, body)).toMatchObject({ status: 200 });
    expect(letters.open(id, asha())).toMatchObject({ statusId: 4 });
  });
});

it('keeps a draft to its employee until it is sent, also one that had come back', () => {
  const rajesh = person(signIns.manager.id);
  const draft = claims.submit(asha(), { amount: 1 }, true);
  // Compares by identity, which works because saving and sending change the same job and make no
  // new one.
  const isSeen = () => claims.forManager(rajesh).includes(draft);
  expect(draft.statusId).toBe(11);
  expect(isSeen()).toBe(false);
  expect(() => claims.open(draft.id, rajesh)).toThrow('no part');

  // Saving the draft again and then sending it leaves the version at 1, as nobody else has seen an
  // earlier one.
  claims.resubmit(draft.id, asha(), { amount: 2 }, true);
  claims.resubmit(draft.id, asha(), { amount: 3 });
  expect(draft).toMatchObject({ statusId: 2, version: 1, data: { amount: 3 } });
  expect(isSeen()).toBe(true);

  claims.decide(draft.id, rajesh, 'revert', { comments });
  // A reverted request saved as a draft disappears from the manager's list again. Sending it then
  // counts as version 2.
  claims.resubmit(draft.id, asha(), { amount: 4 }, true);
  expect(isSeen()).toBe(false);
  claims.resubmit(draft.id, asha(), { amount: 5 });
  expect(draft).toMatchObject({ statusId: 2, version: 2 });
  // Letters are defined without hasDrafts, so the same call is refused for them.
  expect(() => letters.submit(asha(), {}, true)).toThrow('no drafts');
});

it('starts an approved request anew where its type may be changed after approval', () => {
  const { id } = claims.submit(asha(), { amount: 1 });
  // Claims have a route of two: the manager reviews, and the reviewer is the one who approves.
  claims.decide(id, person(signIns.manager.id), 'review', { comments });
  claims.decide(id, person(signIns.reviewer.id), 'approve', { comments });
  const changed = claims.resubmit(id, asha(), { amount: 2 });
  // The change does not keep the approval: the request is back at status 2 with version 2 and
  // waits for the manager.
  expect(changed).toMatchObject({ statusId: 2, version: 2, data: { amount: 2 } });
  expect(claims.waitingFor(person(signIns.manager.id))).toContain(changed);
});

it('has sample requests at every stage, for each manager', () => {
  const managers = [signIns.manager, signIns.reviewer].map(({ id }) => person(id));
  // Two letters wait for the manager and one for the reviewer, all made from the single sample.
  expect(managers.map((manager) => letters.waitingFor(manager).length)).toEqual([2, 1]);
  const approvals = letters.forManager(person(signIns.manager.id), { status: '4' });
  expect(approvals.map(({ steps }) => steps.length)).toEqual([4, 4]);
});

it('has samples that tell of the employee who made them', () => {
  // Collects every mismatch as a readable line, so a failure shows all wrong samples together and
  // not just the first.
  const wrong = people.now.flatMap((employee) => {
    const { cpf_number } = papersOf(employee);
    // Keys under which samples repeat facts about their employee, with the right values. Other
    // keys are passed over, and a date of birth is turned into ISO form before it is compared.
    const own: Record<string, unknown> = {
      cpf_number,
      cpf_no: cpf_number,
      dob: employee.dob,
      father_name: fatherOf(employee),
      present_pay: employee.basic,
    };
    // Goes through every defined type of request, so samples added to a service later are checked
    // as well.
    return allRequests()
      .flatMap((requests) => requests.of(employee))
      .flatMap(({ uniqueId, data }) =>
        Object.entries(Object(data))
          .filter(
            ([key, value]) => key in own && (key === 'dob' ? isoDate(String(value)) : value) !== own[key],
          )
          .map(([key, value]) => `${uniqueId} of ${employee.name}: ${key} ${value}`),
      );
  });
  expect(wrong).toEqual([]);
});
