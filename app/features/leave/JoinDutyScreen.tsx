/*
 * Lists the employee's reports on resuming duty, with the status of each. Opening the screen calls
 * JoinDutyStore.getJoinDuty through useLoaded, which supplies the loading state and the retry. The
 * rows themselves are read from the store's joinDutyList, and pressing a status leads to the
 * history of that report.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { useLoaded } from '../../components/common/basics/useLoaded';
import { DetailsCard } from '../../components/common/cards/DetailsCard';
import { EmptyScreen } from '../../components/common/cards/EmptyScreen';
import { StatusKeyValue } from '../../components/common/cards/KeyValue';
import { ListView } from '../../components/common/cards/ListView';
import { LoadFailed } from '../../components/common/cards/LoadFailed';
import { ScreenFrame } from '../../components/common/frames/ScreenFrame';
import { dateFormat } from '../../core/dates';
import type { ScreenProps } from '../../core/navigation';
import { useStores } from '../../core/stores';
import { strings } from '../../core/strings';
import { spacing } from '../../core/theme';

/** The employee's reports on being back from a leave. They are made on the form of the leave. */
export const JoinDutyScreen = observer(({ navigation }: ScreenProps) => {
  const { JoinDutyStore } = useStores();
  // The loaded value is not taken from here. A failed getJoinDuty returns undefined and leaves
  // joinDutyList as it was, so reports from an earlier visit can still stand below the retry.
  const { isLoading, retry } = useLoaded(() => JoinDutyStore.getJoinDuty());

  // The empty message waits until loading has ended without a retry, because an empty list means
  // "no reports" only after a successful answer.
  return (
    <ScreenFrame navigation={navigation} title={strings.JoinDuty.joinDuty} loading={isLoading}>
      <ListView
        items={JoinDutyStore.joinDutyList}
        ListHeaderComponent={retry ? <LoadFailed onRetry={retry} /> : null}
        mapItem={({ item: report }) => (
          <DetailsCard
            inActive={{
              secondaryKey: strings.JoinDuty.RequestID,
              secondaryValue: report.leave_availed_uniq_id ?? '',
              primaryKey: 'Resume Date :',
              primaryValue: dateFormat(report.date_resume),
            }}
          >
            <StatusKeyValue
              title={strings.Common.Status}
              status={report.process_status_name ?? ''}
              onPress={() => {
                // The id is optional in a report. Without one the press does nothing, since the
                // history would have no request to look up.
                if (report.id)
                  navigation.navigate('actionHistory', { data: report, type: 'outstationIntimation' });
              }}
              style={styles.status}
            />
          </DetailsCard>
        )}
        ListEmptyComponent={
          isLoading || retry ? null : <EmptyScreen name="leave" type="Ess" navigation={navigation} />
        }
      />
    </ScreenFrame>
  );
});

const styles = StyleSheet.create({
  status: { paddingBottom: spacing[4], paddingHorizontal: spacing[4] },
});
