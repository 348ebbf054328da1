/*
 * Shows the steps of one request as a timeline, with a search by name, a filter sheet and a retry.
 * Steps, filter and failure live in GlobalStore; the screen itself keeps only the last searched
 * name and whether the sheet is open. Drawing depends on the store's answer: a failure offers a
 * retry, steps give the timeline, and an empty result is reported only when nothing is loading and
 * nothing failed.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Images } from '../../assets/Images';
import { EmptyScreen, NothingMatches } from '../../components/common/cards/EmptyScreen';
import { LoadFailed } from '../../components/common/cards/LoadFailed';
import { SearchText } from '../../components/common/fields/SearchText';
import { FilterForm } from '../../components/common/forms/FilterForm';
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
  const { actionHistory, actionHistoryFilter, hasFailed, isShowLoading } = GlobalStore;
  const [isFilterOpen, setFilterOpen] = useState(false);
  const [search, setSearch] = useState('');

  // A name only replaces the steps and leaves the filter applied. An empty name starts the visit
  // anew, so emptying the search field also drops the filter and opens the latest step again.
  const load = (name = '') => {
    // Kept so that a retry repeats the search that failed instead of loading the full history.
    setSearch(name);
    if (!data) return;
    void (name ? GlobalStore.getActionHistory(type, data, name) : GlobalStore.openActionHistory(type, data));
  };
  // Runs once, when the screen appears, and starts the visit without a name.
  useEffect(() => load(), []);

  // "Apply" passes new values and an empty object removes the filter. "Cancel" passes nothing, so
  // the values applied last are applied again, which also resets what was changed in the sheet.
  const filter = (values = GlobalStore.appliedActionFilter) => {
    GlobalStore.applyActionFilter(values);
    setFilterOpen(false);
  };
  // Counts the steps before filtering. With the filtered ones, a filter that hides everything
  // would disable the very button needed to change it.
  const hasSteps = GlobalStore.allSteps.length > 0;
  const isFiltered = Object.keys(GlobalStore.appliedActionFilter).length > 0;
  return (
    <ScreenFrame
      navigation={navigation}
      title={strings.Common.ActionHistory}
      loading={isShowLoading}
      rightImage={Images.filter}
      rightText={strings.Common.Filter}
      onFilterPress={() => setFilterOpen(true)}
      filterByDisable={!hasSteps}
      isFiltered={isFiltered}
    >
      <View style={styles.search}>
        <SearchText label={strings.Common.SearchName} onChange={load} />
      </View>
      <KeyboardScroll contentContainerStyle={styles.content}>
        {hasFailed && <LoadFailed onRetry={() => load(search)} />}
        {actionHistory.length > 0 && (
          <Timeline
            steps={actionHistory}
            isBrief
            onOpen={(step) => {
              // Details that have arrived are kept, even when empty, so reopening a step sends
              // nothing. After a failure they are still unset, and the next opening asks again.
              if (data && type !== 'grievance' && !step.details)
                void GlobalStore.getActionHistoryDetails(step, data);
            }}
          />
        )}
        {actionHistory.length === 0 &&
          !isShowLoading &&
          !hasFailed &&
          (search || isFiltered ? (
            <NothingMatches onClear={isFiltered ? () => filter({}) : undefined} />
          ) : (
            <EmptyScreen name="actionHistory" type="Mss" backText={type} navigation={navigation} />
          ))}
      </KeyboardScroll>
      {isFilterOpen && (
        <FilterForm
          formData={actionHistoryFilter}
          name={strings.Common.ActionHistory}
          onClear={() => FilterStore.clearFilter(actionHistoryFilter)}
          onCancel={() => filter()}
          onApply={filter}
        />
      )}
    </ScreenFrame>
  );
});

const styles = StyleSheet.create({
  search: { paddingBottom: spacing[2], paddingHorizontal: spacing[4] },
  content: { flexGrow: 1, paddingBottom: spacing[5] },
});
