/*
 * Serves requests to take a house on lease, with one sample whose dates are worked out when it is
 * asked for. The definition adds the date of birth and address from the employee, and names
 * rejected as the status in which a request can be changed. The usual routes check the form
 * against `body`, and the record gives some of its fields other names on the way out. Lists are
 * answered with a total count beside the rows.
 */
import { ProcessId, StatusId } from '../../../app/core/constants';
import { ServiceEnum } from '../../../app/services/ServiceEnum';
import type { Service } from '../../answers';
import { slashedDate } from '../../dates';
import type { Stored } from '../../expect';
import { entry, officeTypes, presentAddressOf } from '../../people';
import { usualRoutes } from '../../requestRoutes';
import { day } from '../../state';
import { defineRequests } from '../../workflow';

/**
 * Most attachments are not sent as objects but as three optional texts sharing a prefix, such as
 * pan_document_name, pan_document_server_name and pan_document_path. A new kind of document needs
 * all three. The form must send process_status_id as '2', the one value accepted.
 */
const body = {
  office_id: 'number',
  office_type_id: 'number',
  city_class_id: 'number',
  designation_id: 'number',
  pay_grade_id: 'number',
  division_id: 'number',
  category_id: 'number',
  pay_scale_id: 'number',
  office_name: 'text',
  office_type_name: 'text',
  division_name: 'text',
  designation_name: 'text',
  city_class_name: 'text',
  paygrade_name: 'text',
  category_name: 'text',
  lease_amount: 'number',
  owner_name: 'text',
  owner_address: 'text',
  owner_pan: 'text',
  lease_start_date: 'DD/MM/YYYY',
  lease_end_date: 'DD/MM/YYYY',
  remarks: 'text?',
  bank_account: 'text',
  bank_ifsc: 'text',
  ownerDetails: [{ owner_name: 'text', owner_address: 'text' }],
  req_lease_amount: 'digits',
  dob: 'DD/MM/YYYY',
  superanuation: 'DD/MM/YYYY?',
  posting: 'text',
  premises: 'text?',
  unit_type: 'text?',
  plinth_arear: 'text?',
  area_shared: 'text?',
  carpet_area: 'text?',
  hba_received: 'text?',
  rental_area: 'text?',
  hba_value: ['0', '1'],
  possession_date: 'DD/MM/YYYY?',
  occupation_date: 'DD/MM/YYYY?',
  submission_date: 'DD/MM/YYYY?',
  address: 'text',
  accomd_desc: 'text',
  area_on_rent: 'text?',
  process_status_id: ['2'],
  lease_document_name: 'text?',
  lease_document_server_name: 'text?',
  lease_document_path: 'text?',
  pan_document_name: 'text?',
  pan_document_server_name: 'text?',
  pan_document_path: 'text?',
  affidavit_document_name: 'text?',
  affidavit_document_server_name: 'text?',
  affidavit_document_path: 'text?',
  receipt_document_name: 'text?',
  receipt_document_server_name: 'text?',
  receipt_document_path: 'text?',
  rental_document_name: 'text?',
  rental_document_server_name: 'text?',
  rental_document_path: 'text?',
  consent_document_name: 'text?',
  consent_document_server_name: 'text?',
  consent_document_path: 'text?',
  ownership_document_name: 'text?',
  ownership_document_server_name: 'text?',
  ownership_document_path: 'text?',
  floor_document_name: 'text?',
  floor_document_server_name: 'text?',
  floor_document_path: 'text?',
  undertake_document_name: 'text?',
  undertake_document_server_name: 'text?',
  undertake_document_path: 'text?',
  application_document_name: 'text?',
  application_document_server_name: 'text?',
  application_document_path: 'text?',
} as const;

/**
 * The sample uses this object twice, as fields of the lease and as the single entry of
 * ownerDetails, so the two places agree on the owner.
 */
const owner = { owner_name: 'GOPAL SETH', owner_address: '7 Park Street, New Delhi' };

/**
 * A function, not a constant, because its dates depend on `day`. The `samples` getter calls it on
 * each read, so the dates are not fixed when the module loads. The arguments 20 and 385 lie 365
 * apart, which makes a lease of about a year.
 */
const sample = (): Stored<typeof body> => ({
  ...owner,
  ownerDetails: [owner],
  owner_pan: 'ABCDE1234F',
  bank_account: '320188445012',
  bank_ifsc: 'BHGR0000125',
  req_lease_amount: '18000',
  lease_start_date: slashedDate(day(20)),
  lease_end_date: slashedDate(day(385)),
  posting: 'Head Office, New Delhi',
  premises: 'Second floor with balcony',
  unit_type: 'Flat',
  plinth_arear: '950',
  hba_value: '0',
  accomd_desc: 'Two rooms, kitchen and bath',
  process_status_id: '2',
  lease_document_name: 'deed.pdf',
  lease_document_path: 'samples/deed.pdf',
  pan_document_name: 'pan.pdf',
  pan_document_path: 'samples/pan.pdf',
});

/**
 * The type argument is the stored form of `body`, so a field renamed there must be renamed in the
 * sample and in the record too.
 */
const leases = defineRequests<Stored<typeof body>>({
  process: ProcessId.houseOnLease,
  name: 'House On Lease',
  prefix: 'HL',
  changeableIn: [StatusId.rejected],
  // Supplies two fields that the body requires but `sample` leaves out, as they differ from one
  // employee to the next. The date of birth is put into the slashed form that the body asks of
  // dob.
  particulars: (employee) => ({ dob: slashedDate(employee.dob), address: presentAddressOf(employee) }),
  get samples() {
    return [sample()];
  },
});

export const service: Service = {
  routes: usualRoutes(leases, {
    path: ServiceEnum.HouseOnLease,
    body,
    ofUpdate: { request_date: 'DD/MM/YYYY', request_uniq_id: 'text' },
    // Translates from the names of the form to those of the answer. A screen that fills the form
    // from a record must map them back, for example bank_account_number to bank_account.
    record: ({ data, uniqueId, date }) => {
      // These four are taken out so that `lease` does not carry them under their old names as
      // well. A field not named here passes through unchanged.
      const { bank_account, posting, accomd_desc, superanuation, ...lease } = data;
      return {
        data: [
          {
            ...lease,
            bank_account_number: bank_account,
            posting_place: posting,
            accomdation_desc: accomd_desc,
            superanuation_date: superanuation,
            request_date: date,
            house_lease_uniq_id: uniqueId,
          },
        ],
      };
    },
    list: {
      filter: { from_date: 'YYYY-MM-DD?', to_date: 'YYYY-MM-DD?', status: 'number?' },
      names: { id: 'request_id', uniqueId: 'house_lease_uniq_id', process_status_name: 'status' },
      // The name is looked up from the type of the employee's office, not read from the
      // office_type_name that the form sent.
      more: ({ employee }) => ({ office_type_name: entry(officeTypes, employee.office.type).name }),
      // The count is separate from the rows and goes under `page`. The listingType is the same for
      // every answer, whoever asks.
      answer: (data, totalCount) => ({ listingType: 'approver', data, page: { totalCount } }),
    },
  }),
};
