/*
 * Gives the rest of the app its endpoint addresses. The table joins one prefix per service and
 * version with the endpoint's own part, and its values stay relative, so callers can append ids
 * and a query. `NetworkOps` hands such a path to `urlFor` just before a request; `urlFor` sets the
 * query aside, passes each segment of the rest through `encodePart` and puts `ACTIVE_HOST` in
 * front. Nothing here changes after loading, so calls need no order.
 */
import { ACTIVE_HOST } from './settings';

/**
 * Passed on so that callers can take the host from the same module as the endpoints. The import
 * above is still needed, because `urlFor` uses the name itself.
 */
export { ACTIVE_HOST };

/**
 * Prefixes have no slash at either end: `urlFor` adds the one after the host and each table entry
 * adds its own, so `Login` becomes `api-auth/auth/v1/login`. A slash too many would reach the
 * server, since `urlFor` keeps empty segments.
 */
const auth = 'api-auth/auth/v1';
/**
 * Lies below `attendance` but is written out in full, so a new version there has to be entered
 * here as well. `MyLeave` in the table yields exactly this address.
 */
const myLeaves = 'api-lta/lta/v1/my-leaves';
const attendance = 'api-lta/lta/v1';
/**
 * Stands beside version 1 instead of replacing it: the regularization requests go here, while
 * their `in-out-time` lookup stays on `attendance`. To move one endpoint, change the prefix in its
 * table entry, not this constant.
 */
const attendanceV2 = 'api-lta/lta/v2';
/**
 * The version comes before the area, so `approval` and `dashboard` share
 * `api-workflow/workflow/v1` and a version change concerns both.
 */
const approval = 'api-workflow/workflow/v1/approval';
const dashboard = 'api-workflow/workflow/v1/dashboard';
const benefits = 'api-cnb/cb/v1';
/**
 * `LocalTravelAllowance` and `localTravelAllowanceV2` end in the same segment and differ in this
 * prefix alone, so mixing up the two keys still gives a well-formed address.
 */
const benefitsV2 = 'api-cnb/cb/v2';
const relations = 'api-er/er/v1';
const relationsV2 = 'api-er/er/v2';
/**
 * Two entries with this prefix need care. `officetype` already carries a query, so further
 * parameters must be joined with `&`, not `?`. `processList` has an empty segment between its two
 * slashes, which `urlFor` must keep.
 */
const coreHr = 'api-corehr/corehr/v1';
const payroll = 'api-payroll/payroll/v1';
const notification = 'api-notification/notification/v1';
const document = 'api-document/document/v1';

/** Every endpoint of the organisation's API, relative to its address. */
export const ServiceEnum = {
  // authentication
  Login: `${auth}/login`,
  CreateMpin: `${auth}/mpin-create`,
  ChangeMpin: `${auth}/change-mpin`,
  VerifyOtp: `${auth}/verify-otp`,
  CheckUpdate: `${auth}/check-update`,
  MpinLogin: `${auth}/mpin-login`,
  MpinReset: `${auth}/mpin-reset`,
  Logout: `${auth}/logout`,
  essMenu: `${auth}/ess-menu`,
  mssMenu: `${auth}/mss-menu`,
  UserDetails: `${auth}/user-details`,
  GetUserRights: `${auth}/mss-link`,
  CheckMpin: `${auth}/check-mpin`,

  // leave, time and attendance: own leaves
  LeavesAvailable: `${myLeaves}/available-list`,
  leaveDuration: `${myLeaves}/duration`,

  // leave, time and attendance
  PendingApprove: `${attendance}/apply-leave/approval-list`,
  AttendanceList: `${attendance}/employee-calendar`,
  ApproveRegularization: `${attendance}/attendance-regularization-approvals/approve`,
  AttendanceYears: `${attendance}/employee-calendar/attendance-year`,
  LeaveReason: `${attendance}/leave-reasons`,
  LeaveStatus: `${attendance}/leave-status`,
  LeaveEncashment: `${attendance}/leave-encashment`,
  Encashableleaves: `${attendance}/leave-encashment/encashable-leaves`,
  OutstationIntimation: `${attendance}/outstation-intimation`,
  approvalListing: `${attendance}/leave-encashment/approval-listing`,
  OutstationListing: `${attendance}/outstation-intimation/approval-listing`,
  MyLeave: `${attendance}/my-leaves`,
  AppliedLevae: `${attendance}/apply-leave/approval-list`,
  GetHolidays: `${attendance}/employee-calendar/holidays`,
  BiometricStatus: `${attendance}/biometric-status`,
  GetRegularType: `${attendance}/regularization-type`,
  otaWorkHoliday: `${attendance}/work-holiday/overtime-allowance`,
  GetRegularTime: `${attendance}/attendance-regularization-requests/in-out-time`,
  GetLeaveCount: `${attendance}/pending-count-leave`,
  preApproval: `${attendance}/preapproval-work`,
  preApprovalList: `${attendance}/preapproval-work/approval-listing`,
  GetRegularizationCount: `${attendance}/attendance-regularization-pendingcount`,
  EssProces: `${attendance}/ess-process`,
  joiningDuty: `${attendance}/joining-duty`,

  // leave, time and attendance, version 2
  attendanceRegularizationAppliedRequest: `${attendanceV2}/attendance-regularization-requests/biometric-change-date-check`,
  EssAttendanceRegularization: `${attendanceV2}/attendance-regularization-requests`,
  MssAttendanceRegularization: `${attendanceV2}/attendance-regularization-approvals`,
  leaveTypes: `${attendanceV2}/leave-types`,
  leaveBalance: `${attendanceV2}/leave-balance`,

  // approval workflow
  ActionHistory: `${approval}/histories`,
  ReviewLeave: `${approval}/review`,
  ApproveLeave: `${approval}/approve`,
  RejectLeave: `${approval}/reject`,
  SelectiveRevert: `${approval}/selective-revert`,
  DispatchLeave: `${approval}/dispatch`,
  PostFacto: `${approval}/post-facto`,
  RevertLeave: `${approval}/revert`,
  addReviewer: `${approval}/reviewer`,
  GetActionHistoryDetails: `${approval}/history`,
  PageAccess: `${approval}/workflow-page-access`,

  // workflow counts
  GetNotificationCount: `${dashboard}/pending-manager-requests`,

  // compensation and benefits
  NewspaperAllowance: `${benefits}/newspaper-allowance`,
  TravelAllowance: `${benefits}/travel-allowance`,
  EssNewspaperAllowance: `${benefits}/ess-reimbursement-list`,
  OtaReimburse: `${benefits}/claim-settlement-request`,
  otaReimbursement: `${benefits}/ota-request`,
  EmployeeDa: `${benefits}/employee-da`,
  OtaRequest: `${benefits}/ota-request`,
  otaRequestDetailDelete: `${benefits}/ota-request-detail`,
  GetNewspaperCount: `${benefits}/newspaper-request-count`,
  MedicalAllowance: `${benefits}/medical-allowance`,
  medicaAllowanceReview: `${benefits}/medical-allowance/review-update`,
  LocalTravelAllowance: `${benefits}/conveyance-reimbursement-request`,
  LtcHometown: `${benefits}/bharat-darshan`,
  LtcHometownAmountUpdate: `${benefits}/bharat-darshan-amount`,
  LtcDestination: `${benefits}/destination-change`,
  HouseEmpDetails: `${benefits}/house-emp-details`,
  ChangeDestination: `${benefits}/destination-change`,
  Destination: `${benefits}/ltc-destination`,
  HouseOnLease: `${benefits}/house-lease`,
  BharatDarshan: `${benefits}/bharat-darshan`,
  BlockYear: `${benefits}/ltc-block-year`,
  CafeteriaDetail: `${benefits}/cafeteria-allowance-request`,
  AllowanceCategory: `${benefits}/cafeteria-allowance`,
  CafeteriaAllowancePercentage: `${benefits}/cafeteria-allowance-percent`,
  ModeTravel: `${benefits}/mode-travel`,
  ClassTravel: `${benefits}/class-travel`,
  DoubleHra: `${benefits}/double-hra`,
  DoubleHraReview: `${benefits}/double-hra/review`,
  ClaimAppliedFor: `${benefits}/cpf-withdraw-purpose`,
  PurposeOfClaim: `${benefits}/cpf-claim-types`,
  CpfDetails: `${benefits}/cpf-settlement-request`,
  HigherStudies: `${benefits}/higher-studies`,
  BenevolentList: `${benefits}/benevolent-fund`,
  benevolentFundReasons: `${benefits}/benevolent-fund-reasons`,
  benevolentFund: `${benefits}/benevolent-fund`,
  AddSanctionFund: `${benefits}/benevolent-fund/after-review`,
  HandsetDataCommunicationTypes: `${benefits}/handset-data-communication-types`,
  briefcaseReimbursement: `${benefits}/briefcase-reimbursement`,
  briefcaseReimbursementReview: `${benefits}/briefcase-reimbursement-reviewer`,
  MobileHandsetReimbursementRequest: `${benefits}/mobile-handset-reimbursement-request`,
  LaptopReqFor: `${benefits}/laptop-req-for`,
  laptopReimbursement: `${benefits}/laptop-reimbursement`,
  mobileHandsetList: `${benefits}/mobile-handset-reimbursement-request`,
  cpfRequestCasteCertificateVerified: `${benefits}/cpf-request-caste-certificate-verified`,
  otherReimbursement: `${benefits}/other-allowance`,
  laptopApprovedAmount: `${benefits}/laptop-approved-amount`,
  laptopMobileHandsetBuyBack: `${benefits}/handset-buyback`,
  laptopMobileHandsetBuyBackReqFor: `${benefits}/buyback-request`,
  laptopMobileHandsetBuyDetails: `${benefits}/buy-back-detail`,
  handsetApproved: `${benefits}/handset-approved`,

  // compensation and benefits, version 2
  localTravelAllowanceV2: `${benefitsV2}/conveyance-reimbursement-request`,

  // employee relations
  GrievanceList: `${relations}/employee`,
  GrievanceCategory: `${relations}/grievance-category`,
  GrievanceActionHistory: `${relations}/action-history`,
  GrievancereferenceId: `${relations}/referenceId`,
  GrievanceEdit: `${relations}/employee-edit`,
  CreateGrievance: `${relations}/employee-create`,
  GrievanceDetails: `${relations}/employee-view`,
  MovableProperty: `${relations}/movable-property`,
  movablePropertyConfirmation: `${relations}/movable-property-confirmation`,
  movablePropertyConfirmationMss: `${relations}/movable-property-confirmation-mss`,
  immovablePropertyConfirmation: `${relations}/immovable-confirmation`,
  immovablePropertyConfirmationMss: `${relations}/immovable-confirmation-mss`,
  ImmovableProperty: `${relations}/im-movable-property`,
  MedicalCardView: `${relations}/medical-card-view`,
  MedicalCreate: `${relations}/medical-card-create`,
  MedicalUpdate: `${relations}/medical-card-update`,
  HigherStudiesCourseType: `${relations}/course-type`,
  HigherStudiesUniversity: `${relations}/university-name`,
  ErPrevCourse: `${relations}/noc-higher-studies/add-view`,
  NocHigherStudies: `${relations}/noc-higher-studies`,
  NameOfPatient: `${relations}/patient-list`,
  HospitalList: `${relations}/hospitals-list`,
  MedicalDetail: `${relations}/medical-employee-serving-view`,
  MedicalAuthList: `${relations}/medical-employee-serving-list`,
  MedicalAuthCreate: `${relations}/medical-employee-serving`,
  MedicalAuthView: `${relations}/medical-employee-serving-view`,
  nocPassportView: `${relations}/noc-passport/view`,
  passportApplicationType: `${relations}/noc-passport/application-type`,
  passportApplicationDetail: `${relations}/noc-passport/detail`,
  nocPassport: `${relations}/noc-passport`,
  nocVisa: `${relations}/noc-visa`,
  nocVisaAddView: `${relations}/noc-visa/add-view`,
  nocLeaveCountry: `${relations}/noc-leave`,
  nocLeaveCountryAddView: `${relations}/noc-leave/add-view`,
  nocOtherExamination: `${relations}/noc-other-exam`,
  recruitmentType: `${relations}/recruitment-type`,
  nocOtherExamCount: `${relations}/noc-other-exam-count`,
  nocPassportDependent: `${relations}/noc-passport-dependent`,
  questionnaireList: `${relations}/question-list`,
  surveyType: `${relations}/survey-type`,
  surveyAnswerType: `${relations}/answer-type`,
  surveyQuestion: `${relations}/question`,
  surveyCreation: `${relations}/survey`,
  surveyParticipate: `${relations}/employee-survey`,
  surveyAddView: `${relations}/survey-part/addview`,
  addSurvey: `${relations}/survey-part`,
  surveyQuestions: `${relations}/survey-questions`,
  giftNotingDown: `${relations}/gift-noting`,
  paymentTypes: `${relations}/payment-type`,
  eventList: `${relations}/event-list`,
  sportsCulture: `${relations}/sports-culture`,

  // employee relations, version 2
  MedicalCard: `${relationsV2}/medical-card-list`,

  // core HR
  EmpSearch: `${coreHr}/qebemployeemaster/get-employee-list-by-office`,
  EmployeeList: `${coreHr}/employeemaster/list`,
  EmpListSearch: `${coreHr}/employee/dropdown`,
  office: `${coreHr}/qebofficemaster/get-all-offices`,
  officetype: `${coreHr}/qebofficemastercontroller/get-all-office-types?is_active=1`,
  PolicyList: `${coreHr}/policy-master-listing`,
  divisionList: `${coreHr}/qebcellmaster/division-list`,
  sectionList: `${coreHr}/section/list`,
  designationList: `${coreHr}/qebdesignationmaster/get-designation-by-cadre`,
  GetFilterStatus: `${coreHr}/filter/process-status`,
  processStatuses: `${coreHr}/processstatus/process-statuses`,
  GetMyProfile: `${coreHr}/employee-profile`,
  GetRetirementDetails: `${coreHr}/retirement-benefit/emp-details`,
  GetRetirementBenefit: `${coreHr}/retirement-benefit`,
  EssProcess: `${coreHr}/ess-process`,
  StepUpEmployees: `${coreHr}/step-up/employeeDetails`,
  RelationshipTypes: `${coreHr}/relationship/types`,
  City: `${coreHr}/citymaster/cities`,
  Country: `${coreHr}/qebcountrymaster/list`,
  State: `${coreHr}/qebstatemaster/get-filtered-states`,
  FamilyDetails: `${coreHr}/employeemaster/my-family-details`,
  EmployeeRmStatus: `${coreHr}/employee-div-sec-status`,
  Cadre: `${coreHr}/qebcadremaster/get-cadre-list`,
  employeePictureUpdate: `${coreHr}/employee-profile-picture`,
  profileUpdate: `${coreHr}/rm_profile_update`,
  categories: `${coreHr}/categorymaster/categories`,
  requestTypeList: `${coreHr}/request-type-list`,
  employeeProfilePpdate: `${coreHr}/employee-profile-update`,
  autocompleteWithDynamicFields: `${coreHr}/employee/autocomplete-with-dynamic-fields`,
  serviceBook: `${coreHr}/service-book`,
  // with two slashes, as the server knows it
  processList: `${coreHr}//role/screen-list`,
  circulars: `${coreHr}/circular-upload`,

  // payroll
  GetAdvances: `${payroll}/advance-request`,
  AdvanceType: `${payroll}/advance-master/types`,
  AdvanceStatus: `${payroll}/payroll-status`,
  GetPaySlip: `${payroll}/report/employee-pay-slip`,
  GetPaySlipPdf: `${payroll}/report/employee-pay-slip-pdf`,

  // notifications
  GetNotificationData: `${notification}/bell-notification-view-all`,
  alertNotify: `${notification}/flyer-notification`,

  // documents
  UploadDocument: `${document}/upload`,
  GetDocument: `${document}/get-document`,
} as const;

/** The full address of a path, or none for an empty path. Throws when an id in it leads to another service. */
export function urlFor(path: string | undefined): string | undefined {
  // Without this check an empty path would turn into the bare host with a slash, a valid address
  // that is no endpoint. The callers in `NetworkOps` replace the missing result with an empty
  // string.
  if (!path) return undefined;
  // Only the part before the first `?` is encoded here; callers must encode query values
  // themselves, and an id containing `?` must arrive with it already escaped. Later question marks
  // stay in the query, because the rest is cut from the whole path and not taken from this split.
  const [place = ''] = path.split('?');
  // Splitting before encoding keeps the slashes as separators. The query is cut off by the length
  // of the unencoded `place`: for `api-er/er/v1/employee-view/a b?x=1` that is 30, which leaves
  // `?x=1`, whereas the encoded text has 32 characters and would lose `?x`. Without a query the
  // slice is empty.
  return `${ACTIVE_HOST}/${place.split('/').map(encodePart).join('/')}${path.slice(place.length)}`;
}

/** Ids come from the server and may hold anything. What is encoded already stays as it is. */
function encodePart(part: string): string {
  // URL parsers resolve `.` and `..`, also when spelled `%2e`, so an id of that form would climb
  // out of its endpoint. This alternative must match the whole segment: `..` and `.%2E` throw,
  // `v1.2` passes. An escaped slash or backslash is refused anywhere in a segment, since a server
  // may decode it into a separator. The error arises before the request starts: `get` catches it
  // and returns nothing, while `post`, `patch`, `put` and `delete` reject.
  if (/^(\.|%2e){1,2}$|%2f|%5c/i.test(part)) throw new Error('A path must not leave its service');
  // The percent sign is among the characters kept, so `a%20b` does not become `a%2520b`; a literal
  // percent sign in an id must therefore arrive as `%25`. `#` is encoded, as it would otherwise
  // cut the address off as a fragment. `\w` covers ASCII only, so `é` becomes `%C3%A9`. The `u`
  // flag hands over an emoji as one character; split into surrogate halves, it would make
  // `encodeURIComponent` throw.
  return part.replace(/[^\w.~!$&'()*+,;=:@%-]/gu, encodeURIComponent);
}
