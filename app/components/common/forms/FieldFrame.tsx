import type { ReactNode, Ref } from 'react';
import { type ImageSourcePropType, Pressable, StyleSheet, View } from 'react-native';
import { FontSizes, palette, Specs, spacing } from '../../../core/theme';
import { Image } from '../basics/Image';
import { Text } from '../basics/Text';
import { type Fault, FieldError, useFault } from './FieldError';

interface FrameProps {
  /** Drawn above the box. */
  caption?: string;
  /** Stands beside the caption, as the link to a stored document does. */
  beside?: ReactNode;
  /** Drawn on the upper border once the box is in use. */
  label?: string;
  /** In focus, or its chooser is open. */
  active?: boolean;
  filled?: boolean;
  /** Cannot be changed: it reads as text, without a box. */
  locked?: boolean;
  /** Locked only until another field is filled, it keeps its box. */
  waits?: boolean;
  /** The lower box of a filter sheet, without a label on its border. */
  filter?: boolean;
  fault?: Fault;
  /** A red border without a text. */
  isMissing?: boolean;
}

/** The box that every field stands in: caption, border, floating label and error lines. */
export function FieldFrame({
  caption,
  beside,
  label,
  active,
  filled,
  locked,
  waits,
  filter,
  fault,
  isMissing,
  children,
}: FrameProps & { children: ReactNode }) {
  const hasError = isMissing || !!fault?.text;
  const isText = locked && !waits;
  const title = caption || (isText ? label : undefined);
  const border = hasError
    ? palette.errorRed
    : active || (filter && filled)
      ? palette.PRIMARYBORDER
      : locked
        ? palette.borderGrey
        : palette.BORDER;
  return (
    <View style={styles.field}>
      {(title || beside) && (
        <View style={[styles.captionRow, isText && styles.close]}>
          {title && <Text style={isText ? quietCaption : styles.caption}>{title.trim()}</Text>}
          {beside}
        </View>
      )}
      {label && !title && !filter && (active || filled) && (
        <Text style={[styles.label, active && styles.activeLabel]}>{label}</Text>
      )}
      <View
        style={
          !isText && [
            styles.box,
            filter && styles.low,
            locked && styles.waiting,
            { borderColor: border, outlineColor: border },
            active && styles.active,
          ]
        }
      >
        {children}
      </View>
      {fault && <FieldError {...fault} />}
    </View>
  );
}

interface ChooserProps extends Omit<FrameProps, 'fault'> {
  ref: Ref<View>;
  /** The field's name for screen readers: see `fieldName`. */
  name: string;
  value?: string;
  placeHolder?: string;
  icon: ImageSourcePropType;
  error?: string;
  /** A line from the screen that holds the field, in place of the field's own. */
  errorMessage?: string;
  showError?: boolean;
  onPress(): void;
}

/** A box that shows a value and opens a chooser. */
export function ChooserBox(props: ChooserProps) {
  const {
    ref,
    name,
    value,
    placeHolder,
    icon,
    error,
    errorMessage,
    showError = true,
    onPress,
    ...frame
  } = props;
  const isText = frame.locked && !frame.waits;
  const fault = useFault(showError && (errorMessage || error?.trim()));
  return (
    // the placeholder says the same, so the label comes with the value
    <FieldFrame {...frame} fault={fault} label={value || isText ? frame.label : undefined} filled={!!value}>
      <Pressable
        ref={ref}
        {...fault.control}
        role="combobox"
        aria-label={name}
        // its chooser lies over the whole screen, so nobody meets the box while that is open
        aria-expanded={false}
        disabled={frame.locked}
        onPress={onPress}
        style={!isText && styles.chooser}
      >
        <Text style={[isText ? readText : styles.value, !value && styles.placeHolder]}>
          {value || (isText ? NOTHING : placeHolder)}
        </Text>
        {!frame.locked && <Image source={icon} style={styles.icon} />}
      </Pressable>
    </FieldFrame>
  );
}

/** A field is named by its caption, else by its floating label, else by its placeholder. */
export function fieldName(...names: (string | undefined)[]): string {
  return (names.find((name) => name?.trim()) ?? '').replace(/\s+/g, ' ').trim();
}

/** Stands where a locked field is empty. */
export const NOTHING = '__';

/** The value of a locked field. */
export const readText = { ...Specs.fontMedium, color: palette.darkBlack, fontSize: FontSizes.fifTeen };

/** The caption of a locked field. */
export const quietCaption = {
  ...Specs.fontMedium,
  color: palette.greyText,
  flexShrink: 1,
  fontSize: FontSizes.twelve,
};

export const inputText = { ...Specs.fontRegular, color: palette.darkBlack, fontSize: FontSizes.fifTeen };

const styles = StyleSheet.create({
  field: { marginTop: spacing[4] },
  captionRow: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing[2], marginBottom: 6 },
  close: { marginBottom: 2 },
  caption: {
    ...Specs.fontSemibold,
    color: palette.TEXTLABEL,
    flexShrink: 1,
    fontSize: FontSizes.thirTeen,
    maxWidth: '100%',
  },
  box: {
    alignItems: 'center',
    backgroundColor: palette.white,
    borderRadius: 10,
    borderWidth: 1,
    flexDirection: 'row',
    minHeight: 50,
  },
  low: { minHeight: 44 },
  // as wide a border again, whatever its colour says
  active: { outlineStyle: 'solid', outlineWidth: 1 },
  waiting: { backgroundColor: palette.disabled },
  // Its last line lies on the border. It takes no room of its own until the text is set larger.
  label: {
    ...Specs.fontMedium,
    alignSelf: 'flex-start',
    backgroundColor: palette.white,
    borderRadius: 4,
    color: palette.TEXT,
    fontSize: FontSizes.eleven,
    lineHeight: 16,
    marginBottom: -8,
    marginHorizontal: 10,
    marginTop: -8,
    paddingHorizontal: 4,
    pointerEvents: 'none',
    zIndex: 1,
  },
  activeLabel: { color: palette.darkGreen },
  chooser: {
    alignItems: 'center',
    alignSelf: 'stretch',
    borderRadius: 10,
    flex: 1,
    flexDirection: 'row',
    gap: spacing[1],
    minHeight: 44,
    paddingHorizontal: 14,
    paddingVertical: spacing[2],
  },
  value: { ...inputText, flex: 1 },
  placeHolder: { color: palette.lightGrayPlaceholder },
  icon: { height: 18, tintColor: palette.TEXT, width: 18 },
});
