import type { DocumentRequest } from './documents';
import { safeFileName } from './fileName';
import { request } from './http';

/** Long enough for the browser to have taken the file over. */
const RELEASE_MS = 60_000;

/** Asks the server for a document and downloads it under its name, from where the browser opens it. */
export async function saveAndOpen({ name, type, ...options }: DocumentRequest): Promise<number> {
  const { status, bytes } = await request({ ...options, method: 'POST', responseType: 'bytes' });
  if (status !== 200 && status !== 201) return status;

  const link = document.createElement('a');
  link.href = URL.createObjectURL(new Blob([bytes], { type }));
  link.download = safeFileName(name);
  link.click();
  setTimeout(() => URL.revokeObjectURL(link.href), RELEASE_MS);
  return status;
}
