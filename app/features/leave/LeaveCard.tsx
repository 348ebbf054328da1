/*
 * Draws one leave of the employee as a card that opens and closes. leave.show decides which:
 * closed, it shows the type, the days and a status; open, CardBody calls its child function to
 * draw Details. The readers from lists take the entry, the rights, the officials and the document
 * out of the raw row, so the components here do not depend on its layout. The closed card's status
 * goes away on opening, because Details brings its own.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { Text } from '../../components/common/basics/Text';
import { CardActions } from '../../components/common/cards/CardActions';
import { DetailsCard } from '../../components/common/cards/DetailsCard';
import {
  AttachementKeyValue,
  DateKeyValue,
  StatusKeyValue,
  TextKeyValue,
} from '../../components/common/cards/KeyValue';
import { AlertUtils } from '../../components/common/frames/AlertUtils';
import { StatusId } from '../../core/constants';
import { dateFormat } from '../../core/dates';
import type { AppNavigation } from '../../core/navigation';
import { useStores } from '../../core/stores';
import { strings } from '../../core/strings';
import { FontSizes, palette, Specs, spacing } from '../../core/theme';
import { statusOf } from '../../workflow/requests/cells';
import { CardBody, type CardProps, RowStatus } from '../../workflow/requests/RequestCard';
import { inStatus, type RequestRow } from '../../workflow/requests/rows';
import { LeaveDays } from './LeaveDays';
import { documentOf, entryOf, headOf, officialsOf, rightsOf } from './lists';

interface Props {
  leave: RequestRow;
  navigation: AppNavigation;
}

/**
 * Built once for the module; it takes a row and tells whether its status is the approved one.
 */
const isApproved = inStatus(StatusId.approved);
const texts = strings.Leave.ActionHistory;

/** One of the employee's leaves. Open, it shows all of it and what can still be done. */
export const LeaveCard = observer(({ row: leave, onToggle, onRetry, navigation }: CardProps) => (
  <DetailsCard
    show={leave.show}
    onPress={onToggle}
    inActive={headOf(leave)}
    status={!leave.show && <RowStatus row={leave} workflow="leave" navigation={navigation} />}
    summary={
      <>
        <Text style={styles.type}>{entryOf(leave).leave_type_title}</Text>
        <LeaveDays leave={leave} />
      </>
    }
  >
    <CardBody row={leave} onRetry={onRetry}>
      {() => <Details leave={leave} navigation={navigation} />}
    </CardBody>
  </DetailsCard>
));

/**
 * Drawn through the function child of CardBody, so its elements are not created until CardBody
 * calls for them.
 */
function Details({ leave, navigation }: Props) {
  const entry = entryOf(leave);
  // What can be done comes from these flags in the row, not from the status. Editing is the
  // exception: an approved leave hides it even when can_alter or can_edit is set. Otherwise either
  // flag is enough. Viewing and editing both lead to applyLeave.
  const rights = rightsOf(leave);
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
        status={statusOf(leave)}
        onPress={() => navigation.navigate('actionHistory', { data: leave, type: 'leave' })}
        style={styles.half}
      />
      <CardActions
        listData={leave}
        navigation={navigation}
        viewNavigation="applyLeave"
        editNavigation="applyLeave"
        showCancel={rights.can_cancel}
        showEdit={!isApproved(leave) && (rights.can_alter || rights.can_edit)}
        showWithdraw={rights.can_withdraw}
        showIntimation={rights.can_intimate}
        style={styles.actions}
      />
    </View>
  );
}

/**
 * Shows the attachment line and opens the document when it is pressed.
 */
function LeaveDocument({ leave }: Pick<Props, 'leave'>) {
  const { GlobalStore } = useStores();
  // Three cases: no document at all gives the alert, a document without a path does nothing, and
  // one with a path is fetched. The document is looked up at the press, so the row's state at that
  // moment counts. The fetch is not awaited, hence the void.
  const open = () => {
    const document = documentOf(leave);
    if (!document) AlertUtils.showAlert('TAVU', 'No such File exist', [{ text: strings.Alert.ok }]);
    else if (document.path) void GlobalStore.getDocument(document.path, document.file_name);
  };
  // isMissing covers the first two cases alike: without a path there is nothing to open, whether
  // or not a document entry exists.
  return (
    <AttachementKeyValue
      title={texts.attachment}
      getDocument={open}
      isMissing={!documentOf(leave)?.path}
      style={styles.half}
    />
  );
}

/**
 * The details wrap in rows of 100%: a wide item fills one, and two halves share one. So the from
 * and to dates stand side by side, as do the attachment and the status, and putting an item
 * between them would break the pair. The automatic left margin pushes the actions to the right
 * edge.
 */
const styles = StyleSheet.create({
  type: {
    ...Specs.fontSemibold,
    color: palette.textColor,
    fontSize: FontSizes.fifTeen,
    paddingHorizontal: spacing[4],
  },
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
