/*
 * Lists the people of the organisation, page by page, with a search by name or code. usePeople
 * owns the rows, the paging and the requests; the screen passes it the typed text and the end of
 * the list, and draws what it gives back. Typing goes through searchSoon, while submitting or
 * leaving the box calls search with the same text. Pressing a row opens directoryDetail with that
 * row as obj.
 */
import { useCallback, useRef } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { Images } from '../../../assets/Images';
import { Image } from '../../../components/common/basics/Image';
import { EmptyScreen } from '../../../components/common/cards/EmptyScreen';
import { ListView } from '../../../components/common/cards/ListView';
import { LoadFailed } from '../../../components/common/cards/LoadFailed';
import { usePeople } from '../../../components/common/choosers/usePeople';
import { ScreenFrame } from '../../../components/common/frames/ScreenFrame';
import type { ScreenProps } from '../../../core/navigation';
import { strings } from '../../../core/strings';
import { palette } from '../../../core/theme';
import type { EmployeeRow } from '../../../workflow/Corehr';
import { PeopleSearch } from '../PeopleSearch';
import { PersonRow } from '../PersonRow';

/** Everybody who works for the organisation. */
export function DirectoryScreen({ navigation }: ScreenProps) {
  const { people, isBusy, retry, search, searchSoon, next } = usePeople();
  // Holds the latest text for submit and blur, which call search without an argument from the box.
  // A ref is enough, since nothing drawn depends on it and a change needs no new draw.
  const typed = useRef('');
  // Stays the same function between draws until navigation changes, so typing or a new page does
  // not hand the list a new row renderer.
  const drawPerson = useCallback(
    ({ item }: { item: EmployeeRow }) => (
      <PersonRow
        name={item.employee_name}
        detail={`${strings.Directory.employeeNumber} - ${item.employee_id}`}
        onPress={() => navigation.navigate('directoryDetail', { obj: item })}
      >
        <Image source={Images.rightArrow} resizeMode="contain" style={styles.arrow} />
      </PersonRow>
    ),
    [navigation],
  );
  // The frame shows loading until there are first rows; later work shows the small spinner in the
  // search box, and the list stays in view. A failure shows one retry: in the footer when rows are
  // listed, otherwise in place of the empty list. While people is undefined the empty place stays
  // blank, so "nobody found" is not claimed before an answer.
  return (
    <ScreenFrame
      navigation={navigation}
      title={strings.Connect.employeeDirectory}
      loading={isBusy && !people}
    >
      <PeopleSearch
        label={strings.Search.employeenNameOrCode}
        onChange={(text) => {
          typed.current = text;
          searchSoon(text);
        }}
        onSubmitEditing={() => search(typed.current)}
        onBlur={() => search(typed.current)}
      >
        {isBusy && people && <ActivityIndicator color={palette.PRIMARY} style={styles.busy} />}
      </PeopleSearch>
      <ListView
        items={people ?? []}
        mapItem={drawPerson}
        keyExtractor={({ id }) => String(id)}
        onEndReached={next}
        onEndReachedThreshold={0.8}
        keyboardDismissMode="on-drag"
        ListFooterComponent={retry && people?.length ? <LoadFailed onRetry={retry} /> : null}
        ListEmptyComponent={
          retry ? (
            <LoadFailed onRetry={retry} />
          ) : people ? (
            <EmptyScreen name="directory" navigation={navigation} />
          ) : null
        }
      />
    </ScreenFrame>
  );
}

/**
 * The spinner is placed absolutely, so its coming and going does not move the search box.
 */
const styles = StyleSheet.create({
  busy: { bottom: 0, height: 50, position: 'absolute', right: 28 },
  arrow: { height: 16, tintColor: palette.TEXT, width: 16 },
});
