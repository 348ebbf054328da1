import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Images } from '../../../assets/Images';
import { FontSizes, palette, Shadow, Specs, spacing } from '../../../core/theme';
import { capitalizeFirstCharacter } from '../../../core/Utils';
import { Image } from '../basics/Image';
import { Text } from '../basics/Text';
import { TextKeyValue } from './KeyValue';

/** The texts in the head of a card. */
export interface DetailsCardInfo {
  /** The label before the request's id. Without it `secondaryValue` is a title of its own. */
  secondaryKey?: string;
  secondaryValue: string;
  /** The label before the date. */
  primaryKey?: string;
  primaryValue?: string;
  employeeKey?: string;
  employeeValue?: string;
  employeeIdKey?: string;
  employeeIdValue?: string | number;
}

interface Props {
  inActive: DetailsCardInfo;
  /** The card is open. */
  show?: boolean;
  /** Opens and closes the card. Without it the card has no toggle. */
  onPress?(): void;
  /** Names the employee who raised the request. */
  employeeInfo?: boolean;
  /** The colour of the title line. */
  primaryColor?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A request in a list. Its list draws the details as children while the card is open. */
export function DetailsCard({
  inActive,
  show = false,
  onPress,
  employeeInfo,
  primaryColor = palette.darkGreen,
  style,
  children,
}: Props) {
  const { employeeKey = '', employeeValue, employeeIdKey, employeeIdValue } = inActive;
  return (
    <View style={[styles.card, style]}>
      {onPress ? (
        <Pressable
          role="button"
          aria-expanded={show}
          onPress={onPress}
          style={({ pressed }) => [styles.head, pressed && styles.pressed]}
        >
          <Titles info={inActive} color={primaryColor}>
            <Toggle isOpen={show} />
          </Titles>
        </Pressable>
      ) : (
        <View style={styles.head}>
          <Titles info={inActive} color={primaryColor} />
        </View>
      )}
      {employeeInfo && (
        <View style={styles.employee}>
          <TextKeyValue title={employeeKey} value={employeeValue} style={styles.employeeName} />
          {employeeIdKey ? (
            <TextKeyValue title={employeeIdKey} value={employeeIdValue} style={styles.employeeId} />
          ) : null}
        </View>
      )}
      {children}
    </View>
  );
}

interface TitlesProps {
  info: DetailsCardInfo;
  color: string;
  /** Stands at the end of the date line. */
  children?: ReactNode;
}

function Titles({ info, color, children }: TitlesProps) {
  const { secondaryKey, secondaryValue, primaryKey, primaryValue } = info;
  return (
    <>
      {secondaryKey ? (
        <Text text={secondaryKey} style={[styles.title, { color }]}>
          {secondaryValue}
        </Text>
      ) : (
        <Text style={styles.title}>{capitalizeFirstCharacter(secondaryValue)}</Text>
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

function Toggle({ isOpen }: { isOpen: boolean }) {
  return (
    <View style={[styles.toggle, isOpen && styles.openToggle]}>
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

const styles = StyleSheet.create({
  card: {
    ...Shadow,
    backgroundColor: palette.white,
    borderRadius: 12,
    marginHorizontal: spacing[4],
    marginTop: spacing[3],
  },
  head: { borderRadius: 12, paddingHorizontal: spacing[4], paddingVertical: spacing[3] },
  pressed: { backgroundColor: palette.disabled },
  title: { ...Specs.fontSemibold, color: palette.textColor, fontSize: FontSizes.fifTeen },
  dateLine: { alignItems: 'center', flexDirection: 'row', flexWrap: 'wrap', gap: spacing[1] },
  date: { ...Specs.fontRegular, color: palette.TEXT, fontSize: FontSizes.thirTeen },
  toggle: {
    alignItems: 'center',
    backgroundColor: palette.LIGHT,
    borderRadius: 16,
    flexDirection: 'row',
    gap: 6,
    marginLeft: 'auto',
    minHeight: 32,
    paddingHorizontal: 10,
  },
  openToggle: { backgroundColor: palette.LightPrimary },
  toggleText: { ...Specs.fontMedium, fontSize: FontSizes.twelve },
  openToggleText: { color: palette.darkGreen },
  arrow: { height: 12, width: 12 },
  employee: {
    borderTopColor: palette.offWhite,
    borderTopWidth: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    marginHorizontal: spacing[4],
    paddingVertical: spacing[3],
    rowGap: spacing[3],
  },
  employeeName: { flexBasis: '60%', flexGrow: 1, paddingRight: spacing[3] },
  employeeId: { flexBasis: '38%' },
});
