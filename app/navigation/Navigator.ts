import { CommonActions, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import type { AppNavigation } from '../core/navigation';
import type { RouteName } from '../core/routeNames';

/**
 * What screens get in place of the library's own navigation object. Only the screen in view leads on: whoever
 * has left one before its work ended stays where he is, and a second tap during the change of screens is lost.
 */
export class Navigator implements AppNavigation {
  private readonly stack: NavigationProp<ParamListBase>;

  constructor(stack: NavigationProp<ParamListBase>) {
    this.stack = stack;
  }

  navigate = (name: RouteName, params?: object) => {
    if (this.stack.isFocused()) this.stack.dispatch(CommonActions.navigate(name, params, { pop: true }));
  };

  goBack = () => {
    if (this.stack.isFocused() && this.stack.canGoBack()) this.stack.goBack();
  };

  /** A route of the other stack is left to that stack, which opens with a route of its own choice. */
  resetTo = (name: RouteName, params?: object) => {
    if (!this.stack.getState().routeNames.includes(name)) return;
    this.stack.reset({ index: 0, routes: [{ name, params }] });
  };

  onFocus = (callback: () => void) => {
    let isCalled = false;
    const stop = this.stack.addListener('focus', () => {
      isCalled = true;
      callback();
    });
    // A screen whose code had to be loaded first misses the event of its first showing.
    const timer = setTimeout(() => {
      if (!isCalled && this.stack.isFocused()) callback();
    });
    return () => {
      clearTimeout(timer);
      stop();
    };
  };
}
