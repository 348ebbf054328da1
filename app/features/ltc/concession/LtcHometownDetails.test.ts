import { documentRow } from '../../../core/documents';
import { NetworkOps } from '../../../services/NetworkOps';
import { choose, chosen } from '../../../workflow/options';
import { ownRequest, stores } from '../../../workflow/workflowTesting';
import { amountInWords } from './amountInWords';
import { LtcHometownDetails } from './LtcHometownDetails';
import type { Letter } from './letter';

const service = 'api-cnb/cb/v1';
const year = new Date().getFullYear();
const block = `${year - 1}-${year + 2}`;
const past = `${year - 5}-${year - 2}`;
const tickets = { name: 'Tickets', path: 'x/1.pdf', filename: '1.pdf' };

const answers: Record<string, unknown> = {
  'ltc-block-year': { avail_type: 0, block_year: [past, block] },
  'ltc-block-year?availing=1': { block_year: [past, block] },
  [`ltc-block-year?block_year_selected=${block}&availing=1`]: { year: [`${year}`, `${year + 1}`] },
  'cities?state_id=': [
    { id: 12, city_name: 'Pune' },
    { id: 14, city_name: 'Jaipur' },
  ],
  'my-family-details': [
    { id: 77, family_mem_name: 'ASHA', age: 35, relationship_name: 'Self' },
    { id: 78, family_mem_name: 'ROHAN', age: 9, relationship_name: 'Son' },
  ],
};

const get = jest.spyOn(NetworkOps, 'get');
const post = jest.spyOn(NetworkOps, 'post').mockResolvedValue({ status: 201 });
const put = jest.spyOn(NetworkOps, 'put').mockResolvedValue({ status: 200 });

async function open(letter?: Letter, settings: object = {}) {
  get.mockImplementation(async (path) => {
    const found = Object.entries({ ...answers, ...settings }).find(([end]) => path.endsWith(end));
    return { status: 200, data: found ? found[1] : { data: [letter] } };
  });
  const request = new LtcHometownDetails(stores);
  await request.open(letter ? 'edit' : 'add', letter && ownRequest(7));
  return request;
}

/** Makes a choice as a field does, and lets what follows from it come. */
async function pick(
  request: LtcHometownDetails,
  id: 'request_for' | 'avail_type' | 'block_year',
  value: string,
) {
  const options = request[id].map((option) => ({ ...option }));
  choose(options, value);
  request[id] = options;
  await new Promise(setImmediate);
}

test.each([
  ['', ''],
  ['0', ''],
  ['5', 'Five'],
  ['20', 'Twenty'],
  ['105', 'One Hundred and Five'],
  ['2500', 'Two Thousand Five Hundred'],
  ['20000', 'Twenty Thousand'],
  ['1000000', 'Ten Lakh'],
  ['1000020', 'Ten Lakh and Twenty'],
  ['9999999', 'Ninety Nine Lakh Ninety Nine Thousand Nine Hundred and Ninety Nine'],
  ['12.5', ''],
  ['1234567890', 'overflow'],
])('the amount %j reads %j', (amount, words) => {
  expect(amountInWords(amount)).toBe(words);
});

test('a letter is sent with what it says and whom it is for', async () => {
  const request = await open();
  await pick(request, 'request_for', '1');
  await pick(request, 'avail_type', '1');
  await pick(request, 'block_year', block);
  choose(request.apply_block_year, `${year}`);
  choose(request.visiting_city, 14);
  const typed = { visiting_location: 'Pink City', amount_num: '20000', remark: 'Holiday' };
  Object.assign(request, typed, { attachment: [documentRow(tickets)] });
  expect(request).toMatchObject({ entitle_class_for: 'Pink City', amount_word: 'Twenty Thousand' });

  expect(await request.save('add')).toEqual({ status: false, message: 'Please fill Mandatory fields' });
  Object.assign(request.detailsArra[0] ?? {}, { isChecked: false });
  expect(await request.save('add')).toEqual({ status: true });
  expect(post).toHaveBeenCalledTimes(1);
  const [path, body] = post.mock.lastCall ?? [];
  expect(path).toBe(`${service}/bharat-darshan`);
  expect(JSON.parse(JSON.stringify(body))).toMatchObject({
    request_for: '1',
    availing_type: '1',
    block_year: block,
    apply_block_year: `${year}`,
    extended_block: `${year}`,
    visiting_city: 14,
    remarks: 'Holiday',
    emergency_exit: '0',
    is_extended: '0',
    dependent_ids: [78],
    detailsArra: [{ id: '1', dependent_id: 78, dependent_name: 'ROHAN', relation: 'Son', income: '0' }],
    ltc_bd_attachment: [{ document_name: '1.pdf', document_path: 'x/1.pdf', doc_name: 'Tickets' }],
  });
  expect(JSON.parse(JSON.stringify(body))).not.toHaveProperty('from_date');
});

test('an encashment can be asked for without the leave that it has no fields for', async () => {
  const request = await open();
  await pick(request, 'request_for', '2');
  expect(await request.save('add')).toEqual({ status: false, message: 'please add attachment.' });
  request.attachment = [documentRow(tickets)];
  expect(await request.save('add')).toEqual({ status: true });
});

test.each([
  { avail_type: 0, availing: true, extended: false, blocks: 0 },
  { avail_type: 1, availing: false, extended: true, blocks: 2 },
  { avail_type: 2, availing: true, extended: true, blocks: 0 },
  { avail_type: '0', availing: false, extended: false, blocks: 0 },
  { avail_type: undefined, availing: false, extended: true, blocks: 0 },
])('settings of $avail_type ask for what they leave open', async ({ avail_type, ...asked }) => {
  const request = await open(undefined, { 'ltc-block-year': { avail_type, block_year: [past, block] } });
  await new Promise(setImmediate);
  expect({
    availing: request.asksAvailing,
    extended: request.asksExtended,
    blocks: request.block_year.length,
  }).toEqual(asked);
  await pick(request, 'request_for', '3');
  expect(request.block_year).toHaveLength(asked.availing ? 0 : 2);
});

test('a stored letter that lacks its way of availing is offered all blocks, and one without travellers the family', async () => {
  const old = `${year - 9}-${year - 6}`;
  const letter = { block_year: old, visiting_city: 'Pune', emergency_exit: true, detailsArray: [] };
  const request = await open(letter);
  await new Promise(setImmediate);
  expect(request.block_year.map(({ value }) => value)).toEqual([past, block, old]);
  expect(chosen(request.block_year)?.value).toBe(old);
  expect(chosen(request.visiting_city)?.value).toBe(12);
  expect(request.emergency_exit).toBe('1');
  expect(request.detailsArra).toMatchObject([{ dependent_id: 77 }, { dependent_id: 78 }]);
});

test('what is stored survives the look-ups, and an income that was never told can be entered', async () => {
  get.mockClear();
  const request = await open({
    id: 70,
    request_date: '2026-03-09',
    bharat_darshan_uniq_id: 'LTC-7',
    request_for: '1',
    availing_type: 1,
    block_year: past,
    apply_block_year: `${year - 4}`,
    is_extended: '1',
    visiting_city: '12',
    from_date: '10/03/2026',
    to_date: '15/03/2026',
    detailsArray: [
      { dependent_id: 78, dependent_name: 'ROHAN', dependent_income: null, relationship_name: 'Son' },
      { dependent_id: 77, dependent_name: 'ASHA', dependent_income: 900, relationship_name: 'Self' },
    ],
  });
  await new Promise(setImmediate);
  expect(request.isExtendedClosed).toBe(true);
  expect(chosen(request.block_year)?.value).toBe(past);
  expect(get.mock.calls.flat()).not.toContainEqual(expect.stringContaining('my-family-details'));
  expect(request.detailsArra).toMatchObject([
    { income: { editable: true } },
    { income: { editable: false } },
  ]);
  expect(await request.save('edit')).toEqual({ status: false, message: 'please insert income' });

  Object.assign(Object(request.detailsArra[0]?.income), { value: '0' });
  expect(await request.save('edit')).toEqual({ status: true });
  const [path, body] = put.mock.lastCall ?? [];
  expect(path).toBe(`${service}/bharat-darshan/7`);
  expect(body).toMatchObject({
    request_id: 70,
    request_uniq_id: 'LTC-7',
    request_date: '09/03/2026',
    from_date: '10/03/2026',
    to_date: '15/03/2026',
    visiting_city: 12,
    is_extended: '1',
    dependent_ids: [78, 77],
    ltc_bd_attachment: [],
  });

  await pick(request, 'block_year', block);
  expect(request.isExtendedClosed).toBe(false);
  expect(request.apply_block_year.map(({ value }) => value)).toEqual([`${year}`, `${year + 1}`]);
});
