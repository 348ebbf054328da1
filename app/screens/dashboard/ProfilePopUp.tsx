/*
 * Draws the card that hangs below the header while AuthStore.showPopUp is true. What it shows and
 * what it changes lie in AuthStore, so the screens beneath follow a change of side without being
 * told. The sides on offer depend on mssRights: 1 gives both, another value the employee's alone,
 * and undefined adds a part that asks for the rights again.
 */
import { observer } from 'mobx-react-lite';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Images } from '../../assets/Images';
import { Button } from '../../components/common/basics/Button';
import { Image } from '../../components/common/basics/Image';
import { Text } from '../../components/common/basics/Text';
import { useLoaded } from '../../components/common/basics/useLoaded';
import { LoadFailed } from '../../components/common/cards/LoadFailed';
import { CommonModal } from '../../components/common/frames/CommonModal';
import type { AppNavigation } from '../../core/navigation';
import { useStores } from '../../core/stores';
import { FontSizes, palette, Shadow, Specs, spacing } from '../../core/theme';
import { chosenState } from '../../platform/chosen';
import { loadManagerSide } from './managerSide';

/** Where the card hangs: just below the header. */
const BELOW_HEADER = 57;

/** Who is signed in, the switch between the employee's and the manager's side, and the way out. */
export const ProfilePopUp = observer(({ navigation }: { navigation: Pick<AppNavigation, 'navigate'> }) => {
  const { AuthStore } = useStores();
  const { showPopUp, empName, empId, mssRights, type } = AuthStore;
  const { top } = useSafeAreaInsets();
  // An unknown right offers as little as a refused one: with undefined the row holds ESS alone
  // until the answer is there.
  const sides = mssRights === 1 ? (['ESS', 'MSS'] as const) : (['ESS'] as const);
  // Every way out goes through here: the cross, the modal's own dismissal, the link to the
  // profile, the choice of a side and the log-out.
  const close = () => AuthStore.showProfile();

  const openProfile = () => {
    navigation.navigate('ProfileTab');
    close();
  };
  // Sets the side first, because the dashboard picks its tiles and columns by AuthStore.type:
  // after 'MSS' it shows the manager's menu, usually in two columns. Pressing the side already
  // chosen is no idle press: it also leads to the dashboard and closes the card.
  const chooseSide = (side: 'ESS' | 'MSS') => {
    AuthStore.setProfileType(side);
    navigation.navigate('dashBoard');
    close();
  };
  // The side is put back to 'ESS' here, before logout is called, so that the manager's view chosen
  // by one person does not depend on logout for its end.
  const logOut = () => {
    close();
    AuthStore.setProfileType('ESS');
    AuthStore.logout();
  };

  return (
    <CommonModal isVisible={showPopUp} dismiss={close} label="Profile">
      <View style={[styles.place, { paddingTop: top + BELOW_HEADER }]}>
        <ScrollView style={styles.card}>
          <View style={styles.head}>
            <Text style={styles.name}>{empName}</Text>
            <Pressable role="button" aria-label="Close" onPress={close} style={styles.cross}>
              <Image source={Images.cross} resizeMode="contain" style={styles.crossImage} />
            </Pressable>
          </View>
          <Text style={styles.number}>{`Employee Number - ${empId}`}</Text>
          <Pressable role="button" onPress={openProfile} style={styles.link}>
            <Text style={styles.linkText}>View Profile</Text>
          </Pressable>
          <View style={styles.sides}>
            {sides.map((side) => (
              <Button
                key={side}
                {...chosenState(side === type)}
                onPress={() => chooseSide(side)}
                style={[styles.side, side === type && styles.selected]}
              >
                {side === type && <Image source={Images.tick} resizeMode="contain" style={styles.tick} />}
                <Text style={[styles.sideText, side === type && styles.selectedText]}>{side}</Text>
              </Button>
            ))}
          </View>
          {mssRights === undefined && <UnknownSide />}
          <Pressable role="button" onPress={logOut} style={styles.logOut}>
            <Image source={Images.logout} resizeMode="contain" style={styles.logOutImage} />
            <Text style={styles.logOutText}>Log Out</Text>
          </Pressable>
        </ScrollView>
      </View>
    </CommonModal>
  );
});

/** Asks again whether there is a manager's side: one failed answer must not take it away. */
function UnknownSide() {
  const { AuthStore } = useStores();
  // The loader tells failure by its result: undefined means that the rights are still unknown.
  // Otherwise the store is returned merely as a sign of success, and nobody here reads it. A right
  // of 0 is thus an answer and not a failure. Once mssRights has a value, the parent stops drawing
  // this part.
  const { retry } = useLoaded(async () => {
    await loadManagerSide(AuthStore);
    return AuthStore.mssRights === undefined ? undefined : AuthStore;
  });
  // Without a retry to offer there is nothing to draw.
  return retry ? <LoadFailed onRetry={retry} /> : null;
}

/**
 * The place fills the modal, but with box-none it takes no touches itself, so a press beside the
 * card reaches what lies behind. flexGrow 0 keeps the scroll view as tall as its content, and it
 * scrolls when there is less room. The cross is a 44-point square around a 16-point image, which
 * leaves 14 on each side; the margin of -12 pulls it outwards, so the image ends 2 points inside
 * the card's padding.
 */
const styles = StyleSheet.create({
  place: { alignItems: 'flex-end', flex: 1, padding: spacing[3], pointerEvents: 'box-none' },
  card: {
    ...Shadow,
    backgroundColor: palette.white,
    borderRadius: 16,
    flexGrow: 0,
    maxWidth: 300,
    paddingHorizontal: spacing[4],
    width: '100%',
  },
  head: { alignItems: 'center', flexDirection: 'row', paddingTop: spacing[2] },
  name: { ...Specs.fontBold, flex: 1, fontSize: FontSizes.sixTeen },
  cross: { alignItems: 'center', height: 44, justifyContent: 'center', marginRight: -12, width: 44 },
  crossImage: { height: 16, tintColor: palette.TEXT, width: 16 },
  number: { ...Specs.fontRegular, color: palette.TEXT, fontSize: FontSizes.thirTeen },
  link: { alignSelf: 'flex-start', justifyContent: 'center', minHeight: 44 },
  linkText: {
    ...Specs.fontMedium,
    color: palette.darkGreen,
    fontSize: FontSizes.fourTeen,
    textDecorationLine: 'underline',
  },
  sides: { flexDirection: 'row', gap: spacing[2], paddingBottom: spacing[3] },
  side: {
    backgroundColor: palette.grey6,
    borderRadius: 10,
    flex: 1,
    flexDirection: 'row',
    gap: 6,
    minHeight: 44,
  },
  selected: { backgroundColor: palette.darkGreen },
  tick: { height: 14, tintColor: palette.white, width: 14 },
  sideText: { ...Specs.fontSemibold, fontSize: FontSizes.fourTeen },
  selectedText: { color: palette.white },
  logOut: {
    alignItems: 'center',
    borderTopColor: palette.borderGrey,
    borderTopWidth: 1,
    flexDirection: 'row',
    gap: spacing[2],
    minHeight: 52,
  },
  logOutImage: { height: 18, tintColor: palette.TEXT, width: 18 },
  logOutText: { ...Specs.fontMedium, fontSize: FontSizes.fourTeen },
});
