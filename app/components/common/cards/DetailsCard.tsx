/*
 * Draws one request of a list: a head with its titles, then status, employee, summary and details.
 * Whether it is open is the caller's state: `show` comes in, a press on the head calls `onPress`,
 * and the caller renders again. `DetailsCard` measures the screen once and from that chooses
 * between a status in the corner and one below the head, and between employee columns side by side
 * and stacked.
 */
import type { ReactNode } from 'react';
import {
  Pressable,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { Images } from '../../../assets/Images';
import { FontSizes, palette, Shadow, Specs, spacing } from '../../../core/theme';
import { capitalizeFirstCharacter } from '../../../core/Utils';
import { Image } from '../basics/Image';
import { Text } from '../basics/Text';
import { TextKeyValue } from './KeyValue';

/** The texts in the head of a card. */
interface DetailsCardInfo {
  /** The label before the request's id. Without it `secondaryValue` is a title of its own. */
  secondaryKey?: string;
  /**
   * Drawn as it is behind `secondaryKey`, but recapitalized when it stands alone as a title.
   */
  secondaryValue: string;
  /** The label before the date. */
  primaryKey?: string;
  /**
   * Without it the label `primaryKey` is not drawn either.
   */
  primaryValue?: string;
  employeeKey?: string;
  employeeValue?: string;
  /**
   * Decides whether the id is drawn at all; an id value without this label stays hidden.
   */
  employeeIdKey?: string;
  employeeIdValue?: string | number;
}

interface Props {
  inActive: DetailsCardInfo;
  /** The card is open. */
  show?: boolean;
  /** Opens and closes the card. Without it the card has no toggle. */
  onPress?(): void;
  /** Stands beside the head. */
  status?: ReactNode;
  /** What the request is about, while the card is closed. */
  summary?: ReactNode;
  /** Names the employee who raised the request. */
  employeeInfo?: boolean;
  /** The request waits for the one who reads it. */
  isWaiting?: boolean;
  style?: StyleProp<ViewStyle>;
  /**
   * Drawn whatever `show` says, so the caller must leave them out while the card is closed.
   */
  children?: ReactNode;
}

/** A request in a list. Its list draws the details as children while the card is open. */
export function DetailsCard({
  inActive,
  show = false,
  onPress,
  status,
  summary,
  employeeInfo,
  isWaiting,
  style,
  children,
}: Props) {
  const { width, fontScale } = useWindowDimensions();
  // Large text narrows a card as much as a small screen does. A width of 360 at scale 1 stays 360
  // and is wide enough; at scale 1.3 it counts as about 277 and is narrow.
  const isNarrow = width / fontScale < 310;
  const { employeeKey = '', employeeValue, employeeIdKey, employeeIdValue } = inActive;
  // Built once and used in either form of the head, pressable or plain. The first line is
  // shortened only when the status lies in the corner beside it; on a narrow card the status has a
  // line below.
  const titles = (
    <Titles info={inActive} isShort={!!status && !isNarrow}>
      {onPress && <Toggle isOpen={show} />}
    </Titles>
  );
  // The status stands outside the pressable head, so a status with its own press, such as one that
  // opens the history, is not nested in another button. It comes after the head and is therefore
  // drawn over its corner.
  return (
    <View style={[styles.card, style]}>
      {isWaiting && <View style={styles.mark} />}
      {onPress ? (
        <Pressable
          role="button"
          aria-expanded={show}
          onPress={onPress}
          style={({ pressed }) => [styles.head, pressed && styles.pressed]}
        >
          {isWaiting && <Text style={styles.waitingText}>Waits for you</Text>}
          {titles}
        </Pressable>
      ) : (
        <View style={styles.head}>{titles}</View>
      )}
      {status && <View style={isNarrow ? styles.statusBelow : styles.status}>{status}</View>}
      {employeeInfo && (
        <View style={[styles.employee, isNarrow && styles.stacked]}>
          <TextKeyValue
            title={employeeKey}
            value={employeeValue}
            isStrong
            style={!isNarrow && styles.employeeName}
          />
          {employeeIdKey ? (
            <TextKeyValue
              title={employeeIdKey}
              value={employeeIdValue}
              style={!isNarrow && styles.employeeId}
            />
          ) : null}
        </View>
      )}
      {!show && summary}
      {children}
    </View>
  );
}

interface TitlesProps {
  info: DetailsCardInfo;
  /** The first line leaves room for the status. */
  isShort: boolean;
  /** Stands at the end of the date line. */
  children?: ReactNode;
}

/**
 * The line for the date stays even without a date, because the toggle sits in it. The toggle's
 * automatic left margin pushes it to the right end, and the line wraps when both do not fit.
 */
function Titles({ info, isShort, children }: TitlesProps) {
  const { secondaryKey, secondaryValue, primaryKey, primaryValue } = info;
  return (
    <>
      {secondaryKey ? (
        <Text text={secondaryKey} style={[styles.id, isShort && styles.short]}>
          {secondaryValue}
        </Text>
      ) : (
        <Text style={[styles.title, isShort && styles.short]}>
          {capitalizeFirstCharacter(secondaryValue)}
        </Text>
      )}
      <View style={styles.dateLine}>
        {primaryValue ? (
          <Text text={primaryKey} style={styles.date}>
            {primaryValue}
          </Text>
        ) : null}
        {children}
      </View>
    </>
  );
}

/**
 * Only text and an arrow, without a press handler: the whole head is the button, and this text
 * gives it its changing name.
 */
function Toggle({ isOpen }: { isOpen: boolean }) {
  return (
    <View style={styles.toggle}>
      <Text style={[styles.toggleText, isOpen && styles.openToggleText]}>
        {isOpen ? 'Hide Details' : 'View Details'}
      </Text>
      <Image
        source={isOpen ? Images.greenUpArrow : Images.dropdown}
        resizeMode="contain"
        style={styles.arrow}
      />
    </View>
  );
}

/**
 * `short` keeps 116 free at the right, where `status` lies out of the layout flow and would
 * otherwise cover the text. The employee's columns start from 60 % and 38 %, which together stay
 * under 100 % and so fit on one line; the name then grows into the rest.
 */
const styles = StyleSheet.create({
  card: {
    ...Shadow,
    backgroundColor: palette.white,
    borderRadius: 12,
    marginHorizontal: spacing[4],
    marginTop: spacing[3],
  },
  mark: {
    backgroundColor: palette.darkGreen,
    borderRadius: 2,
    bottom: spacing[3],
    left: 0,
    position: 'absolute',
    top: spacing[3],
    width: 4,
  },
  waitingText: { ...Specs.fontSemibold, color: palette.darkGreen, fontSize: FontSizes.twelve },
  head: { borderRadius: 12, gap: 6, paddingHorizontal: spacing[4], paddingVertical: spacing[3] },
  pressed: { backgroundColor: palette.disabled },
  title: { ...Specs.fontSemibold, color: palette.textColor, fontSize: FontSizes.fifTeen },
  id: { ...Specs.fontRegular, color: palette.greyText, fontSize: FontSizes.thirTeen, minHeight: 20 },
  short: { marginRight: 116 },
  status: { position: 'absolute', maxWidth: '50%', right: spacing[4], top: 10 },
  statusBelow: { alignItems: 'flex-start', paddingBottom: spacing[3], paddingHorizontal: spacing[4] },
  dateLine: { alignItems: 'center', flexDirection: 'row', flexWrap: 'wrap', gap: spacing[1] },
  date: { ...Specs.fontMedium, color: palette.textColor, fontSize: FontSizes.thirTeen },
  toggle: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: spacing[1],
    marginLeft: 'auto',
  },
  toggleText: { ...Specs.fontMedium, color: palette.greyText, fontSize: FontSizes.twelve },
  openToggleText: { color: palette.darkGreen },
  arrow: { height: 12, width: 12 },
  employee: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    marginHorizontal: spacing[4],
    paddingBottom: spacing[3],
    rowGap: spacing[3],
  },
  stacked: { flexDirection: 'column' },
  employeeName: { flexBasis: '60%', flexGrow: 1, paddingRight: spacing[3] },
  employeeId: { flexBasis: '38%' },
});
