import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Images } from '../../assets/Images';
import { EmptyScreen } from '../../components/common/EmptyScreen';
import { ListHeader } from '../../components/common/ListHeader';
import { ListView } from '../../components/common/ListView';
import { Loader } from '../../components/common/Loader';
import type { ProfileData } from '../../core/EmployeeRecord';
import type { ScreenProps } from '../../core/navigation';
import { useStores } from '../../core/stores';
import { strings } from '../../core/strings';
import { palette, spacing } from '../../core/theme';
import { FoldingCard } from './FoldingCard';
import { ProfileCardBody } from './ProfileCardBody';

const { Profile } = strings;

/** The employee's own profile, as a page of its own and as a tab. */
export const ProfileScreen = observer(({ navigation, route }: ScreenProps) => {
  const { AuthStore } = useStores();
  const { profileData: profile } = AuthStore;
  const [opened, setOpened] = useState<string | undefined>(Profile.personalInformation);
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.screen, route.name === 'profile' && { paddingTop: top }]}>
      <ListHeader
        leftImage={Images.back}
        onLeftImagePress={navigation.goBack}
        leftText={Profile.title}
        rightImage={Images.gear}
        rightText={Profile.settings}
        isColorGreen
        onFilterPress={() => navigation.navigate('settings')}
      />
      {profile && (
        <ListView
          items={profileCards(profile)}
          keyExtractor={({ title }) => title}
          contentContainerStyle={styles.cards}
          mapItem={({ item: { title, hasContent } }) => (
            <FoldingCard
              title={title}
              isOpen={title === opened}
              onPress={() => setOpened(title === opened ? undefined : title)}
            >
              {hasContent ? (
                <ProfileCardBody title={title} profile={profile} />
              ) : (
                <EmptyScreen name="profile" title={title} navigation={navigation} />
              )}
            </FoldingCard>
          )}
        />
      )}
      <Loader loading={AuthStore.isLoading && !profile} />
    </View>
  );
});

function profileCards({ qualification, bank, dependent }: ProfileData) {
  return [
    { title: Profile.personalInformation, hasContent: true },
    { title: Profile.qualificationDetails, hasContent: !!qualification?.length },
    { title: Profile.bankDetails, hasContent: !!bank },
    { title: Profile.dependentDetails, hasContent: !!dependent?.length },
  ];
}

const styles = StyleSheet.create({
  screen: { backgroundColor: palette.background, flex: 1 },
  cards: { paddingTop: spacing[2] },
});
