/*
 * Draws a titled card around the caller's content, on the full-screen layer of `CommonModal`. It
 * keeps no state: the caller holds the visibility and must change it when asked to close. The
 * heading stays in place while the content beneath it scrolls.
 */
import type { ReactNode } from 'react';
import { KeyboardAvoidingView, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Images } from '../../../assets/Images';
import { FontSizes, palette, Specs, spacing } from '../../../core/theme';
import { Image } from '../basics/Image';
import { Text } from '../basics/Text';
import { CommonModal } from './CommonModal';

interface Props {
  /**
   * While false the layer renders nothing, so the content is unmounted and loses its own state.
   */
  isVisible: boolean;
  title: string;
  subtitle?: string;
  /**
   * Serves the cross and, passed on as `dismiss`, the tap beside the card, Escape and the back
   * button.
   */
  onClose(): void;
  /** False where the content scrolls by itself. */
  scroll?: boolean;
  children: ReactNode;
}

/** A card over the screen with a heading and a cross. A tap beside it closes it too. */
export function Dialog({ isVisible, title, subtitle, onClose, scroll = true, children }: Props) {
  return (
    <CommonModal isVisible={isVisible} dismiss={onClose} label={title}>
      <KeyboardAvoidingView behavior="padding" style={styles.middle}>
        <View style={styles.card}>
          <View style={styles.head}>
            <Text role="heading" aria-level={2} style={styles.title}>
              {title}
            </Text>
            <Pressable role="button" aria-label="Close" onPress={onClose} style={styles.cross}>
              <Image source={Images.cross} style={styles.crossImage} />
            </Pressable>
          </View>
          {subtitle && <Text style={styles.subtitle}>{subtitle}</Text>}
          {scroll ? (
            <ScrollView keyboardShouldPersistTaps="handled" style={styles.content}>
              {children}
            </ScrollView>
          ) : (
            <View style={styles.content}>{children}</View>
          )}
        </View>
      </KeyboardAvoidingView>
    </CommonModal>
  );
}

/**
 * `middle` takes no touches itself, or taps beside the card would not reach the layer beneath.
 * `content` may shrink but not grow: a short text keeps the card small, a long one scrolls within
 * the 92%. The cross has 13 empty points around its image, (44 - 18) / 2, and the margin of -10
 * moves it towards the edge.
 */
const styles = StyleSheet.create({
  middle: { flex: 1, justifyContent: 'center', padding: spacing[4], pointerEvents: 'box-none' },
  card: {
    alignSelf: 'center',
    backgroundColor: palette.white,
    borderRadius: 16,
    maxHeight: '92%',
    maxWidth: 560,
    padding: spacing[4],
    width: '100%',
  },
  head: { alignItems: 'center', flexDirection: 'row', gap: spacing[2] },
  title: { ...Specs.fontBold, flex: 1, fontSize: FontSizes.sevenTeen },
  subtitle: { ...Specs.fontRegular, color: palette.TEXT, fontSize: FontSizes.thirTeen },
  cross: { alignItems: 'center', height: 44, justifyContent: 'center', marginRight: -10, width: 44 },
  crossImage: { height: 18, tintColor: palette.textColor, width: 18 },
  content: { flexGrow: 0, flexShrink: 1 },
});
