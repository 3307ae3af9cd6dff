import * as v from 'valibot';

import { ActivitySessionOrigin, CreateInput } from '#biometrics/requests';
import { orNull, SessionSubtype } from '#platform/health-data';
import { readableItemsOf, type FieldsOf } from '#platform/utilities';

import type { LiveWorkoutPause } from '../LiveWorkout';
import { LiveWorkoutTimeSchema } from './times';

const Text = v.pipe(v.string(), v.nonEmpty());

/** A text in the keys, a number in a record. */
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
 * What the keys of the ongoing workout and a waiting record have in common. Only the id and the
 * start have to be readable: all else can be done without, better than the workout.
 */
export const storedFields = {
  sessionID: Text,
  startTime: LiveWorkoutTimeSchema,
  /** Null for one of an older version. */
  localTimeOffset: orNull(Numeric),
  activityType: v.fallback(v.enum(SessionSubtype), SessionSubtype.Other),
  pauseTimes: v.fallback(Pauses, []),
  /** Null until the service has it. */
  chronelSessionID: orNull(Text),
  version: orNull(Text),
  contentId: orNull(Text),
  activitySessionOrigin: orNull(v.enum(ActivitySessionOrigin)),
  versionSequenceNumber: v.fallback(v.pipe(v.string(), v.digits()), '0'),
  sessionActiveDuration: orNull(Seconds),
  lastEventTimestamp: orNull(LiveWorkoutTimeSchema),
  /** Null for one of an older version: it's the present person's. */
  personId: orNull(Text),
  /** The band that measured it, or none. Null if that wasn't known: then it's as it's sent. */
  dataSource: orNull(v.pipe(v.string(), v.parseJson(), CreateInput.entries.dataSource)),
};
