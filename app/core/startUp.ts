import { runInAction } from 'mobx';
import { type AlertButton, openAlert } from '../platform/alert';
import { onAppStateChange } from '../platform/appState';
import { isAndroid, isIOS, openPage } from '../platform/device';
import { emptyOwnFiles } from '../platform/ownFiles';
import type { AuthStore } from './AuthStore';
import { asRecord, isSuccess } from './answers';
import { STATIC_PAGE_URL } from './constants';
import { isConnected, NetworkListener } from './NetworkListener';
import { addPrefix, Storage } from './Storage';
import { strings } from './strings';

const ALERT_DELAY = 230;
const UPDATE_CHECK_DELAY = 300;

const storePage = isIOS ? STATIC_PAGE_URL.AppStore : STATIC_PAGE_URL.PlayStore;
/** Where updates are, if the build names a store page. A browser also has them at the app's own address. */
const updatePage = storePage || (isAndroid || isIOS ? '' : '.');

/** Reads what the last run left, so that the app knows which screen comes first. */
export async function restoreSession(auth: AuthStore): Promise<void> {
  emptyOwnFiles();
  await NetworkListener();
  const [token, mpin, name] = await Promise.all(
    ['authToken', 'mpin', 'userData'].map((key) => Storage.get(addPrefix(key))),
  );
  runInAction(() => {
    auth.isLogin = !!token;
    auth.checkMpin = auth.isLogin ? mpin : undefined;
    auth.empName = name ?? '';
  });
}

/**
 * Shows the organisation's message to everybody or, when there is none, offers updates from now on. Nobody has asked
 * for these calls: a phone that is offline does without them and says nothing.
 */
export async function watchNotices(auth: AuthStore): Promise<void> {
  if ((await isConnected()) && (await lasting(auth, () => auth.checkAlerts())).data) return;
  setTimeout(() => offerUpdate(auth), UPDATE_CHECK_DELAY);
  onAppStateChange(async (isActive) => {
    await NetworkListener();
    if (isActive) await offerUpdate(auth);
  });
}

/** Asks again when somebody has signed in meanwhile, for the answer was dropped with the session before. */
async function lasting<Answer>(auth: AuthStore, ask: () => Promise<Answer>): Promise<Answer> {
  const { session } = auth;
  const answer = await ask();
  return session === auth.session ? answer : lasting(auth, ask);
}

async function offerUpdate(auth: AuthStore): Promise<void> {
  if (!(await isConnected())) return;
  const answer = await lasting(auth, () => auth.checkApplicationUpdate());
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
  const message = isIOS ? Common.NewAvailableIOS : `${Common.NewAvailable} ${Common.PlayStore}`;
  const buttons: AlertButton[] = offer === 1 ? [{ text: Alert.Skip }] : [];
  if (updatePage) {
    buttons.push({
      text: Alert.Update,
      onPress: () => {
        auth.showAlert = false;
        void openPage(updatePage);
      },
    });
  }
  // iOS closes an alert that has no button, a notice stays
  if (buttons.length) setTimeout(() => openAlert('TAVU', message, buttons, false), ALERT_DELAY);
  else auth.notifyMessage = message;
}
