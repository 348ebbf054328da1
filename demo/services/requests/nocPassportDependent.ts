import { ProcessId } from '../../../app/core/constants';
import { ServiceEnum } from '../../../app/services/ServiceEnum';
import { refuseField, type Service } from '../../answers';
import { applicant, certificateList, document, image, sampleImage } from '../../certificates';
import { isoDate } from '../../dates';
import type { Stored } from '../../expect';
import { familyOf } from '../../family';
import { passportTypes } from '../../people';
import { usualRoutes } from '../../requestRoutes';
import { defineRequests } from '../../workflow';

const body = {
  passport_type_id: [1, 2],
  passport_number: 'text?',
  family_member_id: 'number',
  issue_date: 'DD/MM/YYYY?',
  expire_date: 'DD/MM/YYYY?',
  declaration: ['0', '1'],
  remarks: 'text',
  ...document,
  ...image,
} as const;

const passports = defineRequests<Stored<typeof body>>({
  process: ProcessId.nocPassportDependent,
  name: 'NOC Passport Dependent',
  prefix: 'ND',
  samples: [
    { passport_type_id: 1, declaration: '1', remarks: 'To visit my brother', ...sampleImage },
    {
      passport_type_id: 2,
      passport_number: 'K7712043',
      issue_date: '02/05/2017',
      expire_date: '01/05/2027',
      declaration: '1',
      remarks: 'A pilgrimage',
      ...sampleImage,
    },
  ],
});

export const service: Service = {
  routes: usualRoutes(passports, {
    path: ServiceEnum.nocPassportDependent,
    body,
    ofUpdate: { uniq_id: 'text' },
    check: ({ family_member_id }, employee) => {
      if (!familyOf(employee).some(({ id }) => id === Number(family_member_id)))
        refuseField('family_member_id', 'in', 'This is no member of your family.');
    },
    record: ({ data, employee, uniqueId }) => {
      const [, mother, ...others] = familyOf(employee);
      const member = others.find(({ id }) => id === Number(data.family_member_id)) ?? mother;
      return {
        ...applicant(employee),
        ...data,
        noc_passport_uniq_id: uniqueId,
        passport_application_type_id: data.passport_type_id,
        claim_type_name: passportTypes[Number(data.passport_type_id) - 1],
        passport_num: data.passport_number,
        passport_issue_date: data.issue_date && isoDate(data.issue_date),
        passport_expiry_date: data.expire_date && isoDate(data.expire_date),
        family_member_id: member?.id,
        family_mem_name: member?.family_mem_name,
        relationship_name: member?.relationship_name,
        member_dob: member?.date_of_birth,
        remark: data.remarks,
      };
    },
    list: {
      ...certificateList,
      names: { uniqueId: 'noc_passport_uniq_id', process_status_name: 'status' },
      answer: (data) => ({ data }),
    },
  }),
};
