import { type ReactNode, useRef } from 'react';
import { Modal, type ModalProps, Platform, StyleSheet, View } from 'react-native';
import { ToastHost } from '../../../platform/toast';
import { BusyScreen } from './Loader';

interface Props {
  isVisible: boolean;
  /** Closes the layer as its "Cancel" does: called by Escape and by the back button. */
  onClose?(): void;
  /** Called by a tap beside the content. Without it such a tap does nothing. */
  dismiss?(): void;
  /** The layer's name: its heading, or the field that opened it. */
  label?: string;
  /** Dims what lies beneath. */
  dimmed?: boolean;
  children: ReactNode;
}

/** Without them an iPhone turns upright for as long as a layer shows. */
const orientations: ModalProps['supportedOrientations'] = ['portrait', 'portrait-upside-down', 'landscape'];

/**
 * A layer over the whole screen. It is mounted only while it shows, so the one opened last always lies on
 * top. In the browser it appears at once, since it gets its role only when an animation has ended.
 */
export function CommonModal({
  isVisible,
  dismiss,
  onClose = dismiss,
  label,
  dimmed = true,
  children,
}: Props) {
  const isBusy = useRef(false);
  if (!isVisible) return null;
  return (
    <Modal
      transparent
      visible
      statusBarTranslucent
      supportedOrientations={orientations}
      animationType={Platform.OS === 'web' ? 'none' : 'fade'}
      onRequestClose={() => {
        // the overlay keeps fingers off, but not the back button
        if (!isBusy.current) onClose?.();
      }}
      aria-label={label}
    >
      {/* Not a button: the browser would put the focus on the first one in the layer. */}
      <View
        aria-hidden
        onStartShouldSetResponder={() => true}
        onResponderRelease={dismiss}
        style={[StyleSheet.absoluteFill, dimmed && styles.dimmed]}
      />
      <View style={styles.content}>
        <BusyScreen
          onChange={(isNowBusy) => {
            isBusy.current = isNowBusy;
          }}
        >
          {children}
        </BusyScreen>
      </View>
      <ToastHost />
    </Modal>
  );
}

const styles = StyleSheet.create({
  dimmed: { backgroundColor: 'rgba(16, 24, 32, 0.45)' },
  content: { flex: 1, pointerEvents: 'box-none' },
});
