import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Text } from '../../components/common/basics/Text';
import { Banded } from '../../components/common/cards/Banded';
import { BankDetails } from '../../components/common/cards/BankDetails';
import { TextKeyValue } from '../../components/common/cards/KeyValue';
import { isNo, isYes } from '../../core/answers';
import { dateFormat } from '../../core/dates';
import type { ProfileData } from '../../core/EmployeeRecord';
import { strings } from '../../core/strings';
import { FontSizes, palette, Specs, spacing } from '../../core/theme';

const { Profile } = strings;

interface Props {
  /** The heading of the card, which says what part of the profile it shows. */
  title: string;
  profile: ProfileData;
}

/** The inside of an open card of the profile. */
export function ProfileCardBody({ title, profile }: Props): ReactNode {
  switch (title) {
    case Profile.personalInformation:
      return <Personal {...profile.personal_info} />;
    case Profile.qualificationDetails:
      return <Qualifications rows={profile.qualification ?? []} />;
    case Profile.bankDetails:
      return <BankDetails {...profile.bank} />;
    case Profile.dependentDetails:
      return <Dependents members={dependents(profile)} />;
  }
}

function Personal(person: NonNullable<ProfileData['personal_info']>) {
  return (
    <View style={styles.pairs}>
      <Pair title={Profile.dateOfJoining} value={dateFormat(person.dateOfJoining)} />
      <Pair title={Profile.dateOfBirth} value={dateFormat(person.dob)} />
      <Pair title={Profile.birthCity} value={person.birth_city} />
      <Pair title={Profile.pANNumber} value={person.pan_no} />
      <Pair title={Profile.passport} value={person.passport_number} />
    </View>
  );
}

function Qualifications({ rows }: { rows: NonNullable<ProfileData['qualification']> }) {
  const { width, fontScale } = useWindowDimensions();
  const isWide = width / fontScale >= 300;
  const share = (percent: number) => (isWide ? ({ width: `${percent}%` } as const) : undefined);
  return (
    <View role="list" style={styles.blocks}>
      {rows.map((row) => (
        <View key={row.id} role="listitem" style={isWide && styles.columns}>
          <Banded title={Profile.Qualification} value={row.qualification_type} style={share(35)} />
          <Banded title={Profile.University} value={row.university_name} style={share(45)} />
          <Banded title={Profile.Marks} value={row.gpa} style={share(20)} />
        </View>
      ))}
    </View>
  );
}

/** Whoever is marked as none is family, but no dependant. */
function dependents({ dependent = [] }: ProfileData) {
  return dependent.filter(({ is_dependent }) => !isNo(is_dependent));
}

function Dependents({ members }: { members: NonNullable<ProfileData['dependent']> }) {
  return (
    <View role="list" style={styles.blocks}>
      {members.map((member, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: members have no id, and the list does not change
        <View key={index} role="listitem">
          <Text role="heading" aria-level={3} style={styles.member}>{`Dependent-${index + 1}`}</Text>
          <View style={styles.pairs}>
            <Pair title={Profile.FamilyMember} value={member.family_mem_name} />
            <Pair title={Profile.Dependent} value={isYes(member.is_dependent) ? 'Yes' : 'No'} />
            <Pair title={Profile.DOB} value={dateFormat(member.date_of_birth)} />
            <Pair title={Profile.Relationship} value={member.relationship_name} />
          </View>
        </View>
      ))}
    </View>
  );
}

interface ValueProps {
  title: string;
  value?: string | number;
}

function Pair({ title, value }: ValueProps) {
  return <TextKeyValue title={title} value={value || '_'} style={styles.pair} />;
}

const styles = StyleSheet.create({
  pairs: { columnGap: spacing[4], flexDirection: 'row', flexWrap: 'wrap', rowGap: spacing[4] },
  pair: { flexBasis: 120, flexGrow: 1 },
  blocks: { gap: spacing[4] },
  columns: { flexDirection: 'row' },
  member: {
    ...Specs.fontSemibold,
    color: palette.darkGreen,
    fontSize: FontSizes.fourTeen,
    marginBottom: spacing[2],
  },
});
