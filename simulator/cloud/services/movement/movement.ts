import type { Service } from '../../serving/Service';
import { loseStorageKey } from '../objectStorage/objectStorage';
import { MOVEMENT_KEY } from './access';
import { addAssessments, addCorrectives } from './history';
import { orchestratorRoutes } from './orchestrator';
import { promises } from './promises';
import { putResult } from './results';
import { sessionDataRoutes } from './sessionData';
import { computingOfResults, resultsOf, sessionsOf } from './sessions';
import { storageRoutes } from './storage';
import { moveToNextSet, recommendationRoutes, weeklySetOf } from './weeklySet';

const HOST = 'movement.simulated.test';

export const simulatedMovement = {
  /** The sessions that were started, the oldest first. */
  sessionsOf,
  /** Assessments and corrective sessions as they are stored, the newest first. */
  resultsOf,
  addAssessments,
  addCorrectives,
  /** Overwrites fields of a result, even with faulty ones. The version counts on. */
  changeResult(personId: string, id: string, change: Record<string, unknown>) {
    const result = resultsOf(personId).find((one) => one.id === id);
    if (!result) throw new Error(`There is no session "${id}".`);
    const version = `v${Number(result.version.slice(1)) + 1}`;
    putResult(personId, { ...result, ...change, version });
  },
  computing: computingOfResults.get,
  /** Sets what becomes of the sessions that end from now on. */
  setComputing: computingOfResults.set,
  failNextExercise: computingOfResults.failNextExercise,
  /** Refuses uploads until the key is found again: `loseStorageKey(false)`. */
  loseStorageKey,
  weeklySetOf,
  moveToNextSet,
};

/** Movement sessions, from their first request to the exercises that are recommended after them. */
export const movement = {
  host: HOST,
  settings: { movementHost: HOST, movementKey: MOVEMENT_KEY },
  promises,
  routes: {
    ...orchestratorRoutes,
    ...storageRoutes,
    ...sessionDataRoutes,
    ...recommendationRoutes,
  },
} satisfies Service;
