import { reaction } from 'mobx';
import type { AddFormRow, PickerOption } from '../../../components/common/forms/fields';
import { plainRows } from '../../../components/common/forms/rows';
import { asList, asTick, GENERIC_FAILURE, isSuccess } from '../../../core/answers';
import { ProcessId } from '../../../core/constants';
import { slashDate, toDay, today } from '../../../core/dates';
import { documentRow, namedDocuments } from '../../../core/documents';
import { showToast } from '../../../core/Utils';
import { ACTIVE_HOST, ServiceEnum } from '../../../services/ServiceEnum';
import {
  choose,
  chooseByName,
  chooseStored,
  chooseYesOrNo,
  chosen,
  toOption,
} from '../../../workflow/options';
import { type FormMode, RequestModel } from '../../../workflow/requests/RequestModel';
import type { RequestRow } from '../../../workflow/requests/rows';
import { amountInWords } from './amountInWords';
import { documentsOf, familyRow, isSelf, type Letter, storedRow } from './letter';

/** What the letter asks for. */
export const RequestFor = { bharatDarshan: '1', encashment: '2', conversion: '3', hometown: '4' };

const AvailingType = { blockYear: '1', calendar: '2' };

const TYPED = [
  'visiting_location',
  'spouse_employment',
  'parent_income',
  'entitle_class_for',
  'entitle_amount',
  'leave_applied',
  'leave_type',
  'amount_num',
  'amount_word',
  'family_entitled',
] as const;

export class LtcHometownDetails extends RequestModel<Letter> {
  protected readonly process = ProcessId.ltcHometown;
  protected override readonly explains = ['rule', 'message'] as const;
  request_for = [
    toOption('LTC-Bharat Darshan', RequestFor.bharatDarshan),
    toOption('LTC-Enchashment', RequestFor.encashment),
    toOption('Hometown Conversion', RequestFor.conversion),
    toOption('HomeTown', RequestFor.hometown),
  ];
  avail_type = [toOption('Calender', AvailingType.calendar), toOption('Block Year', AvailingType.blockYear)];
  emergency_exit = '0';
  block_year: PickerOption[] = [];
  is_extended = [toOption('Yes', '1'), toOption('No', '0')];
  /** The block is over, or has not begun: nothing can be extended. */
  isExtendedClosed = false;
  visiting_city: PickerOption[] = [];
  visiting_location = '';
  /** The year within the block. */
  apply_block_year: PickerOption[] = [];
  detailsArra: AddFormRow[] = [];
  spouse_employment = '';
  parent_income = '';
  entitle_class_for = '';
  entitle_amount = '';
  leave_applied = '';
  leave_type = '';
  from_date = '';
  to_date = '';
  amount_num = '';
  amount_word = '';
  family_entitled = '';
  date = this.presentDay;
  attachment: AddFormRow[] = [];
  remark = '';
  is_disclaimer = '1';
  /** How the employee may avail of the concession. The service tells it by a number or by a text. */
  private availing: unknown = undefined;
  stored: Letter = {};

  get kind(): unknown {
    return chosen(this.request_for)?.value;
  }

  get isEncashment(): boolean {
    return this.kind === RequestFor.encashment;
  }

  /** Whether the employee chooses between calendar years and blocks. */
  get asksAvailing(): boolean {
    return typeof this.availing === 'number' && this.availing !== 1;
  }

  get asksExtended(): boolean {
    return String(this.availing) !== '0';
  }

  get asksEmergencyExit(): boolean {
    return String(this.store.AuthStore.zoneId) === '5';
  }

  /** The employee stays at home: there is no leave to tell of. */
  get isSelfLeftOut(): boolean {
    const self = this.detailsArra.find(isSelf);
    return !!self && !self.isChecked;
  }

  private get block(): string {
    return String(chosen(this.block_year)?.value ?? '');
  }

  /** A stored letter names who travels, as a rule: only one that does not, and a new one, ask for the family. */
  override async open(mode: FormMode, row?: RequestRow) {
    await super.open(mode, row);
    if (mode === 'edit' && this.detailsArra.length === 0) await this.loadFamily();
  }

  override async getRequest(mode: FormMode) {
    const [settings, cities] = await Promise.all([
      this.ask(ServiceEnum.BlockYear),
      this.needed(this.store.GlobalStore.getCities()),
      mode === 'add' && this.loadFamily(),
    ]);
    this.availing = settings?.avail_type;
    if (this.availing === 1) choose(this.avail_type, AvailingType.blockYear);
    this.visiting_city = cities;
  }

  private async loadFamily(): Promise<void> {
    const family = await this.needed(this.store.GlobalStore.getFamilyMembers());
    this.detailsArra = family.map((member) =>
      familyRow({
        ...member,
        dependent_id: member.id,
        dependent_name: member.label,
        dependent_age: String(member.age ?? ''),
      }),
    );
  }

  protected read() {
    return this.load<Letter>(`${ServiceEnum.BharatDarshan}/${this.id}`, ({ data }) => Object(data)[0]);
  }

  protected fill(letter: Letter) {
    this.stored = letter;
    this.take(letter, TYPED);
    this.emergency_exit = asTick(letter.emergency_exit);
    this.is_disclaimer = asTick(letter.is_disclaimer ?? this.is_disclaimer);
    choose(this.request_for, letter.request_for);
    if (letter.availing_type) choose(this.avail_type, letter.availing_type);
    chooseYesOrNo(this.is_extended, letter.is_extended);
    choose(this.visiting_city, letter.visiting_city);
    if (!chosen(this.visiting_city)) chooseByName(this.visiting_city, letter.visiting_city);
    this.block_year = storedYear(letter.block_year);
    this.apply_block_year = storedYear(letter.apply_block_year);
    this.from_date = toDay(letter.from_date);
    this.to_date = toDay(letter.to_date);
    this.date = toDay(letter.date_dated) || this.date;
    this.remark = String(letter.remarks ?? '');
    this.uniqueId = String(letter.bharat_darshan_uniq_id ?? '');
    if (letter.detailsArray) this.detailsArra = asList(letter.detailsArray).map(storedRow);
    this.attachment = documentsOf(letter).map(documentRow);
  }

  override start(mode: FormMode) {
    if (mode === 'view') {
      for (const { income } of this.detailsArra) Object.assign(Object(income), { editable: false });
      return;
    }
    reaction(
      () => this.visiting_location,
      (place) => {
        this.entitle_class_for = place;
      },
    );
    reaction(
      () => this.amount_num,
      (amount) => {
        this.amount_word = amountInWords(amount);
      },
    );
    reaction(
      () => this.kind,
      (kind) => {
        this.isExtendedClosed = false;
        chooseByName(
          this.visiting_city,
          kind === RequestFor.hometown ? this.store.AuthStore.presCityName : undefined,
        );
      },
    );
    this.isExtendedClosed = isOutside(this.block);
    reaction(
      () => this.block,
      (block) => {
        if (!isBlock(block)) return;
        this.isExtendedClosed = isOutside(block);
        if (this.isExtendedClosed) choose(this.is_extended, undefined);
      },
    );
    this.follow(
      () => this.avail_type,
      'block_year',
      ({ value }) => this.years('block_year', `availing=${value}`),
    );
    if (mode === 'edit' && !chosen(this.avail_type)) void this.offerBlocks();
    if (typeof this.availing !== 'number')
      reaction(
        () => this.request_for,
        () => this.offerBlocks(),
      );
    this.follow(
      () => this.block_year,
      'apply_block_year',
      ({ value }) => {
        const availing = isBlock(String(value)) ? AvailingType.blockYear : AvailingType.calendar;
        return this.years('year', `block_year_selected=${value}&availing=${availing}`);
      },
    );
  }

  /** Offers the blocks of those who have no choice between them and calendar years. */
  private async offerBlocks(): Promise<void> {
    const blocks = await this.years('block_year');
    if (!blocks) return showToast(GENERIC_FAILURE);
    chooseStored(blocks, this.block, this.block);
    this.block_year = blocks;
  }

  private async years(key: 'block_year' | 'year', query = ''): Promise<PickerOption[] | undefined> {
    const answer = await this.call('get', `${ServiceEnum.BlockYear}${query && `?${query}`}`);
    if (!isSuccess(answer)) return undefined;
    return asList(Object(answer.data)[key]).map((year) => toOption(String(year), String(year)));
  }

  protected check(mode: FormMode) {
    const end = mode === 'add' ? '.' : '';
    const travellers = this.detailsArra.filter(({ isChecked }) => isChecked);
    if (travellers.length === 0) return `Please select family Member${end}`;
    if (plainRows(travellers).some(({ income }) => !income)) return `please insert income${end}`;
    if (mode !== 'add') return undefined;
    if (this.attachment.length === 0) return 'please add attachment.';
    // an encashment has no leave to tell of
    if (this.isEncashment || !travellers.some(isSelf)) return undefined;
    return this.mandatory(this.leave_applied, this.leave_type, this.from_date, this.to_date);
  }

  protected send(mode: FormMode) {
    const { AuthStore } = this.store;
    const travellers = plainRows(this.detailsArra).flatMap(({ check, ...member }, position) => {
      const { isChecked, dependent_id } = this.detailsArra[position] ?? {};
      const id = String(position);
      return isChecked ? [{ ...member, isChecked, dependent_id, id, is_active_in: '1' }] : [];
    });
    const hasDates = this.from_date && this.to_date;
    const year = chosen(this.apply_block_year)?.value;
    const body = {
      designation_name: this.designation,
      division_name: this.divisionName,
      block_year: chosen(this.block_year)?.value,
      visiting_city: chosen(this.visiting_city)?.value,
      apply_block_year: year,
      ...filled(this.answers(TYPED)),
      from_date: hasDates ? slashDate(this.from_date) : undefined,
      to_date: hasDates ? slashDate(this.to_date) : undefined,
      hometown_city: AuthStore.presCityName,
      extended_block: year,
      request_for: this.kind,
      remarks: this.remark || undefined,
      cpf_number: this.cpfNumber,
      emergency_exit: this.asksEmergencyExit ? this.emergency_exit || '0' : '0',
      availing_type: (this.asksAvailing && chosen(this.avail_type)?.value) || AvailingType.blockYear,
      dependent_ids: travellers.map(({ dependent_id }) => dependent_id),
      is_extended: chosen(this.is_extended)?.value === '1' ? '1' : '0',
      detailsArra: travellers,
      ltc_bd_attachment: namedDocuments(this.attachment).map(({ name, path, filename }) => ({
        document_name: filename,
        document_path: path,
        document_server_name: ACTIVE_HOST,
        doc_name: name,
      })),
      is_disclaimer: this.is_disclaimer || '0',
    };
    if (mode === 'add') return this.call('post', ServiceEnum.LtcHometown, body);
    const { personal_file_no, request_date, id } = this.stored;
    return this.call('put', `${ServiceEnum.LtcHometown}/${this.id}`, {
      ...body,
      personal_file_no,
      request_date: slashDate(request_date),
      request_uniq_id: this.uniqueId,
      request_id: id ?? this.id,
    });
  }
}

/** A block has two years, as "2022-2025"; anything else is a single year. */
const isBlock = (years: string) => years.includes('-');

function isOutside(block: string): boolean {
  const [first = '', last = ''] = block.split('-');
  const year = today().slice(0, 4);
  return isBlock(block) && (year < first || year > last);
}

/** What was chosen, until all years on offer are there. */
const storedYear = (year: unknown): PickerOption[] =>
  year ? [{ ...toOption(String(year), String(year)), show: true, selected: true }] : [];

const filled = (answers: Record<string, string>) =>
  Object.fromEntries(Object.entries(answers).filter(([, answer]) => answer));
