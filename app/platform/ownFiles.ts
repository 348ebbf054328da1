import { Directory, File, Paths } from 'expo-file-system';

/** Holds every document that the app has opened or picked. Nothing of it outlives a session or gets into a backup. */
const folder = () => new Directory(Paths.cache, 'documents');

let picked = 0;

/** A file in the app's own folder. */
export function ownFile(name: string): File {
  folder().create({ intermediates: true, idempotent: true });
  return new File(folder(), name);
}

/** Takes over the copy that a picker has made. Resolves with its new address, or the old one when it cannot. */
export async function takeOver(uri: string): Promise<string> {
  const file = new File(uri);
  picked += 1;
  try {
    await file.move(ownFile(`picked-${picked}${file.extension}`), { overwrite: true });
  } catch (error) {
    console.warn('The picked file stays where it is', error);
  }
  return file.uri;
}

export function emptyOwnFiles(): void {
  try {
    if (folder().exists) folder().delete();
  } catch (error) {
    console.warn('The documents cannot be removed', error);
  }
}
