import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { EmptyScreen } from '../../components/common/cards/EmptyScreen';
import { ListView } from '../../components/common/cards/ListView';
import { SearchText } from '../../components/common/fields/SearchText';
import { ScreenFrame } from '../../components/common/frames/ScreenFrame';
import type { ScreenProps } from '../../core/navigation';
import { useStores } from '../../core/stores';
import { strings } from '../../core/strings';
import { spacing } from '../../core/theme';
import { searchData } from '../../core/Utils';
import { CircularCard } from './CircularCard';

/** The help page of a form: the circulars in force for its processes. */
export const CircularsScreen = observer(({ navigation, route }: ScreenProps<{ processIds: string[] }>) => {
  const { Corehr, GlobalStore } = useStores();
  const [isLoaded, setLoaded] = useState(false);
  const [search, setSearch] = useState('');
  const [openId, setOpenId] = useState<string>();

  useEffect(() => {
    void Corehr.getCirculars(route.params.processIds ?? []).then(() => setLoaded(true));
  }, []);

  const found =
    search.length > 1
      ? searchData(Corehr.circulars, search, ['circularNo', 'circularTitle'])
      : Corehr.circulars;
  return (
    <ScreenFrame
      navigation={navigation}
      title={strings.Circular.title}
      loading={Corehr.isShowLoading || GlobalStore.isShowLoading}
    >
      <View style={styles.search}>
        <SearchText label={strings.Circular.searchText} onChange={setSearch} />
      </View>
      <ListView
        items={found}
        keyExtractor={({ uniqueId }) => uniqueId}
        mapItem={({ item }) => (
          <CircularCard
            circular={item}
            isOpen={item.uniqueId === openId}
            onToggle={() => setOpenId(item.uniqueId === openId ? undefined : item.uniqueId)}
          />
        )}
        ListEmptyComponent={isLoaded ? <EmptyScreen name="circulars" navigation={navigation} /> : null}
      />
    </ScreenFrame>
  );
});

const styles = StyleSheet.create({ search: { marginTop: -spacing[3], paddingHorizontal: spacing[4] } });
