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
  /** In UTC, as the end and the pauses are. */
  startTime: Instant,
  endTime: Instant,
  sessionSubtype: v.enum(SessionSubtype),
  /** The phone's offset from UTC in hours, such as 5.5. */
  localTimeOffset: v.number(),
  activityPause: v.optional(v.array(v.object({ pauseStartTime: Instant, pauseEndTime: Instant }))),
  workoutsAIMovementsV2: v.optional(MovementsFeatureInput),
};

export const CreateInput = v.object({
  /** A UUID that the phone makes: sent again, it stores no second session. */
  id: Identifier,
  ...changeable,
  dataSource: DataSource,
  creationType: v.optional(v.enum(CreationType)),
  activitySessionOrigin: v.nullish(v.enum(ActivitySessionOrigin)),
  /** The program's workout that was followed. */
  labsHealthContentId: v.nullish(v.string()),
});

/** `version` is the last that the service gave: it refuses any other. */
export const DeleteInput = v.object({ id: Identifier, version: Identifier });
export const UpdateInput = v.object({ ...DeleteInput.entries, ...changeable });

export type SessionDataSource = v.InferInput<typeof DataSource>;
export type CreateActivitySessionInput = v.InferInput<typeof CreateInput>;
export type UpdateActivitySessionInput = v.InferInput<typeof UpdateInput>;
export type DeleteActivitySessionInput = v.InferInput<typeof DeleteInput>;
