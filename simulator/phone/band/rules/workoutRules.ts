import type { Rules } from '../BandEvent';

/** The band keeps its own count of a workout, whether the phone is there or not. */
export const workoutRules = {
  workoutStarted: (_, { requestId, activityType }, { now }) => ({
    set: {
      workout: {
        requestId,
        sessionId: requestId,
        activityType,
        state: 'Active',
        sequence: 0,
        startedAt: now,
        changedAt: now,
        activeMs: 0,
        pauses: [],
      },
    },
  }),

  workoutChanged({ workout }, { to }, { now }) {
    if (!workout || workout.state === 'Idle' || workout.state === to) return {};

    const { changedAt, pauses } = workout;
    const wasPaused = workout.state === 'Paused';
    return {
      set: {
        workout: {
          ...workout,
          state: to,
          sequence: workout.sequence + 1,
          changedAt: now,
          activeMs: workout.activeMs + (wasPaused ? 0 : now - changedAt),
          pauses: wasPaused ? [...pauses, { from: changedAt, until: now }] : pauses,
        },
      },
    };
  },

  workoutAnswered({ workout }, { requestId, accepted }) {
    if (workout?.requestId !== requestId) return {};
    if (!accepted) return { next: [{ type: 'workoutChanged', to: 'Idle' }] };

    const sequence = Math.max(workout.sequence, accepted.sequence);
    return { set: { workout: { ...workout, sessionId: accepted.id, sequence } } };
  },
} satisfies Partial<Rules>;
