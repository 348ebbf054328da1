import { BaseStore } from '../../core/BaseStore';
import { ProcessId } from '../../core/constants';
import { ServiceEnum } from '../../services/ServiceEnum';
import { detailAt, ownSource, RequestList } from '../../workflow/requests/RequestList';
import { waitingRow } from '../../workflow/requests/rows';
import { readClaim } from './claim';

const process = ProcessId.medicalAllowance;
const detail = detailAt(ServiceEnum.MedicalAllowance, readClaim);

/** Claims for what was paid for tests, consultations and medicines. */
export class MedicalAllowanceStore extends BaseStore {
  readonly allowance = new RequestList(this, ownSource(process, { detail }));

  readonly AllowanceModelMss = new RequestList(this, {
    workflow: 'medicalAllowance',
    path: ServiceEnum.MedicalAllowance,
    row: waitingRow(process, { uniqueId: 'employee_medical_uniq_id' }),
    rows: ({ List }) => List,
    detail,
  });
}
