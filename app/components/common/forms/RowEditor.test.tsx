/*
 * Drives a row editor through a real form, pressing and typing as a user would, and checks what
 * ends up in the list. `draw` renders a form with one such field and stores the field's handle,
 * which `value` then asks for the rows. `fill`, `pick` and `add` are the steps in the dialog, and
 * a test leaves one out to see what stops a row. Picking, uploading and toasts are mocked, so each
 * outcome is set by the test. `draw` has to come first, since the other helpers work on what it
 * rendered.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { observable } from 'mobx';
import { createRef } from 'react';
import { Keyboard, Modal } from 'react-native';
import { StoreContext } from '../../../core/stores';
import { pickDocument } from '../../../platform/files';
import { showToast } from '../../../platform/toast';
import type { RootStore } from '../../../RootStore';
import { Form, type FormProps } from './Form';
import type { FieldList, FieldOf } from './fields';
import { button, handleRef, inApp, inBox, open, press, value } from './fieldTesting';
import type { FormHandle } from './formHandle';

// Jest hoists these calls above the imports, so the form and its helpers get the mocked modules
// too.
jest.mock('../../../platform/files');
jest.mock('../../../platform/toast');

const uploadDocumentData = jest.fn();
const stores = { GlobalStore: { uploadDocumentData } } as unknown as RootStore;

/**
 * Built anew for each `draw`, so no test sees a field that another has changed. Place and Mode are
 * required, while Proof may stay empty.
 */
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
  const form = createRef<FormHandle>();
  render(
    <StoreContext.Provider value={stores}>
      {inApp(<Form formData={[field]} handleRef={form} {...events} />)}
    </StoreContext.Provider>,
  );
  // The form keeps its field handles under `input_` and the id, here `input_journeys`. `value()`
  // reads the handle from this shared ref.
  handleRef.current = form.current?.fields.input_journeys ?? null;
  return field;
}

/**
 * Leaves a complete row in the open dialog: Place is typed and Mode is Train, whose value is 3.
 * The last press, Submit, confirms the picker and not the row, which needs `add`.
 */
const fill = (place = 'Pune') => {
  press('+ Add');
  fireEvent.changeText(screen.getByLabelText('Place'), place);
  open('Mode');
  fireEvent.press(screen.getByRole('radio', { name: 'Train' }));
  press('Submit');
};
/**
 * A real wait of 10 ms within act, long enough for the mocked answers to pass through their chain
 * of awaits and for the state they change to be drawn.
 */
const settle = () => act(() => new Promise((resolve) => setTimeout(resolve, 10)));
const add = async () => {
  act(() => {
    // The button is looked up once and pressed twice within one act, so nothing is redrawn between
    // the presses. Every test that uses `add` thereby also tries a hurried double tap.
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
/**
 * The dialog counts as open while its Close button is there. The query answers null instead of
 * throwing, so it serves both expectations.
 */
const dialog = () => screen.queryByRole('button', { name: 'Close' });

// Forgets the recorded calls, so that counts start at zero in each test. Clearing alone keeps the
// answers that a mock was given.
beforeEach(() => jest.clearAllMocks());

test('a row is added once, and the next one starts empty', async () => {
  const model = observable({});
  draw({ model });
  fill();
  await add();
  expect(dialog()).toBeNull();
  // Matches loosely, as an entry may hold more keys than those named here.
  expect(value()).toMatchObject([{ place: { value: 'Pune' }, mode: { value: 3, label: 'Train' } }]);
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
  // The picked file alone does not get the row through: the check of required fields comes before
  // any upload.
  expect(uploadDocumentData).not.toHaveBeenCalled();
  expect(screen.getByText('Please enter value.')).toBeTruthy();
  // Both messages come from the dialog. The editor's own line has the same words as this one, but
  // the editor is not required here and so shows none.
  expect(screen.getByText('Please enter value')).toBeTruthy();
  expect(value()).toEqual([]);
});

test('a refused upload keeps the dialog with all it holds; an accepted one ends the row', async () => {
  draw();
  fill();
  await pick();
  // The answer has no `response` and no `message`, so the editor falls back on its general failure
  // text.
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
  // One call for each attempt; the second tap within `add` caused none.
  expect(uploadDocumentData).toHaveBeenCalledTimes(2);
  expect(value()).toMatchObject([{ proof: { value: 'x/1.pdf', path: 'x/1.pdf', fileName: '1.pdf' } }]);
  expect(dialog()).toBeNull();
});

/** Lets the next upload wait until the test answers it. */
function holdUpload() {
  // A promise runs its executor at once, so the real resolver has replaced this empty function
  // before `holdUpload` returns.
  let answer: (result: object) => void = () => undefined;
  uploadDocumentData.mockReturnValue(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  // Reads `answer` only when called, and so gets the resolver that was stored above.
  return () => answer({ success: true, response: [{ base_path: 'x/1.pdf', filename: '1.pdf' }] });
}

test('the back button does not close a dialog whose row is on its way', async () => {
  const answer = holdUpload();
  draw();
  fill();
  await pick();
  await add();
  // React Native calls `onRequestClose` for Android's back button, so calling it directly stands
  // for that press.
  const goBack = () => act(() => screen.UNSAFE_getByType(Modal).props.onRequestClose());
  goBack();
  expect(dialog()).toBeTruthy();
  answer();
  await settle();
  expect(value()).toHaveLength(1);

  // With nothing on its way, the same request does close the dialog. This shows that the pending
  // upload held it open before.
  press('+ Add');
  goBack();
  expect(dialog()).toBeNull();
});

test('during the upload nobody can change the row; closed meanwhile, its dialog adds nothing', async () => {
  const answer = holdUpload();
  draw();
  fill();
  await pick();
  // Spied on only after filling and picking, so that a call recorded here stems from pressing Add.
  const dismissed = jest.spyOn(Keyboard, 'dismiss');
  await add();
  expect(screen.getByRole('progressbar')).toBeTruthy();
  expect(dismissed).toHaveBeenCalled();
  // Cancel takes the dialog away while the upload is pending. The answer then arrives for a closed
  // dialog and must not add the row.
  press('Cancel');
  answer();
  await settle();
  expect(value()).toEqual([]);
});

test('a row whose text is refused stays in its dialog, which says why', async () => {
  const problem = (text: string) => (text === 'Nowhere' ? 'Please enter a place' : undefined);
  // The field is not required, so only its `problem` can hold the row back.
  draw({ form: [{ type: 'input', id: 'place', headerName: 'Place', problem }] });
  press('+ Add');
  fireEvent.changeText(screen.getByLabelText('Place'), 'Nowhere');
  await add();
  expect(screen.getByText('Please enter a place')).toBeTruthy();
  expect(value()).toEqual([]);
});

test('a complete row may be refused after something was looked up; the dialog keeps it', async () => {
  const accept = jest.fn(async () => 'Selected Date already applied');
  draw({ accept });
  press('+ Add');
  await add();
  // An empty row fails the check of required fields first, so `accept` is not troubled with it.
  expect(accept).not.toHaveBeenCalled();
  press('Cancel');
  fill();
  await add();
  expect(accept).toHaveBeenCalledTimes(1);
  expect(showToast).toHaveBeenCalledWith('Selected Date already applied', 'error');
  expect(screen.getByLabelText('Place').props.value).toBe('Pune');
  expect(value()).toEqual([]);
});

test('the fields of the dialog follow what is typed there', async () => {
  const form = (entry: { place?: string }): FieldList => [
    { type: 'input', id: 'place', headerName: 'Place' },
    entry.place === 'Other' && { type: 'input', id: 'name', headerName: 'Name *', require: true },
  ];
  draw({ form });
  press('+ Add');
  expect(screen.queryByLabelText('Name *')).toBeNull();
  // Typing Other brings in a second, required field. The row is then incomplete until that one is
  // filled too.
  fireEvent.changeText(screen.getByLabelText('Place'), 'Other');
  await add();
  expect(value()).toEqual([]);
  fireEvent.changeText(screen.getByLabelText('Name *'), 'Leh');
  await add();
  expect(value()).toMatchObject([{ place: { value: 'Other' }, name: { value: 'Leh' } }]);
});

test('the rows are the model’s own, each editor has its own, and a deletion shortens them', async () => {
  const DeletedValue = jest.fn();
  const model = observable({ journeys: [{ place: 'Pune' }, { place: 'Agra' }, { place: 'Goa' }], stays: [] });
  draw({ model, DeletedValue });
  // Index 1 is Agra. If there were no second button, looking for one named "none" would throw and
  // fail the test here.
  fireEvent.press(screen.getAllByRole('button', { name: 'Delete row' })[1] ?? button('none'));
  expect(model).toEqual({ journeys: [{ place: 'Pune' }, { place: 'Goa' }], stays: [] });
  expect(DeletedValue).toHaveBeenCalledWith([{ place: 'Agra' }]);
  expect(screen.getAllByRole('button', { name: 'Delete row' })).toHaveLength(2);
});

test('an editor that needs a row says so until it has one', async () => {
  draw({ require: true });
  // Asking for the value is what makes the message appear, so this line must come before the next
  // one.
  expect(value()).toEqual([]);
  expect(screen.getByText('Please enter value')).toBeTruthy();
  fill();
  await add();
  expect(screen.queryByText('Please enter value')).toBeNull();
});

test('a locked editor shows its rows and nothing to press', () => {
  // `editable: true` locks the field, so neither the add button nor a delete button may be drawn.
  draw({ editable: true, model: observable({ journeys: [{ place: 'Pune' }] }) });
  expect(screen.getByText('Pune')).toBeTruthy();
  expect(screen.queryByRole('button')).toBeNull();
});
