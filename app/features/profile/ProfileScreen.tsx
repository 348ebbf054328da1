import { Images } from '../../assets/Images';
import { ScreenFrame } from '../../components/common/frames/ScreenFrame';
import type { ScreenProps } from '../../core/navigation';
import { strings } from '../../core/strings';
import { ProfileCards } from './ProfileCards';

const { Profile } = strings;

/** The employee's own profile, without the requests to change it. */
export const ProfileScreen = (screen: ScreenProps) => (
  <ScreenFrame
    navigation={screen.navigation}
    title={Profile.title}
    rightImage={Images.gear}
    rightText={Profile.settings}
    isColorGreen
    onFilterPress={() => screen.navigation.navigate('settings')}
  >
    <ProfileCards {...screen} />
  </ScreenFrame>
);
