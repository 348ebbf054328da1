/*
 * Offers the steps that requests of every kind share: deciding, reverting, adding a reviewer, the
 * history and the counts of waiting work. A call names a process and a job; the process picks the
 * requests, and the job is checked to belong to them before anything is done. The handlers check
 * the form and shape the answer, while the rules on whose turn it is are left to the requests
 * themselves. The type of a request plays no part here, so a newly defined process is served
 * without a change.
 */
import { ProcessId } from '../../app/core/constants';
import { ServiceEnum } from '../../app/services/ServiceEnum';
import { ok, refuse, refuseField, type Service, type SignedCall } from '../answers';
import { expect } from '../expect';
import { type Action, canRevertTo, holderOf, type Job, stepNumber } from '../jobs';
import { type Employee, findByMaster, people } from '../people';
import { allRequests, ownRow, type Requests, requestsOf } from '../workflow';

/**
 * For calls that name a process: an unknown one is refused with 404, where waiting below just
 * counts 0.
 */
const known = (process: unknown): Requests =>
  requestsOf(process) ?? refuse(404, `No requests of the process ${process}`);

/** The requests of a process, one of which must go through it. */
function having(id: unknown, process: unknown): Requests {
  // Job ids are looked up across processes, so a job of another process is found and refused by
  // name here. Both sides are compared as text, since the process may be a number or text.
  const requests = known(process);
  const own = requests.processOf(id);
  return own === String(process)
    ? requests
    : refuse(404, `The request ${id} goes through the process ${own}`);
}

/**
 * Looks up by the master number, which is another key than the employee's id used for signing in.
 */
const employeeOf = (master: unknown): Employee => findByMaster(master) ?? refuse(422, 'No such employee');

function checkComments(comments: string): void {
  // Exactly 100 characters still pass; 101 are refused.
  if (comments.length > 100)
    refuseField('comments', 'max', 'The comments may not be greater than 100 characters.');
}

/**
 * Makes the handler for one kind of decision. The action goes to the workflow, and done only
 * completes the message.
 */
function decision(action: Action, done: string) {
  return ({ employee, body }: SignedCall) => {
    const form = expect(body, {
      process_id: 'number',
      job_id: 'number',
      comments: 'text',
      next_reviewer_employee_master_id: 'number?',
      documents: 'list?',
      extra_data: 'text?',
    });
    checkComments(form.comments);
    // The first form only asks for a list, if there is one. This pass checks each document in it,
    // and a missing list becomes an empty one.
    const { documents } = expect(
      { documents: form.documents ?? [] },
      { documents: [{ path: 'text', file_name: 'text', server_file_name: 'text' }] },
    );
    // Left undefined when nobody is named. Whether the action needs a next employee is for decide
    // to say; dispatching without one is refused.
    const next = form.next_reviewer_employee_master_id;
    having(form.job_id, form.process_id).decide(form.job_id, employee, action, {
      comments: form.comments,
      documents,
      next: next ? employeeOf(next) : undefined,
    });
    return ok({}, `Request ${done} successfully`);
  };
}

/**
 * The type id is the role's position in the list plus one: Initiator is 1, Approver 4. The order
 * of the list is therefore part of the answer and must stay.
 */
const historyRow = (job: Job, step: Job['steps'][number]) => ({
  id: step.id,
  job_id: job.id,
  step_no: stepNumber(step),
  display_step_no: stepNumber(step),
  approved_on: step.at,
  version: step.version,
  action_taken: step.action,
  process_status_id: step.statusId,
  employee_name: step.employee.name,
  designation_name: step.employee.designation.name,
  division_name: step.employee.division.name,
  review_type_id: ['Initiator', 'Reviewer', 'Dispatcher', 'Approver'].indexOf(step.role) + 1,
  review_type_name: step.role,
  approval_comment: step.comments,
  can_revert_to_step: canRevertTo(job, step),
});

/** Colleagues of the dispatcher who have no part in the request yet. */
function dispatchTargets(job: Job, dispatcher: Employee) {
  // The applicant and everybody on the route are left out. The id given back is the master number,
  // because the dispatch call names its next reviewer by that.
  const involved = [job.employee, ...job.route.map(({ employee }) => employee)].map(({ id }) => id);
  return people.now
    .filter(({ division, id }) => division.id === dispatcher.division.id && !involved.includes(id))
    .map(({ master, name }) => ({ id: master, employee_name: name }));
}

function pageAccess({ employee, query }: SignedCall) {
  const { process_id, job_id, page_type } = expect(query, {
    process_id: 'number',
    job_id: 'number',
    page_type: ['selective-revert', 'add-reviewer', 'post-facto', 'dispatch'],
  });
  // Opening refuses an employee who has no part in the request. One who has a part but not the
  // turn gets a plain answer without access below.
  const job = having(job_id, process_id).open(job_id, employee);
  const holder = holderOf(job);
  if (holder?.employee.id !== employee.id) return ok({ access: false });
  switch (page_type) {
    case 'selective-revert':
      // The first in the route has nobody before them to whom the request could go back.
      return ok({ access: job.place > 0 });
    case 'add-reviewer':
      return ok({ access: holder.right !== 'DISPATCH' });
    case 'post-facto':
      return ok({ access: holder.right === 'APPROVE' });
    case 'dispatch':
      // The list of colleagues is sent along only when the holder may dispatch.
      return holder.right === 'DISPATCH'
        ? ok({ access: true, employee_list: dispatchTargets(job, employee) })
        : ok({ access: false });
  }
}

/**
 * The requests are looked up at the time of the call, so a process defined after this module has
 * loaded is counted too.
 */
const waiting = (process: string) => (call: SignedCall) =>
  ok({ total: requestsOf(process)?.waitingFor(call.employee).length ?? 0 });

export const service: Service = {
  open: {
    // for tests of long lists
    'POST demo/fill': ({ body }) => {
      const { process_id, count } = expect(body, { process_id: 'number', count: 'number' });
      // Adds the given number of requests to one process; an unknown process is refused first.
      known(process_id).fill(Number(count));
      return ok();
    },
  },
  routes: {
    [`GET ${ServiceEnum.EssProcess}/:process`]: ({ employee, params }) =>
      ok(known(params.process).of(employee).map(ownRow)),

    [`POST ${ServiceEnum.ReviewLeave}`]: decision('review', 'reviewed'),
    [`POST ${ServiceEnum.ApproveLeave}`]: decision('approve', 'approved'),
    [`POST ${ServiceEnum.RejectLeave}`]: decision('reject', 'rejected'),
    [`POST ${ServiceEnum.RevertLeave}`]: decision('revert', 'reverted'),
    [`POST ${ServiceEnum.DispatchLeave}`]: decision('dispatch', 'dispatched'),
    [`POST ${ServiceEnum.PostFacto}`]: decision('postFacto', 'approved post facto'),

    [`POST ${ServiceEnum.SelectiveRevert}`]: ({ employee, body }) => {
      const form = expect(body, {
        process_id: 'number',
        job_id: 'number',
        comments: 'text',
        revert_from_step_number: 'number',
      });
      // Goes to the step with the given number, not simply one step back as the number's absence
      // in the plain revert might suggest.
      having(form.job_id, form.process_id).revertTo(
        form.job_id,
        employee,
        Number(form.revert_from_step_number),
        form.comments,
      );
      return ok({}, 'Request reverted successfully');
    },
    [`POST ${ServiceEnum.addReviewer}`]: ({ employee, body }) => {
      const form = expect(body, {
        comments: 'text',
        reviewer_designation_id: 'number',
        reviewer_division_id: 'number',
        reviewer_section_id: 'number',
        reviewer_office_id: 'number',
        reviewer_office_type_id: 'number',
        employee_master_id: 'number',
        process_id: 'number',
        job_id: 'number',
      });
      checkComments(form.comments);
      // The reviewer is found by the master number alone, and an unknown one is refused before the
      // job is looked at.
      const next = employeeOf(form.employee_master_id);
      having(form.job_id, form.process_id).addReviewer(form.job_id, employee, next, form.comments);
      return ok({}, 'Reviewer added successfully');
    },

    [`GET ${ServiceEnum.PageAccess}`]: pageAccess,
    [`GET ${ServiceEnum.ActionHistory}`]: ({ employee, query }) => {
      const { process_id, job_id, employee_name } = expect(query, {
        process_id: 'number',
        job_id: 'number',
        employee_name: 'text?',
      });
      const job = having(job_id, process_id).open(job_id, employee);
      const name = employee_name?.toLowerCase() ?? '';
      // Without a name the search text is empty, which every name includes, so the whole history
      // is listed. Upper and lower case make no difference.
      const steps = job.steps.filter((step) => step.employee.name.toLowerCase().includes(name));
      return ok({ list: steps.map((step) => historyRow(job, step)) });
    },
    [`GET ${ServiceEnum.GetActionHistoryDetails}`]: ({ employee, query }) => {
      const form = expect(query, { process_id: 'number', job_id: 'number', history_id: 'number' });
      const job = having(form.job_id, form.process_id).open(form.job_id, employee);
      // The checked history_id is text, so the step's id is turned into text for the comparison.
      const step = job.steps.find(({ id }) => String(id) === form.history_id);
      if (!step) refuse(404, 'No such step');
      // Documents are given only here; the list of the history goes without them.
      return ok({ ...historyRow(job, step), documents: step.documents });
    },

    [`GET ${ServiceEnum.GetLeaveCount}`]: waiting(ProcessId.appliedLeave),
    [`GET ${ServiceEnum.GetRegularizationCount}`]: waiting(ProcessId.attendanceRegularization),
    [`GET ${ServiceEnum.GetNewspaperCount}`]: waiting(ProcessId.newspaperAllowanceId),
    // Unlike the three counts above, total is a list here, with one entry for each process, also
    // for those where nothing waits.
    [`GET ${ServiceEnum.GetNotificationCount}`]: ({ employee }) =>
      ok({
        total: allRequests().map((requests) => ({
          process_id: requests.definition.process,
          process_name: requests.definition.name,
          count: requests.waitingFor(employee).length,
        })),
      }),
  },
};
