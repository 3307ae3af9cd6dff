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
  /** The changes that couldn't be saved. The sheet shows while there are some. */
  unsaved?: UnsavedEdit;
  onUpdateProfile: UserProfileData['updateUserProfile'];
  /**
   * Called after either answer. The edit is over then, and a later "Try again" must not save it.
   */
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
