import type { Ref } from 'react';
import type { FieldHandle } from '../../components/common/forms/fields';
import type { Envelope } from '../../core/answers';
import type { NamedDocument } from '../../core/documents';
import type { RequestRow } from '../requests/rows';

/** The manager's part in a request. Somebody with no part sees no panel. */
export type ApprovalRole = 'dispatch' | 'reviewer' | 'approver' | 'initiator';
export type ActiveRole = Exclude<ApprovalRole, 'initiator'>;

export type ApprovalAction = 'approve' | 'reviewer' | 'reject' | 'revert' | 'dispatch' | 'postFacto';

export interface Decision {
  action: ApprovalAction;
  remarks: string;
  /** The employee that the request is dispatched to. */
  dispatchTo?: string | number;
  documents: NamedDocument[];
}

/** Whether a decision takes the request on, with what the manager grants. */
export const isGrant = (action: ApprovalAction) => ['approve', 'reviewer', 'postFacto'].includes(action);

/** What a decision brings along besides remarks: sent before it, or after it whatever its outcome. */
export interface Supplement {
  before?(): Promise<Envelope>;
  after?(): Promise<unknown>;
}

/** What the panel asks of an input of its own. While the input shows an error nothing is decided. */
export interface SupplementHandle extends Pick<FieldHandle, 'hasError' | 'focus'> {
  /** Marks all that the action lacks, and tells what goes along with it. */
  check(action: ApprovalAction): Supplement;
}

/** An input of its own in the panel. */
export interface SupplementProps {
  row: RequestRow;
  role: ApprovalRole;
  handleRef: Ref<SupplementHandle>;
}

/** For services that want no empty list of documents. */
export const documentsIfAny = (_row: RequestRow, { documents }: Decision) =>
  documents.length ? {} : { documents: undefined };

export function approvalRole({ can_dispatch, access }: RequestRow): ApprovalRole {
  if (can_dispatch) return 'dispatch';
  if (access === 'REVIEW') return 'reviewer';
  return access === 'APPROVE' ? 'approver' : 'initiator';
}
