import { runInAction } from 'mobx';
import { appVersion, osTypeId } from '../platform/device';
import { emptyOwnFiles } from '../platform/ownFiles';
import { NetworkOps } from '../services/NetworkOps';
import { ServiceEnum } from '../services/ServiceEnum';
import {
  asList,
  asRecord,
  doneText,
  type Envelope,
  failure,
  GENERIC_FAILURE,
  isSuccess,
  type Listed,
  type StoreResult,
} from './answers';
import { ProcessId } from './constants';
import { EmployeeRecord, type Id } from './EmployeeRecord';
import type { MenuTile } from './menu';
import type { AppNavigation } from './navigation';
import type { RouteName } from './routeNames';
import { addPrefix, Storage } from './Storage';

/** What the MPIN screens hand on to the OTP screen. */
export interface MpinRecord {
  employeeId?: string;
  dob?: string;
  otp?: string;
  confirm_otp?: string;
  mpin?: string;
  mpin_confirm?: string;
  mobile_no?: string;
}

interface NotificationSection {
  title: string;
  data: { notification: string }[];
}

interface ModuleCount {
  name: string;
  count: number | string;
}

interface Reason {
  reason?: string;
}

interface SignIn extends Reason {
  access_token?: unknown;
  employee_name?: string;
}

/** Ids and flags come as numbers or as texts: 0 and "0" mean the same. Earlier versions kept texts with their quotes. */
const isZero = (value: Id | undefined) => ['0', '"0"'].includes(String(value));

const KEPT_AFTER_LOGOUT = ['isConnected', 'userData', 'employee_id', 'image'].map(addPrefix);

/** The session: signing in and out, the MPIN, the menus granted, the counters and notices. */
export class AuthStore extends EmployeeRecord {
  /** Grows with each sign-in and logout, so that answers of an earlier session are told apart. */
  session = 0;
  authToken = '';
  isLogin: boolean | undefined = undefined;
  /** Signed in during this run: the app opens on the dashboard and asks for no MPIN. */
  isDashboardLogin = false;
  /** "0" means that the employee has no MPIN yet. */
  checkMpin: string | undefined = undefined;
  /** 0 or "0" while the employee must complete the profile first. */
  rmStatus: Id | undefined = undefined;
  createMpinDate: MpinRecord = {};
  /** An update alert shows or was skipped. */
  showAlert = false;
  showPopUp = false;
  notifyMessage: string | undefined = undefined;
  /** The side shown: the employee's or the manager's. */
  type: 'ESS' | 'MSS' = 'ESS';

  mssRights: Id | undefined = undefined;
  essMenu: MenuTile[] = [];
  mssMenu: MenuTile[] = [];
  mssModuleCounts: ModuleCount[] = [];
  notificationCount = 0;
  notificationData: NotificationSection[] = [];
  notificationCurrentPage = 1;
  stopPaging = false;

  private loggingOut: Promise<void> | undefined = undefined;
  /** The employee's details on their way. They say who sees which tiles. */
  private details: Promise<Envelope> | undefined = undefined;

  async init(): Promise<void> {
    this.authToken ||= (await Storage.get(addPrefix('authToken'))) ?? '';
  }

  /** True while the first-login profile update is pending. */
  get mustUpdateProfile(): boolean {
    return isZero(this.rmStatus);
  }

  /**
   * The route on which the app opens for somebody who is signed in. A session that the last run left opens
   * nothing by itself: the phone may be in other hands.
   */
  get firstRoute(): RouteName {
    if (!this.isDashboardLogin) return isZero(this.checkMpin) ? 'CreateMpin' : 'LoginWithMpin';
    if (this.mustUpdateProfile) return 'profileUpdate';
    return isZero(this.checkMpin) ? 'CreateMpin' : 'dashBoard';
  }

  login(username: string, password: string, navigation: AppNavigation): Promise<StoreResult> {
    return this.run(async () => {
      const answer = await this.call<SignIn>('post', ServiceEnum.Login, { username, password, is_mobile: 1 });
      if (answer.status === 401) return { status: false, message: answer.data?.reason || GENERIC_FAILURE };
      if (!isSuccess(answer) || !(await this.takeToken(answer.data?.access_token)))
        return { status: false, message: GENERIC_FAILURE };

      await this.remember(username);
      const name = answer.data?.employee_name;
      if (name) this.empName = name;
      await Storage.set(addPrefix('userData'), name);
      const [, profile] = await Promise.all([this.checkMpinStatus(), this.employeeRmStatus()]);
      this.rmStatus = profile?.status;
      await Storage.set(addPrefix('rmStatus'), this.rmStatus?.toString());
      if (this.mustUpdateProfile) await this.getUserDetails();
      const result = this.enter();
      if (result.status) navigation.resetTo(this.firstRoute);
      return result;
    });
  }

  loginWithMpin(body: { mpin: string; employeeId: string; is_mobile: 1 }): Promise<StoreResult> {
    return this.run(async () => {
      const answer = await this.call<SignIn>('post', ServiceEnum.MpinLogin, body);
      if (!isSuccess(answer) || !(await this.takeToken(answer.data?.access_token))) return failure(answer);
      this.rmStatus = (await this.employeeRmStatus())?.status;
      if (this.mustUpdateProfile) await this.getUserDetails();
      this.checkMpin = '1';
      return this.enter();
    });
  }

  async checkMpinStatus(): Promise<void> {
    const answer = await this.call<Id>('get', ServiceEnum.CheckMpin);
    if (!isSuccess(answer) || answer.data === undefined) return;
    this.checkMpin = String(answer.data);
    await Storage.set(addPrefix('mpin'), this.checkMpin);
  }

  async employeeRmStatus(): Promise<{ status?: Id } | undefined> {
    const answer = await this.callQuietly<{ status?: Id }>('get', ServiceEnum.EmployeeRmStatus);
    return isSuccess(answer) ? answer.data : undefined;
  }

  /**
   * Goes on without an MPIN. The next start does not ask for one again. Whoever has not signed in during this
   * run gives the password first.
   */
  async mpinSkip(navigation: AppNavigation): Promise<void> {
    if (!this.isDashboardLogin) return navigation.navigate('login');
    this.rmStatus ??= await Storage.get(addPrefix('rmStatus'));
    if (this.mustUpdateProfile) await this.getUserDetails();
    this.checkMpin = '1';
    await Storage.set(addPrefix('mpin'), this.checkMpin);
    this.enter();
    navigation.resetTo(this.firstRoute);
  }

  /** Keeps whom the next MPIN sign-in is for. Nothing of somebody else stays beside the new number. */
  async remember(employeeId: string): Promise<void> {
    const key = addPrefix('employee_id');
    if ((await Storage.get(key)) === employeeId) return;
    await Storage.remove(addPrefix('userData'));
    await Storage.remove(addPrefix('image'));
    await Storage.set(key, employeeId);
    this.empName = '';
  }

  createMpin(record: MpinRecord): Promise<StoreResult<{ mobile_no?: string }>> {
    return this.requestOtp(ServiceEnum.CreateMpin, record);
  }

  resetPassword(body: { employeeId: string }): Promise<StoreResult<{ mobile_no?: string }>> {
    return this.requestOtp(ServiceEnum.MpinReset, body);
  }

  async verifyOtp(body: { employeeId?: string; otp: string; mpin?: string }): Promise<StoreResult> {
    const answer = await this.call<Reason>('post', ServiceEnum.VerifyOtp, body);
    if (!isSuccess(answer)) return failure(answer);
    this.checkMpin = '1';
    await Storage.set(addPrefix('mpin'), '1');
    return { status: true };
  }

  async changeMpin(body: {
    currentmpin: string;
    newmpin: string;
    newmpin1: string;
    employeeId: string;
  }): Promise<StoreResult<{ message: string }>> {
    const answer = await this.call<Reason>('post', ServiceEnum.ChangeMpin, body);
    return isSuccess(answer) ? { status: true, message: doneText(answer) } : failure(answer);
  }

  /** Ends the session on this phone. The server is not told. Two logouts at once are one. */
  logout(): Promise<void> {
    this.loggingOut ??= this.endSession().finally(() => {
      this.loggingOut = undefined;
    });
    return this.loggingOut;
  }

  setProfileType(type: 'ESS' | 'MSS'): void {
    this.type = type;
  }

  showProfile(): void {
    this.showPopUp = !this.showPopUp;
  }

  /** Loads the employee's details. Photo, counter and particulars follow in the background. */
  getUserDetails(): Promise<Envelope> {
    const details = this.run(() => this.loadDetails());
    this.details = details;
    return details.finally(() => {
      if (this.details === details) this.details = undefined;
    });
  }

  /** Whether the record that requests are built from is there. One that is missing is asked for again. */
  async knowsEmployee(): Promise<boolean> {
    if (!this.isKnown) await (this.details ?? this.getUserDetails());
    return this.isKnown;
  }

  async getUserRights(): Promise<void> {
    const answer = await this.knowing(this.callQuietly<{ allowMss?: Id }>('get', ServiceEnum.GetUserRights));
    if (!isSuccess(answer)) return;
    this.mssRights = this.isOutOfService ? 0 : Number(asRecord(answer.data)?.allowMss ?? 0);
  }

  async getEssMenu(tiles: readonly MenuTile[]): Promise<MenuTile[]> {
    const answer = await this.knowing(this.call<Listed<{ process_id: Id }>>('get', ServiceEnum.essMenu));
    if (!isSuccess(answer)) return this.essMenu;
    const granted = asList(answer.data).map((row) => row.process_id);
    this.essMenu = this.isOutOfService
      ? tiles.filter(({ key }) => key === 'directory' || key === 'policies')
      : grantedTiles(tiles, granted, {
          [ProcessId.festivalEmployeeAdvance]: ProcessId.computerEmployeeAdvance,
        });
    return this.essMenu;
  }

  async getMssMenu(tiles: readonly MenuTile[]): Promise<MenuTile[]> {
    const answer = await this.callQuietly<Listed<{ processId: Id }>>('get', ServiceEnum.mssMenu);
    if (!isSuccess(answer)) return this.mssMenu;
    const granted = asList(answer.data).map((row) => row.processId);
    this.mssMenu = grantedTiles(tiles, granted, {
      [ProcessId.dataCommunication]: ProcessId.dataCommunication1,
    });
    return this.mssMenu;
  }

  /** Counts the requests that wait for the manager, named after the tiles that show them. */
  async getMssModuleCount(): Promise<void> {
    const [leave, regularization, newspaper] = await Promise.all([
      this.count(ServiceEnum.GetLeaveCount, 'leaveRequests'),
      this.count(ServiceEnum.GetRegularizationCount, 'attendanceRegularizationMss'),
      this.count(ServiceEnum.GetNewspaperCount, 'MssNewspaper'),
    ]);
    if (leave && newspaper && regularization) this.mssModuleCounts = [leave, newspaper, regularization];
  }

  async getNotificationCount(): Promise<void> {
    const answer = await this.callQuietly<{ total?: Record<string, { count: Id } | null> }>(
      'get',
      ServiceEnum.GetNotificationCount,
    );
    const data = asRecord(answer.data);
    if (!isSuccess(answer) || !data) return;
    const counts = Object.values(data.total ?? {}).map((entry) => Number.parseInt(String(entry?.count), 10));
    this.notificationCount = counts.reduce((sum, count) => sum + (count || 0), 0);
  }

  /** Loads one page of notifications and appends its sections. False when it cannot be had. */
  async getNotificationData(): Promise<boolean> {
    const list = this.notificationData;
    if (!this.isKnown && !(await this.knowsEmployee())) return false;
    const query = `?user_id=${this.empMasterId}&division_id=${this.division_id}&page=${this.notificationCurrentPage}&display=20`;
    const answer = await this.callQuietly<Record<string, NotificationSection['data']>>(
      'get',
      ServiceEnum.GetNotificationData + query,
    );
    if (!isSuccess(answer)) return false;
    // The list was started anew meanwhile: the page belongs to the old one.
    if (this.notificationData !== list) return true;
    const sections = Object.entries(asRecord(answer.data) ?? {})
      .map(([title, rows]) => ({ title, data: asList(rows) }))
      .filter(({ data }) => data.length > 0);
    if (sections.length === 0) this.stopPaging = true;
    this.notificationData = [...this.notificationData, ...sections];
    return true;
  }

  checkApplicationUpdate(): Promise<Envelope<{ update?: number }>> {
    return this.callQuietly(
      'get',
      `${ServiceEnum.CheckUpdate}?os_type_id=${osTypeId}&app_version=${appVersion}`,
    );
  }

  /** Asks for a message that the organisation wants everybody to see at the start. */
  async checkAlerts(): Promise<{ data: string | undefined }> {
    const answer = await this.callQuietly<Listed<{ message?: string }>>('get', ServiceEnum.alertNotify);
    if (!isSuccess(answer)) return { data: undefined };
    this.notifyMessage = asList(answer.data)[0]?.message;
    return { data: this.notifyMessage };
  }

  override reset(): void {
    const { session, empName, showAlert, notifyMessage, loggingOut } = this;
    runInAction(() => {
      super.reset();
      Object.assign(this, { session, empName, showAlert, notifyMessage, loggingOut });
    });
  }

  private async loadDetails(): Promise<Envelope> {
    const answer = await this.callQuietly<Record<string, unknown>>('get', ServiceEnum.UserDetails);
    const details = isSuccess(answer) ? asRecord(answer.data) : undefined;
    if (!details) return isSuccess(answer) ? { status: 0 } : answer;

    this.copyUserDetails(details);
    void this.getNotificationCount();
    void this.showPhoto(details.profile_image);
    void this.getParticulars();
    if (this.empName) await Storage.set(addPrefix('userData'), this.empName);
    if (this.empId) await Storage.set(addPrefix('employee_id'), String(this.empId));
    return answer;
  }

  /** An answer that means something else to those who are out of service: it waits for the details under way. */
  private async knowing<Data>(asking: Promise<Envelope<Data>>): Promise<Envelope<Data>> {
    const { session } = this;
    const answer = await asking;
    await this.details;
    return session === this.session ? answer : { status: 0 };
  }

  private async showPhoto(path: unknown): Promise<void> {
    if (path) return this.getUserImage(String(path));
    this.profileImage = '';
    await Storage.remove(addPrefix('image'));
  }

  /**
   * Begins a session, unless the token is none. Somebody else may sign in over a stored one, of which nothing must be
   * left, nor arrive late.
   */
  private async takeToken(token: unknown): Promise<boolean> {
    if (typeof token !== 'string' || !token) return false;
    await Storage.set(addPrefix('authToken'), token);
    NetworkOps.endTransfers();
    runInAction(() => {
      const { isLogin } = this;
      this.session += 1;
      this.store.reset();
      this.isLogin = isLogin;
      this.authToken = token;
    });
    return true;
  }

  /** Opens the signed-in part of the app, unless the server has ended the new session already. */
  private enter(): StoreResult {
    if (!this.authToken) return { status: false, message: GENERIC_FAILURE };
    runInAction(() => {
      this.isDashboardLogin = true;
      this.isLogin = true;
    });
    return { status: true };
  }

  private async requestOtp(path: string, body: MpinRecord): Promise<StoreResult<{ mobile_no?: string }>> {
    const answer = await this.call<Reason & { mobile_no?: string }>('post', path, body);
    return isSuccess(answer) ? { status: true, mobile_no: answer.data?.mobile_no } : failure(answer);
  }

  private async count(path: string, name: string): Promise<ModuleCount | undefined> {
    const answer = await this.callQuietly<{ total?: Id }>('get', path);
    const data = asRecord(answer.data);
    if (!isSuccess(answer) || !data) return undefined;
    const total = Number(data.total) || 0;
    return { name, count: total > 99 ? '99+' : total };
  }

  private async endSession(): Promise<void> {
    this.authToken = '';
    this.session += 1;
    NetworkOps.endTransfers();
    emptyOwnFiles();
    await Storage.clear(KEPT_AFTER_LOGOUT);
    runInAction(() => {
      this.store.reset();
      this.isLogin = false;
      this.mssRights = 0;
    });
  }
}

/** The tiles without a process, and those whose process, or its second one, the server grants. */
function grantedTiles(
  tiles: readonly MenuTile[],
  granted: Id[],
  secondProcess: Record<string, string>,
): MenuTile[] {
  const ids = new Set(granted.map(String));
  return tiles.filter(
    ({ processId }) => !processId || ids.has(processId) || ids.has(secondProcess[processId] ?? ''),
  );
}
