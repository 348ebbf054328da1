/*
 * Defines the double establishment requests and their routes. There are two types of request, each
 * with its own process, but they share the form, the prefix and the list. usualRoutes gets the
 * fields and the answer shapes, and the review route settles a request with a start and an end
 * date.
 */
import { ProcessId } from '../../../app/core/constants';
import { ServiceEnum } from '../../../app/services/ServiceEnum';
import type { Service } from '../../answers';
import type { Stored } from '../../expect';
import { described } from '../../people';
import { settles, usualRoutes } from '../../requestRoutes';
import { day } from '../../state';
import { defineRequests } from '../../workflow';

/**
 * request_type_id decides the process below, so another type added here would also need a branch
 * in processOf. The document fields have no question mark: a form has to bring its document.
 */
const body = {
  current_posting_name: 'text',
  effective_date: 'YYYY-MM-DD',
  current_city_id: 'digits',
  family_kept_at_last_place_of_posting: ['1', '2'],
  address_where_family_maintain: 'text?',
  ta_benefits_claims: ['1', '2'],
  remark: 'text',
  undertaking: ['0', '1'],
  office_id: 'number',
  office_name: 'text',
  employee_master_id: 'number',
  current_city_name: 'text',
  reporting_date: 'YYYY-MM-DD?',
  designation_id: 'number',
  current_posting: 'number',
  request_date: 'YYYY-MM-DD',
  division_id: 'number',
  designation_name: 'text',
  division_name: 'text',
  category_name: 'text',
  category_id: 'number',
  request_type_id: ['1', '2'],
  document_name: 'text',
  document_server_name: 'text',
  document_path: 'text',
} as const;

/**
 * The two types differ in request_type_id alone. The effective date is worked out at each call,
 * not once for all samples.
 */
const sample = (request_type_id: '1' | '2'): Stored<typeof body> => ({
  effective_date: day(-10),
  current_city_id: '901',
  current_city_name: 'Lucknow',
  family_kept_at_last_place_of_posting: '1',
  address_where_family_maintain: '14 Hazratganj, Lucknow',
  ta_benefits_claims: '2',
  remark: 'The children finish their school year',
  undertaking: '1',
  request_type_id,
  document_name: 'transfer.pdf',
  document_path: 'samples/transfer.pdf',
});

const requests = defineRequests<Stored<typeof body>>({
  process: ProcessId.doubleEstablishment,
  alsoProcesses: [ProcessId.doubleEstablishmentRequest],
  // Type 1 belongs to the request process. Any other value, a missing one included, falls to the
  // process named first.
  processOf: ({ request_type_id }) =>
    request_type_id === '1' ? ProcessId.doubleEstablishmentRequest : ProcessId.doubleEstablishment,
  name: 'Double Establishment',
  prefix: 'DE',
  // A getter works the dates out whenever the samples are read; a plain property would fix them
  // when the module loads.
  get samples() {
    // The first sample has the two dates that the review route asks for, so it looks like a
    // request whose period is already granted. The other two show one request of each type without
    // a period.
    return [{ ...sample('1'), start_date: day(-40), end_date: day(320) }, sample('1'), sample('2')];
  },
});

export const service: Service = {
  routes: {
    ...usualRoutes(requests, {
      path: ServiceEnum.DoubleHra,
      body,
      ofUpdate: { dossier_id: 'number', double_hra_id: 'text' },
      updatedByUniqueId: true,
      // Posted values replace the described ones of the same name, and the keys after them replace
      // both. The document fields appear twice, under their form names through the spread and
      // under their dossier names. dossier_id is the id of the request itself.
      record: ({ data, employee, id, uniqueId }) => [
        {
          ...described(employee),
          ...data,
          date_of_joining: employee.joined,
          dossier_id: id,
          double_hra_uniq_id: uniqueId,
          double_hra_dossier_doc_name: data.document_name,
          double_hra_dossier_path: data.document_path,
          double_hra_dossier_server_name: data.document_server_name,
        },
      ],
      list: {
        names: {
          uniqueId: 'double_hra_uniq_id',
          process_status_name: 'status',
          employee_name: 'emp_name',
          employee_id: 'emp_corp_id',
        },
        // The row names the type, since requests of both types share this list.
        more: ({ data }) => ({ category_name: 'General', request_type_id: data.request_type_id }),
        answer: (data, totalCount) => ({ listingType: 'approver', data, page: { totalCount } }),
      },
    }),
    [`PUT ${ServiceEnum.DoubleHraReview}/:id`]: settles(requests, {
      start_date: 'YYYY-MM-DD',
      end_date: 'YYYY-MM-DD',
    }),
  },
};
