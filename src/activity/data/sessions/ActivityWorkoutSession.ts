import type { DateTime } from 'luxon';

import type { FeatureStatusValue } from '#biometrics/data';
import type { ActivitySessionSummary, WorkoutsAIMovementsFeature } from '#biometrics/requests';
import type { CreationType, SessionSubtype } from '#platform/health-data';

import type { CheckInWorkout } from './checkInWorkout';
import type { HeartRateGraphData } from './extractActivityHeartRateGraph';

type Figure = FeatureStatusValue<number>;

/** One workout in full. */
export interface ActivityWorkoutSession {
  sessionId: string;
  version: string;
  /** The start in the phone's time zone, like the end. */
  startTime: DateTime | null;
  endTime: DateTime | null;
  /**
   * The offset from UTC in hours, where the workout was done. Null until the service has sent it.
   */
  localTimeOffset: number | null;
  /** The time from the start to the end, with pauses. */
  durationMilliseconds: number | null;
  sessionSubtype: SessionSubtype | null;
  creationType: CreationType | null;
  /** The id of the program's workout that was followed. */
  labsHealthContentId: string | null;

  /** These five figures are in milliseconds. */
  totalDuration: Figure;
  activeTime: Figure;
  intenseActivityDuration: Figure;
  moderateActivityDuration: Figure;
  lightActivityDuration: Figure;
  activityPause: ActivitySessionSummary['activityPause'];

  sessionScore: Figure;
  intenseActivityScore: Figure;
  moderateActivityScore: Figure;
  lightActivityScore: Figure;

  steps: Figure;
  calories: Figure;
  /** Whether the next three figures make sense for this workout. */
  hasDistanceBiometrics: boolean;
  /** The distance in meters. */
  distance: Figure;
  /** The pace in minutes per kilometer. */
  pace: Figure;
  /** The speed in meters per second. */
  speed: Figure;

  maxHeartRate: Figure;
  averageHeartRate: Figure;
  heartRateGraphData: HeartRateGraphData | null;

  workoutsAIMovementsV2: WorkoutsAIMovementsFeature | null;
  checkInWorkout: FeatureStatusValue<CheckInWorkout>;
}

/** What the silo has of a session, and what its page needs to know about the person. */
export interface ActivityWorkoutSchemaData {
  session: ActivityWorkoutSession;
  birthdate: DateTime | null;
  gender: 'Male' | 'Female' | null;
}
