import { navigate } from '#core/navigation';
import { appDomainTrackAnalytics } from '#platform/analytics';
import { RivuzeListItem } from '#ui/lists';

import { getString } from '../placements/strings';

function QuickStartGuideRow() {
  return (
    <RivuzeListItem
      name={getString('settings_quick_start_guide')}
      onPress={() => navigate('QuickStartGuideDeviceSelectionPage')}
      testID="settingsQuickStartGuide"
    />
  );
}

export const BandGuideSettingsSection = appDomainTrackAnalytics('settings_help_ledbuttonmatrix')(
  QuickStartGuideRow,
);
