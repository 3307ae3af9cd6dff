import { StyleSheet, View } from 'react-native';

import { FailureBanner } from '#ui/banners';
import { RivuzeErrorModal } from '#ui/sheets';
import { commonStrings } from '#ui/strings';
import { rivuzeSpacing } from '#ui/tokens';

import { getString } from '../strings';
import type { PrivacySettingsPage } from './usePrivacySettings';

/** Notices at the top of the page: the settings may be outdated, or a change wasn't saved. */
export function OfflineNotices({ page }: { page: PrivacySettingsPage }) {
  const { isOffline, isOfflineDialogOpen, closeOfflineDialog, reload } = page;

  return (
    <>
      {isOffline && (
        <View style={styles.banner}>
          <FailureBanner
            bannerID="HealthDataPrivacySettingsNetworkError"
            text={getString('privacy_settings_offline_message')}
            onTryAgain={reload}
          />
        </View>
      )}
      <RivuzeErrorModal
        visible={isOfflineDialogOpen}
        title={commonStrings.getString('no_internet_connection')}
        instructionMessage={getString(
          'privacy_health_data_page_create_or_update_setting_offline_message',
        )}
        handleClose={closeOfflineDialog}
        handleAccept={closeOfflineDialog}
      />
    </>
  );
}

const styles = StyleSheet.create({ banner: { marginBottom: rivuzeSpacing.base } });
