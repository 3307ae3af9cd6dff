import { navigate } from '#core/navigation';
import { RivuzeListItem, SettingSection } from '#ui/lists';
import { RivuzeAccessoryRefreshControl, RivuzeNavigationScrollingChildPage } from '#ui/pages';

import { ScanSection } from './ScanSection';
import { StoredBandSummary } from './StoredBandSummary';

const PAGES = [
  ['DevicePage', 'Device', 'Its settings, and removing it'],
  ['HapticNotificationsPage', 'Touch feedback', 'For the band with a screen'],
  ['TextMessagesPage', 'Text messages', 'For the band with a screen'],
  ['BleBroadcastSettingsMainPage', 'Heart rate broadcast', 'Needs BleHrSharing at T1'],
  ['AccessoryDetailPage', 'Details', 'Information, profile and firmware'],
  ['LiveHeartRateLatencyTestPage', 'Live heart rate', 'Each sample, with its latency'],
  ['LiveFitnessControllerTestPage', 'Live fitness data', 'Categories and exercise profile'],
  ['BatteryLevelDebugPage', 'Battery events', 'Replaces the paired band with a test band'],
] as const;

/** Pairs a band without onboarding, syncs it at a pull, and leads to all of its pages. */
export default function AccessoryScannerPage() {
  return (
    <RivuzeNavigationScrollingChildPage
      title="Band scanner"
      refreshControl={<RivuzeAccessoryRefreshControl />}
    >
      <StoredBandSummary />
      <ScanSection />
      <SettingSection title="Pages">
        {PAGES.map(([page, name, description]) => (
          <RivuzeListItem
            key={page}
            name={name}
            description={description}
            onPress={() => navigate(page)}
          />
        ))}
      </SettingSection>
    </RivuzeNavigationScrollingChildPage>
  );
}
