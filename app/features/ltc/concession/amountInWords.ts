import { wordsBelowHundred } from '../../../core/Utils';

const PLACES = [
  { name: 'Crore', unit: 1e7, size: 100 },
  { name: 'Lakh', unit: 1e5, size: 100 },
  { name: 'Thousand', unit: 1000, size: 100 },
  { name: 'Hundred', unit: 100, size: 10 },
];

/** An amount as the letter has it: 105 gives "One Hundred and Five". What is no whole number gives nothing. */
export function amountInWords(amount: string): string {
  if (amount.length > 9) return 'overflow';
  if (!/^\d+$/.test(amount)) return '';
  const words = PLACES.flatMap(({ name, unit, size }) => {
    const count = Math.floor(Number(amount) / unit) % size;
    return count ? `${wordsBelowHundred(count)} ${name}` : [];
  });
  const rest = wordsBelowHundred(Number(amount) % 100);
  if (rest) words.push(words.length ? ` and${rest}` : rest);
  return words.join('').trim();
}
