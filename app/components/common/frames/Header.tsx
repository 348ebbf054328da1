/*
 * Draws the top bar in one of two forms, padded by the safe area's top inset: a chat bar with a
 * title, or the main bar with home, logo, notifications and profile. The main bar reads the
 * session from AuthStore as an observer, so it redraws when the count, the photo or the profile
 * flag changes, even if its parent does not render. While mustUpdateProfile holds, home and
 * profile ignore presses, but the notifications still open.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { type ImageSourcePropType, Pressable, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Images } from '../../../assets/Images';
import type { AppNavigation } from '../../../core/navigation';
import { useStores } from '../../../core/stores';
import { FontSizes, palette, Specs, spacing } from '../../../core/theme';
import { Badge } from '../basics/Badge';
import { Image } from '../basics/Image';
import { Text } from '../basics/Text';

interface Props {
  navigation: AppNavigation;
  /**
   * Has no effect together with connect, since the chat bar does not read it.
   */
  hideHome?: boolean;
  /** The bar of the chat screen, with a way back and a title only. */
  connect?: boolean;
}

/** The bar at the top of the screens behind the sign-in. */
export function Header({ navigation, hideHome, connect }: Props) {
  const { top } = useSafeAreaInsets();
  return (
    <View role="banner" style={[styles.bar, { paddingTop: top + spacing[1] }]}>
      {connect ? (
        <ChatBar navigation={navigation} />
      ) : (
        <MainBar navigation={navigation} hideHome={hideHome} />
      )}
    </View>
  );
}

const MainBar = observer(({ navigation, hideHome }: Props) => {
  const { AuthStore } = useStores();
  // These reads happen during the render, which is what makes the observer follow them. The press
  // handlers below use the values of the latest render.
  const { notificationCount, profileImage, mustUpdateProfile } = AuthStore;
  // A count of 0 gives an empty text, 5 gives 5, 99 gives 99 and 250 gives "99+". The empty text
  // leaves a space at the end of the button's label, which the trim there removes.
  const counter = notificationCount > 99 ? '99+' : notificationCount || '';
  return (
    <>
      {!hideHome && (
        <BarButton
          name="Home"
          picture={Images.home}
          onPress={() => !mustUpdateProfile && navigation.navigate('dashBoard')}
        />
      )}
      <Image source={Images.logo} resizeMode="contain" style={styles.logo} />
      <View style={styles.gap} />
      <BarButton
        name={`Notifications ${counter}`.trim()}
        picture={Images.bell}
        onPress={() => navigation.navigate('notification')}
      >
        <Badge count={notificationCount} style={styles.badge} />
      </BarButton>
      <Pressable
        role="button"
        aria-label="Profile"
        onPress={() => !mustUpdateProfile && AuthStore.showProfile()}
        style={({ pressed }) => [styles.button, styles.profile, pressed && styles.pressed]}
      >
        <View style={styles.photoFrame}>
          {profileImage ? (
            <Image source={{ uri: `data:image/jpeg;base64,${profileImage}` }} style={styles.photo} />
          ) : (
            <Image source={Images.defaultProfile} resizeMode="contain" style={styles.icon} />
          )}
        </View>
        <Image source={Images.dropdown} resizeMode="contain" style={styles.arrow} />
      </Pressable>
    </>
  );
});

/**
 * The empty view at the right end has the style of a button, so it balances the back button and
 * the title stays in the middle of the bar.
 */
function ChatBar({ navigation }: Props) {
  return (
    <>
      <BarButton name="Back" picture={Images.back} onPress={navigation.goBack} />
      <View style={styles.chatTitle}>
        <Text role="heading" aria-level={1} style={styles.chatName}>
          Asha Sharma
        </Text>
        <Text style={styles.chatSubject}>Reimbursement Issue</Text>
      </View>
      <View style={styles.button} />
    </>
  );
}

interface BarButtonProps {
  /**
   * Becomes the accessible label only; it is not drawn.
   */
  name: string;
  picture: ImageSourcePropType;
  onPress(): void;
  /**
   * Stands after the picture in the same row, as the badge does beside the bell.
   */
  children?: ReactNode;
}

/**
 * Leaves it to the caller whether a press does anything: the button itself is never disabled, so a
 * guard such as the one on Home belongs in onPress.
 */
function BarButton({ name, picture, onPress, children }: BarButtonProps) {
  return (
    <Pressable
      role="button"
      aria-label={name}
      onPress={onPress}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <Image source={picture} resizeMode="contain" style={styles.icon} />
      {children}
    </Pressable>
  );
}

/**
 * A minWidth in place of a fixed width lets the button grow when a badge or an arrow stands beside
 * the picture. The radius is half the height, so a button with a picture alone is a circle.
 */
const button: ViewStyle = {
  alignItems: 'center',
  borderRadius: 22,
  flexDirection: 'row',
  height: 44,
  justifyContent: 'center',
  minWidth: 44,
};

/**
 * The gap takes the free width and so pushes the bell and the profile to the right end. The photo
 * itself is square: photoFrame cuts it to a circle with a radius of 18, half of its 36, and needs
 * the hidden overflow for that.
 */
const styles = StyleSheet.create({
  bar: {
    alignItems: 'center',
    backgroundColor: palette.white,
    borderBottomColor: palette.borderHeader,
    borderBottomWidth: 1,
    flexDirection: 'row',
    gap: spacing[1],
    paddingBottom: spacing[1],
    paddingHorizontal: spacing[3],
  },
  button,
  pressed: { backgroundColor: palette.offWhite },
  icon: { height: 22, tintColor: palette.darkBlack, width: 22 },
  logo: { height: 32, marginLeft: spacing[1], width: 32 },
  gap: { flex: 1 },
  // beside the bell, so that large text does not hide it
  badge: { alignSelf: 'flex-start', marginLeft: -8, marginTop: 3, position: 'relative' },
  profile: { gap: spacing[1], paddingHorizontal: spacing[1] },
  photoFrame: {
    alignItems: 'center',
    backgroundColor: palette.grey6,
    borderRadius: 18,
    height: 36,
    justifyContent: 'center',
    overflow: 'hidden',
    width: 36,
  },
  photo: { height: 36, width: 36 },
  arrow: { height: 14, tintColor: palette.TEXT, width: 14 },
  chatTitle: { alignItems: 'center', flex: 1 },
  chatName: { ...Specs.fontBold, fontSize: FontSizes.fifTeen },
  chatSubject: { ...Specs.fontRegular, color: palette.TEXT, fontSize: FontSizes.thirTeen },
});
