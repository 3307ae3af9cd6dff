import type { ReactNode } from 'react';

import type { appLocalization } from '#bedside/alarm-texts';
import {
  ErrorType,
  type AlarmsRegistration,
  type DeviceAlarm,
  type Endpoint,
} from '#bedside/alarms';

import type { AdditionalErrorProperties } from './parts/getAdditionalErrorProperties';

export interface AlarmErrorProperties extends AdditionalErrorProperties {
  errorType: ErrorType;
}

export interface AlarmErrorModalProps {
  isVisible: boolean;
  onCloseTouch: () => void;
  alarmErrorProperties: AlarmErrorProperties;
  /** For the primary button, which else closes the sheet. */
  actionMap?: Partial<Record<ErrorType, () => void>>;
  titleMap?: Partial<Record<ErrorType, Parameters<typeof appLocalization.getString>[0]>>;
  /** Before the sheet closes. */
  doOnCloseActionMap?: Partial<Record<ErrorType, () => Promise<void>>>;
}

/** Why an alarm couldn't be saved. */
export function AlarmErrorModal(_props: AlarmErrorModalProps): ReactNode {
  // Not built yet.
  return null;
}

/** Whether an alarm's conflict can be settled by replacing the other one. */
export function convertToSpecificScheduleConflictErrorTypeForAlarm(
  _registration: AlarmsRegistration,
  _endpoint: Endpoint,
  _alarm: DeviceAlarm,
): ErrorType {
  // Not built yet.
  return ErrorType.ScheduledTimeConflictNoReplace;
}
