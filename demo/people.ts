/*
 * Turns compact rows of staff into full employee records and finds them again for the services.
 * The reference tables come first; `employee` then resolves the ids of a row through `entry` and
 * derives the rest from its position. Papers, addresses, e-mail and the flat form of `described`
 * are computed from a record on request, not stored in it. The position of a row also decides the
 * sign-in number, so `signIns` and the manager column depend on the order of `staff`.
 */
import { day, kept } from './state';

export interface Office {
  id: number;
  name: string;
  /**
   * An id of `officeTypes`; `described` throws for an office whose type is not there.
   */
  type: number;
  city: string;
  state: string;
  cityClass: 'X' | 'Y' | 'Z';
  zone: string;
}

export interface Named {
  id: number;
  name: string;
}

/**
 * Basic pay starts at `from`, and `employee` adds at most 12000, which stays below `to` in all
 * seven grades.
 */
export interface Grade extends Named {
  from: number;
  to: number;
}

/**
 * Both numbers are ids. The grade is resolved when an employee is built; the cadre stays a number.
 */
export interface Designation extends Named {
  grade: number;
  cadre: number;
}

/** What the organisation stores of an employee; the services derive their answers from it. */
export interface Employee {
  /** The number the employee signs in with. */
  id: string;
  /** The key by which the services refer to the employee. */
  master: number;
  name: string;
  gender: 'M' | 'F';
  /**
   * The row of `designations` itself, shared by all who hold the post, so a change made through
   * one employee shows in the others. Grade, office, division, section and home state are shared
   * likewise.
   */
  designation: Designation;
  grade: Grade;
  office: Office;
  division: Named;
  section: Named;
  /** Sign-in number of the manager; empty for the head of the organisation. */
  manager: string;
  basic: number;
  dob: string;
  joined: string;
  retires: string;
  status: number;
  mobile: string;
  /** The state of the permanent address. */
  homeState: State;
  photo: string;
}

export const officeTypes: Named[] = [
  { id: 1, name: 'Head Office' },
  { id: 2, name: 'Regional Office' },
  { id: 3, name: 'Zonal Office' },
];

/**
 * The fourth column of `staff` names these ids; without one that is in use, `entry` throws while
 * the employees are built.
 */
export const offices: Office[] = [
  {
    id: 11,
    name: 'Head Office, New Delhi',
    type: 1,
    city: 'New Delhi',
    state: 'Delhi',
    cityClass: 'X',
    zone: '1',
  },
  {
    id: 12,
    name: 'Regional Office, Mumbai',
    type: 2,
    city: 'Mumbai',
    state: 'Maharashtra',
    cityClass: 'X',
    zone: '2',
  },
  {
    id: 13,
    name: 'Regional Office, Chennai',
    type: 2,
    city: 'Chennai',
    state: 'Tamil Nadu',
    cityClass: 'X',
    zone: '3',
  },
  {
    id: 14,
    name: 'Zonal Office, Lucknow',
    type: 3,
    city: 'Lucknow',
    state: 'Uttar Pradesh',
    cityClass: 'Y',
    zone: '5',
  },
];

/**
 * The order of `cities` matters: the position gives a city its id, and the first one goes into the
 * permanent address.
 */
export interface State extends Named {
  cities: string[];
}

/**
 * `employee` picks home states 7, 2, 8, 9 and 29, so these have to remain. Kolkata, the first city
 * of state 19, gets the id 1901 below.
 */
export const states: State[] = [
  { id: 2, name: 'Himachal Pradesh', cities: ['Shimla', 'Dharamshala', 'Mandi'] },
  { id: 3, name: 'Punjab', cities: ['Amritsar', 'Ludhiana', 'Patiala'] },
  { id: 5, name: 'Uttarakhand', cities: ['Dehradun', 'Haridwar', 'Nainital'] },
  { id: 7, name: 'Delhi', cities: ['New Delhi'] },
  { id: 8, name: 'Rajasthan', cities: ['Jaipur', 'Jodhpur', 'Udaipur'] },
  { id: 9, name: 'Uttar Pradesh', cities: ['Lucknow', 'Kanpur', 'Varanasi'] },
  { id: 18, name: 'Assam', cities: ['Guwahati', 'Jorhat'] },
  { id: 19, name: 'West Bengal', cities: ['Kolkata', 'Darjeeling'] },
  { id: 27, name: 'Maharashtra', cities: ['Mumbai', 'Nagpur', 'Pune'] },
  { id: 29, name: 'Karnataka', cities: ['Bengaluru', 'Mysuru'] },
  { id: 32, name: 'Kerala', cities: ['Kochi', 'Kozhikode'] },
  { id: 33, name: 'Tamil Nadu', cities: ['Chennai', 'Coimbatore', 'Madurai'] },
];

/** The first digits of a city's id are its state's. */
export const cities = states.flatMap((state) =>
  state.cities.map((city_name, index) => ({ id: state.id * 100 + index + 1, state_id: state.id, city_name })),
);

/**
 * Ids follow the position, from 1 for India to 8 for the United Kingdom, so a country put in
 * between renumbers those after it.
 */
export const countries: Named[] = [
  'India',
  'Bhutan',
  'France',
  'Germany',
  'Japan',
  'Nepal',
  'Singapore',
  'United Kingdom',
].map((name, index) => ({ id: index + 1, name }));

/**
 * A row of `staff` names division and section separately, and nothing derives one from the other,
 * so the two must be kept in step by hand.
 */
export const divisions: Named[] = [
  { id: 21, name: 'Human Resources' },
  { id: 22, name: 'Finance and Accounts' },
  { id: 23, name: 'Projects' },
  { id: 24, name: 'Information Technology' },
];

/** Two sections in each division; the first digits of the id are the division's. */
export const sections: Named[] = [
  { id: 211, name: 'Personnel' },
  { id: 212, name: 'Welfare' },
  { id: 221, name: 'Payroll' },
  { id: 222, name: 'Audit' },
  { id: 231, name: 'Planning' },
  { id: 232, name: 'Execution' },
  { id: 241, name: 'Applications' },
  { id: 242, name: 'Infrastructure' },
];

export const cadres: Named[] = [
  { id: 1, name: 'Officer' },
  { id: 2, name: 'Staff' },
];

const grades: Grade[] = [
  { id: 1, name: 'E9', from: 150000, to: 300000 },
  { id: 2, name: 'E7', from: 120000, to: 280000 },
  { id: 3, name: 'E5', from: 80000, to: 220000 },
  { id: 4, name: 'E3', from: 60000, to: 180000 },
  { id: 5, name: 'E1', from: 40000, to: 140000 },
  { id: 6, name: 'S4', from: 28000, to: 110000 },
  { id: 7, name: 'S1', from: 21000, to: 90000 },
];

/**
 * `employee` also reckons the year of birth from the distance of the id to 37: each step towards
 * 31 makes a person four years older.
 */
export const designations: Designation[] = [
  { id: 31, name: 'Executive Director', grade: 1, cadre: 1 },
  { id: 32, name: 'General Manager', grade: 2, cadre: 1 },
  { id: 33, name: 'Deputy General Manager', grade: 3, cadre: 1 },
  { id: 34, name: 'Assistant General Manager', grade: 4, cadre: 1 },
  { id: 35, name: 'Manager', grade: 5, cadre: 1 },
  { id: 36, name: 'Senior Assistant', grade: 6, cadre: 2 },
  { id: 37, name: 'Assistant', grade: 7, cadre: 2 },
];

/**
 * The tests in server.test.ts write this and the one-time password out, so a change here must be
 * made there too.
 */
export const PASSWORD = 'secret1';
export const MPIN = '123456';
export const OTP = '654321';

/** The employees to sign in with, all with the password above and, but for one, the MPIN. */
export const signIns = {
  employee: { id: '100101', who: 'ordinary employee' },
  manager: { id: '100102', who: 'her manager, who reviews first' },
  reviewer: { id: '100103', who: 'second reviewer' },
  approver: { id: '100104', who: 'head of the section, who approves' },
  noMpin: { id: '100105', who: 'has no MPIN yet' },
  newcomer: { id: '100106', who: 'must update the profile first' },
  retired: { id: '100107', who: 'out of service' },
  expired: { id: '100108', who: 'whose token has always expired' },
} as const;

// name, gender, designation, office, division, section, manager
type Line = [string, 'M' | 'F', number, number, number, number, string];

/**
 * The first row becomes 100101 and the last of the 40 becomes 100140. Add people at the end: a row
 * put in between shifts everyone after it to another number, and the manager column and `signIns`
 * then point at the wrong people.
 */
const staff: Line[] = [
  ['ASHA VERMA', 'F', 35, 11, 21, 211, '100102'],
  ['RAJESH KUMAR', 'M', 34, 11, 21, 211, '100103'],
  ['SUNITA IYER', 'F', 33, 11, 21, 211, '100104'],
  ['VIKRAM MALHOTRA', 'M', 32, 11, 21, 211, '100109'],
  ['NEHA JOSHI', 'F', 35, 11, 21, 211, '100102'],
  ['ARJUN NAIR', 'M', 37, 11, 21, 211, '100102'],
  ['HARISH CHANDRA GUPTA', 'M', 34, 11, 21, 212, '100103'],
  ['POOJA BHATT', 'F', 36, 11, 21, 211, '100102'],
  ['MEERA KRISHNAN', 'F', 31, 11, 21, 211, ''],
  ['IMRAN QURESHI', 'M', 35, 11, 21, 212, '100102'],
  ['KAVITA DESHMUKH', 'F', 36, 11, 21, 212, '100102'],
  ['SANDEEP YADAV', 'M', 37, 11, 21, 212, '100102'],
  ['ANJALI MENON', 'F', 32, 11, 22, 221, '100109'],
  ['DEEPAK AGARWAL', 'M', 33, 11, 22, 221, '100113'],
  ['FARHAN SIDDIQUI', 'M', 34, 11, 22, 221, '100114'],
  ['GEETA RAWAT', 'F', 35, 11, 22, 221, '100115'],
  ['HEMANT SHARMA', 'M', 36, 11, 22, 222, '100115'],
  ['ISHITA BANERJEE', 'F', 37, 11, 22, 222, '100115'],
  ['JASPREET SINGH', 'M', 32, 11, 23, 231, '100109'],
  ['KIRAN PATIL', 'F', 33, 12, 23, 231, '100119'],
  ['LAKSHMI NARAYANAN', 'F', 34, 13, 23, 231, '100120'],
  ['MANOJ TIWARI', 'M', 34, 14, 23, 232, '100120'],
  ['NANDINI RAO', 'F', 35, 13, 23, 232, '100121'],
  ['OM PRAKASH MISHRA', 'M', 36, 14, 23, 232, '100122'],
  ['PRIYA SHETTY', 'F', 35, 12, 23, 232, '100120'],
  ['RAHUL KULKARNI', 'M', 35, 12, 23, 231, '100120'],
  ['RITU SAXENA', 'F', 37, 14, 23, 231, '100122'],
  ['SALIM SHAIKH', 'M', 36, 12, 23, 232, '100120'],
  ['SHALINI PILLAI', 'F', 32, 11, 24, 241, '100109'],
  ['SURESH BABU', 'M', 33, 13, 24, 241, '100129'],
  ['TANVI GOKHALE', 'F', 34, 12, 24, 241, '100129'],
  ['UMESH CHOUDHARY', 'M', 35, 11, 24, 241, '100129'],
  ['VARUN KAPOOR', 'M', 35, 12, 24, 242, '100131'],
  ['VIDYA SUBRAMANIAM', 'F', 36, 13, 24, 242, '100130'],
  ['WASIM ANSARI', 'M', 36, 14, 24, 242, '100130'],
  ['YAMINI REDDY', 'F', 37, 13, 24, 241, '100130'],
  ['ZOYA KHAN', 'F', 35, 11, 24, 242, '100129'],
  ['ASHOK MEHTA', 'M', 36, 12, 22, 222, '100114'],
  ['ASHA RANI', 'F', 37, 14, 22, 221, '100114'],
  ['BHASKAR DAS', 'M', 35, 14, 22, 222, '100114'],
];

/** The entry with this id of a table that is known to hold it. */
export function entry<T extends { id: number }>(table: readonly T[], id: number): T {
  const found = table.find((row) => row.id === id);
  // Stops with the missing id at once, instead of letting `undefined` into a record to fail far
  // from the cause.
  if (!found) throw new Error(`No entry ${id}`);
  return found;
}

const twoDigits = (value: number) => String(value).padStart(2, '0');

/**
 * Builds a record from a row and its index, without chance, so that apart from the retired one's
 * last day the same row gives the same person at each start.
 */
function employee([name, gender, post, office, division, section, manager]: Line, index: number): Employee {
  const id = String(100101 + index);
  const designation = entry(designations, post);
  const grade = entry(grades, designation.grade);
  const retired = id === signIns.retired.id;
  // The index spreads people of one post over four years. Post 35 at index 0 gives 1999 - 8 - 0 =
  // 1991; post 31 at index 8 gives 1999 - 24 - 0 = 1975.
  const born = retired ? 1960 : 1999 - (37 - post) * 4 - (index % 4);
  // Days stop at 27, which every month has. Month and day repeat together only after 108 rows, so
  // no two of the 40 share a birthday: index 0 gives 01-01, index 12 gives 01-13.
  const birthday = `${twoDigits((index % 12) + 1)}-${twoDigits((index % 27) + 1)}`;
  // Index 0 is born on 1991-01-01, joins at 24 on 2015-01-01 and retires at 60 on 2051-01-28, a
  // day that even February has. Basic pay climbs by 1500 a row and starts again after nine: index
  // 8 gets 12000 above the grade's start, index 9 gets nothing.
  return {
    id,
    master: 5001 + index,
    name,
    gender,
    designation,
    grade,
    office: entry(offices, office),
    division: entry(divisions, division),
    section: entry(sections, section),
    manager,
    basic: grade.from + (index % 9) * 1500,
    dob: `${born}-${birthday}`,
    joined: `${born + 24}-${birthday}`,
    retires: retired ? day(-400) : `${born + 60}-${birthday.slice(0, 2)}-28`,
    status: retired ? 17 : 1,
    mobile: `98${String(10412233 + index * 7919)}`,
    homeState: entry(states, [7, 2, 8, 9, 29][index % 5] ?? 7),
    photo: id === signIns.newcomer.id ? '' : `photos/${id}.png`,
  };
}

/** The dearness allowance, the same for everybody. */
export const DEARNESS_ALLOWANCE = 14600;

export const passportTypes = ['New Passport', 'Renewal'];

/** The numbers under which others know an employee. */
export const papersOf = ({ master }: Employee) => ({
  cpf_number: `CPF${master}`,
  pan_no: `ABCPK${master}F`,
  aadhar_no: `4821 7730 ${master}`,
  uan: `10094418${master}`,
  passport_number: master % 2 ? `M${master}482` : '',
});

/** Where an employee lives, and where the family does. */
export const addressesOf = ({ master, office, homeState }: Employee) => ({
  present_addr_line1: `${master % 90} Lake View Apartments`,
  present_addr_line2: 'Station Road',
  present_addr_line3: office.city,
  perm_addr_line1: `${master % 70} Gandhi Marg`,
  perm_addr_line2: 'Civil Lines',
  perm_addr_line3: homeState.cities[0],
});

/**
 * Master 5001 in the New Delhi office gives `51 Lake View Apartments, Station Road, New Delhi`,
 * since 5001 % 90 is 51.
 */
export function presentAddressOf(employee: Employee): string {
  const { present_addr_line1, present_addr_line2, present_addr_line3 } = addressesOf(employee);
  return [present_addr_line1, present_addr_line2, present_addr_line3].join(', ');
}

export const fatherOf = ({ name }: Employee) => `RAM ${name.split(' ').at(-1)}`;

/**
 * `map` passes the index as the second argument, and that is what numbers the person.
 */
export const people = kept(() => staff.map(employee));

/**
 * Compares as text, so a number finds the same person as its digits. An unknown id, `undefined`
 * included, gives `undefined`.
 */
export const findEmployee = (id: unknown) => people.now.find((person) => person.id === String(id));
export const findByMaster = (master: unknown) =>
  people.now.find((person) => String(person.master) === String(master));

/**
 * Each space becomes a dot, so a name of three words has two. People of the same name would share
 * an address.
 */
export const emailOf = ({ name }: Employee) => `${name.toLowerCase().replaceAll(' ', '.')}@tavu.example`;

/** An employee as most records describe the one who applied. */
export const described = (employee: Employee) => ({
  employee_id: employee.id,
  employee_name: employee.name,
  designation_id: employee.designation.id,
  designation_name: employee.designation.name,
  division_id: employee.division.id,
  division_name: employee.division.name,
  section_id: employee.section.id,
  section_name: employee.section.name,
  office_id: employee.office.id,
  office_name: employee.office.name,
  office_type_name: entry(officeTypes, employee.office.type).name,
  category_name: 'General',
  email_id: emailOf(employee),
});
