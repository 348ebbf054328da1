/*
 * Draws a pill of icon buttons for one request and turns a press into a navigation. `CardActions`
 * takes out the props it knows and keeps the rest as `card`. The flags decide which buttons
 * appear, and a press sends `card` through `paramsFor`, which adds the mode, to the button's
 * route. Where the route or the navigation is missing, an alert comes up instead.
 */
import {
  type ImageSourcePropType,
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { Images } from '../../../assets/Images';
import type { AppNavigation } from '../../../core/navigation';
import type { RouteName } from '../../../core/routeNames';
import { palette, Shadow } from '../../../core/theme';
import { openAlert } from '../../../platform/alert';
import { Image } from '../basics/Image';

/** What a card's button asks of the form that it opens. */
type CardMode = 'add' | 'view' | 'cancel' | 'edit' | 'withdraw' | 'intimation';

/** The parameters that such a form gets: all that the card handed to its buttons, and the mode. */
type CardParams<Card extends object> = Omit<Card, 'type'> & {
  /**
   * Replaces the card's own `type`, such as "Ess", which is why that key is omitted above.
   */
  type: CardMode;
  edit?: true;
  /**
   * Set for "cancel" and "intimation" too, so the form has to read `type` to tell these three
   * apart.
   */
  withdraw?: true;
};

export interface CardActionFlags {
  /** "Add request" in place of "View". */
  showAdd?: boolean;
  showEdit?: boolean;
  showCancel?: boolean;
  showWithdraw?: boolean;
  showIntimation?: boolean;
}

interface Props extends CardActionFlags {
  navigation?: AppNavigation;
  addNavigation?: RouteName;
  /** Also opened to cancel, withdraw or report. */
  viewNavigation?: RouteName;
  editNavigation?: RouteName;
  style?: StyleProp<ViewStyle>;
}

interface Action {
  mode: CardMode;
  name: string;
  picture: ImageSourcePropType;
  /**
   * Undefined counts as hidden, so a flag left out draws no button.
   */
  isShown?: boolean;
  route?: RouteName;
}

/** The buttons of a request card. They open the request's form and pass on all further properties. */
export function CardActions<Card extends object>({
  showAdd = false,
  showEdit,
  showCancel,
  showWithdraw,
  showIntimation,
  navigation,
  addNavigation,
  viewNavigation,
  editNavigation,
  style,
  ...card
}: Props & Card) {
  // The order here is the order on the screen. "Add" and "View" exclude each other through
  // `showAdd`, so one of them is always there. Hidden entries are filtered out before the index is
  // counted, so the first visible button never gets a dividing line.
  const actions: Action[] = [
    { mode: 'add', name: 'Add request', picture: Images.add, isShown: showAdd, route: addNavigation },
    { mode: 'view', name: 'View', picture: Images.eye, isShown: !showAdd, route: viewNavigation },
    {
      mode: 'cancel',
      name: 'Cancel request',
      picture: Images.cross,
      isShown: showCancel,
      route: viewNavigation,
    },
    { mode: 'edit', name: 'Edit', picture: Images.edit, isShown: showEdit, route: editNavigation },
    {
      mode: 'withdraw',
      name: 'Withdraw',
      picture: Images.withdraw,
      isShown: showWithdraw,
      route: viewNavigation,
    },
    {
      mode: 'intimation',
      name: 'Report joining',
      picture: Images.attendance,
      isShown: showIntimation,
      route: viewNavigation,
    },
  ];

  // A visible button need not have a route: `showEdit` without `editNavigation` still draws the
  // button, and its press ends in the alert.
  const open = ({ mode, route }: Action) => {
    if (navigation && route) navigation.navigate(route, paramsFor(card, mode));
    else openAlert('Alert Title', 'Feature under Progress', [{ text: 'OK' }], true);
  };

  return (
    <View style={[styles.pill, style]}>
      {actions
        .filter(({ isShown }) => isShown)
        .map((action, index) => (
          <Pressable
            key={action.mode}
            role="button"
            aria-label={action.name}
            onPress={() => open(action)}
            style={({ pressed }) => [styles.button, index > 0 && styles.divided, pressed && styles.pressed]}
          >
            <Image source={action.picture} resizeMode="contain" style={styles.picture} />
          </Pressable>
        ))}
    </View>
  );
}

/**
 * The card is spread first, so that the mode wins over a `type` of its own. For example, `{
 * listData, type: 'Ess' }` with "cancel" gives `{ listData, type: 'cancel', withdraw: true }`.
 */
function paramsFor<Card extends object>(card: Card, mode: CardMode): CardParams<Card> {
  if (mode === 'add' || mode === 'view') return { ...card, type: mode };
  if (mode === 'edit') return { ...card, edit: true, type: mode };
  return { ...card, withdraw: true, type: mode };
}

const styles = StyleSheet.create({
  pill: {
    alignSelf: 'flex-start',
    backgroundColor: palette.background,
    borderColor: palette.lighterGrey,
    borderRadius: 22,
    borderWidth: 1,
    flexDirection: 'row',
    ...Shadow,
  },
  button: { alignItems: 'center', height: 44, justifyContent: 'center', width: 48 },
  divided: { borderLeftColor: palette.lighterGrey, borderLeftWidth: 1 },
  pressed: { opacity: 0.5 },
  picture: { height: 18, tintColor: palette.darkBlack, width: 18 },
});
