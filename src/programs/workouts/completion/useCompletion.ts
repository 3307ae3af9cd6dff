import { DateTime } from 'luxon';
import { useState } from 'react';

import type { WorkoutCompletionResult } from '#camera-workouts/vocabulary';
import { createLogger, describeError } from '#platform/utilities';
import type { WorkoutDetailPage } from '#programs/base';
import { completeHealthSession } from '#programs/data';
import { toastApi } from '#ui/toasts';

import { getWorkoutString } from '../strings';
import {
  refreshPointsAfterSync,
  requestBandSync,
  whenActivityStored,
  whenPointsMayBeKnown,
} from './activitySession';
import type { FinishedSession } from './FinishedSession';

type ContentType = Parameters<typeof completeHealthSession>[0]['contentType'];

interface Completion {
  result: WorkoutCompletionResult;
  /** The session with its points. Until it's there, the results wait for them. */
  healthSession?: FinishedSession;
  isSheetVisible: boolean;
}

const log = createLogger('LabWorkoutCompletion');

/** Does everything that follows a completed workout. Closing the page ends only the sheet. */
export function useCompletion(content: WorkoutDetailPage, contentType: ContentType) {
  const { contentId, revisionId: contentVersion } = content.contentIdentifier;
  const [completion, setCompletion] = useState<Completion>();
  const [isDone, setIsDone] = useState(false);

  const change = (result: WorkoutCompletionResult, changes: Partial<Completion>) =>
    setCompletion((present) =>
      // Another workout may have ended meanwhile.
      present?.result === result ? { ...present, ...changes } : present,
    );

  async function followActivity(
    result: WorkoutCompletionResult,
    tellDetails: (activitySessionId: string, adhered: boolean) => void,
  ) {
    const { instanceMetadata, adhered, whenWritten } = result;
    const sessionId = instanceMetadata.ACTIVITY_SESSION_ID;
    const show = (metadata: FinishedSession['instanceMetadata']) =>
      change(result, {
        healthSession: { contentId, contentVersion, contentType, instanceMetadata: metadata },
      });
    requestBandSync();

    const stored = sessionId ? whenActivityStored(sessionId, whenWritten) : Promise.resolve(false);
    // Until the session is stored, the service knows of no points.
    void whenPointsMayBeKnown(stored).then((areKnown) => show(areKnown ? instanceMetadata : {}));
    if (!sessionId) return;
    if (!(await stored)) {
      log.warn(`The health data service doesn't have the workout ${sessionId}`);
      return;
    }
    show(instanceMetadata);
    refreshPointsAfterSync(sessionId);
    tellDetails(sessionId, adhered);
  }

  /** Records that the person has done the workout. Resolves when that is kept. */
  async function complete(
    result: WorkoutCompletionResult,
    isSheetVisible: boolean,
    tellDetails: (activitySessionId: string, adhered: boolean) => void,
  ): Promise<void> {
    const { owner, startTime } = result;
    if (owner.isThere()) {
      setCompletion({ result, isSheetVisible });
      setIsDone(true);
      followActivity(result, tellDetails).catch((error: unknown) =>
        log.error(`Nobody knows whether the workout is stored: ${describeError(error)}`),
      );
    }

    try {
      await completeHealthSession(
        {
          contentId,
          contentVersion,
          contentType,
          userTimeZone: DateTime.now().zoneName,
          startDateTime: startTime.toJSDate().toISOString(),
        },
        await owner.personId,
      );
    } catch (error) {
      if (!owner.isThere()) throw error;
      setIsDone(false);
      toastApi.showToast({
        toastCategory: 'programs',
        toastType: 'error',
        toastID: 'WorkoutNotRecorded',
        text: getWorkoutString('not_recorded_toast'),
        error,
      });
      throw error;
    }
  }

  return {
    isDone,
    completion,
    complete,
    closeSheet: () => setCompletion((present) => present && { ...present, isSheetVisible: false }),
  };
}
