/*
 * Defines the cafeteria allowance requests, in which an employee picks allowances that each take a
 * percentage. One table of categories feeds both the category route and the samples, so names and
 * rates agree between them. The remaining routes come from usualRoutes, which is given the form
 * fields and the shape of the answers.
 */
import { ProcessId } from '../../../app/core/constants';
import { ServiceEnum } from '../../../app/services/ServiceEnum';
import { ok, type Service } from '../../answers';
import type { Stored } from '../../expect';
import { usualRoutes } from '../../requestRoutes';
import { defineRequests } from '../../workflow';

/**
 * Id and pay code both come from the position: the fourth entry gets id 4 and C4. Moving an entry
 * changes which category the ids in the samples mean.
 */
const categories = (
  [
    ['Books and periodicals', '10'],
    ['Vehicle upkeep', '12'],
    ['Professional update', '10'],
    ['Washing and uniform', '5'],
    ['Domestic help', '12.5'],
    ['Club membership', '3'],
  ] as const
).map(([cafeteria_allowance_name, percentage_rate], index) => ({
  id: index + 1,
  cafeteria_allowance_name,
  percentage_rate,
  pay_code: `C${index + 1}`,
}));

const body = {
  types_of_allowances: [
    { allowance_type_id: 'number', applicable_percent: 'number', allowance_type_name: 'text' },
  ],
  is_declared: [1],
  user_id: 'number',
  exceeded_allowance: 'number?',
  totalPercent: 'digits',
} as const;

/**
 * The result follows the order of the categories, not that of the arguments, and an id without a
 * category is left out silently.
 */
const taken = (...ids: number[]) =>
  categories
    .filter(({ id }) => ids.includes(id))
    .map((category) => ({
      allowance_type_id: category.id,
      applicable_percent: category.percentage_rate,
      allowance_type_name: category.cafeteria_allowance_name,
    }));

/**
 * The totals are written by hand and have to match the chosen rates: 10 + 12 + 10 is 32, and 10 +
 * 5 is 15.
 */
const requests = defineRequests<Stored<typeof body>>({
  process: ProcessId.cafeteria,
  name: 'Cafeteria Allowance',
  prefix: 'CA',
  samples: [
    { types_of_allowances: taken(1, 2, 3), is_declared: 1, totalPercent: '32' },
    { types_of_allowances: taken(1, 4), is_declared: 1, totalPercent: '15' },
  ],
});

export const service: Service = {
  routes: {
    [`GET ${ServiceEnum.AllowanceCategory}`]: () => ok(categories),
    [`GET ${ServiceEnum.CafeteriaAllowancePercentage}`]: () =>
      ok({ cafeteria_percent: 32, max_limit_for_cafeteria_allowance: '35' }),
    ...usualRoutes(requests, {
      path: ServiceEnum.CafeteriaDetail,
      body,
      // The chosen allowances are numbered from 1 within the request. A stored request without
      // them gives an empty list.
      record: ({ data: { types_of_allowances = [], totalPercent } }) => [
        {
          requestDetail: types_of_allowances.map((type, index) => ({ id: index + 1, ...type })),
          applicable_percentage: totalPercent,
        },
      ],
      list: {
        names: { uniqueId: 'emp_cafe_allow_uniq_id', employee_id: 'emp_number' },
        answer: (List) => ({ List }),
      },
    }),
  },
};
