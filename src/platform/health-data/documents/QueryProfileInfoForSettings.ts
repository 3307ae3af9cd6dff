import * as v from 'valibot';

import { ifReadable } from '#platform/utilities';

import { BodySide, Sex } from '../enums/profile';
import { Unit } from '../enums/records';
import { defineQuery } from './defineOperation';
import { edgesOf } from './edgesOf';

const UserProfile = v.object({
  sex: v.nullish(v.enum(Sex)),
  birthYear: v.nullish(v.number()),
  birthMonth: v.nullish(v.number()),
  birthDay: v.nullish(v.number()),
  rosselWrist: v.nullish(v.enum(BodySide)),
  /**
   * The ethnicity. The service may know more of them than this application: see
   * `translateToGraphQlEthnicity`.
   */
  ethnicity: v.nullish(v.string()),
});

const QuantityRecord = v.object({
  __typename: v.literal('ConcreteQuantityRecord'),
  amount: v.number(),
  unit: ifReadable(v.enum(Unit)),
  /** The time of the measurement, as ISO 8601 text. Empty if the service doesn't provide it. */
  startTime: v.fallback(v.string(), ''),
});

const Measurements = v.nullish(
  v.object({ edges: edgesOf('heights and weights', QuantityRecord) }),
  { edges: [] },
);

/**
 * Reads the person's profile, which is null until they have one. The first edge of `height` and of
 * `weight` is the latest measurement. Records of other kinds are left out.
 */
export const QueryProfileInfoForSettings = defineQuery({
  document: /* GraphQL */ `
    query QueryProfileInfoForSettings {
      userProfile {
        sex
        birthYear
        birthMonth
        birthDay
        rosselWrist
        ethnicity
      }
      height: records(input: { type: Height, limit: 1, order: Descending }) {
        ...Measurements
      }
      weight: records(input: { type: Weight, limit: 1, order: Descending }) {
        ...Measurements
      }
    }

    fragment Measurements on RecordsPage {
      edges {
        ... on ConcreteQuantityRecord {
          amount
          unit
          startTime
        }
      }
    }
  `,
  answer: v.object({
    userProfile: v.nullish(UserProfile),
    height: Measurements,
    weight: Measurements,
  }),
});
