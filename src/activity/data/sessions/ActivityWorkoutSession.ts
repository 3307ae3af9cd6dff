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
  /** In the phone's zone, as the end is. */
  startTime: DateTime | null;
  endTime: DateTime | null;
  /** From UTC in hours, where it was done. Null until the service has told it. */
  localTimeOffset: number | null;
  /** From its start to its end. */
  durationMilliseconds: number | null;
  sessionSubtype: SessionSubtype | null;
  creationType: CreationType | null;
  /** The program's workout that was followed. */
  labsHealthContentId: string | null;

  /** These five count milliseconds. */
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
  /** Whether the next three mean anything for this workout. */
  hasDistanceBiometrics: boolean;
  /** Metres. */
  distance: Figure;
  /** Minutes per kilometre. */
  pace: Figure;
  /** Metres per second. */
  speed: Figure;

  maxHeartRate: Figure;
  averageHeartRate: Figure;
  heartRateGraphData: HeartRateGraphData | null;

  workoutsAIMovementsV2: WorkoutsAIMovementsFeature | null;
  checkInWorkout: FeatureStatusValue<CheckInWorkout>;
}

/** What the silo has of a session, with what its page needs of the person. */
export interface ActivityWorkoutSchemaData {
  session: ActivityWorkoutSession;
  birthdate: DateTime | null;
  gender: 'Male' | 'Female' | null;
}
