import { observable, runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { AccessibilityInfo, Platform, StyleSheet, Text, View } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import { colours } from './colours';
import { TopLayer } from './TopLayer';

type ToastKind = 'error' | 'success';

const VISIBLE_MS = 3000;

interface Toast {
  id: number;
  text: string;
  kind: ToastKind;
}

interface ToastState {
  toasts: Toast[];
  /** All mounted hosts. The last one lies on top and draws the toasts. */
  hosts: symbol[];
}

const state = observable<ToastState>({ toasts: [], hosts: [] }, undefined, { deep: false });
let lastId = 0;

/** Shows a short message over everything else, under those that still show. */
export function showToast(text: string, kind: ToastKind): void {
  if (!text.trim()) return;
  lastId += 1;
  const toast = { id: lastId, text, kind };
  runInAction(() => {
    state.toasts = [...state.toasts.filter((other) => other.text !== text), toast];
  });
  setTimeout(() => hideToast(toast), VISIBLE_MS);
  AccessibilityInfo.announceForAccessibility(text);
}

function hideToast(toast: Toast): void {
  runInAction(() => {
    state.toasts = state.toasts.filter((other) => other !== toast);
  });
}

/** Where toasts appear: one host in the app, and one more in each modal that would cover it. */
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

  const { toasts, hosts } = state;
  if (toasts.length === 0 || hosts.at(-1) !== host) return null;
  return (
    <TopLayer>
      <View style={styles.layer}>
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
    top: (initialWindowMetrics?.insets.top ?? 0) + 8,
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
    fontFamily: Platform.select({ web: 'system-ui' }),
    fontSize: 15,
    lineHeight: 21,
    fontWeight: '500',
    color: colours.white,
  },
});
