import type { ReactNode } from 'react';
import {
  KeyboardAvoidingView,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FontSizes, palette, Specs, spacing } from '../../../core/theme';
import { Text } from '../basics/Text';
import { fieldName } from '../forms/FieldFrame';
import { FormFooterButton } from '../forms/FormFooterButton';
import { CommonModal } from '../frames/CommonModal';

interface Props {
  isVisible: boolean;
  /** The sheet's heading. */
  title?: string;
  /** Names a sheet without a heading: the field that opened it. */
  label?: string;
  /** Stands at the end of the heading's line. */
  beside?: ReactNode;
  /** The text of the confirming button; "Submit" when absent. */
  secondButton?: string;
  onCancelPress(): void;
  onOkPress(): void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The sheet at the bottom of the screen in which every chooser stands. A tap beside it does not close it. */
export function CustomFilterModal({
  isVisible,
  title,
  label,
  beside,
  secondButton,
  onCancelPress,
  onOkPress,
  style,
  children,
}: Props) {
  const insets = useSafeAreaInsets();
  const { fontScale } = useWindowDimensions();
  return (
    <CommonModal isVisible={isVisible} onClose={onCancelPress} label={title ?? label}>
      <KeyboardAvoidingView behavior="padding" style={styles.bottom}>
        <View style={[styles.sheet, { paddingBottom: insets.bottom + spacing[4] }, style]}>
          {title && (
            <View style={styles.head}>
              {/* whole letters are among the names of fields, and the keyboard leaves little room */}
              <Text
                role="heading"
                aria-level={2}
                numberOfLines={Math.ceil(3 * fontScale)}
                style={[styles.title, { minWidth: 160 * fontScale }]}
              >
                {fieldName(title)}
              </Text>
              {beside}
            </View>
          )}
          <View style={styles.content}>{children}</View>
          <FormFooterButton
            secondButton={secondButton}
            firstButtonClick={onCancelPress}
            secondButtonClick={onOkPress}
          />
        </View>
      </KeyboardAvoidingView>
    </CommonModal>
  );
}

const styles = StyleSheet.create({
  bottom: { flex: 1, justifyContent: 'flex-end', pointerEvents: 'box-none' },
  sheet: {
    alignSelf: 'center',
    backgroundColor: palette.white,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    maxHeight: '88%',
    maxWidth: 560,
    paddingHorizontal: spacing[4],
    paddingTop: spacing[4],
    width: '100%',
  },
  // what stands beside the title goes below it where there is no room for both
  head: {
    alignItems: 'center',
    columnGap: spacing[3],
    flexDirection: 'row',
    flexWrap: 'wrap',
    marginBottom: spacing[3],
  },
  title: {
    ...Specs.fontBold,
    flexBasis: 0,
    flexGrow: 1,
    fontSize: FontSizes.sevenTeen,
    maxWidth: '100%',
  },
  content: { flexShrink: 1 },
});
