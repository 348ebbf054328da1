import type { RouteName } from './routeNames';

/** A screen's way to the other screens. */
export interface AppNavigation {
  /** Opens a route, or returns to it when it is already in the stack. */
  navigate(name: RouteName, params?: object): void;
  goBack(): void;
  /** Replaces the whole history by one route. */
  resetTo(name: RouteName, params?: object): void;
  /** Calls back each time the screen comes into view; returns the way to stop that. */
  onFocus(callback: () => void): () => void;
}

export interface ScreenProps<Params extends object = object> {
  navigation: AppNavigation;
  route: { name: RouteName; params: Partial<Params> };
}
