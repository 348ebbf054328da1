import { observer } from 'mobx-react-lite';
import { Images } from '../../assets/Images';
import { FloatingActionButton } from '../../components/common/frames/FloatingActionButton';
import { ListHeader } from '../../components/common/frames/ListHeader';
import { ScreenFrame } from '../../components/common/frames/ScreenFrame';
import { type Tab, TabSwitcher } from '../../components/common/frames/TabSwitcher';
import type { ScreenProps } from '../../core/navigation';
import { useStores } from '../../core/stores';
import { strings } from '../../core/strings';
import { AppliedLeavesTab } from './AppliedLeavesTab';
import { LeaveBalanceTab } from './LeaveBalanceTab';

const { leaveBalance, leaveType, appliedLeaves, availedLeave } = strings.Leave.ActionHistory;

const tabs: Tab[] = [
  { title: leaveBalance, screen: LeaveBalanceTab, filterText: leaveType, filterByDisable: true },
  { title: appliedLeaves, screen: AppliedLeavesTab, filterText: availedLeave },
];

/** The employee's leave: what is left, and what has been applied for. */
export const LeaveScreen = observer((screen: ScreenProps) => {
  const { LeaveStore } = useStores();
  const { navigation } = screen;
  return (
    <ScreenFrame
      navigation={navigation}
      floating={
        <FloatingActionButton onActionPress={() => navigation.navigate('applyLeave', { type: 'add' })} />
      }
    >
      <TabSwitcher {...screen} data={tabs} selectedValue={leaveBalance}>
        <ListHeader
          leftImage={Images.back}
          onLeftImagePress={navigation.goBack}
          rightImage={Images.filter}
          rightText={strings.Common.Filter}
          onFilterPress={() => LeaveStore.appliedLeaves.openFilter()}
          isFiltered={LeaveStore.appliedLeaves.isFiltered}
        />
      </TabSwitcher>
    </ScreenFrame>
  );
});
