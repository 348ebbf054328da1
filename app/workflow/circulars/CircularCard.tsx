/*
 * Draws one circular as a card that folds open and shut. The card keeps no state of its own:
 * whoever renders it passes in whether it is open and what a press does. Number and issue date go
 * to the header, while the title in the details and the document link are built only for an open
 * card. The link goes through GlobalStore, which gets the document's path and name.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '../../components/common/basics/Text';
import { DetailsCard } from '../../components/common/cards/DetailsCard';
import { AttachementKeyValue } from '../../components/common/cards/KeyValue';
import { dateFormat } from '../../core/dates';
import { useStores } from '../../core/stores';
import { strings } from '../../core/strings';
import { FontSizes, palette, Specs, spacing } from '../../core/theme';
import type { CircularModel } from '../information/records';
import type { PaperProps } from '../information/SearchList';

export function CircularCard({ paper, isOpen, onToggle }: PaperProps<CircularModel>) {
  const { GlobalStore } = useStores();
  // Path and name are handed on inside a function, so drawing the card does not by itself ask for
  // the document.
  const { circularNo, circularTitle, dateOfIssue, documentPath, documentName } = paper;
  return (
    <DetailsCard
      show={isOpen}
      onPress={onToggle}
      summary={<Text style={[styles.title, styles.summary]}>{circularTitle}</Text>}
      inActive={{
        secondaryKey: strings.Circular.circularNo,
        secondaryValue: circularNo,
        primaryKey: strings.Circular.dateOfIssue,
        primaryValue: dateFormat(dateOfIssue),
      }}
    >
      {isOpen && (
        <View style={styles.details}>
          <Text style={styles.title}>{circularTitle}</Text>
          <AttachementKeyValue
            title=""
            getDocument={() => GlobalStore.getDocument(documentPath, documentName)}
          />
        </View>
      )}
    </DetailsCard>
  );
}

const styles = StyleSheet.create({
  details: {
    borderTopColor: palette.offWhite,
    borderTopWidth: 1,
    gap: spacing[2],
    marginHorizontal: spacing[4],
    paddingVertical: spacing[3],
  },
  summary: { paddingBottom: spacing[3], paddingHorizontal: spacing[4] },
  title: { ...Specs.fontRegular, color: palette.darkBlack, fontSize: FontSizes.fourTeen },
});
