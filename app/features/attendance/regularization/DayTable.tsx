import { StyleSheet, View } from 'react-native';
import { AddViewFooter } from '../../../components/common/fields/AddViewFooter';
import { asList } from '../../../core/answers';
import { dateFormat } from '../../../core/dates';
import { spacing } from '../../../core/theme';
import type { RequestRow } from '../../../workflow/requests/rows';
import type { StoredRegularization } from './AttendanceRegularizationDetails';

/** The days of a request, for the manager who decides on it. */
export function DayTable({ row }: { row: RequestRow }) {
  const { details }: StoredRegularization = row.details ?? {};
  const days = asList(details).map((day, index) => ({
    'S.No': index + 1,
    'Request Date': dateFormat(day.regularization_date),
    'Request Type': day.regularization_type_title,
    'Regularized In Time': day.regularized_in_time ?? '',
    'Regularized Out Time': day.regularized_out_time ?? '',
    'In Time': day.in_time ?? '',
    'Out Time': day.out_time ?? '',
    Description: day.description ?? '',
  }));
  return (
    <View style={styles.days}>
      <AddViewFooter data={days} editable />
    </View>
  );
}

const styles = StyleSheet.create({ days: { marginBottom: spacing[4], marginHorizontal: spacing[4] } });
