// A session as every document reads it: in a summary's workouts, by its id, and after a change.

import * as v from 'valibot';

import { CreationType, GraphPeriod, orNull, SessionSubtype, Unit } from '#platform/health-data';

import {
  genericGatedFeatureFields,
  genericOmittedFeatureFields,
  workoutsAIMovementsV2Fields,
} from './movementFragments';
import { MovementsFeatureAnswer } from './movements';
import { ActivitySessionOrigin } from './vocabulary';

const QUANTITIES = [
  'sessionScore',
  'lightActivityScore',
  'moderateActivityScore',
  'intenseActivityScore',
  'totalDuration',
  'activeTime',
  'lightActivityDuration',
  'moderateActivityDuration',
  'intenseActivityDuration',
  'steps',
  'calories',
  'distance',
  'pace',
  'speed',
  'maxHeartRate',
  'averageHeartRate',
] as const;

/** Defines "StoredSessionFields" with every fragment that it uses: once in a document is all. */
export const storedSessionFields = `
  fragment StoredSessionFields on Session {
    id
    version
    startTime
    endTime
    sessionSubtype
    creationType
    sessionSummary {
      ... on ActivitySessionSummary {
        activitySessionOrigin
        labsHealthContentId
        scoreType
        ${QUANTITIES.map((name) => `${name} { amount unit }`).join('\n')}
        activityPause { pauseStartTime pauseEndTime }
        heartRateGraph {
          period
          dataPoints { timeString value }
          maxDataPoint { timeString value }
        }
        workoutsAIMovementsV2 {
          ...WorkoutsAIMovementsV2Fields
          ...GenericGatedFeatureFields
          ...GenericOmittedFeatureFields
        }
      }
    }
  }

  ${workoutsAIMovementsV2Fields}
  ${genericGatedFeatureFields}
  ${genericOmittedFeatureFields}
`;

const Quantity = v.object({ amount: v.number(), unit: orNull(v.enum(Unit)) });
const Pause = v.object({ pauseStartTime: v.string(), pauseEndTime: orNull(v.string()) });
const HeartRate = v.object({ timeString: v.string(), value: v.number() });

const Summary = v.object({
  __typename: v.literal('ActivitySessionSummary'),
  activitySessionOrigin: orNull(v.enum(ActivitySessionOrigin)),
  labsHealthContentId: orNull(v.string()),
  /** Which points the session earns: "None" earns none. */
  scoreType: orNull(v.string()),
  ...v.entriesFromList(QUANTITIES, orNull(Quantity)),
  activityPause: orNull(v.array(Pause)),
  heartRateGraph: orNull(
    v.object({
      period: v.enum(GraphPeriod),
      dataPoints: v.array(HeartRate),
      maxDataPoint: orNull(HeartRate),
    }),
  ),
  workoutsAIMovementsV2: orNull(MovementsFeatureAnswer),
});

/** The answer to "StoredSessionFields". */
export const StoredSessionSchema = v.object({
  id: v.string(),
  /** Another after each update. */
  version: v.string(),
  /** ISO 8601 texts. */
  startTime: v.string(),
  endTime: v.string(),
  sessionSubtype: v.fallback(v.enum(SessionSubtype), SessionSubtype.Other),
  creationType: orNull(v.enum(CreationType)),
  /** Null for a session that is no workout. */
  sessionSummary: orNull(Summary),
});

export type StoredSession = v.InferOutput<typeof StoredSessionSchema>;
export type ActivitySessionSummary = v.InferOutput<typeof Summary>;
