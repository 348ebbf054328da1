import { BaseStore } from '../../core/BaseStore';
import { ProcessId } from '../../core/constants';
import { ServiceEnum } from '../../services/ServiceEnum';
import { CommonFilterData, filterPicker, fromToDates } from '../../workflow/filterFields';
import { detailAt, ownSource, RequestList } from '../../workflow/requests/RequestList';
import { accessFromFlags, waitingRow } from '../../workflow/requests/rows';

const permission = detailAt(ServiceEnum.NocHigherStudies, ({ data }) => data);
const permissionFields = [...fromToDates, filterPicker('status_id', 'Status')];

const incentive = detailAt(ServiceEnum.HigherStudies);

/** The permission to pursue a course (`higherStudyEr`), and the incentive that is claimed for it (`higherStudy`). */
export class HigherStudyStore extends BaseStore {
  readonly higherStudyEr = new RequestList(
    this,
    ownSource(ProcessId.higherStudyEr, {
      path: `${ServiceEnum.NocHigherStudies}?is_ess=true`,
      rows: ({ data }) => data,
      detail: permission,
      filter: { fields: permissionFields },
    }),
  );

  readonly higherStudyErMss = new RequestList(this, {
    workflow: 'higherStudyEr',
    path: ServiceEnum.NocHigherStudies,
    row: waitingRow(ProcessId.higherStudyEr, {
      uniqueId: 'permission_higher_studies_uniq_id',
      status: 'status',
      access: accessFromFlags,
    }),
    rows: ({ data }) => data,
    detail: permission,
    filter: { fields: permissionFields, query: (filters, values) => filters.constructFilterUrl(values) },
  });

  readonly higherStudy = new RequestList(
    this,
    ownSource(ProcessId.higherStudy, { detail: incentive, filter: { fields: CommonFilterData } }),
  );

  readonly higherStudyMss = new RequestList(this, {
    workflow: 'higherStudy',
    path: ServiceEnum.HigherStudies,
    row: waitingRow(ProcessId.higherStudy, {
      uniqueId: 'employee_higher_study_uniq_id',
      requestDate: 'created_on',
      statusId: 'process_status_id',
      status: 'status',
      employeeName: 'emp_name',
      employeeNumber: 'emp_corp_id',
    }),
    rows: ({ data }) => data,
    detail: incentive,
    filter: { fields: CommonFilterData },
  });
}
