/** @jest-environment node */
import { afterAll, afterEach, beforeAll, describe, expect, it } from '@jest/globals';
import { ServiceEnum } from '../app/services/ServiceEnum';
import { ok } from './answers';
import { type Demo, startDemo } from './client';
import { alter, type FaultKind } from './faults';
import { signIns } from './people';

/**
 * One server serves all tests here. They change MPINs, expire tokens and order faults, so each
 * relies on the reset after the one before.
 */
let api: Demo;

beforeAll(async () => {
  api = await startDemo();
});
afterEach(() => api.reset());
afterAll(() => api.close());

const invalidToken = { status: 401, message: 'Invalid token' };

describe('tokens', () => {
  it('refuses unknown and expired ones', async () => {
    const asha = await api.signIn(signIns.employee.id);
    // Signing in works even for this account; only the use of its token is refused.
    const pooja = await api.signIn(signIns.expired.id);
    expect(await asha.get(ServiceEnum.UserDetails)).toMatchObject({
      status: 200,
      data: { employee_id: '100101' },
    });
    expect(await pooja.get(ServiceEnum.UserDetails)).toMatchObject(invalidToken);
    expect(await api.call('GET', ServiceEnum.UserDetails)).toMatchObject(invalidToken);

    // Ends the tokens already given out. The account itself is untouched, so signing in again
    // helps.
    await api.call('POST', 'demo/expire-tokens');
    expect(await asha.get(ServiceEnum.UserDetails)).toMatchObject(invalidToken);
    const again = await api.signIn(signIns.employee.id);
    expect(await again.get(ServiceEnum.UserDetails)).toMatchObject({ status: 200 });
  });

  it('keeps the MPIN that a one-time password confirmed', async () => {
    const { id } = signIns.noMpin;
    const neha = await api.signIn(id);
    expect(await neha.get(ServiceEnum.CheckMpin)).toMatchObject({ data: 0 });
    // The MPIN is sent along with the one-time password, and a wrong one is answered with 401 and
    // a reason.
    const wrong = await api.call('POST', ServiceEnum.VerifyOtp, {
      employeeId: id,
      otp: '111111',
      mpin: '246810',
    });
    expect(wrong).toMatchObject({ status: 401, data: { reason: 'Invalid OTP' } });
    await api.call('POST', ServiceEnum.VerifyOtp, { employeeId: id, otp: '654321', mpin: '246810' });
    const login = { employeeId: id, mpin: '246810', is_mobile: 1 };
    // Signing in with the new MPIN proves that it was stored and not merely accepted.
    expect(await api.call('POST', ServiceEnum.MpinLogin, login)).toMatchObject({ status: 200 });
    // The token from before the change still works and sees the new state: 1 where it was 0.
    expect(await neha.get(ServiceEnum.CheckMpin)).toMatchObject({ data: 1 });
  });
});

describe('wrong requests', () => {
  // A missing key, a value that is not allowed and an unknown key, in this order.
  it.each([
    [{ password: 'secret1', is_mobile: 1 }, 'username'],
    [{ username: '100101', password: 'secret1', is_mobile: '2' }, 'is_mobile'],
    [{ username: '100101', password: 'secret1', is_mobile: 1, extra: 1 }, 'extra'],
  ])('names the key of %j', async (body, key) => {
    const answer = await api.call('POST', ServiceEnum.Login, body);
    expect(answer.status).toBe(422);
    // Comparing the whole list of keys makes sure that the correct ones are not reported as well.
    // `Object` turns absent data into an empty list, which fails plainly.
    expect(Object.keys(Object(answer.data))).toEqual([key]);
  });

  it('tells an unknown path from a wrong method', async () => {
    // The path exists, but for POST, hence 405 and not 404.
    expect(await api.call('PUT', ServiceEnum.Login, {})).toMatchObject({ status: 405 });
    expect(await api.call('GET', 'api-auth/auth/v1/nothing')).toMatchObject({ status: 404 });
  });
});

it('gives back an uploaded document byte by byte', async () => {
  const { token } = await api.signIn(signIns.employee.id);
  // Bytes such as 255 and 128 do not survive a passage through UTF-8 text, so the form is joined
  // from buffers and not from strings.
  const bytes = Buffer.from([0, 255, 13, 10, 45, 45, 128, 13, 10]);
  // Written by hand: an empty line ends the headers of the part, and `--edge--` closes the form.
  // The word must equal the boundary in the content type below.
  const form = Buffer.concat([
    Buffer.from('--edge\r\nContent-Disposition: form-data; name="file[]"; filename="my bill.pdf"\r\n\r\n'),
    bytes,
    Buffer.from('\r\n--edge--\r\n'),
  ]);
  const path = `${ServiceEnum.UploadDocument}?office_id=11&process_id=745`;
  const upload = await api.send('POST', path, form, 'multipart/form-data; boundary=edge', token);
  const { data } = JSON.parse(String(upload));
  expect(data).toMatchObject([{ original_filename: 'my bill.pdf' }]);
  // The path that the upload answered is what fetches the document again.
  const stored = JSON.stringify({ path: data[0].base_path });
  expect(await api.send('POST', ServiceEnum.GetDocument, stored, 'application/json', token)).toEqual(bytes);
});

it('answers one call wrongly on demand, and logs what was sent', async () => {
  // Ordered for one call: the first request gets 503, and the same request right after it
  // succeeds.
  await api.next('check-update', 'refuse', { status: 503, reason: 'Under repair' });
  const path = `${ServiceEnum.CheckUpdate}?os_type_id=1`;
  expect(await api.call('GET', path)).toMatchObject({ status: 503, data: { reason: 'Under repair' } });
  expect(await api.call('GET', path)).toMatchObject({ status: 200 });
  // `toMatchObject` also compares the length of a list, so the log must hold just the two update
  // checks and not the call that reads it. Path and query are logged apart.
  expect(await api.call('GET', 'demo/log')).toMatchObject({
    data: [{ path: ServiceEnum.CheckUpdate, query: { os_type_id: '1' } }, { method: 'GET' }],
  });
});

it('refuses without telling the status in the body, when asked to', async () => {
  await api.next('login', 'noStatus');
  const wrong = { username: '100101', password: 'none', is_mobile: 1 };
  const reason = 'Invalid Employee ID or password';
  // `toEqual` is needed here, since `toMatchObject` would let a `status` in the body pass
  // unnoticed.
  expect(await api.call('POST', ServiceEnum.Login, wrong)).toEqual({ message: reason, data: { reason } });
});

// Each row names a kind of fault and the part of the answer that must come out changed; keys not
// listed are not compared.
it.each<[FaultKind, Record<string, unknown>]>([
  ['statusAsWord', { told: 'success' }],
  ['created', { status: 201, data: { access: 'EDIT' } }],
  ['noData', { status: 200, data: null }],
  ['swapped', { data: [{ access: 'EDIT' }] }],
  ['nulls', { data: { access: null, days: [], date: null, id: null } }],
  ['numbersAsText', { data: { id: '7' } }],
  ['emptyLists', { data: { days: {} } }],
  ['slashedDates', { data: { date: '09/11/2026' } }],
  ['timedDates', { data: { date: '2026-11-09 00:00:00' } }],
])('says the same otherwise: %s', (kind, expected) => {
  // Has a word, an empty list, a date and a number, so that each kind of fault finds something to
  // alter.
  const answer = ok({ access: 'EDIT', days: [], date: '2026-11-09', id: 7 });
  const fault = { path: '', answer: kind, calls: 1, ms: 0, status: 200, reason: '' };
  // Calls `alter` directly, so these cases test the change alone and not how a fault is picked for
  // a call.
  expect(alter(fault, answer)).toMatchObject(expected);
});
