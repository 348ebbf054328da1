import type { ScreenProps } from '../../core/navigation';
import type { Json } from '../../workflow/requests/rows';
import type { LeaveFormMode } from './form/fields';
import { LeaveFormScreen } from './form/LeaveFormScreen';
import { appliedLeaves } from './lists';

/** These routes name a leave as the service does. */
interface Params {
  item: Json;
  withdraw: boolean;
}

function open({ navigation, route }: ScreenProps<Params>, type: LeaveFormMode) {
  const params = { type, listData: appliedLeaves.row(route.params.item ?? {}) };
  return <LeaveFormScreen navigation={navigation} route={{ ...route, params }} />;
}

export const EditLeaveScreen = (screen: ScreenProps<Params>) => open(screen, 'edit');

export const ViewLeaveScreen = (screen: ScreenProps<Params>) =>
  open(screen, screen.route.params.withdraw ? 'withdraw' : 'view');
