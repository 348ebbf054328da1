import { APP_STORE_PAGE, PLAY_STORE_PAGE } from '../services/settings';

/** The ids by which the workflow server knows each type of request. */
export const ProcessId = {
  appliedLeave: '82',
  leaveBalanceNew: '745',
  leaveAbsenteeism: '244',
  newspaperAllowanceId: '169',
  grievanceId: '19',
  OtaId: '176', // overtime, earlier process
  movableProperty: '111',
  movablePropertyConfirmation: '622',
  immovableProperty: '112',
  immovablePropertyConfirmation: '628',
  ltcHometown: '141', // also Bharat Darshan
  ltcHometownChange: '134',
  ltcDestinationChange: '158',
  houseOnLease: '230',
  medicalCard: '104',
  cafeteria: '135',
  travelCard: '167', // travel reimbursement
  travelModeClass: '53',
  doubleEstablishment: '162',
  doubleEstablishmentRequest: '740',
  cpfClaim: '188', // provident fund
  statusCPF: '678', // provident-fund claim on tenure
  higherStudy: '166', // higher study incentive
  higherStudyEr: '180', // higher study request
  employeeProfileUpdate: '31', // photo of the first-login profile update
  benevolent: '179',
  benevolentFundSanctionLetter: '640',
  medicalAuthorization: '80',
  laptopReimburse: '556',
  nocPassport: '131',
  nocPassportLetter: '133',
  nocVisa: '136',
  nocVisaLetter: '143',
  nocLeaveCountry: '155',
  nocOtherExamination: '545',
  nocPassportDependent: '611',
  dataCommunication: '555',
  dataCommunication1: '704', // second process of the same request
  mobileHandset: '752',
  mobileHandsetLetter: '681',
  questionnaire: '280',
  surveyCreation: '286',
  editProfile: '624',
  briefCase: '554',
  briefcaseReimbursementLetter: '679',
  leaveEncashment: '95',
  outstationIntimation: '557',
  mobileHandsetBuyBack: '558',
  laptopBuyBackReimbursement: '753',
  medicalAllowance: '168',
  localTravelAllowance: '91',
  localTravelAllowanceRequest: '154',
  preApproval: '483',
  attendanceRegularization: '721',
  otherReimbursement: '170',
  giftNotingDown: '172',
  sportsAndCultureActivity: '193',
  joinDuty: '522',
  computerEmployeeAdvance: '149',
  festivalEmployeeAdvance: '147',
  otaReimbursement: '192',
} as const;

export const StatusId = {
  pendingReview: 2,
  reviewed: 3,
  approved: 4,
  reverted: 5,
  rejected: 6,
  cancelled: 7,
  pendingApproval: 8,
  reviewerAdded: 9,
  selectiveRevert: 10,
  draft: 11,
  withdrawn: 12,
} as const;

/** The names of a request's status ids. */
export const Status: Readonly<Record<number, string>> = {
  1: 'Initiated',
  2: 'Pending Review',
  3: 'Reviewed',
  4: 'Approved',
  5: 'Reverted',
  6: 'Rejected',
  7: 'Cancelled',
  8: 'Pending Approval',
  9: 'New Reviewer Added',
  10: 'Selective Revert',
  11: 'Draft',
  12: 'Withdrawn',
  13: 'Pending',
  14: 'Surrendered',
};

/** The pages that the update offer opens. */
export const STATIC_PAGE_URL = { PlayStore: PLAY_STORE_PAGE, AppStore: APP_STORE_PAGE } as const;
