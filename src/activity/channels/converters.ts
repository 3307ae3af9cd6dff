// The messages between activity and the native side.

import * as v from 'valibot';

import { createJsonConverter, type MessageConverter } from '#connectivity/devices';

/** Converts requests that consist of their name alone. Any content is ignored. */
const createBareConverter = (typeTag: string): MessageConverter<void> => ({
  typeTag,
  serialize: () => '',
  deserialize() {},
});

/** The session has the fields of the service's create or update input. Its handler checks them. */
export const WorkoutSessionEvent = v.object({
  type: v.string(),
  session: v.looseObject({ id: v.string() }),
});
export type ActivityWorkoutSessionEvent = v.InferOutput<typeof WorkoutSessionEvent>;

export const ActivityWorkoutSessionEventConverter = createJsonConverter(
  'ActivityWorkoutSessionEvent',
  WorkoutSessionEvent,
);

export const ActivitySummaryDataSiloRefreshRequestConverter = createJsonConverter(
  'ActivitySummaryDataSiloRefreshRequest',
  v.object({ startTimeMilliseconds: v.number() }),
);

export const ActivityWorkoutDataSiloRefreshRequestConverter = createJsonConverter(
  'ActivityWorkoutDataSiloRefreshRequest',
  v.object({ workoutSessionId: v.string() }),
);

export const LiveHeartRateAgeRequestConverter = createBareConverter('LiveHeartRateAgeRequest');

export const LiveHeartRateAgeResponseConverter = createJsonConverter(
  'LiveHeartRateAgeResponse',
  v.object({ age: v.optional(v.number()) }),
);

export const GetStoredAccessoryRequestConverter = createBareConverter('GetStoredAccessoryRequest');

export const GetStoredAccessoryResponseConverter = createJsonConverter(
  'GetStoredAccessoryResponse',
  v.object({
    name: v.literal('GetStoredAccessoryResponse'),
    accessory: v.optional(
      v.object({ identifier: v.string(), transport: v.string(), name: v.optional(v.string()) }),
    ),
  }),
);
