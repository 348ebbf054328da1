/*
 * Lays out known facts as a wrapping grid of small groups, each with an optional icon, a label and
 * a value. Items with an empty `Name` are filtered out first, and the rest are placed by flex
 * sizes alone, without counting columns.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { isEmpty } from '../../../core/bound';
import { FontSizes, palette, Specs, spacing } from '../../../core/theme';
import { Image } from '../basics/Image';
import { fitted, hasLongWord } from '../basics/longWord';
import { Text } from '../basics/Text';
import type { FieldProps } from '../forms/fields';

/**
 * What is known of the employee or the request, two items to a row where there is room. Items without a value
 * are left out.
 */
export const ViewForm = observer(({ title, data }: FieldProps<'View'>) => {
  // The least width grows with the user's font size. In a row 300 wide two items take 132 each and
  // a gap of 12, which fits. At a font scale of 1.5 they need 156 each, 324 with the gap, so each
  // gets its own row.
  const { fontScale } = useWindowDimensions();
  const place = [styles.item, { minWidth: 104 * fontScale }];
  const known = data.filter((item) => !isEmpty(item.Name));
  // With nothing known the title goes as well, so no heading stands over an empty box.
  if (!known.length) return null;
  // `profileType` is label and key at once, so it has to be unique within `data`. A value with a
  // long word takes the whole row: `whole` comes after `place` in the style list and overrides its
  // basis of 44%.
  return (
    <>
      {title && (
        <Text role="heading" aria-level={3}>
          {title}
        </Text>
      )}
      <View style={styles.items}>
        {known.map(({ icon, profileType, Name }) => (
          <View
            key={profileType}
            role="group"
            aria-label={profileType}
            style={[place, hasLongWord(Name) && styles.whole]}
          >
            {icon && <Image source={icon} resizeMode="contain" style={styles.icon} />}
            <View style={styles.texts}>
              <Text style={styles.label}>{profileType}</Text>
              <Text style={[styles.value, fitted(Name, FontSizes.thirTeen)]}>{Name}</Text>
            </View>
          </View>
        ))}
      </View>
    </>
  );
});

const styles = StyleSheet.create({
  items: {
    backgroundColor: palette.background,
    borderRadius: 10,
    columnGap: '4%',
    flexDirection: 'row',
    flexWrap: 'wrap',
    marginTop: spacing[2],
    padding: spacing[3],
    paddingTop: spacing[1],
  },
  item: {
    flexDirection: 'row',
    gap: 6,
    marginTop: spacing[2],
    flexBasis: '44%',
    flexGrow: 1,
    maxWidth: '100%',
  },
  whole: { flexBasis: '100%' },
  icon: { height: 16, width: 16 },
  texts: { flex: 1 },
  label: { ...Specs.fontRegular, color: palette.greyText, fontSize: FontSizes.eleven },
  value: { ...Specs.fontMedium, color: palette.darkBlack, fontSize: FontSizes.thirTeen },
});
