import { act, fireEvent, screen } from '@testing-library/react-native';
import * as Utils from '../../core/Utils';
import { NetworkOps } from '../../services/NetworkOps';
import { ServiceEnum } from '../../services/ServiceEnum';
import { draw, navigation, stores } from '../../workflow/workflowTesting';
import { linesOf } from './MyAdvanceCard';
import { getAmount, type Slip, sectionsOf } from './paySlip';
import { SalaryScreen } from './SalaryScreen';

const get = jest.spyOn(NetworkOps, 'get');
const toast = jest.spyOn(Utils, 'showToast').mockImplementation();
const code = (pay_code_name: string, actual_amount: unknown, transaction_type_id?: unknown) => ({
  pay_code_name,
  actual_amount,
  transaction_type_id,
});

test.each([
  [[100.6, 200.7], 300],
  [['250.75', -20.5], 230],
  [[1234567], 1234567],
  [[100, null], '_'],
  [[100, ''], '_'],
  [[0, 0], '_'],
])('the total of %j is %s', (amounts, total) => {
  expect(getAmount(amounts.map((value) => ({ title: '', value })))).toBe(total);
});

/** The sections as texts, with their totals. */
const read = (slip: Slip) =>
  sectionsOf(slip, {}).map((section) =>
    section.title === 'Bank Details'
      ? section.title
      : `${section.title} ${section.totalAmount}: ${section.value.map((line) => `${line.title}=${line.value}`)}`,
  );

test('a repeated earning keeps its place and takes its last amount; deductions all stay', () => {
  const compensation = [code(' HRA ', 100, '1'), code('Tax', 10, 2), code('Basic', 500), code('HRA', 120, 1)];
  expect(read({ emp: { basic_salary: 480 }, compensation: [...compensation, code('Tax', 5)] })).toEqual([
    'Earnings 620: Basic=500,HRA=120',
    'Deductions 15: Tax=10,Tax=5',
    'Bank Details',
  ]);
  expect(
    read({ emp: { basic_salary: 480 }, cpf: { qeb_cpf_contribution: 60, eps_contribution: 0 } }),
  ).toEqual([
    'Earnings 480: Basic=480',
    'Deductions 60: CPF Deduction=60,Employee Pension Deduction=0',
    'Bank Details',
  ]);
  expect(read({ compensation: null, cpf: {} })).toEqual(['Earnings _: Basic=undefined', 'Bank Details']);
});

test('an advance is read by the keys of its kind; what is 0 is an amount, but no month or number', () => {
  const advance = {
    advance_name: 'Festival',
    advance_amount_festival: 125000,
    festival_approved_amount: 0,
    festival_no_of_installment: 0,
    festival_start_date: '2025-03-01',
    festival_end_date: null,
  };
  const values = (record: object) => linesOf({ ...record }).map(([, value]) => value);
  expect(values(advance)).toEqual(['₹1,25,000', '₹0', '_', '_', '03/2025', '_']);
  expect(values({ ...advance, advance_name: null })).toEqual(Array(6).fill('_'));
});

test('a slip that comes after another month was asked for is dropped, and its document too', async () => {
  const answers: (() => void)[] = [];
  get.mockImplementation((path) => {
    const month = /month=(\d+)/.exec(path)?.[1];
    const data = { emp: { basic_salary: `${month}000` }, base_path: `slips/${month}.pdf` };
    return new Promise((resolve) => answers.push(() => resolve({ status: 200, data })));
  });
  const { PayRollStore } = stores;
  const slips = [PayRollStore.getPaySlip(3, '2025'), PayRollStore.getPaySlip(6, '2025')];
  for (const answer of answers.reverse()) answer();
  await Promise.all(slips);
  expect(PayRollStore.employeeEarnings[0]).toMatchObject({ title: 'Earnings', totalAmount: 6000 });
  expect(PayRollStore.paySlip.base_path).toBe('slips/6.pdf');
});

describe('the salary screen', () => {
  const open = () => draw(<SalaryScreen navigation={navigation} route={{ name: 'salary', params: {} }} />);
  const press = (name: string) => act(async () => fireEvent.press(screen.getByText(name)));
  const months = () =>
    get.mock.calls.flatMap(([path]) => /slip\?.*month=(\d+)&year=(\d+)/.exec(path)?.slice(1).join('/') ?? []);
  const answers: Record<string, object> = {};

  beforeEach(() => {
    jest.useFakeTimers({ now: new Date(2025, 2, 5, 12) });
    get.mockReset();
    get.mockImplementation(async (path) => answers[path.split('?')[0] ?? ''] ?? { status: 500 });
    Object.assign(answers, {
      [ServiceEnum.GetPaySlip]: { status: 200, data: { emp: { basic_salary: 12345.5 } } },
      [ServiceEnum.GetPaySlipPdf]: { status: 200, data: { base_path: 'slips/march.pdf' } },
      [ServiceEnum.GetMyProfile]: {
        status: 200,
        data: { bank: { bank_name: 'SBI', account_number: 1234567 } },
      },
    });
  });
  afterEach(() => jest.useRealTimers());

  test('shows this month, and never offers the document of another one', async () => {
    const getDocument = jest.spyOn(stores.GlobalStore, 'getDocument').mockResolvedValue();
    await open();
    expect(months()).toEqual(['3/2025']);
    for (const text of ['₹12,345.5', '₹ 12,345', 'SBI', '123X567'])
      expect(screen.getByText(text)).toBeTruthy();
    await press('Download Slip');

    answers[ServiceEnum.GetPaySlipPdf] = { status: 500 };
    fireEvent.press(screen.getByRole('combobox', { name: 'Month' }));
    await press('June');
    // the sheet's own button stands before that of the page
    await act(async () => fireEvent.press(screen.getAllByText('Submit')[0] ?? screen.root));
    expect(months()).toEqual(['3/2025']);
    await press('Submit');
    expect(months()).toEqual(['3/2025', '6/2025']);
    await press('Download Slip');
    expect(getDocument.mock.calls).toEqual([['slips/march.pdf'], ['']]);

    await press('Benefits');
    expect(screen.queryByText('Download Slip')).toBeNull();
  });

  test('a month without a slip is told from a slip that could not be had', async () => {
    answers[ServiceEnum.GetPaySlip] = { status: 404, data: { status: 404, message: 'Not paid yet' } };
    await open();
    expect(toast).toHaveBeenCalledWith('Not paid yet');
    expect(screen.getByText('No record found!')).toBeTruthy();

    answers[ServiceEnum.GetPaySlip] = { status: 404, message: 'Not paid at all' };
    await press('Submit');
    expect(toast).toHaveBeenLastCalledWith('Not paid at all');
    answers[ServiceEnum.GetPaySlip] = { status: 200, data: null };
    await press('Submit');
    expect(screen.getByText('No record found!')).toBeTruthy();

    answers[ServiceEnum.GetPaySlip] = { status: 500 };
    await press('Submit');
    expect(screen.queryByText('No record found!')).toBeNull();
    expect(screen.getByText('Try again')).toBeTruthy();
  });
});
