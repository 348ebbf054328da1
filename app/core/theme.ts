import { Dimensions, Platform, type TextStyle, type ViewStyle } from 'react-native';
import { colours, typeface as fontFamily } from '../platform/looks';

export const palette = {
  PRIMARY: '#01a65a',
  PRIMARYBORDER: '#009e4c',
  darkGreen: colours.green,
  statusButton: colours.green,
  LightPrimary: '#e6f6ed',

  white: '#ffffff',
  offWhite: '#eef1f5',
  background: '#f4f6f9',
  loginBackground: '#f4f6f9',
  disabled: '#f7f8fb',
  LIGHT: '#f0f3f7',

  black: '#111827',
  darkBlack: '#17202e',
  textColor: '#1f2937',
  DARKTEXTCOLOR: '#243042',
  TEXTLABEL: '#3d4a5c',
  TEXT: '#4b5768',
  greyText: '#566274',
  Grey: '#566274',
  lightGrey: '#5b6778',
  lightGrayPlaceholder: '#5f6b7c',

  lighterGrey: '#d9dfe8',
  /** Of what can be filled in or pressed; lines between things are lighter. */
  BORDER: '#828d9e',
  borderGrey: '#e7eaf0',
  borderHeader: '#e2e7ee',
  darkBorder: '#aab4c2',
  checkboxGreyBorder: '#7d899a',
  grey4: '#8a95a5',
  grey5: '#b8c1cd',
  grey6: '#dde2ea',

  errorRed: '#d83030',
  mediumRed: '#d53939',
  LightRed: '#e2574c',
  lightRed: '#ffe6e6',
  angry: '#b42323',

  yellow: '#f4a448',
  yellow1: '#fdf3e0',
  orange: '#b45309',
  orangeDarker: '#92400e',
  lightBrown: '#7a5a3a',
  lightBlue: '#e8f1fb',
} as const;

/** Before Android 9 there are only regular and bold, and semibold would be drawn as regular. */
const isOldAndroid = Platform.OS === 'android' && Platform.Version < 28;

export const Specs = {
  fontRegular: { fontFamily, fontWeight: '400' },
  fontMedium: { fontFamily, fontWeight: '500' },
  fontSemibold: { fontFamily, fontWeight: isOldAndroid ? '700' : '600' },
  fontBold: { fontFamily, fontWeight: '700' },
} satisfies Record<string, TextStyle>;

export const spacing = [0, 4, 8, 12, 16, 24] as const;

/** For raised surfaces: cards, the card's action pill, the floating button. */
export const Shadow = {
  shadowColor: palette.lighterGrey,
  shadowRadius: 2.22,
  shadowOpacity: 1,
  shadowOffset: { width: 0, height: 1 },
  elevation: 3,
} satisfies ViewStyle;

const window = Dimensions.get('window');
const scale = Math.min(1.15, Math.max(0.92, Math.min(window.width, window.height) / 375));

/** Text sizes, scaled once to the screen. The names from `twentThree` on are one below their size. */
export const FontSizes = {
  one: 1 * scale,
  two: 2 * scale,
  three: 3 * scale,
  four: 4 * scale,
  five: 5 * scale,
  six: 6 * scale,
  seven: 7 * scale,
  eight: 8 * scale,
  nine: 9 * scale,
  ten: 10 * scale,
  eleven: 11 * scale,
  twelve: 12 * scale,
  thirTeen: 13 * scale,
  fourTeen: 14 * scale,
  fifTeen: 15 * scale,
  sixTeen: 16 * scale,
  sevenTeen: 17 * scale,
  eightTeen: 18 * scale,
  nineTeen: 19 * scale,
  twenty: 20 * scale,
  twentyOne: 21 * scale,
  twentyTwo: 22 * scale,
  twentyThree: 23 * scale,
  twentThree: 24 * scale,
  twentyFour: 25 * scale,
} as const;
