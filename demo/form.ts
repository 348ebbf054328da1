/*
 * Takes a multipart body apart as bytes, so that binary files survive, and decodes only heads and
 * plain fields as text. `readForm` puts a line break before the content so that the first boundary
 * is cut like the others, then sorts the parts into fields and files.
 */
import { type Fields, refuse, type UploadedFile } from './answers';

export interface Form {
  body: Fields;
  files: UploadedFile[];
}

function split(content: Buffer, separator: string): Buffer[] {
  const parts: Buffer[] = [];
  let start = 0;
  for (let end = content.indexOf(separator); end >= 0; end = content.indexOf(separator, start)) {
    parts.push(content.subarray(start, end));
    // Characters are counted as bytes here, which holds for an ASCII boundary.
    start = end + separator.length;
  }
  return [...parts, content.subarray(start)];
}

/** Reads a multipart form, whose files must come as "file[]". */
export function readForm(content: Buffer, type: string): Form {
  const boundary = /boundary="?([^";]+)/.exec(type)?.[1];
  if (!boundary) refuse(400, 'The multipart form names no boundary');
  const form: Form = { body: {}, files: [] };
  // what stands before the first boundary and after the last is no part
  for (const part of split(Buffer.concat([Buffer.from('\r\n'), content]), `\r\n--${boundary}`).slice(1, -1)) {
    const end = part.indexOf('\r\n\r\n');
    const head = part.toString('utf8', 0, end);
    const bytes = part.subarray(end + 4);
    // The character before `name` keeps this from matching inside `filename`.
    const key = /[; ]name="([^"]*)"/.exec(head)?.[1] ?? '';
    const name = /filename="([^"]*)"/.exec(head)?.[1];
    // An empty file name still makes a file; a field sent twice keeps its last value.
    if (name === undefined) form.body[key] = bytes.toString();
    else if (key !== 'file[]') refuse(422, `The file must be sent as file[], not as ${key}`);
    else form.files.push({ name, bytes });
  }
  return form;
}
