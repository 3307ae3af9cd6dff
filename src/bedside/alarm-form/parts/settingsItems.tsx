import { StyleSheet } from 'react-native';

import {
  IconAlarmVolume,
  IconLightBrightness,
  IconLightDuration,
  IconSmartAlarm,
  IconWakeUpLight,
} from '#bedside/pictures';
import { alarmLocalization } from '#bedside/strings';
import { RivuzeLinkButton } from '#ui/second-generation';
import { rivuzeSpacing } from '#ui/tokens';

import { AlarmSettingsToggle } from './AlarmSettingsToggle';
import { RivuzeSlider } from './RivuzeSlider';

const { getString } = alarmLocalization;

const PERCENT = { minimumValue: 10, maximumValue: 100 };
const MINUTES = { minimumValue: 5, maximumValue: 60 };

interface SettingsItemProps<Value> {
  value: Value;
  /** Called when the finger is lifted. */
  onChange: (value: Value) => void;
  isLoading?: boolean;
  /** Whether the setting couldn't be read. */
  isDisabled?: boolean;
}

interface LightBrightnessProps extends SettingsItemProps<number> {
  onPreview?: () => void;
}

/** The alarm's volume in percent, from 10 to 100. */
export function AlarmVolumeSettingsItem({ onChange, ...props }: SettingsItemProps<number>) {
  return (
    <RivuzeSlider
      {...props}
      {...PERCENT}
      onSlidingComplete={onChange}
      localizedText={getString('alarm_volume_text')}
      titleAffix={getString('alarm_volume_title_affix')}
      icon={<IconAlarmVolume />}
    />
  );
}

export function SmartAlarmSettingsItem({ value, onChange, ...props }: SettingsItemProps<boolean>) {
  return (
    <AlarmSettingsToggle
      {...props}
      isToggleEnabled={value}
      onToggle={onChange}
      title={getString('smart_alarm_toggle_title')}
      description={getString('smart_alarm_toggle_description')}
      infoModalText={[
        getString('smart_alarm_information_line1'),
        getString('smart_alarm_information_line2'),
        getString('smart_alarm_information_line3'),
      ]}
      icon={<IconSmartAlarm />}
    />
  );
}

export function WakeUpLightSettingsItem({ value, onChange, ...props }: SettingsItemProps<boolean>) {
  return (
    <AlarmSettingsToggle
      {...props}
      isToggleEnabled={value}
      onToggle={onChange}
      title={getString('wake_up_light_title')}
      description={getString('wake_up_light_toggle_default_description')}
      infoModalText={[
        getString('wake_up_light_information_line1'),
        getString('wake_up_light_information_line2'),
      ]}
      icon={<IconWakeUpLight />}
    />
  );
}

/** The light's duration in minutes, from 5 to 60. */
export function LightDurationSettingsItem({ onChange, ...props }: SettingsItemProps<number>) {
  return (
    <RivuzeSlider
      {...props}
      {...MINUTES}
      onSlidingComplete={onChange}
      localizedText={getString('light_duration_text')}
      titleAffix={getString('light_duration_title_affix')}
      sliderAffix={getString('light_duration_slider_affix')}
      icon={<IconLightDuration />}
    />
  );
}

/** The light's brightness in percent, from 10 to 100. */
export function LightBrightnessSettingsItem({
  onChange,
  onPreview,
  ...props
}: LightBrightnessProps) {
  return (
    <RivuzeSlider
      {...props}
      {...PERCENT}
      onSlidingComplete={onChange}
      localizedText={getString('light_brightness_text')}
      titleAffix={getString('light_brightness_title_affix')}
      icon={<IconLightBrightness />}
    >
      {onPreview && !props.isDisabled && (
        <RivuzeLinkButton
          text={getString('light_brightness_preview_button_title')}
          onPress={onPreview}
          containerStyle={styles.preview}
        />
      )}
    </RivuzeSlider>
  );
}

const styles = StyleSheet.create({
  preview: { alignSelf: 'center', marginBottom: rivuzeSpacing.small },
});
