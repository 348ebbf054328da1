import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '../../components/common/basics/Text';
import { strings } from '../../core/strings';
import { FontSizes, palette, Shadow, Specs, spacing } from '../../core/theme';
import { maskNumber } from '../../core/Utils';
import { AmountRow } from './AmountRow';
import type { PayLine } from './paySlip';

/** A white card with its heading. */
export function SalarySection({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.card}>
      <Text role="heading" aria-level={2} style={styles.title}>
        {title}
      </Text>
      {children}
    </View>
  );
}

interface Props {
  title: string;
  value: PayLine[];
  totalAmount: number | '_';
}

/** What is earned or deducted in a month, and its sum. */
export function SalaryCard({ title, value, totalAmount }: Props) {
  const isEarned = title === strings.Salary.Detail.Earnings;
  const colour = { color: isEarned ? palette.darkGreen : palette.angry };
  const strip = { backgroundColor: isEarned ? palette.LightPrimary : palette.lightRed };
  return (
    <SalarySection title={title}>
      <View style={styles.line}>
        <Text style={[styles.strong, colour]}>{`${title.replace('s', '')} Type`}</Text>
        <Text style={[styles.strong, colour]}>{strings.Salary.Benefit.Amount}</Text>
      </View>
      {value.map((line, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a pay code may come twice, and the list does not change
        <AmountRow key={index} {...line} />
      ))}
      <View style={[styles.line, styles.total, strip]}>
        <Text style={[styles.strong, colour]}>{`Total ${title}:`}</Text>
        <Text style={[styles.strong, colour]}>{`₹ ${maskNumber(totalAmount)}`}</Text>
      </View>
    </SalarySection>
  );
}

const styles = StyleSheet.create({
  card: { ...Shadow, backgroundColor: palette.white, borderRadius: 12, padding: spacing[4] },
  title: { ...Specs.fontBold, fontSize: FontSizes.sixTeen, marginBottom: spacing[2] },
  line: {
    flexDirection: 'row',
    gap: spacing[3],
    justifyContent: 'space-between',
    paddingHorizontal: spacing[2],
    paddingVertical: spacing[2],
  },
  total: { borderRadius: 6, marginTop: spacing[2], paddingVertical: spacing[3] },
  strong: { ...Specs.fontSemibold, flexShrink: 1, fontSize: FontSizes.fourTeen },
});
