import { reaction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { type ReactElement, useCallback, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Images } from '../../assets/Images';
import { EmptyScreen, NothingMatches } from '../../components/common/cards/EmptyScreen';
import { ListView } from '../../components/common/cards/ListView';
import { LoadFailed } from '../../components/common/cards/LoadFailed';
import { Spinner } from '../../components/common/cards/Spinner';
import { useSteadyRows } from '../../components/common/cards/useSteadyRows';
import { FilterForm } from '../../components/common/forms/FilterForm';
import { FloatingActionButton } from '../../components/common/frames/FloatingActionButton';
import { ScreenFrame } from '../../components/common/frames/ScreenFrame';
import type { Id } from '../../core/EmployeeRecord';
import type { ScreenProps } from '../../core/navigation';
import type { RouteName } from '../../core/routeNames';
import { useStores } from '../../core/stores';
import { strings } from '../../core/strings';
import { type CardProps, OwnCard, WaitingCard } from './RequestCard';
import type {
  FormScreenDescription,
  OwnDescription,
  RequestDescription,
  WaitingDescription,
} from './RequestDescription';
import { RequestForm } from './RequestForm';
import type { RequestList } from './RequestList';
import type { RequestModel } from './RequestModel';
import type { RequestRow } from './rows';

/**
 * Makes the screens of a type of request: the list of the employee's own, the list of those that wait for the
 * manager, and the form. Types that lack one of them make the others apart.
 */
export const requestScreens = <Model extends RequestModel>(type: RequestDescription<Model>) =>
  [ownScreen(type), waitingScreen(type), formScreen(type)] as const;

export function ownScreen(type: OwnDescription) {
  const drawCard = (card: CardProps) => <OwnCard {...card} type={type} />;
  return (screen: ScreenProps) => (
    <ListScreen
      {...screen}
      side="Ess"
      title={type.title}
      list={type.own(useStores())}
      form={type.addsNone ? undefined : type.routes.form}
      drawCard={drawCard}
    />
  );
}

export function waitingScreen(type: WaitingDescription) {
  const drawCard = (card: CardProps) => <WaitingCard {...card} type={type} />;
  return (screen: ScreenProps) => (
    <ListScreen
      {...screen}
      side="Mss"
      title={type.title}
      list={type.waiting(useStores())}
      drawCard={drawCard}
    />
  );
}

export const formScreen =
  <Model extends RequestModel>(type: FormScreenDescription<Model>) =>
  (screen: ScreenProps) => <RequestForm {...screen} type={type} />;

interface CardsProps extends Pick<ScreenProps, 'navigation'> {
  list: RequestList;
  side: 'Ess' | 'Mss';
  title: string;
  /** The entry of the empty screen, where it is not the common one. */
  empty?: string;
  drawCard(card: CardProps): ReactElement;
}

interface ListScreenProps extends CardsProps {
  /** Where a new request is made. */
  form?: RouteName;
}

/** A list of requests under its title. */
export const ListScreen = observer(({ form, ...cards }: ListScreenProps) => {
  const { list, title, navigation } = cards;
  const hasFilter = !!list.source.filter;
  return (
    <ScreenFrame
      navigation={navigation}
      title={title}
      loading={list.isBusy}
      rightImage={hasFilter ? Images.filter : undefined}
      rightText={hasFilter ? strings.Common.Filter : undefined}
      onFilterPress={() => list.openFilter()}
      isFiltered={hasFilter && list.isFiltered}
      floating={
        form && <FloatingActionButton onActionPress={() => navigation.navigate(form, { type: 'add' })} />
      }
    >
      <RequestCards {...cards} />
    </ScreenFrame>
  );
});

/** The cards of a list, and its filter. The list starts anew when they come on the screen. */
export const RequestCards = observer((props: CardsProps) => {
  const { list, side, title, empty = 'Movable', drawCard, navigation } = props;
  const { frame, listProps, rowRef, hold } = useSteadyRows<Id>();
  useEffect(() => {
    void list.open();
    // the card that opens or closes stays under the finger when another one above it closes
    return reaction(
      () => list.openId,
      (opened, closed) => hold(opened ?? closed),
    );
  }, [list]);

  const drawRow = useCallback(
    ({ item }: { item: RequestRow }) => (
      <View ref={rowRef(item.id)} collapsable={false}>
        {drawCard({
          row: item,
          onToggle: () => list.toggle(item),
          onRetry: () => list.loadDetails(item),
          findProcess: () => list.findProcess(item),
          navigation,
        })}
      </View>
    ),
    [drawCard, list, navigation],
  );
  return (
    <View ref={frame} style={styles.frame}>
      <ListView
        {...listProps}
        items={list.shown}
        mapItem={drawRow}
        keyExtractor={(row) => String(row.id || row.uniqueId)}
        onEndReachedThreshold={0.8}
        onEndReached={() => {
          // what has failed is asked for again by a press
          if (list.state === 'loaded') void list.next();
        }}
        ListHeaderComponent={list.state === 'failed' ? <LoadFailed onRetry={() => list.retry()} /> : null}
        ListFooterComponent={<ListEnd list={list} />}
        ListEmptyComponent={
          list.state === 'loaded' ? (
            <NoCards list={list} empty={empty} side={side} navigation={navigation} />
          ) : null
        }
      />
      <ListFilter list={list} name={title} />
    </View>
  );
});

const styles = StyleSheet.create({ frame: { flex: 1 } });

const NoCards = observer(({ list, empty = '', side, navigation }: Omit<CardsProps, 'title' | 'drawCard'>) =>
  list.isFiltered ? (
    <NothingMatches onClear={list.applied.search ? undefined : () => list.applyFilter({})} />
  ) : (
    <EmptyScreen name={empty} type={side} navigation={navigation} />
  ),
);

/** Stands under the last row while further ones are on their way, or could not be had. */
const ListEnd = observer(({ list }: { list: RequestList }) => {
  if (list.state === 'moreFailed') return <LoadFailed onRetry={() => list.retry()} />;
  return list.state === 'loadingMore' && <Spinner />;
});

/** The filter sheet of a list, while it is open. */
const ListFilter = observer(({ list, name }: { list: RequestList; name: string }) => {
  const { FilterStore } = useStores();
  if (!list.isFilterOpen) return null;
  return (
    <FilterForm
      formData={list.filters}
      name={name}
      onClear={() => FilterStore.clearFilter(list.filters)}
      onCancel={() => list.cancelFilter()}
      onApply={(values) => list.applyFilter(values)}
    />
  );
});
