/*
 * Handles certificates of no objection for leave spent abroad, with the passport dates, the
 * sanctioned leave and a row for each visa. Requests use DD/MM/YYYY dates and shorter field names;
 * the record step converts the dates and renames the fields for the answer. The shapes for travel
 * and documents come from the shared certificate helpers, and this code adds what is particular to
 * visas. One more route supplies the employee's passport number.
 */
import { ProcessId } from '../../../app/core/constants';
import { ServiceEnum } from '../../../app/services/ServiceEnum';
import { ok, type Service } from '../../answers';
import {
  applicant,
  certificateList,
  document,
  sampleDocument,
  storedTravel,
  travel,
} from '../../certificates';
import { isoDate } from '../../dates';
import type { Stored } from '../../expect';
import { papersOf } from '../../people';
import { usualRoutes } from '../../requestRoutes';
import { defineRequests } from '../../workflow';

/**
 * Extends the shared travel row. The four dates here are also named one by one in the record step,
 * so a date added here is not handed to storedTravel until it is listed there as well.
 */
const visa = {
  ...travel,
  visa_no: 'text',
  visa_issue_date: 'DD/MM/YYYY?',
  visa_expire_date: 'DD/MM/YYYY?',
  leave_permission_from: 'DD/MM/YYYY?',
  leave_permission_to: 'DD/MM/YYYY?',
} as const;

const body = {
  visa_details: [visa],
  pass_issue_date: 'DD/MM/YYYY',
  pass_expire_date: 'DD/MM/YYYY',
  leave_sanctionedFrom: 'DD/MM/YYYY',
  leave_sanctionedTo: 'DD/MM/YYYY',
  declaration: ['1'],
  remarks: 'text?',
  ...document,
} as const;

/**
 * The month goes straight into DD/MM/YYYY text, so it needs two digits: '01' gives leave from
 * 04/01/2027 to 15/01/2027. The permitted and the sanctioned leave share these days, which fall
 * within the visa's validity. The const assertions keep '0' and '1' as literal types; widened to
 * string, they would not fit the allowed values of the shape.
 */
const sample = (to_country_id: string, visa_no: string, month: string) => ({
  visa_details: [
    {
      id: '0',
      visa_no,
      from_country_id: '1',
      to_country_id,
      visa_issue_date: '03/12/2026',
      visa_expire_date: '02/12/2027',
      leave_permission_from: `04/${month}/2027`,
      leave_permission_to: `15/${month}/2027`,
      visa_on_arrival: '0' as const,
    },
  ],
  pass_issue_date: '14/06/2021',
  pass_expire_date: '13/06/2031',
  leave_sanctionedFrom: `04/${month}/2027`,
  leave_sanctionedTo: `15/${month}/2027`,
  declaration: '1' as const,
  remarks: 'Visit to my sister',
  ...sampleDocument,
});

const leaves = defineRequests<Stored<typeof body>>({
  process: ProcessId.nocLeaveCountry,
  name: 'NOC For Leave Country',
  prefix: 'NL',
  samples: [sample('8', 'GB-330187', '01'), sample('5', 'JP-77120', '03')],
});

export const service: Service = {
  routes: {
    ...usualRoutes(leaves, {
      path: ServiceEnum.nocLeaveCountry,
      body,
      ofUpdate: { primary_key: 'integer' },
      updatedByUniqueId: true,
      // The answer sits under a data key, with the fields renamed: leave_sanctionedFrom becomes
      // leave_sanction_from and remarks becomes remark. With no visa rows stored, visa_details is
      // undefined.
      record: ({ data, employee, uniqueId }) => ({
        data: {
          ...applicant(employee),
          noc_leave_country_uniq_id: uniqueId,
          passport_issue_date: isoDate(data.pass_issue_date),
          passport_expiry_date: isoDate(data.pass_expire_date),
          leave_sanction_from: isoDate(data.leave_sanctionedFrom),
          leave_sanction_to: isoDate(data.leave_sanctionedTo),
          declaration: data.declaration,
          remark: data.remarks,
          document_name: data.document_name,
          document_path: data.document_path,
          visa_details: data.visa_details?.map((row) =>
            storedTravel(row, [
              'visa_issue_date',
              'visa_expire_date',
              'leave_permission_from',
              'leave_permission_to',
            ]),
          ),
        },
      }),
      list: {
        ...certificateList,
        names: { ...certificateList.names, uniqueId: 'noc_leave_country_uniq_id' },
      },
    }),
    // Returns the passport number of the signed-in employee; no id is read from the request, so
    // another person's cannot be asked for here.
    [`GET ${ServiceEnum.nocLeaveCountryAddView}`]: ({ employee }) =>
      ok({ data: { pass_num: papersOf(employee).passport_number } }),
  },
};
