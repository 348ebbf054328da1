import { asList, type Listed } from '../../core/answers';
import type { Json } from '../../workflow/requests/rows';

/** A pay code and its amount, as the server sends it. */
export interface PayLine {
  title: string;
  value: unknown;
}

export interface Bank {
  bank_name?: string | null;
  account_number?: string | number | null;
}

/** A section of a salary slip. */
export type EarningsModel =
  | { title: 'Earnings' | 'Deductions'; value: PayLine[]; totalAmount: number | '_' }
  | { title: 'Bank Details'; value: Bank };

export interface Slip {
  emp?: { basic_salary?: unknown } | null;
  compensation?: Listed<Json>;
  cpf?: { qeb_cpf_contribution?: unknown; eps_contribution?: unknown } | null;
}

const EARNING = 1;

const isEarning = ({ pay_code_name, transaction_type_id }: Json) =>
  pay_code_name === 'Basic' || Number(transaction_type_id) === EARNING;

/** The sum of whole amounts, paise left out. It is none when an amount is missing, or when it is 0. */
export function getAmount(lines: readonly PayLine[]): number | '_' {
  const total = lines.reduce((sum, { value }) => sum + Number.parseInt(String(value), 10), 0);
  return total || '_';
}

/** The sections of a salary slip, in the order in which they are read. */
export function sectionsOf({ emp, compensation, cpf }: Slip, bank: Bank): EarningsModel[] {
  const codes = [{ pay_code_name: 'Basic', actual_amount: emp?.basic_salary }, ...asList<Json>(compensation)];
  // a pay code that comes again replaces the amount before
  const earnings = new Map(
    codes
      .filter(isEarning)
      .map((code) => [String(code.pay_code_name ?? '').trim(), code.actual_amount] as const),
  );
  const deductions = codes
    .filter((code) => !isEarning(code))
    .map((code) => ({ title: String(code.pay_code_name ?? ''), value: code.actual_amount }));
  if (cpf && Object.keys(cpf).length) {
    deductions.push(
      { title: 'CPF Deduction', value: cpf.qeb_cpf_contribution },
      { title: 'Employee Pension Deduction', value: cpf.eps_contribution },
    );
  }
  const section = (title: 'Earnings' | 'Deductions', value: PayLine[]) => ({
    title,
    value,
    totalAmount: getAmount(value),
  });
  return [
    section(
      'Earnings',
      [...earnings].map(([title, value]) => ({ title, value })),
    ),
    ...(deductions.length ? [section('Deductions', deductions)] : []),
    { title: 'Bank Details', value: bank },
  ];
}
