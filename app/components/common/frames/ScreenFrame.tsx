import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Images } from '../../../assets/Images';
import type { AppNavigation } from '../../../core/navigation';
import { palette } from '../../../core/theme';
import { Header } from './Header';
import { ListHeader, type ListHeaderProps } from './ListHeader';
import { BusyScreen } from './Loader';
import { FloatingRoom } from './room';

interface Props extends Omit<ListHeaderProps, 'leftImage' | 'onLeftImagePress' | 'leftText' | 'onHelp'> {
  navigation: AppNavigation;
  hideHome?: boolean;
  /** Without a title there is no title row. */
  title?: string;
  /** The processes whose circulars the help button opens. */
  help?: readonly string[];
  /** Shows the busy overlay. */
  loading?: unknown;
  /** Lies over the content, as the floating button does. */
  floating?: ReactNode;
  children: ReactNode;
}

/** What the screens behind the sign-in share: the header, the title row with the way back, the busy overlay. */
export function ScreenFrame({
  navigation,
  hideHome,
  title,
  help,
  loading,
  floating,
  children,
  ...titleRow
}: Props) {
  const { left, right } = useSafeAreaInsets();
  return (
    <View style={[styles.screen, { paddingLeft: left, paddingRight: right }]}>
      <BusyScreen loading={loading}>
        <Header navigation={navigation} hideHome={hideHome} />
        <View role="main" style={styles.content}>
          {title && (
            <ListHeader
              {...titleRow}
              leftImage={Images.back}
              onLeftImagePress={navigation.goBack}
              leftText={title}
              onHelp={
                help?.length
                  ? () => navigation.navigate('circular', { type: 'add', processIds: help })
                  : undefined
              }
            />
          )}
          <FloatingRoom value={!!floating}>{children}</FloatingRoom>
          {floating}
        </View>
      </BusyScreen>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: palette.background, flex: 1 },
  content: { flex: 1 },
});
