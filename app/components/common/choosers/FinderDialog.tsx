import { type ReactElement, type ReactNode, useRef } from 'react';
import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from 'react-native';
import { strings } from '../../../core/strings';
import { palette, Specs, spacing } from '../../../core/theme';
import { walkedByArrows } from '../../../platform/optionKeys';
import { Text } from '../basics/Text';
import { ListView } from '../cards/ListView';
import { LoadFailed } from '../cards/LoadFailed';
import { SearchText } from '../fields/SearchText';
import { Dialog } from '../frames/Dialog';

/** The room that the buttons take from the list once they come, so that nothing else moves. */
const BUTTONS = 68;

interface Props<Person> {
  title: string;
  subtitle: string;
  onClose(): void;
  /** Called at every change of the search text. */
  onType?(text: string): void;
  /** Called with the search text once the user has finished typing it. */
  onSearch?(text: string): void;
  isBusy?: boolean;
  /** Those found; absent until the first answer. */
  people?: readonly Person[];
  /** There when the search has failed. */
  retry?(): void;
  card(person: Person): ReactElement;
  onEndReached?(): void;
  /** Drawn under the list. */
  children?: ReactNode;
}

/** The dialog in which people are searched and chosen. Mount it while it is open. */
export function FinderDialog<Person>({ title, subtitle, onClose, card, ...props }: Props<Person>) {
  const { height } = useWindowDimensions();
  const typed = useRef('');
  const search = () => props.onSearch?.(typed.current);
  return (
    <Dialog isVisible title={title} subtitle={subtitle} onClose={onClose} scroll={false}>
      <SearchText
        label="Search employee by name or code"
        onChange={(text) => {
          typed.current = text;
          props.onType?.(text);
        }}
        onSubmitEditing={search}
        onBlur={search}
      />
      <View {...walkedByArrows} style={[styles.found, { height: height * 0.4 + BUTTONS }]}>
        <ListView
          items={props.people ?? []}
          windowSize={5}
          mapItem={({ item }) => card(item)}
          ListEmptyComponent={
            props.people && !props.isBusy && !props.retry ? (
              <Text style={styles.nobody}>{strings.EmptyScreen.text1}</Text>
            ) : null
          }
          ListFooterComponent={
            <>
              {props.isBusy && <ActivityIndicator color={palette.PRIMARY} style={styles.busy} />}
              {props.retry && <LoadFailed onRetry={props.retry} />}
            </>
          }
          onEndReached={props.onEndReached}
          onEndReachedThreshold={0.8}
          style={styles.list}
          contentContainerStyle={{ paddingBottom: 0 }}
        />
        {props.children}
      </View>
    </Dialog>
  );
}

const styles = StyleSheet.create({
  found: { flexShrink: 1 },
  list: { flex: 1 },
  busy: { padding: spacing[5] },
  nobody: { ...Specs.fontRegular, color: palette.TEXT, padding: spacing[5], textAlign: 'center' },
});
