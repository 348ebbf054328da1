/*
 * Shows the logo and one button whose label and target both depend on AuthStore.empName. With a
 * name the button leads to the MPIN sign-in, without one to the sign-in with id and password. The
 * observer wrapper lets the screen follow changes of the observable name.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Images } from '../../assets/Images';
import { Logo } from '../../components/common/frames/Logo';
import { Wallpaper } from '../../components/common/frames/Wallpaper';
import { WrapperClass } from '../../components/common/frames/WrapperClass';
import type { ScreenProps } from '../../core/navigation';
import { useStores } from '../../core/stores';
import { strings } from '../../core/strings';
import { palette, Shadow, spacing } from '../../core/theme';
import { ArrowButton } from './ArrowButton';

const { loginWithMPIN, loginEmployee } = strings.Authentication;

/** The first screen for somebody who is not signed in. A known employee signs in with the MPIN. */
export const MainScreen = observer(({ navigation }: ScreenProps) => {
  const { AuthStore } = useStores();
  // The insets are split: the top one pads the wallpaper, the bottom one is added to the inner
  // padding so that the button stays clear of the system bar.
  const { top, bottom } = useSafeAreaInsets();
  return (
    <Wallpaper styleContainer={{ paddingTop: top }}>
      <WrapperClass innerContainerStyle={{ paddingBottom: bottom + spacing[5], paddingTop: spacing[5] }}>
        <View style={styles.middle}>
          <View style={styles.disc}>
            <Logo imageStyle={styles.logo} />
          </View>
        </View>
        <ArrowButton
          text={AuthStore.empName ? loginWithMPIN : loginEmployee}
          img={Images.rightArrow}
          tintColor={palette.white}
          onPress={() => navigation.navigate(AuthStore.empName ? 'LoginWithMpin' : 'login')}
        />
      </WrapperClass>
    </Wallpaper>
  );
});

/**
 * The radius of 124 is half of 248, which makes the disc a circle. Change the three numbers
 * together.
 */
const styles = StyleSheet.create({
  middle: { alignItems: 'center', flexGrow: 1, justifyContent: 'center', marginBottom: spacing[5] },
  disc: {
    ...Shadow,
    alignItems: 'center',
    backgroundColor: palette.white,
    borderRadius: 124,
    height: 248,
    justifyContent: 'center',
    width: 248,
  },
  logo: { height: 120, width: 120 },
});
