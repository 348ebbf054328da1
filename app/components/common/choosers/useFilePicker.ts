import { useRef } from 'react';
import { strings } from '../../../core/strings';
import { checkFileSize, showToast } from '../../../core/Utils';
import { type PickedFile, pickDocument } from '../../../platform/files';

const PICTURES_AND_PDF = ['image/*', 'application/pdf'];
const UNKNOWN_TYPES = ['', 'application/octet-stream'];

export interface FilePickerOptions {
  /** The media types on offer. */
  types?: string[];
  /** Limit in megabytes of 1,000,000 bytes. */
  size?: number;
  onPick(file: PickedFile): void;
  onCancel?(): void;
  onFailure?(reason: unknown): void;
}

export function isPickedFile(value: unknown): value is PickedFile {
  return typeof value === 'object' && value !== null && 'uri' in value;
}

/** Lets the user choose a file. One that is too large or of another type is refused with a toast. */
export function useFilePicker(options: FilePickerOptions): () => Promise<void> {
  const { types = PICTURES_AND_PDF, size = 5, onPick, onCancel, onFailure } = options;
  const open = useRef(0);
  return async () => {
    open.current += 1;
    try {
      const file = await pickDocument(types);
      if (file === 'cancelled') onCancel?.();
      else if (!isOffered(file.type, types)) showToast(refusalBy(types));
      else if (!checkFileSize(file.size ?? 0, size)) {
        showToast(`${strings.attachment.uploadExceed} ${size} MB.`);
      } else onPick(file);
    } catch (reason) {
      // A second tap fails while the picker of the first one is still open: that is no failure.
      if (open.current === 1) onFailure?.(reason);
    } finally {
      open.current -= 1;
    }
  };
}

/** Names what is on offer. */
function refusalBy(types: string[]): string {
  if (!types.includes('application/pdf')) return 'JPEG format only';
  return types.length > 1 ? strings.attachment.format : 'PDF format only';
}

/** The browser's chooser can be talked into offering any file. */
function isOffered(type: string, types: string[]): boolean {
  if (UNKNOWN_TYPES.includes(type)) return true;
  return types.some((offered) => {
    const [family, kind] = offered.split('/');
    return kind === '*' ? family === '*' || type.startsWith(`${family}/`) : offered === type;
  });
}
