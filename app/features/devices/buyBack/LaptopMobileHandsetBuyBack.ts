import { BaseStore } from '../../../core/BaseStore';
import { ProcessId } from '../../../core/constants';
import { ServiceEnum } from '../../../services/ServiceEnum';
import { filterPicker, fromToDates, statusOptions } from '../../../workflow/filterFields';
import { detailAt, ownSource, RequestList } from '../../../workflow/requests/RequestList';
import { waitingRow } from '../../../workflow/requests/rows';

/** A laptop is bought back in a process of its own. Its option has this id; all others are handsets. */
export const isLaptop = (kind: unknown): boolean => String(kind) === '1';

const processOf = (isOfLaptop: boolean) =>
  isOfLaptop ? ProcessId.laptopBuyBackReimbursement : ProcessId.mobileHandsetBuyBack;

const detail = detailAt(ServiceEnum.laptopMobileHandsetBuyBack, ({ 0: request }) => request);

/** Devices that employees keep, for what the organisation once paid for them. */
export class LaptopMobileHandsetBuyBack extends BaseStore {
  readonly laptopMobileHandsetBuyBack = new RequestList(
    this,
    ownSource(ProcessId.mobileHandsetBuyBack, {
      detail: { ...detail, process: (request) => processOf(isLaptop(request.buy_back_request_for)) },
    }),
  );

  readonly laptopMobileHandsetBuyBackMss = new RequestList(this, {
    workflow: 'laptopMobileHandsetBuyBack',
    path: ServiceEnum.laptopMobileHandsetBuyBack,
    row: waitingRow(({ request_for_name }) => processOf(request_for_name === 'Laptop'), {
      id: 'request_id',
      uniqueId: 'handset_buy_back_uniq_id',
      status: 'status',
    }),
    rows: (data) => data.data,
    detail,
    filter: {
      fields: [
        ...fromToDates,
        filterPicker('request_for', 'Request For'),
        filterPicker('status_id', 'Status', statusOptions),
      ],
      options: (filters, fields) => filters.getLaptopMobileHandsetBuyBackRequestFor(fields),
      query: (filters, values) => filters.constructUrlForLaptopMobileHandsetBuyBackFilter(values),
    },
  });
}
