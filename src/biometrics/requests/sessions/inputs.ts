import * as v from 'valibot';

import { CreationType, DataSourceType, SessionSubtype } from '#platform/health-data';

import { MovementsFeatureInput } from './movements';
import { ActivitySessionOrigin } from './vocabulary';

const Instant = v.pipe(v.string(), v.isoTimestamp());
const Identifier = v.pipe(v.string(), v.nonEmpty());

const DataSource = v.object({
  type: v.enum(DataSourceType),
  /** A band's serial number; empty for the application itself. */
  identifier: v.string(),
  softwareMetadata: v.optional(
    v.object({ version: v.string(), platform: v.string(), platformVersion: v.string() }),
  ),
});

const changeable = {
  /** The start of the session. It's in UTC, like its end and its pauses. */
  startTime: Instant,
  endTime: Instant,
  sessionSubtype: v.enum(SessionSubtype),
  /** The phone's offset from UTC in hours, such as 5.5. */
  localTimeOffset: v.number(),
  activityPause: v.optional(v.array(v.object({ pauseStartTime: Instant, pauseEndTime: Instant }))),
  workoutsAIMovementsV2: v.optional(MovementsFeatureInput),
};

export const CreateInput = v.object({
  /** A UUID that the phone makes, so that sending the session again doesn't store a second one. */
  id: Identifier,
  ...changeable,
  dataSource: DataSource,
  creationType: v.optional(v.enum(CreationType)),
  activitySessionOrigin: v.nullish(v.enum(ActivitySessionOrigin)),
  /** The workout of a program that the person has followed. */
  labsHealthContentId: v.nullish(v.string()),
});

/** `version` is the last one that the service gave. It refuses any other. */
export const DeleteInput = v.object({ id: Identifier, version: Identifier });
export const UpdateInput = v.object({ ...DeleteInput.entries, ...changeable });

export type SessionDataSource = v.InferInput<typeof DataSource>;
export type CreateActivitySessionInput = v.InferInput<typeof CreateInput>;
export type UpdateActivitySessionInput = v.InferInput<typeof UpdateInput>;
export type DeleteActivitySessionInput = v.InferInput<typeof DeleteInput>;
