import type { ReactNode } from 'react';
import { Keyboard, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Images } from '../../assets/Images';
import { Image } from '../../components/common/basics/Image';
import { Loader } from '../../components/common/frames/Loader';
import { LoginFormHeader } from '../../components/common/frames/LoginFormHeader';
import { Logo } from '../../components/common/frames/Logo';
import { Wallpaper } from '../../components/common/frames/Wallpaper';
import { WrapperClass } from '../../components/common/frames/WrapperClass';
import { FontSizes, palette, Shadow, spacing } from '../../core/theme';

interface Props {
  title: string;
  /** Stands over the title: a greeting or a picture. */
  above?: ReactNode;
  /** Without it there is no way back. */
  onBack?(): void;
  isBusy?: boolean;
  children: ReactNode;
}

/** What the sign-in and MPIN screens share: the logo, a card with a title, the way back, the busy overlay. */
export function AuthFrame({ title, above, onBack, isBusy, children }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  // Tall screens have air over the logo, the same on every screen, so that it stands still between them.
  const air = Math.max(spacing[4], (height - 600) / 4);
  const goBack = () => {
    Keyboard.dismiss();
    onBack?.();
  };
  return (
    <Wallpaper styleContainer={{ paddingTop: top }}>
      <WrapperClass
        innerContainerStyle={[styles.column, { paddingBottom: bottom + spacing[5], paddingTop: air }]}
      >
        {onBack && (
          <Pressable role="button" aria-label="Back" onPress={goBack} style={styles.back}>
            <Image source={Images.back} style={styles.arrow} />
          </Pressable>
        )}
        <Logo imageStyle={styles.logo} textStyle={styles.name} />
        <View style={styles.card}>
          {above && <View style={styles.above}>{above}</View>}
          <LoginFormHeader text={title} />
          {children}
        </View>
      </WrapperClass>
      <Loader loading={isBusy} />
    </Wallpaper>
  );
}

const styles = StyleSheet.create({
  column: { maxWidth: 472, paddingHorizontal: spacing[4], width: '100%' },
  // beside the logo, so that the way back costs no height
  back: {
    height: 48,
    justifyContent: 'center',
    left: spacing[4],
    position: 'absolute',
    top: spacing[2],
    width: 48,
    zIndex: 1,
  },
  arrow: { height: 24, tintColor: palette.textColor, width: 24 },
  logo: { height: 64, width: 64 },
  name: { fontSize: FontSizes.sixTeen, marginTop: 6 },
  above: { paddingTop: spacing[2] },
  card: {
    ...Shadow,
    backgroundColor: palette.white,
    borderRadius: 12,
    marginTop: spacing[5],
    padding: spacing[4],
    paddingBottom: spacing[5],
  },
});
