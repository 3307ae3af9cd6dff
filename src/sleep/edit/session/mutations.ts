import * as v from 'valibot';

import { defineMutation } from '#platform/health-data';
import { enumOf } from '#platform/utilities';

/** How well the person thinks they slept. */
export const SleepSessionQuality = enumOf(['Great', 'Good', 'Fair', 'Poor', 'Undefined']);
export type SleepSessionQuality = keyof typeof SleepSessionQuality;

/** How the night's times awake match what the person remembers. */
export const RecallFeedbackBucket = enumOf([
  'Accurate',
  'FalsePositives',
  'FalseNegatives',
  'FalsePositivesAndNegatives',
]);
export type RecallFeedbackBucket = keyof typeof RecallFeedbackBucket;

/** Sending the same times twice is one change. The night is worked out again afterwards. */
export const ManualEditSleepSession = defineMutation({
  document: /* GraphQL */ `
    mutation ManualEditSleepSession(
      $canonicalDay: String!
      $userAnnotatedStartTime: String!
      $userAnnotatedEndTime: String!
      $perceivedSleepQuality: SleepSessionQuality
      $disturbanceRecall: RecallFeedbackBucket
    ) {
      manualEditSleepSession(
        input: {
          canonicalDay: $canonicalDay
          userAnnotatedStartTime: $userAnnotatedStartTime
          userAnnotatedEndTime: $userAnnotatedEndTime
          perceivedSleepQuality: $perceivedSleepQuality
          disturbanceRecall: $disturbanceRecall
        }
      ) {
        canonicalDay
      }
    }
  `,
  variables: v.object({
    canonicalDay: v.string(),
    /** The night's start and end as the person has corrected them, in UTC. */
    userAnnotatedStartTime: v.pipe(v.string(), v.isoTimestamp()),
    userAnnotatedEndTime: v.pipe(v.string(), v.isoTimestamp()),
    perceivedSleepQuality: v.optional(v.enum(SleepSessionQuality)),
    disturbanceRecall: v.optional(v.enum(RecallFeedbackBucket)),
  }),
  answer: v.object({}),
});

/** Brings back the recorded times. */
export const ManualRevertSleepSession = defineMutation({
  document: /* GraphQL */ `
    mutation ManualRevertSleepSession($canonicalDay: String!) {
      manualRevertSleepSession(input: { canonicalDay: $canonicalDay }) {
        canonicalDay
      }
    }
  `,
  variables: v.object({ canonicalDay: v.string() }),
  answer: v.object({}),
});
