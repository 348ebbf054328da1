// Expo puts these values in at build time, and only where the name is written out in full.
declare const process: { env: Record<string, string | undefined> };

/** The address of the organisation's API, without a slash at its end. */
export const ACTIVE_HOST = (process.env.EXPO_PUBLIC_API_HOST ?? 'https://tavu.invalid').replace(/\/+$/, '');

/** The pages from which the Android and the iOS build are installed. */
export const PLAY_STORE_PAGE = process.env.EXPO_PUBLIC_PLAY_STORE_PAGE ?? '';
export const APP_STORE_PAGE = process.env.EXPO_PUBLIC_APP_STORE_PAGE ?? '';
