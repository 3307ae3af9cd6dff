import { ErrorType, mapAlarmsApiErrorToErrorType } from '#bedside/alarms';
import {
  EVENT_DOMAIN_NAME,
  EventAction,
  EventName,
  EventObjectType,
  nocturoLogEvent,
  oobeMetrics,
  TAG,
} from '#bedside/device';
import { createLogger, describeError, monotonicNow } from '#platform/utilities';

export const log = createLogger(TAG);

const { recordCounter, recordDuration } = oobeMetrics;

/** Errors that the person can't do anything about. */
const SERVICE_FAULTS: readonly ErrorType[] = [ErrorType.UnactionableError, ErrorType.UnknownError];

const ATTEMPTS = {
  CreateAlarm: {
    click: 'EnableButtonClick',
    start: 'Enable the alarm with the config chosen',
    failure: 'Failure of createAlarmApi',
  },
  CreateDisabledAlarm: {
    click: 'NotRightNowButtonClick',
    start: 'Not save the alarm config chosen',
    failure: 'Failure of Update of Disabled alarm',
  },
} as const;

/** Saves the alarm, and records metrics. */
export async function reportSaving(
  attempt: keyof typeof ATTEMPTS,
  save: () => Promise<void>,
): Promise<void> {
  const { click, start, failure } = ATTEMPTS[attempt];
  log.info(start);
  const startedAt = monotonicNow();
  let isFault = false;
  try {
    await save();
    recordDuration(attempt, 'Latency', monotonicNow() - startedAt);
  } catch (error) {
    const errorType = mapAlarmsApiErrorToErrorType(error);
    isFault = SERVICE_FAULTS.includes(errorType);
    log.error(`${failure}: ${describeError(error)}`);
    recordCounter(attempt, `ErrorType.${errorType}`, 1);
    throw error;
  } finally {
    recordCounter(attempt, 'SuccessRate', isFault ? 0 : 1);
    recordCounter(attempt, click, 1);
  }
}

export function reportEnabled(buttonTitle: string): void {
  nocturoLogEvent(EventName.INTERACTION, {
    domainName: EVENT_DOMAIN_NAME,
    objectName: 'ENABLE_ALARM_BUTTON_SUCCESS',
    objectType: EventObjectType.BUTTON,
    objectValue: buttonTitle,
    eventAction: EventAction.TAP,
    isSetting: '1',
  }).catch((error: unknown) => log.warn(`An event is lost: ${describeError(error)}`));
}
