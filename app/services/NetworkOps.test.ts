/*
 * Pins down what callers of NetworkOps get for every kind of answer, and what goes out to the
 * server. The HTTP request, the document saver, the alert and the toast are mocked, while Storage
 * works on the web variant of the secure storage. Before each test a connected, signed-in state is
 * set up; a test then queues answers and looks at the result, at the mocked calls or at the
 * session's logout.
 */
import { addPrefix, Storage } from '../core/Storage';
import { openAlert } from '../platform/alert';
import { saveAndOpen } from '../platform/documents';
import { request } from '../platform/http';
import { showToast } from '../platform/toast';
import { NetworkOps } from './NetworkOps';

jest.mock('../platform/http');
jest.mock('../platform/documents');
jest.mock('../platform/alert');
jest.mock('../platform/toast');
jest.mock('../platform/secureStorage', () => jest.requireActual('../platform/secureStorage.web'));

const http = jest.mocked(request);
/**
 * Stands for the signed-in session that authInit hands over; the count of logout calls shows
 * whether NetworkOps ended it.
 */
const session = { authToken: 'secret-token', init: jest.fn(), logout: jest.fn() };
/**
 * Silenced and recorded: the test on secrets reads all that was printed from these spies.
 */
const consoles = (['log', 'info', 'warn', 'error'] as const).map((name) =>
  jest.spyOn(console, name).mockImplementation(),
);

function answer(status: number, body: unknown) {
  // A string goes out as it is, so that a body can be something other than JSON, such as HTML or
  // nothing.
  const text = typeof body === 'string' ? body : JSON.stringify(body);
  http.mockResolvedValueOnce({ status, text, bytes: new Uint8Array(), base64: () => 'cGhvdG8=' });
}

beforeEach(async () => {
  // Clears the recorded calls but not answers still queued; a test that leaves one over must reset
  // the mock itself.
  jest.clearAllMocks();
  session.authToken = 'secret-token';
  await Storage.set(addPrefix('isConnected'), 'true');
  await Storage.set(addPrefix('authToken'), 'secret-token');
  await NetworkOps.authInit(session);
});

/**
 * Its own status of 200 shows which status wins: a post answered 422 with this body returns it
 * unchanged. Where the body's status is missing or a word, as 'OK', the HTTP status takes its
 * place.
 */
const body = { status: 200, message: 'from the body', data: [1] };
const html = '<h1>Bad gateway</h1>';

// method, HTTP status and body of the answer, what the caller gets
test.each([
  ['get', 200, body, body],
  ['get', 201, body, body],
  ['get', 201, { data: 1 }, { status: 201, data: 1 }],
  ['get', 200, html, undefined],
  ['get', 200, '', undefined],
  ['get', 200, { status: 'OK', data: 1 }, { status: 200, data: 1 }],
  ['get', 204, '', { status: 204 }],
  ['get', 422, body, { status: 422, data: body }],
  ['get', 502, html, { status: 502, data: undefined }],
  ['post', 200, body, body],
  ['post', 201, body, body],
  ['post', 204, '', { status: 204 }],
  ['post', 200, html, undefined],
  ['post', 422, body, body],
  ['post', 422, { status: 'error', data: {} }, { status: 422, data: {} }],
  ['post', 422, { data: {} }, { status: 422, data: {} }],
  ['post', 500, html, { status: 500 }],
  ['post', 202, body, 'fails'],
  ['patch', 204, '', { status: 204 }],
  ['put', 204, '', { status: 204 }],
  ['delete', 200, body, body],
  ['delete', 404, body, body],
  ['delete', 204, '', { status: 204 }],
] as const)('%s answered %i with %j', async (method, status, content, result) => {
  answer(status, content);
  // 'fails' marks a rejected call, as for a post answered 202. The methods differ on errors: for a
  // 422, get wraps the whole body as data, while post returns the body itself. A 200 that is not
  // JSON gives undefined.
  expect(await NetworkOps[method]('some/path').catch(() => 'fails')).toEqual(result);
});

test('without an answer get has no result and the others fail; each gives up after a minute', async () => {
  http.mockRejectedValue(new Error('The server did not answer in time'));
  expect(await NetworkOps.get('some/path')).toBeUndefined();
  for (const method of ['post', 'patch', 'put', 'delete'] as const)
    await expect(NetworkOps[method]('some/path')).rejects.toThrow('in time');
  // One call of get and four of the others, each with 60,000 milliseconds.
  expect(http.mock.calls.map(([{ timeout }]) => timeout)).toEqual(Array(5).fill(60_000));
});

// Nothing but the text 'true' counts as connected: a missing flag stops the call as 'false' does.
test.each([undefined, 'false', 'null'])('with the connectivity flag %j nothing is sent', async (flag) => {
  await Storage.remove(addPrefix('isConnected'));
  await Storage.set(addPrefix('isConnected'), flag);
  const message = 'No Internet Connection, Please try again after sometime.';
  const offline = { status: 502, message };
  expect(await NetworkOps.get('some/path')).toEqual(offline);
  expect(await NetworkOps.delete('some/path')).toEqual(offline);
  expect(await NetworkOps.fetchBlobPost('some/path', { path: 'a.pdf' })).toEqual(offline);
  expect(await NetworkOps.streamImage('some/path', { path: 'a.png' })).toEqual({ success: false });
  expect(http).not.toHaveBeenCalled();
  expect(saveAndOpen).not.toHaveBeenCalled();
  // One toast for each of the four calls above, the photo included, although its result carries no
  // message.
  expect(showToast).toHaveBeenCalledTimes(4);
  expect(showToast).toHaveBeenCalledWith(message, 'error');
});

test('the newest token is sent, with the headers that the caller replaces', async () => {
  // The session object still holds 'secret-token', so the header shows that the token is read from
  // Storage at the time of the call.
  await Storage.set(addPrefix('authToken'), 'newer');
  answer(200, body);
  // The override must use the same odd spelling as the default key: it then replaces that header,
  // and no second one appears.
  await NetworkOps.post('some/path', { a: 1 }, { headerOverrides: { 'content-Type': 'text/csv' } });
  expect(http).toHaveBeenLastCalledWith(
    expect.objectContaining({
      method: 'POST',
      url: expect.stringMatching(/\/\/[^/]+\/some\/path$/),
      body: '{"a":1}',
      headers: {
        Accept: 'application/json',
        'content-Type': 'text/csv',
        Authorization: 'Bearer newer',
        isMobile: 'true',
      },
    }),
  );
});

test.each([
  ['leave/7 8/a%20b?name=a/b', '/leave/7%208/a%20b?name=a/b'],
  ['corehr//list', '/corehr//list'],
  ['leave/5#x', '/leave/5%23x'],
  ['leave/../../auth/login', undefined],
  ['leave/%2E.', undefined],
  ['leave/7%2f..%2fsurvey', undefined],
  ['leave/7%5C..', undefined],
])('the path %s is called as %s', async (path, end) => {
  answer(200, body);
  // A path without an expected end must give undefined and send nothing. Those are the ones that
  // climb with dot segments, be the dots or the slashes plain or encoded. Otherwise a space
  // becomes %20, an existing %20 is not encoded twice, and # becomes %23.
  expect(await NetworkOps.get(path)).toEqual(end && body);
  if (end) expect(http.mock.lastCall?.[0].url.endsWith(end)).toBe(true);
  else expect(http).not.toHaveBeenCalled();
  // A refused path leaves its queued answer unused, and the next test would receive it.
  http.mockReset();
});

test('transfers end with the session, and the next one has its own', async () => {
  answer(200, '');
  await NetworkOps.streamImage('some/path', { path: 'a.png' });
  await NetworkOps.fetchBlobPost('some/path', { path: 'a.pdf' });
  // Reaches both kinds of transfer: the photo goes through request and the document through
  // saveAndOpen. The post afterwards must get a fresh signal, or the next session could send
  // nothing.
  NetworkOps.endTransfers();
  expect(http.mock.lastCall?.[0].signal?.aborted).toBe(true);
  expect(jest.mocked(saveAndOpen).mock.lastCall?.[0].signal.aborted).toBe(true);
  answer(200, body);
  await NetworkOps.post('some/path', new FormData());
  expect(http.mock.lastCall?.[0].signal?.aborted).toBe(false);
});

describe('an invalid token', () => {
  // The session ends on an HTTP 401 with exactly this message; a body without a status is enough,
  // but one that names another status is not.
  const invalid = { status: 401, message: 'Invalid token' };

  test.each(['get', 'post', 'patch', 'put', 'delete'] as const)('ends the session: %s', async (method) => {
    answer(401, invalid);
    await NetworkOps[method]('some/path');
    expect(session.logout).toHaveBeenCalledTimes(1);
  });

  test('ends the session also where the answer has no status of its own', async () => {
    answer(401, { message: invalid.message });
    await NetworkOps.get('some/path');
    expect(session.logout).toHaveBeenCalledTimes(1);
  });

  test.each([
    [401, { ...invalid, message: 'invalid token' }],
    [401, { ...invalid, status: 403 }],
    [401, html],
    [401, 'null'],
    [200, invalid],
  ])('is not what %i with %j says', async (status, content) => {
    // The near misses: other capitals, a 403 in the body, HTML, a JSON null that has no fields to
    // read, and the right body under HTTP 200.
    answer(status, content);
    await NetworkOps.get('some/path');
    expect(session.logout).not.toHaveBeenCalled();
  });

  test('of an earlier session leaves the present one alone', async () => {
    // The token changes while the call is under way, as when someone signs in anew before the old
    // answer arrives. The caller still gets its 401, but the new session must live on.
    http.mockImplementationOnce(async () => {
      session.authToken = 'token of the next sign-in';
      return { status: 401, text: JSON.stringify(invalid), bytes: new Uint8Array(), base64: () => '' };
    });
    expect(await NetworkOps.get('some/path')).toMatchObject({ status: 401 });
    expect(session.logout).not.toHaveBeenCalled();
  });
});

test('the console gets neither the token nor what was sent or answered', async () => {
  // The marked words lie in the token, the message, the data, the query and the sent password, so
  // a leak from any of them shows.
  const secret = { status: 422, message: 'salary 90000', data: { access_token: 'secret-token' } };
  for (const status of [200, 422]) {
    for (const method of ['get', 'post'] as const) {
      answer(status, secret);
      await NetworkOps[method]('some/path?name=ASHA', { password: 'secret1' });
    }
  }
  http.mockRejectedValueOnce(new Error('The server cannot be reached'));
  await NetworkOps.get('some/path?name=ASHA');
  const printed = consoles.flatMap(({ mock }) => mock.calls).join('\n');
  // Proves that something was printed at all; otherwise the next check would pass on an empty
  // console.
  expect(printed).toMatch(/some\/path/);
  expect(printed).not.toMatch(/secret|salary|90000|ASHA/);
});

test.each([
  ['2024/slip.PDF', 'slip.PDF', 'application/pdf'],
  ['bills/a.b.jpg', 'a.b.jpg', 'image/jpg'],
  ['bills/a.pdf?v=1.2#x', 'a.pdf?v=1.2#x', 'application/pdf'],
])('the document %s is saved as %s, of the type %s', async (path, name, type) => {
  jest.mocked(saveAndOpen).mockResolvedValueOnce(200);
  await NetworkOps.fetchBlobPost('some/path', { path });
  // The name is what follows the last slash, with its query kept. The type comes from the
  // extension in small letters, and the dot in ?v=1.2 must not mislead it. Documents get five
  // minutes, five times as long as other calls.
  expect(saveAndOpen).toHaveBeenLastCalledWith(expect.objectContaining({ name, type, timeout: 300_000 }));
});

test('a document that the server refuses is reported; one that never comes ends quietly', async () => {
  jest.useFakeTimers();
  jest.mocked(saveAndOpen).mockRejectedValueOnce(new Error('The server cannot be reached'));
  expect(await NetworkOps.fetchBlobPost('some/path', { path: 'a.pdf' })).toBeUndefined();
  // The alert comes by a timer, so the timers must run here too before its absence means anything.
  jest.runAllTimers();
  expect(openAlert).not.toHaveBeenCalled();

  jest.mocked(saveAndOpen).mockResolvedValueOnce(404);
  await NetworkOps.fetchBlobPost('some/path', { path: 'a.pdf' });
  jest.runAllTimers();
  expect(openAlert).toHaveBeenCalledWith('TAVU', 'No such file exist', expect.anything(), false);
  // The tests that follow expect the real clock.
  jest.useRealTimers();
});

test('a photo comes as base64 text, a refused one as the empty text, a lost one as no text', async () => {
  const photo = () => NetworkOps.streamImage('some/path', { path: 'a.png' });
  answer(200, '');
  expect(await photo()).toEqual({ success: true, data: 'cGhvdG8=' });
  answer(403, '');
  expect(await photo()).toEqual({ success: false, data: '' });
  http.mockRejectedValueOnce(new Error('The server cannot be reached'));
  // After a lost connection data holds the error itself, so a caller must look at success before
  // using data as text.
  expect(await photo()).toEqual({ success: false, data: expect.any(Error) });
});
