import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { type ComponentType, useEffect, useMemo, useState } from 'react';
import { Loader } from '../components/common/frames/Loader';
import type { ScreenProps } from '../core/navigation';
import type { RouteName } from '../core/routeNames';
import { useStores } from '../core/stores';
import { ErrorBoundary } from './ErrorBoundary';
import { Navigator } from './Navigator';
import type { LoadScreen } from './screens';

interface Props {
  load: LoadScreen;
  name: RouteName;
  navigation: NavigationProp<ParamListBase>;
  params?: object;
}

/** A screen in its stack. Its code is evaluated when it is first opened; an error stays inside it. */
export function Page({ load, name, navigation, params }: Props) {
  const navigator = useMemo(() => new Navigator(navigation), [navigation]);
  const { AuthStore } = useStores();
  const leave = () => navigator.resetTo(AuthStore.isLogin ? AuthStore.firstRoute : 'main');
  const route = useMemo(() => ({ name, params: params ?? {} }), [name, params]);
  return (
    <ErrorBoundary onLeave={leave}>
      <LoadedScreen load={load} navigation={navigator} route={route} />
    </ErrorBoundary>
  );
}

const loaded = new Map<LoadScreen, ComponentType<ScreenProps>>();

/** React's own `lazy` would hold back each screen for 300 ms once it has shown that it is loading. */
function LoadedScreen({ load, ...screen }: ScreenProps & { load: LoadScreen }) {
  const [Screen, setScreen] = useState(() => loaded.get(load) ?? load());
  useEffect(() => {
    if (!(Screen instanceof Promise)) return;
    Screen.then(
      (component) => {
        loaded.set(load, component);
        setScreen(() => component);
      },
      (failure) =>
        setScreen(() => {
          throw failure;
        }),
    );
  }, [Screen]);
  return Screen instanceof Promise ? <Loader loading /> : <Screen {...screen} />;
}
