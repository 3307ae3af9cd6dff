import { navigate } from '#core/navigation';
import { RivuzeBottomSheetContent } from '#ui/sheets';
import { commonStrings } from '#ui/strings';

import { PrivacySettingToggleRow } from '../parts/settingRows';
import type { PrivacySettingsPage } from '../parts/usePrivacySettings';
import { getString } from '../strings';
import { useBackupOptOut } from './useBackupOptOut';

interface VbcOptOutCloudStorageModalProps {
  visible: boolean;
  isBringingBack: boolean;
  onClick: () => void;
  onDismiss: () => void;
}

function VbcOptOutCloudStorageModal({
  visible,
  isBringingBack,
  onClick,
  onDismiss,
}: VbcOptOutCloudStorageModalProps) {
  return (
    <RivuzeBottomSheetContent
      visible={visible}
      headline={getString('vbc_cloud_storage_opt_out_delete_header')}
      ctaButtonText={getString('vbc_cloud_storage_opt_out_delete_ok_button')}
      ctaButtonOnPress={() => !isBringingBack && onClick()}
      linkButtonText={getString('vbc_cloud_storage_opt_out_delete_cancel_button')}
      linkButtonOnPress={onDismiss}
      onCloseTouch={onDismiss}
    >
      {getString(
        isBringingBack
          ? 'vbc_cloud_storage_opt_out_bringing_back'
          : 'vbc_cloud_storage_opt_out_delete_content',
      )}
    </RivuzeBottomSheetContent>
  );
}

interface LossSheetProps {
  visible: boolean;
  tryAgain: () => void;
  turnOff: () => void;
  onDismiss: () => void;
}

function LossSheet({ visible, tryAgain, turnOff, onDismiss }: LossSheetProps) {
  return (
    <RivuzeBottomSheetContent
      visible={visible}
      headline={getString('vbc_cloud_storage_opt_out_loss_header')}
      ctaButtonText={commonStrings.getString('try_again')}
      ctaButtonOnPress={tryAgain}
      linkButtonText={getString('vbc_cloud_storage_opt_out_loss_ok_button')}
      linkButtonOnPress={turnOff}
      onCloseTouch={onDismiss}
    >
      {getString('vbc_cloud_storage_opt_out_loss_content')}
    </RivuzeBottomSheetContent>
  );
}

/**
 * The switch for the backup of body scans. Turning it on works at once, and turning it off asks
 * first.
 */
export function BodyScanBackupRow({ page }: { page: PrivacySettingsPage }) {
  const row = page.rowOf('vbcOptInCloudStorage');
  const { step, ask, keepBackup, turnOff, bringBackAndTurnOff } = useBackupOptOut(page);
  // The sheet is hidden while the dialog is open, as only one can show at a time.
  const isFree = !page.isOfflineDialogOpen;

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
        onSettingValueChange={async (name, isOn) => (isOn ? page.write(name, true) : ask())}
      />
      <VbcOptOutCloudStorageModal
        visible={isFree && (step === 'asking' || step === 'bringingBack')}
        isBringingBack={step === 'bringingBack'}
        onClick={bringBackAndTurnOff}
        onDismiss={keepBackup}
      />
      <LossSheet
        visible={isFree && step === 'losing'}
        tryAgain={bringBackAndTurnOff}
        turnOff={turnOff}
        onDismiss={keepBackup}
      />
    </>
  );
}
