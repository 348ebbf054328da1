/*
 * Draws the profile in AuthStore as a list of folding cards, at most one of them open. The screen
 * sends no request itself: it follows profileData and isLoading, and draws no list until there is
 * a profile. A card's title does three jobs: it is the list key, the mark of the open card and
 * what ProfileCardBody is told to draw.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Images } from '../../assets/Images';
import { EmptyScreen } from '../../components/common/cards/EmptyScreen';
import { ListView } from '../../components/common/cards/ListView';
import { ScreenFrame } from '../../components/common/frames/ScreenFrame';
import type { ProfileData } from '../../core/EmployeeRecord';
import type { ScreenProps } from '../../core/navigation';
import { useStores } from '../../core/stores';
import { strings } from '../../core/strings';
import { spacing } from '../../core/theme';
import { FoldingCard } from './FoldingCard';
import { ProfileCardBody } from './ProfileCardBody';

const { Profile } = strings;

/** The employee's own profile. */
export const ProfileScreen = observer(({ navigation }: ScreenProps) => {
  const { AuthStore } = useStores();
  const { profileData: profile } = AuthStore;
  // A single title, not a flag per card, is what keeps two cards from being open together.
  // Pressing another card replaces it, and pressing the open one sets undefined, which matches no
  // card.
  const [opened, setOpened] = useState<string | undefined>(Profile.personalInformation);
  return (
    <ScreenFrame
      navigation={navigation}
      title={Profile.title}
      rightImage={Images.gear}
      rightText={Profile.settings}
      isColorGreen
      onFilterPress={() => navigation.navigate('settings')}
      loading={AuthStore.isLoading && !profile}
    >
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
    </ScreenFrame>
  );
});

/**
 * hasContent chooses between the card's body and the empty screen. It looks at the raw lists: []
 * counts as empty, while a family list of one non-dependant counts as filled. Titles must differ,
 * or two cards would open together.
 */
function profileCards({ qualification, bank, dependent }: ProfileData) {
  return [
    { title: Profile.personalInformation, hasContent: true },
    { title: Profile.qualificationDetails, hasContent: !!qualification?.length },
    { title: Profile.bankDetails, hasContent: !!bank },
    { title: Profile.dependentDetails, hasContent: !!dependent?.length },
  ];
}

const styles = StyleSheet.create({ cards: { paddingTop: spacing[2] } });
