import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Text } from '../../components/common/basics/Text';
import { DashboardTile } from '../../components/common/cards/DashboardTile';
import { ListView } from '../../components/common/cards/ListView';
import { LoadFailed } from '../../components/common/cards/LoadFailed';
import { ScreenFrame } from '../../components/common/frames/ScreenFrame';
import { TitleComponent } from '../../components/common/frames/TitleComponent';
import type { AuthStore } from '../../core/AuthStore';
import { EssMenuItems, type MenuTile } from '../../core/menu';
import { isConnected, NetworkListener } from '../../core/NetworkListener';
import type { ScreenProps } from '../../core/navigation';
import { useStores } from '../../core/stores';
import { strings } from '../../core/strings';
import { FontSizes, palette, Specs, spacing } from '../../core/theme';
import { onAppStateChange } from '../../platform/appState';
import { loadManagerSide } from './managerSide';

const { title, rightsBeforeYear, rightsAfterYear } = strings.Dashboard;

/** The home screen: the pages that the employee, or on the other side the manager, may open. */
export const DashboardScreen = observer(({ navigation }: ScreenProps) => {
  const { AuthStore } = useStores();
  const [isLoading, setLoading] = useState(true);

  const load = () => {
    setLoading(true);
    loadMenus(AuthStore).finally(() => setLoading(false));
  };
  useEffect(load, []);
  useEffect(() => {
    const refresh = async () => {
      // nobody has asked for these: without a network there is nothing to say
      if (!(await isConnected())) return;
      void AuthStore.getMssModuleCount();
      // both come with the employee's record when that is loaded
      if (!AuthStore.isKnown) return;
      void AuthStore.getNotificationCount();
      void AuthStore.getParticulars();
    };
    const stopFocus = navigation.onFocus(refresh);
    // the bell stands on every screen, and this one lies beneath them all
    const stopReturn = onAppStateChange(async (isActive) => {
      if (!isActive) return;
      // it may have gone while the phone slept
      await NetworkListener();
      await refresh();
    });
    return () => {
      stopFocus();
      stopReturn();
    };
  }, [navigation, AuthStore]);

  const isManager = AuthStore.type === 'MSS';
  const columns = useColumns(isManager);
  const tiles = tilesOf(AuthStore);
  const [firstName] = AuthStore.empName.split(' ');
  return (
    <ScreenFrame navigation={navigation} hideHome loading={isLoading && tiles.length === 0}>
      <ListView
        key={columns}
        items={tiles}
        numColumns={columns}
        initialNumToRender={tiles.length}
        keyExtractor={({ key }) => key}
        contentContainerStyle={styles.content}
        mapItem={({ item }) => (
          <View style={styles.cell}>
            <DashboardTile
              imageRequired
              item={item}
              height={isManager ? 110 : 100}
              onHandlePress={({ key }) => navigation.navigate(key)}
            />
          </View>
        )}
        ListHeaderComponent={
          <View role="listitem">
            <TitleComponent
              title={`${isManager ? 'Manager' : 'Employee'} ${title}`}
              des={`Welcome ${firstName} !`}
              style={styles.title}
            />
          </View>
        }
        // some pages need no grant, so a menu without any tile is one that could not be loaded
        ListEmptyComponent={isLoading ? null : <LoadFailed onRetry={load} />}
        ListFooterComponent={
          <Text style={styles.footer}>
            {`${rightsBeforeYear} ${new Date().getFullYear()}${rightsAfterYear}`}
          </Text>
        }
        ListFooterComponentStyle={styles.footerPlace}
      />
    </ScreenFrame>
  );
});

/** The employee's tiles need nothing but the details and their own menu. The manager's side comes after. */
async function loadMenus(store: AuthStore): Promise<void> {
  const employee = Promise.all([store.getUserDetails(), store.getEssMenu(EssMenuItems)]);
  const manager = loadManagerSide(store);
  await employee;
  if (store.type === 'MSS') await manager;
}

/** Every page needs to know whose it is: without the employee's record there are no tiles. */
function tilesOf({ isKnown, type, essMenu, mssMenu, mssModuleCounts }: AuthStore): MenuTile[] {
  if (!isKnown) return [];
  if (type === 'ESS') return essMenu;
  const counts = new Map(mssModuleCounts.map(({ name, count }) => [name, count]));
  return mssMenu.map((tile) => ({ ...tile, count: counts.get(tile.key) ?? 0 }));
}

/** Three columns on a phone, or two for the manager; more on a tablet, fewer where the text is large. */
function useColumns(isManager: boolean): number {
  const { width, fontScale } = useWindowDimensions();
  const room = (width - 2 * SIDE) / fontScale;
  const usual = isManager ? 2 : 3;
  const fitting = Math.floor(room / 98);
  if (fitting < usual) return Math.max(1, fitting);
  return Math.max(usual, Math.floor(room / (isManager ? 200 : 150)));
}

const SIDE = spacing[3];

const styles = StyleSheet.create({
  content: { paddingBottom: spacing[4], paddingHorizontal: SIDE },
  title: { paddingBottom: spacing[3], paddingHorizontal: spacing[1], paddingTop: spacing[4] },
  cell: { flexGrow: 1, padding: 3 },
  footerPlace: { flexGrow: 1, justifyContent: 'flex-end' },
  footer: {
    ...Specs.fontRegular,
    color: palette.greyText,
    fontSize: FontSizes.eleven,
    paddingTop: spacing[5],
    textAlign: 'center',
  },
});
