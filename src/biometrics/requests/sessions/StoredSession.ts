// A session as all requests read it: in a summary's workouts, by its id, and after a change.

import * as v from 'valibot';

import { CreationType, GraphPeriod, orNull, SessionSubtype } from '#platform/health-data';
import { readableItemsOf } from '#platform/utilities';

import {
  genericGatedFeatureFields,
  genericOmittedFeatureFields,
  workoutsAIMovementsV2Fields,
} from './movementFragments';
import { MovementsFeatureAnswer } from './movements';
import { ActivitySessionOrigin } from './vocabulary';

/**
 * Fields that only a workout's own page reads. Other requests leave them out, so as not to fail
 * because of them.
 */
const DETAILS = [
  'lightActivityScore',
  'moderateActivityScore',
  'intenseActivityScore',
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

/** Selects a session with its score and length. `moreOfSummary` selects more of its summary. */
export const selectSession = (moreOfSummary = '') => `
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
      sessionScore { amount }
      totalDuration { amount }
      ${moreOfSummary}
    }
  }
`;

/** Selects a summary's movements. A request that uses this needs `movementFragments` at its end. */
export const movementsSelection = `
  workoutsAIMovementsV2 {
    ...WorkoutsAIMovementsV2Fields
    ...GenericGatedFeatureFields
    ...GenericOmittedFeatureFields
  }
`;
export const movementFragments = [
  workoutsAIMovementsV2Fields,
  genericGatedFeatureFields,
  genericOmittedFeatureFields,
].join('');

/** Selects a summary's pauses. Only a query can use this. */
export const pausesSelection = 'activityPause @ifKnown { pauseStartTime pauseEndTime }';

/** Selects movements and pauses for a workout's own page. */
export const detailsSelection = `
  ${DETAILS.map((name) => `${name} @ifKnown { amount }`).join('\n')}
  ${pausesSelection}
  heartRateGraph @ifKnown {
    period
    dataPoints { timeString value }
    maxDataPoint { timeString value }
  }
`;

const Quantity = v.object({ amount: v.number() });
const Pause = v.object({ pauseStartTime: v.string(), pauseEndTime: orNull(v.string()) });
const HeartRate = v.object({ timeString: v.string(), value: v.number() });

const Summary = v.object({
  __typename: v.literal('ActivitySessionSummary'),
  activitySessionOrigin: orNull(v.enum(ActivitySessionOrigin)),
  labsHealthContentId: orNull(v.string()),
  /** "None" earns no points. */
  scoreType: orNull(v.string()),
  sessionScore: orNull(Quantity),
  totalDuration: orNull(Quantity),
  ...v.entriesFromList(DETAILS, orNull(Quantity)),
  activityPause: orNull(readableItemsOf('pauses of a workout', Pause)),
  heartRateGraph: orNull(
    v.object({
      period: orNull(v.enum(GraphPeriod)),
      dataPoints: readableItemsOf('heart rates of a workout', HeartRate),
      maxDataPoint: orNull(HeartRate),
    }),
  ),
  workoutsAIMovementsV2: orNull(MovementsFeatureAnswer),
});

/** The answer to `selectSession`. Fields that weren't selected are null. */
export const StoredSessionSchema = v.object({
  id: v.string(),
  /** A new version comes with each update. */
  version: v.string(),
  /** The times are ISO 8601 texts. */
  startTime: v.string(),
  endTime: v.string(),
  sessionSubtype: v.fallback(v.enum(SessionSubtype), SessionSubtype.Other),
  creationType: orNull(v.enum(CreationType)),
  /** The workout's figures. Null if the session isn't a workout. */
  sessionSummary: orNull(Summary),
});

export type StoredSession = v.InferOutput<typeof StoredSessionSchema>;
export type ActivitySessionSummary = v.InferOutput<typeof Summary>;
