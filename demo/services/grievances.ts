/*
 * Lets employees file grievances, follow them and resubmit those sent back. All routes work on one
 * list in memory, ordered from oldest to newest, and reach it through helpers that show an
 * employee only their own entries. Creating and editing share one set of fields and one conversion
 * into the stored form, which also sets the status to pending review. Each submission adds a step,
 * and the history is read from these steps.
 */
import { Status, StatusId } from '../../app/core/constants';
import { ServiceEnum } from '../../app/services/ServiceEnum';
import { ok, refuse, refuseField, type Service } from '../answers';
import { expect } from '../expect';
import { newId } from '../jobs';
import { type Employee, findEmployee, signIns } from '../people';
import { day, kept } from '../state';

/**
 * Dates are stored with the year first, so that comparing them as text also compares them in time.
 * `steps` grows at the end, oldest first.
 */
interface Grievance {
  id: number;
  employee: string;
  category: number;
  created: string;
  incident: string;
  subject: string;
  description: string;
  document: string;
  status: number;
  steps: { by: string; on: string; action: string; comments: string }[];
}

const categories = ['Pay and Allowances', 'Leave', 'Working Conditions', 'Transfer'].map((name, index) => ({
  id: index + 1,
  grievance_category_name: name,
}));

/**
 * `age` counts days back from today. With an age of 8, it was created 8 days ago, the incident was
 * 14 days ago and the manager's step came 7 days ago.
 */
const sample = (age: number, category: number, subject: string, status: number): Grievance => ({
  id: newId(),
  employee: signIns.employee.id,
  category,
  created: day(-age),
  incident: day(-age - 6),
  subject,
  description: `${subject}. I have written about this to my section twice, and nothing has changed since.`,
  document: `samples/${subject}.pdf`,
  status,
  steps: [
    { by: signIns.employee.id, on: day(-age), action: 'Submitted', comments: subject },
    {
      by: signIns.manager.id,
      on: day(1 - age),
      action: Status[status] ?? '',
      comments: 'Please see my note',
    },
  ],
});

/**
 * The older sample comes first, since new grievances are pushed to the end and readers reverse the
 * list.
 */
const grievances = kept(() => [
  sample(60, 3, 'The air conditioning on the fourth floor', StatusId.approved),
  sample(8, 1, 'Overtime missing from the salary', StatusId.reverted),
]);

/**
 * Newest first. The filter makes a new array, so reversing it leaves the stored order alone.
 */
const of = ({ id }: Employee) => grievances.now.filter(({ employee }) => employee === id).reverse();
/**
 * Searches only the employee's own grievances, so the ID of someone else's gives the same 404 as
 * an unknown one. Both IDs are compared as text, because a query brings text and the store holds
 * numbers.
 */
const own = (id: unknown, employee: Employee) =>
  of(employee).find((grievance) => String(grievance.id) === String(id)) ?? refuse(404, 'No such grievance');
const uniqueId = ({ id }: Grievance) => `GR-${id}`;
const categoryOf = (id: number) => categories.find((category) => category.id === id)?.grievance_category_name;
/**
 * Turns "05/03/2024" or "05-03-2024" into "2024-03-05"; forms use slashes and the list filters use
 * hyphens.
 */
const isoDate = (text: string) => text.split(/[-/]/).reverse().join('-');

/**
 * Shared by creating and editing, so a field added here is asked for in both. `as const` keeps the
 * formats as literal types instead of plain strings.
 */
const shape = {
  grievance_category_id: 'number',
  incident_date: 'DD/MM/YYYY',
  grievance_ref_id: 'number?',
  subject: 'text',
  description: 'text',
  document_name: 'text',
  document_path: 'text',
  document_server_name: 'text',
  category_id: 'number',
  division_id: 'number',
  designation_id: 'number',
  office_id: 'number',
} as const;

function contentOf(body: { [Key in keyof typeof shape]?: unknown }) {
  const description = String(body.description);
  // 49 characters are refused, 50 pass. This runs before anything is stored.
  if (description.length < 50)
    refuseField('description', 'min', 'The description must have at least 50 characters.');
  return {
    category: Number(body.grievance_category_id),
    incident: isoDate(String(body.incident_date)),
    subject: String(body.subject),
    description,
    document: String(body.document_path),
    status: StatusId.pendingReview,
  };
}

export const service: Service = {
  routes: {
    [`GET ${ServiceEnum.GrievanceList}`]: ({ employee, query }) => {
      const { grievance_category_id, from_date, to_date } = expect(query, {
        grievance_category_id: 'number?',
        from_date: 'DD-MM-YYYY?',
        to_date: 'DD-MM-YYYY?',
      });
      // A filter left out lets everything pass. Both ends count: with a `from_date` of
      // "01-03-2024", a grievance created on "2024-03-01" is still found.
      const found = of(employee).filter(
        ({ category, created }) =>
          (!grievance_category_id || category === Number(grievance_category_id)) &&
          (!from_date || created >= isoDate(from_date)) &&
          (!to_date || created <= isoDate(to_date)),
      );
      return ok({
        data: found.map((grievance) => ({
          id: grievance.id,
          employee_grievance_uniq_id: uniqueId(grievance),
          grievance_category_name: categoryOf(grievance.category),
          created_on: `${grievance.created} 10:15:00`,
          grievance_status_id: grievance.status,
          status: Status[grievance.status],
        })),
      });
    },
    [`GET ${ServiceEnum.GrievanceDetails}`]: ({ employee, query }) => {
      const grievance = own(query.grievance_id, employee);
      return ok({
        data: [
          {
            id: grievance.id,
            employee_grievance_uniq_id: uniqueId(grievance),
            grievance_category_name: categoryOf(grievance.category),
            incident_date: grievance.incident,
            subject: grievance.subject,
            description: grievance.description,
            document_path: [{ document_path: grievance.document }],
          },
        ],
      });
    },
    [`GET ${ServiceEnum.GrievanceCategory}`]: () => ok({ data: categories }),
    [`GET ${ServiceEnum.GrievancereferenceId}`]: ({ employee }) =>
      ok({
        data: of(employee).map((grievance) => ({
          id: grievance.id,
          employee_grievance_uniq_id: uniqueId(grievance),
        })),
      }),
    // Steps are numbered before they are reversed, so the newest comes first but has the highest
    // id: two steps arrive as 2, 1.
    [`GET ${ServiceEnum.GrievanceActionHistory}`]: ({ employee, query }) =>
      ok({
        data: own(query.grievance_id, employee)
          .steps.map(({ by, on, action, comments }, index) => {
            // Steps hold only the employee's ID; name and post are looked up at reading. If nobody
            // is found, these fields are undefined and drop out of the JSON.
            const person = findEmployee(by);
            return {
              id: index + 1,
              employee_name: person?.name,
              designation_name: person?.designation.name,
              division_name: person?.division.name,
              commented_on: on,
              action,
              comments,
            };
          })
          .reverse(),
      }),

    [`POST ${ServiceEnum.CreateGrievance}`]: ({ employee, body }) => {
      // Both checks come before the push, so a refused form leaves no grievance behind.
      const content = contentOf(expect(body, shape));
      const steps = [{ by: employee.id, on: day(), action: 'Submitted', comments: content.subject }];
      grievances.now.push({ id: newId(), employee: employee.id, created: day(), steps, ...content });
      return ok();
    },
    [`PUT ${ServiceEnum.GrievanceEdit}`]: ({ employee, body }) => {
      const changed = expect(body, {
        ...shape,
        remarks: 'text',
        grievance_uniq_id: 'text',
        grievance_id: 'number',
      });
      const grievance = own(changed.grievance_id, employee);
      // A successful edit sets the status back to pending review, so a second edit is refused
      // until the grievance is reverted again.
      if (grievance.status !== StatusId.reverted) refuse(422, 'Only a reverted grievance can be changed');
      // contentOf runs before the assignment, so a description that is too short leaves the
      // grievance unchanged. Its id, owner, creation date and steps are not among the copied
      // fields.
      Object.assign(grievance, contentOf(changed));
      grievance.steps.push({ by: employee.id, on: day(), action: 'Submitted', comments: changed.remarks });
      return ok();
    },
  },
};
