/*
 * Serves as the shell of the gallery: it signs in to the demo API and then shows either a list of
 * buttons or the page that the address names. A button writes a name behind the #, the hashchange
 * event makes Gallery read it again, and the name picks the component from pages. Going back is
 * left to the browser's history.
 */
import { type ComponentType, useEffect, useState, useSyncExternalStore } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Images } from '../app/assets/Images';
import { Button } from '../app/components/common/basics/Button';
import { ListHeader } from '../app/components/common/frames/ListHeader';
import { Loader } from '../app/components/common/frames/Loader';
import { NetworkListener } from '../app/core/NetworkListener';
import { StoreContext } from '../app/core/stores';
import { palette, spacing } from '../app/core/theme';
import { AlertHost } from '../app/platform/alert';
import { ToastHost } from '../app/platform/toast';
import { RootStore } from '../app/RootStore';
import { CardPage } from './CardPage';
import { FieldPage } from './FieldPage';
import { FormPage } from './FormPage';
import { longPicker, samples } from './samples';

/**
 * One set of stores for the whole gallery, made outside the component because signIn uses it as
 * well.
 */
const stores = new RootStore();

/** The pages by the name that stands behind the # of their address. */
const pages: Record<string, ComponentType> = {
  ...Object.fromEntries(
    Object.entries(samples).map(([type, sample]) => [type, () => <FieldPage sample={sample} />]),
  ),
  'picker with 3000 options': () => <FieldPage sample={longPicker} />,
  cards: CardPage,
  form: () => <FormPage />,
  'form with one field': () => <FormPage length={1} />,
};

/** Every field and card of the kit in each of its states. */
export function Gallery() {
  const [isSignedIn, setSignedIn] = useState(false);
  const name = useSyncExternalStore(watchAddress, readAddress);
  // An empty or unknown name finds no page, and the table of contents appears instead.
  const Page = pages[name];

  useEffect(() => {
    void signIn().then(() => setSignedIn(true));
  }, []);

  // Pages and contents wait for the sign-in, with the loader in front until then. The key makes
  // React build a new page for each name; without it, state could pass from one page to the next.
  return (
    <SafeAreaProvider>
      <StoreContext.Provider value={stores}>
        <View style={styles.screen}>
          {Page && (
            <ListHeader leftImage={Images.back} onLeftImagePress={() => history.back()} leftText={name} />
          )}
          {isSignedIn && (Page ? <Page key={name} /> : <Contents />)}
          <Loader loading={!isSignedIn} />
        </View>
        <AlertHost />
        <ToastHost />
      </StoreContext.Provider>
    </SafeAreaProvider>
  );
}

function Contents() {
  return (
    <ScrollView contentContainerStyle={styles.contents}>
      {Object.keys(pages).map((name) => (
        <Button
          key={name}
          preset="outline"
          text={name}
          onPress={() => {
            location.hash = name;
          }}
        />
      ))}
    </ScrollView>
  );
}

/**
 * Drops the # and decodes the rest: "picker%20with%203000%20options" has to become the key with
 * its spaces again.
 */
const readAddress = () => decodeURIComponent(location.hash.slice(1));

/**
 * Returns the function that removes the listener, as useSyncExternalStore requires. It stands
 * outside the component so that it stays the same between renders and is not subscribed anew.
 */
function watchAddress(onChange: () => void) {
  addEventListener('hashchange', onChange);
  return () => removeEventListener('hashchange', onChange);
}

/** The demo API searches and stores files for its own employees only. */
async function signIn() {
  // The order counts: the network listener comes first, then the login, and the details of the
  // user are fetched only when the login is through.
  await NetworkListener();
  await stores.AuthStore.loginWithMpin({ employeeId: '100101', mpin: '123456', is_mobile: 1 });
  await stores.AuthStore.getUserDetails();
}

const styles = StyleSheet.create({
  screen: { backgroundColor: palette.background, flex: 1 },
  contents: { gap: spacing[2], padding: spacing[4] },
});
