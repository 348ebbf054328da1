import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { EmptyScreen } from '../../components/common/EmptyScreen';
import { ListView } from '../../components/common/ListView';
import { Loader } from '../../components/common/Loader';
import type { ScreenProps } from '../../core/navigation';
import { useStores } from '../../core/stores';
import { strings } from '../../core/strings';
import { ListFilter } from '../../workflow/requests/RequestScreens';
import { LeaveCard } from './LeaveCard';

/** The employee's own leaves. */
export const AppliedLeavesTab = observer(({ navigation }: ScreenProps) => {
  const list = useStores().LeaveStore.appliedLeaves;
  useEffect(() => {
    void list.open();
  }, [list]);

  return (
    <>
      <ListView
        items={list.shown}
        mapItem={({ item }) => (
          <LeaveCard leave={item} onToggle={() => list.toggle(item)} navigation={navigation} />
        )}
        keyExtractor={({ id }) => String(id)}
        ListEmptyComponent={
          list.isBusy || list.isFilterOpen ? null : (
            <EmptyScreen name="leave" type="Ess" navigation={navigation} />
          )
        }
      />
      <ListFilter list={list} name={strings.Common.Leaves} />
      <Loader loading={list.isBusy} />
    </>
  );
});
