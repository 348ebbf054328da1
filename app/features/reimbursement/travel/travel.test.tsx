import { act, fireEvent, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { ModelForm } from '../../../components/common/forms/ModelForm';
import { rowOf } from '../../../components/common/forms/rows';
import { listed } from '../../../components/common/forms/useFieldList';
import { showToast } from '../../../platform/toast';
import { NetworkOps } from '../../../services/NetworkOps';
import { ACTIVE_HOST } from '../../../services/ServiceEnum';
import type { ApprovalAction, Supplement, SupplementHandle } from '../../../workflow/approval/decision';
import { choose } from '../../../workflow/options';
import type { FormMode } from '../../../workflow/requests/RequestModel';
import { delayAnswer, draw, ownRequest, stores } from '../../../workflow/workflowTesting';
import { advanceOf, readTravel } from './claim';
import { fields } from './fields';
import { SettlementInput } from './SettlementInput';
import { carriage, halt, hotelBill, travelClass } from './sections';
import { TravelEssModel } from './TravelEssModel';

jest.mock('../../../platform/toast');

const service = 'api-cnb/cb/v1/travel-allowance';
const post = jest.spyOn(NetworkOps, 'post').mockResolvedValue({ status: 201 });
const put = jest.spyOn(NetworkOps, 'put').mockResolvedValue({ status: 200 });
const patch = jest.spyOn(NetworkOps, 'patch').mockResolvedValue({ status: 200 });

const stored = {
  detail: [
    {
      for_month: '05/03/2026',
      to_date: '07/03/2026',
      travel_reimbursement_for: 1,
      ta_advance: '3',
      daily_allowance_amount: '500',
      no_day: '3',
      rupees: '200',
      deduction: '100',
      purpose_of_journey: 'Review',
      remark: 'None',
      bill_no: 88,
      amount_approved: '4150',
      net_amount: '4100',
      rupees_word: 'Four Thousand One Hundred',
      declare_short_route: '1',
      declare_not_connected: 1,
      declare_not_claim_higher: true,
      declare_no_free_boarding: 'true',
      checkbox: true,
      travel_certificate: 'x/diary.pdf',
      boarding_pass: 'x/pass.pdf',
      employee_travel_allowance_dossier_path: 'x/1.pdf',
    },
  ],
  journeyandhalts: [
    { id: 9, journeytype: '1', station_name: 'Lucknow', journey_date: '05/03/2026', hour_travelled: 6 },
  ],
  kindjourney: [{ id: 4, class_id: 2, class_of_travel: 'Deck', fare_count: '1', total_amount: '1500' }],
  actualexpense: [{ hotel_name: 'Ashok', bill_no: '7', bill_amount: '1000', to_date: '2026-03-07' }],
};

const answers: Record<string, unknown> = {
  'mode-travel': [1, 3, 9].map((id) => ({ id, mode_of_travel_name: id === 3 ? 'By Steamer' : `Mode ${id}` })),
  'class-travel?mode_of_travel_id=3': [{ id: 2, class_of_travel: 'Deck' }],
  'travel-allowance/7': stored,
};
jest
  .spyOn(NetworkOps, 'get')
  .mockImplementation(async (path) => ({ status: 200, data: answers[path.split('v1/')[1] ?? ''] }) as never);

async function open(mode: FormMode = 'add') {
  const claim = new TravelEssModel(stores);
  await claim.open(mode, ownRequest(7));
  await new Promise(setImmediate);
  return claim;
}

beforeEach(() => jest.clearAllMocks());

test.each([
  [
    { daily_allowance_amount_in: '500', no_day_in: '3', rupees_in: '200' },
    '1700',
    '1700',
    ' One Thousand Seven Hundred',
  ],
  [{ daily_allowance_amount_in: '250.5', no_day_in: '2', rupees_in: '' }, '501', '501', ' Five Hundred One '],
  [{ daily_allowance_amount_in: '0.1', no_day_in: '3' }, '0.30000000000000004', '0.30000000000000004', ''],
  [{ rupees_in: '100', deduction_in: '150' }, '100', '-50', ' '],
  [{ rupees_in: '100', other_deductions_in: '50' }, '100', '100', ' One Hundred'],
  [{ rupees_in: '1,500' }, '', '', ''],
])('%j come to %s, net %s', async (amounts, expenses, net, words) => {
  const claim = Object.assign(await open(), amounts);
  expect(claim).toMatchObject({ amount_approved_in: expenses, net_amount_in: net, rupees_word_in: words });
});

test('the totals follow the rows and the dates, and another kind drops the rows of the former one', async () => {
  const claim = await open();
  choose(claim.travel_reimbursement_for_in, '1');
  Object.assign(claim, { daily_allowance_amount_in: '500', rupees_in: '200', deduction_in: '100' });
  claim.kind_journey_details.push(rowOf(travelClass, { total_amount_in: '1500' }));
  claim.actual_expense_details.push(rowOf(hotelBill, { bill_amount_in: '1000' }));
  claim.to_date_in = '2026-03-07';
  expect(claim.amount_approved_in).toBe('2700');
  claim.for_month_in = '2026-03-05';
  expect(claim).toMatchObject({
    no_day_in: '3',
    amount_approved_in: '4200',
    net_amount_in: '4100',
    rupees_word_in: ' Four Thousand One Hundred',
  });

  choose(claim.travel_reimbursement_for_in, '3');
  expect(claim.amount_approved_in).toBe('3200');
  claim.carriageTransportDetails.push(rowOf(carriage, { transport_expense_in: '50.5' }));
  expect(claim.amount_approved_in).toBe('3250.5');
});

test('a draft is sent as it is, a claim only when it is complete', async () => {
  const claim = await open();
  expect(claim.kind_jour_class.map(({ value }) => value)).toEqual(['1', '3']);
  claim.isDraft = true;
  claim.for_month_in = '2026-03-05';
  expect(await claim.save('add')).toEqual({ status: true });
  const sent = JSON.parse(JSON.stringify(post.mock.lastCall?.[1]));
  // one day is no period, and what has no value has no key
  const lacking = ['for_month_in', 'to_date_in', 'travel_reimbursement_for_in', 'ta_advance_in'];
  for (const key of [...lacking, 'kind_jour_class']) expect(sent).not.toHaveProperty(key);
  expect(sent).toMatchObject({
    process_status_id: '11',
    daily_allowance_amount_in: '0',
    no_day_in: '0',
    amount_approved_in: '0',
    net_amount_in: '0',
    other_deductions_in: '0',
    pay_scale_name_in: '',
    travel_mainland_in: '0',
    checkbox_in: '1',
    is_disclaimer: '1',
    reference_doc_number: '',
  });

  post.mockClear();
  claim.isDraft = false;
  expect(await claim.save('add')).toEqual({ status: false, message: 'Please fill Mandatory fields' });
  expect(post).not.toHaveBeenCalled();
});

test('a stored claim goes back with what was added, the mode twice, and its documents', async () => {
  const claim = await open('edit');
  // worked out anew, whatever the manager has approved
  expect(claim.amount_approved_in).toBe('4200');
  expect(claim.classes).toMatchObject([{ label: 'Deck', value: 2 }]);
  claim.journey_and_halts_details.push(
    rowOf(halt, {
      journey_type_id_in: '2',
      station_name_in: 'Agra',
      journey_date_in: '2026-03-07',
      hour_travelled_in: '2',
    }),
  );

  expect(await claim.save('edit')).toEqual({ status: true });
  const [path, body] = put.mock.lastCall ?? [];
  expect(path).toBe(`${service}/7`);
  const entry = (id: string) => ({ id, is_active_in: '1' });
  expect(JSON.parse(JSON.stringify(body))).toEqual({
    process_status_id: '2',
    for_month_in: '2026-03-05',
    to_date_in: '2026-03-07',
    travel_reimbursement_for_in: '1',
    ta_advance_in: '3',
    kind_jour_class: '3',
    daily_allowance_amount_in: '500',
    no_day_in: '3',
    purpose_of_journey_in: 'Review',
    remark_in: 'None',
    bill_no: '88',
    amount_approved_in: '4200',
    net_amount_in: '4100',
    rupees_word_in: 'Four Thousand One Hundred',
    employee_ids: [stores.AuthStore.empMasterId],
    journey_and_halts_details: [
      {
        ...entry('0'),
        journey_type_id_in: '1',
        station_name_in: 'Lucknow',
        journey_date_in: '2026-03-05',
        hour_travelled_in: '6',
      },
      {
        ...entry('1'),
        journey_type_id_in: '2',
        station_name_in: 'Agra',
        journey_date_in: '2026-03-07',
        hour_travelled_in: '2',
      },
    ],
    kind_journey_details: [
      {
        ...entry('0'),
        class_id_in: '2',
        class_of_travel: 'Deck',
        fare_count_in: '1',
        total_amount_in: '1500',
      },
    ],
    rail_road_details: [],
    actual_expense_details: [
      {
        ...entry('0'),
        hotel_name_in: 'Ashok',
        bill_no_in: '7',
        bill_amount_in: '1000',
        to_date_in: '2026-03-07',
      },
    ],
    pay_scale_name_in: '',
    declare_short_route_in: '1',
    declare_not_connected_in: '1',
    declare_not_claim_higher_in: '1',
    declare_no_free_boarding_in: '1',
    checkbox_in: '1',
    travel_mainland_in: '0',
    is_disclaimer: '0',
    reference_doc_number: '1',
    allowance_claimed_in: '',
    other_deductions_in: '0',
    rupees_in: '200',
    road_mileage_in: '0',
    days_for_daily_in: '0',
    deduction_in: '100',
    travel_certificate: 'x/diary.pdf',
    boarding_pass: 'x/pass.pdf',
    document_name: 'Bills',
    document_server_name: ACTIVE_HOST,
    reference_doc: 'x/1.pdf',
  });

  put.mockResolvedValueOnce({ status: 422, message: 'In words', data: { bill_no: ['By a rule'] } });
  expect(await claim.save('edit')).toEqual({ status: false, message: 'In words' });
  claim.checked_in = '0';
  expect(await claim.save('edit')).toMatchObject({ status: false });
});

test('the classes are those of the mode chosen last', async () => {
  const claim = await open();
  const arrive = delayAnswer();
  choose(claim.kind_jour_class, '1');
  choose(claim.kind_jour_class, '3');
  await arrive({ status: 200, data: [{ id: 5, class_of_travel: 'First' }] });
  expect(claim.classes.map(({ label }) => label)).toEqual(['Deck']);
});

test('receipts and tickets keep their letters', async () => {
  const claim = await open();
  const ids = ['money_rec_tkt_no', 'reserv_tkt_pnr_no'];
  const numbers = () => listed(fields(claim)).filter(({ id = '' }) => ids.includes(id));
  await draw(<ModelForm model={claim} fields={numbers} />);
  for (const box of screen.getAllByLabelText(/number/i)) fireEvent.changeText(box, 'EFT/2025-0091');
  expect(claim).toMatchObject({ money_rec_tkt_no: 'EFT/2025-0091', reserv_tkt_pnr_no: 'EFT/2025-0091' });
});

test('a stored claim keeps its kind, a draft without one can still get it', async () => {
  expect(await open('edit')).toMatchObject({ isKindFixed: true });
  answers['travel-allowance/7'] = { detail: [{ travel_reimbursement_for: '' }] };
  const draft = await open('edit');
  answers['travel-allowance/7'] = stored;
  expect(draft).toMatchObject({ isKindFixed: false, kind: undefined });
});

test('a viewed claim shows its totals and its mode of travel as they are stored', async () => {
  const { 'mode-travel': modes } = answers;
  answers['mode-travel'] = undefined;
  // the amount approved is what a manager has granted
  Object.assign(stored.detail[0] ?? {}, { mode_of_travel_name: 'By Steamer', net_expense: '4200' });
  const claim = await open('view');
  answers['mode-travel'] = modes;
  expect(claim).toMatchObject({ amount_approved_in: '4200', net_amount_in: '4100' });
  expect(claim.travelMode?.label).toBe('By Steamer');
});

test.each([
  ['3', undefined],
  ['500', '500'],
])('of %s beside the mode of travel 3, the advance is %s', (ta_advance, advance) => {
  expect(advanceOf({ ta_advance, kind_jour_class: 3 })).toBe(advance);
});

test('a claim keeps its mode of travel when a manager has noted the advance in its place', async () => {
  Object.assign(stored.detail[0] ?? {}, { mode_of_travel_name: 'By Steamer', ta_advance: '1' });
  expect((await open('edit')).travelMode?.value).toBe('3');
});

test('managers settle the amount, the advance and its entry, for a revert too', async () => {
  const row = ownRequest(7);
  row.details = readTravel({ detail: [{ amount_approved: '4200', net_amount: '4100' }] });
  const input = createRef<SupplementHandle>();
  const manager = { row, role: 'reviewer' } as const;
  await draw(<SettlementInput {...manager} handleRef={input} />);
  const ask = (action: ApprovalAction) => {
    let supplement: Supplement | undefined;
    act(() => {
      supplement = input.current?.check(action);
    });
    return supplement;
  };

  ask('revert');
  expect(showToast).toHaveBeenLastCalledWith('Please fill Mandatory fields', 'error');
  fireEvent.changeText(screen.getByLabelText('Advance Of T.A Of Rs *'), '500');
  for (const [name, day] of [
    ['Dated On *', /^1 \w+ \d{4}$/],
    ['Effective Date *', /^2 \w+ \d{4}$/],
  ] as const) {
    fireEvent.press(screen.getByRole('combobox', { name }));
    fireEvent.press(screen.getAllByRole('button', { name: day })[0]);
    fireEvent.press(screen.getByText('Submit'));
  }
  ask('reviewer');
  expect(input.current?.hasError?.()).toBe(true);
  expect(screen.getByText('Amount Approved cannot be greater than Net Amount')).toBeOnTheScreen();

  fireEvent.changeText(screen.getByLabelText('Amount Approved *'), '4100');
  await ask('reviewer')?.before?.();
  expect(input.current?.hasError?.()).toBe(false);
  expect(patch).toHaveBeenCalledWith(
    `${service}/7`,
    {
      id: 7,
      amount_approved: '4100',
      ta_advance: '500',
      adjusted_entry: 0,
      date_dated: expect.stringMatching(/^01\/\d\d\/\d{4}$/),
      effective_date: expect.stringMatching(/^02\/\d\d\/\d{4}$/),
    },
    undefined,
  );
});
