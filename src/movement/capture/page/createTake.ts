import type { Exercise, ExerciseGroup } from '#movement/for-workouts';
import { isIOS } from '#native';
import { describeError } from '#platform/utilities';

import { log } from '../../base/log';
import { logExerciseEvent } from '../../services/analytics';
import { createMetadataJson } from '../../services/catalog';
import type { Storage } from '../../services/cloud-storage';
import { braskSessionManager } from '../../services/sessions';
import { type AssessmentUploads, newTakeDirectory, type Take } from '../../services/upload';
import type { Filming } from './filming';

/** How the service gets the film, whose pieces it joins. */
const getUploadProtocol = () => (isIOS() ? 'MiniClips' : 'Chunks');

/** A session that the service has started, with everything that its films need. */
export interface OpenSession {
  sessionId: string;
  group: ExerciseGroup;
  storage: Storage;
  uploads: AssessmentUploads;
}

/** How the phone stood, for the metadata. */
export interface TakeFlags {
  hasLevelerAutopause: boolean;
  isLevelerEnabled: boolean;
}

/** Records one exercise, from now on. */
export function createTake(
  { sessionId, group, uploads }: OpenSession,
  exercise: Exercise,
  index: number,
  filming: Filming,
) {
  let take: Take | undefined;
  let film: { outputPath: string; seconds: number } | undefined;
  let startedAt = 0;

  // The person is exercising already, so the film doesn't wait for the service's answer.
  const started = braskSessionManager.startEvaluationExercise(
    sessionId,
    index,
    getUploadProtocol(),
  );

  async function startFilm() {
    const directory = await newTakeDirectory(index);
    take = { index, directory, started };
    uploads.beginTake(take);
    await filming.start(directory);
    startedAt = Date.now();
    logExerciseEvent(exercise.title, 'ASSESSMENT_BEGIN');
  }
  const filmStarted = startFilm();
  const ready = Promise.all([started, filmStarted]).then(() => {});

  return {
    /** Resolves when the camera films and the service knows of it. */
    ready,

    async stop(): Promise<void> {
      await filmStarted;
      film = await filming.stop(startedAt);
    },

    /** Deletes the film. Nothing more is written for it. */
    async abandon(): Promise<void> {
      // A recording that has ended by itself, or never began, can't be stopped.
      const note = (error: unknown) => log.info(`No recording to stop: ${describeError(error)}`);
      if (!film) await filmStarted.then(() => filming.stop(startedAt)).catch(note);
      if (take) await uploads.abandonTake(take);
    },

    /** Marks the exercise as done. Its film is uploaded whatever happens. */
    async commit(flags: TakeFlags): Promise<void> {
      if (!take || !film) return;
      logExerciseEvent(exercise.title, 'ASSESSMENT_END');
      const endedAt = Date.now();
      braskSessionManager.commitExercise(index, {
        capturedData: { path: '', durationSeconds: endedAt - startedAt, orientation: 'portrait' },
        capturedMetadata: { startRecordingTimestamp: startedAt, endRecordingTimestamp: endedAt },
      });
      const startTime = new Date(startedAt).toISOString();
      const clip = { group, exercise, sessionId, startTime, ...flags };
      uploads.endTake(take, { ...film, metadata: await createMetadataJson(clip) });
    },
  };
}

export type RunningTake = ReturnType<typeof createTake>;
