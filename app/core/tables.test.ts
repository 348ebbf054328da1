/*
 * Guards the constant tables that the compiler cannot fully check: process ids, routes, tiles,
 * endpoints and texts. The checks read the tables as they are and call no server. Some expected
 * values look like slips but are pinned on purpose, so tidying them in the tables fails here.
 */
import { ServiceEnum, urlFor } from '../services/ServiceEnum';
import { ProcessId } from './constants';
import { EssMenuItems, MssMenuItems } from './menu';
import { signedInRoutes, signedOutRoutes } from './routeNames';
import { strings } from './strings';

test.each([
  ['processes', Object.values(ProcessId)],
  ['routes behind the sign-in', signedInRoutes],
  ['routes before it', signedOutRoutes],
  ['tiles', [...EssMenuItems, ...MssMenuItems].map((tile) => tile.key)],
])('none of the %s stands twice', (_, entries) => {
  // A set keeps the first of equal entries in order, so a duplicate makes the left side shorter.
  expect([...new Set<string>(entries)]).toEqual(entries);
});

test('each endpoint names its service', () => {
  for (const path of Object.values(ServiceEnum)) expect(path).toMatch(/^api-[a-z]+\//);
});

test('every tile opens a route, has a picture, and is granted by a known process or needs no grant', () => {
  // Widened to strings because a tile's `processId` is a plain string.
  const processes: string[] = Object.values(ProcessId);
  for (const tile of [...EssMenuItems, ...MssMenuItems]) {
    expect(signedInRoutes).toContain(tile.key);
    expect(tile.name.trim()).not.toBe('');
    expect(tile.icon).toBeDefined();
    if (tile.processId) expect(processes).toContain(tile.processId);
  }
  const ungranted = [...EssMenuItems, ...MssMenuItems].filter((tile) => !tile.processId);
  // The exact list, employee's tiles first: a tile that loses its process id by accident shows up
  // here.
  expect(ungranted.map((tile) => tile.key)).toEqual([
    'attandence',
    'leave',
    'holidays',
    'documentsLettersAttachments',
    'directory',
    'policies',
    'surveyParticipate',
    'leaveRequests',
  ]);
});

test('addresses keep the odd paths as the server knows them', () => {
  expect(urlFor(ServiceEnum.Login)).toMatch(/^https?:\/\/[^/]+\/api-auth\/auth\/v1\/login$/);
  expect(urlFor('')).toBeUndefined();
  // The double slash belongs to the path.
  expect(ServiceEnum.processList).toBe('api-corehr/corehr/v1//role/screen-list');
  expect(ServiceEnum.officetype).toMatch(/\/get-all-office-types\?is_active=1$/);
});

test('texts keep their blanks, line breaks and typographic signs', () => {
  expect(strings.Authentication.enter6DigitOTPCode).toBe(
    'Enter 6 digit OTP code we sent to your \nRegistered mobile number ',
  );
  expect(strings.Common.DownloadInfo).toMatch(/^You\u2019re trying .* continue \?$/);
  expect(strings.Dashboard.ESS.BriefCase).toBe('Briefcase  Reimburstment');
  expect(strings.Dashboard.ESS.preApproval).toBe(' Employee Pre Approval ');
  // The indent is exactly 44 blanks, and the names in angle brackets are part of the text.
  expect(strings.Property.Movable.check2).toMatch(/^ {44}OR \n\n I <EMP_NAME> {2}S\/D\/W\/O\. <SDWO> /);
  expect(`${strings.Dashboard.rightsBeforeYear} 2026${strings.Dashboard.rightsAfterYear}`).toBe(
    '© 2026 Quorbel. All rights reserved.',
  );
});
