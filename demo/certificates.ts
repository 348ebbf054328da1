import type { Fields } from './answers';
import { isoDate } from './dates';
import {
  addressesOf,
  countries,
  described,
  type Employee,
  entry,
  fatherOf,
  papersOf,
  presentAddressOf,
} from './people';

/* What the services for no-objection certificates share. */

export const document = {
  document_server_name: 'text?',
  document_name: 'text?',
  document_path: 'text?',
} as const;

export const image = { image_server_name: 'text?', image_name: 'text?', image_path: 'text?' } as const;

export const sampleDocument = {
  document_server_name: 'demo',
  document_name: 'passport.pdf',
  document_path: 'samples/passport.pdf',
};

export const sampleImage = {
  image_server_name: 'demo',
  image_name: 'photo.pdf',
  image_path: 'samples/photo.pdf',
};

/** What a journey and a visa both say. */
export const travel = {
  id: 'digits',
  from_country_id: 'digits',
  to_country_id: 'digits',
  visa_on_arrival: ['0', '1'],
} as const;

/** The one who asks for a certificate, in the words of these services. */
export function applicant(employee: Employee) {
  const record = described(employee);
  const address = addressesOf(employee);
  return {
    ...record,
    designation: record.designation_name,
    division: record.division_name,
    category_title: record.category_name,
    father_name: fatherOf(employee),
    dob: employee.dob,
    doj: employee.joined,
    present_address: presentAddressOf(employee),
    permanent_address: [address.perm_addr_line1, address.perm_addr_line2, address.perm_addr_line3].join(', '),
    passport_no: papersOf(employee).passport_number,
  };
}

/** A stored journey or visa: with the names of its countries, and its days in the form of the database. */
export function storedTravel<Row extends Fields>(row: Row, days: readonly (keyof Row)[]) {
  return {
    ...row,
    ...Object.fromEntries(days.map((day) => [day, row[day] ? isoDate(String(row[day])) : null])),
    from_country: entry(countries, Number(row.from_country_id)).name,
    to_country: entry(countries, Number(row.to_country_id)).name,
  };
}

/** The manager's list of these services. */
export const certificateList = {
  filter: { from_date: 'DD/MM/YYYY?', to_date: 'DD/MM/YYYY?', status_id: 'number?', request_id: 'text?' },
  names: {
    employee_id: 'employee_number',
    designation_name: 'designation',
    division_name: 'division',
    process_status_name: 'status',
  },
  answer: (data: Fields[], totalCount: number) => ({ data, totalCount }),
} as const;
