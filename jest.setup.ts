// The app's settings for MobX
import './app/core/observeFields';
import { View } from 'react-native';

jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('@react-native-community/netinfo', () =>
  require('@react-native-community/netinfo/jest/netinfo-mock'),
);
jest.mock('react-native-keyboard-controller', () => require('react-native-keyboard-controller/jest'));

// Nothing is laid out in a test: everything stands at the same place.
Object.assign(View.prototype, { getBoundingClientRect: () => ({ top: 0 }) });
