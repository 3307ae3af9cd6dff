import { useScrollToTop } from '@react-navigation/native';
import { memo, useEffect, useRef } from 'react';
import type { ScrollViewInstance } from 'react-native';

import { reloadDevices } from '#connectivity/devices';
import { usePageEvent, usePageParams } from '#core/navigation';
import { useUserProfileData } from '#platform/persons';
import { refreshDeviceSlots } from '#settings/framework';
import { RivuzeAccessoryRefreshControl, RivuzeScrollingParentPage } from '#ui/pages';

import { emitAnalyticsForConnectedDevices } from '../band/emitAnalyticsForConnectedDevices';
import { MainMenu } from '../SettingsPageManifest';
import { AccountSection } from './AccountSection';
import { checkAndDisplayOrvelHintsWebview } from './actions';
import { AppSettingsSection } from './AppSettingsSection';
import { DevicesSection } from './DevicesSection';
import { HelpAndFeedbackSection } from './HelpAndFeedbackSection';
import { PrivacySection } from './manifestPieces';
import { settingsPageMetrics } from './settingsPageMetrics';
import { getString } from './strings';
import { TesterFeedback } from './TesterFeedback';
import { useSettingsAccess } from './useSettingsAccess';

/**
 * The sections are only redrawn when the access changes. The page itself also changes with its
 * focus and the profile.
 */
const Sections = memo(function Sections(access: ReturnType<typeof useSettingsAccess>) {
  const { showsDeviceCards, showsPreviaApp, isTester } = access;
  return (
    <MainMenu>
      <DevicesSection showsCards={showsDeviceCards} />
      <AppSettingsSection />
      <PrivacySection />
      <AccountSection />
      <HelpAndFeedbackSection showsPreviaApp={showsPreviaApp} />
      {isTester && <TesterFeedback />}
    </MainMenu>
  );
});

export default function SettingsPage() {
  const access = useSettingsAccess();
  const { displayOrvelHintsPage } = usePageParams<'SettingsPage'>();
  const { refreshUserProfile } = useUserProfileData();
  const scrollView = useRef<ScrollViewInstance>(null);

  useScrollToTop(scrollView);
  useEffect(() => void refreshUserProfile(), [refreshUserProfile]);
  useEffect(() => void emitAnalyticsForConnectedDevices(), []);
  useEffect(() => checkAndDisplayOrvelHintsWebview(displayOrvelHintsPage), [displayOrvelHintsPage]);

  usePageEvent('didFocus', () => {
    settingsPageMetrics.stopTimerAndRecordForegroundOnlyLatency('FocusFromHomeTabNavigation');
    // The slots are refreshed here, as there's no event when a pairing was postponed.
    refreshDeviceSlots();
  });

  return (
    <RivuzeScrollingParentPage
      title={getString('settings_title')}
      subHeader=""
      headerMode="Scrolling-Overlap"
      scrollViewRef={scrollView}
      refreshControl={
        <RivuzeAccessoryRefreshControl
          useRefreshCallback
          onRefresh={() => void reloadDevices().then(refreshDeviceSlots)}
        />
      }
    >
      <Sections {...access} />
    </RivuzeScrollingParentPage>
  );
}
