import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Images } from '../../../assets/Images';
import { Image } from '../../../components/common/basics/Image';
import { Text } from '../../../components/common/basics/Text';
import { FontSizes, palette, Shadow, Specs, spacing } from '../../../core/theme';

interface Props {
  number: number;
  title: string;
  isDone: boolean;
  /** Says that the step still has to be done. */
  isMissing: boolean;
  /** Told where the step begins. */
  onTop(top: number): void;
  children: ReactNode;
}

/** One of the few things that a new employee is asked for. Its number turns into a tick. */
export function Step({ number, title, isDone, isMissing, onTop, children }: Props) {
  return (
    <View onLayout={({ nativeEvent }) => onTop(nativeEvent.layout.y)} style={styles.card}>
      <View style={styles.head}>
        <View aria-hidden style={[styles.mark, isDone && styles.done]}>
          {isDone ? (
            <Image source={Images.tick} resizeMode="contain" style={styles.tick} />
          ) : (
            <Text style={styles.number}>{number}</Text>
          )}
        </View>
        <View style={styles.texts}>
          <Text role="heading" aria-level={2} style={styles.title}>
            {title}
          </Text>
          {isMissing && <Text style={styles.missing}>Still to be done</Text>}
        </View>
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...Shadow, backgroundColor: palette.white, borderRadius: 12, padding: spacing[4] },
  head: { alignItems: 'center', flexDirection: 'row', gap: spacing[3] },
  mark: {
    alignItems: 'center',
    backgroundColor: palette.LightPrimary,
    borderRadius: 14,
    height: 28,
    justifyContent: 'center',
    width: 28,
  },
  done: { backgroundColor: palette.darkGreen },
  number: { ...Specs.fontBold, color: palette.darkGreen, fontSize: 14 },
  tick: { height: 14, tintColor: palette.white, width: 14 },
  texts: { flex: 1 },
  title: { ...Specs.fontSemibold, color: palette.darkBlack, fontSize: FontSizes.sixTeen },
  missing: { ...Specs.fontRegular, color: palette.errorRed, fontSize: FontSizes.thirTeen },
});
