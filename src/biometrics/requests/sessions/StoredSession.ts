// A session as every document reads it: in a summary's workouts, by its id, and after a change.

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

/** Only a workout's own page reads them, so no other document risks being refused for them. */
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

/** Selects a session, and of its summary more than its score and length, if that is given. */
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

/** More of a summary. A document that selects it needs `movementFragments` at its end. */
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

/** More of a summary, for a query alone. */
export const pausesSelection = 'activityPause @ifKnown { pauseStartTime pauseEndTime }';

/** The same for a workout's own page, with its pauses. */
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

/** The answer to `selectSession`. What wasn't selected is null. */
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
