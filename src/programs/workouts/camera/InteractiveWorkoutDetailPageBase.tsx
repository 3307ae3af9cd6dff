import type { WorkoutCompletionResult } from '#camera-workouts/vocabulary';
import { navigate } from '#core/navigation';
import { createLogger, describeError } from '#platform/utilities';
import {
  labDomainDynamicLogEvent,
  type CameraWorkoutDetailPage,
  type WorkoutEventCallbacks,
} from '#programs/base';

import { requireStartTime } from '../completion/requireStartTime';
import { tellCancelled, tellCompleted } from '../completion/tellCaller';
import { useCompletion } from '../completion/useCompletion';
import { InteractiveWorkoutDetailPageMetrics as metrics } from '../metrics';
import { WorkoutDetails } from '../page/WorkoutDetails';
import { SessionResultsBottomSheetWrapper } from '../results/SessionResultsBottomSheetWrapper';

const log = createLogger('InteractiveWorkoutDetailPage');

const END_EVENTS = {
  AI_WORKOUT: 'labs_interactive_workout_end_workout',
  CHECK_IN_WORKOUT: 'labs_check_in_workout_end_workout',
} as const;

const TIMER = 'CompleteInteractiveWorkout';

interface InteractiveWorkoutDetailPageBaseProps {
  content: CameraWorkoutDetailPage;
  contentType: keyof typeof END_EVENTS;
  workoutEventCallbacks?: WorkoutEventCallbacks;
}

/** The page of a workout in front of the camera. */
export function InteractiveWorkoutDetailPageBase(props: InteractiveWorkoutDetailPageBaseProps) {
  const { content, contentType, workoutEventCallbacks } = props;
  const { contentId, revisionId: contentVersionId } = content.contentIdentifier;
  const { completion, isDone, complete, closeSheet } = useCompletion(content, contentType);
  const Results = completion?.result.resultsModal;

  function validate(result: WorkoutCompletionResult) {
    try {
      requireStartTime(result, content, {
        logTag: 'InteractiveWorkoutDetailPage',
        inWords: 'interactive workout',
        name: 'InteractiveWorkout',
      });
      metrics.recordCounter('ValidateParameters', 'SuccessRate', 1);
    } catch (error) {
      metrics.recordCounter('ValidateParameters', 'SuccessRate', 0);
      metrics.clearLatencyStartEvent(TIMER);
      throw error;
    }
  }

  function finish(result: WorkoutCompletionResult) {
    const tellDetails = tellCompleted(workoutEventCallbacks, result);
    metrics.clearLatencyStartEvent(TIMER);
    metrics.startLatencyTimer(TIMER);
    void labDomainDynamicLogEvent('INTERACTION', {
      objectName: END_EVENTS[contentType],
      contentId,
      contentVersionId,
      adhered: String(result.adhered),
      mediaProgressMetadataMap: JSON.stringify([...result.mediaProgressMetadataMap.values()]),
      objectType: 'BUTTON',
      objectValue: 'COMPLETE WORKOUT',
      contentType,
      eventAction: 'TAP',
    });
    validate(result);
    complete(result, result.resultsModal !== undefined, tellDetails).catch((error: unknown) =>
      log.error(`The workout ${contentId} is not recorded: ${describeError(error)}`),
    );
    metrics.stopTimerAndRecordForegroundOnlyLatency(TIMER);
  }

  return (
    <>
      <WorkoutDetails
        content={content}
        isDone={isDone}
        onStart={() =>
          navigate('AiwIngressPage', {
            contentMetadata: content.contentMetadata,
            contentId,
            onWorkoutCompleted: finish,
            onWorkoutCanceled: () => tellCancelled(workoutEventCallbacks),
          })
        }
      />
      {Results && (
        <SessionResultsBottomSheetWrapper
          isVisible={completion.isSheetVisible}
          resultsModal={Results}
          healthSession={completion.healthSession}
          contentId={contentId}
          onDismiss={closeSheet}
        />
      )}
    </>
  );
}
