import { navigate } from '#core/navigation';
import { useStoreSelector } from '#core/store';
import { RivuzeAccessoryCapabilityRestriction } from '#ui/devices';
import { RivuzeListItem } from '#ui/lists';
import { inCapitals } from '#ui/strings';

import { getString } from './strings';
import { isHapticsSettingEnabled } from './switches/switches';
import { useHapticsSetting } from './switches/useHapticsSetting';

declare module '#core/navigation' {
  interface PageParams {
    HapticNotificationsPage: undefined;
  }
}

function TouchFeedbackRow() {
  const setting = useHapticsSetting();
  const isAway = useStoreSelector(
    ({ common }) => common?.accessory.accessoryStatus !== 'Connected',
  );

  function describeState() {
    if (setting === undefined && isAway) return getString('settings_device_touch_feedback_unknown');
    return inCapitals(
      getString(
        isHapticsSettingEnabled(setting)
          ? 'settings_device_touch_feedback_on'
          : 'settings_device_touch_feedback_off',
      ),
    );
  }

  return (
    <RivuzeListItem
      name={getString('settings_device_touch_feedback_title')}
      description={describeState()}
      onPress={() => navigate('HapticNotificationsPage')}
      testID="settings_device_page_touch_feedback"
    />
  );
}

/** The device page's row for touch feedback. It only shows for bands that support it. */
export function HapticFeedbackListItem() {
  return (
    <RivuzeAccessoryCapabilityRestriction renderIfDeviceSupports="hapticFeedback">
      <TouchFeedbackRow />
    </RivuzeAccessoryCapabilityRestriction>
  );
}
