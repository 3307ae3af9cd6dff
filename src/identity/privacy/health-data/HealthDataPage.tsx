import { StyleSheet } from 'react-native';

import { navigate } from '#core/navigation';
import { DeletionScope } from '#platform/privacy-client';
import { RivuzeButtonTextStandard } from '#ui/buttons';
import { SettingSection } from '#ui/lists';
import { RivuzeText } from '#ui/text';
import { rivuzeFontsV2, rivuzeSpacing, selectStyleForMireoLite } from '#ui/tokens';

import type { SingleScope } from '../deletion/scopeTexts';
import { OfflineNotices } from '../parts/OfflineNotices';
import { PrivacyDelayedSpinner } from '../parts/PrivacyDelayedSpinner';
import { PrivacyPageContainer } from '../parts/PrivacyPageContainer';
import { PrivacySettingDeleteRow, PrivacySettingGeneralRow } from '../parts/settingRows';
import { usePrivacySettings } from '../parts/usePrivacySettings';
import { getString } from '../strings';
import { BodyScanBackupRow } from './BodyScanBackupRow';
import { useHealthDataFlows } from './useHealthDataFlows';

const askToDelete = (deletionScope: SingleScope) => () =>
  navigate('DomainDeletionPage', { deletionScope });

export default function HealthDataPage() {
  const page = usePrivacySettings('HealthDataPage');
  const { isWaiting, onDownload, onDeleteEverything } = useHealthDataFlows();

  return (
    <PrivacyPageContainer pageTitle={getString('settings_health_data_title')} {...page.pull}>
      <OfflineNotices page={page} />
      <SettingSection>
        <PrivacySettingGeneralRow
          displayName={getString('privacy_health_data_page_download_section_title')}
          description={getString('privacy_health_data_page_download_section_text')}
          learnMoreLink={{
            text: getString('privacy_health_data_page_download_section_button_text'),
            onLinkPressed: onDownload,
          }}
        />
      </SettingSection>

      <SettingSection title={getString('privacy_health_data_page_body_data_section_button_text')}>
        <BodyScanBackupRow page={page} />
        <PrivacySettingDeleteRow
          name="delete-vbc"
          displayName={getString('privacy_health_data_page_manage_delete_body_title')}
          description={getString('privacy_health_data_page_manage_delete_body_text')}
          onDelete={askToDelete(DeletionScope.VBC_SCANS)}
        />
      </SettingSection>

      <SettingSection title={getString('privacy_health_data_page_tone_data_section_button_text')}>
        <PrivacySettingDeleteRow
          name="delete-vbm"
          displayName={getString('privacy_health_data_page_manage_delete_voice_title')}
          description={getString('privacy_health_data_page_manage_delete_voice_text')}
          onDelete={askToDelete(DeletionScope.VBM_SESSIONS)}
        />
      </SettingSection>

      <SettingSection title={getString('privacy_health_data_page_brask_data_section_button_text')}>
        <PrivacySettingDeleteRow
          name="delete-brask"
          displayName={getString('privacy_health_data_page_manage_delete_brask_title')}
          description={getString('privacy_health_data_page_manage_delete_brask_text')}
          onDelete={askToDelete(DeletionScope.BRASK_SESSIONS)}
        />
      </SettingSection>

      <SettingSection title={getString('privacy_health_data_page_delete_section_title')} usePadding>
        <RivuzeText style={styles.explanation}>
          {getString('privacy_health_data_page_delete_section_text')}
        </RivuzeText>
        <RivuzeButtonTextStandard
          title={getString('privacy_health_data_page_delete_section_button_text')}
          allCapsTitle
          onPress={onDeleteEverything}
          testID="deleteEverythingButton"
        />
      </SettingSection>

      {isWaiting && <PrivacyDelayedSpinner />}
    </PrivacyPageContainer>
  );
}

const styles = StyleSheet.create({
  explanation: {
    ...selectStyleForMireoLite(rivuzeFontsV2.small, rivuzeFontsV2.base),
    marginBottom: rivuzeSpacing.medium,
  },
});
