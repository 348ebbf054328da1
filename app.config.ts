import type { ExpoConfig } from 'expo/config';

const green = '#008841';

const config: ExpoConfig = {
  name: 'Tavu',
  slug: 'tavu',
  version: '1.0.0',
  scheme: 'tavu',
  orientation: 'default',
  icon: './app/assets/icon.png',
  ios: { bundleIdentifier: 'org.quorbel.tavu', supportsTablet: true },
  android: {
    package: 'org.quorbel.tavu',
    adaptiveIcon: { foregroundImage: './app/assets/icon-android.png', backgroundColor: green },
  },
  web: { bundler: 'metro', output: 'single', favicon: './app/assets/logo.png', name: 'TAVU' },
  plugins: [
    ['expo-splash-screen', { image: './app/assets/splash.png', backgroundColor: '#ffffff', imageWidth: 200 }],
    [
      'expo-image-picker',
      {
        photosPermission: 'The photo is shown in your profile.',
        cameraPermission: 'The photo is shown in your profile.',
        microphonePermission: false,
      },
    ],
    'expo-secure-store',
    'expo-document-picker',
  ],
};

export default config;
