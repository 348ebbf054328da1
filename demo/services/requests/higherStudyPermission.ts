/*
 * Serves requests for permission to study, along with the lists of courses and universities that
 * the form refers to. A posted form goes through `checkPermission`, and `permissionRecord` later
 * turns the stored form into the shape shown, with names for ids and ISO dates. Approved
 * permissions feed two further uses: the earlier courses of an employee, and the claims for the
 * incentive, which import them from here. A course or university that is not in the lists is typed
 * in by hand, marked by a special id.
 */
import { ProcessId } from '../../../app/core/constants';
import { ServiceEnum } from '../../../app/services/ServiceEnum';
import { ok, refuseField, type Service } from '../../answers';
import { isoDate } from '../../dates';
import type { Stored } from '../../expect';
import { isApproved, type Job, statusName } from '../../jobs';
import { cadres, described, type Employee, entry } from '../../people';
import { usualRoutes } from '../../requestRoutes';
import { defineRequests, flaggedRow, ownRow } from '../../workflow';

/**
 * The three study flags are let through as 'any' here, and `checkPermission` is what insists on
 * booleans.
 */
const body = {
  request_date: 'DD/MM/YYYY',
  course_id: 'digits',
  other_text: 'text?',
  university_id: 'number',
  other_university_name: 'text?',
  from_date: 'DD/MM/YYYY',
  to_date: 'DD/MM/YYYY',
  is_higher_studies_incentive: ['0', '1'],
  detailsArra: [
    {
      'REQUESTED DATE': 'DD-MM-YYYY',
      'COURSE NAME': 'text',
      'UNIVERSITY/INSTITUTION': 'text',
      'COURSE STATUS': 'text',
    },
  ],
  remarks: 'text?',
  is_regular: 'any',
  is_distance: 'any',
  is_part_time: 'any',
  document_name: 'text?',
  document_path: 'text?',
  document_server_name: 'text?',
} as const;

type Permission = Stored<typeof body>;

const sample = { is_higher_studies_incentive: '1', is_part_time: false } as const;

const permissions = defineRequests<Permission>({
  process: ProcessId.higherStudyEr,
  name: 'Higher Study Request',
  prefix: 'HSP',
  samples: [
    {
      ...sample,
      request_date: '02/11/2026',
      course_id: '1',
      university_id: 1,
      from_date: '01/01/2025',
      to_date: '30/06/2026',
      is_regular: true,
      is_distance: false,
      remarks: 'Evening classes',
      document_name: 'admission.pdf',
      document_path: 'samples/admission.pdf',
      document_server_name: 'files',
    },
    {
      ...sample,
      request_date: '10/12/2026',
      course_id: '2',
      university_id: -1,
      other_university_name: 'School of Open Learning',
      from_date: '01/02/2027',
      to_date: '31/01/2029',
      is_regular: false,
      is_distance: true,
      is_part_time: true,
      remarks: 'By correspondence',
    },
  ],
});

/**
 * Id 66 is the entry for a course typed in by hand. The same number is written into
 * `checkPermission` and `permissionRecord`, so all three must change together.
 */
const courses = [
  { id: 1, course_type: 'Master of Business Administration' },
  { id: 2, course_type: 'Master of Laws' },
  { id: 3, course_type: 'Diploma in Labour Welfare' },
  { id: 66, course_type: 'Others' },
];

/**
 * The id -1 is deliberately absent: it stands for a university named in other_university_name, and
 * the failed lookup is what brings that name into the record.
 */
const universities = [
  { id: 1, university_name: 'University of Delhi' },
  { id: 2, university_name: 'Indira Gandhi National Open University' },
  { id: 3, university_name: 'Savitribai Phule Pune University' },
];

/**
 * Covers the rules that link one field to another. Course 66 needs other_text and university -1
 * needs other_university_name, while for other ids both texts may be missing.
 */
function checkPermission(data: Permission): void {
  // The strings 'true' and '1' are refused as well, since the test is on the type and not on the
  // value.
  for (const key of ['is_regular', 'is_distance', 'is_part_time'])
    if (typeof data[key] !== 'boolean')
      refuseField(key, 'boolean', `The ${key} field must be true or false.`);
  if (Number(data.course_id) === 66 && !data.other_text)
    refuseField('other_text', 'required', 'The name of the course is missing.');
  if (Number(data.university_id) === -1 && !data.other_university_name)
    refuseField('other_university_name', 'required', 'The name of the university is missing.');
}

/** The years and months of a course, as the app counts them. */
function durationOf(from: string, to: string): string {
  // The gap between the dates is read as a moment after 1 January 1970. From 2025-01-01 to
  // 2026-06-30 there are 545 days, which lands on 30 June 1971. The months are therefore those of
  // the calendar from 1970, not counted from the starting date.
  const span = new Date(Date.parse(to) - Date.parse(from));
  // In the example this gives 1971 - 1970 = 1 year and, as June has index 5, '1 Years 5 Months '.
  // The UTC getters matter, because a local zone behind UTC could move a short span back into
  // 1969. The text ends in a space.
  return `${span.getUTCFullYear() - 1970} Years ${span.getUTCMonth()} Months `;
}

/**
 * Goes by truthiness, so the string '0' would become '1'. This works because the flags are
 * booleans by the time they are stored.
 */
const flag = (value: unknown) => (value ? '1' : '0');

/** A permission with the names behind its ids. */
export function permissionRecord({ id, data, employee, uniqueId }: Job<Permission>) {
  // Converted once and used twice, for the record itself and for the duration, which needs dates
  // that Date.parse can read.
  const [from_date, to_date] = [isoDate(data.from_date), isoDate(data.to_date)];
  const course = courses.find((one) => one.id === Number(data.course_id));
  const university = universities.find((one) => one.id === Number(data.university_id));
  // The stored form comes first so that the keys below replace its raw values. Course 2 shows as
  // Master of Laws, while course 66 shows the typed text. The study flags become '1' or '0', but
  // the incentive flag becomes a real boolean.
  return {
    ...data,
    id,
    permission_higher_studies_uniq_id: uniqueId,
    request_date: isoDate(data.request_date),
    course_type: (course?.id === 66 && data.other_text) || course?.course_type,
    university_name: university?.university_name ?? data.other_university_name,
    from_date,
    to_date,
    duration: durationOf(from_date, to_date),
    is_regular: flag(data.is_regular),
    is_distance: flag(data.is_distance),
    is_part_time: flag(data.is_part_time),
    is_full_time: null,
    is_higher_studies_incentive: data.is_higher_studies_incentive === '1',
    designation: employee.designation.name,
    division: employee.division.name,
  };
}

/** What a claim for the incentive may cite. */
export const approvedPermissions = (employee: Employee) => permissions.of(employee).filter(isApproved);

/**
 * The comparison is strict, so a permission never lists itself. With `before` at 5, approved
 * permissions 3 and 4 stay and 5 and 6 go; without it, no id is too high.
 */
const formerCourses = (employee: Employee, before = Number.POSITIVE_INFINITY) =>
  approvedPermissions(employee)
    .filter(({ id }) => id < before)
    .map((job) => ({ ...permissionRecord(job), course_status: statusName(job) }));

export const service: Service = {
  routes: {
    ...usualRoutes(permissions, {
      path: ServiceEnum.NocHigherStudies,
      body,
      ofUpdate: { primary_key: 'number' },
      updatedByUniqueId: true,
      check: checkPermission,
      // Adds to the plain record what a full view shows about the employee. Passing job.id limits
      // the earlier courses to those requested before this one.
      record: (job) => ({
        data: {
          ...described(job.employee),
          ...permissionRecord(job),
          dob: job.employee.dob,
          cadre_title: entry(cadres, job.employee.designation.cadre).name,
          prev_courses: formerCourses(job.employee, job.id),
        },
      }),
      ownList: { query: { is_ess: 'true' }, answer: (jobs) => ({ data: jobs.map(ownRow) }) },
      list: {
        filter: { from_date: 'YYYY-MM-DD?', to_date: 'YYYY-MM-DD?', status_id: 'number?' },
        names: { uniqueId: 'permission_higher_studies_uniq_id', process_status_name: 'status' },
        row: flaggedRow,
        answer: (rows) => ({ data: rows }),
      },
    }),
    [`GET ${ServiceEnum.HigherStudiesCourseType}`]: () => ok({ data: courses }),
    [`GET ${ServiceEnum.HigherStudiesUniversity}`]: () => ok({ data: universities }),
    // An employee without an approved permission gets null instead of an empty list. No id is
    // passed, so the courses include the latest approved one.
    [`GET ${ServiceEnum.ErPrevCourse}`]: ({ employee }) =>
      ok(approvedPermissions(employee).length ? { data: { prev_courses: formerCourses(employee) } } : null),

    // Offers the permissions that a claim may cite: the id given here is what the claim sends as
    // ref_request_id.
    [`GET ${ServiceEnum.NocHigherStudies}/quotes`]: ({ employee }) =>
      ok({
        data: approvedPermissions(employee).map(({ id, uniqueId }) => ({
          id,
          permission_higher_studies_uniq_id: uniqueId,
        })),
      }),
    // Answers with `permissionRecord` alone, without the employee's details and earlier courses
    // that the usual record adds.
    [`GET ${ServiceEnum.NocHigherStudies}/details/:id`]: ({ employee, params }) =>
      ok({ data: permissionRecord(permissions.open(params.id, employee)) }),
  },
};
