import { runInAction } from 'mobx';
import { openAlert } from '../platform/alert';
import { onAppStateChange } from '../platform/appState';
import { isIOS, openPage } from '../platform/device';
import { emptyOwnFiles } from '../platform/ownFiles';
import type { AuthStore } from './AuthStore';
import { asRecord, isSuccess } from './answers';
import { STATIC_PAGE_URL } from './constants';
import { NetworkListener } from './NetworkListener';
import { addPrefix, Storage } from './Storage';
import { strings } from './strings';

/** A phone that never reports its connectivity must not keep the app from starting. */
const LONGEST_WAIT = 2000;
const ALERT_DELAY = 230;
const UPDATE_CHECK_DELAY = 300;

/** Reads what the last run left, so that the app knows which screen comes first. */
export async function restoreSession(auth: AuthStore): Promise<void> {
  emptyOwnFiles();
  const reported = NetworkListener();
  await Promise.race([reported, new Promise((resolve) => setTimeout(resolve, LONGEST_WAIT))]);
  const [token, mpin, name] = await Promise.all(
    ['authToken', 'mpin', 'userData'].map((key) => Storage.get(addPrefix(key))),
  );
  runInAction(() => {
    auth.isLogin = !!token;
    auth.checkMpin = auth.isLogin ? mpin : undefined;
    auth.empName = name ?? '';
  });
}

/** Shows the organisation's message to everybody or, when there is none, offers updates from now on. */
export async function watchNotices(auth: AuthStore): Promise<void> {
  const { data: message } = await auth.checkAlerts();
  if (message) return;
  setTimeout(() => offerUpdate(auth), UPDATE_CHECK_DELAY);
  onAppStateChange((isActive) => {
    if (isActive) void offerUpdate(auth);
    void NetworkListener();
  });
}

async function offerUpdate(auth: AuthStore): Promise<void> {
  const answer = await auth.checkApplicationUpdate();
  const data = asRecord(answer.data);
  if (!isSuccess(answer) || !data) return;
  const offer = Number(data.update);
  if (offer !== 1 && offer !== 2) {
    auth.showAlert = false;
    return;
  }
  if (auth.showAlert) return;
  auth.showAlert = true;
  const { Common, Alert } = strings;
  const update = {
    text: Alert.Update,
    onPress: () => {
      auth.showAlert = false;
      openPage(isIOS ? STATIC_PAGE_URL.AppStore : STATIC_PAGE_URL.PlayStore);
    },
  };
  const message = isIOS ? Common.NewAvailableIOS : `${Common.NewAvailable} ${Common.PlayStore}`;
  const buttons = offer === 1 ? [{ text: Alert.Skip }, update] : [update];
  setTimeout(() => openAlert('TAVU', message, buttons, false), ALERT_DELAY);
}
