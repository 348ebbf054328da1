import { act, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { inApp } from '../../components/common/forms/fieldTesting';
import type { AppNavigation, ScreenProps } from '../../core/navigation';
import type { RouteName } from '../../core/routeNames';
import { StoreContext } from '../../core/stores';
import { RootStore } from '../../RootStore';
import { NetworkOps } from '../../services/NetworkOps';

export const navigation: jest.Mocked<AppNavigation> = {
  navigate: jest.fn(),
  goBack: jest.fn(),
  resetTo: jest.fn(),
  onFocus: jest.fn((_callback) => () => undefined),
};

/** Answers each GET by the last part of its path; what has no answer here fails. Returns the paths asked for. */
export function answerGets(answers: Record<string, unknown>): string[] {
  const asked: string[] = [];
  jest.spyOn(NetworkOps, 'get').mockImplementation(async (path) => {
    const name = path.split('?')[0]?.split('/').pop() ?? '';
    asked.push(name);
    return name in answers ? { status: 200, data: await answers[name] } : { status: 500 };
  });
  return asked;
}

/** Draws a screen for an employee in service, and returns the session store behind it. */
export function showScreen(Screen: ComponentType<ScreenProps>, name: RouteName, session: object = {}) {
  const stores = new RootStore();
  Object.assign(stores.AuthStore, session);
  render(
    <StoreContext.Provider value={stores}>
      {inApp(<Screen navigation={navigation} route={{ name, params: {} }} />)}
    </StoreContext.Provider>,
  );
  return stores.AuthStore;
}

export const isBusy = () => screen.queryByLabelText('Loading') !== null;

/** Lets the calls under way end and the screen follow. Needs fake timers. */
export const settle = () => act(() => jest.advanceTimersByTimeAsync(100));
