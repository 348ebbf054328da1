import { useEffect, useRef, useState } from 'react';
import { ListView } from '../../../components/common/cards/ListView';
import { LoadFailed } from '../../../components/common/cards/LoadFailed';
import { ScreenFrame } from '../../../components/common/frames/ScreenFrame';
import type { ScreenProps } from '../../../core/navigation';
import { useStores } from '../../../core/stores';
import { strings } from '../../../core/strings';
import type { EmployeeRow } from '../../../workflow/Corehr';
import { PeopleSearch } from '../PeopleSearch';
import { EmployeeListItem } from './EmployeeListItem';

/** Finds the colleague to whom a new conversation goes. */
export function EmployeeListScreen({ navigation }: ScreenProps) {
  const { Corehr } = useStores();
  const [found, setFound] = useState<EmployeeRow[]>();
  const [isFailed, setFailed] = useState(false);
  const latest = useRef('');
  const search = async (text: string) => {
    latest.current = text;
    const rows = await Corehr.getEmpList(text, Number.parseInt(text, 10) ? text : undefined);
    if (text !== latest.current) return;
    setFailed(!rows);
    if (rows) setFound(rows);
  };
  useEffect(() => {
    void search('');
  }, []);
  return (
    <ScreenFrame navigation={navigation} title={strings.Connect.selectEmployee} loading={!found && !isFailed}>
      <PeopleSearch label={strings.Search.employeenNameOrCode} onChange={search} />
      {isFailed && <LoadFailed onRetry={() => search(latest.current)} />}
      <ListView
        items={found ?? []}
        keyExtractor={({ id }) => String(id)}
        mapItem={({ item }) => {
          const person = { ...item, name: item.employee_name, empCode: item.employee_number ?? '' };
          return (
            <EmployeeListItem
              name={person.name}
              empCode={person.empCode}
              hideTime
              onPress={() => navigation.navigate('newConversation', { obj: person })}
            />
          );
        }}
      />
    </ScreenFrame>
  );
}
