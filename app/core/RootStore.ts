/*
 * Builds the stores once and gives them this one object as their common root, so a store reaches
 * another through it at the moment of use, as `callQuietly` in `BaseStore` reads the session from
 * `AuthStore`. When the stores stand, the constructor hands `AuthStore` to `NetworkOps`. A reset
 * goes through the same instances and changes their contents, not the instances themselves, so
 * references that screens and stores hold stay good. Both the building and the reset follow the
 * order in which the fields are written.
 */
import { AttendanceStore } from '../features/attendance/AttendanceStore';
import { BenevolentStore } from '../features/benevolent/BenevolentStore';
import { LaptopMobileHandsetBuyBack } from '../features/buyBack/LaptopMobileHandsetBuyBack';
import { AllowanceStore } from '../features/cafeteria/AllowanceStore';
import { CpfStore } from '../features/cpf/CpfStore';
import { OtherReimburseStore } from '../features/devices/OtherReimburseStore';
import { DoubleHraStore } from '../features/doubleEstablishment/DoubleHraStore';
import { GiftNotingDownStore } from '../features/giftNotingDown/GiftNotingDownStore';
import { EmpRelationStore } from '../features/grievance/EmpRelationStore';
import { HigherStudyStore } from '../features/higherStudy/HigherStudyStore';
import { HouseOnStore } from '../features/houseLease/HouseOnStore';
import { ApplyLeave } from '../features/leave/form/ApplyLeave';
import { JoinDutyStore } from '../features/leave/JoinDutyStore';
import { LeaveStore } from '../features/leave/LeaveStore';
import { LocalTravelStore } from '../features/localTravel/LocalTravelStore';
import { LtcStore } from '../features/ltc/LtcStore';
import { MedicalAllowanceStore } from '../features/medicalAllowance/MedicalAllowanceStore';
import { MedicalCardStore } from '../features/medicalCard/MedicalCardStore';
import { NocStore } from '../features/noc/NocStore';
import { NocLeaveCountryStore } from '../features/nocLeaveCountry/NocLeaveCountryStore';
import { NocOtherExaminationStore } from '../features/nocOtherExamination/NocOtherExaminationStore';
import { NocPassportDependentStore } from '../features/nocPassportDependent/NocPassportDependentStore';
import { OtherReimbursementStore } from '../features/otherReimbursement/OtherReimbursementStore';
import { OutstationStore } from '../features/outstation/OutstationStore';
import { PayRollStore } from '../features/payroll/PayRollStore';
import { ProfileStore } from '../features/profile/ProfileStore';
import { PropertyStore } from '../features/property/PropertyStore';
import { ReimbursementStore } from '../features/reimbursement/ReimbursementStore';
import { SportsAndCultureActivityStore } from '../features/sports/SportsAndCultureActivityStore';
import { SurveyStore } from '../features/survey/SurveyStore';
import { NetworkOps } from '../services/NetworkOps';
import { Corehr } from '../workflow/Corehr';
import { FilterStore } from '../workflow/FilterStore';
import { GlobalStore } from '../workflow/GlobalStore';
import { AuthStore } from './AuthStore';

/** Holds every store of the app. Stores reach each other, and screens reach them, by the names of its members. */
export class RootStore {
  /**
   * Field initializers run from top to bottom, and a store gets the root while it is still being
   * filled. When `ApplyLeave` is built, for instance, `LeaveStore` is already there but `Corehr`
   * is still undefined. A store's constructor may therefore keep the root, as that of `BaseStore`
   * does, but should leave looking up other stores to its methods.
   */
  readonly AuthStore = new AuthStore(this);
  readonly LeaveStore = new LeaveStore(this);
  readonly ApplyLeave = new ApplyLeave(this);
  readonly Corehr = new Corehr(this);
  readonly AttendanceStore = new AttendanceStore(this);
  readonly ReimbursementStore = new ReimbursementStore(this);
  readonly PayRollStore = new PayRollStore(this);
  readonly GlobalStore = new GlobalStore(this);
  readonly FilterStore = new FilterStore(this);
  readonly EmpRelationStore = new EmpRelationStore(this);
  readonly PropertyStore = new PropertyStore(this);
  readonly LtcStore = new LtcStore(this);
  readonly HouseOnStore = new HouseOnStore(this);
  readonly MedicalCardStore = new MedicalCardStore(this);
  readonly MedicalAllowanceStore = new MedicalAllowanceStore(this);
  readonly AllowanceStore = new AllowanceStore(this);
  readonly DoubleHraStore = new DoubleHraStore(this);
  readonly CpfStore = new CpfStore(this);
  readonly HigherStudyStore = new HigherStudyStore(this);
  readonly BenevolentStore = new BenevolentStore(this);
  readonly OtherReimburseStore = new OtherReimburseStore(this);
  readonly NocStore = new NocStore(this);
  readonly NocLeaveCountryStore = new NocLeaveCountryStore(this);
  readonly NocOtherExaminationStore = new NocOtherExaminationStore(this);
  readonly NocPassportDependentStore = new NocPassportDependentStore(this);
  readonly SurveyStore = new SurveyStore(this);
  readonly ProfileStore = new ProfileStore(this);
  readonly OutstationStore = new OutstationStore(this);
  readonly LocalTravelStore = new LocalTravelStore(this);
  readonly JoinDutyStore = new JoinDutyStore(this);
  readonly OtherReimbursementStore = new OtherReimbursementStore(this);
  readonly LaptopMobileHandsetBuyBack = new LaptopMobileHandsetBuyBack(this);
  readonly GiftNotingDownStore = new GiftNotingDownStore(this);
  readonly SportsAndCultureActivityStore = new SportsAndCultureActivityStore(this);

  constructor() {
    // Field initializers run before the constructor's body, so `AuthStore` exists here. A
    // constructor cannot await, so the root is handed out without waiting for whatever `authInit`
    // still has to do.
    void NetworkOps.authInit(this.AuthStore);
  }

  /** Takes every store back to its initial values. */
  reset(): void {
    // `Object.values` yields the instance's own fields and not the methods of the class, so a new
    // store is covered as soon as it is a field, and a field without a `reset` method would break
    // the loop. `BaseStore.reset` builds a second store with this same root and copies its initial
    // values over, so a store's constructor runs again at every reset and must bear that. It
    // leaves `running` alone, so calls still under way can count it down to zero.
    for (const store of Object.values(this)) store.reset();
  }
}
