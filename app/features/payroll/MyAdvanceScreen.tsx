import type { ScreenProps } from '../../core/navigation';
import { useStores } from '../../core/stores';
import { strings } from '../../core/strings';
import type { CardProps } from '../../workflow/requests/RequestCard';
import { ListScreen } from '../../workflow/requests/RequestScreens';
import { MyAdvanceCard } from './MyAdvanceCard';

const drawCard = (card: CardProps) => <MyAdvanceCard {...card} />;

/** What the employee has borrowed from the organisation. */
export const MyAdvanceScreen = (screen: ScreenProps) => (
  <ListScreen
    {...screen}
    side="Ess"
    title={strings.PayRoll.MyAdvance.title}
    empty="myAdvance"
    list={useStores().PayRollStore.myAdvances}
    drawCard={drawCard}
  />
);
