import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { Navigator } from './Navigator';

test('a screen that was left no longer leads anywhere', () => {
  let isFocused = true;
  const stack = { isFocused: () => isFocused, canGoBack: () => true, dispatch: jest.fn(), goBack: jest.fn() };
  const navigator = new Navigator(stack as unknown as NavigationProp<ParamListBase>);
  for (let visits = 0; visits < 2; visits += 1) {
    navigator.navigate('leave');
    navigator.goBack();
    isFocused = false;
  }
  expect(stack.dispatch).toHaveBeenCalledTimes(1);
  expect(stack.goBack).toHaveBeenCalledTimes(1);
});
