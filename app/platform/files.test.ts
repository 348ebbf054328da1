/*
 * Runs the phone's file handling against a mocked file system: a refused camera, a picked file
 * attached to a form, and a picker's copy taken over.
 */
import { File, Paths } from 'expo-file-system';
import { appendFile, type PickedFile, pickImage } from './files';
import { takeOver } from './ownFiles';
import * as toast from './toast';

// The mock has no launch functions, so the test also depends on `pickImage` returning before it
// opens a camera.
jest.mock('expo-image-picker', () => ({ requestCameraPermissionsAsync: async () => ({ granted: false }) }));

test('a refused camera says where it can be allowed', async () => {
  const showToast = jest.spyOn(toast, 'showToast').mockImplementation();
  expect(await pickImage('camera')).toBe('cancelled');
  expect(showToast).toHaveBeenCalledWith(expect.stringContaining('settings'), 'error');
});

test('a picked file goes into the form, and one that is gone is refused', () => {
  const stored = new File(Paths.cache, 'bill.pdf');
  stored.write('%PDF');
  const picked: PickedFile = { uri: stored.uri, name: 'bill.pdf', type: 'application/pdf' };
  const form = new FormData();
  const append = jest.spyOn(form, 'append').mockImplementation();
  appendFile(form, 'file[]', picked, 'my bill.pdf');
  const part = { uri: '/mock/cache/bill.pdf', type: 'application/pdf' };
  expect(append).toHaveBeenCalledWith('file[]"; filename="my bill.pdf', part);

  stored.delete();
  // The file is looked for when it is attached, not when it is picked, so a deletion in between is
  // noticed.
  expect(() => appendFile(form, 'file[]', picked, 'my bill.pdf')).toThrow('gone');
});

test('what a picker copied moves to the own folder', async () => {
  const copy = new File(Paths.cache, 'copy.pdf');
  copy.write('%PDF');
  const uri = await takeOver(copy.uri);
  expect(uri).toMatch(/cache\/documents\/[^/]+\.pdf$/);
  expect(new File(uri).exists).toBe(true);
  expect(new File(Paths.cache, 'copy.pdf').exists).toBe(false);
});
