import { getState } from '#core/store';
import { createMetrics, DECORATED_METRICS } from '#platform/metrics';
import { Log } from '#platform/utilities';

import { UserPersona, type DisplayContext } from './DisplayContext';

type DisplayContextComputeReason = 'Initialization' | 'StoreUpdate';

const DEFAULT_FITNESS_ENROLLED = false;

const metrics = createMetrics({
  serviceName: 'RivuzeDisplayContext',
  metrics: {
    computeDisplayContext: [...DECORATED_METRICS, 'Initialization', 'StoreUpdate'],
    computeIsFitnessEnrolled: DECORATED_METRICS,
    computeUserPersona: DECORATED_METRICS,
  },
});

const computeIsFitnessEnrolled = metrics.decorate('computeIsFitnessEnrolled')((): boolean => {
  // The slice doesn't exist until a plan was first looked at.
  const slice = getState().pfpDomain;
  if (!slice) return DEFAULT_FITNESS_ENROLLED;
  // Older plans are in `latestPlan`, and newer ones in `fitnessProgram`.
  return slice.latestPlan?.status === 'ACTIVE' || slice.fitnessProgram?.status.isActive === true;
});

const computeUserPersona = metrics.decorate('computeUserPersona')((isEnrolled: boolean) =>
  isEnrolled ? UserPersona.Fitness : UserPersona.Default,
);

const defaultDisplayContext: DisplayContext = {
  fitnessEnrolled: DEFAULT_FITNESS_ENROLLED,
  userPersona: UserPersona.Default,
};

/** Runs inside a dispatch: it has to stay a few field reads, and must never throw. */
export const computeDisplayContext = metrics.decorate('computeDisplayContext')((
  reason: DisplayContextComputeReason,
): DisplayContext => {
  try {
    metrics.recordCounter('computeDisplayContext', reason);
    const fitnessEnrolled = computeIsFitnessEnrolled();
    return { fitnessEnrolled, userPersona: computeUserPersona(fitnessEnrolled) };
  } catch (error) {
    Log.error('DisplayContext', `Unexpected error computing DisplayContext ${String(error)}`);
    return defaultDisplayContext;
  }
});
