import { asRecord } from '../../../core/answers';
import type { Json } from '../../../workflow/requests/rows';

/** A travel claim as the service keeps it, with its rows. */
export interface TravelClaim extends Json {
  journeyandhalts?: Json[];
  /** The classes. */
  kindjourney?: Json[];
  railroad?: Json[];
  /** The hotels. */
  actualexpense?: Json[];
  /** The carriage. */
  transport_details?: Json[];
}

/** Finds a claim in its answer, where the rows stand beside the record. */
export function readTravel({ detail, ...rows }: Json): TravelClaim | undefined {
  const claim = detail ? asRecord(Object(detail)) : undefined;
  return claim && { ...claim, ...rows };
}
