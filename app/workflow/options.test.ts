/*
 * Checks that `readOptions` finds the same options in an array or a keyed record, at the top or
 * one level deeper, and otherwise gives an empty list.
 */
import { readOptions } from './options';

/**
 * One id is a number and one a text, to show that values keep their type.
 */
const [cash, card] = [
  { id: 1, name: 'Cash' },
  { id: '2', name: 'Card' },
];

test.each([
  [[cash, card]],
  [{ data: [cash, card] }],
  [{ list: [cash, card] }],
  [{ 0: cash, 2: card }],
  [{ data: { 0: cash, 1: card } }],
])('options are found in %j', (data) => {
  expect(readOptions(data, 'name').map(({ label, value }) => [label, value])).toEqual([
    ['Cash', 1],
    ['Card', '2'],
  ]);
});

test.each([[null], [{}], [[]], [{ data: null }]])('there are none in %j', (data) => {
  expect(readOptions(data, 'name')).toEqual([]);
});
