import { Images } from '../../assets/Images';
import { ListHeader } from '../../components/common/frames/ListHeader';
import { ScreenFrame } from '../../components/common/frames/ScreenFrame';
import { type Tab, TabSwitcher } from '../../components/common/frames/TabSwitcher';
import type { ScreenProps } from '../../core/navigation';
import { useStores } from '../../core/stores';
import { strings } from '../../core/strings';
import { BenefitsTab } from './BenefitsTab';
import { SalaryDetailsTab } from './SalaryDetailsTab';

const { SalaryDetails, Benefits } = strings.Salary.Benefit;

const tabs: Tab[] = [
  { title: SalaryDetails, screen: SalaryDetailsTab, filterText: SalaryDetails },
  { title: Benefits, screen: BenefitsTab, filterText: Benefits, filterByDisable: true },
];

/** What the employee earns, and would get on retiring. */
export function SalaryScreen(screen: ScreenProps) {
  const { GlobalStore, PayRollStore } = useStores();
  const { navigation } = screen;
  return (
    <ScreenFrame navigation={navigation}>
      <TabSwitcher {...screen} data={tabs} selectedValue={SalaryDetails}>
        <ListHeader
          leftImage={Images.back}
          onLeftImagePress={navigation.goBack}
          rightImage={Images.download}
          rightText="Download Slip"
          textDecoration="underline"
          isColorGreen
          onFilterPress={() => GlobalStore.getDocument(PayRollStore.paySlip.base_path ?? '')}
        />
      </TabSwitcher>
    </ScreenFrame>
  );
}
