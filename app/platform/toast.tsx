import { observable, runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useContext, useEffect, useState } from 'react';
import { AccessibilityInfo, Platform, StyleSheet, Text, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { useKeyboardHeight } from './KeyboardScroll';
import { colours, typeface } from './looks';
import { TopLayer } from './TopLayer';

type ToastKind = 'error' | 'success';

const VISIBLE_MS = 3000;
/** What is older than this belongs to an earlier press, and makes way. */
const TOGETHER_MS = 500;
const MARGIN = 12;

interface Toast {
  id: number;
  text: string;
  kind: ToastKind;
  since: number;
}

interface ToastState {
  toasts: Toast[];
  /** All mounted hosts: the app's own, then that of each open layer. */
  hosts: symbol[];
}

const state = observable<ToastState>({ toasts: [], hosts: [] }, undefined, { deep: false });
let lastId = 0;

/** Shows a short message over everything else, under those that came with it. */
export function showToast(text: string, kind: ToastKind): void {
  if (!text.trim()) return;
  lastId += 1;
  const since = Date.now();
  const toast = { id: lastId, text, kind, since };
  const isFresh = (other: Toast) => other.text !== text && since - other.since < TOGETHER_MS;
  runInAction(() => {
    state.toasts = [...state.toasts.filter(isFresh), toast];
  });
  setTimeout(() => hideToast(toast), VISIBLE_MS);
  AccessibilityInfo.announceForAccessibility(text);
}

function hideToast(toast: Toast): void {
  runInAction(() => {
    state.toasts = state.toasts.filter((other) => other !== toast);
  });
}

/**
 * Where toasts appear: one host in the app, and one more in each layer that would cover it. They stand at the
 * bottom, away from the header and the title row; over a layer at the top, away from its buttons.
 */
export const ToastHost = observer(() => {
  const [host] = useState(() => Symbol('toast host'));
  useEffect(() => {
    runInAction(() => {
      state.hosts = [...state.hosts, host];
    });
    return () =>
      runInAction(() => {
        state.hosts = state.hosts.filter((other) => other !== host);
      });
  }, [host]);

  const insets = useContext(SafeAreaInsetsContext);
  const keyboard = useKeyboardHeight();

  const { toasts, hosts } = state;
  // In the browser the app's own host lies above all layers, and its toasts outlive them.
  const drawing = Platform.OS === 'web' ? hosts[0] : hosts.at(-1);
  if (toasts.length === 0 || drawing !== host) return null;
  const place =
    hosts.length > 1
      ? { top: (insets?.top ?? 0) + MARGIN }
      : { bottom: Math.max(insets?.bottom ?? 0, keyboard) + MARGIN };
  return (
    <TopLayer>
      <View style={[styles.layer, place]}>
        {toasts.map((toast) => (
          <View key={toast.id} style={[styles.card, styles[toast.kind]]}>
            <Text
              role={toast.kind === 'error' ? 'alert' : 'status'}
              suppressHighlighting
              onPress={() => hideToast(toast)}
              style={styles.text}
            >
              {toast.text}
            </Text>
          </View>
        ))}
      </View>
    </TopLayer>
  );
});

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    left: 16,
    right: 16,
    // react-native-web puts modals at 9999
    zIndex: 10000,
    alignItems: 'center',
    gap: 8,
    pointerEvents: 'box-none',
  },
  card: {
    maxWidth: 480,
    borderRadius: 12,
    boxShadow: '0 4px 16px rgba(16, 24, 32, 0.25)',
  },
  error: { backgroundColor: colours.red },
  success: { backgroundColor: colours.green },
  text: {
    paddingHorizontal: 16,
    paddingVertical: 12,
    fontFamily: typeface,
    fontSize: 15,
    lineHeight: 21,
    fontWeight: '500',
    color: colours.white,
  },
});
