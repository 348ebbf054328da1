import { BaseStore } from '../../core/BaseStore';
import { ProcessId } from '../../core/constants';
import { ServiceEnum } from '../../services/ServiceEnum';
import { FilterDataWithRequestIdFirst, fromToDates, requestId } from '../../workflow/filterFields';
import {
  byOffset,
  detailAt,
  type ListSource,
  ownSource,
  RequestList,
} from '../../workflow/requests/RequestList';
import { type Json, ownRow, waitingRow } from '../../workflow/requests/rows';
import { immovable } from './immovable';
import { movable } from './movable';
import type { Property } from './questions';

const returnAt = ({ returns }: Property) => detailAt(returns, ({ 0: stored }) => stored);

const ownReturns = (property: Property, process: string) =>
  ownSource(process, {
    detail: returnAt(property),
    filter: { fields: [...fromToDates, requestId] },
  });

const waitingReturns = (property: Property, process: string): ListSource => ({
  workflow: property.name,
  path: property.returns,
  row: waitingRow(process, {
    uniqueId: `declare_${property.name}_uniq_id`,
    employeeName: 'emp_name',
    employeeNumber: 'emp_corp_id',
    status: 'status_title',
  }),
  rows: (data) => (data.list_type === 'initiator' ? data.list : data.data),
  paging: byOffset(({ totalCount }) => totalCount),
  detail: returnAt(property),
});

/**
 * The employee's confirmations, and the returns that have none yet. Those have no status, and no id of their own:
 * that of the return could be the id of another confirmation.
 */
const ownConfirmations = (
  { name, confirmations }: Property,
  process: string,
  uniqueId: string | ((row: Json) => string),
): ListSource => ({
  path: confirmations,
  row: ownRow(process, {
    id: (row) => {
      const ofReturn = row[`${name}_master_id`];
      return String(row.id || (ofReturn ? `return ${ofReturn}` : ''));
    },
    uniqueId,
    statusId: 'process_status_id',
  }),
  rows: ({ data }) => data,
  detail: { path: ({ id, statusId }) => (statusId ? `${confirmations}/${id}` : undefined) },
});

/** What employees declare of their property, and later confirm. */
export class PropertyStore extends BaseStore {
  readonly movableProperty = new RequestList(this, ownReturns(movable, ProcessId.movableProperty));
  readonly mssMovable = new RequestList(this, waitingReturns(movable, ProcessId.movableProperty));
  readonly immovableProperty = new RequestList(this, ownReturns(immovable, ProcessId.immovableProperty));
  readonly mssImmovable = new RequestList(this, waitingReturns(immovable, ProcessId.immovableProperty));

  readonly movablePropertyConfirmation = new RequestList(
    this,
    ownConfirmations(movable, ProcessId.movablePropertyConfirmation, 'declare_movable_uniq_id'),
  );

  readonly movablePropertyConfirmationMss = new RequestList(this, {
    workflow: 'movablePropertyConfirmation',
    path: ServiceEnum.movablePropertyConfirmationMss,
    row: waitingRow(ProcessId.movablePropertyConfirmation, {
      uniqueId: 'declare_movable_uniq_id',
      employeeName: 'emp_name',
      employeeNumber: 'emp_corp_id',
      status: 'status_title',
    }),
    rows: ({ data }) => data,
    detail: detailAt(movable.confirmations),
    filter: {
      fields: FilterDataWithRequestIdFirst,
      query: (filters, values) => filters.constructFilterUrlForMovablePropertyConfirmation(values),
    },
  });

  readonly immovablePropertyConfirmation = new RequestList(
    this,
    ownConfirmations(immovable, ProcessId.immovablePropertyConfirmation, (row) =>
      String(
        (row.process_status_id
          ? row.declare_immovable_confirmation_uniq_id
          : row.declare_immovable_uniq_id) ?? '',
      ),
    ),
  );

  readonly immovablePropertyConfirmationMss = new RequestList(this, {
    workflow: 'immovablePropertyConfirmation',
    path: ServiceEnum.immovablePropertyConfirmationMss,
    row: waitingRow(ProcessId.immovablePropertyConfirmation, {
      uniqueId: 'declare_immovable_confirmation_uniq_id',
      status: 'status',
    }),
    rows: ({ data }) => data,
    detail: detailAt(immovable.confirmations),
    filter: {
      fields: FilterDataWithRequestIdFirst,
      query: (filters, values) => filters.constructFilterUrlForImmovablePropertyConfirmation(values),
    },
  });
}
