import * as v from 'valibot';

import { workoutStorage } from '#activity/data';
import { orNull, SessionSubtype } from '#platform/health-data';
import { createSerialQueue } from '#platform/utilities';

import { LIVE_WORKOUT_WORKFLOW_KEY, ONGOING_KEYS } from './keys';
import { storedFields } from './storedFields';
import { LiveWorkoutTimeSchema } from './times';

const StoredOngoing = v.pipe(
  v.object({
    ...storedFields,
    stopTime: orNull(LiveWorkoutTimeSchema),
    pauseStartTime: orNull(LiveWorkoutTimeSchema),
    bandChangeTime: orNull(LiveWorkoutTimeSchema),
    requestID: orNull(v.string()),
    workflowId: orNull(v.string()),
    scoreType: orNull(v.pipe(v.string(), v.nonEmpty())),
  }),
  v.transform(({ stopTime, ...workout }) => ({ ...workout, endTime: stopTime })),
);

/** The ongoing workout in storage. Without a readable id and start, there is none. */
export type OngoingLiveWorkout = v.InferOutput<typeof StoredOngoing>;

/** Queues reads and writes, so that a read sees everything that was written before. */
export const inOngoingTurn = createSerialQueue();

export function getOngoingLiveWorkout(): Promise<OngoingLiveWorkout | null> {
  return inOngoingTurn(async () => {
    const keys = { ...ONGOING_KEYS, workflowId: LIVE_WORKOUT_WORKFLOW_KEY };
    const texts = await workoutStorage.multiGet(Object.values(keys));
    const named = Object.entries(keys).map(([name, key]) => [name, texts[key]]);

    const parsed = v.safeParse(StoredOngoing, Object.fromEntries(named));
    return parsed.success ? parsed.output : null;
  });
}

export async function getOngoingLiveWorkoutType(): Promise<SessionSubtype | null> {
  const text = await workoutStorage.getItem(ONGOING_KEYS.activityType);
  return text ? v.parse(storedFields.activityType, text) : null;
}

/** The points from the last update. */
export function getOngoingLiveWorkoutScore(): Promise<string | null> {
  return workoutStorage.getItem(ONGOING_KEYS.score);
}
