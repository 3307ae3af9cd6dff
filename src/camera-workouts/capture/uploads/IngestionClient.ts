/*
 * Sends what a workout leaves behind: for each run the results, a metadata record and perhaps a
 * clip, and separate records for adaption, sequencing and PWS. A caller first notes that a clip
 * begins, which stores a start time here. When it later asks for the upload, that time is joined
 * with the values at the end and passed to sendRun. Results go first, then the record, then the
 * clip, one after another. They share one uploader, which logs its failures and doesn't throw
 * them, so a lost item doesn't hold back the next.
 */
import { DateTime } from 'luxon';
import { v4 as uuid } from 'uuid';

import type { WorkoutsAIMovementsV2 } from '#biometrics/requests';
import {
  getDataUserType,
  getUserCohortixs,
  remoteConfig,
  type BaseServices,
} from '#camera-workouts/base';
import type { ExerciseAdaptionRecord, VideoSequencer } from '#camera-workouts/trainer';
import { Ingestion } from '#camera-workouts/vocabulary';
import type { AlgoExerciseName } from '#native';
import { rememberPerson } from '#platform/authentication';

import { isOrchSessionInfoIdValid, type Orchestrator } from '../orchestration/Orchestrator';
import type { FlowDirectorPublishers } from '../phone/FlowDirectorPublishers';
import { createClipRemover } from './createClipRemover';
import { createItemUploader, type UploaderServices } from './createItemUploader';
import {
  ADAPTION_ITEM,
  EXERCISE_ITEMS,
  POSITIONING_ITEMS,
  PWS_ITEM,
  SEQUENCING_ITEM,
  type RunItems,
} from './items';
import {
  formatTime,
  generateExerciseMetadata,
  generatePositioningMetadata,
  generatePWSMetadata,
  generateVideoSequencingMetadata,
  type WatchedExercise,
  type WatchedPerson,
  type WorkoutContext,
} from './metadata';

/** Uploads a workout's results. If an upload fails, it's only logged. */
export interface IngestionClient {
  /** Notes that a clip begins. This and the next function return the time at which it does. */
  resetPositioningActivityStartTime(): DateTime;
  /**
   * Has to be called before runExerciseAlgoIngestion, which looks the exercise up by its id and
   * uploads nothing if it isn't found.
   */
  createNewClipMetadataBuilder(
    exerciseId: string,
    algorithmName: AlgoExerciseName,
    filmAngle: string,
  ): DateTime;
  /**
   * Uploads the results of a run. This and the next function delete the clip, even if the upload
   * fails.
   */
  runPositioningAlgoIngestion(
    sessionInfoId: string,
    orchestrator: Orchestrator,
    clipPath?: string,
  ): Promise<void>;
  runExerciseAlgoIngestion(
    sessionInfoId: string,
    orchestrator: Orchestrator,
    exerciseId: string,
    clipPath?: string,
    isPartialVideo?: boolean,
  ): Promise<void>;
  runExerciseAdaptionIngestion(record: ExerciseAdaptionRecord): Promise<void>;
  runVideoSequencerIngestion(): Promise<void>;
  runInteractivePWSIngestion(movements: WorkoutsAIMovementsV2): Promise<void>;
}

const { POSITIONING_ID } = Ingestion;

interface Run {
  items: RunItems;
  /** The id that is sent with everything from this run. */
  instanceId: string;
  /**
   * For an exercise, this is the same object as `exercise`, which has the times and the angle as
   * well.
   */
  person: WatchedPerson;
  sessionInfoId: string;
  orchestrator: Orchestrator;
  clipPath: string | undefined;
  /** The exercise. Undefined while the models were only looking for the person. */
  exercise?: WatchedExercise;
}

interface Services extends Omit<UploaderServices, 'getUserType'>, Pick<BaseServices, 'fileSystem'> {
  videoSequencer: Pick<VideoSequencer, 'pastTriggerEvents' | 'pastSequencedVideos'>;
  publishers: Pick<FlowDirectorPublishers, 'pitchAngle'>;
}

export function createIngestionClient(services: Services): IngestionClient {
  const { logger: log, metrics, sessionMetadata, videoSequencer, publishers } = services;
  const removeRecordedFile = createClipRemover(services);
  const isSamePerson = rememberPerson();

  // The person's type and experiments are loaded with the first upload, so that a workout doesn't
  // have to wait for them.
  let userType: Promise<string> | undefined;
  let cohortixs: ReturnType<typeof getUserCohortixs> | undefined;
  // The promise is kept, not its value, so uploads that begin while it is still pending share one
  // request. getContext does the same with the experiments.
  const getUserType = () => (userType ??= getDataUserType());
  const uploader = createItemUploader({ ...services, getUserType });

  /** The exercises whose upload hasn't begun, with the oldest first. */
  const watchedExercises: Omit<WatchedExercise, 'endTime' | 'pitchAngle' | 'isPartialVideo'>[] = [];
  // Holds until resetPositioningActivityStartTime is called, so a run without that call counts
  // from the creation of the client.
  let positioningStartTime = DateTime.now();

  /**
   * The values at the end of the recording. They are read at once, as the person may then pick up
   * the phone.
   */
  const getEnd = () => ({ endTime: DateTime.now(), pitchAngle: publishers.pitchAngle });

  async function getContext(): Promise<WorkoutContext> {
    const userCohortixs = await (cohortixs ??= getUserCohortixs());
    return { sessionMetadata, userCohortixs };
  }

  // Builds the parameters that the orchestrator gets along with the credentials. A run without an
  // exercise has POSITIONING_ID as its runId, and empty strings for the camera's role and the
  // algorithm. The file names become one string with commas, in the form 'poseExtractor,repCount'.
  const getAlgoOrchestrationStopParams = async ({ items, instanceId, person, exercise }: Run) => ({
    sessionId: sessionMetadata.sessionId,
    workoutMode: sessionMetadata.workoutMode,
    runId: exercise?.exerciseId ?? POSITIONING_ID,
    sessionStartTime: formatTime(sessionMetadata.sessionStartTime),
    sessionType: remoteConfig.current.INGESTION_WAI_SESSION_TYPE,
    userType: await getUserType(),
    recordingStartTime: formatTime(person.startTime),
    recordingEndTime: formatTime(person.endTime),
    isIngestionEnabled: 'true',
    cameraRole: exercise?.cameraRole ?? '',
    exerciseAlgoName: exercise?.exerciseType ?? '',
    ingestionInstanceId: instanceId,
    files: items.results.names.join(),
  });

  async function sendRun(run: Run): Promise<void> {
    const { items, instanceId, person, exercise, sessionInfoId, orchestrator, clipPath } = run;
    const hasVideo = clipPath !== undefined;
    try {
      if (!isSamePerson()) {
        // Returning from here still runs the finally block, so the clip is deleted in this case
        // too.
        log.warn(`The run isn't uploaded, as it may show another person, [id=${instanceId}]`);
        return;
      }
      // An invalid id only skips the results. The record and the clip below are still sent.
      if (isOrchSessionInfoIdValid(sessionInfoId)) {
        const parameters = await getAlgoOrchestrationStopParams(run);
        // The uploader gets the credentials first and then calls back with them, so that the
        // orchestrator can report its results. Without any credentials, the callback isn't called.
        await uploader.sendResults(items.results, instanceId, (accesses) =>
          orchestrator.reportResultsV2(sessionInfoId, parameters, accesses),
        );
      } else {
        log.warn(`The run has left no results to upload, [id=${instanceId}]`);
      }
      const context = await getContext();
      // hasVideo tells that a clip was recorded, not that it has arrived: the record is sent
      // before the clip.
      const record = exercise
        ? generateExerciseMetadata(context, exercise, hasVideo)
        : generatePositioningMetadata(context, person, hasVideo);
      await uploader.sendRecord(items.metadata, record, instanceId);
      if (hasVideo) await uploader.sendClip(items.clip, clipPath, instanceId);
    } finally {
      // removeRecordedFile doesn't reject, so it can't replace an error from the block above. It
      // has to wait until sendClip is done, which still needs the file.
      if (hasVideo) await removeRecordedFile(clipPath);
    }
  }

  return {
    resetPositioningActivityStartTime() {
      positioningStartTime = DateTime.now();
      return positioningStartTime;
    },

    createNewClipMetadataBuilder(exerciseId, exerciseType, cameraRole) {
      const startTime = DateTime.now();
      watchedExercises.push({ exerciseId, exerciseType, cameraRole, startTime });
      return startTime;
    },

    // The end values are read while the argument is built, before sendRun can wait for anything.
    runPositioningAlgoIngestion: (sessionInfoId, orchestrator, clipPath) =>
      sendRun({
        items: POSITIONING_ITEMS,
        instanceId: POSITIONING_ID,
        person: { startTime: positioningStartTime, ...getEnd() },
        sessionInfoId,
        orchestrator,
        clipPath,
      }),

    async runExerciseAlgoIngestion(
      sessionInfoId,
      orchestrator,
      exerciseId,
      clipPath,
      isPartialVideo = false,
    ) {
      // If an exercise was begun twice with the same id, this finds the older entry first.
      const index = watchedExercises.findIndex((one) => one.exerciseId === exerciseId);
      // The exercises before this one are removed, as nothing more will come for them.
      const begun = watchedExercises.splice(0, index + 1).at(-1);
      // With an index of 2, splice takes out three entries, and the last of them is the match. For
      // an unknown id the index is -1, so splice(0, 0) takes out nothing, the list stays as it
      // was, and `begun` is undefined.
      if (!begun) {
        log.error(`No metadata builder found, [exerciseId=${exerciseId}]`);
        metrics.client.recordFailure('IngestionNoClipMetadataBuilder');
        // sendRun isn't reached from here, so its finally block can't delete the clip.
        if (clipPath !== undefined) await removeRecordedFile(clipPath);
        return;
      }
      // Nothing has been awaited on the way here, so the end values belong to the moment of the
      // call.
      const exercise = { ...begun, ...getEnd(), isPartialVideo };
      // Each run of an exercise gets a new id, unlike positioning, which uses the same one every
      // time.
      await sendRun({
        items: EXERCISE_ITEMS,
        instanceId: uuid(),
        person: exercise,
        exercise,
        sessionInfoId,
        orchestrator,
        clipPath,
      });
    },

    runExerciseAdaptionIngestion(record) {
      const { sessionId, catalogId } = sessionMetadata;
      // The record is spread last, so a field of the same name in it would win over the two ids.
      const whole = { app_session_id: sessionId, workout_catalog_id: catalogId, ...record };
      return uploader.sendRecord(ADAPTION_ITEM, whole, uuid());
    },

    async runVideoSequencerIngestion() {
      const record = generateVideoSequencingMetadata(sessionMetadata, videoSequencer);
      // Sent without an instance id, so the request for its credentials has no exerciseId.
      await uploader.sendRecord(SEQUENCING_ITEM, record);
    },

    async runInteractivePWSIngestion(movements) {
      const record = generatePWSMetadata(await getContext(), movements);
      await uploader.sendRecord(PWS_ITEM, record, uuid());
    },
  };
}
