/*
 * Takes in uploaded files and gives out documents and pictures by path. An upload is kept in
 * memory under the `base_path` that its answer returns, and that path is what a later request must
 * send. Both the picture routes and the document route look paths up in one place, which also
 * draws photos and sample PDFs.
 */
import { extname } from 'node:path/posix';
import { ServiceEnum } from '../../app/services/ServiceEnum';
import { type Call, ok, refuse, refuseField, type Service } from '../answers';
import { expect } from '../expect';
import { pdf } from '../files/pdf';
import { portrait } from '../files/portrait';
import { newId } from '../jobs';
import { people } from '../people';
import { kept } from '../state';

const uploads = kept(() => new Map<string, Buffer>());

/**
 * Keys are in lower case with the dot, as the look-ups lower the result of extname first.
 */
const types: Record<string, string> = {
  '.pdf': 'application/pdf',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.jpeg': 'image/jpeg',
};

/** Uploaded files as they came; photos and every PDF under "samples/" are made when asked for. */
function contentOf(path: string): Buffer | undefined {
  const person = people.now.find(({ id }) => path === `photos/${id}.png`);
  if (person) return portrait(person.master);
  // Slicing off "samples/" (8 characters) and ".pdf" (4) leaves the title: "samples/Leave
  // Rules.pdf" becomes a PDF for "Leave Rules".
  return /^samples\/.+\.pdf$/.test(path) ? pdf(path.slice(8, -4)) : uploads.now.get(path);
}

const picture = ({ path }: Call) => {
  // "image/photos/7.png" is looked up as "photos/7.png".
  const stored = decodeURIComponent(path.replace('image/', ''));
  const bytes = contentOf(stored) ?? refuse(404, 'No such picture');
  return { bytes, type: types[extname(stored).toLowerCase()] ?? '' };
};

export const service: Service = {
  // the pictures of the directory need no token
  open: { 'GET image/:folder/:file': picture, 'GET image/:folder/:process/:file': picture },
  routes: {
    [`POST ${ServiceEnum.UploadDocument}`]: ({ query, files }) => {
      const { process_id } = expect(query, { office_id: 'number', process_id: 'number' });
      if (!files.length) refuseField('file[]', 'required', 'The file[] field is required.');
      return ok(
        files.map(({ name, bytes }) => {
          // With the id 12, "my scan.pdf" becomes "12-my_scan.pdf". Slashes are replaced too, so
          // the path keeps three parts and fits the longer picture route; the dot stays, as the
          // type is read from the extension.
          const filename = `${newId()}-${name.replace(/[^\w.-]/g, '_')}`;
          const base_path = `documents/${process_id}/${filename}`;
          uploads.now.set(base_path, bytes);
          return { base_path, filename, original_filename: name };
        }),
      );
    },
    [`POST ${ServiceEnum.GetDocument}`]: ({ body }) => {
      const { path } = expect(body, { path: 'text' });
      const bytes = contentOf(path) ?? refuse(401, 'No such file exist');
      return { bytes, type: types[extname(path).toLowerCase()] ?? 'application/octet-stream' };
    },
  },
};
