import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { AlertUtils } from '../../components/common/AlertUtils';
import { CardActions } from '../../components/common/CardActions';
import { DetailsCard } from '../../components/common/DetailsCard';
import {
  AttachementKeyValue,
  DateKeyValue,
  StatusKeyValue,
  TextKeyValue,
} from '../../components/common/KeyValue';
import { Text } from '../../components/common/Text';
import type { AppNavigation } from '../../core/navigation';
import { useStores } from '../../core/stores';
import { strings } from '../../core/strings';
import { FontSizes, palette, Specs, spacing } from '../../core/theme';
import { colorStatus, dateFormat } from '../../core/Utils';
import type { RequestRow } from '../../workflow/requests/rows';
import { entryOf, officialsOf } from './lists';

interface Props {
  leave: RequestRow;
  onToggle(): void;
  navigation: AppNavigation;
}

const texts = strings.Leave.ActionHistory;
const APPROVED = '4';

/** One of the employee's leaves. Open, it shows all of it and what can still be done. */
export const LeaveCard = observer(({ leave, onToggle, navigation }: Props) => (
  <DetailsCard
    show={leave.show}
    onPress={onToggle}
    inActive={{
      secondaryKey: `${texts.leaveID} - `,
      secondaryValue: leave.uniqueId,
      primaryKey: `${texts.appliedOn}: `,
      primaryValue: dateFormat(leave.requestDate),
    }}
  >
    {leave.show ? <Details leave={leave} navigation={navigation} /> : <Summary leave={leave} />}
  </DetailsCard>
));

/** What tells the leaves of a long list apart. */
function Summary({ leave }: Pick<Props, 'leave'>) {
  const { leave_type_title, availed_from, availed_to } = entryOf(leave);
  const dates = availed_from === availed_to ? [availed_from] : [availed_from, availed_to];
  return (
    <View style={styles.summary}>
      <View style={styles.texts}>
        <Text style={styles.type}>{leave_type_title}</Text>
        <Text style={styles.dates}>{dates.map(dateFormat).join(' – ')}</Text>
      </View>
      <View style={[styles.dot, { backgroundColor: colorStatus(leave.status) }]} />
      <Text style={styles.status}>{leave.status}</Text>
    </View>
  );
}

function Details({ leave, navigation }: Omit<Props, 'onToggle'>) {
  const entry = entryOf(leave);
  return (
    <View style={styles.details}>
      <TextKeyValue title={texts.leaveType} value={entry.leave_type_title} style={styles.wide} />
      <DateKeyValue title={texts.from} value={dateFormat(entry.availed_from)} style={styles.half} />
      <DateKeyValue title={texts.to} value={dateFormat(entry.availed_to)} style={styles.half} />
      <TextKeyValue
        title={texts.responsibleEmployeeInAbsence}
        value={officialsOf(leave)}
        style={styles.wide}
      />
      <LeaveDocument leave={leave} />
      <StatusKeyValue
        title={texts.status}
        status={leave.status ?? ''}
        onPress={() => navigation.navigate('actionHistory', { data: leave, type: 'leave' })}
        style={styles.half}
      />
      <CardActions
        listData={leave}
        navigation={navigation}
        viewNavigation="applyLeave"
        editNavigation="applyLeave"
        showCancel={entry.can_cancel}
        showEdit={String(leave.statusId) !== APPROVED && (entry.can_alter || entry.can_edit)}
        showWithdraw={entry.can_withdraw}
        showIntimation={entry.can_intimate}
        style={styles.actions}
      />
    </View>
  );
}

function LeaveDocument({ leave }: Pick<Props, 'leave'>) {
  const { GlobalStore } = useStores();
  const open = () => {
    const { attachent }: { attachent?: { path?: string; file_name?: string } } = leave.details ?? {};
    if (!attachent) AlertUtils.showAlert('TAVU', 'No such File exist', [{ text: strings.Alert.ok }]);
    else if (attachent.path) void GlobalStore.getDocument(attachent.path, attachent.file_name);
  };
  return <AttachementKeyValue title={texts.attachment} getDocument={open} style={styles.half} />;
}

const styles = StyleSheet.create({
  summary: {
    alignItems: 'center',
    borderTopColor: palette.offWhite,
    borderTopWidth: 1,
    flexDirection: 'row',
    gap: 6,
    marginHorizontal: spacing[4],
    paddingVertical: spacing[3],
  },
  texts: { flex: 1 },
  type: { ...Specs.fontMedium, color: palette.darkBlack, fontSize: FontSizes.fourTeen },
  dates: { ...Specs.fontRegular, color: palette.TEXT, fontSize: FontSizes.thirTeen, marginTop: 2 },
  dot: { borderRadius: 4, height: 8, width: 8 },
  status: { ...Specs.fontMedium, color: palette.TEXT, fontSize: FontSizes.twelve },
  details: {
    borderTopColor: palette.offWhite,
    borderTopWidth: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    marginHorizontal: spacing[4],
    paddingVertical: spacing[4],
    rowGap: spacing[4],
  },
  wide: { width: '100%' },
  half: { width: '50%' },
  actions: { marginLeft: 'auto' },
});
