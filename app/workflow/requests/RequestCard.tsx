import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { CardGrid } from '../../components/common/cards/CardGrid';
import { DetailsCard } from '../../components/common/cards/DetailsCard';
import { StatusChip } from '../../components/common/cards/KeyValue';
import { LoadFailed } from '../../components/common/cards/LoadFailed';
import { GENERIC_FAILURE } from '../../core/answers';
import { StatusId } from '../../core/constants';
import { dateFormat } from '../../core/dates';
import type { AppNavigation } from '../../core/navigation';
import { strings } from '../../core/strings';
import { showToast } from '../../core/Utils';
import { ApprovalFooter, roleIn } from '../approval/ApprovalFooter';
import { type CellOf, statusCell, statusOf } from './cells';
import type { OwnDescription, WaitingDescription } from './RequestDescription';
import { inStatus, type Json, type RequestRow } from './rows';

/** What a list gives to each of its cards. */
export interface CardProps {
  row: RequestRow;
  onToggle(): void;
  /** Loads the request again, which could not be had. */
  onRetry(): void;
  /** Makes sure that the row names the process whose history it has; false when that cannot be had. */
  findProcess(): Promise<boolean>;
  navigation: AppNavigation;
}

interface BodyProps extends Pick<CardProps, 'row' | 'onRetry'> {
  children(details: Json): ReactNode;
}

/** What an open card shows of its request, or that this could not be loaded. */
export const CardBody = observer(({ row, onRetry, children }: BodyProps) => {
  if (!row.show) return null;
  return row.details ? children(row.details) : <LoadFailed onRetry={onRetry} />;
});

const { RequestID, RequestDate, EmployeeName, EmployeeID } = strings.Common;

/** One of the employee's own requests. Open, it shows how far it is and what can still be done. */
export const OwnCard = observer((props: CardProps & { type: OwnDescription }) => {
  const { type, row, onToggle, onRetry, navigation } = props;
  const { own = [], canAdd, canEdit = inStatus(StatusId.reverted), canWithdraw } = type.card;
  const isUnmade = canAdd?.(row) ?? false;
  const actions: CellOf = () => ({ type: 'viewEdit', name: '', access: canEdit(row) ? 'EDIT' : '' });
  return (
    <DetailsCard
      show={row.show}
      onPress={onToggle}
      inActive={headOf(row)}
      status={!row.show && <RowStatus {...props} workflow={type.workflow} />}
    >
      <CardBody row={row} onRetry={onRetry}>
        {() => (
          <CardGrid
            type="Ess"
            items={itemsOf(row, isUnmade ? [actions] : [...own, statusCell, actions])}
            listData={row}
            feature={type.workflow}
            form={type.routes.form}
            actions={{ showAdd: isUnmade, showWithdraw: canWithdraw?.(row) }}
            navigation={navigation}
          />
        )}
      </CardBody>
    </DetailsCard>
  );
});

/** A request that waits for the manager. Open, it shows its particulars and what can be decided. */
export const WaitingCard = observer((props: CardProps & { type: WaitingDescription }) => {
  const { type, row, onToggle, onRetry, navigation } = props;
  const { workflow, card, approval } = type;
  const items = row.show && row.details ? itemsOf(row, card.waiting) : [];
  const hasStatus = items.some((item) => item.type === 'status');
  return (
    <DetailsCard
      show={row.show}
      onPress={onToggle}
      status={!hasStatus && <RowStatus {...props} workflow={workflow} />}
      isWaiting={roleIn(row, approval) !== 'initiator'}
      employeeInfo
      inActive={{
        ...headOf(row, card.waitingDate?.(row)),
        employeeKey: EmployeeName,
        employeeValue: row.employeeName,
        employeeIdKey: EmployeeID,
        employeeIdValue: row.employeeNumber,
      }}
    >
      <CardBody row={row} onRetry={onRetry}>
        {() => (
          <>
            <CardGrid type="Mss" items={items} listData={row} feature={workflow} navigation={navigation} />
            <ApprovalFooter row={row} workflow={workflow} approval={approval} navigation={navigation} />
          </>
        )}
      </CardBody>
    </DetailsCard>
  );
});

interface StatusProps extends Pick<CardProps, 'row' | 'navigation'>, Partial<Pick<CardProps, 'findProcess'>> {
  workflow: string;
}

/** The status on a closed card; it opens the action history. */
export const RowStatus = observer(({ row, findProcess, workflow, navigation }: StatusProps) => {
  const status = statusOf(row);
  if (!status) return null;
  const open = async () => {
    if (!findProcess || (await findProcess()))
      navigation.navigate('actionHistory', { data: row, type: workflow });
    else showToast(GENERIC_FAILURE);
  };
  return <StatusChip isSmall status={status} onPress={open} />;
});

const headOf = ({ uniqueId, requestDate }: RequestRow, date = dateFormat(requestDate)) => ({
  secondaryKey: RequestID,
  secondaryValue: uniqueId,
  primaryKey: RequestDate,
  primaryValue: date,
});

const itemsOf = (row: RequestRow, cells: CellOf[]) => cells.flatMap((cellOf) => cellOf(row) ?? []);
