import { Images } from '../../assets/Images';
import type { FieldList } from '../../components/common/forms/fields';
import { ProcessId, StatusId } from '../../core/constants';
import { dashDate } from '../../core/dates';
import { strings } from '../../core/strings';
import { type CellOf, rowCell } from '../../workflow/requests/cells';
import {
  choice,
  closedIf,
  date,
  declaration,
  digits,
  document,
  infoBlock,
  locked,
  longText,
  numeric,
  optional,
  text,
} from '../../workflow/requests/formFields';
import type { FormMode } from '../../workflow/requests/RequestModel';
import { requestScreens } from '../../workflow/requests/RequestScreens';
import { inStatus } from '../../workflow/requests/rows';
import { HouseEssModel, problems } from './HouseEssModel';

const { HouseOn, Common } = strings;
const DETAILS = 'Enter details';

const day = (id: string, name: string, first = '1950-01-01') => date(id, name, first, '2050-01-01');

const detail = (id: string, headerName: string) => optional(text(id, headerName, DETAILS));

const fields = (lease: HouseEssModel, mode: FormMode): FieldList => {
  const { leaseAmount } = lease.store.AuthStore;
  const ofBuilding = (id: string, name: string) =>
    closedIf(lease.hasNoAdvance, optional(day(id, name, '2000-01-01')));
  return [
    infoBlock(
      ['Employee name', Images.user, lease.empName],
      ['Scale Of pay', Images.PayScale, lease.scaleOfPay],
      ['Request Date', Images.Leave, dashDate(lease.presentDay)],
      ['Designation', Images.designation, lease.designation],
      ['Basic Pay', Images.division, lease.presentPay],
    ),
    {
      ...numeric('lease_amount', HouseOn.presentEntitlement, DETAILS),
      initialValue: leaseAmount,
      editable: true,
    },
    { ...numeric('req_lease_amount', HouseOn.leaseAmount, DETAILS), maxLength: 7 },
    {
      id: 'addOwner',
      type: 'addOwner',
      placeHolder: 'Add Owner',
      types: mode,
      require: true,
      section: 'Owner',
    },
    {
      ...text('owner_pan', HouseOn.ownerPan, HouseOn.ownerPan),
      autoCapitalize: 'characters',
      problem: problems.owner_pan,
    },
    {
      ...digits('bank_account', HouseOn.bankDetail, HouseOn.bankDetail),
      problem: problems.bank_account,
    },
    {
      ...text('bank_ifsc', HouseOn.bankIFSC, HouseOn.bankIFSC),
      autoCapitalize: 'characters',
      problem: problems.bank_ifsc,
    },
    { ...day('lease_start_date', HouseOn.leasePeriodFrom), section: 'Lease' },
    day('lease_end_date', HouseOn.leasePeriodTo),
    locked(day('dob', HouseOn.DOB)),
    optional(day('superanuation', HouseOn.DOS)),
    text('posting', HouseOn.posting, HouseOn.posting),
    { ...detail('premises', HouseOn.premisesAssessed), section: 'Premises' },
    detail('unit_type', HouseOn.singleUnitOrNot),
    detail('plinth_arear', HouseOn.totalArea),
    detail('area_on_rent', HouseOn.portionOnRent),
    detail('area_shared', HouseOn.portionShared),
    detail('carpet_area', HouseOn.additionSubs),
    { ...detail('hba_received', HouseOn.detailOfHba), keyboardType: 'numeric' },
    detail('rental_area', HouseOn.rentalValue),
    choice('hba_value', HouseOn.whetherHba, DETAILS),
    ofBuilding('possession_date', HouseOn.DOP),
    ofBuilding('occupation_date', HouseOn.DOO),
    ofBuilding('submission_date', HouseOn.submissionDate),
    detail('remarks', HouseOn.descArea),
    longText('address', HouseOn.completeAddress, DETAILS, 500),
    text('accomd_desc', HouseOn.description_of_acc, DETAILS),
    { ...document('leaseDeed', HouseOn.leaseDeed), section: 'Documents' },
    document('uploadPan', HouseOn.uploadPan),
    document('affidavit', HouseOn.affidavit),
    document('preReceipt', HouseOn.preReceipt),
    document('rentalAssessment', HouseOn.rentalAssessment),
    document('consentLetter', HouseOn.consentLetter),
    document('ownershipProof', HouseOn.ownershipProof),
    document('floorPlan', HouseOn.floorPlan),
    document('employeeUnderTaking', HouseOn.employeeUnderTaking),
    document('appliedFillIn', HouseOn.appliedFillIn),
    mode !== 'view' && declaration('check1', HouseOn.checkText),
  ];
};

/** They stand two in a line, for there are many, and all of them always. */
const documents = [
  ['Lease Deed', 'lease'],
  ['Pan Document', 'pan'],
  ['Affidavit Document', 'affidavit'],
  ['Receipt Document', 'receipt'],
  ['Application Document', 'application'],
  ['Rental Document', 'rental'],
  ['Consent Document', 'consent'],
  ['OwnerShip Document', 'ownership'],
  ['Floor Document', 'floor'],
  ['Undertake Document', 'undertake'],
].map(
  ([name = '', kind]): CellOf =>
    ({ details = {} }) => ({
      type: 'attachment',
      name,
      value: String(details[`${kind}_document_path`] ?? ''),
      docName: String(details[`${kind}_document_name`] ?? ''),
    }),
);

export const [HouseLeaseScreen, HouseLeaseMssScreen, HouseLeaseFormScreen] = requestScreens({
  workflow: 'houseOn',
  process: ProcessId.houseOnLease,
  title: HouseOn.title,
  routes: { own: 'houseLease', form: 'houseOnForm' },
  own: ({ HouseOnStore }) => HouseOnStore.houseOnData,
  waiting: ({ HouseOnStore }) => HouseOnStore.houseOnDataMss,
  card: {
    canEdit: inStatus(StatusId.reverted, StatusId.rejected),
    own: documents,
    waiting: [
      rowCell(Common.Office, 'office_name'),
      rowCell(Common.OfficeType, 'office_type_name'),
      rowCell(Common.Designation, 'designation_name'),
      ...documents,
    ],
  },
  approval: {},
  form: {
    Model: HouseEssModel,
    fields,
    editVerb: 'Update',
    done: { add: HouseOn.apply, edit: HouseOn.update },
  },
});
