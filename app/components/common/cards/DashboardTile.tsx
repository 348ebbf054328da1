import {
  type DimensionValue,
  type ImageSourcePropType,
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { FontSizes, palette, Shadow, Specs, spacing } from '../../../core/theme';
import { Badge } from '../basics/Badge';
import { Image } from '../basics/Image';
import { Text } from '../basics/Text';

interface TileItem {
  /** The label. */
  name: string;
  icon?: ImageSourcePropType;
  count?: number | string;
  /** Stands in place of the icon. */
  value?: number | string;
  /** Without it the icon keeps its own colours. */
  iconColor?: string;
  backgroundColor?: string;
  borderColor?: string;
}

interface Props<Item extends TileItem> {
  item: Item;
  /** Draws the icon and the badge; else the value. */
  imageRequired?: boolean;
  width?: DimensionValue;
  /** The card grows with its texts beyond this. */
  height?: number;
  topTextStyle?: StyleProp<TextStyle>;
  bottomTextStyle?: StyleProp<TextStyle>;
  touchDisable?: boolean;
  onHandlePress?(item: Item): void;
  /** The border of an item without a colour of its own. */
  borderColor?: string;
  /** A soft shadow in place of the border. */
  shadowRequired?: boolean;
}

/** A card with a label under a picture or under a value. */
export function DashboardTile<Item extends TileItem>({
  item,
  imageRequired,
  width,
  height,
  topTextStyle,
  bottomTextStyle,
  touchDisable,
  onHandlePress,
  borderColor = palette.lighterGrey,
  shadowRequired,
}: Props<Item>) {
  const { name, icon, count, value, iconColor, backgroundColor = palette.white } = item;
  const card: StyleProp<ViewStyle> = [
    styles.card,
    { backgroundColor, minHeight: height, width },
    shadowRequired ? Shadow : { borderColor: item.borderColor ?? borderColor, borderWidth: 1 },
  ];
  const content = (
    <>
      {imageRequired ? (
        <View style={styles.disc}>
          <Image
            source={icon}
            resizeMode="contain"
            style={[styles.icon, iconColor ? { tintColor: iconColor } : null]}
          />
        </View>
      ) : (
        <Text style={[styles.value, topTextStyle]}>{value}</Text>
      )}
      <Text style={[styles.label, bottomTextStyle]}>{centred(name)}</Text>
      {/* The counter is read after the label, so it stands last. */}
      {imageRequired && <Badge count={count} style={styles.badge} />}
    </>
  );

  if (touchDisable) {
    return (
      <View role="group" aria-label={name.trim()} style={card}>
        {content}
      </View>
    );
  }
  return (
    <Pressable
      role="button"
      onPress={() => onHandlePress?.(item)}
      style={({ pressed }) => [card, pressed && styles.pressed]}
    >
      {content}
    </Pressable>
  );
}

/** Blanks at the ends of a line would push it off the centre. A line may also end after a stroke. */
function centred(name: string): string {
  return name
    .replace(/ *\n */g, '\n')
    .trim()
    .replaceAll('/', '/\u200b');
}

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    borderRadius: 12,
    flexGrow: 1,
    gap: spacing[2],
    paddingHorizontal: 2,
    paddingVertical: spacing[3],
  },
  pressed: { opacity: 0.6 },
  disc: {
    alignItems: 'center',
    backgroundColor: palette.white,
    borderRadius: 22,
    height: 44,
    justifyContent: 'center',
    width: 44,
  },
  icon: { height: 25, width: 25 },
  badge: { left: '50%', marginLeft: 10, top: spacing[2] },
  value: { ...Specs.fontBold, fontSize: FontSizes.twenty, textAlign: 'center' },
  label: { alignSelf: 'stretch', ...Specs.fontMedium, fontSize: FontSizes.twelve, textAlign: 'center' },
});
