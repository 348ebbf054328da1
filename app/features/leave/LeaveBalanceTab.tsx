/*
 * Shows the leave balance as a grid of tiles, two to a row. useLoaded calls
 * LeaveStore.getLeaveDetails and reports loading or failure, while the tiles are drawn from
 * leaveBalance in the same store. The component is an observer because its rows come from the
 * store and not from the loaded value.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { useLoaded } from '../../components/common/basics/useLoaded';
import { DashboardTile } from '../../components/common/cards/DashboardTile';
import { EmptyScreen } from '../../components/common/cards/EmptyScreen';
import { ListView } from '../../components/common/cards/ListView';
import { LoadFailed } from '../../components/common/cards/LoadFailed';
import { Loader } from '../../components/common/frames/Loader';
import type { ScreenProps } from '../../core/navigation';
import { useStores } from '../../core/stores';
import { FontSizes, palette, spacing } from '../../core/theme';

/** The days left of each type of leave. */
export const LeaveBalanceTab = observer(({ navigation }: ScreenProps) => {
  const { LeaveStore } = useStores();
  // Only the state of the call is used here; a retry runs the same call again.
  const { isLoading, retry } = useLoaded(() => LeaveStore.getLeaveDetails());

  // A missing, empty or zero balance is drawn as '0'. The colour is decided apart from that text:
  // Number turns undefined into NaN and '0.00' into 0, and both make the tile grey, though '0.00'
  // keeps its own text. '1.5' stays green. The empty message is held back during loading and after
  // a failure.
  return (
    <>
      <ListView
        items={LeaveStore.leaveBalance}
        ListHeaderComponent={retry ? <LoadFailed onRetry={retry} /> : null}
        numColumns={2}
        contentContainerStyle={styles.list}
        mapItem={({ item: { leave_name, balance } }) => (
          <View style={styles.cell}>
            <DashboardTile
              item={{ name: leave_name ?? '__', value: balance || '0' }}
              height={100}
              topTextStyle={[styles.days, !Number(balance) && styles.none]}
              bottomTextStyle={styles.name}
              shadowRequired
              touchDisable
            />
          </View>
        )}
        ListEmptyComponent={
          isLoading || retry ? null : <EmptyScreen name="leaveBalance" type="Ess" navigation={navigation} />
        }
      />
      <Loader loading={isLoading} />
    </>
  );
});

/**
 * The list and the cells pad by the same step, so the gap between two tiles equals the gap at the
 * edge of the screen.
 */
const styles = StyleSheet.create({
  list: { paddingHorizontal: spacing[2] },
  cell: { flex: 1, padding: spacing[2] },
  days: { color: palette.darkGreen, fontSize: FontSizes.twentyFour, marginTop: spacing[2] },
  none: { color: palette.greyText },
  name: { fontSize: FontSizes.thirTeen },
});
