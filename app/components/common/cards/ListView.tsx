import { Observer, observer } from 'mobx-react-lite';
import { type ReactElement, useCallback } from 'react';
import {
  FlatList,
  type FlatListProps,
  type ScrollViewProps,
  SectionList,
  type SectionListProps,
  StyleSheet,
  View,
} from 'react-native';
import { KeyboardScroll } from '../../../platform/KeyboardScroll';
import { useRoomAtEnd } from '../frames/room';

interface Row<Item> {
  item: Item;
  index: number;
}

type MapRow<Item> = (row: Row<Item>) => ReactElement | null;

interface ListProps<Item> extends Omit<FlatListProps<Item>, 'data' | 'renderItem'> {
  items: readonly Item[];
  mapItem: MapRow<Item>;
}

/**
 * A scrolling list that draws only the rows near the screen. Each row is a list item and follows the
 * observable data that its drawing reads.
 */
export function ListView<Item>({
  items,
  mapItem,
  keyExtractor = keyByPosition,
  contentContainerStyle,
  ...list
}: ListProps<Item>) {
  const renderRow = useRow(mapItem, list.numColumns);
  const paddingBottom = useRoomAtEnd();
  return (
    <Observer>
      {() => (
        <FlatList
          key={roleOf(items)}
          {...COMMON}
          {...list}
          role={roleOf(items)}
          data={items.slice()}
          renderItem={renderRow}
          keyExtractor={keyExtractor}
          contentContainerStyle={[styles.content, { paddingBottom }, contentContainerStyle]}
        />
      )}
    </Observer>
  );
}

interface Section<Item> {
  title: string;
  data: Item[];
}

interface SectionListViewProps<Item>
  extends Omit<SectionListProps<Item, Section<Item>>, 'sections' | 'renderItem'> {
  data: readonly Section<Item>[];
  mapItems: MapRow<Item>;
}

/** A `ListView` in sections; `renderSectionHeader` draws their heads. */
export function SectionListView<Item>({
  data,
  mapItems,
  keyExtractor = keyByPosition,
  contentContainerStyle,
  ...list
}: SectionListViewProps<Item>) {
  const renderRow = useRow(mapItems);
  const paddingBottom = useRoomAtEnd();
  return (
    <Observer>
      {() => (
        <SectionList<Item, Section<Item>>
          key={roleOf(data)}
          {...COMMON}
          {...list}
          role={roleOf(data)}
          sections={data.slice()}
          renderItem={renderRow}
          keyExtractor={keyExtractor}
          contentContainerStyle={[styles.content, { paddingBottom }, contentContainerStyle]}
        />
      )}
    </Observer>
  );
}

/**
 * Without rows it is no list. The role is its key too: the browser draws another element for another
 * role, and a list that lives on would go on measuring the old one and draw only its first rows.
 */
const roleOf = (rows: readonly unknown[]) => (rows.length > 0 ? 'list' : undefined);

const keyByPosition = (_item: unknown, index: number) => `key::${index}`;

/** Draws a row as a list item of its own, which redraws without its neighbours and stays as it is while they scroll. */
function useRow<Item>(mapItem: MapRow<Item>, columns = 1) {
  return useCallback(
    ({ item, index }: Row<Item>) => <ListRow item={item} index={index} mapItem={mapItem} columns={columns} />,
    [mapItem, columns],
  );
}

interface ListRowProps<Item> extends Row<Item> {
  mapItem: MapRow<Item>;
  columns: number;
}

const ListRow = observer(<Item,>({ item, index, mapItem, columns }: ListRowProps<Item>) => (
  <View role="listitem" style={columns > 1 && { width: `${100 / columns}%` }}>
    {mapItem({ item, index })}
  </View>
));

const COMMON = {
  // a row may hold fields, as a request card does while a manager decides
  renderScrollComponent: (props: ScrollViewProps) => <KeyboardScroll {...props} />,
  keyboardShouldPersistTaps: 'handled',
  showsVerticalScrollIndicator: false,
  windowSize: 11,
} as const;

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
});
