import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { DetailsCard } from '../../components/common/cards/DetailsCard';
import { DownloadLink } from '../../components/common/cards/DownloadLink';
import { formatDay, toMonth } from '../../core/dates';
import { useStores } from '../../core/stores';
import { strings } from '../../core/strings';
import { spacing } from '../../core/theme';
import { rupees } from '../../core/Utils';
import { CardBody, type CardProps } from '../../workflow/requests/RequestCard';
import type { Json } from '../../workflow/requests/rows';
import { ValueRow } from './AmountRow';

const { MyAdvance } = strings.PayRoll;

/** An advance. Open, it tells what was granted and how it is paid back. */
export const MyAdvanceCard = observer(({ row, onToggle, onRetry }: CardProps) => {
  const { GlobalStore } = useStores();
  const { show, uniqueId, raw } = row;
  return (
    <DetailsCard
      show={show}
      onPress={onToggle}
      inActive={{
        secondaryValue: `${raw.advance_name ?? ''} ${MyAdvance.Advance}`.trim(),
        primaryKey: MyAdvance.AdvanceId,
        primaryValue: uniqueId,
      }}
    >
      <CardBody row={row} onRetry={onRetry}>
        {(details) => (
          <View style={styles.details}>
            {linesOf(details).map(([title, value]) => (
              <ValueRow key={title} title={title} value={value} />
            ))}
            <DownloadLink
              text={MyAdvance.downloadAttachment}
              onPress={() => GlobalStore.getDocument(String(details.employee_advance_dossier_path ?? ''))}
            />
          </View>
        )}
      </CardBody>
    </DetailsCard>
  );
});

/** Each kind of advance has keys of its own, such as `advance_amount_festival`. */
export function linesOf(advance: Json): [title: string, value: string][] {
  const kind = String(advance.advance_name ?? '').toLowerCase();
  const read = (key: string) => (kind ? advance[key] : undefined);
  const month = (key: string) => formatDay(toMonth(read(key)), 'MM/YYYY') || '_';
  return [
    [MyAdvance.advanceAmount, rupees(read(`advance_amount_${kind}`))],
    [MyAdvance.approvedAmount, rupees(read(`${kind}_approved_amount`))],
    [MyAdvance.monthlyInstalment, rupees(read(`${kind}_monthly_installment`))],
    [MyAdvance.numberOfInstalment, String(Number(read(`${kind}_no_of_installment`)) || '_')],
    [MyAdvance.startMonth, month(`${kind}_start_date`)],
    [MyAdvance.endMonth, month(`${kind}_end_date`)],
  ];
}

const styles = StyleSheet.create({
  details: { marginHorizontal: spacing[3], paddingBottom: spacing[2] },
});
