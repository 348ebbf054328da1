import { observer } from 'mobx-react-lite';
import { CardGrid } from '../../components/common/cards/CardGrid';
import { DetailsCard } from '../../components/common/cards/DetailsCard';
import type { RouteName } from '../../core/routeNames';
import { strings } from '../../core/strings';
import type { CellOf } from '../../workflow/requests/cells';
import { CardBody, type CardProps, RowStatus } from '../../workflow/requests/RequestCard';

interface Props extends CardProps {
  /** The key of what the card is about, which a closed one tells. */
  subject: string;
  cells: CellOf[];
  form: RouteName;
  canEdit?: boolean;
}

/** A question or a survey in the manager's lists. */
export const SurveyCard = observer((props: Props) => {
  const { row, onToggle, onRetry, navigation, subject, cells, form, canEdit } = props;
  const { show } = row;
  return (
    <DetailsCard
      show={show}
      onPress={onToggle}
      inActive={{
        secondaryKey: strings.Common.RequestID,
        secondaryValue: row.uniqueId,
        primaryValue: show ? undefined : String(row.raw[subject] ?? ''),
      }}
      status={!show && row.status && <RowStatus row={row} workflow="survey" navigation={navigation} />}
    >
      <CardBody row={row} onRetry={onRetry}>
        {() => (
          <CardGrid
            type="Mss"
            items={[
              ...cells.flatMap((cellOf) => cellOf(row) ?? []),
              { type: 'viewEdit', name: '', access: canEdit ? 'EDIT' : '' },
            ]}
            listData={row}
            feature="survey"
            form={form}
            navigation={navigation}
          />
        )}
      </CardBody>
    </DetailsCard>
  );
});
