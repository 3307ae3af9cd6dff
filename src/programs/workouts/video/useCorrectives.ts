import { useEffect, useState } from 'react';

import {
  braskInjectedMethods,
  getIdsFromExerciseGroup,
  isUserInBraskCohortix,
  WARMUP_COOLDOWN_COHORTIX,
  type ExerciseGroup,
} from '#movement/shared';
import { createLogger, describeError } from '#platform/utilities';
import type { MediaPlaylist } from '#programs/base';

export const log = createLogger('WorkoutDetailPage');

async function findGroup(): Promise<ExerciseGroup | undefined> {
  if (!(await isUserInBraskCohortix(WARMUP_COOLDOWN_COHORTIX))) return undefined;
  await braskInjectedMethods.loadCorrectives();
  return braskInjectedMethods.getCorrectiveExerciseGroups()?.[0];
}

/** The exercises that a movement assessment has recommended, for before and after a workout. */
export function useCorrectives(): ExerciseGroup | undefined {
  const [group, setGroup] = useState<ExerciseGroup>();
  useEffect(() => {
    let isShown = true;
    findGroup().then(
      (found) => {
        const [films = []] = getIdsFromExerciseGroup(found ? [found] : []);
        if (isShown && films.length > 0) setGroup(found);
      },
      (error: unknown) => log.warn(`No exercises can be added: ${describeError(error)}`),
    );
    return () => {
      isShown = false;
    };
  }, []);
  return group;
}

export const toPlaylist = (group: ExerciseGroup, title: string): MediaPlaylist => ({
  title,
  assets: getIdsFromExerciseGroup([group])
    .flat()
    .map((id) => ({ id, type: 'Video' })),
});
