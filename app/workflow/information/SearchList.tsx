import { observable } from 'mobx';
import { type ComponentType, useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { EmptyScreen, NothingMatches } from '../../components/common/cards/EmptyScreen';
import { keyOf } from '../../components/common/cards/keyOf';
import { ListView } from '../../components/common/cards/ListView';
import { LoadFailed } from '../../components/common/cards/LoadFailed';
import { SearchText } from '../../components/common/fields/SearchText';
import type { AppNavigation } from '../../core/navigation';
import { spacing } from '../../core/theme';
import { searchData } from '../../core/Utils';

export interface PaperProps<Paper> {
  paper: Paper;
  isOpen: boolean;
  onToggle(): void;
  navigation: AppNavigation;
}

interface Props<Paper> {
  papers: readonly Paper[];
  /** The fields in which the search looks. */
  searched: readonly (keyof Paper)[];
  searchLabel: string;
  /** The length from which a text is searched for. */
  searchFrom?: number;
  /** Draws a paper. One of them is open at most. */
  Card: ComponentType<PaperProps<Paper>>;
  isLoading: boolean;
  /** Loads the papers again, when they could not be had. */
  retry?(): void;
  /** The entry of the empty screen. */
  empty: string;
  navigation: AppNavigation;
}

/** The organisation's papers as cards, searched while one types. */
export function SearchList<Paper extends object>(props: Props<Paper>) {
  const { papers, searched, searchLabel, searchFrom = 2, Card, isLoading, retry, empty, navigation } = props;
  const [search, setSearch] = useState('');
  const [open] = useState(() => observable.box<Paper>(undefined, { deep: false }));

  const drawCard = useCallback(
    ({ item }: { item: Paper }) => {
      const isOpen = open.get() === item;
      const onToggle = () => open.set(isOpen ? undefined : item);
      return <Card paper={item} isOpen={isOpen} onToggle={onToggle} navigation={navigation} />;
    },
    [Card, open, navigation],
  );
  const noPapers = () => {
    if (isLoading || retry) return null;
    if (papers.length) return <NothingMatches />;
    return <EmptyScreen name={empty} type="Ess" navigation={navigation} />;
  };
  return (
    <>
      <View style={styles.search}>
        <SearchText label={searchLabel} onChange={setSearch} />
      </View>
      <ListView
        items={search.length >= searchFrom ? searchData(papers, search, searched) : papers}
        mapItem={drawCard}
        keyExtractor={(paper) => String(keyOf(paper))}
        ListHeaderComponent={retry ? <LoadFailed onRetry={retry} /> : null}
        ListEmptyComponent={noPapers()}
      />
    </>
  );
}

const styles = StyleSheet.create({ search: { marginTop: -spacing[3], paddingHorizontal: spacing[4] } });
