/*
 * Loads the circulars into the Corehr store and shows them from there in a searchable list of
 * cards. The frame is busy during that load and also while GlobalStore reports work of its own.
 */
import { observer } from 'mobx-react-lite';
import { useLoaded } from '../../components/common/basics/useLoaded';
import { ScreenFrame } from '../../components/common/frames/ScreenFrame';
import type { ScreenProps } from '../../core/navigation';
import { useStores } from '../../core/stores';
import { strings } from '../../core/strings';
import { SearchList } from '../information/SearchList';
import { CircularCard } from './CircularCard';

/** The help page of a form: the circulars in force for its processes. */
export const CircularsScreen = observer(({ navigation, route }: ScreenProps<{ processIds: string[] }>) => {
  const { Corehr, GlobalStore } = useStores();
  // A route without process ids asks with an empty list instead of undefined.
  const { isLoading, retry } = useLoaded(() => Corehr.getCirculars(route.params.processIds ?? []));
  return (
    <ScreenFrame
      navigation={navigation}
      title={strings.Circular.title}
      loading={isLoading || GlobalStore.isShowLoading}
    >
      <SearchList
        papers={Corehr.circulars}
        searched={SEARCHED}
        searchLabel={strings.Circular.searchText}
        Card={CircularCard}
        isLoading={isLoading}
        retry={retry}
        empty="circulars"
        navigation={navigation}
      />
    </ScreenFrame>
  );
});

/**
 * Only read when the screen renders, by which time the module has run to its end, so it may stand
 * below its use.
 */
const SEARCHED = ['circularNo', 'circularTitle'] as const;
