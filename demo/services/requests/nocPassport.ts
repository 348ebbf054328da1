import { ProcessId, StatusId } from '../../../app/core/constants';
import { ServiceEnum } from '../../../app/services/ServiceEnum';
import { ok, type Service } from '../../answers';
import { applicant, certificateList, document, image, sampleDocument, sampleImage } from '../../certificates';
import { isoDate } from '../../dates';
import { expect, type Stored } from '../../expect';
import { papersOf } from '../../people';
import { usualRoutes } from '../../requestRoutes';
import { defineRequests } from '../../workflow';

const body = {
  passport_type_id: ['1', '2'],
  pass_num: 'text?',
  issue_date: 'DD/MM/YYYY?',
  expire_date: 'DD/MM/YYYY?',
  remarks: 'text',
  declaration: [true],
  ...document,
  ...image,
  image_path: 'text',
} as const;

const passports = defineRequests<Stored<typeof body>>({
  process: ProcessId.nocPassport,
  name: 'NOC For Passport',
  prefix: 'NP',
  changeableIn: [StatusId.approved],
  samples: [
    {
      passport_type_id: '2',
      issue_date: '14/06/2017',
      expire_date: '13/06/2027',
      remarks: 'It expires next year',
      ...sampleDocument,
      ...sampleImage,
    },
    { passport_type_id: '1', remarks: 'My first passport', ...sampleImage },
  ],
});

export const service: Service = {
  routes: {
    ...usualRoutes(passports, {
      path: ServiceEnum.nocPassport,
      at: { one: `GET ${ServiceEnum.nocPassportView}/:id` },
      body,
      ofUpdate: { primary_key: 'number' },
      updatedByUniqueId: true,
      record: ({ data, employee }) => {
        const { passport_type_id, pass_num, issue_date, expire_date, remarks, ...rest } = data;
        return {
          ...applicant(employee),
          ...rest,
          application_type_key: passport_type_id,
          passport_number: pass_num,
          passport_issue_date: issue_date && isoDate(issue_date),
          passport_expiry_date: expire_date && isoDate(expire_date),
          remark: remarks,
        };
      },
      list: {
        ...certificateList,
        names: { ...certificateList.names, uniqueId: 'noc_passport_uniq_id' },
        more: ({ employee }) => {
          const { category_name, office_type_name } = applicant(employee);
          return { category_name, office_type_name };
        },
      },
    }),
    [`GET ${ServiceEnum.passportApplicationDetail}`]: ({ employee, query }) => {
      expect(query, { passport_type_id: ['2'] });
      return ok({ passport_number: papersOf(employee).passport_number });
    },
  },
};
