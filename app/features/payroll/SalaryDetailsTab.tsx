import { observer } from 'mobx-react-lite';
import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '../../components/common/basics/Button';
import { useLoaded } from '../../components/common/basics/useLoaded';
import { BankDetails } from '../../components/common/cards/BankDetails';
import { EmptyScreen } from '../../components/common/cards/EmptyScreen';
import { LoadFailed } from '../../components/common/cards/LoadFailed';
import { Picker } from '../../components/common/fields/Picker';
import { Loader } from '../../components/common/frames/Loader';
import type { TabScreenProps } from '../../components/common/frames/TabSwitcher';
import { formatDay, today } from '../../core/dates';
import { useStores } from '../../core/stores';
import { palette, Shadow, spacing } from '../../core/theme';
import { toOption } from '../../workflow/options';
import { SalaryCard, SalarySection } from './SalaryCard';

/** The months of the year, the current one chosen. */
const monthOptions = () =>
  Array.from({ length: 12 }, (_, index) => {
    const isCurrent = index + 1 === Number(formatDay(today(), 'M'));
    const name = formatDay(`2000-${index + 1}-1`, 'MMMM');
    return { ...toOption(name, index + 1), show: isCurrent, selected: isCurrent };
  });

/** The salary slip of a month. */
export const SalaryDetailsTab = observer(({ navigation }: TabScreenProps) => {
  const { Corehr, GlobalStore, PayRollStore } = useStores();
  const months = useRef(monthOptions()).current;
  const chosen = useRef<{ month?: number; year?: string }>({});
  const { isLoading, retry, reload } = useLoaded(() =>
    PayRollStore.getPaySlip(chosen.current.month, chosen.current.year),
  );
  useEffect(() => {
    void Corehr.getAttendanceYears(true);
  }, []);
  const sections = PayRollStore.employeeEarnings;
  return (
    <>
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.choice}>
          <View style={styles.column}>
            <Picker
              id="year"
              name="Year"
              data={Corehr.attendanceYear}
              onChange={(_id, _option, year) => {
                chosen.current.year = String(year);
              }}
            />
          </View>
          <View style={styles.column}>
            <Picker
              id="month"
              name="Month"
              placeHolder="All"
              multi
              data={months}
              onChange={(_id, _option, _name, month) => {
                chosen.current.month = Number(month);
              }}
            />
            <Button preset="action" text="Submit" onPress={reload} style={styles.submit} />
          </View>
        </View>
        {sections.map((section) =>
          section.title === 'Bank Details' ? (
            <SalarySection key={section.title} title={section.title}>
              <BankDetails {...section.value} />
            </SalarySection>
          ) : (
            <SalaryCard key={section.title} {...section} />
          ),
        )}
        {retry && <LoadFailed onRetry={retry} />}
        {!sections.length && !isLoading && !retry && (
          <EmptyScreen name="salary" type="Ess" navigation={navigation} />
        )}
      </ScrollView>
      <Loader loading={isLoading || GlobalStore.isShowLoading} />
    </>
  );
});

const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: spacing[3], padding: spacing[4], paddingTop: spacing[1] },
  choice: {
    ...Shadow,
    backgroundColor: palette.white,
    borderRadius: 12,
    flexDirection: 'row',
    gap: spacing[3],
    padding: spacing[4],
    paddingTop: 0,
  },
  column: { flex: 1 },
  submit: { marginTop: spacing[3] },
});
