/*
 * Checks the phone's `saveAndOpen` with the request and the share sheet mocked, and the file names
 * that `safeFileName` makes. Opening waits on a timer, so under fake timers a download only saves
 * its file until `runAllTimers` fires the pending openings.
 */
import { Directory, Paths } from 'expo-file-system';
import { shareAsync } from 'expo-sharing';
import { saveAndOpen } from './documents';
import { safeFileName } from './fileName';
import { type HttpAnswer, request } from './http';
import { emptyOwnFiles } from './ownFiles';

jest.mock('./http', () => ({ request: jest.fn() }));
jest.mock('expo-sharing', () => ({ shareAsync: jest.fn(async () => undefined) }));
jest.useFakeTimers();

const answer = (status: number): HttpAnswer => ({
  status,
  text: '',
  bytes: new Uint8Array([37, 80, 68, 70]),
  base64: () => '',
});
const stored = () => new Directory(Paths.cache, 'documents');
const download = (status: number, { signal } = new AbortController()) => {
  jest.mocked(request).mockResolvedValueOnce(answer(status));
  const options = { url: 'https://api/doc', headers: {}, body: '{}', timeout: 1000, signal };
  return saveAndOpen({ ...options, name: '../../cache/pay slip.pdf', type: 'application/pdf' });
};

test('an error answer is neither saved nor opened', async () => {
  // 204 is in the list because a success code is not enough: only 200 and 201 count as a document.
  for (const status of [401, 403, 500, 204]) expect(await download(status)).toBe(status);
  jest.runAllTimers();
  expect(stored().exists).toBe(false);
  expect(shareAsync).not.toHaveBeenCalled();
});

test('a document is saved in the own folder under its own name and opened, and goes with the folder', async () => {
  expect(await download(200)).toBe(200);
  expect(await download(201)).toBe(201); // the second download replaces the first
  jest.runAllTimers();
  expect(
    stored()
      .list()
      .map((file) => file.name),
  ).toEqual(['pay slip.pdf']);
  // The share sheet is the way on systems other than Android. Its address has the space encoded,
  // while the stored name keeps it.
  expect(shareAsync).toHaveBeenLastCalledWith('file:///mock/cache/documents/pay%20slip.pdf', {
    mimeType: 'application/pdf',
  });
  emptyOwnFiles();
  expect(stored().exists).toBe(false);
});

test('a document whose session has ended meanwhile is not opened', async () => {
  jest.mocked(shareAsync).mockClear();
  const session = new AbortController();
  await download(200, session);
  // The file is saved by now, but the delayed opening looks at the signal when its timer fires.
  session.abort();
  jest.runAllTimers();
  expect(shareAsync).not.toHaveBeenCalled();
});

// The long name has 304 characters and keeps its last 100, 96 of `x` and then `.pdf`, so the
// extension survives. A run of refused characters becomes one `_`, and a percent sign is replaced,
// not decoded.
test.each([
  ['2024/03/slip-1_2 (a).pdf', 'slip-1_2 (a).pdf'],
  ['वेतन पर्ची.pdf', 'वेतन पर्ची.pdf'],
  ['C:\\bills\\bill.jpg', 'bill.jpg'],
  ['a%2F..%2Fb?.pdf', 'a_2F.._2Fb_.pdf'],
  ['a\u0000\n"b".pdf', 'a_b_.pdf'],
  ['..', 'document'],
  ['folder/', 'document'],
  ['.htaccess', 'htaccess'],
  [`${'x'.repeat(300)}.pdf`, `${'x'.repeat(96)}.pdf`],
])('%j becomes the file name %j', (name, expected) => {
  expect(safeFileName(name)).toBe(expected);
});
