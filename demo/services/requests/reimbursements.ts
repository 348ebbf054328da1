/*
 * Puts an employee's requests from two processes into one list, looking up their stores through
 * `requestsOf` and marking the rows with a kind.
 */
import { ProcessId } from '../../../app/core/constants';
import { ServiceEnum } from '../../../app/services/ServiceEnum';
import { ok, type Service } from '../../answers';
import { statusName } from '../../jobs';
import { ownRow, requestsOf } from '../../workflow';

/** Newspaper and travel claims lie in one list, each kind under a number. */
const kinds = { 1: ProcessId.newspaperAllowanceId, 2: ProcessId.travelCard };

export const service: Service = {
  routes: {
    // A process without a store adds no rows. `Object.entries` gives the keys as strings, so the
    // kind is made a number again.
    [`GET ${ServiceEnum.EssNewspaperAllowance}/${ProcessId.newspaperAllowanceId}`]: ({ employee }) =>
      ok(
        Object.entries(kinds).flatMap(([kind, process]) =>
          (requestsOf(process)?.of(employee) ?? []).map((job) => ({
            ...ownRow(job),
            process_status_name: statusName(job),
            claim_id_in: Number(kind),
          })),
        ),
      ),
  },
};
