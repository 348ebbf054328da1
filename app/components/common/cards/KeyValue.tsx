/*
 * Draws labelled values in several forms: text, date, document link and status chip. Each form
 * takes its own props and passes the rest to `Cell`, which draws the label and groups it with what
 * stands below it. `StatusChip` can also stand alone, without a label. Nothing here keeps state;
 * presses go straight to the caller's functions.
 */
import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Images } from '../../../assets/Images';
import { strings } from '../../../core/strings';
import { FontSizes, palette, Specs, spacing } from '../../../core/theme';
import { colorStatus } from '../../../core/Utils';
import { openAlert } from '../../../platform/alert';
import { Image } from '../basics/Image';
import { fitted } from '../basics/longWord';
import { Text } from '../basics/Text';

interface CellProps {
  title: string;
  style?: StyleProp<ViewStyle>;
}

type Value = string | number | null | undefined;

/** A label over what belongs to it. */
function Cell({ title, style, children }: CellProps & { children: ReactNode }) {
  // A title of spaces alone trims to nothing: then no label is drawn, and the group role is left
  // out as well, since a group without a name tells a screen reader nothing.
  const name = title.trim();
  return (
    <View {...(name && { role: 'group', 'aria-label': name })} style={[styles.cell, style]}>
      {name ? <Text style={styles.title}>{title}</Text> : null}
      {children}
    </View>
  );
}

interface TextProps extends CellProps {
  value?: Value;
  /** The value stands out among others. */
  isStrong?: boolean;
}

/**
 * Zero is tested first because it is falsy: 0 prints as 0, while null, undefined and an empty text
 * print as '__'. The style from `fitted` comes last, so whatever it sets wins over `strong`.
 */
export function TextKeyValue({ value, isStrong, ...cell }: TextProps) {
  return (
    <Cell {...cell}>
      <Text style={[styles.value, isStrong && styles.strong, fitted(value, FontSizes.fourTeen)]}>
        {value === 0 ? value : value || '__'}
      </Text>
    </Cell>
  );
}

/**
 * Unlike `TextKeyValue`, this prints the value as it comes, without the '__' for an absent one.
 */
export function DateKeyValue({ value, ...cell }: CellProps & { value?: Value }) {
  return (
    <Cell {...cell}>
      <View style={styles.line}>
        <Image source={Images.calendar} resizeMode="contain" style={styles.icon} />
        <Text style={styles.value}>{value}</Text>
      </View>
    </Cell>
  );
}

interface AttachmentProps extends CellProps {
  /**
   * Without it a press opens an 'in progress' alert instead.
   */
  getDocument?(): void;
  /** There is no document: the link is grey. */
  isMissing?: boolean;
  /** Stands in place of the link. */
  children?: ReactNode;
}

/**
 * `children` replace the link unless they are null or undefined; `false` counts as given and hides
 * it. `isMissing` changes the look alone, so the link can still be pressed.
 */
export function AttachementKeyValue({ getDocument, isMissing, children, ...cell }: AttachmentProps) {
  const openDocument = getDocument ?? (() => openAlert('in progress', '', [{ text: 'OK' }], true));
  return (
    <Cell {...cell}>
      <View style={styles.line}>
        <Image source={Images.attachment} resizeMode="contain" style={styles.icon} />
        {children ?? (
          <Pressable role="button" onPress={() => openDocument()} hitSlop={6} style={styles.link}>
            <Text style={[styles.linkText, isMissing && styles.missing]}>{strings.Common.ViewDocument}</Text>
          </Pressable>
        )}
      </View>
    </Cell>
  );
}

interface ChipProps {
  status: string;
  /** With `false` the chip is only read. */
  onPress: false | (() => void);
  /** Stands in the corner of a closed card. */
  isSmall?: boolean;
}

/** A chip in the colour of the status. The text is dark, for it has to be read on yellow too. */
export function StatusChip({ status, onPress, isSmall }: ChipProps) {
  // Trimmed for the lookup only; the chip shows the text as given, or '__' when it is empty.
  const colour = colorStatus(status.trim());
  // The suffixes are a hex alpha channel: 1f is 31 of 255, about 12 %, and 80 is about 50 %. So
  // `colorStatus` has to give the form #rrggbb; a colour name with a suffix would be no colour at
  // all.
  const chip = [
    styles.chip,
    isSmall && styles.smallChip,
    { backgroundColor: `${colour}1f`, borderColor: `${colour}80` },
  ];
  // Shared by the read-only and the pressable chip. The small one leaves out dot and arrow, and
  // the arrow also goes where there is nothing to press.
  const content = (
    <>
      {!isSmall && <View style={[styles.dot, { backgroundColor: colour }]} />}
      <Text style={[styles.status, isSmall && styles.smallStatus]}>{status || '__'}</Text>
      {!isSmall && onPress && <Image source={Images.statusRight} resizeMode="contain" style={styles.arrow} />}
    </>
  );
  // A plain view, so that a chip that is only read is not announced as a button. In the pressable
  // one `hitSlop` makes up for the low height: 24 + 2 × 10 and 32 + 2 × 6 both give 44.
  if (!onPress) return <View style={chip}>{content}</View>;
  return (
    <Pressable
      role="button"
      onPress={onPress}
      hitSlop={isSmall ? 10 : 6}
      style={({ pressed }) => [chip, pressed && styles.pressed]}
    >
      {content}
    </Pressable>
  );
}

export const StatusKeyValue = ({ status, onPress, ...cell }: CellProps & ChipProps) => (
  <Cell {...cell}>
    <StatusChip status={status} onPress={onPress} />
  </Cell>
);

/**
 * `flex-start` in `cell` lets a chip keep its own width instead of stretching, and the `maxWidth`
 * values hold long texts inside the cell.
 */
const styles = StyleSheet.create({
  cell: { alignItems: 'flex-start', gap: 3 },
  title: { ...Specs.fontMedium, color: palette.greyText, fontSize: FontSizes.twelve, maxWidth: '100%' },
  value: {
    ...Specs.fontMedium,
    color: palette.darkBlack,
    flexShrink: 1,
    fontSize: FontSizes.fourTeen,
    maxWidth: '100%',
  },
  strong: { ...Specs.fontSemibold, fontSize: FontSizes.fifTeen },
  line: { alignItems: 'center', flexDirection: 'row', gap: spacing[1] },
  icon: { height: 18, tintColor: palette.TEXT, width: 18 },
  link: { flexShrink: 1, justifyContent: 'center', minHeight: 32 },
  linkText: {
    ...Specs.fontMedium,
    color: palette.darkGreen,
    fontSize: FontSizes.fourTeen,
    textDecorationLine: 'underline',
  },
  missing: { color: palette.greyText, textDecorationLine: 'none' },
  chip: {
    alignItems: 'center',
    borderRadius: 16,
    borderWidth: 1,
    flexDirection: 'row',
    gap: 5,
    maxWidth: '100%',
    minHeight: 32,
    paddingHorizontal: spacing[2],
    paddingVertical: spacing[1],
  },
  smallChip: { minHeight: 24, paddingVertical: 2 },
  smallStatus: { fontSize: FontSizes.eleven },
  pressed: { opacity: 0.7 },
  dot: { borderRadius: 4, height: 8, width: 8 },
  status: { ...Specs.fontSemibold, color: palette.darkBlack, flexShrink: 1, fontSize: FontSizes.twelve },
  arrow: { height: 10, tintColor: palette.TEXT, width: 10 },
});
