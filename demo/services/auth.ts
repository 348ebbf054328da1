/*
 * Signs employees in by password or MPIN and tells the app who they are and what they may open.
 * The MPINs lie in one map by employee ID, which the sign-in, the OTP check, the change and the
 * check for an existing MPIN share. A new MPIN takes two calls: the first only reports an OTP as
 * sent, the second brings the OTP together with the MPIN and stores it. Routes under `open` work
 * from the ID in the body, the others from the signed-in employee.
 */
import { ProcessId } from '../../app/core/constants';
import { ServiceEnum } from '../../app/services/ServiceEnum';
import { ok, refuse, type Service } from '../answers';
import { expect } from '../expect';
import {
  addressesOf,
  type Employee,
  emailOf,
  entry,
  findEmployee,
  MPIN,
  OTP,
  officeTypes,
  PASSWORD,
  papersOf,
  people,
  signIns,
} from '../people';
import { newToken } from '../sessions';
import { updateOffer } from '../simulate';
import { kept } from '../state';
import { allRequests } from '../workflow';

/**
 * One sign-in starts without an MPIN, so that the app's way of creating one can be tried; the
 * others start with the same MPIN. Values are stored as text on each later change.
 */
const mpins = kept(
  () => new Map(people.now.filter(({ id }) => id !== signIns.noMpin.id).map(({ id }) => [id, MPIN])),
);

/** The processes whose tiles the dashboard shows. */
const grantedProcesses = [...new Set(Object.values(ProcessId))];

/** Managers decide, and so does anyone to whom they have handed a request. */
const decidesOnRequests = (employee: Employee) =>
  people.now.some(({ manager }) => manager === employee.id) ||
  allRequests().some((requests) => requests.forManager(employee).length > 0);

function known(employeeId: string): Employee {
  // For steps that name an employee before there is a session; it either returns one or ends the
  // call with 401.
  return findEmployee(employeeId) ?? refuse(401, 'Employee ID is not registered');
}

/**
 * Both ways of signing in end here, so their answers have the same form and each success asks for
 * a new token.
 */
const session = (employee: Employee) =>
  ok({ access_token: newToken(employee), employee_name: employee.name, employee_id: employee.id });

/**
 * Stores nothing: the OTP is a constant that VerifyOtp compares with.
 */
const otpSent = ({ mobile }: Employee) => ok({ mobile_no: mobile }, 'OTP sent');

/**
 * Flattens the employee's nested office, division, section and designation into the one level of
 * fields the answer has. City and district both come from the office. The permanent state is set
 * after the spread of the addresses, so it wins over a field of that name in them.
 */
const userDetails = (person: Employee) => ({
  employee_name: person.name,
  employee_id: person.id,
  employee_master_id: person.master,
  employee_status_id: person.status,
  designation_id: person.designation.id,
  designation_name: person.designation.name,
  email_id: emailOf(person),
  office_id: person.office.id,
  office_name: person.office.name,
  office_type_id: person.office.type,
  office_type_name: entry(officeTypes, person.office.type).name,
  division_id: person.division.id,
  division_name: person.division.name,
  section_id: person.section.id,
  section_name: person.section.name,
  cadre_id: person.designation.cadre,
  category_id: 1,
  category_title: 'General',
  basic: person.basic,
  cpf_number: papersOf(person).cpf_number,
  pres_city_name: person.office.city,
  pres_district_name: person.office.city,
  pres_state_name: person.office.state,
  present_pin_id: '110001',
  region_id: person.office.id,
  region_name: person.office.state,
  zone_id: person.office.zone,
  dob: person.dob,
  retirement_date: person.retires,
  date_of_joining: person.joined,
  ...addressesOf(person),
  perm_state_id: person.homeState.id,
  profile_image: person.photo,
});

export const service: Service = {
  open: {
    [`POST ${ServiceEnum.Login}`]: ({ body }) => {
      const { username, password } = expect(body, { username: 'text', password: 'text', is_mobile: [1] });
      const employee = findEmployee(username);
      // An unknown ID and a wrong password get the same message, which is why `known` is not used
      // here.
      if (!employee || password !== PASSWORD) refuse(401, 'Invalid Employee ID or password');
      return session(employee);
    },
    [`POST ${ServiceEnum.MpinLogin}`]: ({ body }) => {
      const { mpin, employeeId } = expect(body, { mpin: 'text', employeeId: 'text', is_mobile: [1] });
      const employee = known(employeeId);
      // The map holds text, so an MPIN sent as a number is converted first. An employee without an
      // MPIN yields undefined, which equals no text, and is refused.
      if (mpins.now.get(employee.id) !== String(mpin)) refuse(401, 'Invalid MPIN');
      return session(employee);
    },
    // a resend brings the whole form of whichever screen asked for the first one
    [`POST ${ServiceEnum.CreateMpin}`]: ({ body }) => {
      // The form is checked in full, but only the ID is used; an MPIN in it is not stored until
      // VerifyOtp.
      const form = expect(body, {
        employeeId: 'text',
        dob: 'DD/MM/YYYY?',
        otp: 'text',
        confirm_otp: 'text?',
        mpin: 'text?',
        mpin_confirm: 'text?',
        mobile_no: 'text?',
      });
      return otpSent(known(form.employeeId));
    },
    [`POST ${ServiceEnum.MpinReset}`]: ({ body }) =>
      otpSent(known(expect(body, { employeeId: 'text' }).employeeId)),
    [`POST ${ServiceEnum.VerifyOtp}`]: ({ body }) => {
      const { employeeId, otp, mpin } = expect(body, { employeeId: 'text', otp: 'text', mpin: 'text' });
      const employee = known(employeeId);
      if (String(otp) !== OTP) refuse(401, 'Invalid OTP');
      // Creates a first MPIN or replaces an old one, as both flows end here.
      mpins.now.set(employee.id, String(mpin));
      return ok({}, 'OTP verified successfully');
    },
    [`GET ${ServiceEnum.CheckUpdate}`]: () => ok({ update: updateOffer.now }),
  },
  routes: {
    [`POST ${ServiceEnum.ChangeMpin}`]: ({ body, employee }) => {
      const form = expect(body, {
        currentmpin: 'text',
        newmpin: 'text',
        newmpin1: 'text',
        employeeId: 'text',
      });
      if (String(form.employeeId) !== employee.id) refuse(403, 'Only your own MPIN can be changed');
      // Each check throws, so the old MPIN stays valid unless all of them pass: own ID, current
      // MPIN, then matching new ones.
      if (mpins.now.get(employee.id) !== String(form.currentmpin)) refuse(400, 'Current MPIN is not correct');
      if (form.newmpin !== form.newmpin1) refuse(400, 'New MPIN and its confirmation differ');
      mpins.now.set(employee.id, String(form.newmpin));
      return ok({}, 'MPIN changed successfully');
    },
    // Answers 0 for the sign-in without an MPIN until VerifyOtp has stored one.
    [`GET ${ServiceEnum.CheckMpin}`]: ({ employee }) => ok(mpins.now.has(employee.id) ? 1 : 0),
    [`GET ${ServiceEnum.UserDetails}`]: ({ employee }) => ok(userDetails(employee)),
    // Worked out on each call, so the right can appear when a request is handed over and go again
    // later.
    [`GET ${ServiceEnum.GetUserRights}`]: ({ employee }) =>
      ok({ allowMss: decidesOnRequests(employee) ? 1 : 0 }),
    [`GET ${ServiceEnum.essMenu}`]: () => ok(grantedProcesses.map((id) => ({ process_id: Number(id) }))),
    // Same processes as the menu above, but the key is `processId` here and `process_id` there.
    [`GET ${ServiceEnum.mssMenu}`]: () => ok(grantedProcesses.map((id) => ({ processId: Number(id) }))),
  },
};
