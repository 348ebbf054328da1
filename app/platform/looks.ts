import { Platform } from 'react-native';

/** The colours that this layer needs for the few things it draws itself. The app's palette takes them over. */
export const colours = {
  green: '#007439',
  red: '#b42323',
  text: '#1f2937',
  white: '#ffffff',
} as const;

/** Android draws its own face. */
export const typeface = Platform.select({
  ios: 'HelveticaNeue-Light',
  web: "'Helvetica Neue', system-ui, -apple-system, 'Segoe UI', Roboto, Arial, sans-serif",
});
