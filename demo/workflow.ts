/**
 * Requests that pass from hand to hand until they are decided. A type of request gets its service from one file in
 * `services/requests/`, found there by itself: copy `gifts.ts`, or `briefcase.ts` for a claim with documents and an
 * amount that the manager settles. For the rest of a new type see ARCHITECTURE.md.
 *
 * Decisions, histories, rights, counts, help pages and the employee's list under `ess-process` need nothing more. What
 * is odd stands in `Definition` and in `Usual` (`requestRoutes.ts`); a route written below `...usualRoutes` replaces the
 * usual one of the same name. Any `samples/NAME.pdf` is a document that opens.
 */
import { StatusId } from '../app/core/constants';
import { type Fields, refuse } from './answers';
import { isoDate } from './dates';
import {
  type Action,
  addReviewer,
  checkChangeable,
  type Decision,
  decide,
  holderOf,
  isApproved,
  isDraft,
  type Job,
  keepAsDraft,
  newId,
  ownAccess,
  type Right,
  revertTo,
  send,
  statusName,
  turnOf,
  withdraw,
} from './jobs';
import { notify } from './notices';
import { type Employee, findEmployee, signIns } from './people';
import { day, type Kept, kept } from './state';

interface Definition<D> {
  /** The process under which the employee's list is asked for, and which the requests go through. */
  process: string;
  /** Others that some of them go through, as `processOf` tells. */
  alsoProcesses?: string[];
  processOf?(data: D): string;
  name: string;
  /** Begins the ids that people see: "GN-1042". */
  prefix: string;
  /** From the first hand to the last. */
  route?: Right[];
  /** Employees may keep a request to themselves before they send it. */
  hasDrafts?: boolean;
  /** Statuses in which employees may change a request, beside "Reverted". It then starts on its way anew. */
  changeableIn?: number[];
  /** What the requests hold that are there from the start, at different stages of their lives. */
  samples?: D[];
  /** What such a request tells of the employee who made it. */
  particulars?(employee: Employee): Partial<D>;
  /** Those stages, one for each sample, where a feature needs its own. */
  lives?: SampleLife[];
  onApproved?(job: Job<D>): void;
}

/** Values as a query brings them; an empty one does not filter. */
export interface Filter {
  status?: string;
  from?: string;
  to?: string;
  requestId?: string;
}

export interface SampleLife {
  by: string;
  /** Days since the request was made. */
  age: number;
  /** Hands that have passed it on. A dispatcher and whoever is named by one count as a single hand. */
  passed: number;
  isReverted?: boolean;
  isDraft?: boolean;
}

const sampleLives: SampleLife[] = [
  { by: signIns.employee.id, age: 40, passed: Number.POSITIVE_INFINITY },
  { by: signIns.employee.id, age: 12, passed: 0, isReverted: true },
  { by: '100110', age: 9, passed: 0 },
  { by: '100111', age: 7, passed: 1 },
  { by: '100112', age: 5, passed: 2 },
  { by: signIns.noMpin.id, age: 3, passed: 0 },
];

const sampleDraft: SampleLife = { by: signIns.employee.id, age: 1, passed: 0, isDraft: true };

/** What takes a sample request one hand further. */
const onward: Record<Right, Action> = { REVIEW: 'review', DISPATCH: 'dispatch', APPROVE: 'approve' };

const defaultRoute: Right[] = ['REVIEW', 'REVIEW', 'APPROVE'];

function passes(job: Job, { status, from, to, requestId }: Filter): boolean {
  if (status && ![String(job.statusId), statusName(job)].includes(status)) return false;
  if (from && job.date < isoDate(from)) return false;
  if (to && job.date > isoDate(to)) return false;
  return !requestId || job.uniqueId.toLowerCase().includes(requestId.toLowerCase());
}

/** All requests of one kind. */
export class Requests<D = unknown> {
  readonly definition: Definition<D>;
  private readonly jobs: Kept<Job<D>[]>;

  constructor(definition: Definition<D>) {
    this.definition = definition;
    const { lives = sampleLives, hasDrafts } = definition;
    this.jobs = kept(() => this.samples(hasDrafts ? [...lives, sampleDraft] : lives));
  }

  /** Sends a new request, or keeps it as a draft. */
  submit(employee: Employee, data: D, asDraft = false): Job<D> {
    const job = this.create(employee, data);
    this.handIn(job, asDraft);
    this.jobs.now.push(job);
    return job;
  }

  /** Sends a changed request, or keeps it as a draft. */
  resubmit(id: unknown, employee: Employee, data: D, asDraft = false): Job<D> {
    const job = this.ownJob(id, employee);
    checkChangeable(job);
    this.handIn(job, asDraft);
    job.data = data;
    return job;
  }

  withdraw(id: unknown, employee: Employee, comments: string): void {
    withdraw(this.ownJob(id, employee), comments);
  }

  /** The number of the request with the id that people see. */
  numberOf(uniqueId: unknown): number {
    const job = this.jobs.now.find((candidate) => candidate.uniqueId === uniqueId);
    return job?.id ?? refuse(404, `No request ${uniqueId} in ${this.definition.name}`);
  }

  /** The process that the request with this number goes through. */
  processOf(id: unknown): string {
    const { process, processOf } = this.definition;
    const job = this.find(id);
    return (job && processOf?.(job.data)) ?? process;
  }

  /** The request with this number, for its employee and for those in whose hands it is or was. */
  open(id: unknown, employee: Employee): Job<D> {
    const job = this.find(id);
    if (!job) return refuse(404, `No request ${id} in ${this.definition.name}`);
    const involved = isDraft(job) ? [] : [...job.steps, ...job.route].map((part) => part.employee.id);
    if (![job.employee.id, ...involved].includes(employee.id))
      refuse(403, 'You have no part in this request');
    return job;
  }

  /** The employee's own requests, newest first. */
  of(employee: Employee): Job<D>[] {
    return this.jobs.now.filter((job) => job.employee.id === employee.id).reverse();
  }

  /** The requests whose turn is this manager's. */
  waitingFor(manager: Employee): Job<D>[] {
    return this.jobs.now.filter((job) => holderOf(job)?.employee.id === manager.id).reverse();
  }

  /** A manager's list: what waits, then what the manager has dealt with; newest first. */
  forManager(manager: Employee, filter: Filter = {}): Job<D>[] {
    const handled = this.jobs.now
      .filter((job) => !isDraft(job))
      .filter((job) => job.steps.some(({ place, employee }) => place >= 0 && employee.id === manager.id))
      .filter((job) => holderOf(job)?.employee.id !== manager.id)
      .reverse();
    return [...this.waitingFor(manager), ...handled].filter((job) => passes(job, filter));
  }

  /** What the one whose turn it is sets before the decision, such as a sanctioned amount. */
  amend(id: unknown, manager: Employee, changes: Fields): void {
    const job = this.open(id, manager);
    turnOf(job, manager);
    job.data = { ...job.data, ...changes };
  }

  decide(id: unknown, manager: Employee, action: Action, decision: Decision): void {
    const job = this.open(id, manager);
    decide(job, manager, action, decision);
    if (isApproved(job)) this.definition.onApproved?.(job);
    this.announce(job);
  }

  addReviewer(id: unknown, manager: Employee, next: Employee, comments: string): void {
    const job = this.open(id, manager);
    addReviewer(job, manager, next, comments);
    this.announce(job);
  }

  revertTo(id: unknown, manager: Employee, stepNo: number, comments: string): void {
    const job = this.open(id, manager);
    revertTo(job, manager, stepNo, comments);
    this.announce(job);
  }

  /** Adds many requests of one employee, for long lists. */
  fill(count: number): void {
    const lives = Array.from({ length: count }, () => ({ by: signIns.employee.id, age: 2, passed: 0 }));
    this.jobs.now.push(...this.samples(lives));
  }

  private find(id: unknown): Job<D> | undefined {
    return this.jobs.now.find((job) => String(job.id) === String(id));
  }

  private get route(): Right[] {
    return this.definition.route ?? defaultRoute;
  }

  private create(employee: Employee, data: D): Job<D> {
    const id = newId();
    const uniqueId = `${this.definition.prefix}-${id}`;
    return {
      id,
      uniqueId,
      employee,
      date: day(),
      data,
      statusId: 1,
      version: 1,
      changeable: [StatusId.reverted, StatusId.draft, ...(this.definition.changeableIn ?? [])],
      route: [],
      place: -1,
      steps: [],
    };
  }

  private handIn(job: Job<D>, asDraft: boolean): void {
    if (asDraft && !this.definition.hasDrafts) refuse(422, `${this.definition.name} has no drafts`);
    if (asDraft) {
      keepAsDraft(job);
      return;
    }
    send(job, this.route);
    this.announce(job);
  }

  private ownJob(id: unknown, employee: Employee): Job<D> {
    const job = this.open(id, employee);
    if (job.employee.id !== employee.id) refuse(403, 'This request is not yours');
    return job;
  }

  private announce(job: Job<D>): void {
    const { name } = this.definition;
    const holder = holderOf(job);
    if (holder) notify(holder.employee, name, `${job.uniqueId} of ${job.employee.name} waits for you.`);
    if (job.steps.length > 1) notify(job.employee, name, `Your request ${job.uniqueId}: ${statusName(job)}.`);
  }

  private samples(lives: SampleLife[]): Job<D>[] {
    const { samples = [], particulars } = this.definition;
    return lives.flatMap((life, index) => {
      const employee = findEmployee(life.by);
      const data = samples[index % samples.length];
      return employee && data
        ? [this.sample(life, employee, { ...structuredClone(data), ...particulars?.(employee) })]
        : [];
    });
  }

  private sample(life: SampleLife, employee: Employee, data: D): Job<D> {
    const { age, passed, isReverted } = life;
    const job = this.create(employee, data);
    job.date = day(-age);
    if (life.isDraft) {
      keepAsDraft(job);
      return job;
    }
    send(job, this.route);
    for (let turn = holderOf(job), left = passed; turn && left > 0; turn = holderOf(job)) {
      const next = findEmployee('100105');
      decide(job, turn.employee, onward[turn.right], { comments: 'Found in order', next });
      if (turn.right !== 'DISPATCH') left -= 1;
    }
    const turn = holderOf(job);
    if (isReverted && turn)
      decide(job, turn.employee, turn.right === 'APPROVE' ? 'reject' : 'revert', {
        comments: 'Please correct the details',
      });
    for (const [index, step] of job.steps.entries()) step.at = `${day(Math.min(0, index - age))} 10:30:00`;
    return job;
  }
}

const registry = new Map<string, Requests>();

export function defineRequests<D>(definition: Definition<D>): Requests<D> {
  const requests = new Requests(definition);
  for (const process of [definition.process, ...(definition.alsoProcesses ?? [])]) {
    if (registry.has(process)) throw new Error(`Process ${process} is defined twice`);
    registry.set(process, requests);
  }
  return requests;
}

export const requestsOf = (process: unknown): Requests | undefined => registry.get(String(process));
export const allRequests = (): Requests[] => [...new Set(registry.values())];

/** What the lists of the employee's own requests share. */
export const ownRow = (job: Job) => ({
  job_id: job.id,
  job_uniq_id: job.uniqueId,
  request_date: job.date,
  request_status_id: job.statusId,
  access: ownAccess(job),
});

const rowOf = (job: Job, manager: Employee) => {
  const holder = holderOf(job);
  const isTheirs = holder?.employee.id === manager.id;
  return {
    id: job.id,
    uniqueId: job.uniqueId,
    request_date: job.date,
    employee_id: job.employee.id,
    employee_name: job.employee.name,
    designation_name: job.employee.designation.name,
    division_name: job.employee.division.name,
    office_name: job.employee.office.name,
    process_status_id: job.statusId,
    process_status_name: statusName(job),
    access: isTheirs ? (holder.right === 'APPROVE' ? 'APPROVE' : 'REVIEW') : 'VIEW',
  };
};

/** Other names of a row's keys; each service has its own for the `uniqueId`. */
export type RowNames = Partial<Record<keyof ReturnType<typeof rowOf>, string>>;

/** What the manager's lists share; a feature renames keys and adds its own. */
export const managerRow = (job: Job, manager: Employee, names: RowNames = {}): Fields => {
  const renamed: Record<string, string> = names;
  return Object.fromEntries(
    Object.entries(rowOf(job, manager)).map(([key, value]) => [renamed[key] ?? key, value]),
  );
};

/** The same for services that tell by two flags what a manager may do. */
export function flaggedRow(job: Job, manager: Employee, names: RowNames = {}): Fields {
  const { access, ...row } = managerRow(job, manager, { employee_id: 'employee_number', ...names });
  return { ...row, can_review: access === 'REVIEW' ? 1 : 0, can_approve: access === 'APPROVE' ? 1 : 0 };
}
