import { runInAction } from 'mobx';
import type { PickerOption } from '../components/common/forms/fields';
import { AlertUtils } from '../components/common/frames/AlertUtils';
import {
  asList,
  asRecord,
  doneText,
  type Envelope,
  failure,
  isAnswered,
  isSuccess,
  isYes,
  type Listed,
  outcome,
  type StoreResult,
} from '../core/answers';
import type { UploadedDocument, UploadResult } from '../core/documents';
import type { Id } from '../core/EmployeeRecord';
import type { AppNavigation } from '../core/navigation';
import { strings } from '../core/strings';
import { checkExtension, showToast } from '../core/Utils';
import { appendFile, type PickedFile } from '../platform/files';
import { requestPermission, StatusEnum, TypeNum } from '../platform/permissions';
import { NetworkOps } from '../services/NetworkOps';
import { ServiceEnum } from '../services/ServiceEnum';
import type { ApprovalAction, ApprovalRole, Supplement } from './approval/decision';
import { HistoryStore, type Subject } from './history/HistoryStore';
import { loadOptions, readOptions } from './options';
import { RequestList } from './requests/RequestList';
import type { MssAccess, RequestRow } from './requests/rows';

const DECISIONS: Record<ApprovalAction, string> = {
  approve: ServiceEnum.ApproveLeave,
  reviewer: ServiceEnum.ReviewLeave,
  reject: ServiceEnum.RejectLeave,
  revert: ServiceEnum.RevertLeave,
  dispatch: ServiceEnum.DispatchLeave,
  postFacto: ServiceEnum.PostFacto,
};

/** The list has come back into view by then. */
const TOAST_DELAY_MS = 500;

/** What all kinds of requests share: decisions, histories and documents. */
export class GlobalStore extends HistoryStore {
  /** The file on its way to the server and the share sent so far, from 0 to 1. */
  uploadProgress: { uri: string; share: number } | undefined = undefined;

  async uploadDocumentData(processId: string | number | undefined, file: PickedFile): Promise<UploadResult> {
    const { office_id, empName } = this.store.AuthStore;
    const name = file.name.split('/').pop() || `${empName}.${file.type.split('/')[1]}`;
    const body = new FormData();
    try {
      appendFile(body, 'file[]', file, name);
    } catch (error) {
      console.warn('The picked file cannot be read', error);
      return { success: false };
    }

    const path = `${ServiceEnum.UploadDocument}?office_id=${office_id}&process_id=${processId}`;
    const { uri } = file;
    const onProgress = (share: number) => {
      this.uploadProgress = { uri, share };
    };
    onProgress(0);
    const answer = await this.call<Listed<UploadedDocument>>('post', path, body, { onProgress });
    this.uploadProgress = undefined;
    const stored = asList(answer.data);
    const isStored = isSuccess(answer) && stored.length > 0 && stored.every((document) => document.base_path);
    if (isStored) return { success: true, response: stored };
    // what the toast has told already is all that there is to tell
    const { NoInternet } = strings.CommonMessages;
    return { success: false, ...(answer.message === NoInternet && { message: NoInternet }) };
  }

  /** Downloads a stored document and opens it, once the user has agreed. */
  async getDocument(path: string, _fileName?: string): Promise<void> {
    const permission = await requestPermission(TypeNum.WRITE, {
      title: 'Storage Access',
      message: 'Tavu app needs to access your Storage',
    });
    const download = () => {
      if (permission !== StatusEnum.AUTHORIZED) return;
      if (checkExtension(path))
        void this.run(() => NetworkOps.fetchBlobPost(ServiceEnum.GetDocument, { path }));
      else AlertUtils.showAlert('TAVU', 'No such File exist', [{ text: strings.Alert.ok }]);
    };
    AlertUtils.showAlert('TAVU', strings.Common.DownloadInfo, [
      { text: strings.Alert.cancel },
      { text: strings.Alert.ok, onPress: download },
    ]);
  }

  /**
   * Sends a manager's decision. What belongs to it goes first: a refusal stops an approval, but neither a
   * rejection nor a revert. Afterwards the list it came from is loaded anew.
   */
  async reviewApproveLeave(
    body: object,
    role: ApprovalRole,
    workflow: string,
    action: ApprovalAction,
    { before, after }: Supplement = {},
  ): Promise<boolean> {
    const supplement = before && (await before());
    const isGoingBack = action === 'reject' || action === 'revert';
    if (supplement && !isSuccess(supplement) && !isGoingBack) {
      showToast(failure(supplement).message);
      return false;
    }
    const isReview = action === 'approve' && role === 'reviewer';
    const answer = await this.call('post', DECISIONS[isReview ? 'reviewer' : action], body);
    await after?.();
    if (!this.isDone(answer, workflow)) return false;
    showToast(doneText(answer), 'success');
    return true;
  }

  /** Sends a request back to an earlier step, and returns to the list it came from. */
  async selectiveRevert(
    body: object,
    navigation: Pick<AppNavigation, 'goBack'>,
    workflow: string,
  ): Promise<void> {
    const answer = await this.call('post', ServiceEnum.SelectiveRevert, body);
    if (!this.isDone(answer, workflow)) return;
    setTimeout(() => showToast(doneText(answer), 'success'), TOAST_DELAY_MS);
    navigation.goBack();
  }

  /**
   * Whether a manager's action is done; if not, the toast tells why. The list comes again unless it was refused, for
   * one without an answer may be done all the same. Until that is known its card stays open.
   */
  isDone(answer: Envelope, workflow: string): boolean {
    const result = outcome(answer);
    if (result.status || answer.status === 0)
      void this.getProcessDetails(workflow, { keepsCard: !result.status });
    if (!result.status) showToast(result.message);
    return result.status;
  }

  /** Loads the manager's list of a workflow anew, as far as it was on the screen. */
  async getProcessDetails(workflow: string, how?: { keepsCard: boolean }): Promise<void> {
    const lists = this.store.stores.flatMap((store) => Object.values(store));
    const isWaitingList = (list: unknown): list is RequestList =>
      list instanceof RequestList && list.source.workflow === workflow;
    await lists.find(isWaitingList)?.refresh(how);
  }

  /** Adds to a request what the manager may do with it, or that this could not be had. */
  async loadMssAccess(row: RequestRow): Promise<void> {
    row.hasNoAccess = false;
    const access = await this.checkMssAccess(row);
    runInAction(() => Object.assign(row, access ?? { hasNoAccess: true }));
  }

  /**
   * Asks which further actions the manager may take on a request. A check that fails offers nothing; only without
   * the one for dispatching it is not known what the manager decides at all.
   */
  async checkMssAccess({ process_id, id }: Subject): Promise<MssAccess | undefined> {
    const check = async (page: string) => {
      const path = `${ServiceEnum.PageAccess}?process_id=${process_id}&job_id=${id}&page_type=${page}`;
      const answer = await this.callQuietly<{ access?: unknown; employee_list?: unknown }>('get', path);
      const { access, employee_list } = (isSuccess(answer) && asRecord(answer.data)) || {};
      return { isAnswered: isAnswered(answer), access: isYes(access), employees: employee_list };
    };
    const [selectiveRevert, addReviewer, postFacto, dispatch] = await Promise.all([
      check('selective-revert'),
      check('add-reviewer'),
      check('post-facto'),
      check('dispatch'),
    ]);
    if (!dispatch.isAnswered) return undefined;
    return {
      selectiveRevert: selectiveRevert.access,
      addReviewer: addReviewer.access,
      postFacto: postFacto.access,
      can_dispatch: dispatch.access,
      dispatchData: readOptions(dispatch.employees, 'employee_name'),
    };
  }

  /* Choices that several forms offer, each with its record. Nothing when they cannot be had. */

  getCountryList(): Promise<PickerOption[] | undefined> {
    return loadOptions(this, ServiceEnum.Country, 'country_name');
  }

  getStates(): Promise<PickerOption[] | undefined> {
    return loadOptions(this, ServiceEnum.State, 'state_name');
  }

  /** The cities of a state, or all. */
  getCities(state: Id = ''): Promise<PickerOption[] | undefined> {
    return loadOptions(this, `${ServiceEnum.City}?state_id=${state}`, 'city_name');
  }

  /** The employee's family, in most answers with the employee as "Self". */
  getFamilyMembers(): Promise<PickerOption[] | undefined> {
    return loadOptions(this, ServiceEnum.FamilyDetails, 'family_mem_name');
  }

  async onSubmit(url: string, body: object = {}): Promise<StoreResult> {
    const answer = await this.call('post', url, body);
    return outcome(answer);
  }
}
