import { observable, runInAction } from 'mobx';
import { BackHandler } from 'react-native';
import { isIOS } from './device';

/** How many keep people on the screen at present. */
const holds = observable.box(0);

/** Whether a swipe from the edge leads back, which iOS has in place of a back button. */
export const canSwipeBack = () => isIOS && holds.get() === 0;

/** Makes the phone's way back, a button or a swipe, do nothing until the function returned is called. */
export function holdBackButton(): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => true);
  runInAction(() => holds.set(holds.get() + 1));
  return () => {
    subscription.remove();
    runInAction(() => holds.set(holds.get() - 1));
  };
}
