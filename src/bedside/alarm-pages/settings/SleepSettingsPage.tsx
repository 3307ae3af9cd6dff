import { useEffect, useState } from 'react';

import { appLocalization } from '#bedside/alarm-texts';
import {
  Endpoint,
  getAlarmEnabledDeviceIdentifiers,
  isAlarmOn,
  useFreshDeviceAlarms,
} from '#bedside/alarms';
import { navigate } from '#core/navigation';
import { createLogger, describeError } from '#platform/utilities';
import { IcoAlarmsSettings, IcoNotificationsSettings } from '#ui/icons';
import { SettingSection, SettingSectionItem } from '#ui/lists';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';

import { useDefaultSettings } from './useDefaultSettings';

const { getString } = appLocalization;
const log = createLogger('SleepSettingsPage');

/** The way to bedtime, sunset light and alarms. */
export default function SleepSettingsPage() {
  const [endpoint, setEndpoint] = useState<Endpoint>();

  useEffect(() => {
    let isWanted = true;
    getAlarmEnabledDeviceIdentifiers().then(
      (device) => isWanted && device && setEndpoint(Endpoint.of(device)),
      (error: unknown) => log.warn(`The bedside device is unknown: ${describeError(error)}`),
    );
    return () => void (isWanted = false);
  }, []);

  return (
    <RivuzeNavigationScrollingChildPage title={getString('sleep_settings_page_title')}>
      <SettingSection title={getString('sleep_settings_section_title_bedtime')}>
        <SettingSectionItem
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

/** Nothing while the light's settings are unknown. */
function SunsetSettingsTile({ endpoint }: { endpoint: Endpoint }) {
  const { settings } = useDefaultSettings(endpoint);
  if (!settings || settings.unread.sunsetLightConfiguration) return null;

  const { brightness, duration } = settings.sunsetLightConfiguration;
  return (
    <SettingSectionItem
      icon={IcoNotificationsSettings}
      name={getString('sleep_settings_item_sunset_light_name')}
      description={getString('sleep_settings_item_sunset_light_description', {
        brightness,
        time: duration,
      })}
      onPress={() =>
        navigate('SunsetLightSettingsPage', {
          endpoint,
          sunsetLightDuration: duration,
          sunsetLightBrightness: brightness,
        })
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
        alarms &&
        getString('sleep_settings_item_alarms_description', {
          numberOfAlarms: alarms.filter(isAlarmOn).length,
        })
      }
      onPress={() => navigate('AlarmsHomePage', { endpoint })}
    />
  );
}
