/*
 * Tests the picker, alone and as drawn from a form descriptor, and the reason picker. The helpers
 * open the sheet, tap options by position and submit, after which the tests compare the box, the
 * form value and the model. Positions refer to the options visible at that moment, so a search
 * changes what an index means.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { observable } from 'mobx';
import { observer } from 'mobx-react-lite';
import type { ReactElement } from 'react';
import type { FieldOf, PickerOption } from '../forms/fields';
import { handleRef, inApp, press, value } from '../forms/fieldTesting';
import { FormPicker, Picker } from './Picker';
import { ReasonPicker } from './ReasonPicker';

/**
 * Two options share the label "Others" so that a choice must be told apart by value. Each call
 * builds new objects, which keeps marks from leaking between tests.
 */
const modes = (): PickerOption[] => [
  { label: 'Inherited', value: '1' },
  { label: 'Gift', value: '2' },
  { label: 'Others', value: '4', note: 'kept' },
  { label: 'Others', value: '5' },
];

const draw = (field: ReactElement) => render(inApp(field));
const box = () => screen.getByRole('combobox');
const open = () => fireEvent.press(box());
/**
 * An index without an option taps nothing, and the mistake then shows up in a later expectation.
 */
const tap = (index: number, role: 'radio' | 'checkbox' = 'radio') => {
  const option = screen.getAllByRole(role)[index];
  if (option) fireEvent.press(option);
};
/**
 * An option counts as chosen when show and selected are both set.
 */
const chosenValues = (options: PickerOption[] = []) =>
  options.filter((option) => option.show && option.selected).map((option) => option.value);

function pickerField(extra: Partial<FieldOf<'picker'>> = {}) {
  return observable<FieldOf<'picker'>>({
    type: 'picker',
    id: 'mode',
    name: 'Mode',
    placeHolder: 'Select',
    data: modes(),
    ...extra,
  });
}
/**
 * Spreading the descriptor inside an observer reads its properties there, so a store that changes
 * one of them causes a redraw.
 */
const InForm = observer(({ formData, onChange }: { formData: FieldOf<'picker'>[]; onChange?(): void }) => {
  const [descriptor] = formData;
  return descriptor ? <FormPicker {...descriptor} {...{ handleRef, onChange }} /> : null;
});

test('a choice after a search keeps all options, marks the one tapped of two namesakes, and is reported', () => {
  const model = observable<{ mode: PickerOption[] | '' }>({ mode: '' });
  const descriptor = pickerField({ model, search: true, searchText: 'Search Mode' });
  const onChange = jest.fn();
  draw(<InForm formData={[descriptor]} onChange={onChange} />);

  open();
  expect(screen.getByRole('heading', { name: 'Select Mode' })).toBeTruthy();
  // The search ignores case, and it leaves the two namesakes. Index 1 is therefore the option with
  // the value '5'.
  fireEvent.changeText(screen.getByLabelText('Search Mode'), 'OTHER');
  expect(screen.getAllByRole('radio')).toHaveLength(2);
  tap(1);
  // A tap marks the option in the sheet; the model stays as it was until Submit.
  expect(model.mode).toBe('');
  press('Submit');

  // All four options are written, not just the two that were found, and the namesake with the
  // value '4' keeps its note and gets no marks.
  expect(model.mode).toHaveLength(4);
  expect(model.mode).toContainEqual({ label: 'Others', value: '4', note: 'kept' });
  expect(chosenValues(model.mode || [])).toEqual(['5']);
  expect(value()).toBe('5');
  expect(box()).toHaveTextContent('Others');
  expect(screen.queryAllByRole('radio')).toEqual([]);
  // The arguments are the id, an undefined second one, the label and the value.
  expect(onChange.mock.calls).toEqual([['mode', undefined, 'Others', '5']]);
});

test('"Cancel" drops the marks, and "Submit" without a visible one keeps the sheet open', () => {
  draw(<Picker id="mode" name="Mode" placeHolder="Select" search data={modes()} handleRef={handleRef} />);
  open();
  // Nothing is marked yet, so the sheet stays open and the tap that follows finds its option. The
  // second Submit fails in the same way, because the search hides the marked one.
  press('Submit');
  tap(0);
  fireEvent.changeText(screen.getByLabelText('Search'), 'nowhere');
  press('Submit');
  fireEvent.changeText(screen.getByLabelText('Search'), '');
  press('Cancel');

  expect(box()).toHaveTextContent('Select');
  // Asking for the value of the empty field brings up the message checked next, and opening the
  // sheet removes it.
  expect(value()).toBeNull();
  expect(screen.getByText('Please enter value')).toBeTruthy();
  open();
  expect(screen.queryByText('Please enter value')).toBeNull();
  expect(screen.queryAllByRole('radio', { checked: true })).toEqual([]);
});

test('"All" is shown as marked and never is a value, also when it replaces a choice', () => {
  // "All" has show set but not selected, which is how the data says that nothing is filtered.
  const data = [
    { label: 'All', value: 0, show: true, selected: false },
    { label: 'Approved', value: 4 },
  ];
  draw(<Picker id="status" name="Status" placeHolder="All" filter data={data} handleRef={handleRef} />);
  open();
  expect(screen.getByRole('radio', { checked: true })).toHaveTextContent('All');
  tap(1);
  press('Submit');
  // A filter gives the whole option, where a form field gives the bare value.
  expect(value()).toMatchObject({ label: 'Approved', value: 4, show: true, selected: true });

  open();
  tap(0);
  press('Submit');
  // Going back to "All" gives undefined, not 0 and not the option.
  expect(value()).toBeUndefined();
  expect(box()).toHaveTextContent('All');
});

test('several choices are joined and given as a list', () => {
  const descriptor = pickerField({ multiSelect: true });
  draw(<InForm formData={[descriptor]} />);
  open();
  // The second tap on index 1 takes its mark off again, which leaves the values '1' and '5'.
  for (const index of [0, 1, 3, 1]) tap(index, 'checkbox');
  press('Submit');
  expect(box()).toHaveTextContent('Inherited,Others');
  expect(value()).toEqual(['1', '5']);
});

test('marks and options that a store sets later show, and a redraw keeps the choice', () => {
  const descriptor = pickerField({ data: [] });
  const { rerender } = draw(<InForm formData={[descriptor]} />);
  // The options arrive after the first draw, and the marks come in a second step on the option
  // already in the list. Both have to reach the box without a new render from outside.
  act(() => {
    descriptor.data = modes();
  });
  act(() => {
    Object.assign(descriptor.data[1] ?? {}, { show: true, selected: true });
  });
  expect(box()).toHaveTextContent('Gift');

  // Each redraw passes a new array with equal content. The first one mounts this picker in place
  // of the form's, and the second checks that the choice of "Inherited" survives the new array.
  const redraw = () => rerender(inApp(<Picker name="Mode" data={modes()} handleRef={handleRef} />));
  redraw();
  open();
  tap(0);
  press('Submit');
  redraw();
  expect(box()).toHaveTextContent('Inherited');
});

// The press is sent all the same, and no option may appear.
test('a locked field opens nothing', () => {
  draw(<Picker name="Mode" editable data={modes()} />);
  open();
  expect(box()).toBeDisabled();
  expect(screen.queryAllByRole('radio')).toEqual([]);
});

const reasons = () => [
  { label: 'Medical', value: 1 },
  { label: 'Others', value: 2 },
];
const choose = (index: number) => {
  open();
  tap(index);
  press('Submit');
};

// Goes from no reason to "Others" without a comment, then to "Medical", and back to "Others" with
// a comment.
test('a reason needs a comment only when it is "Others"', () => {
  const model = observable({ reason_id: '', comment: '' });
  draw(<ReasonPicker id="reason_id" model={model} name="Reason" data={reasons()} handleRef={handleRef} />);
  expect(value()).toBeUndefined();
  expect(screen.getByText('Please enter value')).toBeTruthy();

  choose(1);
  expect(value()).toBeUndefined();
  // This message ends in a full stop and belongs to the comment, while the one without it belongs
  // to the reason. The text has to match in full, so the two are not confused.
  expect(screen.getByText('Please enter value.')).toBeTruthy();
  choose(0);
  expect(screen.queryByText('Please enter value.')).toBeNull();
  // isNotrequire is true for "Medical", which needs no comment, and false for "Others".
  expect(value()).toEqual({ reason_id: 1, isNotrequire: true });

  choose(1);
  fireEvent.changeText(screen.getByLabelText('Comment'), 'Moving house');
  expect(value()).toEqual({ reason_id: 2, comment: 'Moving house', isNotrequire: false });
  expect(model.comment).toBe('Moving house');
  // The model holds the marked options under the reason's key, while the form value has just the
  // number 2.
  expect(model.reason_id).toMatchObject([{ selected: false }, { selected: true }]);
});
