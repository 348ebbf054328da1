/*
 * Builds the two tables of dashboard tiles, one for the employee and one for the manager, once,
 * when the module is loaded. A row passes a route, a text, a picture and one of nine shared colour
 * sets to `tile`, with a process id where the tile needs a grant. Some of the employee's rows send
 * their colours through `untinted` first, so that the picture keeps its own. The lists hold the
 * full choice: nothing here filters them by grant or fills in `count`. The order of the rows is
 * the order of the arrays, and `tables.test.ts` checks both lists together.
 */
import type { ImageSourcePropType } from 'react-native';
import { DashboardIcons, Images } from '../assets/Images';
import { ProcessId } from './constants';
import type { signedInRoutes } from './routeNames';
import { strings } from './strings';

/**
 * The colour part of a tile, kept apart so that one set can serve many tiles. Only the tint may be
 * missing, which is what lets `untinted` return the same type that it takes.
 */
interface TileColours {
  /** None where the picture keeps its own colours. */
  iconColor?: string;
  /**
   * Required like the border: a tile whose picture keeps its own colours still takes both from its
   * colour set.
   */
  backgroundColor: string;
  borderColor: string;
}

/**
 * One entry of a dashboard. The key identifies it, since names, pictures, colours and process ids
 * recur: the leave balance tiles of the two dashboards differ in nothing but `leaveBalanceNew` and
 * `leaveBalanceNewMss`. Keys must be unique across both lists taken together, so a manager's tile
 * needs a route of its own even where it deals with the same process. The lists are readonly as
 * arrays, but the fields of a tile are not.
 */
export interface MenuTile extends TileColours {
  /** The route that the tile opens, and the name under which its pending requests are counted. */
  key: (typeof signedInRoutes)[number];
  /**
   * May carry its own line break, as 'Travel \n Reimburse' does, so it cannot be taken for a
   * single line of text. It must hold more than blanks, or `tables.test.ts` fails.
   */
  name: string;
  /**
   * Several tiles may share a picture: `movableProperty` and `movablePropertyConfirmation` both
   * use `Images.movable`. It may not be undefined, which the test checks for each tile.
   */
  icon: ImageSourcePropType;
  /** The process whose grant shows the tile; a tile without one needs no grant. */
  processId?: string;
  /** The pending requests, on the manager's side. */
  count?: number | string;
}

/**
 * The nine colour sets tie related tiles together across both dashboards, so changing a value here
 * recolours each tile built from that set. A set is never handed out itself: `tile` copies its
 * fields, and a change to one finished tile leaves the others alone.
 */
const green = { iconColor: '#008841', backgroundColor: '#edf7f2', borderColor: '#c2e2d1' };
const teal = { iconColor: '#0b7f84', backgroundColor: '#eef6f6', borderColor: '#c4e0e1' };
const blue = { iconColor: '#2f6fd0', backgroundColor: '#f0f5fc', borderColor: '#cddcf4' };
const violet = { iconColor: '#7453c6', backgroundColor: '#f5f3fb', borderColor: '#ded6f1' };
const rose = { iconColor: '#c2437a', backgroundColor: '#fbf2f6', borderColor: '#f0d2df' };
const rust = { iconColor: '#bd4d25', backgroundColor: '#faf3f0', borderColor: '#efd4cb' };
const amber = { iconColor: '#a66200', backgroundColor: '#f9f4ed', borderColor: '#ead9c2' };
/**
 * Shared by the four property tiles of each dashboard, the movable and immovable ones and their
 * confirmations.
 */
const olive = { iconColor: '#5b6b2f', backgroundColor: '#f4f5f0', borderColor: '#d8dbcd' };
const slate = { iconColor: '#4a6785', backgroundColor: '#f2f4f6', borderColor: '#d4dbe2' };

/**
 * Drops the tint and keeps the card's colours. The same picture can therefore appear both ways:
 * `DashboardIcons.leave` is untinted on the employee's `leave` tile but tinted teal on the
 * manager's `leaveRequests`.
 */
function untinted({ backgroundColor, borderColor }: TileColours): TileColours {
  // Returns a new object instead of deleting `iconColor` from the argument, because the set is
  // shared and other tiles still need its tint.
  return { backgroundColor, borderColor };
}

/**
 * Makes one row of the lists from arguments by position. `processId` comes last because it may be
 * left out, and leaving it out has a meaning: the tile then needs no grant. The compiler accepts
 * such an omission silently, but `tables.test.ts` names the eight tiles allowed to do so and fails
 * on a ninth. For example, `tile('leave', ESS.Leave, DashboardIcons.leave, untinted(teal))` yields
 * teal background and border, no `iconColor` and an undefined `processId`.
 */
function tile(
  key: MenuTile['key'],
  name: string,
  icon: ImageSourcePropType,
  colours: TileColours,
  processId?: string,
): MenuTile {
  // Spreading copies just the fields that the colours have, so after `untinted` the tile has no
  // `iconColor` at all, while `processId` is present even when undefined. `count` is not set here.
  return { key, name, icon, ...colours, processId };
}

/**
 * Despite its place under `ESS`, this group of texts names tiles in both lists, so rewording an
 * entry can change both dashboards. The texts are read while the lists are built; a later change
 * to `strings` would not reach the finished tiles. A few names are written out in the rows
 * instead.
 */
const { ESS } = strings.Dashboard;

/** The tiles of the employee's dashboard. */
// biome-ignore format: one line a tile
export const EssMenuItems: readonly MenuTile[] = [
  tile('attandence', ESS.Attendance, DashboardIcons.attendance, untinted(green)),
  tile('leave', ESS.Leave, DashboardIcons.leave, untinted(teal)),
  tile('leaveBalanceNew', ESS.leaveBalanceNew, Images.leaveBalanceNew, teal, ProcessId.leaveBalanceNew),
  tile('holidays', ESS.MyHolidays, DashboardIcons.holiday, untinted(rose)),
  tile('attendanceRegularization', ESS.AttendanceRegularization, DashboardIcons.attendanceRegularization, untinted(blue), ProcessId.attendanceRegularization),
  tile('myAdvance', ESS.Advances, DashboardIcons.advance, untinted(amber), ProcessId.festivalEmployeeAdvance),
  tile('documentsLettersAttachments', ESS.DocumentsLettersAttachments, Images.documentsLettersAttachments, violet),
  tile('directory', ESS.Directory, DashboardIcons.directory, untinted(violet)),
  tile('otaReimbursement', ESS.OTAReimburse, DashboardIcons.ota, rust, ProcessId.otaReimbursement),
  tile('newspaperReimburse', 'Newspaper \n Reimburse', DashboardIcons.newspaper, untinted(slate), ProcessId.newspaperAllowanceId),
  tile('travelReimburse', 'Travel \n Reimburse', Images.travel, rust, ProcessId.travelCard),
  tile('otherReimbursement', ESS.OtherReimbursement, Images.otherReimbursement, rust, ProcessId.otherReimbursement),
  tile('policies', ESS.PoliciesCirculars, DashboardIcons.policy, violet),
  tile('movableProperty', ESS.Movable, Images.movable, olive, ProcessId.movableProperty),
  tile('movablePropertyConfirmation', ESS.MovablePropertyConfirmation, Images.movable, olive, ProcessId.movablePropertyConfirmation),
  tile('immovableProperty', ESS.Immovable, Images.immovable, olive, ProcessId.immovableProperty),
  tile('immovablePropertyConfirmation', ESS.ImmovablePropertyConfirmation, Images.immovable, olive, ProcessId.immovablePropertyConfirmation),
  tile('ltcHometown', ESS.LTC_Bharat, Images.ltcHometown, green, ProcessId.ltcHometown),
  tile('ltcDestination', ESS.LTC_Destination, Images.ltcDestination, green, ProcessId.ltcDestinationChange),
  tile('houseLease', ESS.HouseOnLease, Images.houseOn, green, ProcessId.houseOnLease),
  tile('medicalCard', ESS.MedicalCard, Images.medicalCard, rose, ProcessId.medicalCard),
  tile('doubleEstablishment', ESS.DoubleEstablishment, Images.doubleEstablishment, green, ProcessId.doubleEstablishment),
  tile('cpfClaim', ESS.CpfClaim, Images.cpfClaim, amber, ProcessId.cpfClaim),
  tile('higherStudy', ESS.HigherStudy, Images.higherStudy, violet, ProcessId.higherStudy),
  tile('higherStudyRequest', ESS.HigherStudyEr, Images.higherStudy, violet, ProcessId.higherStudyEr),
  tile('benevolent', ESS.Benevolent, Images.benevolent, amber, ProcessId.benevolent),
  tile('medicalAuth', ESS.MedicalAuth, Images.medicalAuth, rose, ProcessId.medicalAuthorization),
  tile('handsetReimburse', ESS.HandsetReimburse, Images.handsetReimburse, slate, ProcessId.dataCommunication),
  tile('laptopReimburse', ESS.LaptopReimburse, Images.laptopReimburse, slate, ProcessId.laptopReimburse),
  tile('laptopMobileHandsetBuyBack', ESS.laptopMobileHandsetBuyBack, Images.laptopMobileHandsetBuyBack, slate, ProcessId.mobileHandsetBuyBack),
  tile('nocPassport', ESS.NocPassword, Images.nocPassport, blue, ProcessId.nocPassport),
  tile('nocVisa', ESS.NocVisa, Images.stamp, blue, ProcessId.nocVisa),
  tile('nocLeaveCountry', ESS.NocLeaveCountry, Images.nocLeaveCountry, blue, ProcessId.nocLeaveCountry),
  tile('nocOtherExamination', ESS.NocOtherExamination, Images.nocOtherExamination, blue, ProcessId.nocOtherExamination),
  tile('nocPassportDependent', ESS.NocPassportDependent, Images.nocPassportDependent, blue, ProcessId.nocPassportDependent),
  tile('surveyParticipate', ESS.SurveyParticipate, Images.surveyParticipation, violet),
  tile('leaveEncashment', ESS.LeaveEncashment, Images.leaveEncashment, teal, ProcessId.leaveEncashment),
  tile('outstationIntimation', ESS.OutstationIntimation, Images.leaveIntimation, green, ProcessId.outstationIntimation),
  tile('joinDuty', ESS.joinDuty, Images.team, teal, ProcessId.joinDuty),
  tile('MedicalAllowance', ESS.MedicalAllowance, Images.medicalAllowance, rose, ProcessId.medicalAllowance),
  tile('Briefcase', ESS.BriefCase, Images.briefcase, slate, ProcessId.briefCase),
  tile('LocalTravelAllowance', ESS.LocalTravelAllowance, Images.localTravelAllowance, rust, ProcessId.localTravelAllowanceRequest),
  tile('PreApproval', ESS.preApproval, Images.preApproval, green, ProcessId.preApproval),
  tile('giftNotingDown', ESS.giftNotingDown, Images.giftNotingDown, violet, ProcessId.giftNotingDown),
  tile('sportsAndCultureActivity', ESS.sportsAndCultureActivity, Images.sportsAndCultureActivity, violet, ProcessId.sportsAndCultureActivity),
];

/** The tiles of the manager's dashboard. */
// biome-ignore format: one line a tile
export const MssMenuItems: readonly MenuTile[] = [
  tile('leaveRequests', 'Leave \n Request', DashboardIcons.leave, teal),
  tile('leaveBalanceNewMss', ESS.leaveBalanceNew, Images.leaveBalanceNew, teal, ProcessId.leaveBalanceNew),
  tile('MssNewspaper', 'Newspaper \n Reimbursement', DashboardIcons.newspaper, slate, ProcessId.newspaperAllowanceId),
  tile('attendanceRegularizationMss', ESS.AttendanceRegularization, DashboardIcons.attendanceRegularization, blue, ProcessId.attendanceRegularization),
  tile('otaReimbursementMss', ESS.OTAReimburse, DashboardIcons.ota, rust, ProcessId.otaReimbursement),
  tile('travelReimburseMss', 'Travel \n Reimburse', Images.travel, rust, ProcessId.travelCard),
  tile('otherReimbursementMss', ESS.OtherReimbursement, Images.otherReimbursement, rust, ProcessId.otherReimbursement),
  tile('mssMovable', ESS.Movable, Images.movable, olive, ProcessId.movableProperty),
  tile('movablePropertyConfirmationMss', ESS.MovablePropertyConfirmation, Images.movable, olive, ProcessId.movablePropertyConfirmation),
  tile('mssImmovable', ESS.Immovable, Images.immovable, olive, ProcessId.immovableProperty),
  tile('immovablePropertyConfirmationMss', ESS.ImmovablePropertyConfirmation, Images.immovable, olive, ProcessId.immovablePropertyConfirmation),
  tile('ltcHometownMss', ESS.LTC_Bharat, Images.ltcHometown, green, ProcessId.ltcHometown),
  tile('ltcDestinationMss', ESS.LTC_Destination, Images.ltcDestination, green, ProcessId.ltcDestinationChange),
  tile('doubleEstablishmentMss', ESS.DoubleEstablishment, Images.doubleEstablishment, green, ProcessId.doubleEstablishment),
  tile('houseLeaseMss', ESS.HouseOnLease, Images.houseOn, green, ProcessId.houseOnLease),
  tile('medicalCardMss', ESS.MedicalCard, Images.medicalCard, rose, ProcessId.medicalCard),
  tile('higherStudyMss', ESS.HigherStudy, Images.higherStudy, violet, ProcessId.higherStudy),
  tile('higherStudyMssRequest', ESS.HigherStudyEr, Images.higherStudy, violet, ProcessId.higherStudyEr),
  tile('benevolentMss', ESS.Benevolent, Images.benevolent, amber, ProcessId.benevolent),
  tile('medicalAuthMss', ESS.MedicalAuth, Images.medicalAuth, rose, ProcessId.medicalAuthorization),
  tile('handsetReimburseMss', ESS.HandsetReimburse, Images.handsetReimburse, slate, ProcessId.dataCommunication),
  tile('laptopReimburseMss', ESS.LaptopReimburse, Images.laptopReimburse, slate, ProcessId.laptopReimburse),
  tile('laptopMobileHandsetBuyBackMss', ESS.laptopMobileHandsetBuyBack, Images.laptopMobileHandsetBuyBack, slate, ProcessId.mobileHandsetBuyBack),
  tile('nocPassportMss', ESS.NocPassword, Images.nocPassport, blue, ProcessId.nocPassport),
  tile('nocVisaMss', ESS.NocVisa, Images.stamp, blue, ProcessId.nocVisa),
  tile('nocLeaveCountryMss', ESS.NocLeaveCountry, Images.nocLeaveCountry, blue, ProcessId.nocLeaveCountry),
  tile('nocOtherExaminationMss', ESS.NocOtherExamination, Images.nocOtherExamination, blue, ProcessId.nocOtherExamination),
  tile('nocPassportDependentMss', ESS.NocPassportDependent, Images.nocPassportDependent, blue, ProcessId.nocPassportDependent),
  tile('surveyQuesMss', ESS.SurveyQuestionnaire, Images.questionnaire, violet, ProcessId.questionnaire),
  tile('survey', ESS.Survey, Images.benevolent, violet, ProcessId.surveyCreation),
  tile('cpfClaimMss', ESS.CpfClaim, Images.cpfClaim, amber, ProcessId.cpfClaim),
  tile('leaveEncashmentMss', ESS.LeaveEncashment, Images.leaveEncashment, teal, ProcessId.leaveEncashment),
  tile('outstationIntimationMss', ESS.OutstationIntimation, Images.leaveIntimation, green, ProcessId.outstationIntimation),
  tile('MedicalAllowanceMss', ESS.MedicalAllowance, Images.medicalAllowance, rose, ProcessId.medicalAllowance),
  tile('BriefcaseMss', ESS.BriefCase, Images.briefcase, slate, ProcessId.briefCase),
  tile('localTravelAllowanceMss', ESS.LocalTravelAllowance, Images.localTravelAllowance, rust, ProcessId.localTravelAllowanceRequest),
  tile('PreApprovalMss', ESS.preApproval, Images.preApproval, green, ProcessId.preApproval),
  tile('giftNotingDownMss', ESS.giftNotingDown, Images.giftNotingDown, violet, ProcessId.giftNotingDown),
  tile('sportsAndCultureActivityMss', ESS.sportsAndCultureActivity, Images.sportsAndCultureActivity, violet, ProcessId.sportsAndCultureActivity),
];
