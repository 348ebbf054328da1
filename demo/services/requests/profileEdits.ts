import { ProcessId } from '../../../app/core/constants';
import { ServiceEnum } from '../../../app/services/ServiceEnum';
import { ok, refuseField, type Service } from '../../answers';
import type { Stored } from '../../expect';
import { described, entry } from '../../people';
import { usualRoutes } from '../../requestRoutes';
import { defineRequests } from '../../workflow';

const types = ['Address', 'Mobile Number', 'Marital Status', 'Name', 'Date of Birth'].map((name, index) => ({
  id: index + 1,
  name: `Change of ${name}`,
}));

const body = {
  request_type_id: [1, 2, 3, 4, 5],
  remarks: 'text',
  document_name: 'text?',
  document_path: 'text?',
  server_name: 'text?',
  order_name: 'text?',
} as const;

const edits = defineRequests<Stored<typeof body>>({
  process: ProcessId.editProfile,
  name: 'Profile Edit',
  prefix: 'PE',
  samples: [
    {
      request_type_id: 4,
      remarks: 'My name after the wedding',
      order_name: 'Gazette notice',
      document_name: 'gazette.pdf',
      document_path: 'samples/gazette.pdf',
    },
    { request_type_id: 1, remarks: '14, Lake Road, New Delhi' },
  ],
});

export const service: Service = {
  routes: {
    ...usualRoutes(edits, {
      path: ServiceEnum.employeeProfilePpdate,
      body,
      check: ({ request_type_id = 1, document_path }) => {
        if (request_type_id > 3 && !document_path)
          refuseField('document_path', 'required', 'This change must be proved by a document.');
      },
      record: ({
        data: { request_type_id = 1, remarks, order_name, document_name, document_path },
        employee,
      }) => ({
        ...described(employee),
        request_type_id,
        request_type_name: entry(types, request_type_id).name,
        remarks,
        doc_order_name: order_name,
        doc_name: document_name,
        doc_path: document_path,
      }),
      list: {
        names: { uniqueId: 'request_history_uniq_id' },
        answer: (list) => ({ listingType: 'approver', list }),
      },
    }),
    [`GET ${ServiceEnum.requestTypeList}`]: () =>
      ok(types.map(({ id, name }) => ({ id, request_type_name: name }))),
  },
};
