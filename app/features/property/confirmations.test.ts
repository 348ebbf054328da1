import { NetworkOps } from '../../services/NetworkOps';
import { choose, toOption } from '../../workflow/options';
import { ownRow } from '../../workflow/requests/rows';
import { stores } from '../../workflow/workflowTesting';
import { confirmedImmovable } from './immovable';
import { ImmovablePropertyConfirmationDetails } from './immovableConfirmation/ImmovablePropertyConfirmationDetails';
import { MovablePropertyConfirmationDetails } from './movableConfirmation/MovablePropertyConfirmationDetails';
import { answerCell } from './questions';

jest.spyOn(stores.AuthStore, 'getParticulars').mockResolvedValue(true);
const get = jest.spyOn(NetworkOps, 'get');
const post = jest.spyOn(NetworkOps, 'post').mockResolvedValue({ status: 200 });
const sent = (): Record<string, unknown> => Object(post.mock.lastCall?.[1]);

const { PropertyStore, AuthStore } = stores;
Object.assign(AuthStore, { empName: 'ASHA VERMA', fatherName: undefined });

/** The row of a return that has no confirmation yet. */
const unconfirmed = (name: string) => ownRow('')({ [`${name}_master_id`]: 7 });

describe('what the employee chose is what the manager reads', () => {
  const { questions } = confirmedImmovable;
  const read = (id: string, details: Record<string, unknown>) => {
    const question = questions.find((asked) => asked.id === id);
    const item = question && answerCell(question)({ ...unconfirmed('immovable'), details });
    return item && 'value' in item ? item.value : undefined;
  };

  test.each([
    ['acquisition_mode', 'acquisition_mode_id', 0, 'Inherited Property'],
    ['acquisition_mode', 'acquisition_mode_id', '1', 'Gift by relative'],
    ['acquisition_mode', 'acquisition_mode_id', '2', 'Friends Outright Purchase'],
    ['acquisition_mode', 'acquisition_mode_id', '4', 'Others'],
    ['hold_type_id', 'hold_type_id', '0', 'Free Hold'],
    ['hold_type_id', 'hold_type_id', 1, 'Lease Hold'],
    ['finance_source', 'finance_source', '0', 'Personal Savings'],
    ['finance_source', 'finance_source', '3', 'Others'],
  ])('%s: a return with %s %s is confirmed as "%s"', async (id, storedAs, code, label) => {
    get.mockResolvedValueOnce({ status: 200, data: [{ [storedAs]: code }] });
    const request = new ImmovablePropertyConfirmationDetails(stores);
    await request.open('add', unconfirmed('immovable'));
    const options: { label: string; selected: boolean }[] = Reflect.get(request, id);
    expect(options.find(({ selected }) => selected)?.label).toBe(label);

    await request.save('add');
    expect(sent()[id]).toBe(String(code));
    expect(read(id, { [storedAs]: sent()[id] })).toBe(label);
  });

  test('what is missing or unknown is not made up', () => {
    expect(read('hold_type_id', {})).toBe('');
    expect(read('hold_type_id', { hold_type_id: '7' })).toBe('7');
  });
});

test('an immovable confirmation starts from its return and is posted as new', async () => {
  const stored = {
    purpose: 'Intimation',
    declare_immovable_uniq_id: 'IP-7',
    declare_immovable_dossier_doc_name: 'deed.pdf',
    declare_immovable_dossier_path: 'x/deed.pdf',
  };
  get.mockResolvedValueOnce({ status: 200, data: [stored] });
  const request = new ImmovablePropertyConfirmationDetails(stores);
  await request.open('add', unconfirmed('immovable'));
  expect(get.mock.lastCall?.[0]).toBe('api-er/er/v1/im-movable-property/7?is_confirmation=1');
  const modes = [toOption('Gift by relative', '1')];
  choose(modes, 1);
  Object.assign(request, { acquisition_mode: modes });

  expect(await request.save('add')).toEqual({ status: true });
  expect(post.mock.lastCall?.[0]).toBe('api-er/er/v1/immovable-confirmation');
  expect(sent()).toMatchObject({
    purpose: 'Intimation',
    acquisition_mode: '1',
    party_related: '',
    declare_1: '1',
    declaration_1: 'ASHA VERMA',
    declare_immovable_uniq_id: 'IP-7',
    declare_immovable_confirmation_uniq_id: undefined,
    document_name: 'deed.pdf',
  });
});

test('a changed movable confirmation is posted to its own address and keeps its return', async () => {
  const stored = { purpose: 'Intimation', movable_uniq_id: 'MP-7', declare_movable_uniq_id: 'MC-9' };
  get.mockResolvedValueOnce({ status: 200, data: stored });
  const request = new MovablePropertyConfirmationDetails(stores);
  await request.open('edit', ownRow('')({ job_id: 9 }));
  expect(await request.save('edit')).toEqual({ status: true });
  expect(post.mock.lastCall?.[0]).toBe('api-er/er/v1/movable-property-confirmation/9');
  expect(sent()).toMatchObject({
    movable_uniq_id: 'MP-7',
    declare_movable_uniq_id: 'MC-9',
    declaration_1: 'ASHA VERMA',
    declaration_2: '',
  });
  expect(sent()).not.toHaveProperty('document_name');
});

test.each([
  ['movable', MovablePropertyConfirmationDetails, 'movable_uniq_id'],
  ['immovable', ImmovablePropertyConfirmationDetails, 'declare_immovable_uniq_id'],
] as const)(
  'a confirmation names its %s return by the row that it was opened from',
  async (name, Model, key) => {
    get.mockResolvedValueOnce({ status: 200, data: [{ purpose: 'Intimation' }] });
    const request = new Model(stores);
    await request.open('add', ownRow('')({ [`${name}_master_id`]: 7, [`declare_${name}_uniq_id`]: 'P-7' }));
    const answer = { status: 422, message: 'Refused', data: { reason: 'No', validation_errors: {} } };
    post.mockResolvedValueOnce(answer);
    expect(await request.save('add')).toEqual({ status: false, message: 'Refused' });
    expect(sent()[key]).toBe('P-7');
  },
);

test('returns without a confirmation stand apart in the list, and their cards open', async () => {
  const list = PropertyStore.immovablePropertyConfirmation;
  const data = [
    { request_date: '2026-03-09' },
    { request_date: '2026-03-10' },
    { immovable_master_id: 7, declare_immovable_uniq_id: 'IP-7' },
    { immovable_master_id: 8, declare_immovable_uniq_id: 'IP-8' },
    {
      id: 7,
      process_status_id: 2,
      declare_immovable_uniq_id: 'IP-3',
      declare_immovable_confirmation_uniq_id: 'IC-7',
    },
  ];
  get.mockResolvedValueOnce({ status: 200, data: { data } });
  await list.open();
  expect(list.shown.map(({ uniqueId }) => uniqueId)).toEqual(['', '', 'IP-7', 'IP-8', 'IC-7']);
  const first = list.shown[2];
  if (first) await list.toggle(first);
  expect(list.shown.map(({ show }) => show)).toEqual([false, false, true, false, false]);
  expect(first?.details).toEqual({});
});

test.each([
  ['mssMovable', { list_type: 'initiator', list: { 7: { id: 7 }, 9: { id: 9 } } }],
  ['mssImmovable', { listingType: 'initiator', data: { 7: { id: 7 }, 9: { id: 9 } } }],
] as const)('%s: who decides on nothing gets all returns at once', async (name, data) => {
  const list = PropertyStore[name];
  get.mockResolvedValueOnce({ status: 200, data: { ...data, totalCount: 25 } });
  await list.open();
  get.mockClear();
  await list.next();
  expect(get).not.toHaveBeenCalled();
  expect(list.shown.map(({ id }) => id)).toEqual([7, 9]);
});
