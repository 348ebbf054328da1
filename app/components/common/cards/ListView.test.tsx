/*
 * Checks with a real observable array that `ListView` follows changes inside a row, added rows and
 * an emptied list.
 */
import { act, render, screen } from '@testing-library/react-native';
import { observable } from 'mobx';
import { Text } from 'react-native';
import { ListView } from './ListView';

test('follows its rows, and redraws only the one that changed', () => {
  const items = observable([{ name: 'first' }, { name: 'second' }]);
  const drawn: number[] = [];
  render(
    <ListView
      items={items}
      mapItem={({ item, index }) => {
        drawn.push(index);
        return <Text>{item.name}</Text>;
      }}
      ListEmptyComponent={<Text>Nothing here</Text>}
    />,
  );
  // Forgets the first drawing, so that `drawn` holds only what the changes below cause.
  drawn.length = 0;

  act(() => {
    Object.assign(items[1] ?? {}, { name: 'changed' });
  });
  expect(screen.getByText('changed')).toBeTruthy();
  expect(drawn).toEqual([1]);

  act(() => {
    items.push({ name: 'third' });
  });
  expect(screen.getByText('third')).toBeTruthy();
  // The 1 is left from the change before; adding a row drew just index 2.
  expect(drawn).toEqual([1, 2]);
  expect(screen.queryByText('Nothing here')).toBeNull();

  act(() => items.clear());
  expect(screen.getByText('Nothing here')).toBeTruthy();
});
