/*
 * Handles requests for a medical identity card that covers an employee's dependants. The request
 * carries only the ids of family members; the check compares them with the employee's dependants,
 * and the record step looks up names and birth dates from the same source. Both go through
 * dependantsOf, so what can be chosen and what can be shown stay in step.
 */
import { ProcessId, StatusId } from '../../../app/core/constants';
import { ServiceEnum } from '../../../app/services/ServiceEnum';
import { refuseField, type Service } from '../../answers';
import type { Stored } from '../../expect';
import { familyOf } from '../../family';
import type { Employee } from '../../people';
import { usualRoutes } from '../../requestRoutes';
import { defineRequests } from '../../workflow';

const body = {
  initiator_remarks: 'text',
  family_member_id: 'list',
  family_image_doc_name: 'text?',
  family_image_path: 'text?',
  family_image_server_name: 'text?',
} as const;

/**
 * Used by both the check and the record; a different filter in one of them would accept members
 * that the card then leaves out.
 */
const dependantsOf = (employee: Employee) => familyOf(employee).filter(({ is_dependent }) => is_dependent);

const requests = defineRequests<Stored<typeof body>>({
  process: ProcessId.medicalCard,
  name: 'Medical Identity Card',
  prefix: 'MC',
  changeableIn: [StatusId.approved],
  samples: [
    {
      initiator_remarks: 'First card',
      family_image_doc_name: 'family.png',
      family_image_path: 'photos/100101.png',
    },
    { initiator_remarks: 'My mother lives with me now' },
  ],
});

export const service: Service = {
  routes: usualRoutes(requests, {
    path: ServiceEnum.MedicalCardView,
    at: {
      create: `POST ${ServiceEnum.MedicalCreate}`,
      update: `PUT ${ServiceEnum.MedicalUpdate}`,
      one: `GET ${ServiceEnum.MedicalCardView}`,
      list: `GET ${ServiceEnum.MedicalCard}`,
    },
    body,
    ofUpdate: { medical_card_uniq_id: 'text' },
    idKey: 'medical_card_uniq_id',
    updatedByUniqueId: true,
    // Ids are converted to numbers because includes compares strictly and would not find '3' among
    // numbers. A request without the list passes, since every is true for an empty array.
    check: ({ family_member_id = [] }, employee) => {
      const known = dependantsOf(employee).map(({ id }) => id);
      if (!family_member_id.every((id) => known.includes(Number(id))))
        refuseField('family_member_id', 'exists', 'Only your dependants can be on the card.');
    },
    // An absent list means all dependants, while an empty one means none, because an empty array
    // is truthy. Member details are taken from the family and not from the request, so only ids
    // need storing. The remaining photo fields pass through under their own names.
    record: ({ data, employee }) => {
      const { initiator_remarks, family_member_id, ...photo } = data;
      return {
        ...photo,
        remarks: initiator_remarks,
        medical_card_family_details: dependantsOf(employee)
          // the samples are for the whole family
          .filter(({ id }) => !family_member_id || family_member_id.map(Number).includes(id))
          .map((member) => ({
            family_member_id: member.id,
            family_member_name: member.family_mem_name,
            relationship_name: member.relationship_name,
            member_dob: member.date_of_birth,
          })),
      };
    },
    list: {
      filter: { from_date: 'YYYY-MM-DD?', to_date: 'YYYY-MM-DD?', status_id: 'number?', request_id: 'text?' },
      names: { uniqueId: 'medical_card_uniq_id' },
      answer: (data, totalCount) => ({ listingType: 'approver', totalCount, data }),
    },
  }),
};
