import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Images } from '../../assets/Images';
import { EmptyScreen } from '../../components/common/cards/EmptyScreen';
import { SearchText } from '../../components/common/fields/SearchText';
import { FilterForm, type FilterHandle } from '../../components/common/forms/FilterForm';
import { ScreenFrame } from '../../components/common/frames/ScreenFrame';
import type { ScreenProps } from '../../core/navigation';
import { useStores } from '../../core/stores';
import { strings } from '../../core/strings';
import { spacing } from '../../core/theme';
import { KeyboardScroll } from '../../platform/KeyboardScroll';
import type { Subject } from './HistoryStore';
import { Timeline } from './Timeline';

interface Params {
  data: Subject;
  /** The kind of request; "grievance" has a history of its own. */
  type: string;
}

/** What has happened to a request so far. */
export const ActionHistoryScreen = observer(({ navigation, route }: ScreenProps<Params>) => {
  const { data, type } = route.params;
  const { GlobalStore, FilterStore } = useStores();
  const { actionHistory, actionHistoryFilter, isShowLoading } = GlobalStore;
  const [isFilterOpen, setFilterOpen] = useState(false);
  const sheet = useRef<FilterHandle>(undefined);

  useEffect(() => {
    if (data) void GlobalStore.openActionHistory(type, data);
  }, []);

  const filter = (values = GlobalStore.appliedActionFilter) => {
    GlobalStore.applyActionFilter(values);
    setFilterOpen(false);
  };
  const hasSteps = GlobalStore.allSteps.length > 0;
  return (
    <ScreenFrame
      navigation={navigation}
      title={strings.Common.ActionHistory}
      loading={isShowLoading}
      rightImage={Images.filter}
      rightText={strings.Common.Filter}
      onFilterPress={() => setFilterOpen(true)}
      filterByDisable={!hasSteps}
    >
      <View style={styles.search}>
        <SearchText
          label={strings.Common.SearchName}
          onChange={(name) => data && GlobalStore.getActionHistory(type, data, name)}
        />
      </View>
      <KeyboardScroll contentContainerStyle={styles.content}>
        {actionHistory.length > 0 && (
          <Timeline
            steps={actionHistory}
            isBrief
            onOpen={async (step) => {
              if (data && type !== 'grievance' && !step.details)
                await GlobalStore.getActionHistoryDetails(step, data);
            }}
          />
        )}
        {actionHistory.length === 0 && !isShowLoading && (
          <EmptyScreen name="actionHistory" type="Mss" backText={type} navigation={navigation} />
        )}
      </KeyboardScroll>
      {isFilterOpen && (
        <FilterForm
          formData={actionHistoryFilter}
          name={strings.Common.ActionHistory}
          handleRef={(handle) => {
            sheet.current = handle;
          }}
          onClear={() => FilterStore.clearFilter(actionHistoryFilter)}
          onCancel={() => filter()}
          onApply={() => filter(sheet.current?.getFilterForm())}
        />
      )}
    </ScreenFrame>
  );
});

const styles = StyleSheet.create({
  search: { paddingBottom: spacing[2], paddingHorizontal: spacing[4] },
  content: { flexGrow: 1, paddingBottom: spacing[5] },
});
