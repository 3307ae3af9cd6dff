import { StyleSheet, View } from 'react-native';

import {
  isHapticsSettingEnabled,
  toggleHapticsSetting,
  useHapticsSetting,
} from '#connectivity/settings';
import { useStoreSelector } from '#core/store';
import { DeviceImage } from '#ui/devices';
import { RivuzeListItemToggle } from '#ui/lists';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { RivuzeText } from '#ui/text';
import { disabledOpacity, rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { getString } from './strings';

export default function HapticNotificationsPage() {
  const setting = useHapticsSetting();
  const band = useStoreSelector(({ common }) => common?.accessory.accessory);
  const status = useStoreSelector(({ common }) => common?.accessory.accessoryStatus);
  const isAway = status !== 'Connected';

  // The switch on the page follows the band, so it moves back by itself if the band refuses.
  async function save() {
    await toggleHapticsSetting(setting, band);
    return true;
  }

  return (
    <RivuzeNavigationScrollingChildPage title={getString('touch_feedback_title')}>
      <View style={[styles.picture, isAway && styles.away]}>
        <DeviceImage deviceType="qzv" />
      </View>
      <RivuzeListItemToggle
        name={getString('touch_feedback_switch')}
        description={isAway ? getString('touch_feedback_not_connected') : undefined}
        value={isHapticsSettingEnabled(setting)}
        beforeValueChange={save}
        disabled={isAway}
        allowForceUpdates
        testID="touch_feedback_switch"
      />
      <RivuzeText style={styles.description}>{getString('touch_feedback_description')}</RivuzeText>
    </RivuzeNavigationScrollingChildPage>
  );
}

const styles = StyleSheet.create({
  picture: { alignItems: 'center', padding: rivuzeSpacing.medium },
  away: { opacity: disabledOpacity },
  description: {
    marginHorizontal: rivuzeSpacing.medium,
    marginVertical: rivuzeSpacing.base,
    color: rivuzeColorsV2.core700,
  },
});
