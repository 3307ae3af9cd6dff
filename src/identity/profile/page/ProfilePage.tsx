import { useState } from 'react';

import { mapDeviceType } from '#connectivity/accessory';
import { useStoreSelector } from '#core/store';
import { appDomainTrackAnalytics } from '#platform/analytics';
import { type ProfileItem, usePerson, useUserProfileData } from '#platform/persons';
import { FailureBanner } from '#ui/banners';
import { RivuzeNavigationScrollingChildPage, RivuzeRefreshControl } from '#ui/pages';

import { UpdateProfileModal } from '../editor/UpdateProfileModal';
import type { UnsavedEdit } from '../editor/useProfileEditor';
import { getString } from '../strings';
import { DeregisterFooter } from './DeregisterFooter';
import { NoNetworkSheet } from './NoNetworkSheet';
import { ProfileRows } from './ProfileRows';
import { useVerificationType } from './useVerificationType';

function ProfilePage() {
  const { userProfile, isLoading, hasFailed, updateUserProfile, refreshUserProfile } =
    useUserProfileData();
  const isKnown = Object.values(userProfile).some(Boolean);
  const personName = usePerson()[0].name || undefined;
  const verification = useVerificationType();
  const hasBand = useStoreSelector(({ common }) => Boolean(common?.accessory.accessory));
  const model = mapDeviceType(
    useStoreSelector(({ common }) => common?.accessory.deviceInformation?.deviceType),
  );

  const [editedItem, setEditedItem] = useState<ProfileItem>();
  const [unsaved, setUnsaved] = useState<UnsavedEdit>();
  const [isRefreshing, setIsRefreshing] = useState(false);

  async function refresh() {
    setIsRefreshing(true);
    verification.reload();
    await refreshUserProfile();
    setIsRefreshing(false);
  }

  return (
    <RivuzeNavigationScrollingChildPage
      title={getString('settings_profile')}
      refreshControl={
        <RivuzeRefreshControl refreshing={isRefreshing} onRefresh={() => void refresh()} />
      }
    >
      <UpdateProfileModal
        profileItem={editedItem}
        profile={userProfile}
        personName={personName}
        handSelectorDeviceType={model}
        updateUserProfile={updateUserProfile}
        dismissModal={() => setEditedItem(undefined)}
        profileStateModal={setUnsaved}
      />
      <NoNetworkSheet
        unsaved={unsaved}
        onUpdateProfile={updateUserProfile}
        onAnswered={() => setUnsaved(undefined)}
      />
      {hasFailed && !isKnown && (
        <FailureBanner
          bannerID="profile-not-loaded"
          text={getString('settings_profile_not_loaded')}
          onTryAgain={() => void refresh()}
        />
      )}
      <ProfileRows
        isLoading={isLoading && !isKnown}
        profile={userProfile}
        personName={personName}
        verification={verification}
        hasBand={hasBand}
        onEdit={setEditedItem}
      />
      {!hasBand && <DeregisterFooter />}
    </RivuzeNavigationScrollingChildPage>
  );
}

export default appDomainTrackAnalytics('settings_profile')(ProfilePage);
