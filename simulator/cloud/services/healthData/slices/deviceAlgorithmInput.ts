import * as v from 'valibot';

import { figuresOfDays } from '../activity/figuresOfDays';
import { startOf } from '../periods';
import { resolver, type Slice } from '../Slice';

/** The resting heart rate of the day before, as the summaries have it. Nothing if none is known. */
function restingHeartRateOn(personId: string, dayString: string) {
  const day = startOf({ timeString: dayString, period: 'Day' });
  const [dayBefore] = figuresOfDays(personId, [day.minus({ days: 1 })]);
  const amount = dayBefore?.totals.restingHeartRate ?? null;
  return amount === null ? null : { amount, unit: 'BeatsPerMinute' };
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
