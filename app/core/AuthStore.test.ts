/*
 * Runs the session store inside a real RootStore, with the network calls replaced. GET and POST
 * requests are answered from the table `answers` and noted in `asked`, while Storage writes to the
 * web version of the secure storage. A test changes some answers, calls the store, and then looks
 * at its fields, at what is stored and at the navigation. Storage, stores and answers are set up
 * anew before each test, so a test must sign in or load the details itself if it needs them.
 */
import { File, Paths } from 'expo-file-system';
import { pickDocument, pickImage } from '../platform/files';
import { RootStore } from '../RootStore';
import { NetworkOps } from '../services/NetworkOps';
import type { AuthStore } from './AuthStore';
import { toDay, today } from './dates';
import { EssMenuItems, MssMenuItems } from './menu';
import { addPrefix, Storage } from './Storage';

// Jest lifts this call above the imports, so the stores already load with the web version.
jest.mock('../platform/secureStorage', () => jest.requireActual('../platform/secureStorage.web'));

/** Pickers leave a copy of what was picked on the phone. */
const mockPick = async (name: string) => {
  const copy = new File(Paths.cache, name);
  // A real file is written, so that the logout test has something in the cache to delete.
  copy.write('%PDF');
  return { assets: [{ uri: copy.uri, name }] };
};
// Factories are lifted above the constants, and Jest lets them use an outer name only if it begins
// with "mock". The arrow function puts off the use until something is picked, when mockPick
// exists.
jest.mock('expo-document-picker', () => ({ getDocumentAsync: () => mockPick('bill.pdf') }));
jest.mock('expo-image-picker', () => ({ launchImageLibraryAsync: () => mockPick('photo.jpg') }));

/**
 * Has no profile_image on purpose: loading this record removes a stored photo.
 */
const user = {
  employee_name: 'ASHA VERMA',
  employee_id: '100101',
  employee_master_id: 7,
  employee_status_id: '1',
};
const invalidToken = { status: 401, message: 'Invalid token' };
const navigation = {
  navigate: jest.fn(),
  goBack: jest.fn(),
  resetTo: jest.fn(),
  // Subscribing gives back a function that ends the subscription, here an empty one.
  onFocus: () => () => {},
};

let stores: RootStore;
let session: AuthStore;
/** The answers by the last part of the path: data, or a whole answer with its status. */
let answers: Record<string, unknown>;
/**
 * Names in the order of the requests. Tests empty it halfway to see only what is asked from then
 * on.
 */
let asked: string[];

async function answer(path: string): Promise<unknown> {
  // Cuts off the query and keeps the last part: "a/list?page=2" becomes "list".
  const name = path.split('?')[0]?.split('/').pop() ?? '';
  asked.push(name);
  const found = answers[name];
  // A function gives the whole answer itself, so it can fail, wait, or do something in between
  // such as logging out.
  if (typeof found === 'function') return found();
  // Asks whether the name is there, not whether its value is truthy: 'check-mpin': 0 is a success
  // with the data 0. A name that is not in the table answers 500, so deleting an entry makes that
  // request fail.
  return name in answers ? { status: 200, data: found } : { status: 500, data: { status: 500 } };
}

/**
 * A name that is not stored gives undefined, which toEqual treats like a missing key. Hence a
 * comparison with {} means that none of the names is stored.
 */
const stored = async (...names: string[]) => {
  const values: Record<string, string | undefined> = {};
  for (const name of names) values[name] = await Storage.get(addPrefix(name));
  return values;
};

beforeEach(async () => {
  await Storage.clear();
  await Storage.set(addPrefix('isConnected'), 'true');
  // Forgets the calls but leaves the spies in place.
  jest.clearAllMocks();
  jest.spyOn(NetworkOps, 'get').mockImplementation(answer);
  jest.spyOn(NetworkOps, 'post').mockImplementation(answer);
  // Set again for each test, which also ends the never-settling photo that one of the tests leaves
  // behind.
  jest.spyOn(NetworkOps, 'streamImage').mockResolvedValue({ success: true, data: 'photo' });
  stores = new RootStore();
  session = stores.AuthStore;
  asked = [];
  answers = {
    login: { access_token: 'token', employee_name: 'ASHA VERMA' },
    'mpin-login': { access_token: 'token' },
    'check-mpin': 1,
    'employee-div-sec-status': { status: 1 },
    'user-details': user,
  };
});

// Number and text zero count alike, but '' is no zero, which a conversion with Number would make
// of it. The second row shows that a pending profile waits while nobody has signed in during this
// run: the MPIN comes first.
test.each([
  [0, '0', true, 'profileUpdate'],
  ['0', '1', false, 'LoginWithMpin'],
  ['0', '0', false, 'CreateMpin'],
  [1, '0', true, 'CreateMpin'],
  [undefined, undefined, true, 'dashBoard'],
  ['1', '"1"', false, 'LoginWithMpin'],
  ['', '', false, 'LoginWithMpin'],
])(
  'profile status %j, MPIN %j, signed in now %j: the app opens on %s',
  (rmStatus, checkMpin, isDashboardLogin, route) => {
    Object.assign(session, { rmStatus, checkMpin, isDashboardLogin });
    expect(session.firstRoute).toBe(route);
  },
);

describe('signing in', () => {
  const signIn = () => session.login('100101', 'secret1', navigation);

  // Each row gives the answers that differ from the usual ones and the route that follows. A
  // failed check leaves its field undefined, which is not zero and so holds nobody up; the status
  // 0 inside the 500 answer must not be read. With both missing, the profile goes before the MPIN.
  test.each([
    ['as usual', {}, 'dashBoard'],
    ['without an MPIN', { 'check-mpin': 0 }, 'CreateMpin'],
    ['with an MPIN check that fails', { 'check-mpin': () => undefined }, 'dashBoard'],
    [
      'with neither profile nor MPIN',
      { 'check-mpin': 0, 'employee-div-sec-status': { status: '0' } },
      'profileUpdate',
    ],
    [
      'with a profile check that fails',
      { 'employee-div-sec-status': () => ({ status: 500, data: { status: 0 } }) },
      'dashBoard',
    ],
  ])('%s', async (_, special, route) => {
    Object.assign(answers, special);
    expect(await signIn()).toEqual({ status: true });
    expect(navigation.resetTo).toHaveBeenLastCalledWith(route);
    expect(session).toMatchObject({ isLogin: true, isLoading: false, empName: 'ASHA VERMA' });
    // Signing in waits for the details only when the profile must be completed.
    expect(asked.includes('user-details')).toBe(route === 'profileUpdate');
    expect(await stored('authToken', 'userData', 'employee_id')).toEqual({
      authToken: 'token',
      userData: 'ASHA VERMA',
      employee_id: '100101',
    });
  });

  // Only a 401 with a reason shows the server's words. A 200 is refused too unless its token is a
  // text that is not empty: [] and true are truthy, but no tokens.
  test.each([
    [{ status: 401, data: { reason: 'Wrong password' } }, 'Wrong password'],
    [{ status: 401 }, 'Something went wrong'],
    [{ status: 502 }, 'Something went wrong'],
    [{ status: 200 }, 'Something went wrong'],
    [{ status: 200, data: { access_token: [] } }, 'Something went wrong'],
    [{ status: 200, data: { access_token: true } }, 'Something went wrong'],
    [undefined, 'Something went wrong'],
  ])('answered %j says %j', async (refusal, message) => {
    answers.login = () => refusal;
    expect(await signIn()).toEqual({ status: false, message });
    // isLogin is still undefined, not false: a refused sign-in never reaches the step that begins
    // a session.
    expect(session).toMatchObject({ isLogin: undefined, isLoading: false, authToken: '' });
  });

  test('fails when the server does not accept its own token', async () => {
    answers['check-mpin'] = async () => {
      // Not awaited, yet logout empties authToken before its first wait. The sign-in goes on,
      // finds no token in enter() and fails instead of opening the app.
      void session.logout();
      return invalidToken;
    };
    expect(await signIn()).toMatchObject({ status: false });
    // Joins the logout under way, or runs another one; by then the stored token must be gone.
    await session.logout();
    expect(session.isLogin).toBe(false);
    expect(await stored('authToken')).toEqual({ authToken: undefined });
  });

  test('over a stored session leaves nothing of the last employee', async () => {
    await signIn();
    await session.getUserDetails();
    // Puts in what only the first employee may have, to see it vanish.
    Object.assign(session, { type: 'MSS', mssRights: 1, essMenu: [...EssMenuItems] });
    answers.login = { access_token: 'other', employee_name: 'NEHA JOSHI' };
    // The second employee's details fail, so the empty empId comes from the reset at sign-in and
    // not from a newer answer.
    answers['user-details'] = () => undefined;
    await session.login('100105', 'secret1', navigation);
    await session.getUserDetails();
    expect(session).toMatchObject({
      empName: 'NEHA JOSHI',
      empId: '',
      type: 'ESS',
      essMenu: [],
      isLogin: true,
    });
    // Undefined is the starting value; after a logout it would be 0.
    expect(session.mssRights).toBeUndefined();
  });

  test('takes nothing that still comes for the last employee', async () => {
    // Becomes the resolve function of the latest profile request, so the test decides when that
    // answer comes.
    let arrive = (_answer: unknown) => {};
    answers['employee-profile'] = () => new Promise((resolve) => (arrive = resolve));
    await signIn();
    await session.getUserDetails();
    // Awaiting it here would hang, since its answer comes only with arrive() after the second
    // sign-in.
    const late = session.getParticulars(['profile']);
    await session.login('100105', 'secret1', navigation);
    arrive({ status: 200, data: { bank: { account_number: '320188445001' } } });
    await late;
    expect(session.bankAccountNumber).toBeUndefined();
  });

  test('an MPIN that was skipped counts as there, also at the next start', async () => {
    answers['check-mpin'] = 0;
    await signIn();
    await session.mpinSkip(navigation);
    expect(navigation.resetTo).toHaveBeenLastCalledWith('dashBoard');
    // The sign-in had stored "0" from the check, so this shows that skipping overwrites it.
    expect(await stored('mpin')).toEqual({ mpin: '1' });
  });
});

describe('logging out', () => {
  // Serves twice: its keys say what to read after the logout, its values what must be found. The
  // photo is the text that streamImage gives, not its path.
  const kept = { isConnected: 'true', userData: 'ASHA VERMA', employee_id: '100101', image: 'photo' };

  beforeEach(async () => {
    await session.login('100101', 'secret1', navigation);
    answers['user-details'] = { ...user, profile_image: 'photos/1.png' };
    await session.getUserDetails();
  });

  test('keeps what the next sign-in greets with, and two logouts at once are one', async () => {
    // showAlert is set here because reset() puts it back, unlike the other three.
    Object.assign(session, { type: 'MSS', mssRights: 1, mssMenu: [...MssMenuItems], showAlert: true });
    // Data in another store shows that the reset goes beyond the session.
    stores.Corehr.employeList = [{ label: 'ASHA VERMA', value: '100101' }];
    // The spy still calls the real method. It comes after the clearing in beforeEach, so only
    // logouts are counted.
    const clear = jest.spyOn(Storage, 'clear');
    // The second call comes while the first is running and gets the same promise.
    await Promise.all([session.logout(), session.logout()]);
    expect(clear).toHaveBeenCalledTimes(1);
    expect(await stored(...Object.keys(kept))).toEqual(kept);
    expect(await stored('authToken', 'mpin', 'rmStatus')).toEqual({});
    expect(session).toMatchObject({
      isLogin: false,
      isDashboardLogin: false,
      authToken: '',
      type: 'ESS',
      mssRights: 0,
      mssMenu: [],
      empId: '',
      profileImage: '',
      empName: 'ASHA VERMA',
      showAlert: true,
    });
    expect(stores.Corehr.employeList).toEqual([]);
  });

  test('leaves no picked document on the phone', async () => {
    await pickDocument([]);
    await pickImage('gallery');
    // Without this check the test would also pass if the pickers had left nothing.
    expect(Paths.cache.list()).not.toEqual([]);
    await session.logout();
    expect(Paths.cache.list()).toEqual([]);
  });

  test('breaks off transfers, and leaves a photo that still comes to nobody', async () => {
    // Signing in ends transfers as well. The spy is set after that, so the one call counted is the
    // logout's.
    const endTransfers = jest.spyOn(NetworkOps, 'endTransfers');
    let arrive = (_photo: { success: boolean; data: string }) => {};
    // Holds back only the next photo; later ones are answered as usual.
    jest.mocked(NetworkOps.streamImage).mockReturnValueOnce(new Promise((resolve) => (arrive = resolve)));
    const late = session.getUserImage('photos/2.png');
    await session.logout();
    expect(endTransfers).toHaveBeenCalledTimes(1);
    arrive({ success: true, data: 'late photo' });
    await late;
    expect(session.profileImage).toBe('');
    // The stored photo outlives the logout, and 'late photo' must not replace it.
    expect(await stored('image')).toEqual({ image: 'photo' });
  });

  test('answers that arrive afterwards change nothing', async () => {
    answers['mss-link'] = { allowMss: 1 };
    // The logout happens while this answer is under way. The wait before it gives the rights
    // request time to be answered within the old session.
    answers['user-details'] = async () => {
      await new Promise(setImmediate);
      await session.logout();
      return { status: 200, data: user };
    };
    await Promise.all([session.getUserDetails(), session.getUserRights()]);
    expect(session).toMatchObject({ isLogin: false, isKnown: false, empId: '', profileImage: '' });
    // The answer said 1, but getUserRights holds it until the details are done. By then the
    // session number has grown, so it is dropped and the 0 set by the logout stays.
    expect(session.mssRights).toBe(0);
  });
});

/**
 * The two menus name the id differently: menuRows('process_id', [82]) gives [{ process_id: 82 }],
 * while the manager's rows use processId.
 */
const menuRows = (key: string, ids: (string | number)[]) => ids.map((id) => ({ [key]: id }));
/** The tiles that need a grant. */
const granted = (tiles: { key: string; processId?: string }[]) =>
  tiles.filter(({ processId }) => processId).map(({ key }) => key);

// 147 and 149 each open the same tile, as one is its process and the other its second one. Ids are
// compared as texts, so 555 and '555' are equal. 704 opens nothing here, though it does on the
// manager side.
test.each([
  [[], []],
  [[82, '147'], ['myAdvance']],
  [['149'], ['myAdvance']],
  [[555], ['handsetReimburse']],
  [[704], []],
])('the employee side with the processes %j shows %j', async (ids, keys) => {
  answers['ess-menu'] = menuRows('process_id', ids);
  const tiles = await session.getEssMenu(EssMenuItems);
  expect(granted(tiles)).toEqual(keys);
  // Has no process, so it shows even when nothing is granted.
  expect(tiles.map(({ key }) => key)).toContain('directory');
});

test.each([
  [[], []],
  [['555'], ['handsetReimburseMss']],
  [[704], ['handsetReimburseMss']],
])('the manager side with the processes %j shows %j', async (ids, keys) => {
  answers['mss-menu'] = menuRows('processId', ids);
  expect(granted(await session.getMssMenu(MssMenuItems))).toEqual(keys);
});

test('a menu that could not be had grants nothing: the former one stays', async () => {
  // Neither menu is in the table, so both requests fail and the empty starting lists come back.
  expect(await session.getMssMenu(MssMenuItems)).toEqual([]);
  expect(await session.getEssMenu(EssMenuItems)).toEqual([]);
  answers['mss-menu'] = menuRows('processId', [704]);
  const former = await session.getMssMenu(MssMenuItems);
  delete answers['mss-menu'];
  expect(await session.getMssMenu(MssMenuItems)).toEqual(former);
});

/**
 * 86,400,000 milliseconds are one day.
 */
const yesterday = toDay(new Date(Date.now() - 86_400_000));

// The statuses 9, 10, 21 and 22 test both edges: 10 and 21 are out of service, their outer
// neighbours are not. The day of retirement itself still counts as service, and a date that cannot
// be read ends nothing.
test.each([
  [9, undefined, true],
  [10, undefined, false],
  [21, undefined, false],
  [22, '', true],
  [1, yesterday, false],
  [1, today(), true],
  [1, '2999-01-01', true],
  [1, 'not known', true],
])('status %i and retirement %j: in service %j', async (employeeStatusId, retirement_date, isInService) => {
  Object.assign(session, { employeeStatusId, retirement_date });
  // Grants the tile and the manager's rights to everybody, so that whatever is missing afterwards
  // is due to the status.
  answers['ess-menu'] = menuRows('process_id', [147]);
  answers['mss-link'] = { allowMss: 1 };
  const keys = (await session.getEssMenu(EssMenuItems)).map(({ key }) => key);
  if (isInService) expect(keys).toContain('myAdvance');
  else expect(keys.sort()).toEqual(['directory', 'policies']);
  await session.getUserRights();
  expect(session.mssRights).toBe(isInService ? 1 : 0);
});

test('counts feed their tiles; one that fails leaves all as they were', async () => {
  // 100 is shown as '99+', while 99 stays a number and 0 is kept as a count.
  answers['pending-count-leave'] = { total: 100 };
  answers['newspaper-request-count'] = { total: 99 };
  answers['attendance-regularization-pendingcount'] = { total: 0 };
  await session.getMssModuleCount();
  const counts = [
    { name: 'leaveRequests', count: '99+' },
    { name: 'MssNewspaper', count: 99 },
    { name: 'attendanceRegularizationMss', count: 0 },
  ];
  expect(session.mssModuleCounts).toEqual(counts);
  // This request succeeds, but the newspaper count fails. The three are replaced together or not
  // at all, so the 5 must not appear.
  answers['pending-count-leave'] = { total: 5 };
  delete answers['newspaper-request-count'];
  await session.getMssModuleCount();
  expect(session.mssModuleCounts).toEqual(counts);

  // Texts are parsed and an empty one adds nothing: 2 + 3 + 0 = 5. The failed request that follows
  // leaves the 5.
  answers['pending-manager-requests'] = {
    total: { leave: { count: '2' }, travel: { count: 3 }, gift: { count: '' } },
  };
  await session.getNotificationCount();
  delete answers['pending-manager-requests'];
  await session.getNotificationCount();
  expect(session.notificationCount).toBe(5);
});

test('notifications: pages are appended, an empty one is the last, and a failed one is none', async () => {
  const page = { Policies: [{ notification: 'A new policy' }], Holidays: [{ notification: 'A holiday' }] };
  // Sets the next answer and loads one page. No sign-in is needed: the first call finds no record
  // and loads the details itself.
  const answered = (data: unknown) => {
    answers['bell-notification-view-all'] = data;
    return session.getNotificationData();
  };
  expect(await answered(page)).toBe(true);
  // The failed answer carries a section as well, which must not reach the list.
  expect(await answered(() => ({ status: 500, data: { Policies: page.Policies } }))).toBe(false);
  expect(await answered(page)).toBe(true);
  expect(session.stopPaging).toBe(false);
  expect(await answered([])).toBe(true);
  expect(session.stopPaging).toBe(true);
  const titles = session.notificationData.map(({ title }) => title);
  // Sections with the same title stay apart: two good pages of two give four, and the failed and
  // the empty page add none.
  expect(titles).toEqual(['Policies', 'Holidays', 'Policies', 'Holidays']);
});

describe('the record of the employee', () => {
  const details = { ...user, employee_master_id: 7, division_name: 'Accounts' };

  test('has each particular in its own place', async () => {
    // Every value differs from the others, so two fields that were swapped would show.
    answers['user-details'] = {
      ...details,
      designation_name: 'Manager',
      designation_id: 35,
      division_id: 21,
      office_name: 'New Delhi',
      office_id: 11,
      category_title: 'Class I',
      category_id: 4,
      section_name: 'Pay',
      section_id: 211,
      present_addr_line1: '12 Lake View',
      perm_addr_line1: '7 Park Street',
    };
    await session.getUserDetails();
    expect(session).toMatchObject({
      designationName: 'Manager',
      designation_id: 35,
      division: 'Accounts',
      division_id: 21,
      office: 'New Delhi',
      office_id: 11,
      category_title: 'Class I',
      category_id: 4,
      sectionName: 'Pay',
      sectionId: 211,
      presentAddress1: '12 Lake View',
      permanentAddress1: '7 Park Street',
    });
  });

  test('that could not be loaded is asked for again before it is needed', async () => {
    answers['user-details'] = () => ({ status: 500 });
    await session.getUserDetails();
    // Asks once more by itself, and that request fails too.
    expect(await session.knowsEmployee()).toBe(false);
    answers['user-details'] = details;
    expect(await session.knowsEmployee()).toBe(true);
    // Emptied so that the check below proves that a known record costs no further request.
    asked = [];
    expect(await session.knowsEmployee()).toBe(true);
    expect(asked).toEqual([]);
  });

  test('keeps what a later answer lacks', async () => {
    answers['user-details'] = details;
    await session.getUserDetails();
    // A null name and a missing number leave the old values, while the division is replaced.
    answers['user-details'] = { employee_name: null, division_name: 'Audit' };
    await session.getUserDetails();
    expect(session).toMatchObject({
      empName: 'ASHA VERMA',
      empId: '100101',
      empMasterId: 7,
      division: 'Audit',
    });
    expect(await stored('userData', 'employee_id')).toEqual({
      userData: 'ASHA VERMA',
      employee_id: '100101',
    });
  });

  test('has particulars that come once; one that failed is asked for again, a refused one is not', async () => {
    answers['user-details'] = details;
    answers.list = { father_name: 'RAM VERMA' };
    // Three outcomes in the first round: the list arrives, this one is refused with 404, and
    // employee-profile, absent from the table, fails with 500. Only the last is asked for again.
    answers['house-emp-details'] = () => ({ status: 404 });
    await session.getUserDetails();
    await session.getParticulars();
    asked = [];
    // Odd shapes on purpose: the number must become a text, and an object or nothing in place of a
    // list must become an empty list.
    answers['employee-profile'] = { personal_info: [], bank: { account_number: 123456789 }, dependent: {} };
    await session.getParticulars();
    expect(asked).toEqual(['employee-profile']);
    expect(session).toMatchObject({ fatherName: 'RAM VERMA', bankAccountNumber: '123456789' });
    expect(session.profileData).toMatchObject({ qualification: [], dependent: [] });
  });

  test('does not wait for photo, counter and particulars', async () => {
    // If getUserDetails awaited one of these, the test would run into its time limit.
    const never = () => new Promise(() => {});
    Object.assign(answers, { 'pending-manager-requests': never, 'house-emp-details': never, list: never });
    jest.mocked(NetworkOps.streamImage).mockReturnValue(new Promise(() => {}));
    answers['user-details'] = { ...details, profile_image: 'photos/1.png' };
    expect(await session.getUserDetails()).toMatchObject({ status: 200 });
    expect(session.isLoading).toBe(false);
  });
});

test('a password sign-in with another number leaves neither name nor photo of the last employee', async () => {
  const last = { employee_id: '100101', userData: 'ASHA VERMA', image: 'photo' };
  const keep = async () => {
    for (const [name, value] of Object.entries(last)) await Storage.set(addPrefix(name), value);
  };
  await keep();
  // Without a name in the answer, what is stored depends on the number alone.
  answers.login = { access_token: 'token' };
  await session.login('100101', 'secret1', navigation);
  expect(await stored('userData', 'image')).toEqual({ userData: 'ASHA VERMA', image: 'photo' });
  // Both sign-ins start from the same stored values; only the number differs.
  await keep();
  await session.login('100105', 'secret1', navigation);
  expect(await stored('employee_id', 'image')).toEqual({ employee_id: '100105' });
  expect((await stored('userData')).userData).toBeFalsy();
});

test('nobody skips the MPIN without having signed in during this run', async () => {
  // This is how a session left by an earlier run looks: logged in, but not during this one.
  Object.assign(session, { isLogin: true, checkMpin: '0' });
  await session.mpinSkip(navigation);
  expect(navigation.navigate).toHaveBeenLastCalledWith('login');
  expect(session.isDashboardLogin).toBe(false);
});

test('an employee without a photo does not keep that of the last one', async () => {
  await Storage.set(addPrefix('image'), 'photo of the last one');
  // A failed request says nothing about the photo, so the stored one stays. Only details that
  // arrive without a photo remove it.
  answers['user-details'] = () => undefined;
  await session.getUserDetails();
  expect(await stored('image')).toEqual({ image: 'photo of the last one' });
  answers['user-details'] = user;
  await session.getUserDetails();
  expect((await stored('image')).image).toBeFalsy();
});
