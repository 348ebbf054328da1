/*
 * Shows the notices page by page as the reader nears the end of the list. The sections, the
 * current page number and the stop sign live in AuthStore and outlast the screen, so mounting
 * resets them before page 1 is loaded. The local page object holds what concerns the request under
 * way: whether it runs, whether it failed and whether another page is wanted after it.
 */
import { observable, runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Text } from '../../components/common/basics/Text';
import { EmptyScreen } from '../../components/common/cards/EmptyScreen';
import { SectionListView } from '../../components/common/cards/ListView';
import { LoadFailed } from '../../components/common/cards/LoadFailed';
import { ScreenFrame } from '../../components/common/frames/ScreenFrame';
import type { ScreenProps } from '../../core/navigation';
import { useStores } from '../../core/stores';
import { strings } from '../../core/strings';
import { FontSizes, palette, Specs, spacing } from '../../core/theme';
import { NotificationItem } from './NotificationItem';

export const NotificationScreen = observer(({ navigation }: ScreenProps) => {
  const { AuthStore } = useStores();
  const { notificationData: sections } = AuthStore;
  // One observable object for the life of the screen: after an await, load still reads the present
  // isWanted, where a plain state value would be the one captured at render.
  const [page] = useState(() => observable({ isLoading: true, hasFailed: false, isWanted: false }));

  const load = async (number: number) => {
    Object.assign(page, { isLoading: true, hasFailed: false, isWanted: false });
    // Set before the call, since getNotificationData takes no argument.
    AuthStore.notificationCurrentPage = number;
    const isThere = await AuthStore.getNotificationData();
    Object.assign(page, { isLoading: false, hasFailed: !isThere });
    // If the end was reached during page 2, isWanted is true here and page 3 follows at once.
    // After a failure or the last page loadNext turns back by itself.
    if (page.isWanted) loadNext();
  };
  const loadNext = () => {
    // short pages do not fill the screen, and the list tells of its end only once
    page.isWanted = page.isLoading;
    // After a failure the way on is the retry: adding 1 to a failed page 2 would ask for 3 and
    // leave a gap.
    if (page.isLoading || page.hasFailed || AuthStore.stopPaging) return;
    load(AuthStore.notificationCurrentPage + 1);
  };
  const retry = () => load(AuthStore.notificationCurrentPage);
  useEffect(() => {
    // Both must be done before load(1): old sections would stand above the new first page, and a
    // stopPaging left true would keep loadNext from going on. One action lets observers see the
    // two changes together.
    runInAction(() => {
      AuthStore.notificationData = [];
      AuthStore.stopPaging = false;
    });
    load(1);
  }, []);

  return (
    <ScreenFrame
      navigation={navigation}
      title={strings.Notification.notification}
      loading={page.isLoading && sections.length === 0}
    >
      <SectionListView
        data={sections}
        mapItems={({ item }) => <NotificationItem notification={item.notification} />}
        renderSectionHeader={({ section }) => (
          <View role="listitem">
            <Text role="heading" aria-level={2} style={styles.section}>
              {section.title}
            </Text>
          </View>
        )}
        stickySectionHeadersEnabled={false}
        // nothing in it takes the focus, and without that no key would scroll it
        tabIndex={0}
        onEndReachedThreshold={0.5}
        onEndReached={loadNext}
        ListEmptyComponent={
          page.isLoading || page.hasFailed ? null : (
            <EmptyScreen name="notification" navigation={navigation} />
          )
        }
        ListFooterComponent={
          <>
            {page.isLoading && sections.length > 0 && (
              <ActivityIndicator color={palette.PRIMARY} style={styles.next} />
            )}
            {page.hasFailed && <LoadFailed onRetry={retry} />}
          </>
        }
      />
    </ScreenFrame>
  );
});

const styles = StyleSheet.create({
  section: {
    ...Specs.fontSemibold,
    color: palette.darkGreen,
    fontSize: FontSizes.fifTeen,
    paddingHorizontal: spacing[4],
    paddingVertical: 10,
  },
  next: { padding: spacing[4] },
});
