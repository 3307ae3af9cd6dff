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
      },
    },
  }),

  workoutChanged({ workout }, { to }, { now }) {
    if (!workout || workout.state === 'Idle' || workout.state === to) return {};

    const activeSince = workout.state === 'Active' ? now - workout.changedAt : 0;
    return {
      set: {
        workout: {
          ...workout,
          state: to,
          sequence: workout.sequence + 1,
          changedAt: now,
          activeMs: workout.activeMs + activeSince,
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
