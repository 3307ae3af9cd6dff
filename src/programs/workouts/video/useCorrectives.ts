import { useMemo } from 'react';

import { useStoreSelector } from '#core/store';
import {
  braskInjectedMethods,
  getIdsFromExerciseGroup,
  isUserInBraskCohortix,
  WARMUP_COOLDOWN_COHORTIX,
  type ExerciseGroup,
} from '#movement/for-workouts';
import { useAsyncLoader } from '#platform/loading';
import { createLogger } from '#platform/utilities';
import type { MediaPlaylist } from '#programs/base';

export const log = createLogger('WorkoutDetailPage');

const findGroup = () => braskInjectedMethods.getCorrectiveExerciseGroups()?.[0];

async function findOutWhetherOffered(): Promise<boolean> {
  if (!(await isUserInBraskCohortix(WARMUP_COOLDOWN_COHORTIX))) return false;
  await braskInjectedMethods.loadCorrectives();
  return true;
}

/**
 * Gives the exercises that a movement assessment has recommended, to add before or after a workout.
 */
export function useCorrectives(): ExerciseGroup | undefined {
  const { value: isOffered } = useAsyncLoader(findOutWhetherOffered, false);
  // Right after the application's start, the exercises are still loading.
  const groupId = useStoreSelector(() => findGroup()?.exerciseGroupId);

  return useMemo(() => {
    const group = isOffered && groupId ? findGroup() : undefined;
    return group && toPlaylist(group, '').assets.length > 0 ? group : undefined;
  }, [isOffered, groupId]);
}

export const toPlaylist = (group: ExerciseGroup, title: string): MediaPlaylist => ({
  title,
  assets: getIdsFromExerciseGroup([group])
    .flat()
    .map((id) => ({ id, type: 'Video' })),
});
