/*
 * Follows one withdrawal from an empty remark through a refusal to success. A fake store gives the
 * two answers in turn, and `steps` records the reload and the navigation in one list, so that
 * their order can be checked.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { observable } from 'mobx';
import type { AppNavigation } from '../../../core/navigation';
import { StoreContext } from '../../../core/stores';
import { showToast } from '../../../platform/toast';
import type { RootStore } from '../../../RootStore';
import { WithDraw } from './WithDraw';

jest.mock('../../../platform/toast');

const steps: string[] = [];
const navigation: AppNavigation = {
  navigate: (name) => steps.push(`to ${name}`),
  goBack: () => steps.push('back'),
  resetTo: jest.fn(),
  onFocus: () => jest.fn(),
};

test('sends the remark once, shows a refusal under the field, and goes on when it is accepted', async () => {
  const answers = [{ status: false, message: 'Too late' }, { status: true }];
  const state = observable({ isShowLoading: false });
  // Raises the loading flag for the time of the request, as the second press in `confirm` arrives
  // while the first is still under way.
  const onSubmit = jest.fn(async () => {
    state.isShowLoading = true;
    await Promise.resolve();
    state.isShowLoading = false;
    return answers.shift();
  });
  const GlobalStore = {
    onSubmit,
    // A getter, so that each read goes to the observable and a component that watches it is
    // redrawn.
    get isShowLoading() {
      return state.isShowLoading;
    },
  };
  render(
    <StoreContext.Provider value={{ GlobalStore } as unknown as RootStore}>
      <WithDraw
        url="/leaves/7/withdraw"
        navigation={navigation}
        navigate="leave"
        afterNavigate={() => steps.push('reload')}
      />
    </StoreContext.Provider>,
  );
  // Presses twice in a row, so each call also checks that a double tap sends one request.
  const confirm = () =>
    act(async () => {
      const button = screen.getByRole('button', { name: 'Withdraw' });
      fireEvent.press(button);
      fireEvent.press(button);
    });

  await confirm();
  expect(screen.getByText('Please enter the value')).toBeTruthy();
  expect(onSubmit).not.toHaveBeenCalled();

  // A single blank counts as a remark and is sent untrimmed.
  fireEvent.changeText(screen.getByLabelText('Withdrawal Remark'), ' ');
  await confirm();
  expect(screen.getByText('Too late')).toBeTruthy();
  expect(steps).toEqual([]);
  await confirm();
  // Two requests for four presses: the refused one and the accepted one, both with the same
  // remark.
  expect(onSubmit.mock.calls).toEqual(Array(2).fill(['/leaves/7/withdraw', { remarks: ' ' }]));
  // The host's reload comes before the move to the other screen.
  expect(steps).toEqual(['reload', 'to leave']);
  expect(showToast).toHaveBeenCalledWith('Request has been withdrawn successfully.', 'success');
});
