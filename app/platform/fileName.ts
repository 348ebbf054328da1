const MAX_LENGTH = 100;

/** Makes any text a file name without a path: what could leave the folder or name nothing is taken out. */
export function safeFileName(name: string): string {
  const lastPart = name.split(/[/\\]/).at(-1) ?? '';
  const plain = lastPart.replace(/[^\p{L}\p{M}\p{N} ._()-]+/gu, '_').replace(/^[ .]+|[ .]+$/g, '');
  return plain.slice(-MAX_LENGTH) || 'document';
}
