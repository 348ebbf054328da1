/*
 * Describes the app to Expo and adds two edits of its own to the native projects. One plugin
 * rewrites the text of the Android app's build.gradle, the other that of the iOS AppDelegate; both
 * only register their edit here, and it runs when the native projects are generated. Each leaves a
 * file alone that already carries its change, and throws when its check on the text fails.
 */
import type { ExpoConfig } from 'expo/config';
import { type ConfigPlugin, withAppBuildGradle, withAppDelegate } from 'expo/config-plugins';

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

/**
 * Reopens the block it replaces and leaves the closing brace to the text already there. Gradle
 * reads the variables while it builds, so the passwords themselves are not written into the
 * project; without TAVU_KEYSTORE the release entry stays empty.
 */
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
    // The pattern starts at `buildTypes {` and changes only a reference after a `release {` in
    // there, so a debug build type above it keeps `signingConfigs.debug`.
    const signed = contents
      .replace('signingConfigs {', RELEASE_KEY)
      .replace(/(buildTypes \{[\s\S]*release \{[\s\S]*?signingConfig signingConfigs\.)debug/, '$1release');
    if (!signed.includes('signingConfigs.release')) throw new Error('The release key has no place');
    build.modResults.contents = signed;
    return build;
  });

const LAUNCH = /didFinishLaunchingWithOptions[^{]*\{\n/;
const NO_CACHE = '    URLCache.shared = URLCache(memoryCapacity: 0, diskCapacity: 0)\n';

/** Keeps an iPhone from storing the answers of the API, which hold what concerns the employee alone. */
const withoutCache: ConfigPlugin = (app) =>
  withAppDelegate(app, (delegate) => {
    const { contents } = delegate.modResults;
    if (contents.includes(NO_CACHE)) return delegate;
    if (!LAUNCH.test(contents)) throw new Error('The cache cannot be turned off');
    // The line goes right behind the opening brace, which makes it the first statement of the
    // launch method, ahead of whatever that method starts.
    delegate.modResults.contents = contents.replace(LAUNCH, (start) => start + NO_CACHE);
    return delegate;
  });

export default withoutCache(withReleaseKey(config));
