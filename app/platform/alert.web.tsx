/*
 * Queues alerts in one observable array shared by the whole module and draws the first of them as
 * a modal. Opening appends an alert, and the host, which observes the array, draws again when the
 * first entry changes. Closing takes the alert out and only then runs the pressed button's
 * handler. Alerts opened while no host is mounted wait in the array until one is.
 */
import { observable, runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { Modal, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import type { AlertButton } from './alert';
import { colours, typeface } from './looks';

interface AlertContent {
  id: number;
  title: string;
  message: string;
  buttons: AlertButton[];
  cancelable: boolean;
}

/** The first one shows, the others wait. */
const alerts = observable.array<AlertContent>([], { deep: false });
let lastId = 0;

export function openAlert(title: string, message: string, buttons: AlertButton[], cancelable: boolean): void {
  lastId += 1;
  // The array is not deep and holds this very object, which is how `close` finds it again by
  // identity.
  const alert = { id: lastId, title, message, buttons, cancelable };
  runInAction(() => alerts.push(alert));
}

function close(alert: AlertContent, button?: AlertButton): void {
  // False when the alert has already gone, as on a second quick press, so its handlers run at most
  // once. Removing comes first: with First and Second queued, a handler of First that opens Third
  // leaves Second, Third.
  const wasOpen = runInAction(() => alerts.remove(alert));
  if (wasOpen) button?.onPress?.();
}

/** The browser's stand-in for the phone's own alerts. */
export const AlertHost = observer(() => {
  const alert = alerts[0];
  if (!alert) return null;
  // Unless `cancelable` is set, a request to close finds no handler; with it, the alert goes and
  // no button's handler runs. Button texts serve as keys, so they must differ within one alert.
  const { id, title, message, buttons, cancelable } = alert;
  return (
    // the key puts each alert behind all that is in the page when it opens
    <Modal
      key={id}
      transparent
      animationType="none"
      aria-label={title}
      onRequestClose={cancelable ? () => close(alert) : undefined}
    >
      <View style={styles.backdrop}>
        <View style={styles.card}>
          <Text role="heading" aria-level={2} style={styles.title}>
            {title}
          </Text>
          <ScrollView style={styles.message}>
            <Text style={styles.messageText}>{message}</Text>
          </ScrollView>
          <View style={styles.buttons}>
            {buttons.map((button) => (
              <Pressable
                key={button.text}
                role="button"
                onPress={() => close(alert, button)}
                style={({ pressed }) => [styles.button, pressed && styles.pressed]}
              >
                <Text style={styles.buttonText}>{button.text}</Text>
              </Pressable>
            ))}
          </View>
        </View>
      </View>
    </Modal>
  );
});

/**
 * A long message scrolls inside the card, whose height is bounded by the backdrop, so the buttons
 * stay in reach.
 */
const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 24,
    backgroundColor: 'rgba(16, 24, 32, 0.45)',
  },
  card: {
    width: '100%',
    maxWidth: 400,
    maxHeight: '100%',
    padding: 20,
    paddingBottom: 12,
    borderRadius: 12,
    backgroundColor: colours.white,
  },
  title: { fontFamily: typeface, fontSize: 18, fontWeight: '600', color: colours.text },
  message: { flexGrow: 0, marginVertical: 12 },
  messageText: { fontFamily: typeface, fontSize: 15, lineHeight: 22, color: colours.text },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 8 },
  button: {
    minWidth: 64,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: 8,
  },
  pressed: { backgroundColor: 'rgba(0, 136, 65, 0.1)' },
  buttonText: { fontFamily: typeface, fontSize: 15, fontWeight: '600', color: colours.green },
});
