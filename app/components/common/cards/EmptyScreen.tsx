/*
 * Fills the place of a list without rows, in two forms. `EmptyScreen` is for a list that has no
 * data: `entryFor` finds picture, texts and button by the list's name, and gaps are filled with a
 * common headline and a text for the side. `NothingMatches` is for a list whose rows were all
 * filtered away, and offers to clear the filter where that is possible.
 */
import { type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { Images } from '../../../assets/Images';
import type { AppNavigation } from '../../../core/navigation';
import { strings } from '../../../core/strings';
import { FontSizes, palette, Specs, spacing } from '../../../core/theme';
import { Button } from '../basics/Button';
import { Image } from '../basics/Image';
import { Text } from '../basics/Text';

/**
 * Each gap has its own meaning: no `image` and no `buttonText` leave that part out, no `text1`
 * gives the common headline, and no `text2` gives the text of the side.
 */
interface Entry {
  image?: ImageSourcePropType;
  text1?: string;
  text2?: string;
  buttonText?: string;
}

const TO_DASHBOARD: Entry = { image: Images.emptyLeave, buttonText: 'Go to Dashboard' };

/** These lists have no texts of their own. */
const PLAIN_LISTS = [
  'leave',
  'leaveBalance',
  'myAdvance',
  'documentsLettersAttachments',
  'policy',
  'myAttendance',
  'salary',
  'Movable',
];

/**
 * The spread comes first in each entry, so the fields after it win. The single blank of
 * "circulars" is deliberate data, not a gap: it counts as a text, so the side's text does not
 * replace it.
 */
const ENTRIES = new Map<string, Entry>([
  ...PLAIN_LISTS.map((name) => [name, TO_DASHBOARD] as const),
  ['directory', { ...TO_DASHBOARD, text2: 'No Employee Data Found' }],
  ['holiday', { ...TO_DASHBOARD, text2: "You haven't received any holidays yet" }],
  ['circulars', { ...TO_DASHBOARD, text2: ' ', buttonText: 'Go Back' }],
  [
    'notification',
    {
      ...TO_DASHBOARD,
      image: Images.notificationBell,
      text1: 'No New Notification!',
      text2: 'You have no notification yet. Come \n back later',
    },
  ],
]);

const { text1: COMMON_HEADLINE, essText, mssText } = strings.EmptyScreen;
/**
 * A side that is not listed here finds nothing, and then the second line is left out.
 */
const TEXT_BY_TYPE: Record<string, string> = { Ess: essText, questionnaire: essText, Mss: mssText };

interface Props {
  /** The list that is empty. */
  name: string;
  /** The side: "Ess", "Mss" or "questionnaire". */
  type?: string;
  /** What is missing, for `name` "profile". */
  title?: string;
  /** Where the button leads, for `name` "actionHistory". */
  backText?: string;
  /**
   * Only `goBack` is used, whatever the button's label says, and it is handed over detached from
   * its object.
   */
  navigation: AppNavigation;
}

/**
 * "profile" and "actionHistory" come before the map because their texts depend on the props. An
 * unknown name gives an empty entry: headline and perhaps the side's text, but neither picture nor
 * button.
 */
function entryFor({ name, title, backText }: Props): Entry {
  if (name === 'profile') return { image: Images.emptyLeave, text2: `${title} Not Available` };
  if (name === 'actionHistory') return { image: Images.emptyLeave, buttonText: `Go to ${backText}` };
  return ENTRIES.get(name) ?? {};
}

/** Stands in place of the rows of a list that has none. */
export function EmptyScreen(props: Props) {
  const { image, text1 = COMMON_HEADLINE, text2, buttonText } = entryFor(props);
  // A text of the list's own goes before that of the side. With `type` "Mss", "holiday" keeps its
  // sentence about holidays, while "leave" has none and shows `mssText`.
  const secondLine = text2 ?? TEXT_BY_TYPE[props.type ?? ''];
  return (
    <View style={styles.screen}>
      {image && (
        <View style={styles.circle}>
          <Image source={image} resizeMode="contain" style={styles.picture} />
        </View>
      )}
      <Text style={styles.headline}>{text1}</Text>
      {secondLine && <Text style={styles.text}>{secondLine}</Text>}
      {buttonText && (
        <Button preset="outline" text={buttonText} onPress={props.navigation.goBack} style={styles.button} />
      )}
    </View>
  );
}

/** Stands there when a filter or a search lets no row through. */
export function NothingMatches({ onClear }: { onClear?(): void }) {
  // `onClear` also chooses the wording: with it the text blames the filter and a button appears,
  // without it the text speaks of the search.
  return (
    <View style={styles.screen}>
      <Text style={styles.headline}>{COMMON_HEADLINE}</Text>
      <Text style={styles.text}>{`Nothing matches your ${onClear ? 'filter' : 'search'}.`}</Text>
      {onClear && <Button preset="outline" text="Clear Filters" onPress={onClear} style={styles.button} />}
    </View>
  );
}

/**
 * `flexGrow` lets the screen take the free height of its parent, so that the content can stand in
 * the middle.
 */
const styles = StyleSheet.create({
  screen: {
    alignItems: 'center',
    flexGrow: 1,
    justifyContent: 'center',
    padding: spacing[5],
  },
  circle: {
    alignItems: 'center',
    backgroundColor: palette.LightPrimary,
    borderRadius: 60,
    height: 120,
    justifyContent: 'center',
    marginBottom: 20,
    width: 120,
  },
  picture: { height: 66, width: 66 },
  headline: { ...Specs.fontMedium, color: palette.TEXT, fontSize: FontSizes.sixTeen, textAlign: 'center' },
  text: {
    ...Specs.fontRegular,
    color: palette.greyText,
    fontSize: FontSizes.fourTeen,
    marginTop: 10,
    maxWidth: 320,
    textAlign: 'center',
  },
  button: { marginTop: spacing[5], minWidth: 200 },
});
