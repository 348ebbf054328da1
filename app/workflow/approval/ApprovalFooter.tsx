import { observer } from 'mobx-react-lite';
import type { ComponentType } from 'react';
import { LoadFailed } from '../../components/common/cards/LoadFailed';
import { Spinner } from '../../components/common/cards/Spinner';
import type { AppNavigation } from '../../core/navigation';
import { useStores } from '../../core/stores';
import type { RequestRow } from '../requests/rows';
import { type AmountDescription, AmountInput } from './AmountInput';
import { ApprovalPanel } from './ApprovalPanel';
import {
  type ActiveRole,
  type ApprovalRole,
  approvalRole,
  type Decision,
  type Supplement,
  type SupplementProps,
} from './decision';

/** What the decision on one type of request has of its own. */
export interface ApprovalDescription {
  /** The manager's part, where the row does not tell it by `access`. */
  role?(row: RequestRow): ApprovalRole;
  /** The manager may attach documents. */
  documents?: boolean | ((row: RequestRow) => boolean);
  /** Granted by reviewers and approvers, not by those who dispatch. */
  amount?: AmountDescription;
  /** Any other input of reviewers and approvers, which the feature draws. */
  Supplement?: ComponentType<SupplementProps>;
  hideRevert?: boolean;
  /** The messages for missing remarks, where they are not the common ones. */
  noRemarks?: Partial<Record<ActiveRole, string>>;
  /** Drawn above the panel. */
  Above?: ComponentType<{ row: RequestRow }>;
  /** Further keys of the decision's body, or others than the usual ones. */
  extra?(row: RequestRow, decision: Decision): object;
}

/** The manager's part in a request of this type. */
export const roleIn = (row: RequestRow, approval: ApprovalDescription): ApprovalRole =>
  approval.role?.(row) ?? approvalRole(row);

interface Props {
  row: RequestRow;
  workflow: string;
  approval: ApprovalDescription;
  navigation: AppNavigation;
}

/** The approval panel of a request card, and what becomes of the decision. */
export const ApprovalFooter = observer(({ row, workflow, approval, navigation }: Props) => {
  const { GlobalStore } = useStores();
  const { amount, documents, Supplement: Input, Above, extra } = approval;
  if (row.hasNoAccess) return <LoadFailed onRetry={() => GlobalStore.loadMssAccess(row)} />;
  if (row.can_dispatch === undefined) return <Spinner />;
  const role = roleIn(row, approval);

  const hasDocuments = typeof documents === 'function' ? documents(row) : documents;
  const decide = (decision: Decision, supplement: Supplement) => {
    const { action, remarks, dispatchTo, documents: attached } = decision;
    const body = {
      process_id: row.process_id,
      job_id: row.id,
      comments: remarks,
      ...(action === 'dispatch' && { next_reviewer_employee_master_id: dispatchTo }),
      ...(documents && {
        documents: attached.map(({ path, name, filename }) => ({
          path,
          file_name: name,
          server_file_name: filename,
        })),
      }),
      ...extra?.(row, decision),
    };
    return GlobalStore.reviewApproveLeave(body, role, workflow, action, supplement);
  };
  return (
    <ApprovalPanel
      row={row}
      role={role}
      workflow={workflow}
      navigation={navigation}
      documents={hasDocuments}
      hideRevert={approval.hideRevert}
      noRemarks={approval.noRemarks}
      supplement={(props) => {
        if (role === 'dispatch') return null;
        if (amount) return <AmountInput {...props} amount={amount} />;
        return Input && <Input {...props} />;
      }}
      onDecide={decide}
    >
      {Above && <Above row={row} />}
    </ApprovalPanel>
  );
});
