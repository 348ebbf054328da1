/*
 * Serves claims for the incentive after higher study, each of which rests on an approved
 * permission from the permission module. A new claim passes `check`, which ties it to the employee
 * who sends it and to one of that employee's own permissions. When the claim is shown, the
 * permission is looked up again, and its id, unique id and university name are put into the
 * record.
 */
import { ProcessId } from '../../../app/core/constants';
import { ServiceEnum } from '../../../app/services/ServiceEnum';
import { refuseField, type Service } from '../../answers';
import type { Stored } from '../../expect';
import { described, type Employee } from '../../people';
import { usualRoutes } from '../../requestRoutes';
import { defineRequests } from '../../workflow';
import { approvedPermissions, permissionRecord } from './higherStudyPermission';

/**
 * The study flags are strings of '0' or '1', but is_full_time also accepts the number 0. A change
 * to these lists changes both what is accepted and the stored type.
 */
const body = {
  employee_master_id: 'number',
  designation_id: 'number',
  designation_name: 'text',
  division_id: 'number',
  division_name: 'text',
  category_id: 'number?',
  category_name: 'text',
  office_id: 'number',
  office_name: 'text',
  email_id: 'text',
  ref_request_id: 'number',
  course_name: 'text',
  university_id: 'number',
  from_date: 'YYYY-MM-DD',
  to_date: 'YYYY-MM-DD',
  is_correspondences: ['0', '1'],
  is_regular: ['0', '1'],
  is_full_time: ['0', '1', 0],
  is_part_time: ['0', '1'],
  timing: 'text',
  remark: 'text?',
  document_name: 'text',
  document_path: 'text',
  document_server_name: 'text',
} as const;

const sample = {
  course_name: 'Master of Business Administration',
  university_id: 1,
  from_date: '2025-01-01',
  to_date: '2026-06-30',
  is_correspondences: '0',
  is_regular: '1',
  is_full_time: '0',
  is_part_time: '0',
  timing: '1 Years 5 Months ',
  document_name: 'degree.pdf',
  document_path: 'samples/degree.pdf',
} as const;

const claims = defineRequests<Stored<typeof body>>({
  process: ProcessId.higherStudy,
  name: 'Higher Study Incentive',
  prefix: 'HSI',
  samples: [
    { ...sample, remark: 'Passed in the first division' },
    { ...sample, remark: 'The degree is attached' },
  ],
});

/** The permission that a claim cites; samples cite the only one there is. */
const citedBy = (employee: Employee, id: unknown) =>
  approvedPermissions(employee).find((permission) => !id || permission.id === Number(id));

export const service: Service = {
  routes: usualRoutes(claims, {
    path: ServiceEnum.HigherStudies,
    body,
    ofUpdate: { dossier_id: 'number' },
    updatedByUniqueId: true,
    // Both ids come from the client, so each is compared with the employee of the request before
    // the claim is accepted.
    check: ({ employee_master_id, ref_request_id }, employee) => {
      // Number() lets a master id sent as text match the numeric one.
      if (Number(employee_master_id) !== employee.master)
        refuseField('employee_master_id', 'exists', 'You can claim for yourself only.');
      // The search covers approved permissions of this employee alone, so an id of a colleague's
      // permission or of one still pending finds nothing and is refused.
      if (!citedBy(employee, ref_request_id))
        refuseField('ref_request_id', 'exists', 'This permission is not yours, or not approved.');
    },
    record: ({ id, data, employee, uniqueId }) => {
      // The samples hold no ref_request_id, so they get the first approved permission. A claim
      // with ref_request_id 7 gets permission 7. There may be none, which is why the uses below
      // allow for undefined.
      const cited = citedBy(employee, data.ref_request_id);
      // The keys after the form data must stay there, because ref_request_id is replaced by the id
      // of the permission found. The claim's own id goes out as dossier_id, the name under which
      // an update sends a number back.
      return [
        {
          ...described(employee),
          ...data,
          university_name: cited && permissionRecord(cited).university_name,
          employee_higher_study_uniq_id: uniqueId,
          ref_request_id: cited?.id,
          ref_request_name: cited?.uniqueId,
          dossier_id: id,
          employee_higher_study_dossier_path: data.document_path,
          employee_higher_study_dossier_doc_name: data.document_name,
        },
      ];
    },
    list: {
      names: {
        uniqueId: 'employee_higher_study_uniq_id',
        request_date: 'created_on',
        employee_name: 'emp_name',
        employee_id: 'emp_corp_id',
        process_status_name: 'status',
      },
      more: () => ({ category_name: 'General' }),
      answer: (rows) => ({ data: rows }),
    },
  }),
};
