/*
 * Runs the app's real stores, lists and forms against the demo API. The mocked `request` hands the
 * app's calls to `mockDemo`, which the tests share and which is reset after each. The first test
 * opens the lists of an employee and of a manager and gathers what they lack; the second sends
 * stored requests again through their forms and compares the records before and after. Both
 * collect their findings and check them once at the end, so one run names them together.
 */
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { when } from 'mobx';
import type { FilterValues } from '../app/components/common/forms/FilterForm';
import { StatusId } from '../app/core/constants';
import { toDay } from '../app/core/dates';
import { addPrefix, Storage } from '../app/core/Storage';
import type { request } from '../app/platform/http';
import { RootStore } from '../app/RootStore';
import { statusOf } from '../app/workflow/requests/cells';
import type { OwnDescription, RequestDescription } from '../app/workflow/requests/RequestDescription';
import { RequestList } from '../app/workflow/requests/RequestList';
import type { RequestModel } from '../app/workflow/requests/RequestModel';
import { inStatus } from '../app/workflow/requests/rows';
import { type Demo, startDemo } from './client';
import { PASSWORD, signIns } from './people';

/* The app's own lists and forms, answered by this API: what only one of the two knows is noticed here. */

let mockDemo: Demo;
jest.mock('../app/platform/http', () => ({
  request: async ({ method, url, headers, body }: Parameters<typeof request>[0]) => {
    const path = url.replace(/^(https?:\/\/[^/]+)?\//, '');
    const token = headers.Authorization?.replace('Bearer ', '');
    const text = String(await mockDemo.send(method, path, String(body ?? ''), 'application/json', token));
    // a photo tells no status
    return { text, status: (text.startsWith('{') && JSON.parse(text).status) || 200, base64: () => '' };
  },
}));

type Form = Pick<RequestDescription<RequestModel>, 'title' | 'own' | 'form'> & Partial<OwnDescription>;
/**
 * Filled as the modules of the screens are loaded. Jest lifts `jest.mock` above the other code and
 * lets its factory use outer variables such as this one because their names begin with `mock`.
 */
const mockForms: Form[] = [];
jest.mock('../app/workflow/requests/RequestScreens', () => {
  const real = jest.requireActual('../app/workflow/requests/RequestScreens');
  const noting = (make: (type: Form) => unknown) => (type: Form) => {
    mockForms.push(type);
    return make(type);
  };
  return { ...real, requestScreens: noting(real.requestScreens), formScreen: noting(real.formScreen) };
});
jest.mock('../app/platform/secureStorage', () => jest.requireActual('../app/platform/secureStorage.web'));

beforeAll(async () => {
  mockDemo = await startDemo();
  jest.spyOn(console, 'log').mockImplementation();
  await Storage.set(addPrefix('isConnected'), 'true');
});
afterEach(() => mockDemo.reset());
afterAll(() => mockDemo.close());

async function storesOf({ id }: { id: string }): Promise<RootStore> {
  const stores = new RootStore();
  const nowhere = { navigate() {}, goBack() {}, resetTo() {}, onFocus: () => () => {} };
  await stores.AuthStore.login(id, PASSWORD, nowhere);
  return stores;
}

/** Every list of every store by its name. */
const listsOf = (stores: RootStore) =>
  Object.keys(Object.getOwnPropertyDescriptors(RootStore.prototype)).flatMap((store) =>
    Object.entries(Object(Reflect.get(stores, store))).flatMap(([name, list]): [string, RequestList][] =>
      list instanceof RequestList ? [[`${store}.${name}`, list]] : [],
    ),
  );

/** What the rows, cards and filter of a list lack. */
async function lackingIn(list: RequestList): Promise<string[]> {
  const { rows, source } = list;
  const [row] = rows;
  if (!row) return ['rows'];
  await list.loadDetails(row);
  const { id, uniqueId, process_id } = row;
  const date = toDay(row.requestDate);
  const has: Record<string, unknown> = {
    id,
    uniqueId,
    date,
    status: rows.some(statusOf),
    access: rows.some(({ access }) => access),
    details: row.details,
  };
  if (source.workflow) {
    // The rights may come after the details. A refused access ends the wait as well; otherwise
    // such a row would hold the test until it times out.
    await when(() => row.addReviewer !== undefined || !!row.hasNoAccess);
    has.employee = row.employeeName && row.employeeNumber;
    has.rights = row.addReviewer;
  }
  if (source.paging) {
    await mockDemo.call('POST', 'demo/fill', { process_id, count: 12 });
    await list.load();
    await list.next();
    has.pages = list.rows.length > 12;
  }
  const choices: FilterValues = {};
  for (const field of list.filters) {
    // A picker takes its last option, a text field the number of the first row, and any other
    // field its day. A picker without options gets no choice, so the counts compared below differ
    // and `filter` is reported.
    const choice = field.type === 'picker' ? field.data.at(-1) : field.type === 'input' ? uniqueId : date;
    if (choice) choices[field.id ?? ''] = choice;
  }
  await list.applyFilter(choices);
  has.filter = list.state === 'loaded' && Object.keys(choices).length === list.filters.length;
  // Names what is empty or false, in the order in which it was put in: no date and no status give
  // `date,status` once joined.
  return Object.keys(has).filter((what) => !has[what]);
}

const title = 'every list has its rows, opens a request, and takes its filter and a next page';
test.each([
  [title, false],
  [`${title}, also when all is written otherwise`, true],
])(
  '%s',
  async (_, isForeign) => {
    const found: Record<string, string> = {};
    for (const who of [signIns.employee, signIns.manager]) {
      const stores = await storesOf(who);
      if (isForeign) await mockDemo.next('.', 'foreign', { calls: 0 });
      for (const [name, list] of listsOf(stores)) {
        await list.open();
        // A list that is empty for the manager does not replace what the employee's rows have
        // shown. One that was empty for the employee, and noted as `rows`, is judged anew if the
        // manager has rows.
        if (list.rows.length || !(name in found)) found[name] = String(await lackingIn(list));
      }
    }
    const lacking = Object.fromEntries(Object.entries(found).filter(([, what]) => what));
    // what the cards of these read from elsewhere, or do without
    expect(lacking).toEqual({
      'LeaveStore.appliedLeaves': 'access',
      'LeaveStore.leaveRequests': 'access,employee',
      'PayRollStore.myAdvances': 'date,status,access,pages',
      'EmpRelationStore.myGrievanceList': 'access',
      'SurveyStore.questionnaireData': 'date,status,access',
      'SurveyStore.surveyCreation': 'date',
      'SurveyStore.surveyParticipate': 'date,status',
    });
  },
  120_000,
);

/** What some forms want to be given anew each time. */
const anew = {
  undertaking: '1',
  check1: '1',
  declare_1: '1',
  remarks: 'Corrected',
  attachment: { uri: 'file:///order.pdf', name: 'order.pdf', type: 'application/pdf' },
};

/** Where two records of a request differ. Its documents may be stored anew, and days and numbers written otherwise. */
function changesIn(before: unknown, after: unknown, place = ''): string[] {
  // `place` is the path of keys down to the value, so a match at any level leaves out all beneath
  // it.
  if (/document|dossier|server_name|remarks|request_id/.test(place)) return [];
  // Only the keys of the first record are walked, so a key that is new in the second goes
  // unnoticed.
  if (typeof before === 'object' && before)
    return Object.entries(before).flatMap(([key, value]) =>
      changesIn(value, Object(after)[key], `${place} ${key}`),
    );
  // Two values are the same if one of the three readings agrees and is not empty or zero: '1.50'
  // and 1.5 agree as numbers. Strict equality covers the rest, such as two empty texts.
  const isSame = [String, Number, toDay].some((read) => !!read(before) && read(before) === read(after));
  return isSame || before === after ? [] : [`${place}: ${before}, then ${after}`];
}

test('every request that may be changed can be sent again as it is stored, which changes nothing', async () => {
  const features = join(__dirname, '../app/features');
  // Loading a file named `screens.tsx` calls the mocked factories, which put its descriptions into
  // `mockForms`. Without this the loop below would have nothing to check.
  for (const file of readdirSync(features, { recursive: true, encoding: 'utf8' }))
    if (/\bscreens\.tsx$/.test(file)) require(join(features, file));
  const stores = await storesOf(signIns.employee);
  await stores.AuthStore.getUserDetails();
  // Uploads are answered with this stored sample, so no file has to exist for `anew.attachment`.
  const stored = { base_path: 'samples/order.pdf', filename: 'order.pdf', original_filename: 'order.pdf' };
  jest
    .spyOn(stores.GlobalStore, 'uploadDocumentData')
    .mockResolvedValue({ success: true, response: [stored] });

  const wrong: string[] = [];
  for (const { title, own, form, card } of mockForms) {
    const list = own(stores);
    await list.open();
    for (const row of list.rows.filter(card?.canEdit ?? inStatus(StatusId.reverted))) {
      await list.loadDetails(row);
      const { details } = row;
      const model = new form.Model(stores);
      await model.open('edit', row);
      // Only a form that finds a problem in its stored values is given these; one that passes is
      // sent just as it was opened.
      if (model.problem('edit') !== undefined) Object.assign(model, anew);
      const result = await model.save('edit');
      if (!result.status) wrong.push(`${title} ${row.uniqueId}: ${result.message}`);
      // Reads back what the API has stored, so that a value lost or altered on the way shows.
      await list.loadDetails(row);
      wrong.push(...changesIn(details, row.details).map((change) => `${title} ${row.uniqueId}${change}`));
    }
  }
  expect(wrong).toEqual([]);
}, 120_000);
