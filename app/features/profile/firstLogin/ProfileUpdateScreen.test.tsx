import { act, screen } from '@testing-library/react-native';
import { press } from '../../../components/common/forms/fieldTesting';
import { addPrefix, Storage } from '../../../core/Storage';
import * as Utils from '../../../core/Utils';
import { pickPhoto } from '../../../platform/photo';
import { draw, navigation, stores } from '../../../workflow/workflowTesting';
import { ProfileUpdateScreen } from './ProfileUpdateScreen';

jest.mock('../../../platform/photo');

const { AuthStore, Corehr, GlobalStore } = stores;
const toast = jest.spyOn(Utils, 'showToast').mockImplementation();
const update = jest.spyOn(Corehr, 'updateProfile');
const pressAndWait = (name: string) => act(async () => press(name));
const open = () =>
  draw(<ProfileUpdateScreen navigation={navigation} route={{ name: 'profileUpdate', params: {} }} />);

beforeEach(() => {
  jest.clearAllMocks();
  Object.assign(AuthStore, { rmStatus: 0, profileImage: 'cGhvdG8=', checkMpin: '1', empName: 'ARJUN NAIR' });
  jest.spyOn(AuthStore, 'getUserDetails').mockResolvedValue({ status: 200 });
  jest.spyOn(AuthStore, 'getParticulars').mockResolvedValue(true);
  jest.spyOn(Corehr, 'employeeManagerAPI').mockResolvedValue([]);
  update.mockResolvedValue({ status: true });
});

test.each([
  ['0', ['CreateMpin']],
  ['1', ['dashBoard', { from: 'profileUpdate' }]],
])('after the update an employee with MPIN status %s goes on', async (checkMpin, target) => {
  AuthStore.checkMpin = checkMpin;
  await open();
  await pressAndWait('Submit');
  expect(navigation.navigate.mock.calls).toEqual([target]);
  expect(AuthStore.mustUpdateProfile).toBe(false);
  expect(await Storage.get(addPrefix('rmStatus'))).toBe('1');
});

test('a refused update keeps the employee here and says what is missing', async () => {
  update.mockResolvedValue({ status: false, message: 'Please fill Mandatory fields' });
  await open();
  await pressAndWait('Submit');
  expect(toast.mock.calls).toEqual([['Please fill Mandatory fields']]);
  expect(screen.getAllByText('Still to be done')).toHaveLength(2);
  expect(navigation.navigate).not.toHaveBeenCalled();
  expect(AuthStore.mustUpdateProfile).toBe(true);
});

test('a photo that is not stored does not count', async () => {
  AuthStore.profileImage = '';
  jest
    .mocked(pickPhoto)
    .mockResolvedValue({ uri: 'me.jpg', name: 'me.jpg', type: 'image/jpeg', base64: 'YQ==' });
  jest.spyOn(GlobalStore, 'uploadDocumentData').mockResolvedValue({ success: false });
  await open();
  await pressAndWait('Change photo');
  expect(screen.getByText('This photo could not be saved. Please try again.')).toBeTruthy();
  await pressAndWait('Submit');
  expect(toast).toHaveBeenLastCalledWith('Please select Profile Image');
  expect(update).not.toHaveBeenCalled();
  expect(Corehr.isLoading).toBe(false);
});

test('what could not be loaded can be tried again', async () => {
  jest.spyOn(AuthStore, 'getUserDetails').mockResolvedValueOnce({ status: 0 });
  await open();
  expect(screen.queryByRole('button', { name: 'Submit' })).toBeNull();
  await pressAndWait('Try again');
  expect(screen.getByRole('button', { name: 'Submit' })).toBeTruthy();
});
