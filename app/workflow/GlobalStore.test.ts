import { openAlert } from '../platform/alert';
import { appendFile, type PickedFile } from '../platform/files';
import { requestPermission } from '../platform/permissions';
import type { RootStore } from '../RootStore';
import { NetworkOps } from '../services/NetworkOps';
import { GlobalStore } from './GlobalStore';

jest.mock('../platform/alert');
jest.mock('../platform/files');
// Keeps the real enums, since getDocument compares the permission with StatusEnum.AUTHORIZED. Just
// the request itself is replaced.
jest.mock('../platform/permissions', () => ({
  ...jest.requireActual('../platform/permissions'),
  requestPermission: jest.fn(),
}));

const AuthStore = { session: 0, office_id: '7', empName: 'ASHA RAO' };
const store = new GlobalStore({ AuthStore } as RootStore);
const post = jest.spyOn(NetworkOps, 'post');
const download = jest.spyOn(NetworkOps, 'fetchBlobPost').mockResolvedValue(undefined);

// Forgets the recorded calls but keeps the implementations, so the download spy still resolves in
// each test.
beforeEach(() => jest.clearAllMocks());

describe('uploadDocumentData', () => {
  // The name contains a folder. What follows the last slash, bill.pdf, is what the server gets.
  const bill: PickedFile = { uri: 'file:///a/bill.pdf', name: 'a/bill.pdf', type: 'application/pdf' };

  test('sends the file under its own name and tells how far it is', async () => {
    const documents = [{ base_path: 'x/1.pdf', filename: '1.pdf', original_filename: 'bill.pdf' }];
    // The checks sit inside the mock because the progress exists only during the call: it starts
    // at 0, is 0.5 here and is undefined once the answer is in.
    post.mockImplementation(async (_path, _body, config) => {
      config?.onProgress?.(0.5);
      expect(store.uploadProgress).toEqual({ uri: bill.uri, share: 0.5 });
      expect(store.isShowLoading).toBe(true);
      return { status: 200, data: documents };
    });
    expect(await store.uploadDocumentData('141', bill)).toEqual({ success: true, response: documents });
    expect(post.mock.calls[0]?.[0]).toBe('api-document/document/v1/upload?office_id=7&process_id=141');
    expect(appendFile).toHaveBeenCalledWith(expect.any(FormData), 'file[]', bill, 'bill.pdf');
    expect(store.uploadProgress).toBeUndefined();
    expect(store.isShowLoading).toBe(false);
  });

  test('names a photo without a name after the employee', async () => {
    // An empty name falls back to the employee's name plus the second half of the type, so
    // image/png gives ASHA RAO.png.
    const photo = { ...bill, name: '', type: 'image/png' };
    await store.uploadDocumentData(31, photo);
    expect(appendFile).toHaveBeenCalledWith(expect.any(FormData), 'file[]', photo, 'ASHA RAO.png');
  });

  // An empty list needs its own row, because "every" holds for an empty array and only the length
  // check turns it into a failure. The last row throws before anything is posted.
  test.each([
    ['refused', () => post.mockResolvedValue({ status: 422, data: { reason: 'too large' } })],
    ['answered with no document', () => post.mockResolvedValue({ status: 200, data: [] })],
    ['unanswered', () => post.mockRejectedValue(new Error('no answer'))],
    [
      'for a file that is gone',
      () =>
        jest.mocked(appendFile).mockImplementationOnce(() => {
          throw new Error('gone');
        }),
    ],
  ])('an upload %s counts as failed', async (_, arrange) => {
    jest.spyOn(console, 'warn').mockImplementation();
    arrange();
    expect(await store.uploadDocumentData('141', bill)).toEqual({ success: false });
    expect(store.isShowLoading).toBe(false);
  });

  test('an upload without a connection fails for the reason that its call has told', async () => {
    const message = 'No Internet Connection, Please try again after sometime.';
    post.mockResolvedValue({ status: 502, message });
    // The message is passed on only when it equals the text for a missing connection; other
    // failures give no message.
    expect(await store.uploadDocumentData('141', bill)).toEqual({ success: false, message });
  });
});

describe('getDocument', () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  // The alert opens by timer, so timers run before its buttons are read, and again after the press
  // for a second alert.
  const press = async (button: string) => {
    jest.runAllTimers();
    const [, , buttons] = jest.mocked(openAlert).mock.lastCall ?? [];
    buttons?.find(({ text }) => text === button)?.onPress?.();
    jest.runAllTimers();
  };

  test.each([
    ['Ok', 'granted', 'x/1.pdf', 1],
    ['Cancel', 'granted', 'x/1.pdf', 0],
    ['Ok', 'denied', 'x/1.pdf', 0],
    ['Ok', 'granted', 'x/.pdf', 1],
    ['Ok', 'granted', '.pdf', 0],
    ['Ok', 'granted', 'x/1', 0],
  ] as const)('%s with the permission %s and the path %s', async (button, permission, path, downloads) => {
    jest.mocked(requestPermission).mockResolvedValue(permission);
    await store.getDocument(path, 'bill.pdf');
    // getDocument resolves before the alert is open and does not wait for the user's choice.
    expect(openAlert).not.toHaveBeenCalled();
    await press(button);
    expect(download).toHaveBeenCalledTimes(downloads);
    if (downloads) expect(download).toHaveBeenCalledWith('api-document/document/v1/get-document', { path });
    // Agreed and permitted, yet nothing downloaded: the path was turned down, and a second alert
    // says so. A denied permission adds no alert.
    const isMissing = button === 'Ok' && permission === 'granted' && !downloads;
    expect(openAlert).toHaveBeenCalledTimes(isMissing ? 2 : 1);
    if (isMissing) expect(jest.mocked(openAlert).mock.lastCall?.[1]).toBe('No such File exist');
  });
});

test.each([
  [{ status: 200 }, { status: true }],
  [
    { status: 422, data: { reason: 'Too late' } },
    { status: false, message: 'Too late' },
  ],
  [
    { status: 422, data: {} },
    { status: false, message: 'Something went wrong' },
  ],
])('onSubmit turns %j into a result', async (answer, result) => {
  post.mockResolvedValue(answer);
  expect(await store.onSubmit('withdraw/7')).toEqual(result);
  // The body defaults to an empty object. Arguments after the first two are left out of the
  // comparison.
  expect(post.mock.calls[0]?.slice(0, 2)).toEqual(['withdraw/7', {}]);
});
