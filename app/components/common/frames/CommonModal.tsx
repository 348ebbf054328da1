import type { ReactNode } from 'react';
import { Modal, Platform, Pressable, StyleSheet, View } from 'react-native';
import { ToastHost } from '../../../platform/toast';

interface Props {
  isVisible: boolean;
  /** Called by a tap beside the content and by the back button. Without it only the content closes the layer. */
  dismiss?(): void;
  /** The layer's name: its heading, or the field that opened it. */
  label?: string;
  /** Dims what lies beneath. */
  dimmed?: boolean;
  children: ReactNode;
}

/**
 * A layer over the whole screen. It is mounted only while it shows, so the one opened last always lies on
 * top. In the browser it appears at once, since it gets its role only when an animation has ended.
 */
export function CommonModal({ isVisible, dismiss, label, dimmed = true, children }: Props) {
  if (!isVisible) return null;
  const onPhone = Platform.OS !== 'web';
  return (
    <Modal
      transparent
      visible
      statusBarTranslucent
      animationType={onPhone ? 'fade' : 'none'}
      onRequestClose={dismiss}
      aria-label={label}
    >
      <Pressable
        aria-hidden
        accessible={false}
        tabIndex={-1}
        onPress={dismiss}
        style={[StyleSheet.absoluteFill, dimmed && styles.dimmed]}
      />
      <View style={styles.content}>{children}</View>
      {onPhone && <ToastHost />}
    </Modal>
  );
}

const styles = StyleSheet.create({
  dimmed: { backgroundColor: 'rgba(16, 24, 32, 0.45)' },
  content: { flex: 1, pointerEvents: 'box-none' },
});
