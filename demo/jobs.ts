import { Status, StatusId } from '../app/core/constants';
import { refuse } from './answers';
import { type Employee, findEmployee } from './people';
import { kept, now } from './state';

/** What those may do whose turn it is: look and pass on, name who shall look, or decide. */
export type Right = 'REVIEW' | 'DISPATCH' | 'APPROVE';

interface Turn {
  right: Right;
  employee: Employee;
}

interface Step {
  id: number;
  /** Place in the route; the employee who applied stands before it, at -1. */
  place: number;
  employee: Employee;
  role: string;
  action: string;
  statusId: number;
  version: number;
  at: string;
  comments: string;
  documents: unknown[];
}

/** One request on its way. */
export interface Job<D = unknown> {
  id: number;
  /** The id that people see. */
  uniqueId: string;
  employee: Employee;
  date: string;
  data: D;
  statusId: number;
  /** Grows each time the request is sent again. */
  version: number;
  /** The statuses in which its employee may change it. */
  changeable: readonly number[];
  route: Turn[];
  /** Whose turn of the route it is: -1 while the employee has it back, the route's length once it is closed. */
  place: number;
  steps: Step[];
}

export interface Decision {
  comments: string;
  documents?: unknown[];
  /** Whom a dispatcher names. */
  next?: Employee;
}

const roles: Record<Right, string> = { REVIEW: 'Reviewer', DISPATCH: 'Dispatcher', APPROVE: 'Approver' };

interface DecisionRule {
  rights: Right[];
  done: string;
  /** Where the request goes; without a status the next in the route has it. */
  to: 'next' | 'end' | 'employee';
  statusId?: number;
}

const decisionRules = {
  review: { rights: ['REVIEW'], done: 'Reviewed', to: 'next' },
  dispatch: { rights: ['DISPATCH'], done: 'Dispatched', to: 'next' },
  approve: { rights: ['APPROVE'], done: 'Approved', to: 'end', statusId: StatusId.approved },
  postFacto: { rights: ['APPROVE'], done: 'Approved Post Facto', to: 'end', statusId: StatusId.approved },
  reject: { rights: ['APPROVE'], done: 'Rejected', to: 'end', statusId: StatusId.rejected },
  revert: { rights: ['REVIEW', 'DISPATCH'], done: 'Reverted', to: 'employee', statusId: StatusId.reverted },
} satisfies Record<string, DecisionRule>;

export type Action = keyof typeof decisionRules;

const lastId = kept(() => 1000);
export const newId = () => {
  lastId.now += 1;
  return lastId.now;
};

export const statusName = ({ statusId }: Job) => Status[statusId] ?? '';
export const holderOf = ({ route, place }: Job): Turn | undefined => route[place];
/** Still waits for a decision or for its employee. */
export const isOpen = ({ place, route }: Job) => place < route.length;
export const isApproved = ({ statusId }: Job) => statusId === StatusId.approved;
const isReverted = ({ statusId }: Job) => statusId === StatusId.reverted;
export const isDraft = ({ statusId }: Job) => statusId === StatusId.draft;
const isChangeable = ({ statusId, changeable }: Job) => changeable.includes(statusId);
const isUntouched = ({ place, steps }: Job) => place === 0 && steps.at(-1)?.place === -1;

/** What the employee may still do with a request. */
export function ownAccess(job: Job): 'EDIT' | 'WITHDRAW' | 'VIEW' {
  if (isChangeable(job)) return 'EDIT';
  return isUntouched(job) ? 'WITHDRAW' : 'VIEW';
}

/** The managers above an employee, the nearest first. */
function managersOf(employee: Employee): Employee[] {
  const manager = findEmployee(employee.manager);
  return manager ? [manager, ...managersOf(manager)] : [];
}

/** Where there are fewer managers than rights, the first rights fall away: someone always decides. */
function routeOf(employee: Employee, rights: readonly Right[]): Turn[] {
  const managers = managersOf(employee).slice(0, rights.length);
  if (!managers.length) refuse(403, 'Nobody decides on a request of the head of the organisation');
  const missing = rights.length - managers.length;
  return managers.map((manager, index) => ({
    right: rights[index + missing] ?? 'APPROVE',
    employee: manager,
  }));
}

/** The only way in which a request moves: a step joins its history, and it is at another place. */
function pass(
  job: Job,
  action: string,
  { comments, documents = [] }: Decision,
  to: number,
  statusId: number,
) {
  const holder = holderOf(job);
  job.steps.push({
    id: newId(),
    place: job.place,
    employee: holder?.employee ?? job.employee,
    role: holder ? roles[holder.right] : 'Initiator',
    action,
    statusId,
    version: job.version,
    at: now().format('YYYY-MM-DD HH:mm:ss'),
    comments,
    documents,
  });
  job.place = to;
  job.statusId = statusId;
}

/** The status of a request that comes to this place of its route. */
const statusAt = (job: Job, place: number, underReview: number) =>
  job.route[place]?.right === 'APPROVE' ? StatusId.pendingApproval : underReview;

/** Sends a request on its way, the first time or again. */
export function send(job: Job, rights: readonly Right[]): void {
  if (job.steps.length) job.version += 1;
  job.route = routeOf(job.employee, rights);
  job.place = -1;
  pass(job, 'Initiated', { comments: '' }, 0, statusAt(job, 0, StatusId.pendingReview));
}

export function checkChangeable(job: Job): void {
  if (!isChangeable(job)) refuse(409, `This request can no longer be changed: ${statusName(job)}`);
}

/** Puts a request back into its employee's hands alone. */
export function keepAsDraft(job: Job): void {
  job.place = -1;
  job.statusId = StatusId.draft;
}

export function withdraw(job: Job, comments: string): void {
  if (!isReverted(job) && !isUntouched(job))
    refuse(409, `This request can no longer be withdrawn: ${statusName(job)}`);
  job.place = -1;
  pass(job, 'Withdrawn', { comments }, job.route.length, StatusId.withdrawn);
}

/** Takes back what had been approved. */
export function cancel(job: Job, comments: string): void {
  if (!isApproved(job)) refuse(409, `This request cannot be cancelled: ${statusName(job)}`);
  job.place = -1;
  pass(job, 'Cancelled', { comments }, job.route.length, StatusId.cancelled);
}

/** The turn of this employee; anyone else learns why it is not theirs. */
export function turnOf(job: Job, employee: Employee): Turn {
  if (job.place >= job.route.length) refuse(409, `This request is closed: ${statusName(job)}`);
  const holder = holderOf(job);
  if (holder?.employee.id === employee.id) return holder;
  const hasActed = job.steps.some(
    ({ version, place, employee: by }) => version === job.version && place >= 0 && by.id === employee.id,
  );
  const waitsFor = holder?.employee.name ?? job.employee.name;
  return refuse(hasActed ? 409 : 403, `This request waits for ${waitsFor}`);
}

/** Who follows the present holder. */
function insertNext(job: Job, right: Right, next: Employee): void {
  if (next.id === job.employee.id) refuse(422, 'Nobody decides on a request of their own');
  if (next.id === holderOf(job)?.employee.id) refuse(422, 'The request is already with this employee');
  job.route.splice(job.place + 1, 0, { right, employee: next });
}

export function decide(job: Job, employee: Employee, action: Action, decision: Decision): void {
  const { right } = turnOf(job, employee);
  const { rights, done, to, statusId }: DecisionRule = decisionRules[action];
  if (!rights.includes(right)) refuse(403, `The ${roles[right].toLowerCase()} cannot do this`);
  if (action === 'dispatch')
    insertNext(job, 'REVIEW', decision.next ?? refuse(422, 'Choose the employee to dispatch to'));
  const place = { next: job.place + 1, end: job.route.length, employee: -1 }[to];
  pass(job, done, decision, place, statusId ?? statusAt(job, place, StatusId.reviewed));
}

/** Hands the turn to one more employee, with the same right. */
export function addReviewer(job: Job, employee: Employee, next: Employee, comments: string): void {
  insertNext(job, turnOf(job, employee).right, next);
  pass(job, 'New Reviewer Added', { comments }, job.place + 1, StatusId.reviewerAdded);
}

/** Earlier steps of the present round to which the request can go back. */
export const canRevertTo = (job: Job, step: Step) =>
  step.version === job.version && step.place >= 0 && step.place < job.place && job.place < job.route.length;

export function revertTo(job: Job, employee: Employee, stepNo: number, comments: string): void {
  turnOf(job, employee);
  const step = job.steps.find((candidate) => stepNumber(candidate) === stepNo && canRevertTo(job, candidate));
  if (!step) refuse(422, 'The request cannot go back to this step');
  pass(job, 'Selective Revert', { comments }, step.place, StatusId.selectiveRevert);
}

/** Steps count from 1, the employee's own. */
export const stepNumber = ({ place }: Pick<Step, 'place'>) => place + 2;
