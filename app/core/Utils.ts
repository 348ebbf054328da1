import { Dimensions } from 'react-native';
import { isIphone } from '../platform/device';
import { showToast as showPlatformToast } from '../platform/toast';
import { palette } from './theme';

/** What the functions on forms need to know of a field. `editable` true means that the field is locked. */
interface FormField {
  id?: string;
  initialValue?: unknown;
  data?: unknown;
  editable?: boolean;
}

/** An option of a picker, or a card that folds out. */
interface Selectable {
  label?: unknown;
  value?: unknown;
  show?: boolean;
  selected?: boolean;
}

// Numbers and amounts

/** Groups the digits by thousand, lakh and crore: 1234567.5 gives 12,34,567.5. */
export function maskNumber<T extends string | number | null | undefined>(value: T): T | string {
  if (!value) return value;
  const text = String(value);
  const [whole = ''] = text.split('.');
  if (whole.length <= 4) return text;
  const pairs = whole.slice(0, -3).replace(/\B(?=(\d{2})+(?!\d))/g, ',');
  return `${pairs},${text.slice(whole.length - 3)}`;
}

/** The whole part of an amount; what is none counts 0. */
export const wholePart = (amount: unknown): number => Number.parseInt(String(amount), 10) || 0;

/**
 * What people type or paste for a number, without all that is none: "Rs. 1,250.50" gives 1250.50, for the dot of a
 * word is no decimal point. A minus stays, to be refused.
 */
export function numberIn(text: string): string {
  const plain = text.replace(/₹|[^\d\s.,-]+\.?/g, '').trim();
  const [whole = '', ...parts] = plain.replace(/(?!^-)[^\d.]/g, '').split('.');
  return parts.length ? `${whole}.${parts.join('')}` : whole;
}

/** Whether a number is below zero, as nothing is that people count or pay: a minus on a deduction would raise what is paid. */
export const isBelowZero = (number: unknown): boolean => String(number).startsWith('-');

/** How many digits a number has before its point. */
export const wholeDigits = (number: string): number => number.replace(/^-|\..*/g, '').length;

/** An amount as people read it, "₹12,345", and "_" for none. */
export function rupees(amount: unknown): string {
  const isAmount = typeof amount === 'number' || (typeof amount === 'string' && amount.trim());
  return isAmount ? `₹${maskNumber(amount)}` : '_';
}

const ones = 'One Two Three Four Five Six Seven Eight Nine'.split(' ');
const teens = 'Ten Eleven Twelve Thirteen Fourteen Fifteen Sixteen Seventeen Eighteen Nineteen'.split(' ');
const tens = 'Twenty Thirty Forty Fifty Sixty Seventy Eighty Ninety'.split(' ');

/** The words of a number below 100, each after a blank; nothing for 0. */
export function wordsBelowHundred(number: number): string {
  if (number === 0) return '';
  if (number < 10) return ` ${ones[number - 1]}`;
  if (number < 20) return ` ${teens[number - 10]}`;
  return ` ${tens[Math.floor(number / 10) - 2]}${wordsBelowHundred(number % 10)}`;
}

/**
 * The whole part of an amount in words: 2500 gives " Two Thousand Five Hundred". The blanks at both ends
 * belong to the result; what cannot be written, 0 included, gives a single blank.
 */
export function price_in_words(amount: number): string {
  if (Number.isNaN(amount)) return '';
  if (amount <= 0 || amount >= 1e10) return ' ';

  const digits = (from: number, size: number) => Math.floor(amount / from) % size;
  const hundredCrores = digits(1e9, 10);
  const crores = digits(1e7, 100);
  const lakhs = digits(1e5, 100);
  const thousands = digits(1000, 100);
  const hundreds = digits(100, 10);
  const rest = digits(1, 100);

  let words = '';
  if (hundredCrores) words += `${wordsBelowHundred(hundredCrores)} Hundred${crores ? ' and' : ' Crore'}`;
  if (crores) words += `${wordsBelowHundred(crores)} Crore`;
  if (lakhs) words += `${wordsBelowHundred(lakhs)} Lakh`;
  if (thousands) words += `${wordsBelowHundred(thousands)} Thousand`;
  if (hundreds) words += `${wordsBelowHundred(hundreds)} Hundred${rest > 10 && rest % 10 ? ' and' : ''}`;
  if (rest) words += `${wordsBelowHundred(rest)} `;
  return words;
}

/**
 * The overtime amount for a worked time, "2:15" or "2.15", at an hourly rate. From 10 minutes on half an
 * hour is paid, from 40 a whole one; under an hour in all, the half hour starts at 30 minutes.
 */
export function calculateOTAAmount(time: string, rate: number): string {
  const [hours = 0, minutes = Number.NaN] = time
    .split(time.includes(':') ? ':' : '.')
    .map((part) => Number.parseInt(part, 10));
  return (paidHours(hours, minutes) * rate).toFixed(2);
}

function paidHours(hours: number, minutes: number): number {
  if (!(minutes >= 0 && minutes < 60)) return 0;
  if (minutes >= 40) return hours + 1;
  if (minutes < (hours === 0 ? 30 : 10)) return hours;
  return hours + 0.5;
}

/** Hides the middle of an account number: 123XXXX890. Of a short one at most the last two characters show. */
export function accountMasking(account: string): string {
  const { length } = account;
  if (length > 6) return account.slice(0, 3) + 'X'.repeat(length - 6) + account.slice(-3);
  const shown = Math.min(2, Math.floor(length / 2));
  return 'X'.repeat(length - shown) + account.slice(length - shown);
}

// Text

/** RAM KUMAR gives Ram Kumar. */
export function capitalizeFirstCharacter(text: string | null | undefined): string {
  return (text ?? '').toLowerCase().split(' ').map(capitalizeFirstLetter).join(' ');
}

export function capitalizeFirstLetter(text: string | null | undefined): string {
  return text ? text.charAt(0).toUpperCase() + text.slice(1) : '';
}

export function colorStatus(status: string | null | undefined): string {
  if (status === 'Approved') return palette.darkGreen;
  if (status === 'Rejected') return palette.mediumRed;
  return palette.yellow;
}

// Files

/** The extension of a file name, or nothing where the only dot is its first or last character. */
export function checkExtension(fileName: string): string {
  return /.\.([^.]+)$/.exec(fileName)?.[1] ?? '';
}

/** The extension of an address, without its query. */
export function getUrlExtension(url: string): string {
  const [path = ''] = url.split(/[#?]/);
  return path.slice(path.lastIndexOf('.') + 1).trim();
}

export function getFileName(path: string): string {
  return path.slice(path.lastIndexOf('/') + 1);
}

/** Whether a file of so many bytes is within a limit in decimal megabytes. */
export function checkFileSize(bytes: number, limit = 5): boolean {
  return bytes <= limit * 1_000_000;
}

// Validators

export function pancardValidation(text: string): boolean {
  return /^[a-z]{5}\d{4}[a-z]$/i.test(text);
}

export function ifscValidation(text: string): boolean {
  return /^[a-z]{4}0[a-z\d]{6}$/i.test(text);
}

// Lists and forms: the items are changed in place

/** Opens or closes one item, or opens it for certain with `open`, and closes all others. */
export function accordionList<T extends Selectable>(list: readonly T[], index: number, open = false): T[] {
  return list.map((item, position) => {
    const isChosen = position === index;
    item.show = isChosen && (open || !item.show);
    item.selected = isChosen && item.label !== 'All';
    return item;
  });
}

export function accordionListMultiSelect<T extends Selectable>(list: readonly T[], index: number): T[] {
  const item = list[index];
  if (item) {
    const isChosen = !(item.show && item.selected);
    item.show = isChosen;
    item.selected = isChosen;
  }
  return [...list];
}

export function findIndexForm(form: readonly FormField[], id: string): number {
  return form.findIndex((field) => field.id === id);
}

/** Gives a field its first value; an empty one changes nothing. */
export function findIndexAndUpdateValue<T extends FormField>(form: T[], id: string, value: unknown): T[] {
  const field: FormField | undefined = form[findIndexForm(form, id)];
  if (field && value) field.initialValue = value;
  return form;
}

/** Marks the options of a picker that have the value; the others keep their marks. */
export function updatepicker<T extends FormField>(form: T[], id: string, value: unknown): T[] {
  const data = form[findIndexForm(form, id)]?.data;
  const options: Selectable[] = Array.isArray(data) ? data : [];
  for (const option of options) {
    if (String(option.value) !== String(value)) continue;
    option.selected = true;
    option.show = true;
  }
  return form;
}

/** Locks every field. */
export async function updateDisable<T extends FormField>(form: T[]): Promise<T[]> {
  for (const field of form) field.editable = true;
  return form;
}

/** The records that hold the text in one of the named fields, whatever its case. */
export function searchData<T extends object>(
  list: readonly T[],
  text: string,
  fields: readonly (keyof T)[],
): T[] {
  const wanted = text.toLowerCase();
  return list.filter((record) =>
    fields.some((field) => record[field] != null && String(record[field]).toLowerCase().includes(wanted)),
  );
}

/** Removes the fields that have no value; 0, false and empty text are values. */
export function cleanObj<T extends object>(record: T): T {
  for (const [key, value] of Object.entries(record)) {
    if (value == null) Reflect.deleteProperty(record, key);
  }
  return record;
}

export function keyExtractor(item: { id?: string | number }): string {
  return `key::${item.id}`;
}

/** Adds values to the query of an address or path, which may have one already. */
export function appendURL(url: string, values: Readonly<Record<string, string | number | boolean>>): string {
  const query = Object.entries(values).map((pair) => pair.map(encodeURIComponent).join('='));
  if (!query.length) return url;
  return `${url}${url.includes('?') ? '&' : '?'}${query.join('&')}`;
}

// Feedback and device

/** Callers may pass a height, which has no effect: every toast stands at the same place. */
export function showToast(text: string, kind: 'error' | 'success' = 'error', _height?: number): void {
  showPlatformToast(text, kind);
}

/** Whether the phone is an iPhone with a notch, whose header must sit lower. */
export function isIphoneXorAbove(): boolean {
  const { width, height } = Dimensions.get('window');
  return isIphone && [width, height].some((side) => side === 812 || side === 896);
}
