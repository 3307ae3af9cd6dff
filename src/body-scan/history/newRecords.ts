import * as v from 'valibot';

import { DataSourceType, defineMutation, meshLineClient } from '#platform/health-data';

import { BodyScanResult } from '../cloud';
import { DataPlatformAssetDescriptors } from '../common';
import { forgetRefusal } from './refusals';

const Figure = v.pipe(v.number(), v.finite());

const recordEntries = {
  vbcSessionId: v.pipe(v.string(), v.nonEmpty()),
  dataSource: v.object({
    identifier: v.string(),
    type: v.enum(DataSourceType),
    softwareMetadata: v.optional(
      v.object({
        version: v.string(),
        platform: v.string(),
        platformVersion: v.string(),
        algorithmVersion: v.array(v.object({ algorithm: v.string(), version: v.string() })),
      }),
    ),
  }),
  /** The time in ISO 8601 with an offset, like the end. */
  startTime: v.string(),
  endTime: v.string(),
  userMetadata: v.object({
    sex: v.picklist(['Female', 'Male']),
    ageInYears: v.pipe(v.number(), v.integer()),
    heightMeters: Figure,
    weightKg: Figure,
  }),
};

/** These fields have the same form as in the result. */
const { bodyFat: Quantity, circumferenceData, bodyModelBetas } = BodyScanResult.entries;

export const NewBodyScan = v.object({
  ...recordEntries,
  ...Quantity.entries,
  circumferenceData,
  bodyModelBetas,
  assets: v.array(
    v.object({ assetId: v.string(), descriptor: v.enum(DataPlatformAssetDescriptors) }),
  ),
});
export type NewBodyScan = v.InferOutput<typeof NewBodyScan>;

export const NewManualWeightEntry = v.object({ ...recordEntries, bmi: Quantity });
export type NewManualWeightEntry = v.InferInput<typeof NewManualWeightEntry>;

const PutVisualBodyComposition = defineMutation({
  document: /* GraphQL */ `
    mutation PutVisualBodyComposition($input: PutVisualBodyCompositionInput!) {
      putVisualBodyComposition(input: $input) {
        vbcSessionId
      }
    }
  `,
  variables: v.object({ input: NewBodyScan }),
  answer: v.object({ putVisualBodyComposition: v.object({}) }),
});

/**
 * Stores a scan. Storing the same session again changes nothing. The next page of the history
 * brings it into the phone's store.
 */
export async function storeVisualBodyComposition(scan: NewBodyScan): Promise<void> {
  await meshLineClient.mutate({ mutation: PutVisualBodyComposition, variables: { input: scan } });
  await forgetRefusal(scan.vbcSessionId);
}
