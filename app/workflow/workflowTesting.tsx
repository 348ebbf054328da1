import { act, render } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { inApp } from '../components/common/forms/fieldTesting';
import type { AppNavigation } from '../core/navigation';
import { StoreContext } from '../core/stores';
import { RootStore } from '../RootStore';
import { NetworkOps } from '../services/NetworkOps';
import { ownRow } from './requests/rows';

export const stores = new RootStore();

export const navigation = {
  navigate: jest.fn(),
  goBack: jest.fn(),
  resetTo: jest.fn(),
  onFocus: () => () => {},
} satisfies AppNavigation;

/** The list's row of one of the employee's own requests, from which its form is opened. */
export const ownRequest = (id: number) => ownRow('')({ job_id: id });

/** Holds back the answer to the next question of a test that has replaced `get`. The function returned lets it come. */
export function delayAnswer() {
  let arrive = (_answer: object) => {};
  const late = new Promise((resolve) => {
    arrive = resolve;
  });
  jest.mocked(NetworkOps.get).mockReturnValueOnce(late);
  return async (answer: object) => {
    arrive(answer);
    await new Promise(setImmediate);
  };
}

/** Draws a part of the app with its stores, and waits until it has loaded what it asks for at once. */
export async function draw(content: ReactElement): Promise<void> {
  render(<StoreContext.Provider value={stores}>{inApp(content)}</StoreContext.Provider>);
  await act(async () => {});
}
