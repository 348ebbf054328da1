/*
 * Stands in for the alert and the picker, then presses each button by its text and awaits the
 * promise that this settles.
 */
import * as alert from './alert';
import * as files from './files';
import { pickPhoto } from './photo';

test('the user chooses between camera and gallery, or neither', async () => {
  const openAlert = jest.spyOn(alert, 'openAlert').mockImplementation();
  const pickImage = jest.spyOn(files, 'pickImage').mockResolvedValue('cancelled');
  for (const choice of ['Camera', 'Gallery', 'Cancel']) {
    const picked = pickPhoto();
    openAlert.mock.lastCall?.[2].find(({ text }) => text === choice)?.onPress?.();
    expect(await picked).toBe('cancelled');
  }
  // Cancel never reaches the picker, so three rounds make two calls.
  expect(pickImage.mock.calls).toEqual([['camera'], ['gallery']]);
});
