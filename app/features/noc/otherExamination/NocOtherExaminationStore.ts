import { BaseStore } from '../../../core/BaseStore';
import { ProcessId } from '../../../core/constants';
import { ServiceEnum } from '../../../services/ServiceEnum';
import { CommonFilterDataWithCommonStatus } from '../../../workflow/filterFields';
import { detailAt, ownSource, RequestList } from '../../../workflow/requests/RequestList';
import { accessFromFlags, ownRow, waitingRow } from '../../../workflow/requests/rows';
import { paged } from '../lists';

const process = ProcessId.nocOtherExamination;
const path = ServiceEnum.nocOtherExamination;
const detail = detailAt(path);

/** Certificates for sitting an examination of another body. */
export class NocOtherExaminationStore extends BaseStore {
  readonly nocOtherExamination = new RequestList(
    this,
    ownSource(process, {
      path: `${path}?is_ess=true`,
      row: ownRow(({ process_id }) => String(process_id ?? process)),
      rows: ({ data }) => data,
      detail,
    }),
  );

  readonly nocOtherExaminationMss = new RequestList(this, {
    ...paged,
    workflow: 'nocOtherExamination',
    path,
    row: waitingRow(process, {
      uniqueId: 'noc_other_exam_uniq_id',
      status: 'status',
      access: accessFromFlags,
    }),
    detail,
    filter: {
      fields: CommonFilterDataWithCommonStatus,
      query: (filters, values) => filters.constructFilterUrlForNocOtherExamination(values),
    },
  });
}
