import type { FilterValues } from '../../components/common/forms/FilterForm';
import { BaseStore } from '../../core/BaseStore';
import { ProcessId } from '../../core/constants';
import { dashDate, today } from '../../core/dates';
import { ServiceEnum } from '../../services/ServiceEnum';
import { filterPicker, fromToDates } from '../../workflow/filterFields';
import { RequestList } from '../../workflow/requests/RequestList';
import { ownRow } from '../../workflow/requests/rows';

/** The service knows no range that is open at one end. */
const FIRST_DAY = '2000-01-01';

function query({ category, from_date, to_date }: FilterValues): string {
  const days = `&from_date=${dashDate(from_date ?? FIRST_DAY)}&to_date=${dashDate(to_date ?? today())}`;
  return `grievance_category_id=${Object(category).value ?? ''}${from_date || to_date ? days : ''}`;
}

/** The employee's grievances against the organisation. */
export class EmpRelationStore extends BaseStore {
  readonly myGrievanceList = new RequestList(this, {
    path: ServiceEnum.GrievanceList,
    row: ownRow(ProcessId.grievanceId, {
      id: 'id',
      uniqueId: 'employee_grievance_uniq_id',
      requestDate: 'created_on',
      statusId: 'grievance_status_id',
      status: 'status',
    }),
    rows: (data) => data.data,
    filter: {
      fields: [...fromToDates, filterPicker('category', 'Grievance Category')],
      query: (_filters, values) => query(values),
      options: (filters, fields) =>
        filters.loadOptions(fields, ['category'], ServiceEnum.GrievanceCategory, 'grievance_category_name'),
    },
    detail: {
      path: ({ id }) => `${ServiceEnum.GrievanceDetails}?grievance_id=${id}`,
      record: (data) => data.data,
    },
  });
}
