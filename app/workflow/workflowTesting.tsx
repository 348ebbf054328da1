import { act, render } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { inApp } from '../components/common/forms/fieldTesting';
import type { AppNavigation } from '../core/navigation';
import { StoreContext } from '../core/stores';
import { RootStore } from '../RootStore';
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

/** Draws a part of the app with its stores, and waits until it has loaded what it asks for at once. */
export async function draw(content: ReactElement): Promise<void> {
  render(<StoreContext.Provider value={stores}>{inApp(content)}</StoreContext.Provider>);
  await act(async () => {});
}
