import { type ReactElement, type ReactNode, useRef } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { strings } from '../../../core/strings';
import { palette, Specs, spacing } from '../../../core/theme';
import { Text } from '../basics/Text';
import { ListView } from '../cards/ListView';
import { SearchText } from '../fields/SearchText';
import { Dialog } from '../frames/Dialog';

interface Props<Person> {
  title: string;
  subtitle: string;
  onClose(): void;
  /** Called at every change of the search text. */
  onType?(text: string): void;
  /** Called with the search text once the user has finished typing it. */
  onSearch?(text: string): void;
  /** Those found; absent until the first answer. */
  people?: readonly Person[];
  card(person: Person): ReactElement;
  onEndReached?(): void;
  /** Drawn under the list. */
  children?: ReactNode;
}

/** The dialog in which people are searched and chosen. Mount it while it is open. */
export function FinderDialog<Person>({ title, subtitle, onClose, card, ...props }: Props<Person>) {
  const { height } = useWindowDimensions();
  const typed = useRef('');
  const searched = useRef('');
  const search = () => {
    searched.current = typed.current;
    props.onSearch?.(typed.current);
  };
  return (
    <Dialog isVisible title={title} subtitle={subtitle} onClose={onClose} scroll={false}>
      <SearchText
        label="Search employee by name or code"
        onChange={(text) => {
          typed.current = text;
          props.onType?.(text);
        }}
        onSubmitEditing={search}
        onBlur={() => {
          if (typed.current !== searched.current) search();
        }}
      />
      <ListView
        items={props.people ?? []}
        windowSize={5}
        mapItem={({ item }) => card(item)}
        ListEmptyComponent={props.people && <Text style={styles.nobody}>{strings.EmptyScreen.text1}</Text>}
        onEndReached={props.onEndReached}
        onEndReachedThreshold={0.8}
        style={{ height: height * 0.4 }}
        contentContainerStyle={{ paddingBottom: 0 }}
      />
      {props.children}
    </Dialog>
  );
}

const styles = StyleSheet.create({
  nobody: { ...Specs.fontRegular, color: palette.TEXT, padding: spacing[5], textAlign: 'center' },
});
