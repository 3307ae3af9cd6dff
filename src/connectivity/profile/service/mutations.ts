import * as v from 'valibot';

import {
  BodySide,
  DataSourceType,
  defineMutation,
  RecordType,
  Sex,
  Unit,
} from '#platform/health-data';

const WholeNumber = v.pipe(v.number(), v.integer());

/** Replaces the whole profile. Height and weight aren't part of it, as they are records. */
export const MutationPutProfile = defineMutation({
  document: /* GraphQL */ `
    mutation MutationPutProfile($profile: UserProfileInput!) {
      createOrUpdateUserProfile(input: $profile) {
        birthYear
        sex
        ethnicity
        rosselWrist
      }
    }
  `,
  variables: v.object({
    profile: v.object({
      sex: v.nullish(v.enum(Sex)),
      birthYear: v.nullish(WholeNumber),
      birthMonth: v.nullish(WholeNumber),
      birthDay: v.nullish(WholeNumber),
      rosselWrist: v.nullish(v.enum(BodySide)),
      /** The ethnicity as the service has it. It may know more of them than this version. */
      ethnicity: v.nullish(v.string()),
    }),
  }),
  answer: v.object({ createOrUpdateUserProfile: v.object({}) }),
});

const QuantityRecordInput = v.object({
  dataSource: v.looseObject({ type: v.enum(DataSourceType), identifier: v.string() }),
  type: v.enum(RecordType),
  startTime: v.string(),
  endTime: v.string(),
  amount: v.number(),
  unit: v.enum(Unit),
});

/** Adds records. If one has the same source, type and start as a stored one, it replaces that. */
export const MutationBatchPutQuantityRecords = defineMutation({
  document: /* GraphQL */ `
    mutation BatchPutQuantityRecords($input: BatchPutQuantityRecordsInput!) {
      batchPutQuantityRecords(input: $input) {
        id
        type
        startTime
        endTime
        amount
        unit
      }
    }
  `,
  variables: v.object({ input: v.object({ records: v.array(QuantityRecordInput) }) }),
  answer: v.object({ batchPutQuantityRecords: v.array(v.object({ id: v.string() })) }),
});
