import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../../../components/common/basics/Button';
import { useLoaded } from '../../../../components/common/basics/useLoaded';
import { CardGrid } from '../../../../components/common/cards/CardGrid';
import { DetailsCard } from '../../../../components/common/cards/DetailsCard';
import { FoldingCard } from '../../../../components/common/cards/FoldingCard';
import { keyOf } from '../../../../components/common/cards/keyOf';
import { LoadFailed } from '../../../../components/common/cards/LoadFailed';
import { ViewForm } from '../../../../components/common/fields/ViewForm';
import type { FieldList, FieldOf } from '../../../../components/common/forms/fields';
import { ModelForm } from '../../../../components/common/forms/ModelForm';
import { ScreenFrame } from '../../../../components/common/frames/ScreenFrame';
import { StatusId } from '../../../../core/constants';
import { dashDate, dateFormat } from '../../../../core/dates';
import type { ScreenProps } from '../../../../core/navigation';
import { useStores } from '../../../../core/stores';
import { strings } from '../../../../core/strings';
import { spacing } from '../../../../core/theme';
import { KeyboardScroll } from '../../../../platform/KeyboardScroll';
import { statusOf } from '../../../../workflow/requests/cells';
import { lockAll } from '../../../../workflow/requests/formFields';
import { type CardProps, RowStatus } from '../../../../workflow/requests/RequestCard';
import type { FormMode } from '../../../../workflow/requests/RequestModel';
import { ListScreen } from '../../../../workflow/requests/RequestScreens';
import { inStatus, type RequestRow } from '../../../../workflow/requests/rows';
import { useSaving } from '../../../../workflow/requests/useSaving';
import { OtaClaim, type OtaReimburseDetailsModel } from './OtaClaim';

const { Common, Reimbursement } = strings;
const { title, RequestID, RequestDate } = Reimbursement.otaReimbursement;

const workflow = 'ota';

const isReverted = inStatus(StatusId.reverted);

const Card = observer(({ row, onToggle, navigation }: CardProps) => (
  <DetailsCard
    show={row.show}
    onPress={onToggle}
    inActive={{
      secondaryKey: RequestID,
      secondaryValue: row.uniqueId,
      primaryKey: RequestDate,
      primaryValue: dateFormat(row.requestDate),
    }}
    status={!row.show && <RowStatus row={row} workflow={workflow} navigation={navigation} />}
  >
    {row.show && (
      <CardGrid
        type="Ess"
        items={[
          { type: 'status', name: Common.Status, value: statusOf(row) },
          { type: 'viewEdit', name: '', access: isReverted(row) ? 'EDIT' : '' },
        ]}
        listData={row}
        feature={workflow}
        form="ViewOTA"
        editForm="applyOTA"
        navigation={navigation}
      />
    )}
  </DetailsCard>
));

export const OtaReimburseScreen = (screen: ScreenProps) => (
  <ListScreen
    {...screen}
    side="Ess"
    title={title}
    empty="Ota"
    list={useStores().ReimbursementStore.otaReimburse}
    form="applyOTA"
    drawCard={(card) => <Card {...card} />}
  />
);

const field = (id: string, placeHolder: string): FieldOf<'input'> => ({
  id,
  type: 'input',
  placeHolder,
  require: true,
  editable: true,
});

const dayFields: FieldList = [
  {
    id: 'ota_date',
    type: 'dateInput',
    placeHolder: 'Select Date',
    TopHeaderTitleHide: true,
    minimumDate: '2000-01-01',
  },
  { ...field('ota_hour', 'OTA Hours'), keyboardType: 'numeric', editable: undefined },
  field('ota_actual_hour', 'Actual Hours'),
  field('ota_rate_per_hour', 'Rate Per Hour'),
  field('ota_amount', 'Amount'),
];

interface DayProps {
  day: OtaReimburseDetailsModel;
  /** Counted from 1. */
  place: number;
  isLocked: boolean;
  onDelete?(): void;
}

const OtaRowCard = observer(({ day, place, isLocked, onDelete }: DayProps) => (
  <FoldingCard
    title={`Reimbursement  ${place}`}
    detail={day.isOpen ? undefined : dashDate(day.ota_date)}
    isOpen={day.isOpen}
    onPress={() => {
      day.isOpen = !day.isOpen;
    }}
  >
    <ModelForm inside="card" model={day} fields={() => (isLocked ? lockAll(dayFields) : dayFields)} />
    {onDelete && <Button preset="outline" text="Delete" onPress={onDelete} style={styles.delete} />}
  </FoldingCard>
));

const DONE: Partial<Record<FormMode, string>> = {
  add: 'Successfully Apply OTA',
  edit: 'Successfully updated OTA',
};

interface Params {
  type: FormMode;
  listData: RequestRow;
}

/** Applies for a claim, edits one or shows one, by the type in the route. */
export const ApplyOtaScreen = observer(({ navigation, route }: ScreenProps<Params>) => {
  const { type: mode = 'add', listData: row } = route.params;
  const stores = useStores();
  const list = stores.ReimbursementStore.otaReimburse;
  const {
    loaded: claim,
    isLoading,
    retry,
  } = useLoaded(async () => {
    const opened = new OtaClaim(stores);
    await opened.open(mode, row);
    return opened;
  });
  const save = useSaving(list, navigation, 'otaReimburse');

  const isLocked = mode === 'view';
  return (
    <ScreenFrame navigation={navigation} title={title} loading={isLoading || list.isBusy}>
      {retry && <LoadFailed onRetry={retry} />}
      {claim && (
        <KeyboardScroll keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
          <View style={styles.head}>
            <ViewForm
              data={[
                { profileType: RequestID.trim(), Name: claim.uniqueId },
                { profileType: RequestDate.trim(), Name: dashDate(claim.requestDate) },
                { profileType: 'Category:', Name: claim.categoryTitle },
                { profileType: 'Division:', Name: claim.divisionName },
              ]}
            />
          </View>
          {claim.days.map((day, index) => (
            <OtaRowCard
              key={keyOf(day)}
              day={day}
              place={index + 1}
              isLocked={isLocked}
              onDelete={isLocked || index === 0 ? undefined : () => claim.days.splice(index, 1)}
            />
          ))}
          {!isLocked && (
            <View style={styles.buttons}>
              <Button preset="outline" text="+  Add New" onPress={() => claim.addDay()} />
              <Button
                preset="action"
                text={mode === 'edit' ? Common.update : Common.submit}
                onPress={() => save(() => claim.save(mode), DONE[mode] ?? '')}
              />
            </View>
          )}
        </KeyboardScroll>
      )}
    </ScreenFrame>
  );
});

const styles = StyleSheet.create({
  content: { paddingBottom: 96 },
  head: { marginHorizontal: spacing[4] },
  delete: { alignSelf: 'flex-end', marginTop: spacing[3] },
  buttons: { gap: spacing[3], margin: spacing[4] },
});
