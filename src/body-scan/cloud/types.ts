import type { TwirlVideo } from '#native';
import type { Unit } from '#platform/health-data';

/** The temporary storage of a session. */
export interface EphemeralAssetStorage {
  bucket: string;
  path: string;
  region: string;
}

/** One file there. */
export interface EasLocation {
  bucket: string;
  region: string;
  key: string;
}

/** What is told to the session of a file that lies in its storage. */
export interface SessionAsset {
  coldraObject: EasLocation;
  timestamp?: number;
  assetMetadata?: object;
  /** Of a video. */
  sessionMetadata?: Partial<TwirlVideo['sessionMetadata']['processingMetadata']> & object;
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

export interface Quantity {
  amount: number;
  unit: Unit;
}

export interface BodyModelBetas {
  descriptor: 'measured' | 'predicted';
  betaParameters: number[];
}

interface BodyModelFile {
  assetId: string;
  coldraObject: EasLocation;
}

/** What the service has worked out from the photos. */
export interface BodyScanResult {
  bodyFat: Quantity;
  circumferenceData: Partial<Record<'waistHipRatio' | 'bmi' | 'ffmi' | 'mmp', Quantity>>;
  bodyModelBetas: BodyModelBetas[];
  bodyModel: { textureMap: BodyModelFile; vertices: BodyModelFile };
}
