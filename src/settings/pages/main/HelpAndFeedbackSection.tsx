import { navigate, navigateByName } from '#core/navigation';
import { isStoreBuild } from '#platform/utilities';
import { RivuzeListItem, SettingSection } from '#ui/lists';

import { openSupportQuestions, rateThisApp, sendFeedback } from './actions';
import { BandGuideSettingsSection } from './BandGuideSettingsSection';
import { getString } from './strings';
import { TipsAndTricksSection } from './TipsAndTricksSection';

export function HelpAndFeedbackSection({ showsPreviaApp }: { showsPreviaApp: boolean }) {
  const showsDeveloperPages = !isStoreBuild();

  return (
    <SettingSection title={getString('settings_section_title_help_and_feedback')}>
      <BandGuideSettingsSection />
      <TipsAndTricksSection />
      <RivuzeListItem
        name={getString('settings_rate_this_app')}
        onPress={rateThisApp}
        testID="rateThisAppSettingsButton"
      />
      {showsPreviaApp && (
        <RivuzeListItem
          name={getString('settings_previa_app')}
          onPress={sendFeedback}
          testID="previaAppSettingsButton"
        />
      )}
      <RivuzeListItem
        name={getString('settings_feedback_troubleshooting')}
        onPress={() => navigate('SettingsHelpPage')}
        testID="provideFeedbackSettingsButton"
      />
      <RivuzeListItem
        name={getString('settings_orvel_support')}
        onPress={openSupportQuestions}
        testID="calimoFaqsSettingsButton"
      />
      <RivuzeListItem
        name={getString('settings_legal')}
        onPress={() => navigate('LegalAndCompliancePage')}
        testID="legalSettingsButton"
      />
      {showsDeveloperPages && (
        <RivuzeListItem
          name={getString('settings_developer_pages')}
          onPress={() => navigateByName('DebugPageIndex')}
        />
      )}
    </SettingSection>
  );
}
