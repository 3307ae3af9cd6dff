import type { BaseServices } from '#camera-workouts/base';
import {
  currentRepCount,
  getAiwState,
  type CatalogVideo,
  type FormErrors,
  type RCatalogExercise,
  type SequencedVideo,
} from '#camera-workouts/slice';
import {
  perfNow,
  PREFIX_UNUSED_FORM_ERROR,
  type ExerciseTypeId,
  type VideoType,
  type WorkoutActivityState,
} from '#camera-workouts/vocabulary';

import type { AdaptionDecision } from '../adaption/ExerciseAdaptionRecord';
import { countOfType } from '../cues/clipHistory';
import { checkFormConfirmationConstraintsRepBased } from '../cues/formConstraints';
import { severitiesOf } from '../cues/formErrorAverages';
import { createCueDebugRecorder } from './createCueDebugRecorder';
import { createCues, isWaitingCue } from './createCues';
import { createPlaylist, type PastSequencedVideo } from './createPlaylist';
import { createSituation, getExerciseStage } from './createSituation';
import { shouldEmptyRepsVideoEndNow } from './emptyReps';
import { findSetupCombination } from './findSetupCombination';
import type { WorkoutActivity } from './WorkoutActivityMonitor';

export interface TriggerEvent {
  eventType: 'exercise_intro_start' | 'rep_count' | 'form_errors';
  eventAtMs: number;
  eventInfo: string;
}

/** Chooses the trainer's clips during an exercise. The playlist is in the store. */
export interface VideoSequencer {
  onExerciseIntroStart(exercise: RCatalogExercise, collection: readonly CatalogVideo[]): void;
  onVideoStarted(): void;
  onVideoDone(): void;
  onWorkoutActivityStateChange(activity: WorkoutActivity, count: number): void;
  onRepCountChanged(count: number): void;
  onFormErrorsUpdated(errors: FormErrors): void;
  onExerciseOutro(): void;
  /** Whether to cut the clip. This is called while it's playing. */
  shouldEndVideoNow(): boolean;
  /** The position of the current clip in seconds. */
  currentVideoTime: number;
  /** Called when all clips of an exercise's stage have ended. */
  onExperienceStageVideosEnd?: () => void;

  reportAdaptiveDecision(decision: AdaptionDecision, exerciseTypeId: ExerciseTypeId): void;
  readonly pastTriggerEvents: readonly TriggerEvent[];
  readonly pastSequencedVideos: readonly PastSequencedVideo[];
  dispose(): void;
}

const WAITING_STATES: readonly WorkoutActivityState[] = ['WAITING', 'INACTIVE'];

type Services = Pick<BaseServices, 'logger' | 'metrics' | 'statumState' | 'timeouts'>;

/**
 * Creates the sequencer. People in the study's control group see the exercises without the
 * trainer's cues.
 */
export function createVideoSequencer(
  services: Services,
  isInEfficacyStudyControlGroup = false,
): VideoSequencer {
  const { metrics, timeouts } = services;
  const log = services.logger.withTag('VideoSequencer');
  const debug = createCueDebugRecorder(log);
  const playlist = createPlaylist(log, metrics);
  const situation = createSituation(log, services, debug);
  const { present } = situation;
  const cues = createCues(situation, {
    playlist,
    debug,
    log,
    metrics,
    isInEfficacyStudyControlGroup,
  });
  const pastTriggerEvents: TriggerEvent[] = [];
  let insertedOutroTimestampMs: number | undefined;

  const addTrigger = (eventType: TriggerEvent['eventType'], eventInfo: string) =>
    pastTriggerEvents.push({ eventType, eventAtMs: perfNow(), eventInfo });
  const getCount = ({ repetitionsRequired }: RCatalogExercise) =>
    `${currentRepCount(getAiwState().eventsState)}/${repetitionsRequired}`;
  const insertCue = (type: VideoType, options: Parameters<typeof cues.insertCue>[2]) =>
    cues.insertCue(type, sequencer.currentVideoTime, options);
  const insertFillerIfNeeded = () => cues.insertFillerIfNeeded(sequencer.currentVideoTime);
  const insertPaceCue = (type: VideoType, label: string) =>
    insertCue(type, { triggerInfo: `${label} ${present.latestRepTimestampMs}` });

  /** Adds a clip for a person who has stopped. Two of these never follow each other directly. */
  function insertWaitingCueIfFitting(): boolean {
    const isWaitedFor = WAITING_STATES.includes(present.workoutActivity.state);
    const isAsked = playlist
      .getEntries()
      .some(({ catalogVideo }) => isWaitingCue(catalogVideo.videoType));
    if (!isWaitedFor || isAsked) return false;
    const triggerInfo = `waiting - ${present.workoutActivity.state}`;
    const recent = situation.getRecentVideos();
    return (['waiting_1', 'waiting_2', 'waiting_3'] as const)
      .toSorted((one, other) => countOfType(one, recent) - countOfType(other, recent))
      .some((type) => insertCue(type, { triggerInfo }));
  }

  /** Ends a stage without clips, as no player would report its end. */
  function endStageIfEmpty() {
    if (playlist.getEntries().length > 0) return;
    timeouts.setTimeout(
      'stage without clips',
      () => {
        if (playlist.getEntries().length === 0) sequencer.onExperienceStageVideosEnd?.();
      },
      0,
    );
  }

  function isStageOver({ catalogVideo }: SequencedVideo, next: SequencedVideo | undefined) {
    const { videoType } = catalogVideo;
    if (videoType === 'set_up_reps' || videoType === 'exercise_outro') return true;
    const stage = getExerciseStage();
    const isExercising = stage === 'INTRO' && next?.catalogVideo.videoType === 'empty_reps';
    if (isExercising) log.warn('Empty reps video is next during intro - ending intro');
    return isExercising || (stage === 'OUTRO' && !next);
  }

  const sequencer: VideoSequencer = {
    currentVideoTime: 0,
    pastTriggerEvents,
    pastSequencedVideos: playlist.pastSequencedVideos,

    onExerciseIntroStart(exercise, collection) {
      playlist.clear();
      sequencer.currentVideoTime = 0;
      insertedOutroTimestampMs = undefined;
      situation.begin(exercise, collection);
      addTrigger('exercise_intro_start', exercise.exerciseTypeId);
      log.debug('Exercise intro starts, inserting intro and set-up videos');

      const { videosAlreadyPlayed } = getAiwState().experienceState.interactiveState;
      for (const clip of findSetupCombination(present.clips, videosAlreadyPlayed, exercise)) {
        const kind = clip.videoType === 'set_up_reps' ? clip.videoType : 'set up';
        playlist.insert(clip, { triggerInfo: `structure - ${kind}` }, 0);
      }
      if (getAiwState().debugState.isFormReminderEnabled) {
        insertCue('form_reminder', { triggerInfo: 'form - reminder', isAppended: true });
      }
      insertFillerIfNeeded();
      endStageIfEmpty();
    },

    onVideoStarted() {
      const [current] = playlist.getEntries();
      if (!current || !getExerciseStage()) return;
      const { descriptiveName, videoType } = current.catalogVideo;
      log.debug(`Started ${descriptiveName}`);
      playlist.noteStarted();
      metrics.videoSeq.playedVideoType(videoType);
      if (getExerciseStage() !== 'DO_EXERCISE') return;

      cues.removeUpcomingVideoIfNowInvalid();
      if (present.workoutActivity.state === 'WAITING') insertWaitingCueIfFitting();
      insertFillerIfNeeded();
    },

    onVideoDone() {
      // Outside of an exercise, the playlist may still have its old clips.
      if (!getExerciseStage()) playlist.clear();
      const [ended, next] = playlist.getEntries();
      if (!ended) {
        sequencer.onExperienceStageVideosEnd?.();
        return;
      }

      sequencer.currentVideoTime = 0;
      playlist.endCurrent();
      if (insertedOutroTimestampMs !== undefined) {
        metrics.videoSeq.lastExerciseRepToOutroLatency(perfNow() - insertedOutroTimestampMs);
        insertedOutroTimestampMs = undefined;
      }
      const nextName = next?.catalogVideo.descriptiveName ?? 'no next one';
      log.debug(`Ended ${ended.catalogVideo.descriptiveName}, then ${nextName}`);

      if (isStageOver(ended, next)) {
        log.debug('calling onExperienceStageVideosEnd');
        sequencer.onExperienceStageVideosEnd?.();
      }
      if (ended.catalogVideo.videoType === 'exercise_outro') return;
      const isAsked = present.workoutActivity.state === 'WAITING' && insertWaitingCueIfFitting();
      if (!isAsked) insertFillerIfNeeded();
    },

    onWorkoutActivityStateChange(activity, count) {
      present.workoutActivity = activity;
      if (count === 0 || getExerciseStage() !== 'DO_EXERCISE') return;
      log.verbose(`Looking for a cue for ${activity.state}`);
      cues.removeUpcomingVideoIfNowInvalid();
      if (activity.state === 'SLOW_PACE') insertPaceCue('pace_slow', 'slow-pace');
      if (activity.state === 'FAST_PACE') insertPaceCue('pace_fast', 'fast-pace');
      if (activity.state === 'REST') insertCue('rest', { triggerInfo: 'rest' });
      insertWaitingCueIfFitting();
      insertFillerIfNeeded();
    },

    onRepCountChanged(count) {
      const { exercise } = present;
      if (count === 0 || !exercise) return;
      addTrigger('rep_count', getCount(exercise));
      present.latestRepTimestampMs = perfNow();

      cues.removeUpcomingVideoIfNowInvalid();
      const entries = playlist.getEntries();
      const isEmptyNext =
        entries.length > 1 && entries.at(-1)?.catalogVideo.videoType === 'empty_reps';
      if (count === 1 && isEmptyNext) playlist.removeLast();
      if (count >= exercise.repetitionsRequired && getExerciseStage() === 'DO_EXERCISE') {
        sequencer.onExerciseOutro();
      }
      insertCue('rep_counting', { triggerInfo: `rep - ${getCount(exercise)}` });
      insertPaceCue('pace_good', 'good-pace');
      insertFillerIfNeeded();
    },

    onFormErrorsUpdated(errors) {
      const { exercise } = present;
      const reported = severitiesOf(errors);
      if (!exercise || reported.length === 0) return;
      const seen = reported.filter(([error]) => !error.includes(PREFIX_UNUSED_FORM_ERROR));
      const eventInfo = JSON.stringify(Object.fromEntries(seen));
      addTrigger('form_errors', eventInfo);

      situation.updateRecentFormErrors(exercise, errors);
      cues.removeUpcomingVideoIfNowInvalid();
      const triggerInfo = `form - ${eventInfo}`;
      insertCue('form_confirmation', {
        triggerInfo,
        check: (clip, props) => checkFormConfirmationConstraintsRepBased(clip, props, errors),
      });
      insertCue('form_feedback', { triggerInfo, payload: situation.getFormErrorAverages() });
      insertFillerIfNeeded();
    },

    onExerciseOutro() {
      const { exercise } = present;
      if (!exercise || cues.isOutroInPlaylist()) return;
      debug.write();
      insertedOutroTimestampMs = perfNow();
      cues.insertOutro(exercise, sequencer.currentVideoTime, `rep - ${getCount(exercise)}`);
      endStageIfEmpty();
    },

    shouldEndVideoNow() {
      const [current, next] = playlist.getEntries();
      const { videoType } = current?.catalogVideo ?? {};
      if (!current) return false;
      if (videoType === 'empty_reps' && next && getAiwState().eventsState.backgroundVideoLoaded) {
        return shouldEmptyRepsVideoEndNow(current, sequencer.currentVideoTime);
      }
      return isWaitingCue(videoType) && !WAITING_STATES.includes(present.workoutActivity.state);
    },

    reportAdaptiveDecision: (decision, exerciseTypeId) =>
      log.info(`Adaption of ${exerciseTypeId}: ${decision}`),

    dispose() {
      log.info('Disposing VideoSequencer');
      sequencer.onExperienceStageVideosEnd = undefined;
      situation.dispose();
    },
  };
  return sequencer;
}
