/*
 * Checks what the profile form sends to the service, and when it sends nothing, with a real store
 * and a spied-on network. openProfile fills AuthStore before Corehr opens the form, because
 * ProfileModel copies its fields when it is constructed. The tests then call Corehr's methods and
 * read the arguments that reached the get and put spies, which all tests share.
 */
import { RootStore } from '../RootStore';
import { NetworkOps } from '../services/NetworkOps';

const officer = { id: 5002, employee_id: '100102', employee_name: 'RAJESH KUMAR', isSelected: true };
const employee = {
  empMasterId: 5006,
  empId: '100106',
  mobileNo: '9810451828',
  emailId: 'arjun@tavu.example',
  office_id: 11,
  division_id: 21,
  division: 'Human Resources',
  sectionId: 211,
  sectionName: 'Personnel',
  cadre_id: 2,
};

const get = jest.spyOn(NetworkOps, 'get');
const put = jest.spyOn(NetworkOps, 'put');

/** The store with the profile form open, and its only officer chosen. */
async function openProfile(record: object = {}) {
  const { AuthStore, Corehr } = new RootStore();
  // Later sources win, so a test's record replaces single fields: `{ mobileNo: '' }` empties the
  // number and keeps the rest.
  Object.assign(AuthStore, employee, record);
  jest.spyOn(AuthStore, 'getUserDetails').mockResolvedValue({ status: 200 });
  jest.spyOn(AuthStore, 'getParticulars').mockResolvedValue(true);
  get.mockResolvedValue({ status: 200, data: [officer] });
  await Corehr.viewDataModifyProfile([]);
  return { AuthStore, Corehr };
}

beforeEach(() => {
  // Drops the calls of the test before, so that `put.mock.calls[0]` is this test's own first
  // request.
  get.mockReset();
  put.mockReset().mockResolvedValue({ status: 200 });
});

test('the update sends the employee with the chosen officer and the place in the organisation', async () => {
  const { Corehr } = await openProfile();
  expect(await Corehr.updateProfile()).toEqual({ status: true });
  const [path, body] = put.mock.calls[0] ?? [];
  expect(path).toMatch(/\/rm_profile_update\/5006$/);
  expect(body).toEqual({
    employee_master_id: 5006,
    employee_id: '100106',
    reporting_manager_id: 5002,
    phone_number: '9810451828',
    email_id_per: 'arjun@tavu.example',
    division_val: 21,
    division_name: 'Human Resources',
    section_val: 211,
    section_name: 'Personnel',
    cadre_id: 2,
  });
});

test.each([
  { mobileNo: '' },
  { emailId: '' },
  { sectionId: 0 },
  { sectionName: undefined },
  { cadre_id: null },
])('nothing is sent with %p', async (gap) => {
  // One falsy value is enough to stop the update. Even a sectionId of 0 counts as missing, since
  // isComplete tests with Boolean.
  const { Corehr } = await openProfile(gap);
  expect(await Corehr.updateProfile()).toEqual({ status: false, message: 'Please fill Mandatory fields' });
  expect(put).not.toHaveBeenCalled();
});

test('a new list of officers drops the choice, a failed one keeps it', async () => {
  const { Corehr } = await openProfile();
  get.mockResolvedValueOnce({ status: 500 });
  expect(await Corehr.getMangegerList(false)).toBe(false);
  expect(Corehr.profileModelRef?.officer?.id).toBe(5002);

  // The same officer comes back without the mark. The choice lives in the row alone, so no officer
  // is chosen now and the update is refused.
  get.mockResolvedValueOnce({ status: 200, data: [{ ...officer, isSelected: undefined }] });
  expect(await Corehr.getMangegerList(false)).toBe(true);
  expect(get.mock.lastCall?.[0]).not.toContain('office_id');
  expect(await Corehr.updateProfile()).toMatchObject({ status: false });
});

test('the path of a picture cannot change the query, and a refused one leaves the photo alone', async () => {
  const { AuthStore, Corehr } = await openProfile({ profileImage: 'old' });
  const load = jest.spyOn(AuthStore, 'getUserImage').mockImplementation(async () => {
    AuthStore.profileImage = 'new';
  });
  // Refuses one request only; the second picture gets the 200 from beforeEach.
  put.mockResolvedValueOnce({ status: 500 });
  expect(await Corehr.employeePictureUpdate('documents/31/me.jpg')).toBe(false);
  expect(AuthStore.profileImage).toBe('old');

  expect(await Corehr.employeePictureUpdate('documents/31/a&b #1.jpg')).toBe(true);
  // Slashes stay, while `&`, the blank and `#` are escaped. A bare `&` would begin another
  // parameter, and a bare `#` would end the query.
  expect(put.mock.lastCall?.[0]).toMatch(/\/5006\?profile_image=documents\/31\/a%26b%20%231\.jpg$/);
  expect(load).toHaveBeenCalledWith('documents/31/a&b #1.jpg');
});
