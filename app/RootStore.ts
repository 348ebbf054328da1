/*
 * Gives the whole app one shared instance of each store class. A getter hands its class to `only`,
 * which looks it up in a map and makes the store on the first request. Each store receives this
 * root in its constructor and can reach the others through it. The same map tells `reset` which
 * stores there are to take back, so a store made past `only` would be missed.
 */
import { AuthStore } from './core/AuthStore';
import type { BaseStore } from './core/BaseStore';
import { observeFields } from './core/observeFields';
import { AttendanceStore } from './features/attendance/AttendanceStore';
import { BenevolentStore } from './features/benevolent/BenevolentStore';
import { AllowanceStore } from './features/cafeteria/AllowanceStore';
import { CpfStore } from './features/cpf/CpfStore';
import { LaptopMobileHandsetBuyBack } from './features/devices/buyBack/LaptopMobileHandsetBuyBack';
import { OtherReimburseStore } from './features/devices/OtherReimburseStore';
import { DoubleHraStore } from './features/doubleEstablishment/DoubleHraStore';
import { GiftNotingDownStore } from './features/giftNotingDown/GiftNotingDownStore';
import { EmpRelationStore } from './features/grievance/EmpRelationStore';
import { HigherStudyStore } from './features/higherStudy/HigherStudyStore';
import { HouseOnStore } from './features/houseLease/HouseOnStore';
import { ConnectStore } from './features/information/connect/ConnectStore';
import { ApplyLeave } from './features/leave/form/ApplyLeave';
import { JoinDutyStore } from './features/leave/JoinDutyStore';
import { LeaveStore } from './features/leave/LeaveStore';
import { LocalTravelStore } from './features/localTravel/LocalTravelStore';
import { LtcStore } from './features/ltc/LtcStore';
import { MedicalAllowanceStore } from './features/medicalAllowance/MedicalAllowanceStore';
import { MedicalCardStore } from './features/medicalCard/MedicalCardStore';
import { NocPassportDependentStore } from './features/noc/dependent/NocPassportDependentStore';
import { NocLeaveCountryStore } from './features/noc/leaveCountry/NocLeaveCountryStore';
import { NocStore } from './features/noc/NocStore';
import { NocOtherExaminationStore } from './features/noc/otherExamination/NocOtherExaminationStore';
import { OtherReimbursementStore } from './features/otherReimbursement/OtherReimbursementStore';
import { OutstationStore } from './features/outstation/OutstationStore';
import { PayRollStore } from './features/payroll/PayRollStore';
import { ProfileStore } from './features/profile/ProfileStore';
import { PropertyStore } from './features/property/PropertyStore';
import { ReimbursementStore } from './features/reimbursement/ReimbursementStore';
import { SportsAndCultureActivityStore } from './features/sportsAndCulture/SportsAndCultureActivityStore';
import { SurveyStore } from './features/survey/SurveyStore';
import { NetworkOps } from './services/NetworkOps';
import { Corehr } from './workflow/Corehr';
import { FilterStore } from './workflow/FilterStore';
import { GlobalStore } from './workflow/GlobalStore';

/**
 * A class that can be made from the root alone. One whose constructor requires further arguments
 * does not fit `only`.
 */
type StoreClass<Store extends BaseStore> = new (root: RootStore) => Store;

/**
 * Holds every store of the app. Stores reach each other, and screens reach them, by the names of its members.
 * A store is made when it is first asked for, so that a start makes only those of the first screen.
 */
export class RootStore {
  /**
   * Keyed by the class itself, not by its name, so two classes with similar names cannot get in
   * each other's way.
   */
  private readonly made = new Map<StoreClass<BaseStore>, BaseStore>();

  constructor() {
    // Asking for the getter here makes AuthStore at once, whatever the first screen needs. The map
    // is ready by then, because field initialisers run before the constructor's body. A
    // constructor cannot wait, so `authInit` may still be at work when the root is already in use.
    void NetworkOps.authInit(this.AuthStore);
  }

  /**
   * Inside a getter the bare name means the imported class, while the getter is reached through
   * `this`. A new store needs its import and a getter like these; the return type follows from the
   * class.
   */
  get AuthStore() {
    return this.only(AuthStore);
  }
  get LeaveStore() {
    return this.only(LeaveStore);
  }
  get ApplyLeave() {
    return this.only(ApplyLeave);
  }
  get Corehr() {
    return this.only(Corehr);
  }
  get AttendanceStore() {
    return this.only(AttendanceStore);
  }
  get ReimbursementStore() {
    return this.only(ReimbursementStore);
  }
  get PayRollStore() {
    return this.only(PayRollStore);
  }
  get GlobalStore() {
    return this.only(GlobalStore);
  }
  get FilterStore() {
    return this.only(FilterStore);
  }
  get EmpRelationStore() {
    return this.only(EmpRelationStore);
  }
  get ConnectStore() {
    return this.only(ConnectStore);
  }
  get PropertyStore() {
    return this.only(PropertyStore);
  }
  get LtcStore() {
    return this.only(LtcStore);
  }
  get HouseOnStore() {
    return this.only(HouseOnStore);
  }
  get MedicalCardStore() {
    return this.only(MedicalCardStore);
  }
  get MedicalAllowanceStore() {
    return this.only(MedicalAllowanceStore);
  }
  /**
   * This one belongs to the cafeteria feature; the medical allowance has its own store above.
   */
  get AllowanceStore() {
    return this.only(AllowanceStore);
  }
  get DoubleHraStore() {
    return this.only(DoubleHraStore);
  }
  get CpfStore() {
    return this.only(CpfStore);
  }
  get HigherStudyStore() {
    return this.only(HigherStudyStore);
  }
  get BenevolentStore() {
    return this.only(BenevolentStore);
  }
  /**
   * Easily confused with `OtherReimbursementStore` further down. This class comes from the devices
   * feature, and the two are separate instances with separate state.
   */
  get OtherReimburseStore() {
    return this.only(OtherReimburseStore);
  }
  get NocStore() {
    return this.only(NocStore);
  }
  get NocLeaveCountryStore() {
    return this.only(NocLeaveCountryStore);
  }
  get NocOtherExaminationStore() {
    return this.only(NocOtherExaminationStore);
  }
  get NocPassportDependentStore() {
    return this.only(NocPassportDependentStore);
  }
  get SurveyStore() {
    return this.only(SurveyStore);
  }
  get ProfileStore() {
    return this.only(ProfileStore);
  }
  get OutstationStore() {
    return this.only(OutstationStore);
  }
  get LocalTravelStore() {
    return this.only(LocalTravelStore);
  }
  get JoinDutyStore() {
    return this.only(JoinDutyStore);
  }
  get OtherReimbursementStore() {
    return this.only(OtherReimbursementStore);
  }
  get LaptopMobileHandsetBuyBack() {
    return this.only(LaptopMobileHandsetBuyBack);
  }
  get GiftNotingDownStore() {
    return this.only(GiftNotingDownStore);
  }
  get SportsAndCultureActivityStore() {
    return this.only(SportsAndCultureActivityStore);
  }

  /** The stores in use so far. */
  get stores(): BaseStore[] {
    // A copy, so a caller can loop over it while further stores are being made.
    return [...this.made.values()];
  }

  /** Takes every store back to its initial values. */
  reset(): void {
    // The stores are reset in place, so references held by screens and other stores stay valid. If
    // the reset of one asks for a store not made yet, that one joins the map but not this loop:
    // with three stores made, three are reset, and a fourth made meanwhile is new anyway. An error
    // in one reset ends the loop before the stores after it.
    for (const store of this.stores) store.reset();
  }

  /**
   * Returns the store of a class, making it if need be. A store enters the map only after its
   * constructor has returned, so constructors must not ask the root for each other in a circle: A
   * would make B, B would find no A and make another, without end. Asking later, from a method, is
   * fine.
   */
  private only<Store extends BaseStore>(Class: StoreClass<Store>): Store {
    const made = this.made.get(Class);
    // `instanceof` covers the missing entry and also narrows the type from BaseStore to the class
    // asked for, which spares a cast.
    if (made instanceof Class) return made;
    const store = new Class(this);
    // Runs once per store, after the constructor has set the fields and before any caller of
    // `only` receives the store.
    observeFields(store);
    this.made.set(Class, store);
    return store;
  }
}
