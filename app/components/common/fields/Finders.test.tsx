import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { observable } from 'mobx';
import type { ReactElement } from 'react';
import { StoreContext } from '../../../core/stores';
import type { RootStore } from '../../../RootStore';
import { handleRef, inApp, press, value } from '../forms/fieldTesting';
import { AddOwner } from './AddOwner';
import { FindEmployee } from './FindEmployee';
import { ReportingOfficer } from './ReportingOfficer';

/**
 * Current and last page are both 2, which leaves one more page to ask for. The search answers with
 * the same two employees whatever the query is.
 */
const Corehr = {
  isLoading: false,
  currentPageNo: 2,
  lastPageNo: 2,
  resetPaginationData: jest.fn(),
  employeeList: [],
  getEmpSearchList: jest.fn(
    async (_query?: string): Promise<object[] | undefined> => [
      { id: 1, employee_name: 'ASHA RAO', employee_id: 'E1' },
      { id: 2, employee_name: 'RAVI SEN', employee_id: 'E2' },
    ],
  ),
};
const withStores = (field: ReactElement) => (
  <StoreContext.Provider value={{ Corehr } as unknown as RootStore}>{inApp(field)}</StoreContext.Provider>
);
const draw = (field: ReactElement) => render(withStores(field));

const person = (name: string) => screen.getByRole('radio', { name });
const tap = (name: string) => fireEvent.press(person(name));
/**
 * Reads the values of all boxes with this label in the order drawn, so a test can compare a whole
 * column of lines at once.
 */
const boxes = (label: string) => screen.getAllByLabelText(label).map((box) => box.props.value);
const searchBox = () => screen.getByLabelText('Search employee by name or code');

// This forgets the recorded calls but keeps the implementations, so the search still answers in
// the next test.
beforeEach(() => jest.clearAllMocks());

describe('FindEmployee', () => {
  // The press starts a search whose answer is a promise; the async act waits for it, so the
  // employees are on the screen afterwards.
  const find = () => act(async () => press('Find Employee'));

  test('chooses one employee, and none again', async () => {
    const model = observable({ stand_in: undefined });
    draw(<FindEmployee id="stand_in" model={model} placeHolder="Find Employee" handleRef={handleRef} />);
    expect(value()).toBeNull();
    await find();
    // With nobody chosen there is nothing to confirm, so the button is absent.
    expect(screen.queryByRole('button', { name: 'Add' })).toBeNull();
    tap('ASHA RAO');
    // One is chosen already, so this tap changes nothing: ASHA RAO stays checked.
    tap('RAVI SEN');
    expect(person('ASHA RAO')).toBeChecked();
    expect(person('RAVI SEN')).not.toBeChecked();
    press('Add');
    expect(value()).toEqual(['E1']);
    expect(model.stand_in).toEqual([{ name: 'ASHA RAO', empCode: 'E1' }]);

    await find();
    // A tap on the chosen employee takes the mark away, but Cancel drops that change and the line
    // keeps its name.
    tap('ASHA RAO');
    press('Cancel');
    expect(boxes('Employee name')).toEqual(['ASHA RAO']);
    await find();
    tap('ASHA RAO');
    // The same tap followed by Update is kept: the model holds an empty list, while the value
    // handed out is null.
    press('Update');
    expect(value()).toBeNull();
    expect(model.stand_in).toEqual([]);
  });

  test('searches by name or by number once the text is finished, and pages to the end', async () => {
    draw(<FindEmployee id="stand_in" placeHolder="Find Employee" />);
    await find();
    const reachEnd = () => act(async () => fireEvent(person('ASHA RAO'), 'endReached'));
    await reachEnd();
    // Past the last page, 3 against 2, reaching the end must ask for nothing more.
    Corehr.currentPageNo = 3;
    await reachEnd();
    // The store is shared with the tests that follow, so the page number goes back before the
    // searches begin.
    Corehr.currentPageNo = 2;
    // The three texts stand for a name with characters that need escaping, a number with leading
    // zeros, and an emptied search box.
    for (const text of ['a&page=9', '0042', '']) {
      fireEvent.changeText(searchBox(), text);
      // Submitting also takes the cursor away, so both events arrive for one text. They must lead
      // to a single search.
      await act(async () => {
        fireEvent(searchBox(), 'submitEditing');
        fireEvent(searchBox(), 'blur');
      });
    }
    // The first two calls are the opening and the next page, both without a query. A name is
    // escaped, digits go out as employee_number with their zeros, and an empty text searches
    // without a query again.
    expect(Corehr.getEmpSearchList.mock.calls.map(([query]) => query)).toEqual([
      undefined,
      undefined,
      'employee_name=a%26page%3D9',
      'employee_number=0042',
      undefined,
    ]);
    // The opening and the three searches start from the first page; loading the next page must not
    // reset it.
    expect(Corehr.resetPaginationData).toHaveBeenCalledTimes(4);
  });

  test('searches when the typing has come to rest, and says when that failed', async () => {
    draw(<FindEmployee id="stand_in" placeHolder="Find Employee" />);
    await find();
    // Set after the sheet has opened, or the first search would use up the failed answer. Later
    // calls get the usual list again.
    Corehr.getEmpSearchList.mockResolvedValueOnce(undefined);
    fireEvent.changeText(searchBox(), 'ravi');
    // No submit or blur is sent here, so findByRole has to wait until the pause in typing starts
    // the search.
    expect(await screen.findByRole('button', { name: 'Try again' })).toBeTruthy();
    expect(Corehr.getEmpSearchList).toHaveBeenLastCalledWith('employee_name=ravi', true);
    await act(async () => press('Try again'));
    expect(screen.queryByRole('button', { name: 'Try again' })).toBeNull();
    expect(person('RAVI SEN')).toBeTruthy();
  });

  test('shows the employees of a stored request; all but the first can be removed', () => {
    const model = observable({
      stand_in: [
        { name: 'ASHA RAO', empCode: 'E1' },
        { name: 'RAVI SEN', empCode: 'E2' },
      ],
    });
    draw(<FindEmployee id="stand_in" model={model} placeHolder="Find Employee" handleRef={handleRef} />);
    expect(boxes('Employee code')).toEqual(['E1', 'E2']);
    // Two lines are drawn but only the second has this button, so it is RAVI SEN who goes.
    press('Remove');
    expect(value()).toEqual(['E1']);
    expect(model.stand_in).toHaveLength(1);
  });
});

test('ReportingOfficer marks one officer of the whole list, also when found by a search', () => {
  const officer = (id: number, employee_name: string, designation_name?: string) => ({
    id,
    employee_id: `E${id}`,
    employee_name,
    designation_name,
    isSelected: false,
  });
  const model = observable({ officer: [officer(1, 'ASHA RAO', 'Manager'), officer(2, 'RAVI SEN')] });
  draw(<ReportingOfficer id="officer" model={model} placeHolder="Find Officer" handleRef={handleRef} />);
  press('Find Officer');
  // An officer without a designation shows dashes in its place, before the code.
  expect(screen.getByText('--- E2')).toBeTruthy();
  tap('ASHA RAO');
  // The text runs from the code E2 into the name RAVI, in small letters, and still finds him.
  fireEvent.changeText(searchBox(), 'e2r');
  expect(screen.queryByRole('radio', { name: 'ASHA RAO' })).toBeNull();
  tap('RAVI SEN');
  // ASHA RAO is hidden by the search when RAVI SEN is tapped, and must lose her mark all the same.
  expect(model.officer.map(({ isSelected }) => isSelected)).toEqual([false, true]);
  press('Done');
  expect(boxes('Reporting Officer')).toEqual(['RAVI SEN']);
  // The choice is held by isSelected in the model's list; the handle gives null even with an
  // officer marked.
  expect(value()).toBeNull();
});

test('AddOwner takes one whole owner in place of all before', () => {
  const ADDRESS = 'Owner Address';
  const stored = observable(['A', 'B', 'C'].map((owner_name) => ({ owner_name, owner_address: 'Pune' })));
  const { rerender } = draw(<AddOwner id="owner" placeHolder="Add Owner" handleRef={handleRef} />);
  // Without a stored owner the field still hands out one entry, with both texts empty.
  expect(value()).toEqual([{ owner_name: '', owner_address: '' }]);
  rerender(
    withStores(<AddOwner id="owner" placeHolder="Add Owner" addedSelected={stored} handleRef={handleRef} />),
  );
  expect(boxes(ADDRESS)).toEqual(['Pune', 'Pune', 'Pune']);
  press('Remove');
  expect(value()).toHaveLength(2);

  fireEvent.press(screen.getAllByRole('button', { name: 'Add Owner' })[0] ?? searchBox());
  // The last two fields with this placeholder are taken as those of the dialog, name before
  // address.
  const [name, address] = screen.getAllByPlaceholderText('Enter details').slice(-2);
  if (!name || !address) throw new Error('The dialog lacks its fields');
  fireEvent.changeText(name, 'MEERA');
  // The address is still empty, so Update keeps the dialog open and asks for a value.
  press('Update');
  expect(screen.getByText('Please enter value.')).toBeTruthy();
  fireEvent.changeText(address, 'Agra');
  press('Update');
  // Two owners were left after the removal; the new one replaces both instead of joining them.
  expect(value()).toEqual([{ owner_name: 'MEERA', owner_address: 'Agra' }]);
});
