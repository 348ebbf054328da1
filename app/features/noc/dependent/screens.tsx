import type { FieldList } from '../../../components/common/forms/fields';
import { ProcessId } from '../../../core/constants';
import { strings } from '../../../core/strings';
import { cell, dateCell, documentCell, statusCell } from '../../../workflow/requests/cells';
import {
  anyDay,
  choice,
  initiatorRemarks,
  known,
  photo,
  supportiveDocument,
  text,
} from '../../../workflow/requests/formFields';
import type { FormMode } from '../../../workflow/requests/RequestModel';
import { requestScreens } from '../../../workflow/requests/RequestScreens';
import { employeeBlock, passportDeclaration } from '../fields';
import { NocPassportDependentDetails } from './NocPassportDependentDetails';

const { Common, NocPassportDependent } = strings;

const fields = (request: NocPassportDependentDetails, mode: FormMode): FieldList => [
  employeeBlock(request),
  choice('passportApplicationType', 'Passport Application *'),
  request.hasPassport && text('passportNo', 'Passport Number *', 'Passport Number'),
  request.hasPassport && anyDay('passportIssuedDate', 'Issued Date *'),
  request.hasPassport && anyDay('passportExpiryDate', 'Expiry Date *'),
  choice('familyMembers', 'Family Member *'),
  known('relationshipWithMember', 'Relationship With Member'),
  anyDay('memberDOB', 'Member Date of Birth'),
  ...supportiveDocument(request, mode, 'Supportive Document'),
  ...photo(request, mode, 'Upload Photo *'),
  passportDeclaration,
  initiatorRemarks,
];

export const [NocPassportDependentScreen, NocPassportDependentMssScreen, NocPassportDependentFormScreen] =
  requestScreens({
    workflow: 'nocPassportDependent',
    process: ProcessId.nocPassportDependent,
    title: NocPassportDependent.title,
    routes: { own: 'nocPassportDependent', form: 'nocPassportDependentForm' },
    own: ({ NocPassportDependentStore }) => NocPassportDependentStore.nocPassportDependent,
    waiting: ({ NocPassportDependentStore }) => NocPassportDependentStore.nocPassportDependentMss,
    card: {
      waiting: [
        cell(Common.Designation, 'designation'),
        cell(Common.FatherName, 'father_name'),
        dateCell(Common.dob, 'dob'),
        dateCell(Common.dateOfJoiningQEB, 'doj'),
        cell(Common.presentAddress, 'present_address', '100%'),
        cell(Common.permanentAddress, 'permanent_address', '100%'),
        cell(Common.Category, 'category_name'),
        cell(Common.Division, 'division'),
        cell(Common.Office, 'office_name'),
        cell(Common.OfficeType, 'office_type_name'),
        cell(NocPassportDependent.familyMember, 'family_mem_name'),
        cell(NocPassportDependent.relationshipWithMember, 'relationship_name'),
        dateCell(NocPassportDependent.memberDOB, 'member_dob'),
        cell(NocPassportDependent.passportApplication, 'claim_type_name'),
        cell(Common.initiatorRemarks, 'remark', '100%'),
        statusCell,
        documentCell('Document', 'document_path', 'document_name'),
        documentCell('Photo', 'image_path', 'image_name'),
      ],
    },
    approval: { documents: true },
    form: {
      Model: NocPassportDependentDetails,
      fields,
      idIn: ['view'],
      done: { add: Common.requestAdd, edit: Common.requestUpdate },
    },
  });
