import type { ReactNode } from 'react';

interface SettingsItemProps<Value> {
  value: Value;
  /** Once the finger is lifted. */
  onChange: (value: Value) => void;
  isLoading?: boolean;
  /** For a setting that couldn't be read. */
  isDisabled?: boolean;
}

interface LightBrightnessProps extends SettingsItemProps<number> {
  onPreview?: () => void;
}

/** In percent, from 10 to 100. */
export function AlarmVolumeSettingsItem(_props: SettingsItemProps<number>): ReactNode {
  // Not built yet.
  return null;
}

export function SmartAlarmSettingsItem(_props: SettingsItemProps<boolean>): ReactNode {
  // Not built yet.
  return null;
}

export function WakeUpLightSettingsItem(_props: SettingsItemProps<boolean>): ReactNode {
  // Not built yet.
  return null;
}

/** In minutes, from 5 to 60. */
export function LightDurationSettingsItem(_props: SettingsItemProps<number>): ReactNode {
  // Not built yet.
  return null;
}

/** In percent, from 10 to 100. */
export function LightBrightnessSettingsItem(_props: LightBrightnessProps): ReactNode {
  // Not built yet.
  return null;
}
