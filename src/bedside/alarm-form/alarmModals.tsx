import type { ReactNode } from 'react';

import type { DeviceAlarm, Endpoint } from '#bedside/alarms';
import type { AlarmConfiguration, AlarmTone } from '#bedside/contract';

interface AlarmModalProps {
  endpoint: Endpoint;
  isVisible: boolean;
  onCloseTouch: () => void;
}

export interface CreateAlarmModalProps extends AlarmModalProps {
  /** What the form starts from. */
  initialInput: AlarmConfiguration;
  /** In the place of the store's: the set-up only takes note of the alarm. */
  createAlarm?: (endpoint: Endpoint, configuration: AlarmConfiguration) => Promise<unknown>;
  title?: string;
  /** After an ordinary save. It does, unless that's ruled out. */
  showToast?: boolean;
  /** The device's own, if it's known. */
  defaultTone?: AlarmTone;
}

export function CreateAlarmModal(_props: CreateAlarmModalProps): ReactNode {
  // Not built yet.
  return null;
}

export interface EditAlarmModalProps extends AlarmModalProps {
  /** With the extensions that waited for it. */
  alarm: DeviceAlarm;
}

export function EditAlarmModal(_props: EditAlarmModalProps): ReactNode {
  // Not built yet.
  return null;
}
