import { useState } from 'react';

import { navigate } from '#core/navigation';
import { RivuzeBottomSheetContent } from '#ui/sheets';

import { PrivacySettingToggleRow } from '../parts/settingRows';
import type { PrivacySettingsPage } from '../parts/usePrivacySettings';
import { getString } from '../strings';

interface VbcOptOutCloudStorageModalProps {
  visible: boolean;
  onClick: () => void;
  onDismiss: () => void;
}

function VbcOptOutCloudStorageModal({
  visible,
  onClick,
  onDismiss,
}: VbcOptOutCloudStorageModalProps) {
  return (
    <RivuzeBottomSheetContent
      visible={visible}
      headline={getString('vbc_cloud_storage_opt_out_delete_header')}
      ctaButtonText={getString('vbc_cloud_storage_opt_out_delete_ok_button')}
      ctaButtonOnPress={onClick}
      linkButtonText={getString('vbc_cloud_storage_opt_out_delete_cancel_button')}
      linkButtonOnPress={onDismiss}
      onCloseTouch={onDismiss}
    >
      {getString('vbc_cloud_storage_opt_out_delete_content')}
    </RivuzeBottomSheetContent>
  );
}

/** Switching it on is written at once. Switching it off asks first. */
export function BodyScanBackupRow({ page }: { page: PrivacySettingsPage }) {
  const [isAsking, setIsAsking] = useState(false);
  const row = page.rowOf('vbcOptInCloudStorage');

  async function optOut() {
    if (!row.isUpdating && (await page.write(row.name, false))) setIsAsking(false);
  }

  return (
    <>
      <PrivacySettingToggleRow
        {...row}
        displayName={getString('privacy_health_data_page_cloud_backup_title')}
        description={getString('privacy_health_data_page_cloud_backup_text')}
        learnMoreLink={{
          text: getString('privacy_health_data_page_cloud_backup_more_text'),
          onLinkPressed: () => navigate('PrivacyEducationPage'),
        }}
        onSettingValueChange={async (name, isOn) =>
          isOn ? page.write(name, true) : setIsAsking(true)
        }
      />
      <VbcOptOutCloudStorageModal
        // Only one sheet shows at a time: this one returns after the dialog.
        visible={isAsking && !page.isOfflineDialogOpen}
        onClick={() => void optOut()}
        onDismiss={() => setIsAsking(false)}
      />
    </>
  );
}
