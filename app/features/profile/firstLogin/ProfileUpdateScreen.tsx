import { observable } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { useLoaded } from '../../../components/common/basics/useLoaded';
import { LoadFailed } from '../../../components/common/cards/LoadFailed';
import { ScreenFrame } from '../../../components/common/frames/ScreenFrame';
import type { ScreenProps } from '../../../core/navigation';
import { addPrefix, Storage } from '../../../core/Storage';
import { useStores } from '../../../core/stores';
import { showToast } from '../../../core/Utils';
import { ProfileSteps } from './ProfileSteps';
import { ProfileUpdateData } from './ProfileUpdateData';

/** The first thing a new employee sees: without a photo and a reporting officer the app does not open. */
export const ProfileUpdateScreen = observer(({ navigation }: ScreenProps) => {
  const { AuthStore, Corehr, GlobalStore } = useStores();
  const [form] = useState(() => observable([...ProfileUpdateData]));
  const { loaded, isLoading, retry } = useLoaded(() => Corehr.viewDataModifyProfile(form));

  const goOn = async () => {
    showToast('Profile Updated Successfully', 'success');
    await Storage.set(addPrefix('rmStatus'), '1');
    AuthStore.rmStatus = '1';
    if (AuthStore.checkMpin === '0') navigation.navigate('CreateMpin');
    else navigation.navigate('dashBoard', { from: 'profileUpdate' });
  };

  return (
    <ScreenFrame
      navigation={navigation}
      // whoever comes back after the update needs a way on
      hideHome={AuthStore.mustUpdateProfile}
      loading={isLoading || AuthStore.isLoading || Corehr.isShowLoading || GlobalStore.isShowLoading}
    >
      {retry && <LoadFailed onRetry={retry} />}
      {loaded && Corehr.profileModelRef && (
        <ProfileSteps profile={Corehr.profileModelRef} form={form} onUpdated={goOn} />
      )}
    </ScreenFrame>
  );
});
