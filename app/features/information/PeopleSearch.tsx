import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { SearchText } from '../../components/common/fields/SearchText';
import { spacing } from '../../core/theme';

/** The search box above a list of people. Children lie on it. */
export const PeopleSearch = ({ children, ...search }: ComponentProps<typeof SearchText>) => (
  <View style={styles.search}>
    <SearchText {...search} />
    {children}
  </View>
);

const styles = StyleSheet.create({
  search: { marginBottom: spacing[3], marginTop: -spacing[3], paddingHorizontal: spacing[4] },
});
