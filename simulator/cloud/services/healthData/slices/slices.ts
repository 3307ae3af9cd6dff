import type { Slice } from '../Slice';
import { activityGoal } from './activityGoal';
import { activitySessions } from './activitySessions';
import { activitySummary } from './activitySummary';
import { bandRecords } from './bandRecords';
import { bodyScans } from './bodyScans';
import { common } from './common';
import { dataDeletion } from './dataDeletion';
import { deviceAlgorithmInput } from './deviceAlgorithmInput';
import { privacySettings } from './privacySettings';
import { profile } from './profile';
import { records } from './records';
import { sessionQueries } from './sessionQueries';
import { sleepSessions } from './sleepSessions';
import { sleepSummary } from './sleepSummary';
import { toneSessions } from './toneSessions';
import { workoutMovements } from './workoutMovements';

/** The slices of the whole schema. One line each. */
export const slices: readonly Slice[] = [
  common, // first, as the others extend it
  activityGoal,
  activitySessions,
  activitySummary,
  bandRecords,
  bodyScans,
  dataDeletion,
  deviceAlgorithmInput,
  privacySettings,
  profile,
  records,
  sessionQueries,
  sleepSessions,
  sleepSummary,
  toneSessions,
  workoutMovements,
];
