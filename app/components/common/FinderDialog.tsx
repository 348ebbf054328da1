import { type ReactElement, type ReactNode, useRef } from 'react';
import { useWindowDimensions } from 'react-native';
import { Dialog } from './Dialog';
import { ListView } from './ListView';
import { SearchText } from './SearchText';

interface Props<Person> {
  title: string;
  subtitle: string;
  onClose(): void;
  /** Called at every change of the search text. */
  onType?(text: string): void;
  /** Called with the search text once the user has finished typing it. */
  onSearch?(text: string): void;
  people: readonly Person[];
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
        items={props.people}
        mapItem={({ item }) => card(item)}
        onEndReached={props.onEndReached}
        onEndReachedThreshold={0.8}
        style={{ height: height * 0.4 }}
        contentContainerStyle={{ paddingBottom: 0 }}
      />
      {props.children}
    </Dialog>
  );
}
