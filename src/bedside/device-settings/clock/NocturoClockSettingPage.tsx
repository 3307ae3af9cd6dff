import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { SETTING_KEY_MAP, settingsMetrics, TAG, testProps } from '#bedside/device';
import { DigitalClock } from '#bedside/pictures';
import { bedsideLocalization } from '#bedside/strings';
import { usePageParams } from '#core/navigation';
import { createLogger } from '#platform/utilities';
import { RivuzeListItemToggle, SettingSection } from '#ui/lists';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { rivuzeSpacing } from '#ui/tokens';

import { SettingsFailureSheet } from '../values/SettingsFailureSheet';
import { settingsOfDevice, useKnownSettings } from '../values/settingsOfDevice';
import { BrightnessSettings } from './BrightnessSettings';

const { getString } = bedsideLocalization;
const { CLOCK_TIME_FORMAT, DISPLAY_POWER } = SETTING_KEY_MAP;
const log = createLogger(TAG);

/** The settings for the device's clock. */
export default function NocturoClockSettingPage() {
  const { deviceIdentifier, isALSAdjustmentSupported } = usePageParams<'NocturoClockSettingPage'>();
  const { values } = useKnownSettings(deviceIdentifier);
  const { change } = settingsOfDevice(deviceIdentifier);
  const displayPower = values[DISPLAY_POWER];
  const timeFormat = values[CLOCK_TIME_FORMAT];

  useEffect(() => {
    log.info('Rendering clock setting page');
    settingsMetrics.recordCounter('ClockSetting', 'Count', 1);
  }, []);

  function onToggleDisplayBrightness(isOn: boolean) {
    log.info('Pressed display brightness toggle');
    void change(DISPLAY_POWER, isOn ? 'ON' : 'OFF');
  }

  function onToggleClockTimeFormat(isOn: boolean) {
    log.info('Pressed clock time format toggle');
    void change(CLOCK_TIME_FORMAT, isOn ? '24_HOURS' : '12_HOURS');
  }

  return (
    <RivuzeNavigationScrollingChildPage title={getString('settings_clock_page_title_text')}>
      <View style={styles.picture}>
        <DigitalClock />
      </View>
      <SettingSection>
        <RivuzeListItemToggle
          {...testProps('toggleDisplayBrightnessSwitch')}
          name={getString('settings_clock_page_display_text')}
          value={displayPower === 'ON'}
          onValueChange={onToggleDisplayBrightness}
          allowForceUpdates
          disabled={displayPower === undefined}
        />
        {displayPower === 'ON' && (
          <RivuzeListItemToggle
            {...testProps('clockHourFormatSwitch')}
            name={getString('settings_clock_page_clock_time_fomat_text')}
            value={timeFormat === '24_HOURS'}
            onValueChange={onToggleClockTimeFormat}
            allowForceUpdates
            disabled={timeFormat === undefined}
          />
        )}
      </SettingSection>
      {displayPower === 'ON' && (
        <BrightnessSettings
          deviceAccountId={deviceIdentifier}
          isAdjustableWhileAdaptive={isALSAdjustmentSupported}
        />
      )}
      <SettingsFailureSheet deviceAccountId={deviceIdentifier} />
    </RivuzeNavigationScrollingChildPage>
  );
}

const styles = StyleSheet.create({
  picture: { alignItems: 'center', marginVertical: rivuzeSpacing.medium },
});
