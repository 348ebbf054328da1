import { asRecord, type Listed } from '../../../core/answers';
import type { Json } from '../../../workflow/requests/rows';

/** A travel claim as the service keeps it, with its rows. */
export interface TravelClaim extends Json {
  journeyandhalts?: Listed<Json>;
  /** The classes. */
  kindjourney?: Listed<Json>;
  railroad?: Listed<Json>;
  /** The hotels. */
  actualexpense?: Listed<Json>;
  /** The carriage. */
  transport_details?: Listed<Json>;
}

/** Finds a claim in its answer, where the rows stand beside the record. */
export function readTravel({ detail, ...rows }: Json): TravelClaim | undefined {
  const claim = detail ? asRecord(Object(detail)) : undefined;
  return claim && { ...claim, ...rows };
}
