import * as v from 'valibot';

import { Unit } from '#platform/health-data';

/** The temporary storage of a session. */
export const EphemeralAssetStorage = v.object({
  bucket: v.string(),
  path: v.string(),
  region: v.string(),
});
export type EphemeralAssetStorage = v.InferOutput<typeof EphemeralAssetStorage>;

/** One file there. */
const EasLocation = v.object({ bucket: v.string(), region: v.string(), key: v.string() });
export type EasLocation = v.InferOutput<typeof EasLocation>;

/** What is told to the session of a file that lies in its storage. */
export interface SessionAsset {
  coldraObject: EasLocation;
  timestamp?: number;
  assetMetadata?: object;
  /** Of a video. */
  sessionMetadata?: object;
}

/** By their keys, such as "front" or "twirlVideo". */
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
const OptionalQuantity = v.optional(Quantity);
const BodyModelFile = v.object({ assetId: v.string(), coldraObject: EasLocation });

/** What the service has worked out from the photos. */
export const BodyScanResult = v.object({
  bodyFat: Quantity,
  circumferenceData: v.object({
    waistHipRatio: OptionalQuantity,
    bmi: OptionalQuantity,
    ffmi: OptionalQuantity,
    mmp: OptionalQuantity,
  }),
  bodyModelBetas: v.array(
    v.object({
      descriptor: v.picklist(['measured', 'predicted']),
      betaParameters: v.array(v.number()),
    }),
  ),
  bodyModel: v.object({ textureMap: BodyModelFile, vertices: BodyModelFile }),
});
export type BodyScanResult = v.InferOutput<typeof BodyScanResult>;
