import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { Images } from '../../assets/Images';
import { CardGrid } from '../../components/common/CardGrid';
import { DetailsCard } from '../../components/common/DetailsCard';
import { EmptyScreen } from '../../components/common/EmptyScreen';
import { ListView } from '../../components/common/ListView';
import { ScreenFrame } from '../../components/common/ScreenFrame';
import type { AppNavigation, ScreenProps } from '../../core/navigation';
import { useStores } from '../../core/stores';
import { strings } from '../../core/strings';
import { dateFormat } from '../../core/Utils';
import { type ApprovalDescription, ApprovalFooter } from '../../workflow/approval/ApprovalFooter';
import { type CellOf, cell, rowCell } from '../../workflow/requests/cells';
import { ListFilter } from '../../workflow/requests/RequestScreens';
import type { RequestRow } from '../../workflow/requests/rows';
import { entryOf, officialsOf } from './lists';

const TITLE = 'Leave Requests';
const WORKFLOW = 'leave';
const { leaveID, appliedOn } = strings.Leave.ActionHistory;

/** The leaves that wait for the manager. */
export const LeaveMssScreen = observer(({ navigation }: ScreenProps) => {
  const list = useStores().LeaveStore.leaveRequests;
  useEffect(() => {
    void list.open();
  }, [list]);

  return (
    <ScreenFrame
      navigation={navigation}
      title={TITLE}
      loading={list.isBusy}
      rightImage={Images.filter}
      rightText={strings.Common.Filter}
      onFilterPress={() => {
        list.isFilterOpen = true;
      }}
    >
      <ListView
        items={list.shown}
        mapItem={({ item }) => (
          <LeaveMssCard leave={item} onToggle={() => list.toggle(item)} navigation={navigation} />
        )}
        keyExtractor={({ id }) => String(id)}
        ListEmptyComponent={
          list.isBusy || list.isFilterOpen ? null : (
            <EmptyScreen name="leave" type="Mss" navigation={navigation} />
          )
        }
      />
      <ListFilter list={list} name={TITLE} />
    </ScreenFrame>
  );
});

const brief = [rowCell('Employee Name', 'employee_name'), rowCell('Leave Type', 'leave_type_title')];

const full: CellOf[] = [
  ...brief,
  rowCell('Contact Number', 'contact_detail'),
  rowCell('Address', 'address'),
  cell('From', (row) => dateFormat(entryOf(row).availed_from)),
  cell('To', (row) => dateFormat(entryOf(row).availed_to)),
  cell('Session', 'session_name'),
  cell('Current Balance', 'current_leave_balance'),
  rowCell('Reason', 'reason_for_leave'),
  cell('Interlinked Officer', officialsOf),
  rowCell('Office', 'office_name'),
  rowCell('Division', 'division_name'),
  rowCell('Designation', 'designation_name'),
  ({ details = {} }) => {
    const { attachent }: { attachent?: { path: string; file_name: string } } = details;
    return { type: 'attachment', name: 'Attachment', value: attachent?.path, docName: attachent?.file_name };
  },
];

const approval: ApprovalDescription = {
  role: (leave) => {
    const { can_review, can_approve } = entryOf(leave);
    if (leave.can_dispatch) return 'dispatch';
    if (can_review) return 'reviewer';
    return can_approve ? 'approver' : 'initiator';
  },
  noRemarks: { reviewer: 'Please enter remarks', dispatch: 'Please enter dispatch remarks' },
};

interface CardProps {
  leave: RequestRow;
  onToggle(): void;
  navigation: AppNavigation;
}

/** One leave. Open, it shows all of it, and what the manager can decide. */
const LeaveMssCard = observer(({ leave, onToggle, navigation }: CardProps) => (
  <DetailsCard
    show={leave.show}
    onPress={onToggle}
    inActive={{
      secondaryKey: `${leaveID} - `,
      secondaryValue: leave.uniqueId,
      primaryKey: `${appliedOn}: `,
      primaryValue: dateFormat(leave.requestDate),
    }}
  >
    <CardGrid
      type="Mss"
      items={(leave.show ? full : brief).flatMap((cellOf) => cellOf(leave) ?? [])}
      listData={leave}
      feature={WORKFLOW}
      navigation={navigation}
    />
    {leave.show && (
      <ApprovalFooter
        row={leave}
        workflow={WORKFLOW}
        process={leave.process_id}
        approval={approval}
        navigation={navigation}
      />
    )}
  </DetailsCard>
));
