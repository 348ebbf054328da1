/*
 * Handles certificates of no objection for sitting an outside examination, and counts how many an
 * employee has asked for. The usual routes store the request and return it with renamed counts and
 * the recruitment type spelled out. Two further routes support it: one lists the recruitment
 * types, the other counts this year's requests and approvals for one kind of organization. The
 * same recruitment list serves the lookup and the route, so ids and names agree.
 */
import { ProcessId } from '../../../app/core/constants';
import { ServiceEnum } from '../../../app/services/ServiceEnum';
import { ok, refuse, type Service } from '../../answers';
import { applicant, certificateList, document, sampleDocument } from '../../certificates';
import { isoDate } from '../../dates';
import { expect, type Stored } from '../../expect';
import { isApproved } from '../../jobs';
import { usualRoutes } from '../../requestRoutes';
import { now } from '../../state';
import { defineRequests, flaggedRow, ownRow } from '../../workflow';

/**
 * The allowed values differ in type: organization_name takes the texts '1' and '2', while
 * recruitment_type_id takes the numbers 1 to 3. The count route compares organization_name
 * strictly with its exam_type, which is text as well.
 */
const body = {
  organization_name: ['1', '2'],
  total_applied: 'number?',
  total_approved: 'number?',
  examination_name: 'text',
  post: 'text',
  not_vacancy_number: 'text',
  last_submission_date: 'DD/MM/YYYY',
  recruitment_type_id: [1, 2, 3],
  is_exp_certificate: ['0', '1'],
  remarks: 'text',
  ...document,
} as const;

/**
 * Holds what both samples share. The const assertion keeps '1' as a literal, as the allowed values
 * of is_exp_certificate require.
 */
const sample = {
  total_applied: '0',
  total_approved: '0',
  last_submission_date: '31/01/2027',
  is_exp_certificate: '1',
  ...sampleDocument,
} as const;

const examinations = defineRequests<Stored<typeof body>>({
  process: ProcessId.nocOtherExamination,
  name: 'NOC For Other Examination',
  prefix: 'NE',
  samples: [
    {
      ...sample,
      organization_name: '1',
      examination_name: 'Civil Services Examination',
      post: 'Assistant Commissioner',
      not_vacancy_number: '05/2027-CSP',
      recruitment_type_id: 1,
      remarks: 'My last attempt',
    },
    {
      ...sample,
      organization_name: '2',
      examination_name: 'Bank Officers Examination',
      post: 'Law Officer',
      not_vacancy_number: 'CRP-SPL-XVI',
      recruitment_type_id: 2,
      remarks: 'Nearer to my parents',
    },
  ],
});

/**
 * Ids come from the position, starting at 1, so reordering the names would change the meaning of
 * ids already stored. A new type also needs its number in body.
 */
const recruitmentTypes = ['Direct Recruitment', 'Deputation', 'Absorption'].map(
  (recruitment_type, index) => ({ id: index + 1, recruitment_type }),
);

export const service: Service = {
  routes: {
    ...usualRoutes(examinations, {
      path: ServiceEnum.nocOtherExamination,
      at: { update: `PUT ${ServiceEnum.nocOtherExamination}` },
      idKey: 'request_id',
      body,
      ofUpdate: { uniq_id: 'text', request_id: 'integer' },
      // The two counts are taken out first so that they appear only under their new names. The
      // date is set after the spread, replacing the DD/MM/YYYY text with the converted one. Type
      // id 2 reads index 1, Deputation; an id outside the list leaves recruitment_type undefined.
      record: ({ data, employee, uniqueId }) => {
        const { total_applied, total_approved, ...examination } = data;
        return {
          ...applicant(employee),
          ...examination,
          noc_other_exam_uniq_id: uniqueId,
          total_applied_record: total_applied,
          total_approve_record: total_approved,
          last_submission_date: isoDate(data.last_submission_date),
          recruitment_type: recruitmentTypes[Number(data.recruitment_type_id) - 1]?.recruitment_type,
        };
      },
      ownList: { query: { is_ess: 'true' }, answer: (jobs) => ({ data: jobs.map(ownRow) }) },
      list: {
        ...certificateList,
        row: flaggedRow,
        names: { ...certificateList.names, uniqueId: 'noc_other_exam_uniq_id' },
      },
    }),
    [`GET ${ServiceEnum.recruitmentType}`]: () => ok(recruitmentTypes),
    [`GET ${ServiceEnum.nocOtherExamCount}`]: ({ employee, query }) => {
      const { exam_type, employee_master_id } = expect(query, {
        exam_type: ['1', '2'],
        employee_master_id: 'number',
      });
      // The id in the query has to be the signed-in employee's own; it does not select whose
      // requests are counted, as the search below uses employee.
      if (Number(employee_master_id) !== employee.master) refuse(403, 'These are not your certificates');
      // Matches the year as the first characters of the stored date, so it depends on dates that
      // begin with the year. Approvals are counted within this same set: three requests this year
      // with one approved give a total of 3 and total_approved of 1.
      const applied = examinations
        .of(employee)
        .filter(
          ({ date, data }) => date.startsWith(`${now().year()}`) && data.organization_name === exam_type,
        );
      return ok([{ total: applied.length, total_approved: applied.filter(isApproved).length }]);
    },
  },
};
