import type { TaggedLogger } from '#camera-workouts/vocabulary';
import { describeError, filterMap } from '#platform/utilities';

import type { History } from '../insights/comparisons';
import { getWorkoutsAIMovementsHistory } from './requests';

/** Loads the earlier workouts with results. Empty if the service doesn't answer. */
export async function fetchInteractiveWorkoutsV2(
  log: Pick<TaggedLogger, 'info' | 'error'>,
): Promise<History> {
  try {
    const result = await getWorkoutsAIMovementsHistory();
    if (!result.workouts) {
      log.error('Failed to get history: the answer has none');
      return [];
    }
    const { edges } = result.workouts;
    log.info(`Fetched a total of ${edges.length} sessions in history`);
    const sessions = edges.toSorted(
      (one, other) => Date.parse(other.endTime) - Date.parse(one.endTime),
    );
    const history = filterMap(sessions, ({ sessionSummary }) => {
      const movements = sessionSummary?.workoutsAIMovementsV2?.workoutsAIMovementsV2;
      const labsHealthContentId = sessionSummary?.labsHealthContentId ?? null;
      return movements && { labsHealthContentId, movements };
    });
    log.info(`Fetched a total of ${history.length} sessions with WAI data in history`);
    return history;
  } catch (error) {
    log.error(`Failed to get history, [error=${describeError(error)}]`);
    return [];
  }
}
