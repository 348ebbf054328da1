import type { AddFormRow, FieldList, PickerOption } from '../../components/common/forms/fields';
import { rowOf } from '../../components/common/forms/rows';
import { chosen, toOption } from '../../workflow/options';
import { choice, dayFrom2000, numeric } from '../../workflow/requests/formFields';
import type { RequestRow } from '../../workflow/requests/rows';
import { FundAvailable } from './BenevolentModelDetails';

const isAbove = (least: number) => (text: string) => /^\d+(\.\d+)?$/.test(text) && Number(text) > least;

/** The numbers that a manager types, each with what it must be. */
const NUMBERS = {
  no_of_instalment: (text: string) => /^\d+$/.test(text) && Number(text) > 0,
  interestRate: isAbove(-1),
  sanctionAmount: isAbove(0),
};

type NumberId = keyof typeof NUMBERS;

/** What a manager grants from the fund, and how it is paid back. */
export class Sanction {
  no_of_instalment = '';
  interestRate = '9.5';
  /** YYYY-MM-DD. */
  recoveryStartMonth = '';
  fundAvailable: PickerOption[] = [toOption('No', FundAvailable.no), toOption('Yes', FundAvailable.yes)];
  sanctionAmount = '';
  /** The parts of an instalment show from the first "Calculate EMI" on, and then follow what is typed. */
  isCalculated = false;
  /** It goes along with the decision. */
  isAdded = false;

  /** The principal in each instalment, in whole rupees. */
  get amount(): string {
    return this.shown(this.principal);
  }

  /** The interest in each: the rate counts once for the whole sanction. */
  get interestAmount(): string {
    return this.shown(this.interest);
  }

  get emiAmount(): string {
    return this.shown(this.principal + this.interest);
  }

  /** The typed numbers that cannot be reckoned with; empty ones are no numbers either. */
  get wrongNumbers(): NumberId[] {
    return (Object.keys(NUMBERS) as NumberId[]).filter((id) => !NUMBERS[id](this[id].trim()));
  }

  get isComplete(): boolean {
    return !this.wrongNumbers.length && !!this.recoveryStartMonth && !!chosen(this.fundAvailable);
  }

  get asRow(): AddFormRow {
    return rowOf(sanctionFields, this);
  }

  /** What the service is told of it. */
  bodyFor({ uniqueId }: RequestRow) {
    return {
      uniq_id: uniqueId,
      installment_no: this.no_of_instalment.trim(),
      interest_rate: this.interestRate.trim(),
      recovery_start_date: this.recoveryStartMonth,
      principal_amount: this.amount,
      interest_amount: this.interestAmount,
      emi_amount: this.emiAmount,
      fund_available: chosen(this.fundAvailable)?.value,
      sanction_amount: this.sanctionAmount.trim(),
    };
  }

  private get principal(): number {
    return Math.round(Number(this.sanctionAmount) / Number(this.no_of_instalment));
  }

  private get interest(): number {
    const { sanctionAmount, interestRate, no_of_instalment } = this;
    return Math.round((Number(sanctionAmount) * Number(interestRate)) / 100 / Number(no_of_instalment));
  }

  private shown(amount: number): string {
    return this.isCalculated && !this.wrongNumbers.length ? String(amount) : '';
  }
}

const reckoned = (id: string, name: string) => ({
  ...numeric(id, name, name),
  editable: true,
  require: false,
});

export const sanctionFields = [
  numeric('no_of_instalment', 'Number Of Installment *', 'Number Of Installment'),
  numeric('interestRate', 'Interest Rate *', 'Interest Rate'),
  dayFrom2000('recoveryStartMonth', 'Recovery Start Month *'),
  reckoned('amount', 'Principal Amount'),
  reckoned('interestAmount', 'Interest Amount'),
  reckoned('emiAmount', 'EMI Amount'),
  choice('fundAvailable', 'Fund Available *'),
  numeric('sanctionAmount', 'Sanction Amount *', 'Sanction Amount'),
] satisfies FieldList;
