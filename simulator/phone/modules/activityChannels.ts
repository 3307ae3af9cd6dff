// The native side of activity's message channels. Posting the same message twice calls listeners
// twice.

import { messageBus } from './messageBus';

/** Posts a message. Some have only a name, and no payload. */
function post(typeTag: string, payload?: object): void {
  messageBus.post({ typeTag, payload: payload ? JSON.stringify(payload) : '' });
}

function answers(typeTag: string): unknown[] {
  return messageBus
    .messages()
    .filter((message) => message.typeTag === typeTag)
    .map(({ payload }): unknown => JSON.parse(payload));
}

/** A run of half an hour that has just ended. `fields` are those of the service's input. */
function workout(fields: object) {
  const end = Date.now();
  return {
    id: 'announced-workout',
    startTime: new Date(end - 30 * 60_000).toISOString(),
    endTime: new Date(end).toISOString(),
    sessionSubtype: 'Running',
    localTimeOffset: 0,
    ...fields,
  };
}

export const activityChannels = {
  announceWorkout: (fields: object = {}) =>
    post('ActivityWorkoutSessionEvent', {
      type: 'Create',
      session: workout({
        dataSource: { type: 'Kolvar', identifier: 'Unknown' },
        creationType: 'LiveWorkout',
        ...fields,
      }),
    }),
  changeWorkout: (fields: object = {}) =>
    post('ActivityWorkoutSessionEvent', {
      type: 'Update',
      session: workout({ version: '1', ...fields }),
    }),

  askToRefreshSummaries: (startTimeMilliseconds = Date.now()) =>
    post('ActivitySummaryDataSiloRefreshRequest', { startTimeMilliseconds }),
  askToRefreshWorkout: (workoutSessionId: string) =>
    post('ActivityWorkoutDataSiloRefreshRequest', { workoutSessionId }),

  askForAge: () => post('LiveHeartRateAgeRequest'),
  /** The application's answers about the person's age, oldest first. */
  ageAnswers: () => answers('LiveHeartRateAgeResponse'),

  askForStoredBand: () => post('GetStoredAccessoryRequest'),
  storedBandAnswers: () => answers('GetStoredAccessoryResponse'),
};
