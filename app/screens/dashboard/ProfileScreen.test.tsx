/*
 * Checks the profile's folding cards against records with empty, absent and mixed parts. The first
 * two tests put the profile straight into the store, and the last lets it come over a stubbed
 * network, failing first.
 */
import { screen } from '@testing-library/react-native';
import { button, press } from '../../components/common/forms/fieldTesting';
import { ProfileScreen } from './ProfileScreen';
import { answerGets, settle, showScreen } from './screenTesting';

beforeEach(() => jest.useFakeTimers());

test('one card is open at a time, and each part of the profile follows its own rules', async () => {
  showScreen(ProfileScreen, 'profile', {
    isKnown: true,
    profileData: {
      qualification: [],
      bank: { account_number: '123456789012' },
      dependent: [
        { family_mem_name: 'Not counted', is_dependent: '0' },
        { family_mem_name: 'Savitri', is_dependent: 1 },
        { family_mem_name: 'Mohan' },
      ],
    },
  });
  await settle();
  expect(button('Personal Information')).toBeExpanded();
  expect(screen.getAllByText('_')).toHaveLength(5);

  press('Bank Details');
  expect(button('Personal Information')).toBeCollapsed();
  // Of the twelve digits the first three and the last three stay readable, and the six between are
  // masked.
  expect(screen.getByText('123XXXXXX012')).toBeTruthy();
  press('Bank Details');
  expect(button('Bank Details')).toBeCollapsed();

  press('Qualification Details');
  expect(screen.getByText('Qualification Details Not Available')).toBeTruthy();

  press('Dependent Details');
  // Of three members the one marked '0' is left out, which leaves two numbered cards. getByText
  // fails on a second match, so one of them must say Yes and the other No, as the member without
  // the mark does.
  expect(screen.queryByText('Not counted')).toBeNull();
  expect(screen.getByText('Dependent-2')).toBeTruthy();
  expect(screen.getByText('Yes')).toBeTruthy();
  expect(screen.getByText('No')).toBeTruthy();
});

// The list has one entry, so the card counts as filled although that entry is not shown. The bank
// part is absent altogether and gets the empty screen.
test('family members of whom none is a dependant are no missing family', async () => {
  showScreen(ProfileScreen, 'profile', { profileData: { dependent: [{ is_dependent: 0 }] } });
  await settle();
  press('Dependent Details');
  expect(screen.queryByText(/Not Available/)).toBeNull();
  press('Bank Details');
  expect(screen.getByText('Bank Details Not Available')).toBeTruthy();
});

test('a profile that could not be loaded can be tried again', async () => {
  answerGets({});
  showScreen(ProfileScreen, 'profile', { isKnown: true });
  await settle();
  // Replaces the earlier stub, under which every GET failed with 500; the key is the last part of
  // the path.
  answerGets({ 'employee-profile': { personal_info: { birth_city: 'PUNE' } } });
  press('Try again');
  await settle();
  expect(screen.getByText('PUNE')).toBeTruthy();
});
