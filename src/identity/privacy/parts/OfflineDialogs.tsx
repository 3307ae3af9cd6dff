import { RivuzeErrorModal, RivuzeNetworkLoadingErrorModal } from '#ui/sheets';
import { commonStrings } from '#ui/strings';

import { getString } from '../strings';
import type { PrivacySettingsPage } from './usePrivacySettings';

export function OfflineDialogs({ page }: { page: PrivacySettingsPage }) {
  const { offlineDialog, closeOfflineDialog, reload } = page;

  return (
    <>
      <RivuzeErrorModal
        visible={offlineDialog === 'write'}
        title={commonStrings.getString('no_internet_connection')}
        instructionMessage={getString(
          'privacy_health_data_page_create_or_update_setting_offline_message',
        )}
        handleClose={closeOfflineDialog}
        handleAccept={closeOfflineDialog}
      />
      <RivuzeNetworkLoadingErrorModal
        visible={offlineDialog === 'load'}
        instructionMessage={getString('privacy_settings_offline_message')}
        handleClose={closeOfflineDialog}
        handleCancel={closeOfflineDialog}
        handleRetry={reload}
      />
    </>
  );
}
