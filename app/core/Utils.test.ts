/*
 * Feeds the helpers of Utils tables of inputs and compares exact results: amounts, texts, file
 * names, bank codes, lists, forms, addresses, toasts and screen sizes. The toast and device
 * modules are mocked, so a toast is only recorded and the phone counts as an iPhone. List and form
 * helpers change their items in place, so `options()` and `form()` build new data for the tests
 * that need an untouched start.
 */
import { Dimensions } from 'react-native';
import * as toast from '../platform/toast';
import { palette } from './theme';
import * as Utils from './Utils';

// Jest lifts these calls above the imports, so Utils already gets the mocks when it loads.
jest.mock('../platform/toast', () => ({ showToast: jest.fn() }));
jest.mock('../platform/device', () => ({ isIphone: true }));

describe('amounts', () => {
  // Grouping starts at five characters before the point, so 9999 stays plain. For 1234567.5 the
  // part before the last three digits, 1234, becomes 12,34 and then 567.5 is added uncut. Falsy
  // values come back as they are: `toBe` demands the number 0, not the text '0'.
  test.each([
    [12345, '12,345'],
    [100000, '1,00,000'],
    [1234567.5, '12,34,567.5'],
    ['123456789.25', '12,34,56,789.25'],
    [-12345, '-12,345'],
    [99999, '99,999'],
    [9999, '9999'],
    [9999.12345, '9999.12345'],
    [0, 0],
    ['', ''],
    [undefined, undefined],
  ])('maskNumber(%s) is %s', (value, masked) => {
    expect(Utils.maskNumber(value)).toBe(masked);
  });

  // The blanks are part of the result: a remainder below 100 leaves one at the end, so 105 has it
  // and 2500 has not. " and" comes before that remainder only if it is above 10 and no multiple of
  // ten, hence 111 and 125 but not 105, 110 or 120. From 1e10 on, as for 0 and below, a single
  // blank is given, but NaN gives no text at all.
  test.each([
    [5, ' Five '],
    [10, ' Ten '],
    [19, ' Nineteen '],
    [40.75, ' Forty '],
    [105, ' One Hundred Five '],
    [110, ' One Hundred Ten '],
    [111, ' One Hundred and Eleven '],
    [120, ' One Hundred Twenty '],
    [125, ' One Hundred and Twenty Five '],
    [2500, ' Two Thousand Five Hundred'],
    [100000, ' One Lakh'],
    [1234567, ' Twelve Lakh Thirty Four Thousand Five Hundred and Sixty Seven '],
    [1000000000, ' One Hundred Crore'],
    [1200000000, ' One Hundred and Twenty Crore'],
    [9999999999.9, / and Ninety Nine Crore Ninety Nine Lakh .* and Ninety Nine $/],
    [12345678901, /^ $/],
    [0, /^ $/],
    [-5, /^ $/],
    [Number.NaN, /^$/],
  ])('price_in_words(%s)', (amount, words) => {
    expect(Utils.price_in_words(amount)).toEqual(
      typeof words === 'string' ? words : expect.stringMatching(words),
    );
  });

  // The rows stand on both sides of each limit: 2:09 pays 2 hours, 2:10 pays 2.5, and 1:45 is
  // rounded up to 2. Under an hour, 0:29 pays nothing and 0:35 a half. The part after a dot is
  // minutes too, so 2.5 is 2 hours and 5 minutes. Minutes that are missing or above 59 pay
  // nothing.
  test.each([
    ['2:00', '200.00'],
    ['2:09', '200.00'],
    ['2:10', '250.00'],
    ['2:39', '250.00'],
    ['1:45', '200.00'],
    ['0:20', '0.00'],
    ['0:29', '0.00'],
    ['0:35', '50.00'],
    ['0:40', '100.00'],
    ['2.5', '200.00'],
    ['1:60', '0.00'],
    ['3', '0.00'],
    ['', '0.00'],
  ])('overtime of %s at 100 an hour is %s', (time, amount) => {
    expect(Utils.calculateOTAAmount(time, 100)).toBe(amount);
  });

  test('hides the middle of an account number', () => {
    // Above six characters three show at each end, so seven hide just one. Shorter ones show half
    // their length, rounded down and at most two: 123 shows one character, 1 shows none.
    const masked = ['1234567890', '1234567', '123456', '123', '12', '1', ''].map(Utils.accountMasking);
    expect(masked).toEqual(['123XXXX890', '123X567', 'XXXX56', 'XX3', 'X2', 'X', '']);
  });

  // Zero is an amount, as number or as text; empty text and anything that is neither number nor
  // text give "_".
  test('amounts in rupees, and none', () => {
    const amounts = [1234567, '12345.5', 4500, 0, '0', '', null, undefined, {}].map(Utils.rupees);
    expect(amounts).toEqual(['₹12,34,567', '₹12,345.5', '₹4500', '₹0', '₹0', '_', '_', '_', '_']);
  });
});

// The first helper lowers the whole text before it raises each word, while the second leaves the
// other letters alone. A status that is neither approved nor rejected gets yellow.
test('texts and status colours', () => {
  expect(Utils.capitalizeFirstCharacter('RAM KUMAR')).toBe('Ram Kumar');
  expect(Utils.capitalizeFirstCharacter(undefined)).toBe('');
  expect(Utils.capitalizeFirstLetter('ram KUMAR')).toBe('Ram KUMAR');
  expect(['Approved', 'Rejected', 'Pending'].map(Utils.colorStatus)).toEqual([
    palette.darkGreen,
    palette.mediumRed,
    palette.yellow,
  ]);
});

test('file names and sizes', () => {
  // A dot counts only with a character before it and an extension behind it, so the last three
  // names give nothing.
  const names = ['report.final.pdf', '.pdf', 'report.', 'report'];
  expect(names.map(Utils.checkExtension)).toEqual(['pdf', '', '', '']);
  // The query or fragment is cut off first, or the dot in z=1.2 would count as the last one.
  // Without a dot the whole path is returned, as for y.
  const urls = ['x/y.pdf?z=1.2', 'y.pdf #a', 'y', ''];
  expect(urls.map(Utils.getUrlExtension)).toEqual(['pdf', 'pdf', 'y', '']);
  expect(['a/b/c.pdf', 'c.pdf', 'a/'].map(Utils.getFileName)).toEqual(['c.pdf', 'c.pdf', '']);
  // The limit itself is still allowed. The second parameter is the limit, so this helper cannot be
  // handed straight to `map`, which would pass the index there.
  expect(Utils.checkFileSize(5_000_000)).toBe(true);
  expect(Utils.checkFileSize(5_000_001)).toBe(false);
  expect(Utils.checkFileSize(5_000_000, 2)).toBe(false);
});

test('account and bank codes must match from end to end', () => {
  // The last entry ends in a line break: without the m flag, `$` matches only at the very end, so
  // it is refused.
  const pans = ['ABCDE1234F', 'abcde1234f', 'ABCDE1234FG', ' ABCDE1234F', 'ABCD11234F', 'ABCDE1234F\n'];
  expect(pans.map(Utils.pancardValidation)).toEqual([true, true, false, false, false, false]);
  const codes = ['SBIN0AB12CD', 'sbin0123456', 'SBIN1123456', 'SBIN01234567', 'SBI00123456'];
  expect(codes.map(Utils.ifscValidation)).toEqual([true, true, false, false, false]);
});

describe('lists', () => {
  const options = () => [{ label: 'All' }, { label: 'One' }, { label: 'Two', show: true, selected: true }];
  // Missing and false flags both read as '', so only marks that are set make a difference.
  const marks = (list: { show?: boolean; selected?: boolean }[]) =>
    list.map((item) => `${item.show ? 'shown' : ''} ${item.selected ? 'selected' : ''}`.trim());

  // The calls build on each other through one list. Choosing item 1 again folds it up but leaves
  // it selected, and `open` keeps it unfolded. The item labelled All can be shown but not
  // selected. The last line reads the original list to prove that its items were changed.
  test('an accordion has at most one item open', () => {
    const list = options();
    expect(marks(Utils.accordionList(list, 1))).toEqual(['', 'shown selected', '']);
    expect(marks(Utils.accordionList(list, 1))).toEqual(['', 'selected', '']);
    expect(marks(Utils.accordionList(list, 1, true))).toEqual(['', 'shown selected', '']);
    expect(marks(Utils.accordionList(list, 0, true))).toEqual(['shown', '', '']);
    expect(marks(list)).toEqual(['shown', '', '']);
  });

  // Only the chosen item flips, so Two keeps its marks in the first call and loses both in the
  // second.
  test('several can be chosen', () => {
    const list = options();
    expect(marks(Utils.accordionListMultiSelect(list, 1))).toEqual(['', 'shown selected', 'shown selected']);
    expect(marks(Utils.accordionListMultiSelect(list, 2))).toEqual(['', 'shown selected', '']);
  });

  test('a search looks at the named fields only', () => {
    const people = [
      { name: 'Ram Kumar', code: 12, city: 'Agra' },
      { name: 'Asha', code: 7, city: 'Ramgarh' },
      { name: undefined, code: 127, city: 'Ramgarh' },
    ];
    // Asha and the third person live in Ramgarh, but the city is not among the named fields.
    expect(Utils.searchData(people, 'RAM', ['name'])).toEqual([people[0]]);
    expect(Utils.searchData(people, '12', ['name', 'code'])).toEqual([people[0], people[2]]);
    // An empty text is contained in any value, yet the third person is left out because an
    // undefined name is skipped before the comparison.
    expect(Utils.searchData(people, '', ['name'])).toEqual([people[0], people[1]]);
  });
});

describe('forms', () => {
  type Field = { id: string; initialValue?: unknown; data?: unknown; editable?: boolean };
  const form = (): Field[] => [
    { id: 'name', initialValue: 'old' },
    { id: 'kind', data: [{ value: '5' }, { value: 6, selected: true }] },
  ];

  test('a first value is set unless it is empty', () => {
    const fields = form();
    for (const empty of ['', 0, false, null, undefined]) {
      Utils.findIndexAndUpdateValue(fields, 'name', empty);
    }
    // Comparing with a new form also proves that none of the empty values in the loop has replaced
    // 'old'.
    expect(Utils.findIndexAndUpdateValue(fields, 'unknown', 'new')).toEqual(form());
    expect(Utils.findIndexAndUpdateValue(fields, 'name', 'new')[0]).toEqual({
      id: 'name',
      initialValue: 'new',
    });
  });

  test('an option is marked by its value, a number or its text', () => {
    // Values are compared as texts, so the number 5 finds '5'. Option 6 keeps the mark it had and
    // gets no `show`.
    expect(Utils.updatepicker(form(), 'kind', 5)[1]?.data).toEqual([
      { value: '5', selected: true, show: true },
      { value: 6, selected: true },
    ]);
    expect(Utils.updatepicker(form(), 'unknown', 5)).toEqual(form());
    // This field has no `data` list, which counts as having no options.
    expect(Utils.updatepicker(form(), 'name', 5)).toEqual(form());
  });

  test('a whole form is locked', async () => {
    const fields = form();
    const locked = await Utils.updateDisable(fields);
    // The promise gives back the same array, not a copy.
    expect(locked).toBe(fields);
    expect(locked.map((field) => field.editable)).toEqual([true, true]);
  });
});

test('records and addresses', () => {
  expect(Utils.cleanObj({ a: null, b: undefined, c: 0, d: '', e: false })).toEqual({ c: 0, d: '', e: false });
  expect(Utils.keyExtractor({ id: 7 })).toBe('key::7');
  // Values are encoded, so the `&page=9` inside the text cannot become a second page parameter.
  expect(Utils.appendURL('list', { page: 2, text: 'a&page=9 b' })).toBe('list?page=2&text=a%26page%3D9%20b');
  expect(Utils.appendURL('https://host/list?is_active=1', { office_id: '4' })).toBe(
    'https://host/list?is_active=1&office_id=4',
  );
  expect(Utils.appendURL('list', {})).toBe('list');
});

// An undefined kind takes the default, and the recorded calls have two arguments because the
// height is not passed on.
test('a toast is an error unless it says otherwise', () => {
  Utils.showToast('Something went wrong', undefined, -4);
  Utils.showToast('Saved', 'success');
  expect(jest.mocked(toast.showToast).mock.calls).toEqual([
    ['Something went wrong', 'error'],
    ['Saved', 'success'],
  ]);
});

// Either side may be the one of 812 or 896, so a phone held sideways is recognised as well.
test.each([
  [375, 812, true],
  [896, 414, true],
  [375, 667, false],
])('an iPhone window of %i by %i: notch %s', (width, height, expected) => {
  jest.spyOn(Dimensions, 'get').mockReturnValue({ width, height, scale: 2, fontScale: 1 });
  expect(Utils.isIphoneXorAbove()).toBe(expected);
});
