import type { Gender } from '#platform/health-data';
import { RivuzeButtonTextStandard, RivuzeButtonTextTransparent } from '#ui/buttons';
import { RivuzeBottomSheetContent } from '#ui/sheets';
import { RivuzeText } from '#ui/text';

import { openPrivacyQuestions, VbcAnalyticsPixel } from '../../common/views';
import { vbcLocalization } from '../../strings';
import { getVbcPrivacyCameraAsset } from './getVbcPrivacyCameraAsset';
import { ScanSetupScreen } from './ScanSetupScreen';
import { useBackupChoice } from './useBackupChoice';

interface GetStartedScreenProps {
  gender?: Gender;
  /** Whether a weight can be entered in place of a scan. */
  mweFeatureEnabled: boolean;
  onContinue: () => void;
  onPressManual: () => void;
}

/** The first step for people who have never scanned. */
export function GetStartedScreen(props: GetStartedScreenProps) {
  const { gender, mweFeatureEnabled, onContinue, onPressManual } = props;
  const backup = useBackupChoice(onContinue);
  const { privacyFaqUrl } = backup;

  return (
    <>
      <VbcAnalyticsPixel trackName="vbc_get_started_explanation" />
      <ScanSetupScreen
        title={vbcLocalization('vbc_get_started_title')}
        subtitle={vbcLocalization('vbc_get_started_explanation')}
        svgSource={getVbcPrivacyCameraAsset(gender)}
        footer={
          <>
            <RivuzeButtonTextStandard
              title={vbcLocalization(
                mweFeatureEnabled ? 'vbc_body_scan_new' : 'vbc_generic_continue',
              )}
              testID="newUserContinue"
              disabled={backup.isBusy}
              onPress={() => void backup.handleContinueButton()}
            />
            {mweFeatureEnabled && (
              <RivuzeButtonTextTransparent
                title={vbcLocalization('vbc_manual_entry_new')}
                testID="vbcEnterWeight"
                disabled={backup.isBusy}
                onPress={onPressManual}
              />
            )}
          </>
        }
      />
      <RivuzeBottomSheetContent
        visible={backup.backupPrompted}
        onCloseTouch={backup.dismissAutomaticBackup}
        headline={vbcLocalization('vbc_first_time_user_automatic_backup')}
        ctaButtonText={vbcLocalization('vbc_first_time_user_automatic_backup_yes')}
        ctaButtonOnPress={() => void backup.enableAutomaticBackup()}
        linkButtonText={vbcLocalization('vbc_first_time_user_automatic_backup_no')}
        linkButtonOnPress={backup.noAutomaticBackup}
      >
        <RivuzeText>{vbcLocalization('vbc_first_time_user_automatic_backup_body')}</RivuzeText>
        <RivuzeButtonTextTransparent
          title={vbcLocalization('vbc_first_time_user_automatic_backup_help')}
          testID="help"
          disabled={!privacyFaqUrl}
          onPress={() => privacyFaqUrl && openPrivacyQuestions(privacyFaqUrl)}
        />
      </RivuzeBottomSheetContent>
      <RivuzeBottomSheetContent
        visible={backup.showErrorPrompt}
        onCloseTouch={backup.dismissErrorPrompt}
        headline={vbcLocalization('vbc_cloud_storage_morva_error_prompt_title')}
        ctaButtonText={vbcLocalization('vbc_cloud_storage_morva_error_prompt_close')}
        ctaButtonOnPress={backup.dismissErrorPrompt}
      >
        {backup.showErrorPrompt && (
          <VbcAnalyticsPixel trackName="vbc_cloud_storage_setting_error" />
        )}
        <RivuzeText>
          {vbcLocalization('vbc_cloud_storage_morva_error_prompt_description')}
        </RivuzeText>
      </RivuzeBottomSheetContent>
    </>
  );
}
