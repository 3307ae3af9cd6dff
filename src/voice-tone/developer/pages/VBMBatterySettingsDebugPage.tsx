/*
 * Shows the battery usage toggle for an enrolled and for a user who isn't enrolled, one above the
 * other, with a link to the real settings page. Both toggles sit in one estimator provider, so
 * they share its context, and neither is shown as in progress.
 */
import { navigate } from '#core/navigation';
import { RivuzeSectionHeaderEmphasized } from '#ui/headers';
import { RivuzeListItem } from '#ui/lists';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';

import { BatteryLifeEstimatorProvider, VBMBatteryUsageToggle } from '../../settings/schedule';

export default function VBMBatterySettingsDebugPage() {
  return (
    <RivuzeNavigationScrollingChildPage title="Battery settings">
      <RivuzeListItem
        name="Check out the actual Battery Setting page"
        onPress={() => navigate('VBMBandBatteryPage')}
      />
      <BatteryLifeEstimatorProvider>
        <RivuzeSectionHeaderEmphasized title="When user is enrolled" />
        <VBMBatteryUsageToggle isUserEnrolled isScheduledModeToggleInProgress={false} />
        <RivuzeSectionHeaderEmphasized title="When user is NOT enrolled" />
        <VBMBatteryUsageToggle isUserEnrolled={false} isScheduledModeToggleInProgress={false} />
      </BatteryLifeEstimatorProvider>
    </RivuzeNavigationScrollingChildPage>
  );
}
