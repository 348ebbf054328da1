import { pickImage } from './files';

/** The browser's own chooser offers the camera too, where there is one. */
export const pickPhoto = () => pickImage('gallery');
