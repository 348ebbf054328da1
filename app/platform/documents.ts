import type { File } from 'expo-file-system';
import { startActivityAsync } from 'expo-intent-launcher';
import { shareAsync } from 'expo-sharing';
import { isAndroid } from './device';
import { safeFileName } from './fileName';
import { request } from './http';
import { ownFile } from './ownFiles';
import { showToast } from './toast';

export interface DocumentRequest {
  url: string;
  headers: Record<string, string>;
  body: string;
  /** The name to save the document under. */
  name: string;
  /** The media type. */
  type: string;
  timeout: number;
  /** Ends the transfer; what has arrived is not opened any more. */
  signal: AbortSignal;
}

/** The share sheet must not open on a busy overlay, which would take the sheet with it when it closes. */
const OPEN_DELAY_MS = 300;

/**
 * Asks the server for a document, saves it in the app's own folder and offers it to the phone's viewers.
 * Resolves with the HTTP status; any but 200 and 201 saves and opens nothing.
 */
export async function saveAndOpen({ name, type, ...options }: DocumentRequest): Promise<number> {
  const { status, bytes } = await request({ ...options, method: 'POST', responseType: 'bytes' });
  if (status !== 200 && status !== 201) return status;

  const file = ownFile(safeFileName(name));
  try {
    file.create({ overwrite: true });
    file.write(bytes);
  } catch (error) {
    if (file.exists) file.delete();
    throw error;
  }
  setTimeout(() => {
    if (options.signal.aborted) return;
    open(file, type).catch(() => showToast('No app on this phone can open this document.', 'error'));
  }, OPEN_DELAY_MS);
  return status;
}

const READ_PERMISSION = 1;

/** Android has viewers for each media type; iOS previews the document in its share sheet. */
async function open(file: File, type: string): Promise<void> {
  if (!isAndroid) return shareAsync(file.uri, { mimeType: type });
  const document = { data: file.contentUri, flags: READ_PERMISSION, type };
  await startActivityAsync('android.intent.action.VIEW', document);
}
