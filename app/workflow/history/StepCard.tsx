/*
 * Draws a step as a card whose header opens and closes it. The open state lives on the step
 * object, not in the component, so whoever holds the step can open it beforehand and a remounted
 * card keeps its state. Opening also calls onOpen, through which the owner can load the step's
 * documents; StepDetails then reads them, or a failure flag, from the same step and can call
 * onOpen again to retry.
 */
import { observer } from 'mobx-react-lite';
import { LayoutAnimation, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Images } from '../../assets/Images';
import { Image } from '../../components/common/basics/Image';
import { Text } from '../../components/common/basics/Text';
import { AttachementKeyValue, TextKeyValue } from '../../components/common/cards/KeyValue';
import { LoadFailed } from '../../components/common/cards/LoadFailed';
import { asList } from '../../core/answers';
import { dateFormat } from '../../core/dates';
import { useStores } from '../../core/stores';
import { strings } from '../../core/strings';
import { FontSizes, palette, Shadow, Specs, spacing } from '../../core/theme';
import type { ActionHistoryModel } from './steps';

interface Props {
  step: ActionHistoryModel;
  /** Loads what only an open step shows. */
  onOpen?(step: ActionHistoryModel): void;
  /**
   * Hides facts whose value is falsy, which takes in an empty string and a numeric 0; without it
   * they are still handed to TextKeyValue.
   */
  isBrief?: boolean;
}

const { Common } = strings;
const { DateAction, ActionTaken, Authority } = strings.Leave.ActionHistory;

/** One step of a history. Open, it tells what happened. */
export const StepCard = observer((props: Props) => {
  const { step, onOpen } = props;
  const toggle = () => {
    // Tested before show is flipped, so it fires on opening and not on closing. It fires at each
    // opening, not just the first, so an owner that wants to load once must check for that itself.
    if (!step.show) onOpen?.(step);
    // Applies to the next layout change only, so it has to come before the flip that causes one.
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    step.show = !step.show;
  };
  return (
    <View style={styles.card}>
      <Pressable
        role="button"
        aria-expanded={step.show}
        onPress={toggle}
        style={({ pressed }) => [styles.head, pressed && styles.pressed]}
      >
        <View style={styles.titles}>
          <Text style={styles.name}>{step.employee_name}</Text>
          {!step.show && <Text style={styles.date}>{`${DateAction} - ${dateFormat(step.approved_on)}`}</Text>}
        </View>
        <Image
          source={step.show ? Images.greenUpArrow : Images.dropdown}
          resizeMode="contain"
          style={styles.arrow}
        />
      </Pressable>
      {step.show && <StepDetails {...props} />}
    </View>
  );
});

const StepDetails = observer(({ step, onOpen, isBrief }: Props) => {
  const { GlobalStore } = useStores();
  // Cells widen with the reader's font size: at a scale of 1.5 the basis is 156 instead of 104, so
  // fewer fit on a line and they wrap sooner.
  const { fontScale } = useWindowDimensions();
  // The order here is the order on the card. Titles double as React keys, so two facts must not
  // share one.
  const facts = [
    [DateAction, dateFormat(step.approved_on)],
    [Common.Version, step.version],
    [ActionTaken, step.action_taken],
    [Common.Designation, step.designation_name],
    [Common.Division, step.division_name],
    [Authority, step.review_type_name],
    [Common.Remarks, step.approval_comment],
  ] as const;
  return (
    <View style={styles.details}>
      {facts.map(([title, value]) =>
        isBrief && !value ? null : (
          <TextKeyValue
            key={title}
            title={title}
            value={value}
            style={title === Common.Remarks ? styles.line : [styles.cell, { flexBasis: 104 * fontScale }]}
          />
        ),
      )}
      {asList(step.details?.documents).map((document) => (
        <AttachementKeyValue
          key={document.path}
          title={Common.Attachment}
          getDocument={() => GlobalStore.getDocument(document.path, document.server_file_name)}
          style={styles.line}
        />
      ))}
      {step.hasFailed && onOpen && <LoadFailed onRetry={() => onOpen(step)} />}
    </View>
  );
});

const styles = StyleSheet.create({
  card: { ...Shadow, backgroundColor: palette.white, borderRadius: 12, flex: 1, marginTop: spacing[3] },
  head: {
    alignItems: 'center',
    borderRadius: 12,
    flexDirection: 'row',
    gap: spacing[2],
    minHeight: 52,
    paddingHorizontal: spacing[4],
    paddingVertical: spacing[3],
  },
  pressed: { backgroundColor: palette.disabled },
  titles: { flex: 1, gap: 2 },
  name: { ...Specs.fontSemibold, color: palette.textColor, fontSize: FontSizes.fifTeen },
  date: { ...Specs.fontRegular, color: palette.TEXT, fontSize: FontSizes.thirTeen },
  arrow: { height: 14, width: 14 },
  details: {
    borderTopColor: palette.offWhite,
    borderTopWidth: 1,
    columnGap: spacing[3],
    flexDirection: 'row',
    flexWrap: 'wrap',
    marginHorizontal: spacing[4],
    paddingVertical: spacing[4],
    rowGap: spacing[4],
  },
  cell: { flexGrow: 1 },
  line: { width: '100%' },
});
