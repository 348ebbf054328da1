/*
 * Answers the directory search, the look-ups of employees and the lists of offices, divisions,
 * designations, cadres, statuses and processes. The handlers read shared data and reshape it for
 * the answer; none of them changes it. Rows of employees go through summary, and detail spreads
 * the same summary before it adds more, so a field added to summary shows up in both. search and
 * staffOf read people.now at each call, so they see its current content.
 */
import { Status } from '../../app/core/constants';
import { ServiceEnum } from '../../app/services/ServiceEnum';
import { ok, refuse, type Service } from '../answers';
import { expect } from '../expect';
import { isMarried } from '../family';
import {
  cadres,
  designations,
  divisions,
  type Employee,
  emailOf,
  fatherOf,
  findByMaster,
  offices,
  officeTypes,
  papersOf,
  people,
} from '../people';
import { allRequests } from '../workflow';

/** An employee as the directory and the look-ups show one. */
const summary = (person: Employee) => ({
  id: person.master,
  employee_id: person.id,
  employee_number: person.id,
  employee_name: person.name,
  designation_id: person.designation.id,
  designation_name: person.designation.name,
  division_id: person.division.id,
  division_name: person.division.name,
  section_id: person.section.id,
  section_name: person.section.name,
  office_name: person.office.name,
});

/**
 * The papers are spread last, so a key they share with a field above replaces that field.
 */
const detail = (person: Employee) => ({
  ...summary(person),
  employee_master_id: person.master,
  category_title: 'General',
  date_of_joining: person.joined,
  father_name: fatherOf(person),
  joining_mode_name: 'Direct Recruitment',
  mobile_no: person.mobile,
  employee_email_id: emailOf(person),
  marital_title: isMarried(person) ? 'Married' : 'Single',
  profile_image: person.photo,
  ...papersOf(person),
});

/**
 * Both terms must match: the name in any case, the number as an exact part of the id. A term left
 * out excludes nobody, so a query with neither returns everyone.
 */
function search({ employee_name = '', employee_number = '' }: Record<string, string>): Employee[] {
  return people.now.filter(
    ({ name, id }) =>
      name.toLowerCase().includes(employee_name.toLowerCase()) && id.includes(employee_number),
  );
}

/** The employees of an office, or all of them. */
const staffOf = (office: string | undefined) =>
  people.now.filter((person) => !office || person.office.id === Number(office));

export const service: Service = {
  routes: {
    [`GET ${ServiceEnum.EmpListSearch}`]: ({ query }) => {
      const { page, rowPerPage, ...searched } = query;
      expect({ page, rowPerPage }, { page: 'number', rowPerPage: 'number' });
      const found = search(searched);
      const size = Number(rowPerPage);
      // Pages count from 1. With 45 employees found and 20 rows a page, page 3 starts at index 40
      // and holds the last 5, and last_page is 3.
      const start = (Number(page) - 1) * size;
      return ok({
        last_page: Math.ceil(found.length / size),
        data: found.slice(start, start + size).map(summary),
      });
    },
    [`GET ${ServiceEnum.EmpSearch}`]: ({ query }) => ok(search(query).map(summary)),

    // one employee by id, or the list of reporting officers
    [`GET ${ServiceEnum.EmployeeList}`]: ({ query, employee }) => {
      // The presence of the key decides, not its value: an employeeId without a usable value still
      // goes to the look-up of one employee below, not to the list.
      if (!('employeeId' in query)) {
        // The caller is left out by object identity, which works as long as employee is the very
        // object held in people.now.
        const officers = staffOf(query.office_id).filter((person) => person !== employee);
        return ok(officers.map(summary));
      }
      return ok(detail(findByMaster(query.employeeId) ?? refuse(404, 'No such employee')));
    },

    // the app puts blanks around the "&" of this query
    [`GET ${ServiceEnum.autocompleteWithDynamicFields}`]: ({ query }) =>
      ok(staffOf(expect({ office: query.office_id?.trim() }, { office: 'text' }).office).map(summary)),

    [`GET ${ServiceEnum.officetype}`]: () =>
      ok(officeTypes.map(({ id, name }) => ({ id, office_type_name: name }))),
    // Without office_type_id all offices are listed. The query holds text, so it becomes a number
    // before the strict comparison.
    [`GET ${ServiceEnum.office}`]: ({ query }) =>
      ok(
        offices
          .filter(({ type }) => !query.office_type_id || type === Number(query.office_type_id))
          .map(({ id, name }) => ({ id, office_name: name })),
      ),
    [`GET ${ServiceEnum.divisionList}`]: ({ query }) => {
      // Keeps the divisions that have at least one employee in the chosen office. Filtering
      // divisions by this set keeps their own order and lists none twice, however many employees
      // share one.
      const present = new Set(staffOf(query.office_id).map(({ division }) => division.id));
      return ok(
        divisions.filter(({ id }) => present.has(id)).map(({ id, name }) => ({ id, division_name: name })),
      );
    },
    [`GET ${ServiceEnum.designationList}`]: () =>
      ok(designations.map(({ id, name }) => ({ id, designation_name: name }))),
    [`GET ${ServiceEnum.Cadre}`]: () => ok(cadres.map(({ id, name }) => ({ id, cadre_title: name }))),

    // Object.entries gives the keys as text, hence the conversion back to numeric ids.
    [`GET ${ServiceEnum.processStatuses}`]: () =>
      ok(Object.entries(Status).map(([id, name]) => ({ id: Number(id), process_status_name: name }))),
    [`GET ${ServiceEnum.processList}`]: () =>
      ok(
        allRequests().map(({ definition }) => ({
          id: Number(definition.process),
          process_name: definition.name,
        })),
      ),
  },
};
