import {
  CommonActions,
  createNavigationContainerRef,
  DefaultTheme,
  NavigationContainer,
} from '@react-navigation/native';
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import type { RouteName } from '../core/routeNames';
import { useStores } from '../core/stores';
import { palette } from '../core/theme';
import { canSwipeBack } from '../platform/backButton';
import { Page } from './Page';
import { type LoadScreen, signedInScreens, signedOutScreens } from './screens';

const Stack = createNativeStackNavigator();
const container = createNavigationContainerRef();

/** The way to the screens for what lies outside them. */
export const RootNavigation = {
  navigate(name: RouteName, params?: object): void {
    if (container.isReady()) container.dispatch(CommonActions.navigate(name, params, { pop: true }));
  },
};

const options: NativeStackNavigationOptions = {
  headerShown: false,
  contentStyle: { backgroundColor: palette.background },
};

const theme = {
  ...DefaultTheme,
  colors: { ...DefaultTheme.colors, background: palette.background, primary: palette.PRIMARY },
};

function screensOf(table: Record<string, LoadScreen>) {
  return Object.entries(table).map(([name, load]) => (
    <Stack.Screen key={name} name={name}>
      {({ navigation, route }) => (
        <Page load={load} name={name as RouteName} navigation={navigation} params={route.params} />
      )}
    </Stack.Screen>
  ));
}

const signedOut = screensOf(signedOutScreens);
const signedIn = screensOf(signedInScreens);

const WithOutSignIn = observer(() => (
  <Stack.Navigator initialRouteName="main" screenOptions={{ ...options, gestureEnabled: canSwipeBack() }}>
    {signedOut}
    <Stack.Screen name="dashBoardStack" getComponent={() => WithSignIn} />
  </Stack.Navigator>
));

const WithSignIn = observer(() => {
  const { AuthStore } = useStores();
  const [first] = useState(AuthStore.firstRoute);
  return (
    <Stack.Navigator initialRouteName={first} screenOptions={{ ...options, gestureEnabled: canSwipeBack() }}>
      {signedIn}
      <Stack.Screen name="logout" getComponent={() => WithOutSignIn} />
    </Stack.Navigator>
  );
});

/** Shows one of the two stacks, as the session says. Signing in or out drops the history of the other. */
export const RootNavigator = observer(() => {
  const { AuthStore } = useStores();
  // A container of its own for each stack: it would carry over the routes that both have.
  return (
    <NavigationContainer
      key={String(AuthStore.isLogin)}
      ref={container}
      theme={theme}
      documentTitle={{ formatter: () => 'TAVU' }}
    >
      {AuthStore.isLogin ? <WithSignIn /> : <WithOutSignIn />}
    </NavigationContainer>
  );
});
