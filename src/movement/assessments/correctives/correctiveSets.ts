import { dispatch, getActionCreators } from '#core/store';
import { braskMetrics, ExerciseGroupType } from '#movement/for-workouts';
import { createSerialQueue, THIRTY_MINUTES_MS } from '#platform/utilities';

import { isDebugFlagOverride } from '../../base/debugFlags';
import { askForPerson, loadIntoStore } from '../../base/forPerson';
import { log } from '../../base/log';
import type {
  CorrectiveMedia,
  FullCorrectiveSet,
  RecommendedSet,
  SessionDataResult,
} from '../../base/records';
import {
  fetchVideosByAssetIds,
  getAllCorrectivesForDebugging,
  getCorrectiveExercises,
} from '../../services/catalog';
import { getNextRecommendedSetId } from '../history';
import { checkSkipCorrectivesForSession } from './skippedInstructions';

const { decorateAsync } = braskMetrics;

// Loads run in turn, so that the one that was asked for last stays.
const inTurn = createSerialQueue();

const completeSet = decorateAsync('getFullCorrectiveExercises')(
  async (set: RecommendedSet, withInstructions: boolean): Promise<FullCorrectiveSet> => ({
    ...set,
    exercises: await getCorrectiveExercises(set.exerciseIds, withInstructions),
  }),
);

/** Gives every corrective that exists, as if it were recommended. */
async function getDebugSets(withInstructions: boolean): Promise<FullCorrectiveSet[]> {
  const groups = await getAllCorrectivesForDebugging(withInstructions);
  return groups.toReversed().map((exercises, place) => ({
    id: `ALL_CORRECTIVES_${place}`,
    title: `EVERYTHING_${place === 0 ? 'A' : 'B'}`,
    type: ExerciseGroupType.CORRECTIVE,
    exerciseIds: exercises.map(({ catalogId }) => catalogId ?? 'NO_ID__ALL_CORRECTIVES'),
    exercises,
  }));
}

const putFirst = (sets: readonly FullCorrectiveSet[], firstId: string): FullCorrectiveSet[] => [
  ...sets.filter(({ id }) => id === firstId),
  ...sets.filter(({ id }) => id !== firstId).sort((a, b) => a.title.localeCompare(b.title)),
];

export const storeNextRecommendedSetId = decorateAsync('storeNextRecommendedSetId')(
  async (): Promise<string> => {
    const id = await askForPerson(getNextRecommendedSetId);
    log.info(`This week's corrective set is ${id}`);
    dispatch(getActionCreators().setNextCorrectiveSetId(id));
    return id;
  },
);

/**
 * Loads the corrective exercises, with this week's set first. Without its id, the service is asked.
 */
export const loadCorrectiveExercises = decorateAsync('loadCorrectiveExercises')((
  sets: readonly RecommendedSet[],
  { withInstructions, weeklySetId }: { withInstructions: boolean; weeklySetId?: string },
): Promise<readonly FullCorrectiveSet[]> => {
  async function load() {
    const [known, firstId] = await Promise.all([
      isDebugFlagOverride('GET_ALL_CORRECTIVES')
        ? getDebugSets(withInstructions)
        : Promise.all(sets.map((set) => completeSet(set, withInstructions))),
      weeklySetId || storeNextRecommendedSetId(),
    ]);
    return putFirst(known, firstId);
  }
  const actions = getActionCreators();
  dispatch(actions.setCorrectiveExercisesLoading());
  return loadIntoStore('error retrieving corrective exercises', () => inTurn(load), {
    keep: (ordered) => dispatch(actions.setCorrectiveExercises(ordered)),
    fail: (error) => dispatch(actions.setCorrectiveExercisesError(error)),
  });
});

/**
 * Finds the films of a set. Each exercise has its introductions, if they were loaded, and then its
 * own film.
 */
async function findMedia({ id, exercises }: FullCorrectiveSet): Promise<CorrectiveMedia[]> {
  const assets = await fetchVideosByAssetIds(
    exercises.flatMap(({ captureVideo, instructionVideos }) =>
      [...instructionVideos, captureVideo].flatMap((video) => video.id ?? []),
    ),
  );
  return exercises.flatMap(({ title, captureVideo, instructionVideos }) => {
    if (!assets.has(captureVideo.id ?? '')) {
      log.warn(`The film ${captureVideo.id} of "${title}" is unknown`);
      return [];
    }
    return [...instructionVideos, captureVideo].flatMap((video) => {
      const asset = assets.get(video.id ?? '');
      if (!asset) return [];
      return {
        assetId: asset.id,
        mediaId: asset.metadata?.mediaId ?? 'missing_media_id',
        correctiveId: id,
        title,
        videoUri: asset.location,
        thumbnailUrl: asset.metadata?.imageLink,
        exerciseDuration: video.videoDurationSeconds,
      };
    });
  });
}

export const loadCorrectiveExerciseMedia = decorateAsync('loadCorrectiveExerciseMedia')(async (
  sets: readonly FullCorrectiveSet[],
): Promise<void> => {
  const actions = getActionCreators();
  dispatch(actions.setCorrectiveExercisesMediaLoading());
  await loadIntoStore(
    'error retrieving corrective exercises media',
    () => inTurn(() => Promise.all(sets.map(findMedia))),
    {
      keep(media) {
        const expiry = Date.now() + THIRTY_MINUTES_MS;
        dispatch(actions.setCorrectiveExercisesMedia(media.flat(), expiry));
      },
      fail: (error) => dispatch(actions.setCorrectiveExercisesMediaError(error)),
    },
  );
});

/**
 * Loads the sets of a result and their films, with or without introductions, as the person prefers.
 */
export async function loadSetsOf(result: SessionDataResult, weeklySetId?: string): Promise<void> {
  const { recommendedSets } = result.sessionSummary;
  const isSkipped = await checkSkipCorrectivesForSession(recommendedSets);
  const sets = await loadCorrectiveExercises(recommendedSets, {
    withInstructions: !isSkipped,
    weeklySetId,
  });
  await loadCorrectiveExerciseMedia(sets);
}
