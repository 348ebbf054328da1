import { observer } from 'mobx-react-lite';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Images } from '../../assets/Images';
import { Image } from '../../components/common/basics/Image';
import { Text } from '../../components/common/basics/Text';
import { useLoaded } from '../../components/common/basics/useLoaded';
import { LoadFailed } from '../../components/common/cards/LoadFailed';
import { Loader } from '../../components/common/frames/Loader';
import { dateFormat } from '../../core/dates';
import { useStores } from '../../core/stores';
import { strings } from '../../core/strings';
import { FontSizes, palette, Shadow, Specs, spacing } from '../../core/theme';
import { maskNumber, wholePart } from '../../core/Utils';
import { AmountRow, ValueRow } from './AmountRow';

const { Benefit } = strings.Salary;

/** What the employee would get on retiring today. */
export const BenefitsTab = observer(() => {
  const { Corehr } = useStores();
  const { loaded, isLoading, retry } = useLoaded(() => Corehr.getUserBenefits());
  // what one of the two services told stands, also when the other failed
  const benefits = isLoading ? {} : Corehr.userBenefits;
  const { years_of_service: years, gratuity_amount, leaveInCashment } = benefits;
  const total = loaded ? maskNumber(wholePart(gratuity_amount) + wholePart(leaveInCashment)) : '_';
  return (
    <>
      <ScrollView contentContainerStyle={styles.content}>
        {retry && <LoadFailed onRetry={retry} />}
        <View style={styles.card}>
          <ValueRow title={Benefit.DateJoining} value={dateFormat(benefits.date_of_joining)} />
          <ValueRow title={Benefit.DateRetirement} value={dateFormat(benefits.retirement_date)} />
          <ValueRow title={Benefit.YearsService} value={years == null ? '_' : `${years} Years`} />
        </View>
        <View style={styles.card}>
          <AmountRow title={Benefit.GratuityAmount} value={gratuity_amount} />
          <AmountRow title={Benefit.LeaveInCash} value={leaveInCashment} />
          <View style={styles.total}>
            <Text style={styles.strong}>{`${Benefit.TotalBenefit}:`}</Text>
            <Text style={styles.strong}>{`₹${total}`}</Text>
          </View>
        </View>
        <View style={styles.note}>
          <Image source={Images.benefitCalc} resizeMode="contain" style={styles.icon} />
          <Text style={styles.noteText}>{Benefit.Instruction}</Text>
        </View>
      </ScrollView>
      <Loader loading={isLoading} />
    </>
  );
});

const styles = StyleSheet.create({
  content: { gap: spacing[3], padding: spacing[4], paddingTop: spacing[1] },
  card: { ...Shadow, backgroundColor: palette.white, borderRadius: 12, padding: spacing[3], paddingTop: 0 },
  total: {
    backgroundColor: palette.LightPrimary,
    borderRadius: 6,
    flexDirection: 'row',
    gap: spacing[3],
    justifyContent: 'space-between',
    paddingHorizontal: spacing[2],
    paddingVertical: spacing[3],
  },
  strong: { ...Specs.fontSemibold, color: palette.darkGreen, flexShrink: 1, fontSize: FontSizes.fourTeen },
  note: { alignItems: 'center', flexDirection: 'row', gap: spacing[2], paddingHorizontal: spacing[2] },
  icon: { height: 18, tintColor: palette.TEXT, width: 18 },
  noteText: { ...Specs.fontRegular, color: palette.TEXT, flexShrink: 1, fontSize: FontSizes.thirTeen },
});
