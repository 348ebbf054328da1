import { observer } from 'mobx-react-lite';
import { CardGrid } from '../../components/common/cards/CardGrid';
import { DetailsCard } from '../../components/common/cards/DetailsCard';
import { StatusId } from '../../core/constants';
import { dateFormat } from '../../core/dates';
import type { AppNavigation } from '../../core/navigation';
import { strings } from '../../core/strings';
import { ApprovalFooter } from '../approval/ApprovalFooter';
import { type CellOf, statusCell } from './cells';
import type { RequestDescription } from './RequestDescription';
import type { RequestModel } from './RequestModel';
import { inStatus, type RequestRow } from './rows';

/** What a list gives to each of its cards. */
export interface CardProps {
  row: RequestRow;
  onToggle(): void;
  navigation: AppNavigation;
}

interface Props extends CardProps {
  type: RequestDescription<RequestModel>;
  side: 'Ess' | 'Mss';
}

const { RequestID, RequestDate, EmployeeName, EmployeeID } = strings.Common;

/** One request of a list. Open, it shows the request's particulars and, to a manager, what can be decided. */
export const RequestCard = observer(({ type, side, row, onToggle, navigation }: Props) => {
  const isManager = side === 'Mss';
  const { card, workflow, routes, approval } = type;
  const { canEdit = inStatus(StatusId.reverted) } = card;
  const actions: CellOf = () => ({ type: 'viewEdit', name: '', access: canEdit(row) ? 'EDIT' : '' });
  const cells = isManager ? card.waiting : [...(card.own ?? []), statusCell, actions];
  const date = isManager && card.waitingDate ? card.waitingDate(row) : dateFormat(row.requestDate);
  return (
    <DetailsCard
      show={row.show}
      onPress={onToggle}
      employeeInfo={isManager}
      inActive={{
        secondaryKey: RequestID,
        secondaryValue: row.uniqueId,
        primaryKey: RequestDate,
        primaryValue: date,
        employeeKey: EmployeeName,
        employeeValue: row.employeeName,
        employeeIdKey: EmployeeID,
        employeeIdValue: row.employeeNumber,
      }}
    >
      {row.show && (
        <>
          <CardGrid
            type={side}
            items={cells.flatMap((cellOf) => cellOf(row) ?? [])}
            listData={row}
            feature={workflow}
            form={routes.form}
            actions={{ showWithdraw: card.canWithdraw?.(row) }}
            navigation={navigation}
          />
          {isManager && (
            <ApprovalFooter row={row} workflow={workflow} approval={approval} navigation={navigation} />
          )}
        </>
      )}
    </DetailsCard>
  );
});
