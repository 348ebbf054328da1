import { StyleSheet, View } from 'react-native';
import { ListView } from '../../../components/common/cards/ListView';
import { SearchText } from '../../../components/common/fields/SearchText';
import { FloatingActionButton } from '../../../components/common/frames/FloatingActionButton';
import { ScreenFrame } from '../../../components/common/frames/ScreenFrame';
import type { ScreenProps } from '../../../core/navigation';
import { strings } from '../../../core/strings';
import { spacing } from '../../../core/theme';
import { EmployeeListItem } from './EmployeeListItem';

const conversations = ['First', 'Second', 'Third', 'Fourth'].map((ordinal, index) => ({
  id: index + 1,
  name: `${ordinal} Item`,
  empCode: `${ordinal} subTitle`,
}));

/** The employee's conversations with colleagues. */
export const ConnectScreen = ({ navigation }: ScreenProps) => (
  <ScreenFrame
    navigation={navigation}
    title={strings.Connect.title}
    floating={<FloatingActionButton onActionPress={() => navigation.navigate('employeeList')} />}
  >
    <View style={styles.search}>
      <SearchText label={strings.Search.employeeNameOrTitle} />
    </View>
    <ListView
      items={conversations}
      keyExtractor={({ id }) => String(id)}
      mapItem={({ item: { name, empCode } }) => (
        <EmployeeListItem name={name} empCode={empCode} onPress={() => navigation.navigate('chat')} />
      )}
    />
  </ScreenFrame>
);

const styles = StyleSheet.create({
  search: { marginBottom: spacing[3], marginTop: -spacing[3], paddingHorizontal: spacing[4] },
});
