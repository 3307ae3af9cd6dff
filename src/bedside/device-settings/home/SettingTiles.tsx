import { Endpoint } from '#bedside/alarms';
import { SETTING_KEY_MAP, settingsMetrics, SIDE_OF_BED, TAG } from '#bedside/device';
import { bedsideLocalization } from '#bedside/strings';
import { navigate } from '#core/navigation';
import { createLogger } from '#platform/utilities';
import { RivuzeListItem } from '#ui/lists';

import { useKnownSettings, type KnownSettings } from '../values/settingsOfDevice';
import { isClockKnown, type BedsideDevice } from './loadDevice';
import { SettingTile } from './SettingTile';
import { getTimeZoneName } from './timeZones';

const { getString } = bedsideLocalization;
const log = createLogger(TAG);

type Values = KnownSettings['values'];

function describeCaptions({ [SETTING_KEY_MAP.AUDIO_ACCESSIBILITY_TOGGLE]: captions }: Values) {
  if (captions === undefined) return undefined;
  return captions === 'ENABLED'
    ? getString('settings_page_accessibility_audio_selection_on')
    : getString('settings_page_accessibility_audio_selection_off');
}

function describeSideOfBed({ [SETTING_KEY_MAP.DEVICE_SIDE_OF_BED]: side }: Values) {
  // Unlike "DEFAULT", a missing value says nothing about the side.
  if (side === undefined) return '';
  return side === SIDE_OF_BED.LEFT
    ? getString('oobe_side_of_bed_page_left_button')
    : getString('oobe_side_of_bed_page_right_button');
}

function describeClock(values: Values) {
  if (!isClockKnown(values)) return undefined;
  if (values[SETTING_KEY_MAP.DISPLAY_POWER] === 'OFF') {
    return getString('settings_clock_description_off');
  }
  if (values[SETTING_KEY_MAP.ADAPTIVE_BRIGHTNESS] === 'ON') {
    return getString('settings_clock_description_adaptive');
  }
  const brightness = String(values[SETTING_KEY_MAP.ADJUST_BRIGHTNESS]);
  return getString('settings_clock_description_brightness', { brightness });
}

interface SettingTilesProps {
  device: BedsideDevice;
  /** Whether unknown values are still being loaded. */
  isLoading: boolean;
  onPressSideOfBed: () => void;
  onPressWifi: () => void;
}

/**
 * The tiles of the device's own settings. They can't be changed without the device's id in the
 * account.
 */
export function SettingTiles(props: SettingTilesProps) {
  const { device, isLoading, onPressSideOfBed, onPressWifi } = props;
  const { details } = device;
  const deviceIdentifier = details?.deviceAccountId ?? '';
  const { areRead, values } = useKnownSettings(deviceIdentifier);
  const timeZoneName = getTimeZoneName(values[SETTING_KEY_MAP.DEVICE_TIMEZONE]);

  function openAccessibility() {
    log.info('Pressed Accessibility setting');
    settingsMetrics.recordCounter('AudioAccessibilitySetting', 'Count', 1);
    navigate('NocturoAccessibilityPage', { deviceIdentifier });
  }

  function openClock() {
    const { isALSAdjustmentSupported = false } = details ?? {};
    navigate('NocturoClockSettingPage', { deviceIdentifier, isALSAdjustmentSupported });
  }

  function openTimeZone() {
    log.info('Pressed timezone setting');
    const endpoint = Endpoint.of(device);
    navigate('NocturoTimeZoneSettingPage', { deviceIdentifier, endpoint });
  }

  function openAboutMyDevice() {
    log.info('Pressed About my device setting');
    navigate('NocturoAboutMyDevicePage', {
      deviceSerialNumber: device.identifier,
      firmwareVersion: details?.deviceSoftwareVersion ?? '',
    });
  }

  return (
    <>
      {(details?.isAudioAccessibilitySelectionAvailable ?? true) && (
        <SettingTile
          name={getString('settings_page_accessibility_text')}
          description={describeCaptions(values)}
          isLoading={isLoading}
          onPress={openAccessibility}
        />
      )}
      <SettingTile
        name={getString('settings_page_side_of_bed_text')}
        description={areRead ? describeSideOfBed(values) : undefined}
        isLoading={isLoading}
        onPress={onPressSideOfBed}
      />
      <SettingTile
        name={getString('settings_page_clock_text')}
        description={describeClock(values)}
        isLoading={isLoading}
        onPress={openClock}
      />
      <RivuzeListItem
        name={getString('settings_wifi_title_text')}
        description={getString('settings_wifi_description_text')}
        onPress={onPressWifi}
      />
      <SettingTile
        name={getString('settings_time_zone_title_text')}
        description={areRead ? timeZoneName || getString('unsupported_time_zone') : undefined}
        descriptionState={areRead && !timeZoneName ? 'Error' : 'Default'}
        isLoading={isLoading}
        onPress={openTimeZone}
      />
      <RivuzeListItem
        name={getString('settings_page_about_my_device_text')}
        description={getString('settings_page_about_my_device_description')}
        onPress={openAboutMyDevice}
      />
    </>
  );
}
