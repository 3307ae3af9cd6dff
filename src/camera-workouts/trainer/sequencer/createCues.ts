import type { BaseServices } from '#camera-workouts/base';
import {
  getAiwState,
  type CatalogVideo,
  type RCatalogExercise,
  type SequencedVideo,
} from '#camera-workouts/slice';
import { listPickRandom, type TaggedLogger, type VideoType } from '#camera-workouts/vocabulary';

import { filterByVideoAngleRules, videoIsTheSameVariationAs } from '../cues/clipHistory';
import { isUpcomingVideoStillValid } from '../cues/isUpcomingVideoStillValid';
import { FILLER_CUE_VIDEO_TYPES } from '../cues/sequencingConfig';
import type { createCueDebugRecorder } from './createCueDebugRecorder';
import type { Playlist } from './createPlaylist';
import { getExerciseStage, type Situation } from './createSituation';

type Clips = readonly CatalogVideo[];
type Type = CatalogVideo['videoType'];

interface CueOptions {
  triggerInfo: string;
  /** Checks whether a clip fits. */
  check?: typeof isUpcomingVideoStillValid;
  payload?: SequencedVideo['payload'];
  /** Whether to add the cue at the end of the queue. */
  isAppended?: boolean;
}

/**
 * The types of cues, with the least important first. A cue may replace less important ones. All
 * other types are fillers.
 */
const IMPORTANCE: readonly Type[] = [
  'pace_good',
  'rest',
  'waiting_1',
  'waiting_2',
  'waiting_3',
  'pace_slow',
  'pace_fast',
  'rep_counting',
  'form_reminder',
  'form_confirmation',
  'form_feedback',
  'set_up_first_round',
  'set_up_second_round',
  'set_up_later_rounds',
  'set_up_switch_sides',
  'set_up_reps',
  'exercise_outro',
];

export const isWaitingCue = (type: Type | undefined): boolean =>
  type?.startsWith('waiting_') ?? false;
const isFiller = (type: Type) => FILLER_CUE_VIDEO_TYPES.some((filler) => filler === type);

/** Removes the last clip, as players can't show the same one twice in a row. */
const withoutLast = (clips: Clips, before: readonly SequencedVideo[]) =>
  clips.filter(({ videoMediaId }) => videoMediaId !== before.at(-1)?.catalogVideo.videoMediaId);

function leastPlayedVariationsOf(clips: Clips, played: readonly SequencedVideo[]): Clips {
  const countPlayed = (clip: CatalogVideo) =>
    played.filter(({ catalogVideo }) => videoIsTheSameVariationAs(catalogVideo, clip)).length;
  const fewest = Math.min(...clips.map(countPlayed));
  return clips.filter((clip) => countPlayed(clip) === fewest);
}

interface Collaborators extends Pick<BaseServices, 'metrics'> {
  playlist: Playlist;
  debug: ReturnType<typeof createCueDebugRecorder>;
  log: TaggedLogger;
  /** Whether the person is in the study's control group, which gets no cues. */
  isInEfficacyStudyControlGroup: boolean;
}

/** Finds clips for the current exercise, and adds them to the queue. */
export function createCues(
  { present, getConstraintProps, getRecentVideos }: Situation,
  { playlist, debug, log, metrics, isInEfficacyStudyControlGroup }: Collaborators,
) {
  const { assets: assetsMetrics } = metrics;
  const ofExercise = (clips: Clips, { exerciseTypeId: type }: RCatalogExercise) =>
    clips.filter(({ exerciseTypeId: own }) => own === type || own === 'any_exercise');

  /** Finds clips that fit. If there are none, it records whether the full collection has one. */
  function findVideosInCollection(type: VideoType, filter: (clips: Clips) => Clips): Clips {
    const found = filter(present.clips);
    if (found.length > 0) assetsMetrics.videoFoundInCollection(type);
    else if (filter(getAiwState().assets.workoutVideoCollection).length > 0) {
      assetsMetrics.videoNotFoundAlthoughExits(type);
    }
    return found;
  }

  const isOutroInPlaylist = () =>
    playlist.getEntries().some(({ catalogVideo }) => catalogVideo.videoType === 'exercise_outro');

  /**
   * Whether the next clip is at least as important. One of the same type isn't replaced, as it may
   * be loaded already.
   */
  function isNextVideoMoreImportantThan(type: Type): boolean {
    const next = playlist.getEntries()[1]?.catalogVideo.videoType;
    return next !== undefined && IMPORTANCE.indexOf(next) >= IMPORTANCE.indexOf(type);
  }

  /** Adds a cue. Returns whether one was found. */
  function insertCue(type: VideoType, position: number, options: CueOptions): boolean {
    const { triggerInfo, check = isUpcomingVideoStillValid, payload, isAppended = false } = options;
    const { exercise } = present;
    if (!exercise || isInEfficacyStudyControlGroup || isOutroInPlaylist()) return false;
    if (!isAppended && isNextVideoMoreImportantThan(type)) {
      debug.onCategoryFiltered(type, 'next_video_more_important');
      return false;
    }

    const before = getRecentVideos(isAppended);
    const props = getConstraintProps(exercise, before);
    const fitting = findVideosInCollection(type, (clips) =>
      withoutLast(ofExercise(clips, exercise), before).filter(
        (clip) => clip.videoType === type && check(clip, props),
      ),
    );
    const fromElsewhere = filterByVideoAngleRules(fitting, before);
    const candidates = fromElsewhere.length > 0 ? fromElsewhere : fitting;
    const clip = listPickRandom(leastPlayedVariationsOf(candidates, props.allPlayedVideos));
    if (!clip) return false;
    playlist.insert(clip, { triggerInfo, payload, isImmediate: !isAppended }, position);
    return true;
  }

  function findFillers(exercise: RCatalogExercise, clips: Clips): Clips {
    const props = getConstraintProps(exercise, getRecentVideos(true));
    return ofExercise(clips, exercise).filter(
      (clip) =>
        clip.videoType === 'empty_reps' ||
        (!isInEfficacyStudyControlGroup &&
          isFiller(clip.videoType) &&
          isUpcomingVideoStillValid(clip, props)),
    );
  }

  /**
   * Chooses fillers of a random type. Each type is equally likely, no matter how many clips it has.
   */
  function filterFillerVideos(exercise: RCatalogExercise): Clips {
    const fillers = findFillers(exercise, present.clips);
    const type = listPickRandom([...new Set(fillers.map(({ videoType }) => videoType))]);
    if (!type) return [];

    const ofType = fillers.filter(({ videoType }) => videoType === type);
    const before = getRecentVideos(true);
    const others = withoutLast(ofType, before);
    const fitting = filterByVideoAngleRules(others, before);
    if (fitting.length > 0) return fitting;
    log.error(`Couldnt find any filler videos for ${exercise.exerciseTypeId}`);
    // While a clip is playing, it can continue. Otherwise a bad cut is better than no trainer.
    if (playlist.getEntries().length > 0) return [];
    return others.length > 0 ? others : ofType;
  }

  function countFoundFillers(exercise: RCatalogExercise, { videoType }: CatalogVideo) {
    if (videoType !== 'empty_reps') {
      assetsMetrics.videoFoundInCollection('filler_cue');
      return;
    }
    const all = findFillers(exercise, getAiwState().assets.workoutVideoCollection);
    const areLeftOut = all.some((clip) => clip.videoType !== 'empty_reps');
    if (areLeftOut) assetsMetrics.videoNotFoundAlthoughExits('filler_cue');
  }

  return {
    insertCue,
    isOutroInPlaylist,

    /**
     * Adds a filler if no clip is queued, so that one is always ready until the exercise is over.
     */
    insertFillerIfNeeded(position: number) {
      const { exercise } = present;
      const stage = getExerciseStage();
      const isNeeded =
        (stage === 'INTRO' || stage === 'DO_EXERCISE') &&
        playlist.getEntries().length < 2 &&
        !isOutroInPlaylist();
      if (!exercise || !isNeeded) return;

      const clip = listPickRandom(filterFillerVideos(exercise));
      if (!clip) return;
      countFoundFillers(exercise, clip);
      const isEmpty = clip.videoType === 'empty_reps';
      playlist.insert(
        clip,
        {
          triggerInfo: isEmpty ? 'filler - empty' : 'filler - random',
          silentRepEndTime: isEmpty ? listPickRandom(clip.emptyRepsTimestamps ?? []) : undefined,
        },
        position,
      );
    },

    insertOutro({ exerciseTypeId }: RCatalogExercise, position: number, triggerInfo: string) {
      const outros = present.clips.filter(
        (clip) => clip.videoType === 'exercise_outro' && clip.exerciseTypeId === exerciseTypeId,
      );
      const fitting = filterByVideoAngleRules(outros, getRecentVideos());
      if (outros.length > 0 && fitting.length === 0) {
        log.warn('Had to insert an outro video from the same angle...!');
      }
      const clip = listPickRandom(fitting.length > 0 ? fitting : outros);
      if (clip) playlist.insert(clip, { triggerInfo, isImmediate: true }, position);
      else log.error('Cannot insert an outro video, none found!');
    },

    removeUpcomingVideoIfNowInvalid() {
      const { exercise } = present;
      const entries = playlist.getEntries();
      const last = entries.at(-1)?.catalogVideo;
      if (!exercise || !last || entries.length < 2) return;
      const props = getConstraintProps(exercise, getRecentVideos(), true);
      if (isUpcomingVideoStillValid(last, props)) return;
      log.verbose(
        `Removing sequenced video because constraints are no longer right: ${last.descriptiveName}`,
      );
      playlist.removeLast();
    },
  };
}
