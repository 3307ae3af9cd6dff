import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import { operationsOf, useAlarmsRegistration } from '#bedside/alarms';
import { SETTING_KEY_MAP, settingsMetrics, TAG } from '#bedside/device';
import { bedsideLocalization } from '#bedside/strings';
import { usePageParams } from '#core/navigation';
import { createLogger, describeError, monotonicNow } from '#platform/utilities';
import { RivuzeListItem } from '#ui/lists';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { SettingsFailureSheet } from '../values/SettingsFailureSheet';
import { settingsOfDevice, useKnownSettings } from '../values/settingsOfDevice';
import { getTimeZoneName } from './timeZones';
import { TimeZoneSheet } from './TimeZoneSheet';

const { getString } = bedsideLocalization;
const log = createLogger(TAG);

/** The setting for the device's time zone. */
export default function NocturoTimeZoneSettingPage() {
  const { deviceIdentifier, endpoint } = usePageParams<'NocturoTimeZoneSettingPage'>();
  const { getDeviceAlarms, getDeviceSettingsThunk } = operationsOf(useAlarmsRegistration());
  const timeZone = useKnownSettings(deviceIdentifier).values[SETTING_KEY_MAP.DEVICE_TIMEZONE];
  const name = getTimeZoneName(timeZone);
  const [isEditing, setIsEditing] = useState(false);
  const onPressEditTimeZoneSetting = () => setIsEditing(true);

  useEffect(() => {
    log.info('Rendering time zone setting page');
    settingsMetrics.recordCounter('TimeZoneSetting', 'Count', 1);
  }, []);

  /** The alarms are read again, because the device now rings by its new clock. */
  function getAlarmsWithNewTimeZone() {
    for (const load of [getDeviceSettingsThunk, getDeviceAlarms]) {
      load(endpoint).catch((error: unknown) =>
        log.warn(`The alarms in the new time zone can't be read: ${describeError(error)}`),
      );
    }
  }

  async function save(chosen: string) {
    const { change } = settingsOfDevice(deviceIdentifier);
    const start = monotonicNow();
    const isAccepted = await change(SETTING_KEY_MAP.DEVICE_TIMEZONE, chosen);
    settingsMetrics.recordDuration('SetTimeZone', 'Latency', monotonicNow() - start);
    settingsMetrics.recordCounter('SetTimeZone', 'SuccessRate', isAccepted ? 1 : 0);
    if (!isAccepted) settingsMetrics.recordCounter('SetTimeZone', 'Exception', 1);
    if (isAccepted) getAlarmsWithNewTimeZone();
  }

  return (
    <RivuzeNavigationScrollingChildPage title={getString('settings_time_zone_title_text')}>
      <RivuzeListItem
        name={name || getString('unsupported_time_zone')}
        onPress={onPressEditTimeZoneSetting}
        disableArrow
        rightButton={{
          title: getString('settings_time_zone_edit_text'),
          testID: 'right-edit-button',
        }}
      />
      <RivuzeText style={[styles.description, !name && styles.error]}>
        {name
          ? getString('settings_time_zone_page_description')
          : getString('settings_time_zone_page_unsupported_description')}
      </RivuzeText>
      <TimeZoneSheet
        isVisible={isEditing}
        timeZone={timeZone}
        onClose={() => setIsEditing(false)}
        onSave={(chosen) => void save(chosen)}
      />
      <SettingsFailureSheet deviceAccountId={deviceIdentifier} />
    </RivuzeNavigationScrollingChildPage>
  );
}

const styles = StyleSheet.create({
  description: {
    ...rivuzeFontsV2.small,
    marginHorizontal: rivuzeSpacing.outsideGutter,
    color: rivuzeColorsV2.secondaryText,
  },
  error: { color: rivuzeColorsV2.error },
});
