/*
 * Checks three components that work on rows or on a bill: cards with a number and a tick box, a
 * table, and an expense form. The data are MobX observables handed in by each test, so the tests
 * can look at the same objects after typing and pressing. Answers of the fields are read through
 * the shared `handleRef`, with `value` and `ask`.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { observable } from 'mobx';
import { StoreContext } from '../../../core/stores';
import type { RootStore } from '../../../RootStore';
import type { AddFormRow } from '../forms/fields';
import { ask, handleRef, inApp, press, value } from '../forms/fieldTesting';
import { AddExpense } from './AddExpense';
import { AddViewFooter } from './AddViewFooter';
import { AddViewTable } from './AddViewTable';

// The row's `value` is blank, so the box starts from `initialValue`, 900. `memberId` comes after
// the number and is not drawn, yet it stays in the answer.
test('a card ends after its number, which is typed into the row, and its box ticks the row', () => {
  const onChangeValue = jest.fn();
  const income = { name: 'Income', type: 'input', value: '', initialValue: '900' };
  const rows: AddFormRow[] = observable([
    { Name: 'ASHA', income, isChecked: true, memberId: 77, onChangeValue },
  ]);
  render(
    <StoreContext.Provider value={{} as RootStore}>
      <AddViewFooter id="family" data={rows} checkBox handleRef={handleRef} />
    </StoreContext.Provider>,
  );
  expect(screen.queryByText('77')).toBeNull();
  expect(screen.getByLabelText('Income').props.value).toBe('900');
  fireEvent.changeText(screen.getByLabelText('Income'), '1200');
  expect(value()).toMatchObject([{ Name: 'ASHA', income: { value: '1200' }, memberId: 77 }]);

  // The row starts ticked, so three presses give false, true, false. `check.value` carries the
  // opposite of the new mark, which is the state before the press.
  const tick = () => screen.getByRole('checkbox', { name: 'ASHA' });
  for (const isTicked of [false, true, false]) {
    fireEvent.press(tick());
    expect(rows[0]).toMatchObject({ isChecked: isTicked, check: { name: 'check', value: !isTicked } });
  }
  expect(tick()).not.toBeChecked();
  // Three calls for three presses: typing the income has not added one.
  expect(onChangeValue).toHaveBeenCalledTimes(3);
});

// ASHA is ticked and ROHAN is not, so just one of the two blank incomes is reported as lacking.
test('a list says which of the ticked rows lacks its number, and that none is ticked', () => {
  const row = (name: string) => ({ Name: name, income: { name: 'Income', type: 'input', value: '' } });
  const rows = observable([
    { ...row('ASHA'), isChecked: true },
    { ...row('ROHAN'), isChecked: false },
  ]);
  render(
    <StoreContext.Provider value={{} as RootStore}>
      <AddViewFooter id="family" data={rows} checkBox require handleRef={handleRef} />
    </StoreContext.Provider>,
  );
  // The `void` keeps the answer from being returned to `act`, which expects nothing or a promise.
  // `act` makes sure that the error is drawn before the next line looks for it.
  act(() => void value());
  expect(screen.getAllByText('Please enter Income')).toHaveLength(1);
  const type = (position: number, income: string) =>
    fireEvent.changeText(screen.getAllByLabelText('Income')[position] as never, income);
  const isRefused = () => ask((field) => field.isRefused?.());
  // A minus in the unticked row does not refuse the form, but the same text in the ticked row
  // does. The message itself stands under both boxes, hence the two matches below.
  type(1, '-900');
  expect(isRefused()).toBe(false);
  type(0, '-900');
  expect(isRefused()).toBe(true);
  expect(screen.getAllByText('Please enter a number without a minus')).toHaveLength(2);
  type(0, '900');
  expect(isRefused()).toBe(false);
  // Unticking ASHA leaves no row ticked, so the message about the income gives way to the one
  // about the list.
  fireEvent.press(screen.getByRole('checkbox', { name: 'ASHA' }));
  expect(screen.queryByText('Please enter Income')).toBeNull();
  expect(screen.getByText('Please enter value')).toBeTruthy();
});

// `id` and `payCode` are in the rows too, but the pay code must not show up as a cell. The tick is
// found by the text in the `Allowance` column and changes `SELECT` in that row alone.
test('a table has the columns of its first row and ticks its rows', () => {
  const row = (Allowance: string) => ({ SELECT: false, Allowance, '%': 10, id: 4, payCode: 'P1' });
  const rows = observable([row('Books'), row('Meals')]);
  render(<AddViewTable id="allowances" data={rows} />);
  expect(screen.queryByText('P1')).toBeNull();
  fireEvent.press(screen.getByRole('checkbox', { name: 'Meals' }));
  expect(rows).toEqual([row('Books'), { ...row('Meals'), SELECT: true }]);
});

describe('AddExpense', () => {
  test('marks what it lacks, keeps its amount in the model, and tells when its button is pressed', () => {
    const model = observable({ bill0: {} });
    const onPress = jest.fn();
    render(
      inApp(
        <AddExpense id="bill0" editable placeHolder="Delete" model={model} {...{ onPress, handleRef }} />,
      ),
    );
    // Asking for the value of an empty bill is what brings out the two messages.
    value();
    expect(screen.getAllByText('Please enter value.')).toHaveLength(2);
    fireEvent.changeText(screen.getByLabelText('Amount'), '12');
    expect(model.bill0).toMatchObject({ bill_amount_in: '12' });
    press('Delete');
    expect(onPress).toHaveBeenCalledTimes(1);
  });

  // The columns are `editable`, the mode, whether the box can be typed in, and whether the button
  // is there. In edit mode the button stays even when the boxes are closed. In view mode both are
  // off, although `editable` is true.
  test.each([
    [true, 'edit', true, true],
    [false, 'edit', false, true],
    [true, 'view', false, false],
  ])('with editable %s in the mode %s', (editable, mode, isOpen, hasButton) => {
    render(
      inApp(
        <AddExpense
          id="bill0"
          editable={editable}
          mode={mode}
          placeHolder="Add more"
          model={observable({ bill0: { newspaper_name_in: 'The Daily', bill_amount_in: '120' } })}
        />,
      ),
    );
    expect(screen.getByLabelText('Newspaper').props).toMatchObject({ value: 'The Daily', editable: isOpen });
    expect(!!screen.queryByRole('button', { name: 'Add more' })).toBe(hasButton);
  });
});
