import { observer } from 'mobx-react-lite';
import { CardGrid } from '../../components/common/cards/CardGrid';
import { DetailsCard } from '../../components/common/cards/DetailsCard';
import { dateFormat } from '../../core/dates';
import type { ScreenProps } from '../../core/navigation';
import { useStores } from '../../core/stores';
import { type ApprovalDescription, ApprovalFooter, roleIn } from '../../workflow/approval/ApprovalFooter';
import { type CellOf, cell, rowCell } from '../../workflow/requests/cells';
import { CardBody, type CardProps, RowStatus } from '../../workflow/requests/RequestCard';
import { ListScreen } from '../../workflow/requests/RequestScreens';
import type { RequestRow } from '../../workflow/requests/rows';
import { LeaveDays } from './LeaveDays';
import { documentOf, entryOf, headOf, officialsOf, rightsOf } from './lists';

const WORKFLOW = 'leave';

/** The leaves that wait for the manager. */
export const LeaveMssScreen = (screen: ScreenProps) => (
  <ListScreen
    {...screen}
    side="Mss"
    title="Leave Requests"
    list={useStores().LeaveStore.leaveRequests}
    drawCard={drawCard}
  />
);

const drawCard = (card: CardProps) => <LeaveMssCard {...card} />;

/** How the employee can be reached meanwhile, which some lists leave to the leave in full. */
const reachedBy =
  (key: 'contact_detail' | 'address') =>
  ({ raw, details }: RequestRow) =>
    String(raw[key] || details?.[key] || '');

const cells: CellOf[] = [
  cell('Contact Number', reachedBy('contact_detail')),
  cell('Address', reachedBy('address')),
  cell('From', (row) => dateFormat(entryOf(row).availed_from)),
  cell('To', (row) => dateFormat(entryOf(row).availed_to)),
  cell('Session', 'session_name'),
  cell('Current Balance', 'current_leave_balance'),
  rowCell('Reason', 'reason_for_leave'),
  cell('Interlinked Officer', officialsOf),
  rowCell('Office', 'office_name'),
  rowCell('Division', 'division_name'),
  rowCell('Designation', 'designation_name'),
  (row) => {
    const { path, file_name } = documentOf(row) ?? {};
    return { type: 'attachment', name: 'Attachment', value: path, docName: file_name };
  },
];

const approval: ApprovalDescription = {
  role: (leave) => {
    const { can_review, can_approve } = rightsOf(leave);
    if (leave.can_dispatch) return 'dispatch';
    if (can_review) return 'reviewer';
    return can_approve ? 'approver' : 'initiator';
  },
  noRemarks: { reviewer: 'Please enter remarks', dispatch: 'Please enter dispatch remarks' },
};

/** One leave. Open, it shows all of it, and what the manager can decide. */
const LeaveMssCard = observer(({ row: leave, onToggle, onRetry, navigation }: CardProps) => (
  <DetailsCard
    show={leave.show}
    onPress={onToggle}
    inActive={{
      ...headOf(leave),
      employeeKey: 'Employee Name',
      employeeValue: leave.employeeName,
      employeeIdKey: 'Leave Type',
      employeeIdValue: entryOf(leave).leave_type_title,
    }}
    employeeInfo
    summary={<LeaveDays leave={leave} />}
    status={<RowStatus row={leave} workflow={WORKFLOW} navigation={navigation} />}
    isWaiting={roleIn(leave, approval) !== 'initiator'}
  >
    <CardBody row={leave} onRetry={onRetry}>
      {() => (
        <>
          <CardGrid
            type="Mss"
            items={cells.flatMap((cellOf) => cellOf(leave) ?? [])}
            listData={leave}
            feature={WORKFLOW}
            navigation={navigation}
          />
          <ApprovalFooter row={leave} workflow={WORKFLOW} approval={approval} navigation={navigation} />
        </>
      )}
    </CardBody>
  </DetailsCard>
));
