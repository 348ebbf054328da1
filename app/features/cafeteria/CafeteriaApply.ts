import { reaction } from 'mobx';
import type { PickerOption } from '../../components/common/forms/fields';
import { asList, type Listed } from '../../core/answers';
import { ProcessId } from '../../core/constants';
import { strings } from '../../core/strings';
import { wholePart } from '../../core/Utils';
import { ServiceEnum } from '../../services/ServiceEnum';
import { choose, chosen, toOption } from '../../workflow/options';
import { type FormMode, RequestModel } from '../../workflow/requests/RequestModel';

/** The columns of the table have their titles as keys. */
const { AllowanceTypePerMonth: NAME, Percentage: PERCENTAGE } = strings.Cafeteria;

interface Category {
  id: string | number;
  cafeteria_allowance_name?: string;
  percentage_rate?: string | number;
  pay_code?: string;
}

interface Stored {
  requestDetail?: {
    id?: string | number;
    allowance_type_id?: string | number;
    allowance_type_name?: string;
    applicable_percent?: string | number;
  }[];
  applicable_percentage?: string | number;
}

type Row = Record<string, unknown>;

/** The allowances that an employee takes. */
export class CafeteriaApply extends RequestModel<Stored> {
  protected readonly process = ProcessId.cafeteria;
  protected override readonly explains = ['message'] as const;
  readonly year = String(new Date().getFullYear());
  defaultPercentage = '';
  maxLimit = '';
  /** The rows of the table. A tick changes its row. */
  allowanceCategory: Row[] = [];
  /** Of the allowances taken, the one that goes beyond the default total. */
  expectedPercentage: PickerOption[] = [];
  check1 = '0';
  /** The total of a stored request that is only looked at. */
  private storedTotal: string | undefined = undefined;
  private stored: Stored = {};

  get taken(): Row[] {
    return this.allowanceCategory.filter((row) => row.SELECT);
  }

  get selectedPercentage(): string {
    return this.storedTotal ?? String(this.taken.reduce((sum, row) => sum + wholePart(row[PERCENTAGE]), 0));
  }

  /** A stored choice is not compared with the default total before it changes. */
  get isExceeded(): boolean {
    const { selectedPercentage, defaultPercentage, expectedPercentage } = this;
    const isAbove = wholePart(selectedPercentage) > wholePart(defaultPercentage);
    return isAbove && defaultPercentage !== '' && expectedPercentage.length > 0;
  }

  /** A view shows the allowances taken then, also where the limits of today cannot be had. */
  override async getRequest(mode: FormMode) {
    const isView = mode === 'view';
    const [categories, limits] = await Promise.all([
      isView ? [] : this.ask<Listed<Category>>(ServiceEnum.AllowanceCategory),
      this.ask(ServiceEnum.CafeteriaAllowancePercentage).catch((error) => {
        if (!isView) throw error;
      }),
    ]);
    this.defaultPercentage = String(limits?.cafeteria_percent ?? '');
    this.maxLimit = String(limits?.max_limit_for_cafeteria_allowance ?? '');
    this.allowanceCategory = asList<Category>(categories).map((category) => ({
      SELECT: false,
      [NAME]: category.cafeteria_allowance_name,
      [PERCENTAGE]: category.percentage_rate,
      id: category.id,
      payCode: category.pay_code,
    }));
  }

  protected read() {
    return this.load<Stored>(`${ServiceEnum.CafeteriaDetail}/${this.id}`, ({ 0: request }) => request);
  }

  protected fill(request: Stored) {
    this.stored = request;
    const ids = asList(request.requestDetail).map((item) => String(item.allowance_type_id));
    for (const row of this.allowanceCategory) row.SELECT = ids.includes(String(row.id));
  }

  override start(mode: FormMode) {
    if (mode === 'view') return this.showStored();
    reaction(
      () => this.taken.map((row) => toOption(String(row[NAME]), row.id as string | number)),
      (options) => {
        choose(options, options[0]?.value);
        this.expectedPercentage = options;
      },
    );
  }

  private showStored() {
    this.storedTotal = String(this.stored.applicable_percentage ?? '');
    this.allowanceCategory = asList(this.stored.requestDetail).map((item, position) => ({
      'S.NO': position + 1,
      [NAME]: item.allowance_type_name,
      [PERCENTAGE]: item.applicable_percent,
      id: item.id,
    }));
  }

  protected check() {
    if (this.check1 !== '1') return 'Please check the instructions if you want to proceed';
    return this.taken.length ? undefined : 'Please Select Allowance Category';
  }

  protected async send(mode: FormMode) {
    const body = {
      types_of_allowances: this.taken.map((row) => ({
        allowance_type_id: row.id,
        applicable_percent: row[PERCENTAGE],
        allowance_type_name: row[NAME],
      })),
      is_declared: 1,
    };
    if (mode === 'edit')
      return this.call('put', `${ServiceEnum.CafeteriaDetail}/${this.id}`, {
        ...body,
        employee_id: this.empId,
      });
    return this.call('post', ServiceEnum.CafeteriaDetail, {
      ...body,
      user_id: this.empMasterId,
      exceeded_allowance: chosen(this.expectedPercentage)?.value ?? '',
      totalPercent: this.selectedPercentage,
    });
  }
}
