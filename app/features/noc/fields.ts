import { Images } from '../../assets/Images';
import type { FieldOf, PickerOption } from '../../components/common/forms/fields';
import { isYes } from '../../core/answers';
import { dashDate, dateFormat } from '../../core/dates';
import { toOption } from '../../workflow/options';
import type { ProtoTypeModel } from '../../workflow/ProtoTypeModel';
import { anyDay, choice, infoBlock } from '../../workflow/requests/formFields';

/* Fields that the certificates share. */

const joined = (...lines: (string | undefined)[]) => lines.filter(Boolean).join(', ');

export const presentAddress = (employee: ProtoTypeModel) =>
  joined(employee.present_address1, employee.present_address2, employee.present_address3);

export const permanentAddress = (employee: ProtoTypeModel) =>
  joined(employee.permanent_address1, employee.permanent_address2, employee.permanent_address3);

/** The signed-in employee, whose passport is told where it matters. */
export const employeeBlock = (employee: ProtoTypeModel, passportNumber = '') =>
  infoBlock(
    ['Requested Date', Images.Leave, dateFormat(employee.presentDay)],
    ['Employee Number', Images.user, employee.empId],
    ['Employee Name', Images.user, employee.empName],
    ['Father/Husband Name', Images.designation, employee.fatherName],
    ['Designation', Images.designation, employee.designation],
    ['Division', Images.division, employee.divisionName],
    ['Date of Birth (DOB)', Images.Leave, dashDate(employee.dob)],
    ['Date of Joining (DOJ) QEB', Images.Leave, dashDate(employee.dateOfJoining)],
    ['Present Address', Images.designation, presentAddress(employee)],
    ['Permanent Address', Images.designation, permanentAddress(employee)],
    ['Category', Images.PayScale, employee.categoryTitle],
    ['Office', Images.office, employee.office],
    ['Office type', Images.office, employee.officeTypeName],
    ['Passport No', Images.division, passportNumber],
  );

const declaration = (name: string): FieldOf<'checkbox'> => ({ id: 'declaration', type: 'checkbox', name });

/** What employees declare before they travel. */
export const travelDeclaration = declaration(
  'In this connection, I may also assure you that I would leave the country only with the prior approval of the competent authority in the quorbel, However, in case I proceed without the prior approval of the Management,the Management may treat that I have volunterily abandoned my duties from the quorbel and it will be free to strike off my name from the rolls of the Quorbel.I would have no claim or right on the service of this quorbel thereafter.',
);

/** What they declare when they ask for a passport. */
export const passportDeclaration = declaration(
  'In this connection, I may also assure you that I would leave the country only with the prior approval of the competent authority in the quorbel, However, in case I proceed without the prior approval of the Management, the Management may treat that I have volunterily abandoned my duties from the quorbel and it will be free to strike off my name from the rolls of the Quorbel. I would have no claim or right on the service of this quorbel thereafter.\nThere is no vigilance and Police case going on against me',
);

/* Fields of a row, whose ids are the keys by which the services know its values. */

export const country = (id: string, name: string, data: PickerOption[]): FieldOf<'picker'> => ({
  ...choice(id, name),
  data,
});

export const yesNo = (id: string, name: string): FieldOf<'picker'> => ({
  ...choice(id, name),
  data: [toOption('Yes', '1'), toOption('No', '0')],
});

/** How a stored answer reads. */
export const yesOrNo = (answer: unknown) => (isYes(answer) ? 'Yes' : 'No');

/** A day that a row may do without. */
export const rowDay = (id: string, name: string): FieldOf<'dateInput'> => ({
  ...anyDay(id, name),
  dateFormet: 'DD/MM/YYYY',
  require: false,
});
