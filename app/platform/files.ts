import { getDocumentAsync } from 'expo-document-picker';
import { File } from 'expo-file-system';
import { launchCameraAsync, launchImageLibraryAsync, requestCameraPermissionsAsync } from 'expo-image-picker';
import { isIOS } from './device';
import { takeOver } from './ownFiles';
import { showToast } from './toast';

export interface PickedFile {
  uri: string;
  name: string;
  /** The media type. */
  type: string;
  /** In bytes; absent when the picker cannot tell. */
  size?: number;
  /** The file itself, which only a browser hands out. */
  file?: Blob;
}

export interface PickedImage extends PickedFile {
  base64?: string;
}

const UNKNOWN_TYPE = 'application/octet-stream';

/** Lets the user choose a file of one of the media types. */
export async function pickDocument(types: string[]): Promise<PickedFile | 'cancelled'> {
  const { assets } = await getDocumentAsync({ type: types });
  const picked = assets?.[0];
  if (!picked) return 'cancelled';
  const { uri, name, mimeType = UNKNOWN_TYPE, size, file } = picked;
  return { uri: await takeOver(uri), name, type: mimeType, size, file };
}

/** Lets the user take or choose a picture. */
export async function pickImage(source: 'camera' | 'gallery'): Promise<PickedImage | 'cancelled'> {
  if (source === 'camera' && !(await requestCameraPermissionsAsync()).granted) {
    showToast('Tavu may not use the camera. You can allow it in the settings of your phone.', 'error');
    return 'cancelled';
  }
  const launch = source === 'camera' ? launchCameraAsync : launchImageLibraryAsync;
  const { assets } = await launch({ mediaTypes: 'images', base64: true, quality: 0.7 });
  const picked = assets?.[0];
  if (!picked) return 'cancelled';
  const { uri, fileName, mimeType = 'image/jpeg', fileSize, file, base64 } = picked;
  return {
    uri: await takeOver(uri),
    name: fileName ?? '',
    type: mimeType,
    size: fileSize,
    file,
    base64: base64 ?? undefined,
  };
}

declare global {
  interface FormData {
    /** React Native reads a file from its address while it sends the form. */
    append(field: string, file: { uri: string; type: string }): void;
  }
}

/** Adds a picked file to a multipart body. Throws when the phone no longer has the file. */
export function appendFile(form: FormData, field: string, picked: PickedFile, name: string): void {
  const { uri, type, file } = picked;
  if (file) {
    form.append(field, file, name);
    return;
  }
  // on iOS a form with a missing file is never sent, and its request never ends
  if (!new File(uri).exists) throw new Error('The picked file is gone');
  // React Native would percent-encode a name of its own, which no service decodes. Behind that of the field it goes
  // out as browsers write it.
  const named = `${field}"; filename="${name.replace(/["\r\n]/g, encodeURIComponent)}`;
  form.append(named, { uri: isIOS ? uri.replace('file://', '') : uri, type });
}
