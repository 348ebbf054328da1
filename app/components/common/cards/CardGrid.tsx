import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import type { AppNavigation } from '../../../core/navigation';
import type { RouteName } from '../../../core/routeNames';
import { useStores } from '../../../core/stores';
import { strings } from '../../../core/strings';
import { FontSizes, palette, Specs, spacing } from '../../../core/theme';
import { hasLongWord } from '../basics/longWord';
import { Text } from '../basics/Text';
import { AddViewFooter } from '../fields/AddViewFooter';
import type { AddFormRow } from '../forms/fields';
import { type CardActionFlags, CardActions } from './CardActions';
import { AttachementKeyValue, StatusKeyValue, TextKeyValue } from './KeyValue';

interface Cell {
  /** The cell's title, and its key within the grid. */
  name: string;
  /** The share of the card: a cell over 60 % has a line to itself, all others have one column. */
  width?: `${number}%`;
}

/** One cell of an open card. */
export type CardDetailItem = Cell &
  (
    | { type: 'textKey'; value?: string | number | null }
    /** A text without a value, as a letter has them: its name. */
    | { type: 'paragraph' }
    /** It opens the action history, or does something else; with `false` it is only read. */
    | { type: 'status'; value?: string; onPress?: false | (() => void) }
    /** `value` is the stored path, after which the downloaded file is named, and `docName` what people call it. */
    | { type: 'attachment'; value?: string | null; docName?: string }
    /** The card's buttons; "EDIT" while the employee may still change the request. */
    | { type: 'viewEdit'; access?: string }
    | { type: 'addViewFooter'; value: AddFormRow[] }
  );

interface Props {
  items: CardDetailItem[];
  type: 'Ess' | 'Mss';
  /** The request that the card stands for. */
  listData: object;
  /** The name under which the action history knows this kind of request. */
  feature: string;
  /** The form that the card's buttons open. */
  form?: RouteName;
  /** Where editing has a route of its own. */
  editForm?: RouteName;
  /** Further buttons, or other rules for them than the cell's `access`. */
  actions?: CardActionFlags;
  navigation: AppNavigation;
}

/** The details of an open card, in as many columns as the screen and the text size allow. */
export function CardGrid({ items, ...card }: Props) {
  const { width, fontScale } = useWindowDimensions();
  const columns = Math.min(4, Math.max(1, Math.floor(width / (150 * fontScale))));
  const widthOf = (item: CardDetailItem) => {
    if (item.type === 'viewEdit') return undefined;
    const isWide =
      ['addViewFooter', 'paragraph'].includes(item.type) ||
      Number.parseFloat(item.width ?? '') > 60 ||
      (item.type === 'textKey' && hasLongWord(item.value));
    return `${isWide ? 100 : 100 / columns}%` as const;
  };
  return (
    <View style={styles.grid}>
      {items.map((item) => (
        <View key={keyFor(item)} style={[{ width: widthOf(item) }, CELL_STYLES[item.type] ?? styles.cell]}>
          <GridCell item={item} {...card} />
        </View>
      ))}
    </View>
  );
}

/** Several documents of a card may have the same name, and several of its tables. */
function keyFor(item: CardDetailItem): string {
  if (item.type === 'attachment' && item.value) return item.value;
  if (item.type === 'addViewFooter') return `${item.name} ${Object.keys(item.value[0] ?? {})}`;
  return item.name || item.type;
}

function GridCell({
  item,
  type,
  listData,
  feature,
  form,
  editForm = form,
  actions,
  navigation,
}: Omit<Props, 'items'> & { item: CardDetailItem }): ReactNode {
  const { GlobalStore } = useStores();
  switch (item.type) {
    case 'textKey':
      return <TextKeyValue title={item.name} value={item.value} />;
    case 'paragraph':
      return <Text style={styles.paragraph}>{item.name}</Text>;
    case 'status':
      return (
        <StatusKeyValue
          title={strings.Common.Status}
          status={item.value ?? ''}
          onPress={
            item.onPress ?? (() => navigation.navigate('actionHistory', { data: listData, type: feature }))
          }
        />
      );
    case 'attachment': {
      const { name, value, docName = '' } = item;
      if (!value) return <TextKeyValue title={name} />;
      return <AttachementKeyValue title={name} getDocument={() => GlobalStore.getDocument(value, docName)} />;
    }
    case 'addViewFooter':
      return <AddViewFooter title={item.name} data={item.value} editable />;
    case 'viewEdit':
      return (
        <CardActions
          showEdit={item.access === 'EDIT'}
          {...actions}
          navigation={navigation}
          addNavigation={form}
          viewNavigation={form}
          editNavigation={editForm}
          listData={listData}
          type={type}
        />
      );
  }
}

const styles = StyleSheet.create({
  grid: {
    borderTopColor: palette.offWhite,
    borderTopWidth: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    marginHorizontal: spacing[4],
    paddingVertical: spacing[4],
    rowGap: 20,
  },
  cell: { paddingRight: spacing[2] },
  paragraph: { ...Specs.fontRegular, color: palette.darkBlack, fontSize: FontSizes.fourTeen },
  actions: { marginLeft: 'auto' },
});

/** A status needs all the room there is. */
const CELL_STYLES: Partial<Record<CardDetailItem['type'], ViewStyle>> = {
  status: { flexGrow: 1 },
  viewEdit: styles.actions,
};
