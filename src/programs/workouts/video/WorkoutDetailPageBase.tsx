import { useState } from 'react';

import type { WorkoutCompletionResult } from '#camera-workouts/vocabulary';
import { navigate, usePageHandle } from '#core/navigation';
import { braskInjectedMethods, getString, type ExerciseGroup } from '#movement/for-workouts';
import { describeError, isKnownToBeOffline } from '#platform/utilities';
import {
  decorateAsyncNoLatencyOnBackground,
  labDomainDynamicLogEvent,
  sendOfflineToast,
  type WorkoutDetailPage,
  type WorkoutEventCallbacks,
} from '#programs/base';

import { requireStartTime } from '../completion/requireStartTime';
import { tellCancelled, tellCompleted } from '../completion/tellCaller';
import { useCompletion } from '../completion/useCompletion';
import type { CompletionSource } from '../in-progress/createWorkoutRun';
import { LabsWorkoutDetailPageMetrics } from '../metrics';
import { WorkoutDetails } from '../page/WorkoutDetails';
import { SessionResultsBottomSheet } from '../results/SessionResultsBottomSheet';
import { CorrectivesChoice } from './CorrectivesChoice';
import { log, toPlaylist, useCorrectives } from './useCorrectives';

const measured = (method: string) =>
  decorateAsyncNoLatencyOnBackground(LabsWorkoutDetailPageMetrics, method);

/**
 * Runs the exercises that were added to a workout, which are a separate session for the assessment.
 */
function createCorrectiveSession(group: ExerciseGroup | undefined) {
  const close = (end: () => Promise<void>) => () => {
    if (!group) return;
    end().catch((error: unknown) =>
      log.error(`The added exercises are not noted: ${describeError(error)}`),
    );
  };
  return {
    start: () => group && braskInjectedMethods.onCorrectiveSessionStarted(group),
    end: close(() => braskInjectedMethods.onCorrectiveSessionEnded()),
    cancel: close(() => braskInjectedMethods.onCorrectiveSessionCanceled()),
  };
}

interface WorkoutDetailPageBaseProps {
  content: WorkoutDetailPage;
  workoutEventCallbacks?: WorkoutEventCallbacks;
}

/** The page of a video workout. */
export function WorkoutDetailPageBase(props: WorkoutDetailPageBaseProps) {
  const { content, workoutEventCallbacks } = props;
  const { contentId, revisionId: contentVersionId } = content.contentIdentifier;
  const { isFocused } = usePageHandle();
  const correctives = useCorrectives();
  const [added, setAdded] = useState({ warmUp: false, coolDown: false });
  const { completion, isDone, complete, closeSheet } = useCompletion(content, 'WORKOUT');

  async function finish(result: WorkoutCompletionResult, source: CompletionSource) {
    log.debug(`WorkoutDetailPage: ${JSON.stringify(result)}`);
    const tellDetails = tellCompleted(workoutEventCallbacks, result);

    const record = measured(`CompleteLabsWorkoutFrom${source}`)(async () => {
      void labDomainDynamicLogEvent('labs_workout_end_workout', {
        contentId,
        contentVersionId,
        adhered: String(result.adhered),
        mediaProgressMetadataMap: JSON.stringify([...result.mediaProgressMetadataMap.values()]),
        warmUpAdded: String(added.warmUp),
        cooldownAdded: String(added.coolDown),
      });
      requireStartTime(result, content, {
        logTag: 'WorkoutDetailPage',
        inWords: 'workout',
        name: 'Workout',
      });
      await complete(result, result.showResultsModal ?? false, tellDetails);
    });
    await measured('CompleteLabsWorkout')(record)();
  }

  async function start() {
    if (await isKnownToBeOffline()) {
      sendOfflineToast('NoInternetStartWorkout');
      return;
    }
    // A second press opens nothing.
    if (!isFocused()) return;

    const { warmUp, coolDown } = added;
    const session = createCorrectiveSession(warmUp || coolDown ? correctives : undefined);
    const playlistOf = (isAdded: boolean, title: string) =>
      isAdded && correctives ? toPlaylist(correctives, title) : undefined;
    navigate('MyLabsWorkoutInProgressPage', {
      contentId,
      contentVersionId,
      mediaPlaylists: content.mediaPlaylists,
      warmUp: playlistOf(warmUp, getString('corrective_exercises_warmup_button_text')),
      coolDown: playlistOf(coolDown, getString('corrective_exercises_cooldown_button_text')),
      textContent: content.belowFoldMarkdown,
      activityType: content.activityType,
      onWorkoutStarted: session.start,
      onWorkoutEnded() {
        session.cancel();
        tellCancelled(workoutEventCallbacks);
      },
      onWorkoutCompleted(result, source) {
        session.end();
        finish(result, source).catch((error: unknown) =>
          log.error(`The workout ${contentId} is not recorded: ${describeError(error)}`),
        );
      },
    });
    void labDomainDynamicLogEvent('INTERACTION', {
      objectName: 'labs_workout_start_workout_button_click',
      contentId,
      contentVersionId,
      objectType: 'BUTTON',
      objectValue: 'GET STARTED',
      contentType: 'WORKOUT',
      eventAction: 'TAP',
    });
  }

  return (
    <>
      <WorkoutDetails content={content} isDone={isDone} onStart={() => void start()}>
        {correctives && <CorrectivesChoice added={added} onChange={setAdded} />}
      </WorkoutDetails>
      <SessionResultsBottomSheet
        isVisible={completion?.isSheetVisible ?? false}
        healthSession={completion?.healthSession}
        contentId={contentId}
        onDismiss={closeSheet}
      />
    </>
  );
}
