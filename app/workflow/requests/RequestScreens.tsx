import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useRef } from 'react';
import { Images } from '../../assets/Images';
import { EmptyScreen } from '../../components/common/EmptyScreen';
import { FilterForm, type FilterHandle } from '../../components/common/FilterForm';
import { FloatingActionButton } from '../../components/common/FloatingActionButton';
import { ListView } from '../../components/common/ListView';
import { ScreenFrame } from '../../components/common/ScreenFrame';
import type { ScreenProps } from '../../core/navigation';
import { useStores } from '../../core/stores';
import { strings } from '../../core/strings';
import type { RequestDescription } from './defineRequest';
import { RequestCard } from './RequestCard';
import type { RequestList } from './RequestList';
import type { RequestModel } from './RequestModel';
import type { RequestRow } from './rows';

interface Props extends ScreenProps {
  type: RequestDescription<RequestModel>;
}

/** The employee's own requests of one type, with the way to a new one. */
export function OwnRequests({ type, ...screen }: Props) {
  return <RequestsScreen {...screen} type={type} side="Ess" list={type.own(useStores())} />;
}

/** The requests of one type that wait for the manager. */
export function WaitingRequests({ type, ...screen }: Props) {
  return <RequestsScreen {...screen} type={type} side="Mss" list={type.waiting(useStores())} />;
}

interface ListProps extends Props {
  side: 'Ess' | 'Mss';
  list: RequestList;
}

const RequestsScreen = observer(({ type, side, list, navigation }: ListProps) => {
  useEffect(() => {
    void list.open();
  }, [list]);

  const hasFilter = !!list.source.filter;
  const drawRow = useCallback(
    ({ item }: { item: RequestRow }) => (
      <RequestCard
        type={type}
        side={side}
        row={item}
        onToggle={(row) => list.toggle(row)}
        navigation={navigation}
      />
    ),
    [type, side, list, navigation],
  );
  return (
    <ScreenFrame
      navigation={navigation}
      title={type.title}
      loading={list.isBusy}
      rightImage={hasFilter ? Images.filter : undefined}
      rightText={hasFilter ? strings.Common.Filter : undefined}
      onFilterPress={() => {
        list.isFilterOpen = true;
      }}
      floating={
        side === 'Ess' && (
          <FloatingActionButton
            onActionPress={() => navigation.navigate(type.routes.form, { type: 'add' })}
          />
        )
      }
    >
      <ListView
        items={list.shown}
        mapItem={drawRow}
        keyExtractor={(row) => String(row.id)}
        onEndReachedThreshold={0.8}
        onEndReached={() => list.next()}
        ListEmptyComponent={
          list.isBusy || list.isFilterOpen ? null : (
            <EmptyScreen name={type.empty ?? 'Movable'} type={side} navigation={navigation} />
          )
        }
      />
      <ListFilter list={list} name={type.title} />
    </ScreenFrame>
  );
});

/** The filter sheet of a list, while it is open. */
export const ListFilter = observer(({ list, name }: { list: RequestList; name: string }) => {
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
