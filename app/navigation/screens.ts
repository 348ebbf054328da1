import { type ComponentType, createElement } from 'react';
import type { ScreenProps } from '../core/navigation';
import type { signedInRoutes, signedOutRoutes } from '../core/routeNames';
import { MainScreen } from '../screens/auth/MainScreen';

type Screen = ComponentType<ScreenProps>;

/** Gives a screen. Only the one on which a new phone opens is at hand at once. */
export type LoadScreen = () => Screen | Promise<Screen>;

/** The two stacks stand in each other under these names. */
type Nested = 'logout' | 'dashBoardStack';

/** The screens behind the sign-in. */
export const signedInScreens: Record<Exclude<(typeof signedInRoutes)[number], Nested>, LoadScreen> = {
  // session and home
  LoginWithMpin: () => import('../screens/auth/LoginWithMpinScreen').then((page) => page.LoginWithMpinScreen),
  reset: () => import('../screens/auth/ResetScreen').then((page) => page.ResetScreen),
  CreateMpin: () => import('../screens/auth/CreateMpinScreen').then((page) => page.CreateMpinScreen),
  dashBoard: () => import('../screens/dashboard/DashboardScreen').then((page) => page.DashboardScreen),
  CreateNewMpinOtp: () =>
    import('../screens/auth/CreateNewMpinOtpScreen').then((page) => page.CreateNewMpinOtpScreen),
  notification: () =>
    import('../screens/dashboard/NotificationScreen').then((page) => page.NotificationScreen),
  profile: () => import('../features/profile/ProfileScreen').then((page) => page.ProfileScreen),
  settings: () => import('../screens/dashboard/SettingsScreen').then((page) => page.SettingsScreen),
  ResetPasswordSuccess: () =>
    import('../screens/auth/ResetPasswordSuccessScreen').then((page) => page.ResetPasswordSuccessScreen),
  login: () => import('../screens/auth/LoginScreen').then((page) => page.LoginScreen),
  // kit
  timePicker: () =>
    import('../components/common/fields/TimePicker').then((page) => () => createElement(page.TimePicker)),

  // request workflow
  actionHistory: () =>
    import('../workflow/history/ActionHistoryScreen').then((page) => page.ActionHistoryScreen),
  leaveRevert: () =>
    import('../workflow/history/SelectiveRevertScreen').then((page) => page.SelectiveRevertScreen),
  AddReviewer: () => import('../workflow/reviewer/AddReviewerScreen').then((page) => page.AddReviewerScreen),

  // leave
  leave: () => import('../features/leave/LeaveScreen').then((page) => page.LeaveScreen),
  applyLeave: () => import('../features/leave/form/LeaveFormScreen').then((page) => page.LeaveFormScreen),
  leaveRequests: () => import('../features/leave/LeaveMssScreen').then((page) => page.LeaveMssScreen),
  editLeave: () => import('../features/leave/OlderLeaveScreens').then((page) => page.EditLeaveScreen),
  ViewLeave: () => import('../features/leave/OlderLeaveScreens').then((page) => page.ViewLeaveScreen),
  leaveEncashment: () =>
    import('../features/leave/encashment/screens').then((page) => page.LeaveEncashmentScreen),
  LeaveEncashmentForm: () =>
    import('../features/leave/encashment/screens').then((page) => page.LeaveEncashmentFormScreen),
  leaveEncashmentMss: () =>
    import('../features/leave/encashment/screens').then((page) => page.LeaveEncashmentMssScreen),
  leaveBalanceNew: () =>
    import('../features/leave/balanceRequests/screens').then((page) => page.LeaveBalanceNewScreen),
  leaveBalanceNewMss: () =>
    import('../features/leave/balanceRequests/screens').then((page) => page.LeaveBalanceNewMssScreen),
  leaveBalanceNewForm: () =>
    import('../features/leave/balanceRequests/screens').then((page) => page.LeaveBalanceNewFormScreen),
  joinDuty: () => import('../features/leave/JoinDutyScreen').then((page) => page.JoinDutyScreen),

  // attendance and movement
  attandence: () =>
    import('../features/attendance/MyAttendanceScreen').then((page) => page.MyAttendanceScreen),
  attendanceRegularization: () =>
    import('../features/attendance/regularization/screens').then(
      (page) => page.AttendanceRegularizationScreen,
    ),
  attendanceRegularizationForm: () =>
    import('../features/attendance/regularization/screens').then(
      (page) => page.AttendanceRegularizationFormScreen,
    ),
  attendanceRegularizationMss: () =>
    import('../features/attendance/regularization/screens').then(
      (page) => page.AttendanceRegularizationMssScreen,
    ),
  PreApprovalForm: () =>
    import('../features/outstation/preApproval/screens').then((page) => page.PreApprovalFormScreen),
  PreApproval: () =>
    import('../features/outstation/preApproval/screens').then((page) => page.PreApprovalScreen),
  PreApprovalMss: () =>
    import('../features/outstation/preApproval/screens').then((page) => page.PreApprovalMssScreen),
  outstationIntimation: () =>
    import('../features/outstation/intimation/screens').then((page) => page.OutstationIntimationScreen),
  outstationForm: () =>
    import('../features/outstation/intimation/screens').then((page) => page.OutstationIntimationFormScreen),
  outstationIntimationMss: () =>
    import('../features/outstation/intimation/screens').then((page) => page.OutstationIntimationMssScreen),

  // reimbursement claims
  newspaperReimburse: () =>
    import('../features/reimbursement/newspaper/screens').then((page) => page.NewspaperReimburseScreen),
  addExpense: () =>
    import('../features/reimbursement/newspaper/screens').then((page) => page.NewspaperReimburseFormScreen),
  applyOTA: () =>
    import('../features/reimbursement/overtime/older/screens').then((page) => page.ApplyOtaScreen),
  MssNewspaper: () =>
    import('../features/reimbursement/newspaper/screens').then((page) => page.NewspaperReimburseMssScreen),
  otaReimburse: () =>
    import('../features/reimbursement/overtime/older/screens').then((page) => page.OtaReimburseScreen),
  ViewOTA: () =>
    import('../features/reimbursement/overtime/older/screens').then((page) => page.ApplyOtaScreen),
  TravelForm: () =>
    import('../features/reimbursement/travel/screens').then((page) => page.TravelReimburseFormScreen),
  travelReimburseMss: () =>
    import('../features/reimbursement/travel/screens').then((page) => page.TravelReimburseMssScreen),
  travelReimburse: () =>
    import('../features/reimbursement/travel/screens').then((page) => page.TravelReimburseScreen),
  otaReimbursement: () =>
    import('../features/reimbursement/overtime/screens').then((page) => page.OtaReimbursementScreen),
  otaReimbursementMss: () =>
    import('../features/reimbursement/overtime/screens').then((page) => page.OtaReimbursementMssScreen),
  otaReimbursementForm: () =>
    import('../features/reimbursement/overtime/screens').then((page) => page.OtaReimbursementFormScreen),

  // payroll and funds
  myAdvance: () => import('../features/payroll/MyAdvanceScreen').then((page) => page.MyAdvanceScreen),
  salary: () => import('../features/payroll/SalaryScreen').then((page) => page.SalaryScreen),
  cpfClaim: () => import('../features/cpf/screens').then((page) => page.CpfClaimScreen),
  cpfClaimMss: () => import('../features/cpf/screens').then((page) => page.CpfClaimMssScreen),
  cpfClaimApply: () => import('../features/cpf/screens').then((page) => page.CpfClaimFormScreen),
  benevolent: () => import('../features/benevolent/screens').then((page) => page.BenevolentScreen),
  benevolentMss: () => import('../features/benevolent/screens').then((page) => page.BenevolentMssScreen),
  BenevolentFrom: () => import('../features/benevolent/screens').then((page) => page.BenevolentFormScreen),

  // profile, grievances and information pages
  holidays: () => import('../features/information/HolidaysScreen').then((page) => page.HolidaysScreen),
  policies: () => import('../features/information/PoliciesScreen').then((page) => page.PoliciesScreen),
  documentsLettersAttachments: () =>
    import('../features/information/DocumentsLettersAttachmentsScreen').then(
      (page) => page.DocumentsLettersAttachmentsScreen,
    ),
  connect: () => import('../features/information/connect/ConnectScreen').then((page) => page.ConnectScreen),
  employeeList: () =>
    import('../features/information/connect/EmployeeListScreen').then((page) => page.EmployeeListScreen),
  newConversation: () =>
    import('../features/information/connect/NewConversationScreen').then(
      (page) => page.NewConversationScreen,
    ),
  chat: () => import('../features/information/connect/ChatScreen').then((page) => page.ChatScreen),
  myGrievance: () => import('../features/grievance/screens').then((page) => page.MyGrievanceScreen),
  applyGrievance: () => import('../features/grievance/screens').then((page) => page.GrievanceFormScreen),
  directory: () =>
    import('../features/information/directory/DirectoryScreen').then((page) => page.DirectoryScreen),
  directoryDetail: () =>
    import('../features/information/directory/DirectoryDetailScreen').then(
      (page) => page.DirectoryDetailScreen,
    ),
  viewGrievance: () => import('../features/grievance/screens').then((page) => page.GrievanceFormScreen),
  EditGrievance: () => import('../features/grievance/screens').then((page) => page.GrievanceFormScreen),
  profileUpdate: () =>
    import('../features/profile/firstLogin/ProfileUpdateScreen').then((page) => page.ProfileUpdateScreen),
  ProfileTab: () => import('../features/profile/ProfileTabScreen').then((page) => page.ProfileTabScreen),
  EditFrom: () => import('../features/profile/edits/screens').then((page) => page.EditProfileFormScreen),
  editMss: () => import('../features/profile/edits/screens').then((page) => page.EditProfileMssScreen),
  circular: () => import('../workflow/circulars/CircularsScreen').then((page) => page.CircularsScreen),

  // travel concession and housing
  ltcHometown: () => import('../features/ltc/concession/screens').then((page) => page.LtcHometownScreen),
  LtcHometownEncashmentForm: () =>
    import('../features/ltc/concession/screens').then((page) => page.LtcHometownFormScreen),
  ltcHometownMss: () =>
    import('../features/ltc/concession/screens').then((page) => page.LtcHometownMssScreen),
  ltcDestination: () =>
    import('../features/ltc/destination/screens').then((page) => page.LtcDestinationScreen),
  ltcDestinationMss: () =>
    import('../features/ltc/destination/screens').then((page) => page.LtcDestinationMssScreen),
  DestinationForm: () =>
    import('../features/ltc/destination/screens').then((page) => page.LtcDestinationFormScreen),
  houseLease: () => import('../features/houseLease/screens').then((page) => page.HouseLeaseScreen),
  houseLeaseMss: () => import('../features/houseLease/screens').then((page) => page.HouseLeaseMssScreen),
  houseOnForm: () => import('../features/houseLease/screens').then((page) => page.HouseLeaseFormScreen),
  doubleEstablishment: () =>
    import('../features/doubleEstablishment/screens').then((page) => page.DoubleEstablishmentScreen),
  doubleEstablishmentMss: () =>
    import('../features/doubleEstablishment/screens').then((page) => page.DoubleEstablishmentMssScreen),
  DoubleEstablishmentForm: () =>
    import('../features/doubleEstablishment/screens').then((page) => page.DoubleEstablishmentFormScreen),

  // medical benefits
  medicalCard: () =>
    import('../features/medicalCard/identityCard/screens').then((page) => page.MedicalCardScreen),
  medicalCardMss: () =>
    import('../features/medicalCard/identityCard/screens').then((page) => page.MedicalCardMssScreen),
  medicalCardApply: () =>
    import('../features/medicalCard/identityCard/screens').then((page) => page.MedicalCardFormScreen),
  MedicalAllowance: () =>
    import('../features/medicalAllowance/screens').then((page) => page.MedicalAllowanceScreen),
  MedicalAllowanceForm: () =>
    import('../features/medicalAllowance/screens').then((page) => page.MedicalAllowanceFormScreen),
  MedicalAllowanceMss: () =>
    import('../features/medicalAllowance/screens').then((page) => page.MedicalAllowanceMssScreen),
  medicalAuth: () =>
    import('../features/medicalCard/authorization/screens').then((page) => page.MedicalAuthScreen),
  medicalAuthorizationForm: () =>
    import('../features/medicalCard/authorization/MedicalAuthFormScreen').then(
      (page) => page.MedicalAuthFormScreen,
    ),
  medicalAuthMss: () =>
    import('../features/medicalCard/authorization/screens').then((page) => page.MedicalAuthMssScreen),

  // device reimbursements
  Briefcase: () => import('../features/devices/briefcase/screens').then((page) => page.BriefcaseScreen),
  BriefCaseReimburseForm: () =>
    import('../features/devices/briefcase/screens').then((page) => page.BriefcaseFormScreen),
  BriefcaseMss: () => import('../features/devices/briefcase/screens').then((page) => page.BriefcaseMssScreen),
  laptopMobileHandsetBuyBack: () =>
    import('../features/devices/buyBack/screens').then((page) => page.LaptopMobileHandsetBuyBackScreen),
  laptopMobileHandsetBuyBackMss: () =>
    import('../features/devices/buyBack/screens').then((page) => page.LaptopMobileHandsetBuyBackMssScreen),
  laptopMobileHandsetBuyBackForm: () =>
    import('../features/devices/buyBack/screens').then((page) => page.LaptopMobileHandsetBuyBackFormScreen),
  laptopReimburse: () =>
    import('../features/devices/laptop/screens').then((page) => page.LaptopReimburseScreen),
  laptopReimburseForm: () =>
    import('../features/devices/laptop/screens').then((page) => page.LaptopReimburseFormScreen),
  laptopReimburseMss: () =>
    import('../features/devices/laptop/screens').then((page) => page.LaptopReimburseMssScreen),
  handsetReimburse: () =>
    import('../features/devices/handset/screens').then((page) => page.HandsetReimburseScreen),
  handsetReimburseForm: () =>
    import('../features/devices/handset/screens').then((page) => page.HandsetReimburseFormScreen),
  handsetReimburseMss: () =>
    import('../features/devices/handset/screens').then((page) => page.HandsetReimburseMssScreen),

  // allowance claims
  LocalTravelAllowanceForm: () =>
    import('../features/localTravel/screens').then((page) => page.LocalTravelAllowanceFormScreen),
  LocalTravelAllowance: () =>
    import('../features/localTravel/screens').then((page) => page.LocalTravelAllowanceScreen),
  localTravelAllowanceMss: () =>
    import('../features/localTravel/screens').then((page) => page.LocalTravelAllowanceMssScreen),
  cafeteria: () => import('../features/cafeteria/screens').then((page) => page.CafeteriaScreen),
  cafeteriaMss: () => import('../features/cafeteria/screens').then((page) => page.CafeteriaMssScreen),
  cafeteriaApply: () => import('../features/cafeteria/screens').then((page) => page.CafeteriaFormScreen),
  otherReimbursement: () =>
    import('../features/otherReimbursement/screens').then((page) => page.OtherReimbursementScreen),
  otherReimbursementMss: () =>
    import('../features/otherReimbursement/screens').then((page) => page.OtherReimbursementMssScreen),
  otherReimbursementForm: () =>
    import('../features/otherReimbursement/screens').then((page) => page.OtherReimbursementFormScreen),

  // property returns
  movableProperty: () =>
    import('../features/property/movableReturn/screens').then((page) => page.MovablePropertyScreen),
  mssMovable: () =>
    import('../features/property/movableReturn/screens').then((page) => page.MovablePropertyMssScreen),
  MovableForm: () =>
    import('../features/property/movableReturn/screens').then((page) => page.MovablePropertyFormScreen),
  immovableProperty: () =>
    import('../features/property/immovableReturn/screens').then((page) => page.ImmovablePropertyScreen),
  ImmovableForm: () =>
    import('../features/property/immovableReturn/screens').then((page) => page.ImmovablePropertyFormScreen),
  mssImmovable: () =>
    import('../features/property/immovableReturn/screens').then((page) => page.ImmovablePropertyMssScreen),
  movablePropertyConfirmation: () =>
    import('../features/property/movableConfirmation/screens').then(
      (page) => page.MovablePropertyConfirmationScreen,
    ),
  movablePropertyConfirmationMss: () =>
    import('../features/property/movableConfirmation/screens').then(
      (page) => page.MovablePropertyConfirmationMssScreen,
    ),
  movablePropertyConfirmationForm: () =>
    import('../features/property/movableConfirmation/screens').then(
      (page) => page.MovablePropertyConfirmationFormScreen,
    ),
  immovablePropertyConfirmation: () =>
    import('../features/property/immovableConfirmation/screens').then(
      (page) => page.ImmovablePropertyConfirmationScreen,
    ),
  immovablePropertyConfirmationMss: () =>
    import('../features/property/immovableConfirmation/screens').then(
      (page) => page.ImmovablePropertyConfirmationMssScreen,
    ),
  immovablePropertyConfirmationForm: () =>
    import('../features/property/immovableConfirmation/screens').then(
      (page) => page.ImmovablePropertyConfirmationFormScreen,
    ),

  // no-objection certificates
  nocPassport: () => import('../features/noc/passport/screens').then((page) => page.NocPassportScreen),
  nocPassportMss: () => import('../features/noc/passport/screens').then((page) => page.NocPassportMssScreen),
  nocPassportForm: () =>
    import('../features/noc/passport/screens').then((page) => page.NocPassportFormScreen),
  nocVisa: () => import('../features/noc/visa/screens').then((page) => page.NocVisaScreen),
  nocVisaMss: () => import('../features/noc/visa/screens').then((page) => page.NocVisaMssScreen),
  nocVisaForm: () => import('../features/noc/visa/screens').then((page) => page.NocVisaFormScreen),
  nocLeaveCountry: () =>
    import('../features/noc/leaveCountry/screens').then((page) => page.NocLeaveCountryScreen),
  nocLeaveCountryMss: () =>
    import('../features/noc/leaveCountry/screens').then((page) => page.NocLeaveCountryMssScreen),
  nocLeaveCountryForm: () =>
    import('../features/noc/leaveCountry/screens').then((page) => page.NocLeaveCountryFormScreen),
  nocOtherExamination: () =>
    import('../features/noc/otherExamination/screens').then((page) => page.NocOtherExaminationScreen),
  nocOtherExaminationMss: () =>
    import('../features/noc/otherExamination/screens').then((page) => page.NocOtherExaminationMssScreen),
  nocOtherExaminationForm: () =>
    import('../features/noc/otherExamination/screens').then((page) => page.NocOtherExaminationFormScreen),
  nocPassportDependent: () =>
    import('../features/noc/dependent/screens').then((page) => page.NocPassportDependentScreen),
  nocPassportDependentMss: () =>
    import('../features/noc/dependent/screens').then((page) => page.NocPassportDependentMssScreen),
  nocPassportDependentForm: () =>
    import('../features/noc/dependent/screens').then((page) => page.NocPassportDependentFormScreen),

  // higher study, surveys and activities
  higherStudy: () =>
    import('../features/higherStudy/incentive/screens').then((page) => page.HigherStudyScreen),
  higherStudyMss: () =>
    import('../features/higherStudy/incentive/screens').then((page) => page.HigherStudyMssScreen),
  higherStudyIncentiveFrom: () =>
    import('../features/higherStudy/incentive/screens').then((page) => page.HigherStudyFormScreen),
  higherStudyRequest: () =>
    import('../features/higherStudy/permission/screens').then((page) => page.HigherStudyRequestScreen),
  higherStudyErForm: () =>
    import('../features/higherStudy/permission/screens').then((page) => page.HigherStudyRequestFormScreen),
  higherStudyMssRequest: () =>
    import('../features/higherStudy/permission/screens').then((page) => page.HigherStudyRequestMssScreen),
  surveyQuesMss: () =>
    import('../features/survey/questionnaire/screens').then((page) => page.QuestionnaireMssScreen),
  surveyQuesForm: () =>
    import('../features/survey/questionnaire/screens').then((page) => page.QuestionnaireFormScreen),
  surveyParticipate: () =>
    import('../features/survey/participation/SurveyParticipateScreen').then(
      (page) => page.SurveyParticipateScreen,
    ),
  survey: () => import('../features/survey/creation/screens').then((page) => page.SurveyCreationScreen),
  surveyForm: () =>
    import('../features/survey/creation/screens').then((page) => page.SurveyCreationFormScreen),
  surveyParticipateForm: () =>
    import('../features/survey/participation/SurveyParticipateFormScreen').then(
      (page) => page.SurveyParticipateFormScreen,
    ),
  giftNotingDown: () =>
    import('../features/giftNotingDown/screens').then((page) => page.GiftNotingDownScreen),
  giftNotingDownMss: () =>
    import('../features/giftNotingDown/screens').then((page) => page.GiftNotingDownMssScreen),
  giftNotingDownForm: () =>
    import('../features/giftNotingDown/screens').then((page) => page.GiftNotingDownFormScreen),
  sportsAndCultureActivity: () =>
    import('../features/sportsAndCulture/screens').then((page) => page.SportsAndCultureActivityScreen),
  sportsAndCultureActivityMss: () =>
    import('../features/sportsAndCulture/screens').then((page) => page.SportsAndCultureActivityMssScreen),
  sportsAndCultureActivityForm: () =>
    import('../features/sportsAndCulture/screens').then((page) => page.SportsAndCultureActivityFormScreen),
};

/** The screens of somebody who is signed out. */
export const signedOutScreens: Record<Exclude<(typeof signedOutRoutes)[number], Nested>, LoadScreen> = {
  main: () => MainScreen,
  login: signedInScreens.login,
  reset: signedInScreens.reset,
  LoginWithMpin: signedInScreens.LoginWithMpin,
  CreateMpin: signedInScreens.CreateMpin,
  CreateNewMpinOtp: signedInScreens.CreateNewMpinOtp,
  ResetPasswordSuccess: signedInScreens.ResetPasswordSuccess,
};
