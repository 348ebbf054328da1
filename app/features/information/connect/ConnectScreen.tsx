import { ListView } from '../../../components/common/cards/ListView';
import { FloatingActionButton } from '../../../components/common/frames/FloatingActionButton';
import { ScreenFrame } from '../../../components/common/frames/ScreenFrame';
import type { ScreenProps } from '../../../core/navigation';
import { strings } from '../../../core/strings';
import { PeopleSearch } from '../PeopleSearch';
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
    <PeopleSearch label={strings.Search.employeeNameOrTitle} />
    <ListView
      items={conversations}
      keyExtractor={({ id }) => String(id)}
      mapItem={({ item: { name, empCode } }) => (
        <EmployeeListItem name={name} empCode={empCode} onPress={() => navigation.navigate('chat')} />
      )}
    />
  </ScreenFrame>
);
