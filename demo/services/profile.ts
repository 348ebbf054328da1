/*
 * Shows the profile of an employee and lets employees update their own. Both updates pass through
 * own and then write into the employee object itself, so whatever reads that object later sees the
 * new manager, mobile number or photo. profilesToUpdate holds the ids of employees whose update is
 * still due: the status route reads it, and a successful profile update removes the id.
 */
import { ServiceEnum } from '../../app/services/ServiceEnum';
import { ok, Refusal, refuse, type Service } from '../answers';
import { expect } from '../expect';
import { familyOf } from '../family';
import { type Employee, findByMaster, papersOf, signIns } from '../people';
import { kept } from '../state';

/** Employees who still have to update their profile after the first sign-in. */
const profilesToUpdate = kept(() => new Set<string>([signIns.newcomer.id]));

/**
 * Returns the employee, so that a caller can check and use the result in one expression. The
 * comparison is between texts, and a missing master matches nobody.
 */
function own(master: string | undefined, employee: Employee): Employee {
  if (String(employee.master) !== master) refuse(403, 'This is not your profile');
  return employee;
}

/** Ends the update with the rule that one of its fields breaks, as this service words it. */
function refuseProfile(field: string, text: string): never {
  throw new Refusal({ status: 422, message: text, data: { validation_errors: { [field]: text } } });
}

function profile(person: Employee) {
  // Two fields are picked by name, so whatever else papersOf returns stays out of the profile.
  const { pan_no, passport_number } = papersOf(person);
  return {
    personal_info: {
      dob: person.dob,
      birth_city: person.homeState.cities[0],
      pan_no,
      passport_number,
    },
    work_info: { date_of_joining: person.joined },
    qualification: [
      { id: 1, qualification_type: 'Graduation', university_name: 'University of Delhi', gpa: '78' },
      { id: 2, qualification_type: 'Senior Secondary', university_name: 'CBSE', gpa: '84' },
    ],
    bank: { bank_name: 'Bharat Gramin Bank', account_number: `32018844${person.master}` },
    dependent: familyOf(person).filter(({ relationship_name }) => relationship_name !== 'Self'),
  };
}

export const service: Service = {
  routes: {
    [`GET ${ServiceEnum.GetMyProfile}`]: ({ query }) =>
      ok(profile(findByMaster(query.id) ?? refuse(404, 'No such employee'))),
    // The class id is the position in XYZ counted from 1, so Y gives 2. The lease amount is a
    // quarter of the start of the grade: 40000 gives 10000.
    [`GET ${ServiceEnum.HouseEmpDetails}`]: ({ employee: { grade, office } }) =>
      ok({
        data: [
          {
            pay_grade_id: grade.id,
            grade_name: grade.name,
            basic_start: grade.from,
            // the highest grades have no end
            basic_end: grade.id > 2 ? grade.to : null,
            city_class_id: 'XYZ'.indexOf(office.cityClass) + 1,
            city_class_name: office.cityClass,
            lease_amount: Math.round(grade.from / 4),
          },
        ],
      }),

    // 0 means that the update is still due, 1 that nothing is left to do.
    [`GET ${ServiceEnum.EmployeeRmStatus}`]: ({ employee }) =>
      ok({ status: profilesToUpdate.now.has(employee.id) ? 0 : 1 }),
    [`PUT ${ServiceEnum.profileUpdate}/:master`]: ({ employee, params, body }) => {
      const form = expect(body, {
        employee_master_id: 'number',
        employee_id: 'number',
        reporting_manager_id: 'number',
        phone_number: 'text',
        email_id_per: 'text',
        division_val: 'number',
        division_name: 'text',
        section_val: 'number',
        section_name: 'text',
        cadre_id: 'number',
      });
      const person = own(params.master, employee);
      const manager = findByMaster(form.reporting_manager_id);
      // An unknown manager and the employee's own number are refused alike. Because refuseProfile
      // returns never, the compiler knows that manager is set from here on.
      if (!manager || manager === person)
        refuseProfile('reporting_manager_id', 'Please choose another reporting officer.');
      if (!/^\S+@\S+\.\S+$/.test(form.email_id_per))
        refuseProfile('email_id_per', 'Please enter a valid e-mail address.');
      // Exactly ten digits, so a country code, a blank or a dash leads to a refusal.
      if (!/^\d{10}$/.test(form.phone_number))
        refuseProfile('phone_number', 'The mobile number must have 10 digits.');
      // The writes come after all the checks, so a refused update changes nothing and stays due.
      // The form names the manager by master number, but the employee keeps the manager's id.
      person.manager = manager.id;
      person.mobile = form.phone_number;
      profilesToUpdate.now.delete(person.id);
      return ok({}, 'Profile updated successfully');
    },
    [`PUT ${ServiceEnum.employeePictureUpdate}/:master`]: ({ employee, params, query }) => {
      // The left side is evaluated first, so a foreign profile is refused before the query is even
      // checked.
      own(params.master, employee).photo = expect(query, { profile_image: 'text' }).profile_image;
      return ok({}, 'Picture updated successfully');
    },
  },
};
