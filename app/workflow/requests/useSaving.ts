import { useOnePress } from '../../components/common/basics/useOnePress';
import { type StoreResult, UNANSWERED } from '../../core/answers';
import type { AppNavigation } from '../../core/navigation';
import type { RouteName } from '../../core/routeNames';
import { showToast } from '../../core/Utils';
import type { RequestList } from './RequestList';

/** Sends something. What the server says of it stands in place of the usual toast. */
type Work = () => Promise<StoreResult<{ message?: string }> | undefined>;

/**
 * What follows a save, one at a time: the list of the employee's own requests is loaded again, comes into view,
 * and the toast tells what is done. Of a save that failed, the toast tells why.
 */
export function useSaving(list: RequestList, navigation: AppNavigation, to: RouteName) {
  const [save] = useOnePress(async (work: Work, done: string) => {
    const result = await work();
    if (!result) return;
    if (!result.status) {
      // it may have arrived all the same: the list shows it then
      if (result.message === UNANSWERED) await list.reload();
      if (result.message) showToast(result.message);
      return;
    }
    await list.reload();
    navigation.navigate(to);
    // a form that lies beneath another page by now must not be sent again: it goes on when it comes back
    navigation.onFocus(() => navigation.navigate(to));
    showToast(result.message || done, 'success');
  });
  return save;
}
