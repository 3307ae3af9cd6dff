import type { DateTime } from 'luxon';

import { AnswerDroppedError } from '#platform/authentication';
import { meshLineClient } from '#platform/health-data';
import { printRelativeTime, type RelativeTimeDay } from '#platform/relative-time';
import {
  createLogger,
  describeError,
  isAppActive,
  isKnownToBeOffline,
  monotonicNow,
  sleep,
} from '#platform/utilities';

import {
  initializeMessage,
  noteEditedNight,
  sleepSheepManager,
  uIUpdateMessage,
} from '../../data/processing';
import { manualSleepMetrics } from '../manualSleepMetrics';
import {
  ManualEditSleepSession,
  ManualRevertSleepSession,
  type RecallFeedbackBucket,
  type SleepSessionQuality,
} from './mutations';

/** "revert" goes back to the recorded times. */
export type EditType = 'save' | 'revert';

export interface SleepEditSessionResult {
  type: 'success' | 'networkError' | 'serverError';
  editType: EditType;
}

/** The person's own times, and what they think of the night. */
export interface SleepSessionEdit {
  relativeTimeDay: RelativeTimeDay;
  startTime: DateTime;
  endTime: DateTime;
  selectedSleepQuality?: SleepSessionQuality;
  selectedDisturbanceRecall?: RecallFeedbackBucket;
}

const METHODS = { save: 'manualEditSleepSession', revert: 'manualRevertSleepSession' } as const;
const INVOCATIONS = { save: 'editInvocation', revert: 'revertInvocation' } as const;

/** A request takes at least this long, or the cover of the screen would only flash. */
const SETTLE_MS = 500;

const log = createLogger('SleepEditSession');

/** There is only one request to measure, but the dashboards look for each of its names. */
async function measured(editType: EditType, request: Promise<unknown>): Promise<void> {
  const { recordCounter, recordDuration } = manualSleepMetrics;
  const method = METHODS[editType];
  const startedAt = monotonicNow();
  const success = await request.then(
    () => 1,
    () => 0,
  );

  for (const name of [method, `${method}Request`, `${method}Mutation`]) {
    recordCounter(name, 'SuccessRate', success);
    recordDuration(name, 'ExecutionTime', monotonicNow() - startedAt);
  }
  recordCounter(`${method}ProcessResult`, 'SuccessRate', success);
  await request;
}

/** Has the manager follow the night, as after a sync, until the service has worked it out again. */
async function followNight(day: RelativeTimeDay): Promise<void> {
  const now = Date.now();
  // Noted once more, as a sync may have followed the night to its end since.
  await noteEditedNight(day);
  await sleepSheepManager.send(initializeMessage('foreground'));
  await sleepSheepManager.send(
    uIUpdateMessage({ traceId: String(now), timestamp: now, startSyncTime: now }),
  );
}

async function changeNight(
  editType: EditType,
  day: RelativeTimeDay,
  mutate: () => Promise<unknown>,
): Promise<SleepEditSessionResult> {
  const logFailure = (error: unknown) =>
    log.warn(`The night isn't followed: ${describeError(error)}`);

  try {
    // Noted first, as the application may be killed once the service has the change.
    await noteEditedNight(day);
    await Promise.all([measured(editType, mutate()), sleep(SETTLE_MS)]);
  } catch (error) {
    // The change may have reached the service, with only the answer lost. If the person has
    // changed, the next one has no such night.
    if (!(error instanceof AnswerDroppedError)) followNight(day).catch(logFailure);
    const isOffline = await isKnownToBeOffline();
    return { type: !isOffline && isAppActive() ? 'serverError' : 'networkError', editType };
  }

  followNight(day).then(
    () => manualSleepMetrics.recordCounter(INVOCATIONS[editType], 'Count', 1),
    logFailure,
  );
  return { type: 'success', editType };
}

const printUtc = (time: DateTime) => time.toJSDate().toISOString();

/** Never rejects. Gives up after 30 seconds without an answer. */
export const saveEditableSleepSessionResult = (
  edit: SleepSessionEdit,
): Promise<SleepEditSessionResult> =>
  changeNight('save', edit.relativeTimeDay, () =>
    meshLineClient.mutate({
      mutation: ManualEditSleepSession,
      variables: {
        canonicalDay: printRelativeTime(edit.relativeTimeDay),
        userAnnotatedStartTime: printUtc(edit.startTime),
        userAnnotatedEndTime: printUtc(edit.endTime),
        perceivedSleepQuality: edit.selectedSleepQuality,
        disturbanceRecall: edit.selectedDisturbanceRecall,
      },
    }),
  );

/** Goes back to the recorded times, in the same way. */
export const revertEditableSleepSessionResult = (
  relativeTimeDay: RelativeTimeDay,
): Promise<SleepEditSessionResult> =>
  changeNight('revert', relativeTimeDay, () =>
    meshLineClient.mutate({
      mutation: ManualRevertSleepSession,
      variables: { canonicalDay: printRelativeTime(relativeTimeDay) },
    }),
  );
