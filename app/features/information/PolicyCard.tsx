import { DownloadLink } from '../../components/common/cards/DownloadLink';
import { FoldingCard } from '../../components/common/cards/FoldingCard';
import { TextKeyValue } from '../../components/common/cards/KeyValue';
import { dateFormat } from '../../core/dates';
import { useStores } from '../../core/stores';
import { strings } from '../../core/strings';
import { capitalizeFirstCharacter } from '../../core/Utils';
import type { PolicyModel } from '../../workflow/information/records';
import type { PaperProps } from '../../workflow/information/SearchList';

export function PolicyCard({ paper, isOpen, onToggle }: PaperProps<PolicyModel>) {
  const { GlobalStore } = useStores();
  const { circular_title, circular_number, submission_date } = paper;
  const { circular_dossier_path, circular_dossier_doc_name } = paper;
  return (
    <FoldingCard
      title={capitalizeFirstCharacter(circular_title) || '__'}
      detail={strings.PolicyCircular.uploadDate + dateFormat(submission_date)}
      isOpen={isOpen}
      onPress={onToggle}
    >
      <TextKeyValue title="Circular Number" value={circular_number || '_'} />
      <DownloadLink
        text={strings.PayRoll.MyAdvance.downloadAttachment}
        onPress={() => GlobalStore.getDocument(circular_dossier_path, circular_dossier_doc_name)}
      />
    </FoldingCard>
  );
}
