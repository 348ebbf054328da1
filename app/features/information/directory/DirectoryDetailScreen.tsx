/*
 * Shows the details of one person picked from the directory. The route brings the row that was
 * pressed, but its id is the one thing taken from it: the card is drawn from the fuller answer of
 * Corehr.employeeDetailApi. useLoaded runs that call and gives the screen its three states:
 * loading, a retry, or the loaded person spread into Person as props.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { Text } from '../../../components/common/basics/Text';
import { useLoaded } from '../../../components/common/basics/useLoaded';
import { TextKeyValue } from '../../../components/common/cards/KeyValue';
import { LoadFailed } from '../../../components/common/cards/LoadFailed';
import { ScreenFrame } from '../../../components/common/frames/ScreenFrame';
import { dashDate } from '../../../core/dates';
import type { ScreenProps } from '../../../core/navigation';
import { useStores } from '../../../core/stores';
import { strings } from '../../../core/strings';
import { FontSizes, palette, Shadow, Specs, spacing } from '../../../core/theme';
import type { EmployeeRow } from '../../../workflow/Corehr';
import type { Json } from '../../../workflow/requests/rows';
import { Photo } from '../Photo';

const { DateOfJoining, division, designation, OfficialEmail, Office, employeeNumber } = strings.Directory;

/**
 * Turns a missing field into an empty text, so that null or undefined is not drawn as a word.
 * Because of ?? a 0 stays and becomes '0'.
 */
const text = (value: unknown) => String(value ?? '');

/** One employee of the directory. */
export function DirectoryDetailScreen({ navigation, route }: ScreenProps<{ obj: EmployeeRow }>) {
  const { Corehr } = useStores();
  // Without a row in the route the id falls back to an empty text and the call is still made.
  const { loaded, isLoading, retry } = useLoaded(() => Corehr.employeeDetailApi(route.params.obj?.id ?? ''));
  return (
    <ScreenFrame navigation={navigation} title={strings.Connect.employeeDirectory} loading={isLoading}>
      {retry && <LoadFailed onRetry={retry} />}
      {loaded && (
        <ScrollView>
          <Person {...loaded} />
        </ScrollView>
      )}
    </ScreenFrame>
  );
}

/**
 * The props are the raw answer, whose fields have no checked types. That is why the values pass
 * through text or dashDate before they are drawn.
 */
function Person(person: Json) {
  // The order here is the order on the card. The joining date and the email get a placeholder when
  // they come out empty; the other three values stay blank. The titles also serve as React keys,
  // so they must differ from one another.
  const pairs = [
    [DateOfJoining, dashDate(person.date_of_joining) || '----'],
    [division, text(person.division_name)],
    [designation, text(person.designation_name)],
    [OfficialEmail, text(person.employee_email_id) || '_'],
    [Office, text(person.office_name)],
  ] as const;
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <Photo path={text(person.profile_image)} size={96} />
        <Text role="heading" aria-level={2} style={styles.name}>
          {text(person.employee_name)}
        </Text>
        <Text style={styles.detail}>{`${employeeNumber} - ${text(person.employee_id)}`}</Text>
        <Text style={styles.detail}>{text(person.category_title)}</Text>
      </View>
      <View style={styles.pairs}>
        {pairs.map(([title, value]) => (
          <TextKeyValue
            key={title}
            title={title}
            value={value}
            style={[styles.pair, title === OfficialEmail && styles.whole]}
          />
        ))}
      </View>
    </View>
  );
}

/**
 * Two pairs share a row: 42% and 42% make 84%, and a third would make 126% and wraps. flexGrow
 * then fills the rest of the row. The email takes 100% and so stands on a row of its own, which
 * leaves the designation before it and the office after it alone on theirs.
 */
const styles = StyleSheet.create({
  card: {
    ...Shadow,
    backgroundColor: palette.white,
    borderRadius: 12,
    margin: spacing[4],
    marginTop: spacing[2],
  },
  head: { alignItems: 'center', gap: spacing[1], padding: spacing[4] },
  name: { ...Specs.fontBold, fontSize: FontSizes.eightTeen, marginTop: spacing[2], textAlign: 'center' },
  detail: { ...Specs.fontRegular, color: palette.TEXT, fontSize: FontSizes.fourTeen },
  pairs: {
    borderTopColor: palette.borderGrey,
    borderTopWidth: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    marginHorizontal: spacing[4],
    paddingVertical: spacing[4],
    rowGap: spacing[4],
  },
  pair: { flexBasis: '42%', flexGrow: 1, paddingRight: spacing[2] },
  whole: { flexBasis: '100%', paddingRight: 0 },
});
