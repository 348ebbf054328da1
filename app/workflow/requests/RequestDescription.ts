import type { FieldList } from '../../components/common/forms/fields';
import { StatusId } from '../../core/constants';
import type { RouteName } from '../../core/routeNames';
import type { RootStore } from '../../RootStore';
import type { ApprovalDescription } from '../approval/ApprovalFooter';
import type { CellOf } from './cells';
import type { RequestList } from './RequestList';
import type { FormMode, RequestModel } from './RequestModel';
import { inStatus, type RequestRow } from './rows';

/** The form of a request type. What follows from a choice, as a sum or another field's options, the model works out. */
interface FormDescription<Model extends RequestModel> {
  Model: new (store: RootStore) => Model;
  /**
   * The fields in reading order, with what the request's choices show, hide, lock or rename. A view locks them all,
   * a withdrawal all but those that are `editable: false`.
   */
  fields(model: Model, mode: FormMode): FieldList;
  /** The title after "Apply", "Edit", "View" or "Withdraw", where it is not that of the lists. */
  title?: string;
  /** The title's first word while a request is edited; "Edit" when absent. */
  editVerb?: string;
  /** Where the request's id stands beside the title; everywhere but in a new request when absent. */
  idIn?: readonly FormMode[];
  /** The processes whose help the form offers; the request's own when absent. */
  help?: readonly string[];
  /** Where "Save as Draft" is offered. The model's `check` and `send` look at `isDraft`. */
  drafts?: readonly FormMode[];
  /** The toast after a save. */
  done: { add: string; edit?: string; withdraw?: string };
}

/** What the list of the employee's own requests needs. */
export interface OwnDescription {
  /** The name by which the workflow knows this type. */
  workflow: string;
  /** The title of both lists. */
  title: string;
  routes: { form: RouteName };
  own(stores: RootStore): RequestList;
  /** Requests are made elsewhere: the list has no "Add request". */
  addsNone?: true;
  card: {
    /** Before the status and the buttons. */
    own?: CellOf[];
    /** Whether the row only tells what a request can still be made of. It has no status then, and no other button. */
    canAdd?(row: RequestRow): boolean;
    /** Whether the employee may change the request; a reverted one when absent. */
    canEdit?(row: RequestRow): boolean;
    canWithdraw?(row: RequestRow): boolean;
  };
}

/** What the list of requests that wait for the manager needs. */
export interface WaitingDescription extends Pick<OwnDescription, 'workflow' | 'title'> {
  waiting(stores: RootStore): RequestList;
  card: {
    waiting: CellOf[];
    /** The date of a request as people read it, where the list does not send it as YYYY-MM-DD. */
    waitingDate?(row: RequestRow): string;
  };
  approval: ApprovalDescription;
}

/** What the form needs. After a save it returns to the list of the employee's own requests. */
export interface FormScreenDescription<Model extends RequestModel>
  extends Pick<OwnDescription, 'title' | 'own'> {
  process: string;
  routes: { own: RouteName };
  form: FormDescription<Model>;
}

/**
 * Everything that one type of request has of its own. `requestScreens` makes its three screens from this. How a new type
 * is made, file by file, stands in ARCHITECTURE.md.
 */
export type RequestDescription<Model extends RequestModel> = OwnDescription &
  WaitingDescription &
  FormScreenDescription<Model>;

/** For the card of requests that are never edited, but can be withdrawn until somebody has reviewed them. */
export const withdrawOnly = {
  canEdit: () => false,
  canWithdraw: inStatus(StatusId.pendingReview),
};
