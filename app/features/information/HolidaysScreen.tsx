import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLoaded } from '../../components/common/basics/useLoaded';
import { ChartHeading } from '../../components/common/cards/ChartHeading';
import { EmptyScreen } from '../../components/common/cards/EmptyScreen';
import { FullChart } from '../../components/common/cards/FullChart';
import { keyOf } from '../../components/common/cards/keyOf';
import { ListView } from '../../components/common/cards/ListView';
import { LoadFailed } from '../../components/common/cards/LoadFailed';
import { Picker } from '../../components/common/fields/Picker';
import { ScreenFrame } from '../../components/common/frames/ScreenFrame';
import { formatDay, today } from '../../core/dates';
import type { ScreenProps } from '../../core/navigation';
import { useStores } from '../../core/stores';
import { strings } from '../../core/strings';
import { palette, spacing } from '../../core/theme';

const { year, date, day, holidayType } = strings.Holiday;

/** The holidays of the current year. */
export const HolidaysScreen = observer(({ navigation }: ScreenProps) => {
  const { Corehr } = useStores();
  const { holidaysData: holidays, attendanceYear } = Corehr;
  const { isLoading, retry } = useLoaded(() => Corehr.getHolidaysListing());
  useEffect(() => {
    void Corehr.getAttendanceYears(true);
  }, []);
  return (
    <ScreenFrame
      navigation={navigation}
      title={strings.Holidays.Holidays.myHolidays}
      loading={isLoading && holidays.length === 0}
    >
      <View style={styles.year}>
        <Picker id="year" name={year} data={attendanceYear} editable />
      </View>
      {retry && <LoadFailed onRetry={retry} />}
      {holidays.length > 0 && (
        <ChartHeading title={`${year} - ${formatDay(today(), 'YYYY')}`} columns={[date, day, holidayType]} />
      )}
      <ListView
        items={holidays}
        mapItem={({ item }) => <FullChart date={item.date} day={item.day} type={item.type} />}
        keyExtractor={(holiday) => String(keyOf(holiday))}
        ListEmptyComponent={
          isLoading || retry ? null : <EmptyScreen name="holiday" navigation={navigation} />
        }
      />
    </ScreenFrame>
  );
});

const styles = StyleSheet.create({
  year: { backgroundColor: palette.white, paddingBottom: spacing[4], paddingHorizontal: spacing[4] },
});
