import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Images } from '../../../assets/Images';
import type { AppNavigation } from '../../../core/navigation';
import { palette } from '../../../core/theme';
import { Header } from './Header';
import { ListHeader, type ListHeaderProps } from './ListHeader';
import { Loader } from './Loader';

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
      <Header navigation={navigation} hideHome={hideHome} />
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
      <View style={styles.content}>{children}</View>
      {floating}
      <Loader loading={loading} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: palette.background, flex: 1 },
  content: { flex: 1 },
});
