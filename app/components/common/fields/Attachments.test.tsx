/*
 * Tests the single attachment field and the list of named attachments against mocked file picking,
 * alerts and toasts. Each test draws a field with a small observable store, feeds the picker one
 * answer through `pick`, and then reads the field through its handle, the model or the screen. The
 * single field leaves the upload to others, so its tests look at the picked file; the list uploads
 * by itself, so its tests also script the answers of the store.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { observable, runInAction } from 'mobx';
import type { ReactElement } from 'react';
import { namedDocuments } from '../../../core/documents';
import { StoreContext } from '../../../core/stores';
import { openAlert } from '../../../platform/alert';
import { type PickedFile, pickDocument } from '../../../platform/files';
import { showToast } from '../../../platform/toast';
import type { RootStore } from '../../../RootStore';
import type { AddFormRow } from '../forms/fields';
import { ask, handleRef, inApp, press, value } from '../forms/fieldTesting';
import { AttachmentFrom } from './AttachmentFrom';
import { MultiAttachmentForm } from './MultiAttachmentForm';

// Jest hoists these calls above the imports, so the fields under test get the mocked modules too.
jest.mock('../../../platform/alert');
jest.mock('../../../platform/files');
jest.mock('../../../platform/toast');

/**
 * `uploadProgress` has to be observable for a field to redraw when it changes. The two functions
 * are excluded because MobX would wrap them, and the wrappers would lack the mock methods the
 * tests call.
 */
const GlobalStore = observable(
  {
    uploadProgress: undefined as { uri: string; share: number } | undefined,
    uploadDocumentData: jest.fn(),
    getDocument: jest.fn(),
  },
  { uploadDocumentData: false, getDocument: false },
);
/**
 * The cast is needed because the store holds nothing but the `GlobalStore` part.
 */
const draw = (field: ReactElement) =>
  render(
    <StoreContext.Provider value={{ GlobalStore } as unknown as RootStore}>
      {inApp(field)}
    </StoreContext.Provider>,
  );

const bill: PickedFile = {
  uri: 'file:///bill.pdf',
  name: 'bill.pdf',
  type: 'application/pdf',
  size: 640_000,
};
/**
 * Queues one answer and presses the button. A partial file is laid over `bill`, and an explicit
 * undefined counts: `{ size: undefined }` gives a file of unknown size. The async `act` lets the
 * promise settle before the test goes on.
 */
const pick = async (answer: Partial<PickedFile> | 'cancelled' | Error = bill) => {
  const mock = jest.mocked(pickDocument);
  if (answer instanceof Error) mock.mockRejectedValueOnce(answer);
  else mock.mockResolvedValueOnce(answer === 'cancelled' ? answer : { ...bill, ...answer });
  await act(async () => press('Upload Document'));
};

// Clears recorded calls, but neither queued one-time answers nor `uploadProgress`. A test must
// therefore use up each answer it queues.
beforeEach(() => jest.clearAllMocks());

describe('one attachment', () => {
  test('a missing one is an error as soon as its form has asked for it', () => {
    draw(<AttachmentFrom id="bill" handleRef={handleRef} />);
    // The array is evaluated from left to right, so the same handle is checked before and after
    // the value is asked for.
    expect(ask((field) => [field.hasError?.(), field.getValue(), field.hasError?.()])).toEqual([
      false,
      undefined,
      true,
    ]);
  });

  test('a picked file goes into the model, and the cross puts back what was there', async () => {
    const stored = { path: 'x/old.pdf', docName: 'old.pdf' };
    const model = observable({ bill: stored });
    draw(<AttachmentFrom id="bill" model={model} handleRef={handleRef} />);
    press('View Document');
    expect(GlobalStore.getDocument).toHaveBeenCalledWith('x/old.pdf', 'old.pdf');
    // A stored document is not a value: the handle returns a file picked here, or undefined.
    expect(value()).toBeUndefined();
    // the stored one is there
    expect(screen.queryByText('Please Attach Document')).toBeNull();

    // Two picks in a row prove that the second does not overwrite what is kept for the cross: the
    // model must go back to old.pdf, not to first.pdf.
    await pick({ name: 'first.pdf' });
    await pick();
    expect(screen.getByText('0.6 MB')).toBeTruthy();
    expect(value()).toMatchObject({ ...bill, isValid: true });
    expect(model.bill).toMatchObject(bill);

    press('Remove document');
    expect(value()).toBeUndefined();
    expect(model.bill).toEqual(stored);
  });

  // The limit is inclusive and counts a megabyte as 1,000,000 bytes: 5,000,000 passes and
  // 5,000,001 does not. An unknown size or an empty type is let through.
  test.each([
    [undefined, { size: 5_000_000 }, undefined],
    [undefined, { size: 5_000_001 }, 'File size should not be more than 5 MB.'],
    [1, { size: 1_000_001 }, 'File size should not be more than 1 MB.'],
    [undefined, { size: undefined }, undefined],
    [undefined, { type: 'image/png' }, undefined],
    [undefined, { type: '' }, undefined],
    [undefined, { type: 'text/plain' }, 'PDF or JPEG format only'],
  ])('with the limit %s, %j gives the toast %s', async (size, file, toast) => {
    draw(<AttachmentFrom id="bill" size={size} ErrorNotRequired handleRef={handleRef} />);
    await pick(file);
    if (toast) expect(showToast).toHaveBeenCalledWith(toast, 'error');
    else expect(showToast).not.toHaveBeenCalled();
    // A refused file must not become the value, so a file is expected exactly where no toast is.
    expect(!!value()).toBe(!toast);
  });

  test.each([
    ['application/pdf', 'image/jpeg', 'PDF format only'],
    ['image/*', 'application/pdf', 'JPEG format only'],
  ])('a field for %s alone refuses %s with "%s"', async (offered, type, toast) => {
    draw(<AttachmentFrom id="bill" attachType={[offered]} handleRef={handleRef} />);
    await pick({ type });
    expect(showToast).toHaveBeenCalledWith(toast, 'error');
  });

  // The three picks share one field, so the first file has to survive both a cancel and a rejected
  // promise. The list of named attachments differs: it opens an alert in these cases.
  test('a cancelled or failed pick keeps the earlier one and says nothing', async () => {
    draw(<AttachmentFrom id="bill" handleRef={handleRef} />);
    await pick();
    await pick('cancelled');
    await pick(new Error('no space'));
    expect(value()).toMatchObject(bill);
    expect(showToast).not.toHaveBeenCalled();
    expect(openAlert).not.toHaveBeenCalled();
  });

  test('shows how far the upload of its own file is', async () => {
    draw(<AttachmentFrom id="bill" />);
    await pick();
    // Progress is matched by file address: the same share shows nothing for another file and 25 %
    // for the field's own.
    const upload = (uri: string) =>
      act(() =>
        runInAction(() => {
          GlobalStore.uploadProgress = { uri, share: 0.25 };
        }),
      );
    upload('file:///other.pdf');
    expect(screen.queryByText('Uploading 25 %')).toBeNull();
    upload(bill.uri);
    expect(screen.getByText('Uploading 25 %')).toBeTruthy();
  });

  // `editable` locks the field, and with nothing stored it renders nothing, not even its heading.
  test('a locked field without a stored document takes no room', () => {
    draw(<AttachmentFrom id="bill" editable model={observable({ bill: undefined })} />);
    expect(screen.queryByText('Attachment')).toBeNull();
  });
});

describe('named attachments', () => {
  const nameIt = (name: string) => fireEvent.changeText(screen.getByLabelText('Document Name'), name);
  // Presses twice before the upload can finish, so each use also checks that a second tap starts
  // no second upload.
  const add = () =>
    act(async () => {
      press('Add');
      press('Add');
    });

  test('a document is uploaded once, and only with a name and a file', async () => {
    const model = observable({ bills: [] as AddFormRow[] });
    draw(<MultiAttachmentForm id="bills" model={model} handleRef={handleRef} />);
    // With neither name nor file the message asks for the name first; with a name but no file the
    // upload still must not start.
    await add();
    expect(screen.getByText('Please enter value.')).toBeTruthy();
    nameIt('Taxi');
    await add();
    expect(GlobalStore.uploadDocumentData).not.toHaveBeenCalled();

    await pick();
    // An answer without success leaves the picked file in place and the list empty, so the user
    // can add it again.
    GlobalStore.uploadDocumentData.mockResolvedValueOnce({ success: false });
    await add();
    expect(showToast).toHaveBeenCalledWith('Something went wrong', 'error');
    expect(screen.getByText('bill.pdf')).toBeTruthy();
    expect(value()).toEqual([]);

    const stored = { base_path: 'x/1.pdf', filename: '1.pdf', original_filename: 'bill.pdf' };
    GlobalStore.uploadDocumentData.mockResolvedValueOnce({ success: true, response: [stored] });
    await add();
    // Two uploads for the four taps made with a file present: one for the failed try and one for
    // the successful one.
    expect(GlobalStore.uploadDocumentData.mock.calls).toEqual(Array(2).fill(['141', bill]));
    // The entry joins the typed name with two fields of the answer: `base_path` becomes `path`,
    // `filename` keeps its name, and `original_filename` is not taken over.
    expect(value()).toEqual([{ name: 'Taxi', path: 'x/1.pdf', filename: '1.pdf' }]);
    expect(namedDocuments(model.bills)).toEqual(value());
    expect(screen.queryByText('bill.pdf')).toBeNull();
    // After a successful add the name box is empty again, ready for the next document.
    expect(screen.getByDisplayValue('')).toBeTruthy();

    press('View Document');
    expect(GlobalStore.getDocument).toHaveBeenCalledWith('x/1.pdf', '1.pdf');
    press('Delete row');
    expect(model.bills).toEqual([]);
  });

  // `finish` resolves to true when nothing is half entered or the pending document could be
  // uploaded. A file without a name and a name without a file both give false and their own
  // message.
  test('a document picked but not added is taken along, and one without a name holds up what follows', async () => {
    draw(<MultiAttachmentForm id="bills" handleRef={handleRef} />);
    const finish = () => act(async () => ask((field) => field.finish?.()));
    expect(await finish()).toBe(true);
    await pick();
    expect(await finish()).toBe(false);
    expect(screen.getByText('Please enter value.')).toBeTruthy();
    expect(ask((field) => field.hasError?.())).toBe(true);
    nameIt('Taxi');
    const stored = { base_path: 'x/1.pdf', filename: '1.pdf', original_filename: 'bill.pdf' };
    GlobalStore.uploadDocumentData.mockResolvedValueOnce({ success: true, response: [stored] });
    expect(await finish()).toBe(true);
    expect(value()).toHaveLength(1);

    // The first entry goes before the name is typed, so what follows is tested with an empty list
    // and no file.
    press('Delete row');
    // a name alone is as little lost as a file alone
    nameIt('Hotel');
    expect(screen.queryByText('Please Attach Document')).toBeNull();
    expect(await finish()).toBe(false);
    expect(screen.getByText('Please Attach Document')).toBeTruthy();
    expect(ask((field) => field.hasError?.())).toBe(true);
    // Emptying the name leaves nothing half entered, so `finish` succeeds again.
    nameIt('');
    expect(await finish()).toBe(true);
  });

  test('a list that needs a document asks for one until it is picked', async () => {
    draw(<MultiAttachmentForm id="bills" require handleRef={handleRef} />);
    // Reading the value is what brings up the message; picking a file removes it, even before the
    // file is added.
    value();
    expect(screen.getByText('Please Attach Document')).toBeTruthy();
    await pick();
    expect(screen.queryByText('Please Attach Document')).toBeNull();
  });

  test.each([
    ['cancelled' as const, 'Canceled'],
    [new Error('no space'), 'Unknown Error: "no space"'],
  ])('tells of a pick that ends with %s', async (answer, text) => {
    draw(<MultiAttachmentForm id="bills" />);
    await pick(answer);
    // The second argument of the alert is its text.
    expect(jest.mocked(openAlert).mock.lastCall?.[1]).toBe(text);
  });
});
