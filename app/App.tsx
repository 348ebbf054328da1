/*
 * Starts the app and lays out what surrounds its screens. The stores are made once, then the saved
 * session is restored behind a loader, and only after that do the navigator and the profile pop-up
 * appear. Alerts, toasts and the notify message stand beside that switch, so they can also show
 * while the loader is up.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Loader } from './components/common/frames/Loader';
import { ModalAlert } from './components/common/frames/ModalAlert';
import { restoreSession, watchNotices } from './core/startUp';
import { StoreContext } from './core/stores';
import { palette } from './core/theme';
import { RootNavigation, RootNavigator } from './navigation/RootNavigator';
import { AlertHost } from './platform/alert';
import { KeyboardHost } from './platform/KeyboardScroll';
import { ToastHost } from './platform/toast';
import { RootStore } from './RootStore';
import { ProfilePopUp } from './screens/dashboard/ProfilePopUp';

/**
 * Made when the module loads, outside the component, so that no redraw can replace the stores and
 * lose what they hold.
 */
const stores = new RootStore();

export const App = observer(() => {
  const [isLoading, setLoading] = useState(true);
  const { AuthStore } = stores;

  useEffect(() => {
    // `finally` takes the loader away after a failed restore too; with `then` alone the app would
    // stay on it.
    restoreSession(AuthStore).finally(() => setLoading(false));
  }, [AuthStore]);
  // The first run finds `isLoading` true and does nothing; the change to false runs it again and
  // starts the watch.
  useEffect(() => {
    // the first screen does not wait for them
    if (!isLoading) void watchNotices(AuthStore);
  }, [AuthStore, isLoading]);

  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <StatusBar barStyle="dark-content" />
      <KeyboardHost>
        <StoreContext.Provider value={stores}>
          <View style={styles.app}>
            {isLoading ? (
              <Loader loading />
            ) : (
              <>
                <RootNavigator />
                {AuthStore.showPopUp && <ProfilePopUp navigation={RootNavigation} />}
              </>
            )}
          </View>
          {AuthStore.notifyMessage && <ModalAlert title="TAVU" message={AuthStore.notifyMessage} />}
          <AlertHost />
          <ToastHost />
        </StoreContext.Provider>
      </KeyboardHost>
    </SafeAreaProvider>
  );
});

const styles = StyleSheet.create({ app: { backgroundColor: palette.white, flex: 1 } });
