import { readBound } from '../core/bound';
import { NetworkOps } from '../services/NetworkOps';
import { chosen } from '../workflow/options';
import type { RequestModel } from '../workflow/requests/RequestModel';
import { ownRequest, stores } from '../workflow/workflowTesting';
import { LaptopMobileHandsetBuyBackDetails } from './devices/buyBack/LaptopMobileHandsetBuyBackDetails';
import { HandsetReimburseDetails } from './devices/handset/HandsetReimburseDetails';
import { LaptopReimburseDetails } from './devices/laptop/LaptopReimburseDetails';
import { DoubleHraDetails } from './doubleEstablishment/DoubleHraDetails';
import { GiftNotingDownDetails } from './giftNotingDown/GiftNotingDownDetails';
import { HigherStudyPermission } from './higherStudy/permission/HigherStudyPermission';
import { LeaveBalanceNewDetailsModel } from './leave/balanceRequests/LeaveBalanceNewDetailsModel';
import { NocPassportDependentDetails } from './noc/dependent/NocPassportDependentDetails';
import { NocLeaveCountryDetails } from './noc/leaveCountry/NocLeaveCountryDetails';
import { NocOtherExaminationDetails } from './noc/otherExamination/NocOtherExaminationDetails';
import { NocVisaDetails } from './noc/visa/NocVisaDetails';
import { SportsAndCultureActivityDetails } from './sportsAndCulture/SportsAndCultureActivityDetails';

/*
 * Stored requests as the demo never has them: without the id that people see, which their list knows, and with a
 * choice that is no longer on offer.
 */

interface Type {
  Model: new (store: typeof stores) => RequestModel;
  record: object;
  /** The field of the choice, and what it reads. */
  choice?: [id: string, label: string];
  /** Which text of a refusal is shown. Without it the request is only looked at. */
  says?: string;
}

const day = '2027-01-04';

const types: Record<string, Type> = {
  visa: { Model: NocVisaDetails, record: { data: { request_details: {} } }, says: 'Not now' },
  'leave country': {
    Model: NocLeaveCountryDetails,
    record: {
      data: {
        passport_issue_date: day,
        passport_expiry_date: day,
        leave_sanction_from: day,
        leave_sanction_to: day,
        visa_details: { 3: { visa_no: 'JP-1' } },
        declaration: true,
      },
    },
    says: 'Not now',
  },
  "dependant's passport": {
    Model: NocPassportDependentDetails,
    record: {
      passport_application_type_id: 1,
      claim_type_name: 'New',
      family_member_id: 12,
      family_mem_name: 'ROHAN',
      remark: 'A pilgrimage',
    },
    choice: ['familyMembers', 'ROHAN'],
    says: 'Not now',
  },
  'other examination': {
    Model: NocOtherExaminationDetails,
    record: {
      organization_name: 1,
      examination_name: 'Clerks',
      post: 'Clerk',
      not_vacancy_number: 7,
      last_submission_date: day,
      recruitment_type_id: 3,
      recruitment_type: 'Deputation',
      is_exp_certificate: false,
      remarks: 'Please',
    },
    choice: ['recruitmentType', 'Deputation'],
    says: 'Too long',
  },
  gift: {
    Model: GiftNotingDownDetails,
    record: {
      data: {
        gifted_date: day,
        wishes_from: 'Anil',
        relationship: 'Uncle',
        amount: 900,
        payment_type: 3,
        payment_type_name: 'Cash',
        gift_description: 'A pen',
        remarks: 'As the rules ask',
      },
    },
    choice: ['paymentType', 'Cash'],
    says: 'Not now',
  },
  event: {
    Model: SportsAndCultureActivityDetails,
    record: {
      data: { event_id: 1, event_name: 'Cup', eligibility_criteria: 'Played before', remarks: 'Batsman' },
    },
    choice: ['events', 'Cup'],
    says: 'Not now',
  },
  laptop: {
    Model: LaptopReimburseDetails,
    record: [{ request_for: 1, request_for_name: 'Laptop' }],
    choice: ['request_for', 'Laptop'],
  },
  handset: {
    Model: HandsetReimburseDetails,
    record: { List: [{ request_for: 2, buy_back_request_for: 'Data card' }] },
    choice: ['request_for', 'Data card'],
  },
  'buy-back': {
    Model: LaptopMobileHandsetBuyBackDetails,
    record: [{ buy_back_request_for: 1, request_for_name: 'Laptop' }],
    choice: ['requestFor', 'Laptop'],
  },
  'leave balance': {
    Model: LeaveBalanceNewDetailsModel,
    record: { leave_type_id: 2, leave_name: 'Earned Leave' },
    choice: ['leaveType', 'Earned Leave'],
  },
  'double establishment': {
    Model: DoubleHraDetails,
    record: [{ current_city_id: 12, current_city_name: 'Pune' }],
    choice: ['current_city_id', 'Pune'],
  },
  'higher study': {
    Model: HigherStudyPermission,
    record: {
      data: {
        course_id: 1,
        course_type: 'Law',
        university_id: 2,
        university_name: 'Delhi',
        from_date: day,
        to_date: day,
        is_higher_studies_incentive: true,
      },
    },
    choice: ['course_id', 'Law'],
    says: 'Too long',
  },
};

const refusal = {
  status: 422,
  message: 'Not now',
  data: { reason: 'Refused', validation_errors: { remarks: { max: 'Too long' } } },
};

describe.each(Object.entries(types))('%s', (_, { Model, record, choice, says }) => {
  /** Opens the request where all that the form offers is answered in the same way. */
  const opened = async (mode: 'edit' | 'view', offers: object) => {
    jest
      .spyOn(NetworkOps, 'get')
      .mockImplementation(async (path) => (path.endsWith('/45') ? { status: 200, data: record } : offers));
    const request = new Model(stores);
    await request.open(mode, { ...ownRequest(45), uniqueId: 'X-45' });
    return request;
  };
  const read = (request: RequestModel) => {
    const options = readBound(request, choice?.[0]);
    return Array.isArray(options) ? chosen(options)?.label : undefined;
  };

  if (says)
    test('a change keeps the choice, goes out under the id, and tells what the service says first', async () => {
      const put = jest.spyOn(NetworkOps, 'put').mockResolvedValue(refusal);
      const request = await opened('edit', { status: 200, data: [] });
      expect(read(request)).toBe(choice?.[1]);
      expect(await request.save('edit')).toEqual({ status: false, message: says });
      expect(JSON.stringify(put.mock.lastCall)).toContain('X-45');
    });

  test('a view needs the request alone', async () => {
    jest.spyOn(console, 'warn').mockImplementation();
    expect(read(await opened('view', { status: 500 }))).toBe(choice?.[1]);
  });
});
