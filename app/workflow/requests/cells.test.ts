/*
 * Checks the cell makers of request cards: each is given its label and source first, then run on a
 * row whose `details` hold the request. Results are matched loosely, so properties left out here,
 * such as `width`, may differ.
 */
import { documentCell, dossierCells, lastingDocumentCell, tableCell } from './cells';
import { ownRow, type RequestRow } from './rows';

/**
 * The list answer is empty, so a cell can find values only in `details`.
 */
const row = (details: object): RequestRow => ({ ...ownRow('9001')({}), details: { ...details } });
const link = (value: string, docName: string) => ({ type: 'attachment', name: 'Bill', value, docName });

test.each([
  ['with its name', documentCell('Bill', 'path', 'name'), link('x/1.pdf', 'May.pdf')],
  ['as a bare path', documentCell('Bill', 'path'), link('x/1.pdf', '1.pdf')],
  ['found in the row', documentCell('Bill', () => ({ path: 'x/2.pdf' })), link('x/2.pdf', '2.pdf')],
  ['that is not there', documentCell('Bill', 'other'), undefined],
  ['whose cell stays', lastingDocumentCell('Bill', 'other'), link('', '')],
])('a document %s', (_, cellOf, item) => {
  const cell = cellOf(row({ path: 'x/1.pdf', name: 'May.pdf' }));
  // A case without an expected item demands that the maker returns no cell at all.
  if (item) expect(cell).toMatchObject(item);
  else expect(cell).toBeUndefined();
});

test('the documents of a dossier stand under the labels of their types', () => {
  const claim = {
    claim_document_type_id: 7,
    claim_dossier_path: 'x/1.pdf',
    claim_dossier_doc_name: 'May.pdf',
  };
  // Type 8 has no label below, so its paper must drop out; the match also compares the array's
  // length.
  const papers = [claim, { claim_document_type_id: 8, claim_dossier_path: 'x/2.pdf' }];
  expect(dossierCells('claim', { 7: 'Bill' }, 'papers')(row({ papers }))).toMatchObject([
    link('x/1.pdf', 'May.pdf'),
  ]);
});

test('the rows of a request show their values under titles, and nothing without rows', () => {
  const journeys = tableCell('Journeys', 'journeys', [
    ['From', 'from_city'],
    ['Distance', ({ km }) => `${km} km`],
    ['Proof', ({ proof }) => ({ path: proof, docName: 'Ticket' })],
  ]);
  // The rows come as an object keyed by position, which must read like an array: `km` 12 gives "12
  // km".
  expect(journeys(row({ journeys: { 0: { from_city: 'Pune', km: 12, proof: 'x/1.pdf' } } }))).toMatchObject({
    name: 'Journeys',
    value: [
      {
        From: 'Pune',
        Distance: '12 km',
        Proof: { type: 'attachement', value: 'x/1.pdf', fileName: 'Ticket' },
      },
    ],
  });
  expect(journeys(row({ journeys: [] }))).toBeUndefined();
});
