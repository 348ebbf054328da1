import type { FilterValues } from '../../components/common/forms/FilterForm';
import { isYes, type Listed } from '../../core/answers';
import { toDay, toTime } from '../../core/dates';
import type { DocumentRef } from '../../core/documents';
import type { Id } from '../../core/EmployeeRecord';
import { isInRange } from '../filterRows';
import type { Json } from '../requests/rows';

/** One step that a request has gone through: who acted on it, when, and with which remarks. */
export interface ActionHistoryModel {
  id?: Id;
  job_id?: Id;
  step_no?: Id;
  approved_on?: string;
  /** Grows each time the employee sends the request again. */
  version?: Id;
  action_taken?: string;
  /** The request's status after the step. */
  process_status_id?: Id;
  employee_name?: string;
  designation_name?: string;
  division_name?: string;
  /** The part in which the employee acted. */
  review_type_name?: string;
  approval_comment?: string;
  canRevert: boolean;
  /** The step is open. */
  show: boolean;
  /** The step is chosen to send the request back to. */
  selectedAction: boolean;
  /** What only an opened step shows, once it has been loaded. */
  details?: { documents?: Listed<DocumentRef> };
  /** That could not be had. */
  hasFailed?: boolean;
}

export const readStep = (json: Json): ActionHistoryModel => ({
  ...json,
  canRevert: isYes(json.can_revert_to_step),
  show: false,
  selectedAction: false,
  details: undefined,
});

/** Grievances name some things differently, and their first step is open from the start. */
export const readGrievanceStep = (json: Json, position: number): ActionHistoryModel => ({
  ...readStep({
    ...json,
    approved_on: json.commented_on,
    action_taken: json.action,
    approval_comment: json.comments,
  }),
  show: position === 0,
});

/** The step that was taken last. Those that are still to come have no date. */
export const latestOf = (steps: readonly ActionHistoryModel[]) =>
  steps.reduce<ActionHistoryModel | undefined>(
    (latest, step) => (latest && timeOf(latest) > timeOf(step) ? latest : step),
    undefined,
  );

const timeOf = ({ approved_on }: ActionHistoryModel) => toDay(approved_on) + toTime(approved_on);

/** The steps of the chosen version that lie between the chosen dates. */
export function filterSteps(steps: readonly ActionHistoryModel[], values: FilterValues) {
  const { version } = values;
  const isChosen = (step: ActionHistoryModel) =>
    typeof version !== 'object' || String(step.version) === version.label;
  return steps.filter((step) => isChosen(step) && isInRange(step.approved_on, values));
}
