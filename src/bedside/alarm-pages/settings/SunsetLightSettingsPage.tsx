import {
  AlarmSettingsDeviceUnreachableModal,
  LightDurationSettingsItem,
  RivuzeSlider,
} from '#bedside/alarm-form';
import {
  operationsOf,
  useAlarmsRegistration,
  useDeviceSettings,
  type LightConfiguration,
} from '#bedside/alarms';
import { IconSunsetLight } from '#bedside/pictures';
import { alarmLocalization } from '#bedside/strings';
import { usePageParams } from '#core/navigation';
import { SettingSection } from '#ui/lists';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';

import { Explanation } from './Explanation';
import { useSettingsChanges } from './useSettingsChanges';

const { getString } = alarmLocalization;

/** The settings for the sunset light's brightness and duration. */
export default function SunsetLightSettingsPage() {
  const { endpoint, sunsetLightBrightness, sunsetLightDuration } =
    usePageParams<'SunsetLightSettingsPage'>();
  const operations = operationsOf(useAlarmsRegistration());
  const known = useDeviceSettings(endpoint);
  const { change, isWaiting, unreachableSheet } = useSettingsChanges<'light'>();

  const light =
    known && !known.unread.sunsetLightConfiguration
      ? known.sunsetLightConfiguration
      : { brightness: sunsetLightBrightness, duration: sunsetLightDuration };

  const save = (changed: Partial<LightConfiguration>) =>
    void change('light', 'sunsetLightUpdate', () =>
      operations.updateSunsetLightSettingsThunk(endpoint, {
        sunsetLightConfiguration: changed,
      }),
    );

  return (
    <RivuzeNavigationScrollingChildPage title={getString('sunset_light_settings_title')}>
      <SettingSection title={getString('sunset_light_settings_sunlight_section')}>
        <RivuzeSlider
          minimumValue={10}
          maximumValue={100}
          value={light.brightness}
          onSlidingComplete={(brightness) => save({ brightness })}
          isLoading={isWaiting('light')}
          localizedText={getString('sunset_light_settings_light_brightness')}
          titleAffix={getString('sunset_light_settings_light_brightness_suffix')}
          icon={<IconSunsetLight />}
        />
        <LightDurationSettingsItem
          value={light.duration}
          onChange={(duration) => save({ duration })}
          isLoading={isWaiting('light')}
        />
      </SettingSection>
      <SettingSection title={getString('sunset_light_settings_learn_about_sunlight_section')}>
        <Explanation>{getString('sunset_light_settings_description_1')}</Explanation>
        <Explanation>{getString('sunset_light_settings_description_2')}</Explanation>
      </SettingSection>
      <AlarmSettingsDeviceUnreachableModal {...unreachableSheet} />
    </RivuzeNavigationScrollingChildPage>
  );
}
