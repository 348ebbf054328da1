/*
 * Checks how the directory searches, pages and recovers from failed loads. NetworkOps.get is
 * mocked, and the tests read the path of its last call to see which page and text were asked for.
 * Fake timers stand in for the pause after typing, so a search becomes visible after rest has
 * moved the clock.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { FlatList } from 'react-native';
import { NetworkOps } from '../../../services/NetworkOps';
import { draw, navigation } from '../../../workflow/workflowTesting';
import { DirectoryScreen } from './DirectoryScreen';

const get = jest.spyOn(NetworkOps, 'get');
/**
 * One name serves as id, code and name, which keeps the rows distinct as long as the names differ.
 */
const person = (name: string) => ({ id: name, employee_id: name, employee_name: name });
const page = (last_page: number, ...names: string[]) => ({
  status: 200,
  data: { last_page, data: names.map(person) },
});
/** What the last call asked for, after the page. */
const asked = () => get.mock.lastCall?.[0].replace(/.*\?page=(\d+)&rowPerPage=30/, '$1');
const box = () => screen.getByLabelText('Search by employee name or code');
/**
 * The async form also lets promises settle between timers, so the answer to a search is drawn by
 * the time this resolves.
 */
const rest = () => act(() => jest.advanceTimersByTimeAsync(500));

// mockReset drops the recorded calls as well as the answers, which the exact count of calls in the
// first test relies on.
beforeEach(() => {
  jest.useFakeTimers();
  get.mockReset();
});
afterEach(() => jest.useRealTimers());

const open = () =>
  draw(<DirectoryScreen navigation={navigation} route={{ name: 'directory', params: {} }} />);

test('a text is searched once when the typing rests: digits as a number, one character not at all', async () => {
  get.mockResolvedValue(page(1, 'ASHA'));
  await open();
  expect(asked()).toBe('1');
  // Pairs a typed text with the query expected afterwards. A single character leaves the last
  // query standing: 'a' keeps the opening one, and '1' keeps that of 100101a. An empty text goes
  // back to the whole list.
  const searches: [string, string | undefined][] = [
    ['a', '1'],
    ['as & co', '1&employee_name=as%20%26%20co'],
    [' 100101 ', '1&employee_number=100101'],
    ['100101a', '1&employee_name=100101a'],
    ['1', '1&employee_name=100101a'],
    ['', '1'],
  ];
  for (const [text, query] of searches) {
    // Two changes come before one rest, so a search at each key would raise the count checked
    // below.
    fireEvent.changeText(box(), `${text}x`);
    fireEvent.changeText(box(), text);
    await rest();
    expect(asked()).toBe(query);
  }
  // The opening load and four searches; 'a' and '1' add none.
  expect(get).toHaveBeenCalledTimes(5);
});

test('what could not be had is asked for again, and is not nobody', async () => {
  get.mockResolvedValue({ status: 500 });
  await open();
  expect(screen.queryByText('No Employee Data Found')).toBeNull();
  get.mockResolvedValue(page(2, 'ASHA'));
  fireEvent.press(screen.getByText('Try again'));
  await rest();

  // The first page announced two pages, so reaching the end asks for the second. Its failure must
  // keep ASHA on screen, and the retry must ask for page 2 again, not for page 1.
  get.mockResolvedValue({ status: 500 });
  fireEvent(screen.UNSAFE_getByType(FlatList), 'endReached');
  await rest();
  expect(screen.getByText('ASHA')).toBeTruthy();
  get.mockResolvedValue(page(2, 'NEHA'));
  fireEvent.press(screen.getByText('Try again'));
  await rest();
  expect(asked()).toBe('2');
  expect(screen.getByText('NEHA')).toBeTruthy();
});
