import { type ComponentType, cloneElement, type ReactElement, useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { ScreenProps } from '../../../core/navigation';
import { FontSizes, palette, Shadow, Specs, spacing } from '../../../core/theme';
import { Text } from '../basics/Text';
import type { ListHeaderProps } from './ListHeader';

export interface TabScreenProps extends ScreenProps {
  code: 'me';
  /** The title of the tab. */
  selected: string;
  showFilter: false;
}

export interface Tab {
  title: string;
  screen: ComponentType<TabScreenProps>;
  /** What the title row says while the tab is selected. */
  filterText?: string;
  /** Hides the link of the title row while the tab is selected. */
  filterByDisable?: boolean;
}

interface Props extends ScreenProps {
  data: Tab[];
  /** The title of the tab that is selected at first. */
  selectedValue: string;
  style?: StyleProp<ViewStyle>;
  /** The title row. */
  children?: ReactElement<ListHeaderProps>;
}

/** Tabs over one title row. The screen of a tab starts afresh each time the tab is chosen. */
export function TabSwitcher({ data, selectedValue, style, navigation, route, children }: Props) {
  const [selected, setSelected] = useState(selectedValue);
  const tab = data.find(({ title }) => title === selected);
  if (!tab) return null;
  const { screen: Screen, filterText, filterByDisable = false } = tab;
  return (
    <View style={styles.fill}>
      <View role="tablist" style={styles.tabs}>
        {data.map(({ title }) => {
          const isSelected = title === selected;
          return (
            <Pressable
              key={title}
              role="tab"
              aria-selected={isSelected}
              onPress={() => setSelected(title)}
              style={[styles.tab, isSelected && styles.selected, style]}
            >
              <Text style={[styles.title, isSelected && styles.selectedTitle]}>{title}</Text>
            </Pressable>
          );
        })}
      </View>
      {children && cloneElement(children, { leftText: filterText, filterByDisable })}
      <View key={selected} style={styles.fill}>
        <Screen navigation={navigation} route={route} code="me" selected={selected} showFilter={false} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  tabs: {
    alignSelf: 'center',
    backgroundColor: palette.grey6,
    borderRadius: 12,
    flexDirection: 'row',
    marginTop: spacing[3],
    maxWidth: 480,
    padding: 3,
    width: '90%',
  },
  tab: {
    alignItems: 'center',
    borderRadius: 10,
    flex: 1,
    justifyContent: 'center',
    minHeight: 44,
    paddingHorizontal: spacing[2],
    paddingVertical: spacing[1],
  },
  selected: { ...Shadow, backgroundColor: palette.white },
  title: {
    ...Specs.fontSemibold,
    color: palette.TEXT,
    fontSize: FontSizes.fourTeen,
    textAlign: 'center',
  },
  selectedTitle: { color: palette.darkBlack },
});
