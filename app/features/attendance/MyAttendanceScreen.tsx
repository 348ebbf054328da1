import { observer } from 'mobx-react-lite';
import { useEffect, useRef } from 'react';
import { Images } from '../../assets/Images';
import { useLoaded } from '../../components/common/basics/useLoaded';
import { ChartHeading } from '../../components/common/cards/ChartHeading';
import { EmptyScreen } from '../../components/common/cards/EmptyScreen';
import { FullChart } from '../../components/common/cards/FullChart';
import { ListView } from '../../components/common/cards/ListView';
import { LoadFailed } from '../../components/common/cards/LoadFailed';
import { FilterForm, type FilterValues } from '../../components/common/forms/FilterForm';
import type { FieldDescriptor } from '../../components/common/forms/fields';
import { ScreenFrame } from '../../components/common/frames/ScreenFrame';
import { GENERIC_FAILURE } from '../../core/answers';
import { formatDay } from '../../core/dates';
import type { ScreenProps } from '../../core/navigation';
import { useStores } from '../../core/stores';
import { strings } from '../../core/strings';
import { showToast } from '../../core/Utils';
import { lacksOptions } from '../../workflow/filterFields';
import { toOption } from '../../workflow/options';

const COLUMNS = [strings.Attendance.date, strings.Attendance.day, strings.Attendance.Status];

const MONTHS = Array.from({ length: 12 }, (_, month) =>
  toOption(formatDay(new Date(2000, month), 'MMMM'), month + 1),
);

const AttendanceFilterData: FieldDescriptor[] = [
  { id: 'year', type: 'picker', name: 'Year', placeHolder: 'Year', data: [] },
  { id: 'month', type: 'picker', name: 'Month', placeHolder: 'Month', multi: true, data: MONTHS },
];

/** The employee's attendance of one month, a row a day. */
export const MyAttendanceScreen = observer(({ navigation }: ScreenProps) => {
  const { Corehr, FilterStore } = useStores();
  const { attendanceData: days, attendanceMonth, calendarFilter, showFilter } = Corehr;
  const chosenMonth = useRef<FilterValues>(undefined);
  const { isLoading, reload, retry } = useLoaded(() =>
    chosenMonth.current ? Corehr.filterData(chosenMonth.current) : Corehr.getAttendanceListing(),
  );

  useEffect(() => {
    Corehr.calendarFilter = [...AttendanceFilterData];
    Corehr.showFilter = false;
    void Corehr.getFilterData();
  }, []);

  const openFilter = async () => {
    // the options could not be had before
    if (lacksOptions(Corehr.calendarFilter)) await Corehr.getFilterData();
    if (lacksOptions(Corehr.calendarFilter)) showToast(GENERIC_FAILURE);
    else Corehr.setShowFilter();
  };

  return (
    <ScreenFrame
      navigation={navigation}
      title={strings.Attendance.myAttendance}
      loading={isLoading}
      rightImage={Images.filter}
      rightText={strings.Common.Filter}
      onFilterPress={openFilter}
    >
      {retry && <LoadFailed onRetry={retry} />}
      {days.length > 0 && <ChartHeading title={attendanceMonth} columns={COLUMNS} />}
      <ListView
        items={days}
        mapItem={({ item }) => <FullChart {...item} isAttendanceScreen />}
        keyExtractor={({ date }) => date}
        // a month is drawn whole, wherever it has been scrolled to
        initialNumToRender={31}
        ListEmptyComponent={
          isLoading || retry ? null : <EmptyScreen name="myAttendance" type="Ess" navigation={navigation} />
        }
      />
      {showFilter && (
        <FilterForm
          formData={calendarFilter}
          name={strings.Attendance.myAttendance}
          onClear={() => {
            FilterStore.clearFilter(calendarFilter);
            void Corehr.getFilterData();
          }}
          onCancel={() => Corehr.setShowFilter()}
          onApply={(values) => {
            chosenMonth.current = values;
            Corehr.setShowFilter();
            void reload();
          }}
        />
      )}
    </ScreenFrame>
  );
});
