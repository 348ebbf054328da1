/*
 * Runs the circulars screen against a real RootStore, with only the network call and the opening
 * of a document replaced. One pass goes from a failed load through a retry and several searches to
 * a document.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { inApp } from '../../components/common/forms/fieldTesting';
import type { AppNavigation } from '../../core/navigation';
import { StoreContext } from '../../core/stores';
import { RootStore } from '../../RootStore';
import { NetworkOps } from '../../services/NetworkOps';
import { CircularsScreen } from './CircularsScreen';

// Timers stand still unless a test moves them, so the counts below need no delay to pass after
// typing.
jest.useFakeTimers();

test('circulars that could not be had are asked for again; the search looks through all circulars at each change, and a card opens its document', async () => {
  const stores = new RootStore();
  const getDocument = jest.spyOn(stores.GlobalStore, 'getDocument').mockResolvedValue();
  const circular = (no: string, title: string) => ({
    circular_uniq_id: no,
    circular_no: no,
    circular_title: title,
    document_path: `files/${no}.pdf`,
  });
  const list = [circular('HR/1', 'Leave Rules'), circular('HR/2', 'Leave Forms')];
  // The first request fails and each later one succeeds, so the list can only come from the retry.
  jest
    .spyOn(NetworkOps, 'get')
    .mockResolvedValueOnce({ status: 500 })
    .mockResolvedValue({ status: 200, data: { list } });
  const navigation = { goBack: jest.fn() } as unknown as AppNavigation;
  render(
    <StoreContext.Provider value={stores}>
      {inApp(
        <CircularsScreen
          navigation={navigation}
          route={{ name: 'circular', params: { processIds: ['82'] } }}
        />,
      )}
    </StoreContext.Provider>,
  );
  fireEvent.press(await screen.findByText('Try again'));
  await screen.findByText('Circular No: HR/1');

  const search = (text: string) => fireEvent.changeText(screen.getByLabelText('Circular No / Title'), text);
  // Each card shows its number once, so counting these texts counts the cards.
  const shown = () => screen.queryAllByText(/Circular No: /).length;
  // "leave" after "leave r" goes from one card back to two, which fails if a search narrows the
  // previous result. "x" occurs in no title or number and still leaves both, so a single letter
  // does not filter. "/2" finds HR/2 by its number.
  const counts = ['leave r', 'leave', 'nothing', 'x', '/2'].map((text) => {
    search(text);
    return shown();
  });
  expect(counts).toEqual([1, 2, 0, 2, 1]);

  fireEvent.press(screen.getByText('Circular No: HR/2'));
  fireEvent.press(screen.getByText('View Document'));
  expect(getDocument).toHaveBeenCalledWith('files/HR/2.pdf', '');
});
