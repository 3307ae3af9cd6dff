import { useStoreSelector } from '#core/store';
import { MeasurmentType, type Measurement } from '#movement/for-workouts';
import { isIOS } from '#native';
import { ONE_SECOND_MS } from '#platform/utilities';

import { ExerciseStatus } from '../../base/enums';
import type { AudioControl } from '../audio';
import type { CaptureEvent, CaptureState } from '../flow';
import { BraskPreviewComponent } from '../views';

const BIG_COUNTDOWN_SECONDS = 3;

/** Gives what is counted over the video. */
function counterOf({ type, typeData }: Measurement) {
  const { repetitionsCount, repetitionsTimeStampsMilliSecs = [], ...time } = typeData;
  return type === MeasurmentType.TIME_BASED
    ? time
    : { repetitionsCount: repetitionsCount ?? 0, repetitionsTimeStampsMilliSecs };
}

interface GuideVideoProps {
  state: CaptureState;
  dispatch: (event: CaptureEvent) => void;
  onMoves: () => void;
  onError: () => void;
  audioControl: AudioControl;
}

/** Shows the exercise to do, after an introduction if wanted, and reports when to film it. */
export function GuideVideo({ state, dispatch, onMoves, onError, audioControl }: GuideVideoProps) {
  const exercises = useStoreSelector(({ braskDomain }) => braskDomain?.exerciseGroup?.exercises);
  const { status, session, exercisesDone, exercisesTotal, isInCaptureTwice } = state;
  const isEnd = status === ExerciseStatus.END;
  const index = Math.min(exercisesDone, exercisesTotal - 1);
  const exercise = exercises?.[index];
  const { videoUrl } = exercise?.captureVideo ?? {};
  if (!exercise || !videoUrl) return null;

  // After the last exercise, its guide video stays until the assessment is over.
  const take = isEnd ? state.take - 1 : state.take;
  const { countdownStartMilliSecs, durationMilliSecs } = exercise.measurement.typeData;

  const introductions = isEnd ? [] : exercise.instructionVideos;
  const { introductionsSeen: seen } = state;
  const introduction = introductions.flatMap((film) => film.videoUrl ?? [])[seen];
  if (introduction) {
    const goOn = () =>
      dispatch({ type: 'introductionEnded', session, take, introductionsSeen: seen + 1 });
    return (
      <BraskPreviewComponent
        key={`${take}, introduction ${seen}`}
        videoUri={introduction}
        title={exercise.title}
        audioControl={audioControl}
        videoNumber={index}
        startRecordingSecs={0}
        restartedAfterInterruption={false}
        bigCountdownValue={BIG_COUNTDOWN_SECONDS}
        showLastFrameImage={false}
        onProgress={onMoves}
        onEnd={goOn}
        onError={goOn}
      />
    );
  }

  function followVideo(seconds: number) {
    const position = seconds * ONE_SECOND_MS;
    onMoves();
    if (position > countdownStartMilliSecs) dispatch({ type: 'captureStartPassed', session, take });
    if (position > countdownStartMilliSecs + durationMilliSecs) {
      dispatch({ type: 'captureEndPassed', session, take });
    }
  }

  return (
    <BraskPreviewComponent
      key={take}
      videoUri={videoUrl}
      title={exercise.title}
      audioControl={audioControl}
      videoNumber={index}
      startRecordingSecs={countdownStartMilliSecs / ONE_SECOND_MS}
      countdownOrRepsTitle={counterOf(exercise.measurement)}
      restartedAfterInterruption={isInCaptureTwice}
      bigCountdownValue={BIG_COUNTDOWN_SECONDS}
      lastFrameImages={
        isIOS() ? exercises?.map((each) => each.captureVideo.lastFrameImageUrl ?? '') : undefined
      }
      showLastFrameImage={isEnd}
      onProgress={followVideo}
      onEnd={() => dispatch({ type: 'guideEnded', session, take })}
      onError={onError}
    />
  );
}
