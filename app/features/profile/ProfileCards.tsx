import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { useLoaded } from '../../components/common/basics/useLoaded';
import { EmptyScreen } from '../../components/common/cards/EmptyScreen';
import { FoldingCard } from '../../components/common/cards/FoldingCard';
import { ListView } from '../../components/common/cards/ListView';
import { LoadFailed } from '../../components/common/cards/LoadFailed';
import { Loader } from '../../components/common/frames/Loader';
import type { ProfileData } from '../../core/EmployeeRecord';
import type { ScreenProps } from '../../core/navigation';
import { useStores } from '../../core/stores';
import { strings } from '../../core/strings';
import { ProfileCardBody } from './ProfileCardBody';

const { Profile } = strings;

/** What is known of the signed-in employee, by subject. */
export const ProfileCards = observer(({ navigation }: Pick<ScreenProps, 'navigation'>) => {
  const { AuthStore } = useStores();
  const { profileData: profile } = AuthStore;
  const { isLoading, retry } = useLoaded(async () => {
    if (await AuthStore.knowsEmployee()) await AuthStore.getParticulars();
    return AuthStore.profileData;
  });
  const [opened, setOpened] = useState<string | undefined>(Profile.personalInformation);
  if (!profile) return retry ? <LoadFailed onRetry={retry} /> : <Loader loading={isLoading} />;
  return (
    <ListView
      items={profileCards(profile)}
      keyExtractor={({ title }) => title}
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
