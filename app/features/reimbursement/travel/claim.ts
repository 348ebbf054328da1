import { asRecord, type Listed } from '../../../core/answers';
import type { Id } from '../../../core/EmployeeRecord';
import type { Json } from '../../../workflow/requests/rows';

/** A travel claim as the service keeps it, with its rows. */
export interface TravelClaim extends Json {
  kind_jour_class?: Id;
  /** The mode of travel once more, until a manager puts the advance in its place. */
  ta_advance?: Id;
  mode_of_travel_name?: string;
  journeyandhalts?: Listed<Json>;
  /** The classes. */
  kindjourney?: Listed<Json>;
  railroad?: Listed<Json>;
  /** The hotels. */
  actualexpense?: Listed<Json>;
  /** The carriage. */
  transport_details?: Listed<Json>;
}

/** The advance that a manager has noted, if any. */
export const advanceOf = ({ ta_advance, kind_jour_class }: TravelClaim) =>
  String(ta_advance) === String(kind_jour_class) ? undefined : ta_advance;

/** Finds a claim in its answer, where the rows stand beside the record. */
export function readTravel({ detail, ...rows }: Json): TravelClaim | undefined {
  const claim = detail ? asRecord(Object(detail)) : undefined;
  return claim && { ...claim, ...rows };
}
