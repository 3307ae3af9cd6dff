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

/** Nothing that the person does would help. */
const SERVICE_FAULTS: readonly ErrorType[] = [ErrorType.UnactionableError, ErrorType.UnknownError];

/** Measures how the alarm is saved. */
export async function reportSaving(
  attempt: 'CreateAlarm' | 'CreateDisabledAlarm',
  save: () => Promise<void>,
): Promise<void> {
  const click = attempt === 'CreateAlarm' ? 'EnableButtonClick' : 'NotRightNowButtonClick';
  const startedAt = monotonicNow();
  let isFault = false;
  try {
    await save();
    recordDuration(attempt, 'Latency', monotonicNow() - startedAt);
  } catch (error) {
    const errorType = mapAlarmsApiErrorToErrorType(error);
    isFault = SERVICE_FAULTS.includes(errorType);
    log.error(`${attempt} failed: ${describeError(error)}`);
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
