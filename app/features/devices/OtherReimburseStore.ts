import { BaseStore } from '../../core/BaseStore';
import { ProcessId } from '../../core/constants';
import { ServiceEnum } from '../../services/ServiceEnum';
import {
  CommonFilterData,
  CommonFilterDataWithCommonStatus,
  filterPicker,
} from '../../workflow/filterFields';
import { toOption, withAll } from '../../workflow/options';
import { detailAt, ownSource, RequestList } from '../../workflow/requests/RequestList';
import { managersOnly, waitingRow } from '../../workflow/requests/rows';
import { processOf } from './handset/kinds';

/** The kinds of a claim, which their ids count from 1. */
const requestForFilter = (...kinds: string[]) =>
  filterPicker('request_for', 'Request For', withAll(kinds.map((kind, index) => toOption(kind, index + 1))));

const briefcaseDetail = detailAt(ServiceEnum.briefcaseReimbursement, ({ 0: claim, dossier }) => ({
  ...Object(claim),
  dossier,
}));

const handsetDetail = detailAt(ServiceEnum.MobileHandsetReimbursementRequest, ({ List }) => Object(List)[0]);

const laptopDetail = detailAt(ServiceEnum.laptopReimbursement, ({ 0: claim }) => claim);

/** Claims for what employees have bought to work with. */
export class OtherReimburseStore extends BaseStore {
  readonly laptopReimburse = new RequestList(
    this,
    ownSource(ProcessId.laptopReimburse, {
      detail: laptopDetail,
      filter: { fields: CommonFilterData },
    }),
  );

  readonly laptopReimburseMss = new RequestList(this, {
    workflow: 'laptopReimburse',
    path: ServiceEnum.laptopReimbursement,
    row: waitingRow(ProcessId.laptopReimburse, {
      id: 'request_id',
      uniqueId: 'laptop_reimbursement_uniq_id',
      status: 'status',
    }),
    rows: managersOnly('data'),
    detail: laptopDetail,
    filter: {
      fields: [...CommonFilterDataWithCommonStatus, requestForFilter('Laptop', 'Laptop AMC')],
      query: (filters, values) => filters.constructFilterUrlLaptopReimbursement(values),
    },
  });

  readonly briefCase = new RequestList(
    this,
    ownSource(ProcessId.briefCase, {
      detail: briefcaseDetail,
      filter: { fields: CommonFilterDataWithCommonStatus },
    }),
  );

  readonly briefcaseMss = new RequestList(this, {
    workflow: 'briefCase',
    path: ServiceEnum.briefcaseReimbursement,
    row: waitingRow(ProcessId.briefCase, {
      uniqueId: 'briefcase_reimbursement_uniq_id',
      requestDate: 'date',
    }),
    rows: (data) => data.List,
    detail: briefcaseDetail,
    filter: {
      fields: CommonFilterDataWithCommonStatus,
      query: (filters, values) => filters.constructFilterUrlBriefcase(values),
    },
  });

  readonly mobileHandset = new RequestList(
    this,
    // one list holds the requests of all three processes
    ownSource(ProcessId.dataCommunication, {
      detail: { ...handsetDetail, process: processOf },
      filter: { fields: CommonFilterDataWithCommonStatus },
    }),
  );

  readonly handsetMobileReimburseMss = new RequestList(this, {
    workflow: 'mobileHandset',
    path: ServiceEnum.MobileHandsetReimbursementRequest,
    row: waitingRow(processOf, {
      uniqueId: 'handset_data_communication_uniq_id',
      employeeNumber: 'emp_number',
    }),
    rows: (data) => data.List,
    detail: handsetDetail,
    filter: {
      fields: CommonFilterDataWithCommonStatus,
      query: (filters, values) => filters.constructFilterUrl(values),
    },
  });
}
