/*
 * Draws the employee's own leaves as request cards, with a loader over them while the list is
 * busy. The list lives in LeaveStore, and RequestCards draws a LeaveCard for a row through
 * drawCard.
 */
import { observer } from 'mobx-react-lite';
import { Loader } from '../../components/common/frames/Loader';
import type { ScreenProps } from '../../core/navigation';
import { useStores } from '../../core/stores';
import { strings } from '../../core/strings';
import type { CardProps } from '../../workflow/requests/RequestCard';
import { RequestCards } from '../../workflow/requests/RequestScreens';
import { LeaveCard } from './LeaveCard';

/** The employee's own leaves. */
export const AppliedLeavesTab = observer(({ navigation }: ScreenProps) => {
  // Read inside the observer, so a change of isBusy draws the loader again.
  const list = useStores().LeaveStore.appliedLeaves;
  return (
    <>
      <RequestCards
        list={list}
        side="Ess"
        title={strings.Common.Leaves}
        drawCard={drawCard}
        navigation={navigation}
      />
      <Loader loading={list.isBusy} />
    </>
  );
});

/**
 * Defined outside the component, so it is the same function at every draw.
 */
const drawCard = (card: CardProps) => <LeaveCard {...card} />;
