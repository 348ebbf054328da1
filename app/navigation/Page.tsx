import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { type ComponentType, Suspense, useMemo } from 'react';
import { Loader } from '../components/common/Loader';
import type { ScreenProps } from '../core/navigation';
import type { RouteName } from '../core/routeNames';
import { useStores } from '../core/stores';
import { ErrorBoundary } from './ErrorBoundary';
import { Navigator } from './Navigator';

interface Props {
  Screen: ComponentType<ScreenProps>;
  name: RouteName;
  navigation: NavigationProp<ParamListBase>;
  params?: object;
}

/** A screen in its stack. Its code is evaluated when it is first opened; an error stays inside it. */
export function Page({ Screen, name, navigation, params }: Props) {
  const navigator = useMemo(() => new Navigator(navigation), [navigation]);
  const { AuthStore } = useStores();
  const leave = () => navigator.resetTo(AuthStore.isLogin ? AuthStore.firstRoute : 'main');
  const route = useMemo(() => ({ name, params: params ?? {} }), [name, params]);
  return (
    <ErrorBoundary onLeave={leave}>
      <Suspense fallback={<Loader loading />}>
        <Screen navigation={navigator} route={route} />
      </Suspense>
    </ErrorBoundary>
  );
}
