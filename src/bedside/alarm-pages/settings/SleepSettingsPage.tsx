import { useMemo } from 'react';

import {
  Endpoint,
  getAlarmEnabledDeviceIdentifiers,
  isAlarmOn,
  useFreshDeviceAlarms,
  useFreshDeviceSettings,
} from '#bedside/alarms';
import { IconBedtime } from '#bedside/pictures';
import { alarmLocalization } from '#bedside/strings';
import { navigate } from '#core/navigation';
import { useAsyncLoader } from '#platform/loading';
import { IcoAlarmsSettings, IcoNotificationsSettings } from '#ui/icons';
import { SettingSection, SettingSectionItem } from '#ui/lists';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { commonStrings } from '#ui/strings';

const { getString } = alarmLocalization;

const UNKNOWN = commonStrings.getString('rivuze_null_data_value');

/** The page that leads to bedtime, sunset light and alarms. */
export default function SleepSettingsPage() {
  const { value: device } = useAsyncLoader(getAlarmEnabledDeviceIdentifiers);
  const endpoint = useMemo(() => device && Endpoint.of(device), [device]);

  return (
    <RivuzeNavigationScrollingChildPage title={getString('sleep_settings_page_title')}>
      <SettingSection title={getString('sleep_settings_section_title_bedtime')}>
        <SettingSectionItem
          icon={IconBedtime}
          name={getString('sleep_settings_item_bedtime_name')}
          onPress={() => navigate('BedtimeSettingsPage')}
        />
        {endpoint && <SunsetSettingsTile endpoint={endpoint} />}
      </SettingSection>
      {endpoint && (
        <SettingSection title={getString('sleep_settings_section_title_alarms')}>
          <AlarmsTile endpoint={endpoint} />
        </SettingSection>
      )}
    </RivuzeNavigationScrollingChildPage>
  );
}

/** The tile keeps its place while the light's settings are unknown. */
function SunsetSettingsTile({ endpoint }: { endpoint: Endpoint }) {
  const { settings } = useFreshDeviceSettings(endpoint);
  const light = settings?.unread.sunsetLightConfiguration
    ? undefined
    : settings?.sunsetLightConfiguration;

  return (
    <SettingSectionItem
      icon={IcoNotificationsSettings}
      name={getString('sleep_settings_item_sunset_light_name')}
      description={
        light
          ? getString('sleep_settings_item_sunset_light_description', {
              brightness: light.brightness,
              time: light.duration,
            })
          : UNKNOWN
      }
      onPress={
        light &&
        (() =>
          navigate('SunsetLightSettingsPage', {
            endpoint,
            sunsetLightDuration: light.duration,
            sunsetLightBrightness: light.brightness,
          }))
      }
    />
  );
}

function AlarmsTile({ endpoint }: { endpoint: Endpoint }) {
  const { alarms } = useFreshDeviceAlarms(endpoint);
  return (
    <SettingSectionItem
      icon={IcoAlarmsSettings}
      name={getString('sleep_settings_item_alarms_name')}
      description={
        alarms
          ? getString('sleep_settings_item_alarms_description', {
              numberOfAlarms: alarms.filter(isAlarmOn).length,
            })
          : UNKNOWN
      }
      onPress={() => navigate('AlarmsHomePage', { endpoint })}
    />
  );
}
