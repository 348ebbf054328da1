/*
 * Turns an alert with three buttons into one promise, which the pressed button settles.
 */
import { openAlert } from './alert';
import { type PickedImage, pickImage } from './files';

/** Lets the user take a photo or choose one. */
export function pickPhoto(): Promise<PickedImage | 'cancelled'> {
  return new Promise((resolve, reject) => {
    // The picker opens on the press, not while the buttons are built, and its failure rejects the
    // promise.
    const from = (source: 'camera' | 'gallery') => () => pickImage(source).then(resolve, reject);
    const buttons = [
      { text: 'Cancel', onPress: () => resolve('cancelled') },
      { text: 'Gallery', onPress: from('gallery') },
      { text: 'Camera', onPress: from('camera') },
    ];
    openAlert('Your photo', 'Take a new photo, or choose one from the gallery.', buttons, false);
  });
}
