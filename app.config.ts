import type { ExpoConfig } from 'expo/config';
import { type ConfigPlugin, withAppBuildGradle } from 'expo/config-plugins';

const green = '#008841';

const config: ExpoConfig = {
  name: 'Tavu',
  slug: 'tavu',
  version: '1.0.0',
  orientation: 'default',
  icon: './app/assets/icon.png',
  ios: { bundleIdentifier: 'org.quorbel.tavu', supportsTablet: true, infoPlist: { CFBundleURLTypes: [] } },
  android: {
    package: 'org.quorbel.tavu',
    adaptiveIcon: { foregroundImage: './app/assets/icon-android.png', backgroundColor: green },
    blockedPermissions: ['android.permission.SYSTEM_ALERT_WINDOW'],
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
    ['expo-secure-store', { faceIDPermission: false }],
    'expo-document-picker',
  ],
};

const RELEASE_KEY = `signingConfigs {
        release {
            if (System.getenv('TAVU_KEYSTORE')) {
                storeFile file(System.getenv('TAVU_KEYSTORE'))
                storePassword System.getenv('TAVU_KEYSTORE_PASSWORD')
                keyAlias System.getenv('TAVU_KEY_ALIAS')
                keyPassword System.getenv('TAVU_KEY_PASSWORD')
            }
        }`;

/** Has the release build signed with the organisation's own key. Without one it fails. */
const withReleaseKey: ConfigPlugin = (app) =>
  withAppBuildGradle(app, (build) => {
    const { contents } = build.modResults;
    if (contents.includes('TAVU_KEYSTORE')) return build;
    const signed = contents
      .replace('signingConfigs {', RELEASE_KEY)
      .replace(/(buildTypes \{[\s\S]*release \{[\s\S]*?signingConfig signingConfigs\.)debug/, '$1release');
    if (!signed.includes('signingConfigs.release')) throw new Error('The release key has no place');
    build.modResults.contents = signed;
    return build;
  });

export default withReleaseKey(config);
