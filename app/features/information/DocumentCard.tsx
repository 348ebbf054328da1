import { StyleSheet, View } from 'react-native';
import { DetailsCard } from '../../components/common/cards/DetailsCard';
import { AttachementKeyValue } from '../../components/common/cards/KeyValue';
import { dateFormat } from '../../core/dates';
import { useStores } from '../../core/stores';
import { palette, spacing } from '../../core/theme';
import type { DocumentsLettersAttachmentsModel } from '../../workflow/information/records';
import type { PaperProps } from '../../workflow/information/SearchList';

export function DocumentCard({ paper, isOpen, onToggle }: PaperProps<DocumentsLettersAttachmentsModel>) {
  const { GlobalStore } = useStores();
  const { processName, createdDate, orderDoc, orderDocName } = paper;
  return (
    <DetailsCard
      show={isOpen}
      onPress={onToggle}
      inActive={{
        secondaryValue: processName,
        primaryKey: 'Created Date ',
        primaryValue: dateFormat(createdDate),
      }}
    >
      {isOpen && (
        <View style={styles.document}>
          <AttachementKeyValue title="" getDocument={() => GlobalStore.getDocument(orderDoc, orderDocName)} />
        </View>
      )}
    </DetailsCard>
  );
}

const styles = StyleSheet.create({
  document: {
    borderTopColor: palette.offWhite,
    borderTopWidth: 1,
    marginHorizontal: spacing[4],
    paddingVertical: spacing[3],
  },
});
