import * as v from 'valibot';

import { ActivitySessionOrigin, CreateInput } from '#biometrics/requests';
import { orNull, SessionSubtype } from '#platform/health-data';
import { readableItemsOf, type FieldsOf } from '#platform/utilities';

import type { LiveWorkoutPause } from '../LiveWorkout';
import { LiveWorkoutTimeSchema } from './times';

const Text = v.pipe(v.string(), v.nonEmpty());

/** The keys store numbers as text, while a record has real numbers. */
const Numeric = v.pipe(v.union([Text, v.number()]), v.transform(Number), v.number());
const Seconds = v.pipe(Numeric, v.minValue(0));

const Pauses = v.pipe(
  v.string(),
  v.parseJson(),
  readableItemsOf(
    'pauses of a live workout',
    v.object({
      pauseStartTime: LiveWorkoutTimeSchema,
      pauseEndTime: LiveWorkoutTimeSchema,
    } satisfies FieldsOf<LiveWorkoutPause>),
  ),
  v.readonly(),
);

/**
 * The fields that the ongoing workout's keys and a waiting record have in common. Only the id and
 * the start must be readable: it's better to lose another field than the whole workout.
 */
export const storedFields = {
  sessionID: Text,
  startTime: LiveWorkoutTimeSchema,
  /** The difference from UTC in hours. Null for a workout of an older version. */
  localTimeOffset: orNull(Numeric),
  activityType: v.fallback(v.enum(SessionSubtype), SessionSubtype.Other),
  pauseTimes: v.fallback(Pauses, []),
  /** The service's id. Null until the service has the workout. */
  chronelSessionID: orNull(Text),
  version: orNull(Text),
  contentId: orNull(Text),
  activitySessionOrigin: orNull(v.enum(ActivitySessionOrigin)),
  versionSequenceNumber: v.fallback(v.pipe(v.string(), v.digits()), '0'),
  sessionActiveDuration: orNull(Seconds),
  lastEventTimestamp: orNull(LiveWorkoutTimeSchema),
  /** The person's id. Null for a workout of an older version: it's the current person's. */
  personId: orNull(Text),
  /**
   * The band that measured the workout, or none. Null if it wasn't known: then the present band is
   * used when it's sent.
   */
  dataSource: orNull(v.pipe(v.string(), v.parseJson(), CreateInput.entries.dataSource)),
};
