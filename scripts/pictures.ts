/**
 * Draws the picture files of app/assets. Run it after changing a table below: npx tsx scripts/pictures.ts
 * A picture is an icon of the set lucide-static, or one of the drawings made here in the same manner.
 * CHROMIUM_PATH names the browser that draws, where it is not /usr/bin/chromium.
 */
import { copyFile, mkdir, readFile, writeFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { chromium } from 'playwright-core';

/**
 * Taken from the place of this script, so it may be run from any folder.
 */
const root = join(__dirname, '..');
const iconSet = join(root, 'node_modules/lucide-static');
const assets = join(root, 'app/assets');

const green = '#01a65a';
const darkGreen = '#008841';
const red = '#d53939';
const slate = '#3d4654';
const grey = '#8a94a3';

/**
 * `ink` colours the lines and the wash. `line` is counted in units of the 24 x 24 grid, not in
 * pixels: at the usual size of 96 a unit is 4 pixels, so a line of 2 comes out 8 pixels wide.
 * `iconSvg` fills in `soft` and `size` where they are left out.
 */
type Look = { ink: string; line: number; soft?: boolean; size?: number };

const control: Look = { ink: slate, line: 2 };
const greenMark: Look = { ink: green, line: 2.25 };
const field: Look = { ink: green, line: 1.75 };
/** A soft picture has a light wash of the line's colour inside, which stays when the app tints the picture. */
const tile: Look = { ink: slate, line: 1.5, soft: true };
/**
 * At 288 pixels a unit of the grid is 12 pixels, so a line of 1 is 12 pixels wide and still looks
 * finer than that of the small pictures.
 */
const illustration: Look = { ink: green, line: 1, soft: true, size: 288 };

/** Drawings on the icon set's own 24 x 24 grid, for what the set lacks. */
const drawings: Record<string, string> = {
  'medical-card': `
    <rect x="2" y="5" width="20" height="14" rx="2" />
    <path d="M8 9v6M5 12h6" />
    <path d="M15 10h3M15 14h3" />`,
  passport: `
    <rect x="4" y="2" width="16" height="20" rx="2" />
    <circle cx="12" cy="10" r="4" />
    <path d="M8 10h8M12 6c-2 2.5-2 5.5 0 8M12 6c2 2.5 2 5.5 0 8M9 18h6" />`,
  'passport-family': `
    <rect x="4" y="2" width="16" height="20" rx="2" />
    <circle cx="10" cy="8" r="2" />
    <circle cx="15" cy="10" r="1.25" />
    <path d="M6.5 15a3.5 3.5 0 0 1 7 0M15 14a2.25 2.25 0 0 1 2.25 1.5M9 18.5h6" />`,
  'filled-checkbox': `
    <rect x="1" y="1" width="22" height="22" rx="4" fill="${green}" stroke="none" />
    <path d="m6.5 12.5 3.75 3.75 7.5-8" stroke="#ffffff" stroke-width="2.5" />`,
};

/**
 * In this table and those below, the key becomes the file name under images and the value names
 * the icon. Two keys may share an icon, as `right` and `statusRight` do, and each gets a file of
 * its own.
 */
const controls = {
  right: 'chevron-right',
  back: 'arrow-left',
  lock: 'lock',
  calendar: 'calendar-days',
  dropdown: 'chevron-down',
  bell: 'bell',
  profile: 'circle-user-round',
  menu: 'menu',
  filter: 'funnel',
  plus: 'plus',
  attachment: 'file-text',
  eye: 'eye',
  invisible: 'eye-off',
  statusRight: 'chevron-right',
  edit: 'pencil',
  home: 'house',
  tick: 'check',
  search: 'search',
  darkUser: 'user-round',
  actionHistory: 'history',
  filledCheckbox: 'filled-checkbox',
  upload: 'upload',
  addUser: 'user-round-plus',
  logout: 'log-out',
  attendance: 'user-round-check',
  download: 'download',
  add: 'plus',
  cross: 'x',
  clock: 'clock',
  rightArrow: 'arrow-right',
  leftArrow: 'arrow-left',
  withdraw: 'undo-2',
  gear: 'settings',
  camera: 'camera',
  help: 'circle-question-mark',
};

const greenMarks = {
  successTick: 'circle-check',
  greenUpArrow: 'chevron-up',
  plusGreen: 'circle-plus',
  greenTick: 'check',
  clockGreen: 'clock',
};

const fields = {
  designation: 'id-card-lanyard',
  office: 'building-2',
  user: 'user-round',
  division: 'network',
  benefitCalc: 'calculator',
  trophy: 'trophy',
  performance: 'trending-up',
  learning: 'book-open',
  dashboard: 'layout-dashboard',
  serviceBook: 'book-text',
  holiday: 'party-popper',
  advances: 'hand-coins',
  salary: 'wallet',
  regularisation: 'clock-check',
  bag: 'briefcase',
  Leave: 'calendar',
  Connect: 'messages-square',
  Attandance: 'calendar-check',
  Directory: 'book-user',
  Reports: 'chart-column',
  Policies: 'scroll-text',
  Training: 'presentation',
  NewsPaper: 'newspaper',
  Grievance: 'message-square-warning',
  OTA: 'alarm-clock-plus',
  PayScale: 'banknote',
};

const illustrations = {
  success: 'circle-check',
  emptyLeave: 'inbox',
  notificationBell: 'bell',
};

/**
 * `medical-card`, `passport` and `passport-family` come from `drawings`; the names must match its
 * keys exactly, or they are looked for in the icon set.
 */
const tiles = {
  movable: 'car',
  immovable: 'building-2',
  houseOn: 'key-round',
  ltcHometown: 'map-pin-house',
  ltcDestination: 'signpost',
  travel: 'plane',
  medicalCard: 'medical-card',
  doubleEstablishment: 'house-plus',
  cpfClaim: 'piggy-bank',
  higherStudy: 'graduation-cap',
  benevolent: 'heart-handshake',
  laptopReimburse: 'laptop',
  handsetReimburse: 'smartphone',
  briefcase: 'briefcase-business',
  questionnaire: 'message-circle-question-mark',
  surveyParticipation: 'clipboard-check',
  leaveEncashment: 'banknote',
  leaveIntimation: 'luggage',
  medicalAllowance: 'pill',
  team: 'users-round',
  stamp: 'stamp',
  otherReimbursement: 'receipt-text',
  documentsLettersAttachments: 'folder-open',
  medicalAuth: 'clipboard-plus',
  laptopMobileHandsetBuyBack: 'tablet-smartphone',
  nocPassport: 'passport',
  nocLeaveCountry: 'plane-takeoff',
  nocOtherExamination: 'notebook-pen',
  nocPassportDependent: 'passport-family',
  leaveBalanceNew: 'chart-pie',
  localTravelAllowance: 'bus-front',
  preApproval: 'badge-check',
  giftNotingDown: 'gift',
  sportsAndCultureActivity: 'volleyball',
};

/** The dashboard draws most of these without a tint, so each has a colour of its own. */
const dashboard = {
  advance: ['hand-coins', '#b26a00'],
  attendance: ['calendar-check', darkGreen],
  attendanceRegularization: ['clock-check', '#2f6fd0'],
  directory: ['book-user', '#7453c6'],
  holiday: ['party-popper', '#d1578a'],
  leave: ['tree-palm', '#0b8a8f'],
  newspaper: ['newspaper', '#4a6785'],
  ota: ['alarm-clock-plus', '#c9552b'],
  policy: ['megaphone', '#5b6b2f'],
} as const;

/** The organisation's mark: a ring whose tail is a leaf, with a clear gap between the two. */
const mark = (ring: string, leaf: string) => {
  // The shape is used twice. In the mask it is black with a stroke of 6, of which half lies
  // outside the outline, so the ring is cut away up to 3 units beyond the leaf. Then the leaf
  // itself is drawn into that hole without a stroke, and the 3 units remain as the gap.
  const leafShape = 'M47 47c22-2 41 13 41 41-28 0-43-19-41-41z';
  return `
    <mask id="gap">
      <rect width="96" height="96" fill="#ffffff" />
      <path d="${leafShape}" fill="#000000" stroke="#000000" stroke-width="6" />
    </mask>
    <circle cx="46" cy="46" r="31" fill="none" stroke="${ring}" stroke-width="12" mask="url(#gap)" />
    <path d="${leafShape}" fill="${leaf}" />`;
};

/**
 * A drawing made here wins over an icon of the same name. From a file of the set only the inside
 * of the `<svg>` element is taken, because its own tag carries a size and colours that `iconSvg`
 * replaces. The search for `>` begins at `<svg`, so a comment ahead of the tag does no harm. An
 * unknown name fails on reading the file.
 */
async function shapesOf(icon: string) {
  const drawing = drawings[icon];
  if (drawing) return drawing;
  const svg = await readFile(join(iconSet, 'icons', `${icon}.svg`), 'utf8');
  return svg.slice(svg.indexOf('>', svg.indexOf('<svg')) + 1, svg.lastIndexOf('</svg>'));
}

async function iconSvg(icon: string, { ink, line, soft = false, size = 96 }: Look) {
  const shapes = await shapesOf(icon);
  // The same shapes are filled first and lie beneath the lines. The opacity belongs to the group
  // as a whole, so shapes that overlap do not add up to darker patches.
  const wash = soft ? `<g fill="${ink}" stroke="none" opacity="0.16">${shapes}</g>` : '';
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${size}" height="${size}" viewBox="0 0 24 24" fill="none"
    stroke="${ink}" stroke-width="${line}" stroke-linecap="round" stroke-linejoin="round">
    ${wash}${shapes}</svg>`;
}

/**
 * `viewBox` chooses how much room surrounds the mark on its 96 x 96 grid, and `size` only how many
 * pixels the file has.
 */
const markSvg = (size: number, viewBox: string, body: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${size}" height="${size}" viewBox="${viewBox}">${body}</svg>`;

/**
 * Maps each path below app/assets to its SVG text. A path that is set twice keeps the later
 * picture, so names must differ across all tables that go to the same folder.
 */
async function allPictures() {
  const pictures = new Map<string, string>();
  const addAll = async (icons: Record<string, string>, look: Look) => {
    for (const [name, icon] of Object.entries(icons)) {
      pictures.set(`images/${name}.png`, await iconSvg(icon, look));
    }
  };
  await addAll(controls, control);
  await addAll(greenMarks, greenMark);
  await addAll(fields, field);
  await addAll(illustrations, illustration);
  await addAll(tiles, tile);
  await addAll({ defaultProfile: 'user-round' }, { ...control, ink: grey });
  await addAll({ deleteIcon: 'trash-2' }, { ...control, ink: red });
  // These go to a folder of their own, so a name such as `holiday` may also stand in `fields`.
  // They keep the line and wash of a tile and change only its ink.
  for (const [name, [icon, ink]] of Object.entries(dashboard)) {
    pictures.set(`images/dashboard/${name}.png`, await iconSvg(icon, { ...tile, ink }));
  }

  const greenLogo = mark(green, darkGreen);
  const whiteLogo = mark('#ffffff', '#b9efd2');
  // The ring reaches from 9 to 83 (46 less and plus 31 + 6) and the leaf to 88, so a view from 6
  // to 90 trims the empty edge without cutting the mark.
  pictures.set('images/logo.png', markSvg(144, '6 6 84 84', greenLogo));
  pictures.set('logo.png', markSvg(420, '6 6 84 84', greenLogo));
  pictures.set('splash.png', markSvg(800, '0 0 96 96', greenLogo));
  // Covers exactly the view of the icon below, from -24 to 120, so no edge stays transparent. The
  // mark's grid takes 96 of 144 units, two thirds of the width; in the Android icon it is 96 of
  // 192, a half.
  const iconGround = `<rect x="-24" y="-24" width="144" height="144" fill="${darkGreen}" />`;
  pictures.set('icon.png', markSvg(1024, '-24 -24 144 144', iconGround + whiteLogo));
  // Android cuts its own shape out of a larger ground, so the mark stands smaller there.
  pictures.set('icon-android.png', markSvg(1024, '-48 -48 192 192', whiteLogo));
  return pictures;
}

async function draw() {
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM_PATH ?? '/usr/bin/chromium' });
  try {
    // As large as the largest pictures, the two icons of 1024 pixels.
    const page = await browser.newPage({ viewport: { width: 1024, height: 1024 } });
    // All SVG texts are ready before the first file is written, so a misspelt icon name stops the
    // run with the old pictures untouched.
    for (const [file, svg] of await allPictures()) {
      // Each picture replaces the page before it, so `svg` matches one element and the mask's id
      // `gap` is never there twice. Without the zero margin the browser would shift the picture by
      // its default one.
      await page.setContent(`<body style="margin: 0">${svg}</body>`);
      // Without `omitBackground` the page's white would fill what should stay transparent.
      const png = await page.locator('svg').screenshot({ omitBackground: true });
      await mkdir(dirname(join(assets, file)), { recursive: true });
      await writeFile(join(assets, file), png);
    }
  } finally {
    // Runs after a failure too, so no browser is left behind.
    await browser.close();
  }
  // The folder images exists by now, as the loop above has made it.
  await copyFile(join(iconSet, 'LICENSE'), join(assets, 'images/LICENSE'));
}

draw();
