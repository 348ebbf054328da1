/*
 * Answers for salary slips and advances, computed at each request from the employee and small
 * fixed tables. Slip requests go through monthOf first, which refuses a foreign slip or a month
 * outside the employment; then slipOf works out the figures, or the path of the PDF is put
 * together. Advances come from one table used for all employees: list derives an id for each row,
 * and detail finds the row again through those ids, so both depend on the order of the table.
 */
import dayjs from 'dayjs';
import { ServiceEnum } from '../../app/services/ServiceEnum';
import { ok, refuse, type Service } from '../answers';
import { expect } from '../expect';
import type { Employee } from '../people';
import { now } from '../state';

const types = ['Festival', 'Vehicle', 'Computer'].map((advance_name, index) => ({
  id: index + 1,
  advance_name,
}));
const statuses = ['Pending', 'Approved', 'Closed'].map((status_name, index) => ({
  id: index + 1,
  status_name,
}));

// type, status, amount asked, amount approved, instalments, months since the first one
const advances = [
  [1, 2, 10000, 10000, 10, 4],
  [2, 2, 125000, 100000.5, 40, 14],
  [3, 1, 50000, null, 0, 0],
  [1, 3, 8000, 8000, 10, 26],
] as const;

/**
 * An id is the master number followed by the row index: master 57 gets 570 to 573. That leaves one
 * digit for the index; an eleventh row would give 580, the first id of master 58.
 */
const list = (employee: Employee) =>
  advances.map(([type, status], index) => ({
    id: employee.master * 10 + index,
    employee_advance_uniq_id: `ADV-${employee.master}-${index + 1}`,
    advance_name: types[type - 1]?.advance_name,
    type,
    status,
  }));

function detail(employee: Employee, id: string | undefined) {
  // The ids are rebuilt for this employee, so an id from another employee's list is not found. The
  // index is then -1, advances has no such element, and the next line refuses with 404.
  const index = list(employee).findIndex((advance) => String(advance.id) === id);
  const [type, , asked, approved, instalments, age] = advances[index] ?? refuse(404, 'No such advance');
  const name = types[type - 1]?.advance_name ?? '';
  const kind = name.toLowerCase();
  // For an age of 14 in March 2026 the first instalment falls on 1 January 2025. With 40
  // instalments the last one comes 39 months later, on 1 April 2028, hence the minus 1 below.
  const first = now().subtract(age, 'month').startOf('month');
  // The keys contain the advance name in lower case, such as vehicle_approved_amount. No
  // instalments means null for the monthly rate and both dates, as in the pending computer
  // advance. The rate is rounded: 100000.5 over 40 months gives 2500.
  return {
    advance_name: name,
    [`advance_amount_${kind}`]: asked,
    [`${kind}_approved_amount`]: approved,
    [`${kind}_monthly_installment`]: instalments && approved ? Math.round(approved / instalments) : null,
    [`${kind}_no_of_installment`]: instalments,
    [`${kind}_start_date`]: instalments ? first.format('YYYY-MM-DD') : null,
    [`${kind}_end_date`]: instalments ? first.add(instalments - 1, 'month').format('YYYY-MM-DD') : null,
    employee_advance_dossier_path: `samples/${name} Advance.pdf`,
  };
}

/** The month asked for, of one's own slip. Slips go back to the start of the employment. */
function monthOf(employee: Employee, query: Record<string, string>) {
  const { employee_master_id, month, year } = expect(query, {
    employee_master_id: 'number',
    month: 'number',
    year: 'number',
  });
  if (Number(employee_master_id) !== employee.master) refuse(403, 'This is not your salary slip');
  const asked = dayjs(`${year}-${month}-1`);
  // The first day of the asked month is compared, so the current month is allowed. The joining
  // date is moved to the start of its month for the same reason: someone who joined on 17 May 2020
  // gets a slip for May, but not for April.
  if (asked.isAfter(now()) || asked.isBefore(dayjs(employee.joined).startOf('month')))
    refuse(404, `There is no salary slip for ${asked.format('MMMM YYYY')}`);
  return asked;
}

/**
 * The figures depend on the basic salary alone. A basic of 50000 gives allowances of 9200, 13500
 * and 3600, an income tax of 5000 and a cpf contribution of 6000. Allowances carry type 1 and
 * taxes type 2.
 */
function slipOf({ basic }: Employee) {
  const line = (pay_code_name: string, actual_amount: number, transaction_type_id: number) => ({
    pay_code_name,
    actual_amount,
    transaction_type_id,
  });
  return {
    emp: { basic_salary: basic },
    compensation: [
      line('Dearness Allowance', basic * 0.184, 1),
      line('House Rent Allowance', basic * 0.27, 1),
      line('Transport Allowance ', 3600, 1),
      line('Income Tax', Math.round(basic * 0.1), 2),
      line('Professional Tax', 200, 2),
    ],
    cpf: { qeb_cpf_contribution: Math.round(basic * 0.12), eps_contribution: 1250 },
  };
}

export const service: Service = {
  routes: {
    [`GET ${ServiceEnum.GetPaySlip}`]: ({ employee, query }) => {
      // Called for its refusals; the month it returns is not needed, since the figures are the
      // same for all months.
      monthOf(employee, query);
      return ok(slipOf(employee));
    },
    [`GET ${ServiceEnum.GetPaySlipPdf}`]: ({ employee, query }) => {
      const month = monthOf(employee, query);
      // the document of last month's slip is not ready
      if (month.isSame(now().subtract(1, 'month'), 'month')) refuse(500, 'The slip cannot be printed');
      return ok({ base_path: `samples/Salary Slip ${month.format('MMMM YYYY')}.pdf` });
    },

    [`GET ${ServiceEnum.GetAdvances}`]: ({ employee, query }) => {
      const { advance_name, status } = expect(query, {
        essmenu: ['true'],
        advance_name: 'number?',
        status: 'number?',
      });
      // A filter that is left out lets all rows pass, and two filters must both match.
      // advance_name holds the id of a type here, not its name.
      return ok({
        List: list(employee).filter(
          (advance) =>
            (!advance_name || advance.type === Number(advance_name)) &&
            (!status || advance.status === Number(status)),
        ),
      });
    },
    [`GET ${ServiceEnum.GetAdvances}/:id`]: ({ employee, params }) => ok(detail(employee, params.id)),
    [`GET ${ServiceEnum.AdvanceType}`]: () => ok(types),
    [`GET ${ServiceEnum.AdvanceStatus}`]: () => ok(statuses),
  },
};
