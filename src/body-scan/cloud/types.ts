import * as v from 'valibot';

import { Unit } from '#platform/health-data';
import { ifReadable, readableItemsOf } from '#platform/utilities';

/** The temporary storage of a session. */
export const EphemeralAssetStorage = v.object({
  bucket: v.string(),
  path: v.string(),
  region: v.string(),
});
export type EphemeralAssetStorage = v.InferOutput<typeof EphemeralAssetStorage>;

/** The location of one file in the storage. */
const EasLocation = v.object({ bucket: v.string(), region: v.string(), key: v.string() });
export type EasLocation = v.InferOutput<typeof EasLocation>;

/** What the session is told about a file in its storage. */
export interface SessionAsset {
  coldraObject: EasLocation;
  timestamp?: number;
  assetMetadata?: object;
  /** What a video says about its session. Other files don't have this. */
  sessionMetadata?: object;
}

/** The files by their keys, such as "front" or "twirlVideo". */
export type SessionAssets = Readonly<Record<string, SessionAsset | undefined>>;

export interface SessionStatus {
  state: 'errored' | 'cancelled';
  stateDetails: string;
}

export interface SessionExperiments {
  whitelistedFeatures: string[];
  sourceFeatures: string[];
}

const Quantity = v.object({ amount: v.pipe(v.number(), v.finite()), unit: v.enum(Unit) });
const OptionalQuantity = ifReadable(Quantity);
const ModelFile = v.object({ assetId: v.string(), coldraObject: EasLocation });
export type ModelFile = v.InferOutput<typeof ModelFile>;
const OptionalFile = ifReadable(ModelFile);

/** The service's result. A scan is mainly taken for the body fat. */
export const BodyScanResult = v.object({
  bodyFat: Quantity,
  circumferenceData: v.fallback(
    v.object({
      waistHipRatio: OptionalQuantity,
      bmi: OptionalQuantity,
      ffmi: OptionalQuantity,
      mmp: OptionalQuantity,
    }),
    {},
  ),
  bodyModelBetas: v.fallback(
    readableItemsOf(
      'body models of a result',
      v.object({
        descriptor: v.picklist(['measured', 'predicted']),
        betaParameters: v.array(v.number()),
      }),
    ),
    [],
  ),
  bodyModel: v.fallback(v.object({ textureMap: OptionalFile, vertices: OptionalFile }), {}),
});
export type BodyScanResult = v.InferOutput<typeof BodyScanResult>;
