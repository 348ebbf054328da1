import { act, screen } from '@testing-library/react-native';
import { button, press } from '../../components/common/forms/fieldTesting';
import { NetworkOps } from '../../services/NetworkOps';
import { draw, navigation, stores } from '../../workflow/workflowTesting';
import { ProfileScreen } from './ProfileScreen';

const get = jest.spyOn(NetworkOps, 'get').mockResolvedValue({ status: 500 });

beforeEach(() => jest.useFakeTimers());

function show(profileData?: object) {
  Object.assign(stores.AuthStore, { isKnown: true, profileData });
  return draw(<ProfileScreen navigation={navigation} route={{ name: 'profile', params: {} }} />);
}

test('one card is open at a time, and each part of the profile follows its own rules', async () => {
  await show({
    qualification: [],
    bank: { account_number: '123456789012' },
    dependent: [
      { family_mem_name: 'Not counted', is_dependent: '0' },
      { family_mem_name: 'Not counted', is_dependent: false },
      { family_mem_name: 'Savitri', is_dependent: 1 },
      { family_mem_name: 'Mohan' },
    ],
  });
  expect(button('Personal Information')).toBeExpanded();
  expect(screen.getAllByText('_')).toHaveLength(5);

  press('Bank Details');
  expect(button('Personal Information')).toBeCollapsed();
  expect(screen.getByText('123XXXXXX012')).toBeTruthy();
  press('Bank Details');
  expect(button('Bank Details')).toBeCollapsed();

  press('Qualification Details');
  expect(screen.getByText('Qualification Details Not Available')).toBeTruthy();

  press('Dependent Details');
  expect(screen.queryByText('Not counted')).toBeNull();
  expect(screen.getByText('Dependent-2')).toBeTruthy();
  expect(screen.getByText('Yes')).toBeTruthy();
  expect(screen.getByText('No')).toBeTruthy();
});

test('family members of whom none is a dependant are no missing family', async () => {
  await show({ dependent: [{ is_dependent: 0 }] });
  press('Dependent Details');
  expect(screen.queryByText(/Not Available/)).toBeNull();
  press('Bank Details');
  expect(screen.getByText('Bank Details Not Available')).toBeTruthy();
});

test('a profile that could not be loaded can be tried again', async () => {
  await show();
  get.mockImplementation(async (path) =>
    path.includes('/employee-profile?')
      ? { status: 200, data: { personal_info: { birth_city: 'PUNE' } } }
      : { status: 500 },
  );
  await act(async () => press('Try again'));
  expect(screen.getByText('PUNE')).toBeTruthy();
});
