import { observer } from 'mobx-react-lite';
import { type ReactElement, useCallback, useEffect, useRef } from 'react';
import { Images } from '../../assets/Images';
import { EmptyScreen } from '../../components/common/cards/EmptyScreen';
import { ListView } from '../../components/common/cards/ListView';
import { FilterForm, type FilterHandle } from '../../components/common/forms/FilterForm';
import { FloatingActionButton } from '../../components/common/frames/FloatingActionButton';
import { ScreenFrame } from '../../components/common/frames/ScreenFrame';
import type { ScreenProps } from '../../core/navigation';
import type { RouteName } from '../../core/routeNames';
import { useStores } from '../../core/stores';
import { strings } from '../../core/strings';
import { type CardProps, RequestCard } from './RequestCard';
import type { RequestDescription } from './RequestDescription';
import { RequestForm } from './RequestForm';
import type { RequestList } from './RequestList';
import type { RequestModel } from './RequestModel';
import type { RequestRow } from './rows';

/**
 * Makes the screens of a type of request: the list of the employee's own, the list of those that wait for the
 * manager, and the form.
 */
export const requestScreens = <Model extends RequestModel>(type: RequestDescription<Model>) =>
  [
    (screen: ScreenProps) => <Requests {...screen} type={type} side="Ess" />,
    (screen: ScreenProps) => <Requests {...screen} type={type} side="Mss" />,
    (screen: ScreenProps) => <RequestForm {...screen} type={type} />,
  ] as const;

interface RequestsProps extends ScreenProps {
  type: RequestDescription<RequestModel>;
  side: 'Ess' | 'Mss';
}

function Requests({ type, side, ...screen }: RequestsProps) {
  const stores = useStores();
  const drawCard = useCallback(
    (card: CardProps) => <RequestCard {...card} type={type} side={side} />,
    [type, side],
  );
  return (
    <ListScreen
      {...screen}
      title={type.title}
      empty={type.empty}
      list={side === 'Ess' ? type.own(stores) : type.waiting(stores)}
      form={side === 'Ess' ? type.routes.form : undefined}
      drawCard={drawCard}
    />
  );
}

interface CardsProps extends Pick<ScreenProps, 'navigation'> {
  list: RequestList;
  side: 'Ess' | 'Mss';
  title: string;
  /** The entry of the empty screen. */
  empty?: string;
  drawCard(card: CardProps): ReactElement;
}

interface ListScreenProps extends Omit<CardsProps, 'side'> {
  /** On the employee's side: where a new request is made. */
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
      onFilterPress={() => {
        list.isFilterOpen = true;
      }}
      floating={
        form && <FloatingActionButton onActionPress={() => navigation.navigate(form, { type: 'add' })} />
      }
    >
      <RequestCards {...cards} side={form ? 'Ess' : 'Mss'} />
    </ScreenFrame>
  );
});

/** The cards of a list, and its filter. The list starts anew when they come on the screen. */
export const RequestCards = observer((props: CardsProps) => {
  const { list, side, title, empty = 'Movable', drawCard, navigation } = props;
  useEffect(() => {
    void list.open();
  }, [list]);

  const drawRow = useCallback(
    ({ item }: { item: RequestRow }) =>
      drawCard({ row: item, onToggle: () => list.toggle(item), navigation }),
    [drawCard, list, navigation],
  );
  return (
    <>
      <ListView
        items={list.shown}
        mapItem={drawRow}
        keyExtractor={(row) => String(row.id)}
        onEndReachedThreshold={0.8}
        onEndReached={() => list.next()}
        ListEmptyComponent={
          list.isBusy || list.isFilterOpen ? null : (
            <EmptyScreen name={empty} type={side} navigation={navigation} />
          )
        }
      />
      <ListFilter list={list} name={title} />
    </>
  );
});

/** The filter sheet of a list, while it is open. */
const ListFilter = observer(({ list, name }: { list: RequestList; name: string }) => {
  const { FilterStore } = useStores();
  const sheet = useRef<FilterHandle>(null);
  if (!list.isFilterOpen) return null;
  return (
    <FilterForm
      formData={list.filters}
      name={name}
      handleRef={(filter) => {
        sheet.current = filter;
      }}
      onClear={() => FilterStore.clearFilter(list.filters)}
      onCancel={() => list.cancelFilter()}
      onApply={() => list.applyFilter(sheet.current?.getFilterForm() ?? {})}
    />
  );
});
