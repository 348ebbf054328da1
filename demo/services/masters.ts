/*
 * Serves the shared choices of forms, such as countries, states, cities and relationships, plus
 * the family and pay allowances of an employee. Each route renames the plain id and name to the
 * field names its answer uses, and nothing is changed by a call.
 */
import { ServiceEnum } from '../../app/services/ServiceEnum';
import { ok, refuse, type Service } from '../answers';
import { expect } from '../expect';
import { familyOf, relationships } from '../family';
import {
  cities,
  countries,
  DEARNESS_ALLOWANCE,
  findEmployee,
  type Named,
  passportTypes,
  states,
} from '../people';

/**
 * Ids are positions counted from 1, so inserting or moving a name changes the ids of those after
 * it.
 */
const numbered = (names: string[]): Named[] => names.map((name, index) => ({ id: index + 1, name }));

/** The look-ups that forms of several features share. */
export const service: Service = {
  routes: {
    [`GET ${ServiceEnum.Country}`]: () => ok(countries.map(({ id, name }) => ({ id, country_name: name }))),
    // The states are wrapped in `data`, unlike the countries above, which are a bare list.
    [`GET ${ServiceEnum.State}`]: () =>
      ok({ data: states.map(({ id, name }) => ({ id, state_name: name })) }),
    // all cities for an empty state
    [`GET ${ServiceEnum.City}`]: ({ query }) => {
      // The query brings the id as text and cities hold numbers, hence the conversion below.
      const { state_id } = expect(query, { state_id: 'number?' });
      return ok(cities.filter((city) => !state_id || city.state_id === Number(state_id)));
    },
    [`GET ${ServiceEnum.categories}`]: () =>
      ok(numbered(['General', 'OBC', 'SC', 'ST']).map(({ id, name }) => ({ id, category_title: name }))),
    [`GET ${ServiceEnum.FamilyDetails}`]: ({ employee }) => ok(familyOf(employee)),
    [`GET ${ServiceEnum.RelationshipTypes}`]: () =>
      ok(numbered(relationships).map(({ id, name }) => ({ id, relationship_name: name }))),
    [`POST ${ServiceEnum.StepUpEmployees}`]: ({ body }) => {
      const { employee_id } = expect(body, { employee_id: 'number' });
      const { basic, office } = findEmployee(employee_id) ?? refuse(404, 'No such employee');
      // The class of the office's city sets the share of basic pay: 50000 in a Y city gives 10000.
      const share = { X: 0.3, Y: 0.2, Z: 0.1 }[office.cityClass];
      return ok({ emp_da: DEARNESS_ALLOWANCE, emp_hra: Math.round(basic * share), caf_allowance: 2500 });
    },
    [`GET ${ServiceEnum.passportApplicationType}`]: () =>
      ok(numbered(passportTypes).map(({ id, name }) => ({ id, claim_type_name: name }))),
  },
};
