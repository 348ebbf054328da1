/*
 * Drives the whole app through the gestures of a phone's owner, against a demo API that runs once
 * for the file. Each test sets the state of the shared `phone` object, starts the app, acts by
 * visible names, and then checks what the phone or the API was left with. The `phone` object
 * outlives a call of `start()`, so a second start in a test finds what the first one stored.
 */
import { ServiceEnum } from '../app/services/ServiceEnum';
import { type Demo, startDemo } from '../demo/client';
import { MPIN, signIns } from '../demo/people';
import {
  answerAlert,
  busy,
  comeBack,
  find,
  goBack,
  holds,
  idle,
  openLayer,
  press,
  read,
  sees,
  signIn,
  start,
  stop,
  type,
} from './gestures';
import { filesLeft, phone } from './phone';

let demo: Demo;
beforeAll(async () => {
  demo = await startDemo();
  phone.port = demo.port;
});
afterAll(() => {
  stop();
  return demo.close();
});
// A fresh resolved `signal` matters here: a test that failed while holding its calls back would
// otherwise block the calls of the next one.
beforeEach(async () => {
  demo.reset();
  Object.assign(phone, { isOnline: true, hasViewer: true, signal: Promise.resolve(), alerts: [], pages: [] });
  phone.secrets.clear();
  await phone.storage.clear();
});

test('a request goes out with its document, and no way back leads out of it meanwhile', async () => {
  start();
  await signIn();
  expect(phone.statusBar).toBe('dark-content');
  await press('Laptop Mobile Handset Buy Back');
  await press('Add request');
  await find('heading', /^Apply/);
  await idle();
  await goBack();
  await press('Add request');

  await press('Request For *', 'combobox');
  await find('radio', 'Laptop');
  expect(openLayer()?.props.supportedOrientations).toContain('landscape');
  await goBack();
  await press('Request For *', 'combobox');
  await press('Laptop', 'radio');
  await press('Submit');
  await holds('Swift 14');
  await type('remarks *', 'I would like to keep it');
  phone.document = { name: 'my bill.pdf', content: '%PDF bill' };
  await press('Upload Document');
  await type('Document Name', 'Letter');

  // Calls wait for `phone.signal` before they leave, so the submission stays under way until
  // `goOn()` is called. The promise runs its function at once, which sets `goOn` before the button
  // is pressed.
  let goOn = () => {};
  phone.signal = new Promise((resolve) => {
    goOn = resolve;
  });
  await press('Submit');
  // Going back before the app is busy would test nothing, as the form may still be left then.
  await busy();
  await goBack();
  await find('heading', /^Apply/);
  goOn();
  await find('button', 'Add request');

  const [request] = await demo.sent(ServiceEnum.laptopMobileHandsetBuyBack);
  const { document_name, document_path } = Object(request).attachment[0];
  expect(document_name).toMatch(/-my_bill\.pdf$/);
  const { token } = await demo.signIn(signIns.employee.id);
  const path = JSON.stringify({ path: document_path });
  const stored = await demo.send('POST', ServiceEnum.GetDocument, path, 'application/json', token);
  expect(String(stored)).toBe('%PDF bill');
  // Stays empty only if no call carried credentials and, on Android, each one was sent with
  // `no-store`.
  expect([...phone.kept]).toEqual([]);
});

test('an update leads to the store, and is offered to those who come back from where there was no network', async () => {
  // The test runs for Android and for iOS, so both pages are set.
  Object.assign(process.env, { EXPO_PUBLIC_PLAY_STORE_PAGE: 'store', EXPO_PUBLIC_APP_STORE_PAGE: 'store' });
  await demo.call('POST', 'demo/update', { update: 1 });
  phone.isOnline = false;
  start();
  await press('Login with Employee ID');
  await find('button', 'LOGIN');
  phone.isOnline = true;
  comeBack();
  expect(await answerAlert(['Skip', 'Update'], 'Update')).toContain('newer version');
  expect(phone.pages).toEqual(['store']);
  expect(sees(/^No Internet/)).toBe(false);
});

test('without a store page an update is only told', async () => {
  Object.assign(process.env, { EXPO_PUBLIC_PLAY_STORE_PAGE: '', EXPO_PUBLIC_APP_STORE_PAGE: '' });
  await demo.call('POST', 'demo/update', { update: 1 });
  start();
  await answerAlert(['Skip'], 'Skip');
  // `answerAlert` has emptied the list of alerts, so the empty list below speaks of this second
  // update, which is told on the screen instead.
  await demo.call('POST', 'demo/update', { update: 2 });
  start();
  await read(/newer version/);
  expect(phone.alerts).toEqual([]);
});

test('the next start asks for the MPIN, and signing out leaves neither token nor documents', async () => {
  start();
  await signIn();
  // The token is still among the phone's secrets, so this start leads to the MPIN.
  start();
  await type('MPIN', MPIN);
  await press('LOGIN');
  await press(/^Documents/);
  await press(/^Gift Noting/);
  phone.hasViewer = false;
  await press('View Document');
  await answerAlert(['Cancel', 'Ok'], 'Ok');
  await read(/^No app on this phone/);
  // Shows that there is something to remove, without which the empty result after signing out
  // would prove nothing.
  expect([phone.secrets.size, filesLeft()]).toEqual([1, ['documents']]);

  await press('Profile');
  await press('Log Out');
  await find('button', 'Login with MPIN');
  expect([phone.secrets.size, filesLeft()]).toEqual([0, []]);
});
