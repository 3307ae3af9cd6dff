import * as v from 'valibot';

import { epochsBetween } from '#simulator/people';

import { startOf } from '../periods';
import { resolver, type Slice } from '../Slice';

/** The mean pulse asleep on the day before. Nothing for a person without a history. */
function restingHeartRateOn(personId: string, dayString: string) {
  const day = startOf({ timeString: dayString, period: 'Day' });
  const asleep = epochsBetween(personId, day.minus({ days: 1 }), day.toMillis()).filter(
    ({ stage }) => stage !== undefined && stage !== 'awake',
  );
  if (asleep.length === 0) return null;

  const beats = asleep.reduce((sum, { heartRate }) => sum + heartRate, 0);
  return { amount: Math.round(beats / asleep.length), unit: 'BeatsPerMinute' };
}

/** What the band's own algorithms need to know of a person. */
export const deviceAlgorithmInput: Slice = {
  types: /* GraphQL */ `
    extend type Query {
      deviceAlgorithmInput(input: DeviceAlgorithmQueryInput!): DeviceAlgorithmInput!
    }

    input DeviceAlgorithmQueryInput {
      "Such as 2026-12-25."
      dayString: String!
    }

    type DeviceAlgorithmInput {
      calorieRestingHeartRate: Quantity
    }
  `,
  resolvers: {
    deviceAlgorithmInput: resolver(
      v.object({ input: v.object({ dayString: v.string() }) }),
      ({ input }, { personId }) => ({
        calorieRestingHeartRate: restingHeartRateOn(personId, input.dayString),
      }),
    ),
  },
};
