import { useRef } from 'react';
import type { FlatList, NativeScrollEvent, NativeSyntheticEvent, View } from 'react-native';

const topOf = (view: View) => view.getBoundingClientRect().top;

/**
 * Keeps one row of a list where it stands on the screen while others, or itself, change their height. A row that
 * began above the screen comes to its upper edge.
 */
export function useSteadyRows<Key>() {
  const list = useRef<FlatList>(null);
  const frame = useRef<View>(null);
  const rows = useRef(new Map<Key, View>()).current;
  const scrolled = useRef(0);

  const onScroll = useRef(({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    scrolled.current = nativeEvent.contentOffset.y;
  }).current;

  const rowRef = (key: Key) => (row: View | null) => {
    if (row) rows.set(key, row);
    else rows.delete(key);
  };

  /** To be called before the change is drawn. */
  const hold = (key: Key | undefined) => {
    const row = key !== undefined && rows.get(key);
    if (!row || !frame.current) return;
    const place = Math.max(topOf(row), topOf(frame.current));
    requestAnimationFrame(() => {
      const moved = row.isConnected ? topOf(row) - place : 0;
      if (moved) list.current?.scrollToOffset({ offset: scrolled.current + moved, animated: false });
    });
  };
  return { frame, listProps: { ref: list, onScroll, scrollEventThrottle: 16 }, rowRef, hold };
}
