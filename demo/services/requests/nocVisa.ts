import { ProcessId } from '../../../app/core/constants';
import { ServiceEnum } from '../../../app/services/ServiceEnum';
import { ok, refuseField, type Service } from '../../answers';
import {
  applicant,
  certificateList,
  document,
  image,
  sampleDocument,
  sampleImage,
  storedTravel,
  travel,
} from '../../certificates';
import { isoDate } from '../../dates';
import { expect, type Stored } from '../../expect';
import { papersOf } from '../../people';
import { usualRoutes } from '../../requestRoutes';
import { defineRequests } from '../../workflow';

const journey = {
  ...travel,
  propose_from_date: 'DD/MM/YYYY?',
  propose_to_date: 'DD/MM/YYYY?',
  reason: 'text',
} as const;

const body = {
  issue_date: 'DD/MM/YYYY',
  expire_date: 'DD/MM/YYYY',
  remarks: 'text',
  declaration: ['0', '1'],
  visa_details: [journey],
  ...document,
  ...image,
} as const;

const sample = {
  issue_date: '14/06/2021',
  expire_date: '13/06/2031',
  declaration: '1',
  ...sampleDocument,
  ...sampleImage,
} as const;

const visas = defineRequests<Stored<typeof body>>({
  process: ProcessId.nocVisa,
  name: 'NOC For Visa',
  prefix: 'NV',
  samples: [
    {
      ...sample,
      remarks: 'A wedding in the family',
      visa_details: [
        {
          id: '0',
          from_country_id: '1',
          to_country_id: '7',
          propose_from_date: '10/01/2027',
          propose_to_date: '18/01/2027',
          reason: 'Wedding of my cousin',
          visa_on_arrival: '0',
        },
      ],
    },
    {
      ...sample,
      remarks: 'Annual holidays',
      visa_details: [
        {
          id: '0',
          from_country_id: '1',
          to_country_id: '3',
          propose_from_date: '02/02/2027',
          propose_to_date: '12/02/2027',
          reason: 'Holidays',
          visa_on_arrival: '0',
        },
        {
          id: '1',
          from_country_id: '3',
          to_country_id: '1',
          propose_from_date: undefined,
          propose_to_date: undefined,
          reason: 'Return',
          visa_on_arrival: '1',
        },
      ],
    },
  ],
});

export const service: Service = {
  routes: {
    ...usualRoutes(visas, {
      path: ServiceEnum.nocVisa,
      body,
      check: ({ visa_details = [] }) => {
        if (!visa_details.length) refuseField('visa_details', 'required', 'Please add a journey.');
      },
      record: ({ data, employee, uniqueId }) => {
        const { issue_date, expire_date, remarks, declaration, visa_details = [], ...documents } = data;
        return {
          data: {
            request_details: {
              ...applicant(employee),
              noc_visa_uniq_id: uniqueId,
              passport_issue_date: isoDate(issue_date),
              passport_expiry_date: isoDate(expire_date),
              declaration,
              remark: remarks,
            },
            visa_detail: visa_details
              .map((row) => storedTravel(row, ['propose_from_date', 'propose_to_date']))
              .map((row) => ({ ...row, travel_from: row.from_country })),
            ...documents,
          },
        };
      },
      list: {
        ...certificateList,
        names: { ...certificateList.names, uniqueId: 'noc_visa_uniq_id' },
        more: ({ employee }) => {
          const { category_name, office_type_name } = applicant(employee);
          return { category_name, office__type_name: office_type_name };
        },
      },
    }),
    // the documents stay until there are new ones
    [`PUT ${ServiceEnum.nocVisa}/:id`]: ({ employee, params, body: form }) => {
      const { primary_key, ...changes } = expect(form, { ...body, primary_key: 'integer' });
      const id = visas.numberOf(params.id);
      visas.resubmit(id, employee, { ...visas.open(id, employee).data, ...changes });
      return ok();
    },
    [`GET ${ServiceEnum.nocVisaAddView}`]: ({ employee }) =>
      ok({ data: { pass_num: papersOf(employee).passport_number } }),
  },
};
