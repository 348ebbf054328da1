import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { observable } from 'mobx';
import type { RootStore } from '../../../core/RootStore';
import { StoreContext } from '../../../core/stores';
import { pickDocument } from '../../../platform/files';
import { showToast } from '../../../platform/toast';
import { Form, type FormProps } from './Form';
import type { AddFormRow, FieldOf } from './fields';
import { ask, button, handleRef, inApp, inBox, open, press, value } from './fieldTesting';
import type { FormHandle } from './formHandle';

jest.mock('../../../platform/files');
jest.mock('../../../platform/toast');

const uploadDocumentData = jest.fn();
const stores = { GlobalStore: { uploadDocumentData } } as unknown as RootStore;

const details = (): FieldOf<'addForm'> => ({
  type: 'addForm',
  id: 'journeys',
  title: 'Journeys *',
  form: [
    { type: 'input', id: 'place', name: 'Place *', headerName: 'Place', require: true },
    {
      type: 'picker',
      id: 'mode',
      name: 'Mode',
      require: true,
      data: [
        { label: 'Train', value: 3 },
        { label: 'Bus', value: 4 },
      ],
    },
    { type: 'attachment', id: 'proof', headerName: 'Proof', processingId: '167', ErrorNotRequired: true },
  ],
});

function draw(overrides: Partial<FieldOf<'addForm'>> = {}, events: Partial<FormProps> = {}) {
  const field = observable<FieldOf<'addForm'>>({ ...details(), ...overrides });
  const keep = ({ fields }: FormHandle) => {
    if (fields.input_journeys) handleRef(fields.input_journeys);
  };
  render(
    <StoreContext.Provider value={stores}>
      {inApp(<Form formData={[field]} handleRef={keep} {...events} />)}
    </StoreContext.Provider>,
  );
  return field;
}

const fill = (place = 'Pune') => {
  press('+ Add');
  fireEvent.changeText(screen.getByLabelText('Place'), place);
  open('Mode');
  fireEvent.press(screen.getByRole('radio', { name: 'Train' }));
  press('Submit');
};
const settle = () => act(() => new Promise((resolve) => setTimeout(resolve, 10)));
const add = async () => {
  act(() => {
    const press = button('Add');
    fireEvent.press(press);
    fireEvent.press(press);
  });
  await settle();
};
const pick = async () => {
  jest
    .mocked(pickDocument)
    .mockResolvedValue({ uri: 'file:///a.pdf', name: 'a.pdf', type: 'application/pdf' });
  await act(async () => press('Upload Document'));
};
const dialog = () => screen.queryByRole('button', { name: 'Close' });

beforeEach(() => jest.clearAllMocks());

test('a row is added once, and the next one starts empty', async () => {
  const model = observable({});
  draw({ model });
  fill();
  await add();
  expect(dialog()).toBeNull();
  expect(value()).toEqual([
    expect.objectContaining({ place: 'Pune', mode: '3', id: '0', is_active_in: '1', label: 'Train' }),
  ]);
  expect(model).toEqual({ journeys: value() });

  press('+ Add');
  expect(screen.getByLabelText('Place').props.value).toBe('');
  expect(inBox('Mode').queryByText('Train')).toBeNull();
});

test('nothing is uploaded for a row that lacks a required field', async () => {
  draw();
  press('+ Add');
  await pick();
  await add();
  expect(uploadDocumentData).not.toHaveBeenCalled();
  expect(screen.getByText('Please enter value.')).toBeTruthy();
  expect(screen.getByText('Please enter value')).toBeTruthy();
  expect(value()).toEqual([]);
});

test('a refused upload keeps the dialog with all it holds; an accepted one ends the row', async () => {
  draw();
  fill();
  await pick();
  uploadDocumentData.mockResolvedValueOnce({ success: false });
  await add();
  expect(showToast).toHaveBeenCalledWith('Something went wrong', 'error');
  expect(screen.getByLabelText('Place').props.value).toBe('Pune');
  expect(screen.getByText('a.pdf')).toBeTruthy();

  uploadDocumentData.mockResolvedValueOnce({
    success: true,
    response: [{ base_path: 'x/1.pdf', filename: '1.pdf', original_filename: 'a.pdf' }],
  });
  await add();
  expect(uploadDocumentData).toHaveBeenCalledTimes(2);
  expect(value()).toEqual([
    expect.objectContaining({ proof: 'x/1.pdf', path: 'x/1.pdf', fileName: '1.pdf' }),
  ]);
  expect(dialog()).toBeNull();
});

test('a dialog closed during the upload adds nothing', async () => {
  let answer: (result: object) => void = () => undefined;
  uploadDocumentData.mockReturnValue(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  draw();
  fill();
  await pick();
  await add();
  press('Cancel');
  answer({ success: true, response: [{ base_path: 'x/1.pdf', filename: '1.pdf' }] });
  await settle();
  expect(value()).toEqual([]);
});

test('the host hears of complete rows only, and may refuse them after looking something up', async () => {
  const onAddPressValue = jest.fn(async () => {
    await Promise.resolve();
    field.disableAddData = true;
  });
  const field = draw({}, { onAddPressValue });
  press('+ Add');
  await add();
  expect(onAddPressValue).not.toHaveBeenCalled();
  press('Cancel');
  fill();
  await add();
  expect(dialog()).toBeNull();
  expect(onAddPressValue.mock.calls).toEqual([[{ place: 'Pune', mode: 3 }]]);
  expect(value()).toEqual([]);
});

test('the rows are the very list of the host, which a deletion shortens', async () => {
  const DeletedValue = jest.fn();
  const rows: AddFormRow[] = observable([{ place: 'Pune' }, { place: 'Agra' }, { place: 'Goa' }]);
  draw({ initialValue: rows }, { DeletedValue });
  fireEvent.press(screen.getAllByRole('button', { name: 'Delete row' })[1] ?? button('none'));
  expect(rows).toEqual([{ place: 'Pune' }, { place: 'Goa' }]);
  expect(DeletedValue).toHaveBeenCalledWith([{ place: 'Agra' }]);
  expect(screen.getAllByRole('button', { name: 'Delete row' })).toHaveLength(2);
});

test('a host that takes over "Add" reads the open form, and no row is added', async () => {
  const onAddPress = jest.fn(() =>
    expect(ask((field) => field.getFormData?.())).toEqual({ place: 'Pune', mode: 3 }),
  );
  draw({ onAddPress });
  fill();
  await add();
  expect(onAddPress).toHaveBeenCalledTimes(1);
  expect(dialog()).toBeNull();
  expect(value()).toEqual([]);
});

test('a locked editor shows its rows and nothing to press', () => {
  draw({ editable: true, initialValue: observable([{ place: 'Pune' }]) });
  expect(screen.getByText('Pune')).toBeTruthy();
  expect(screen.queryByRole('button')).toBeNull();
});
