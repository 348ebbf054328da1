/// <reference types="node" />
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { Status } from '../core/constants';
import { NetworkOps } from '../services/NetworkOps';
import type { ApprovalDescription } from '../workflow/approval/ApprovalFooter';
import { toOption } from '../workflow/options';
import type { CellOf } from '../workflow/requests/cells';
import type { OwnDescription, WaitingDescription } from '../workflow/requests/RequestDescription';
import type { RequestList } from '../workflow/requests/RequestList';
import type { Json } from '../workflow/requests/rows';
import { ownRequest, stores } from '../workflow/workflowTesting';

/*
 * What each type of request has of its own, compared with the table in types.txt. Whatever the types read here tells
 * the key under which it stood, so that the table shows which key goes where.
 */

type Side = Partial<OwnDescription & WaitingDescription>;

const mockSides: Side[] = [];
jest.mock('../workflow/requests/RequestScreens', () => {
  const real = jest.requireActual('../workflow/requests/RequestScreens');
  const noting = (make: (type: Side) => unknown) => (type: Side) => {
    mockSides.push(type);
    return make(type);
  };
  return {
    ...real,
    requestScreens: noting(real.requestScreens),
    ownScreen: noting(real.ownScreen),
    waitingScreen: noting(real.waitingScreen),
  };
});

// a text that is no date would read "_"
jest.mock('../core/dates', () => ({
  ...jest.requireActual('../core/dates'),
  dateFormat: (value: unknown) => `day of ${value}`,
  dashDate: (value: unknown) => `day of ${value}`,
}));

/** A value that reads as the name of its key, as a record of such values, and as a list with one row of texts. */
function echoOf(name: string, isRow = false): Json {
  const tell = () => name;
  return new Proxy<Json>(Object([undefined]), {
    get(list, key) {
      if (typeof key === 'symbol') return key === Symbol.toPrimitive ? tell : Reflect.get(list, key);
      if (key === 'toString' || key === 'toJSON') return tell;
      if (key in Array.prototype) return Reflect.get(list, key);
      if (key === '0') return echoOf(name, true);
      return isRow ? key : echoOf(key);
    },
  });
}
const echo = echoOf('record');
const row = { ...ownRequest(7), uniqueId: 'X-7', details: echo, raw: echo };

const short = (path = '') => path.replace(/^api-[^/]+\/[^/]+\//, '');

function listLine({ source }: RequestList): string {
  const { path, paging, filter, detail } = source;
  const { id, uniqueId, employeeNumber, access, process_id } = source.row(echo);
  const values = filter?.fields.map(({ id: name = '', type }) => [
    name,
    type === 'picker' ? toOption(name, name) : '2025-03-31',
  ]);
  const query = [
    paging?.query({ page: 3, start: 20 }, {}),
    values && (filter?.query?.(stores.FilterStore, Object.fromEntries(values)) ?? 'filtered here'),
  ];
  return `${[short(path), ...query.filter(Boolean)].join(' & ')}
    its id ${id}, shown ${uniqueId}${employeeNumber ? ` of ${employeeNumber}` : ''}, access ${access}, process ${process_id}; in full at ${short(detail.path(row))}`;
}

function editsLine({ canEdit, canWithdraw }: OwnDescription['card']): string {
  const statuses = (test: OwnDescription['card']['canEdit']) =>
    Object.keys(Status)
      .filter((statusId) => test?.({ ...row, statusId, access: 'VIEW' }))
      .map((statusId) => Status[Number(statusId)]);
  const edits = canEdit ? statuses(canEdit) : ['Reverted'];
  return `changed when ${edits.join(', ') || 'never'}; withdrawn when ${statuses(canWithdraw).join(', ') || 'never'}`;
}

async function approvalLine({ amount, documents, extra, noRemarks }: ApprovalDescription): Promise<string> {
  const sent: unknown[] = [];
  for (const method of ['post', 'put', 'patch'] as const)
    jest.spyOn(NetworkOps, method).mockImplementation(async (...[path, body]) => {
      sent.push(`${method} ${short(path)} ${JSON.stringify(body)}`);
      return { status: 200 };
    });
  await amount?.send(stores, row, '5');
  const decision = { action: 'approve', remarks: 'Fine', documents: [] } as const;
  return [
    amount && `up to ${amount.max} by ${sent}`,
    documents && 'with documents',
    noRemarks && `without remarks ${JSON.stringify(noRemarks)}`,
    extra &&
      `with ${JSON.stringify(extra(row, { ...decision, documents: [] }), (_key, value) => value ?? 'left out')}`,
  ]
    .filter(Boolean)
    .join('; ');
}

function cellsLine(cells: readonly CellOf[]): string {
  const shown = cells.flatMap((cellOf) => cellOf(row) ?? []);
  const texts = shown.map((item) => {
    const value = 'value' in item ? item.value : '';
    return `${item.name}: ${item.type === 'addViewFooter' ? JSON.stringify(value) : value}`;
  });
  return texts.join(' | ').replace(/\s+/g, ' ');
}

test('each type of request reads, shows and sends what is its own', async () => {
  const files = readdirSync(__dirname, { recursive: true }).map(String);
  for (const file of files) if (/\bscreens\.tsx$/.test(file)) require(join(__dirname, file));
  const blocks = mockSides.map(async ({ workflow, title, own, waiting, card, approval = {} }) => {
    // by this name a decision finds the list that it changes
    if (waiting) expect(waiting(stores).source.workflow).toBe(workflow);
    const decided = await approvalLine(approval);
    return [
      `${workflow} "${title?.replace(/\s+/g, ' ')}"`,
      own && `own: ${listLine(own(stores))}`,
      own && card && editsLine(card),
      waiting && `waiting: ${listLine(waiting(stores))}`,
      waiting && card && `shows ${cellsLine(card.waiting ?? [])}`,
      decided && `decided ${decided}`,
    ]
      .filter(Boolean)
      .join('\n  ');
  });
  const table = (await Promise.all(blocks)).sort().join('\n\n');
  expect(`${table}\n`).toBe(readFileSync(join(__dirname, 'types.txt'), 'utf8'));
});
