import { enumOf } from '#platform/utilities';

/** The sessions that a query can ask for by type. */
export const SessionType = enumOf(['Sleep']);
export type SessionType = keyof typeof SessionType;

/** How a session was created. "WorkoutsAI" is a camera workout. */
export const CreationType = enumOf([
  'Automatic',
  'EditedAutomatic',
  'External',
  'LiveWorkout',
  'Manual',
  'WorkoutsAI',
]);
export type CreationType = keyof typeof CreationType;

/** The time between two points of a session's graph. */
export const GraphPeriod = enumOf(['Minute', 'ThirtySeconds']);
export type GraphPeriod = keyof typeof GraphPeriod;

/** The result of a camera workout compared with the last one of its kind. */
export const WorkoutsAIMovementsTrend = enumOf([
  'Deterioration',
  'Improvement',
  'NoChange',
  'NoPreviousData',
]);
export type WorkoutsAIMovementsTrend = keyof typeof WorkoutsAIMovementsTrend;
