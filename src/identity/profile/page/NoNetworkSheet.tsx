import { useState } from 'react';

import { SPINNER_DELAY_MILLIS } from '#identity/privacy-common';
import type { UserProfileData } from '#platform/persons';
import { isKnownToBeOffline } from '#platform/utilities';
import { RivuzeLoadingSpinnerModal } from '#ui/loading';
import { RivuzeBottomSheetContent } from '#ui/sheets';
import { commonStrings, inCapitals } from '#ui/strings';
import { toastApi } from '#ui/toasts';

import type { UnsavedEdit } from '../editor/useProfileEditor';
import { getString } from '../strings';

interface NoNetworkSheetProps {
  /** The sheet shows while there is one. */
  unsaved?: UnsavedEdit;
  onUpdateProfile: UserProfileData['updateUserProfile'];
  /** Either answer ends the edit: it must not be saved by a later "Try again". */
  onAnswered: () => void;
}

function showStillOfflineToast() {
  const toastCategory = 'no internet';
  const toastID = 'update_no_internet_connection_error_toast';
  const text = getString('rivuze_update_network_error_toast');
  toastApi.showToast(
    { toastCategory, toastID, toastType: 'error', text },
    {
      notificationCategory: toastCategory,
      notificationContentId: toastID,
      notificationDomain: 'Privacy',
    },
  );
}

export function NoNetworkSheet({ unsaved, onUpdateProfile, onAnswered }: NoNetworkSheetProps) {
  const [isSaving, setIsSaving] = useState(false);

  async function handleNoNetworkError() {
    if (!unsaved) return;
    onAnswered();
    setIsSaving(true);
    try {
      if (await isKnownToBeOffline()) showStillOfflineToast();
      else await onUpdateProfile(unsaved.profileChanges, unsaved.profileItem);
    } finally {
      setIsSaving(false);
    }
  }

  return (
    <>
      <RivuzeBottomSheetContent
        visible={unsaved !== undefined}
        onCloseTouch={onAnswered}
        headline={commonStrings.getString('no_internet_connection')}
        ctaButtonText={inCapitals(getString('rivuze_network_error_try_again'))}
        ctaButtonOnPress={() => void handleNoNetworkError()}
        linkButtonText={getString('rivuze_network_error_cancel_button')}
        linkButtonOnPress={onAnswered}
      >
        {getString('rivuze_update_network_error_description')}
      </RivuzeBottomSheetContent>
      <RivuzeLoadingSpinnerModal opaque visible={isSaving} delay={SPINNER_DELAY_MILLIS} />
    </>
  );
}
