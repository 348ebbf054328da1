import { Images } from '../../assets/Images';
import { ListHeader } from '../../components/common/frames/ListHeader';
import { ScreenFrame } from '../../components/common/frames/ScreenFrame';
import { type Tab, TabSwitcher } from '../../components/common/frames/TabSwitcher';
import type { ScreenProps } from '../../core/navigation';
import { strings } from '../../core/strings';
import { EditProfileTab } from './edits/screens';
import { ProfileCards } from './ProfileCards';

const { title, editProfileTitle, settings } = strings.Profile;

const tabs: Tab[] = [
  { title: 'Profile', screen: ProfileCards, filterText: title },
  { title: 'Edit Profile', screen: EditProfileTab, filterText: editProfileTitle, filterByDisable: true },
];

/** The employee's profile, and the requests to change it. */
export const ProfileTabScreen = (screen: ScreenProps) => (
  <ScreenFrame navigation={screen.navigation}>
    <TabSwitcher {...screen} data={tabs} selectedValue="Profile">
      <ListHeader
        leftImage={Images.back}
        onLeftImagePress={screen.navigation.goBack}
        rightImage={Images.gear}
        rightText={settings}
        isColorGreen
        onFilterPress={() => screen.navigation.navigate('settings')}
      />
    </TabSwitcher>
  </ScreenFrame>
);
