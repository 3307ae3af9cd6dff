import { useState } from 'react';

import {
  AlarmSettingsDeviceUnreachableModal,
  AlarmVolumeSettingsItem,
  LightBrightnessSettingsItem,
  LightDurationSettingsItem,
  SmartAlarmSettingsItem,
  WakeUpLightSettingsItem,
} from '#bedside/alarm-form';
import {
  operationsOf,
  servicesOf,
  useAlarmsRegistration,
  useFreshDeviceAlarms,
  type DeviceSettings,
  type Endpoint,
  type LightConfiguration,
} from '#bedside/alarms';
import { alarmLocalization } from '#bedside/strings';
import { SettingSection } from '#ui/lists';

import { applyToAlarms } from './applyToAlarms';
import { DefaultQuestion, type Question } from './DefaultQuestion';
import { Explanation } from './Explanation';
import { useSettingsChanges } from './useSettingsChanges';

const { getString } = alarmLocalization;

interface DefaultSettingsProps {
  endpoint: Endpoint;
  settings: DeviceSettings;
  /** Whether the settings are being read again. */
  isLoading: boolean;
}

/** The controls for the defaults of a device's alarms. */
export function DefaultSettings(props: DefaultSettingsProps) {
  const { endpoint, settings, isLoading } = props;
  const { alarmPreferences, wakeLightConfiguration, unread } = settings;
  const { deviceType, deviceSerialNumber } = endpoint;
  const registration = useAlarmsRegistration();
  const operations = operationsOf(registration);
  const { alarms, missing } = useFreshDeviceAlarms(endpoint);
  const isListAwaited = !alarms && missing !== 'failed';
  const { change, isWaiting, unreachableSheet } = useSettingsChanges<
    'volume' | 'SLEEP_TRACKING' | 'WAKE_UP_LIGHTS' | 'preview'
  >();
  const [question, setQuestion] = useState<Question>();
  const [isAsking, setIsAsking] = useState(false);
  const [chosenBrightness, setChosenBrightness] = useState<number>();

  /**
   * A setting that couldn't be read is disabled. Otherwise, its default would replace the real
   * value.
   */
  const stateOf = (part: keyof typeof unread, isBusy: boolean) => ({
    isLoading: isBusy || (isLoading && unread[part] === true),
    isDisabled: !isLoading && unread[part] === true,
  });
  // The service stores the light's settings as a whole, so they share a state.
  const lightState = stateOf('wakeLightConfiguration', isWaiting('WAKE_UP_LIGHTS'));

  const saveLight = (changed: Partial<LightConfiguration>) =>
    operations.updateWakeLightSettingsThunk(endpoint, { wakeLightConfiguration: changed });

  function ask(extension: Question['extension'], isOn: boolean) {
    setQuestion({ extension, isOn, hasAlarms: !!alarms && alarms.length > 0 });
    setIsAsking(true);
  }

  function saveDefault({ extension, isOn }: Question, isForAll: boolean) {
    setIsAsking(false);
    const isSmartAlarm = extension === 'SLEEP_TRACKING';
    void change(extension, isSmartAlarm ? 'smartAlarmUpdate' : 'wakeLightUpdate', async () => {
      if (isSmartAlarm) await operations.updateDeviceSmartAlarmToggle(endpoint, isOn);
      else await operations.updateWakeLightSettingsThunk(endpoint, { wakeLightToggle: isOn });
      if (!isForAll) return;
      const enablement = isOn ? 'ENABLED' : 'DISABLED';
      await applyToAlarms(registration, endpoint, { name: extension, enablement });
    });
  }

  async function saveBrightness(brightness: number) {
    setChosenBrightness(brightness);
    await change('WAKE_UP_LIGHTS', 'wakeLightBrightnessUpdate', () => saveLight({ brightness }));
    setChosenBrightness(undefined);
  }

  const preview = () =>
    change('preview', 'brightnessPreview', () =>
      servicesOf(registration).smartLightsApi.previewBrightness(
        deviceType,
        deviceSerialNumber,
        chosenBrightness ?? wakeLightConfiguration.brightness,
      ),
    );

  return (
    <>
      <SettingSection title={getString('alarms_settings_audio_alarm_section')}>
        <AlarmVolumeSettingsItem
          {...stateOf('alarmVolume', isWaiting('volume'))}
          value={alarmPreferences.alarmVolume}
          onChange={(volume) =>
            void change('volume', 'volumeUpdate', () =>
              operations.updateDeviceAlarmVolume(endpoint, volume),
            )
          }
        />
        <SmartAlarmSettingsItem
          {...stateOf('smartAlarmToggle', isListAwaited || isWaiting('SLEEP_TRACKING'))}
          value={alarmPreferences.smartAlarmToggle}
          onChange={(isOn) => ask('SLEEP_TRACKING', isOn)}
        />
      </SettingSection>
      <SettingSection title={getString('alarms_settings_wake_up_light_section')}>
        <WakeUpLightSettingsItem
          {...lightState}
          isLoading={isListAwaited || lightState.isLoading}
          value={!unread.wakeLightConfiguration && alarmPreferences.wakeLightToggle}
          onChange={(isOn) => ask('WAKE_UP_LIGHTS', isOn)}
        />
        <LightDurationSettingsItem
          {...lightState}
          value={wakeLightConfiguration.duration}
          onChange={(duration) =>
            void change('WAKE_UP_LIGHTS', 'wakeLightDurationUpdate', () => saveLight({ duration }))
          }
        />
        <LightBrightnessSettingsItem
          {...lightState}
          value={wakeLightConfiguration.brightness}
          onChange={(brightness) => void saveBrightness(brightness)}
          onPreview={() => void preview()}
        />
      </SettingSection>
      <Explanation>{getString('alarms_settings_page_description_2')}</Explanation>

      {question && (
        <DefaultQuestion
          question={question}
          isOpen={isAsking}
          onClose={() => setIsAsking(false)}
          onAnswer={(isForAll) => saveDefault(question, isForAll)}
        />
      )}
      <AlarmSettingsDeviceUnreachableModal {...unreachableSheet} />
    </>
  );
}
