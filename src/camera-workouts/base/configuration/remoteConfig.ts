import * as v from 'valibot';

import { aiwActionCreators } from '#camera-workouts/slice';
import { AiwLogger } from '#camera-workouts/vocabulary';
import { dispatch } from '#core/store';
import { isIOS } from '#native';
import { RemoteConfiguration } from '#platform/configuration';
import { BuildInfo, buildSettings, describeError } from '#platform/utilities';

/** A value in the document. If it's missing or has the wrong type, the default is used. */
const entry = <Value>(schema: v.GenericSchema<unknown, Value>, standard: Value) =>
  v.optional(
    v.fallback(schema, () => standard),
    () => standard,
  );

const number = (standard: number) => entry(v.number(), standard);
const text = (standard: string) => entry(v.string(), standard);
const texts = (standard: string[]) => entry(v.array(v.string()), standard);
/** A host or a key. The build has one, unless the document replaces it. */
const deployed = () => entry(v.optional(v.string()), undefined);

// All durations are in milliseconds.
const Document = v.object({
  // The phones that can't run a workout.
  unsupportedAndroidDeviceModelPrefix: texts(['moto g', 'ZS590', 'I006D']),
  maxAndroidBenchmarkMS: number(80_000),
  minimalVersionIOS: text('14.1'),
  oldIOSDevices: texts([
    'iPhone7,1',
    'iPhone7,2',
    'iPhone8,1',
    'iPhone8,2',
    'iPhone8,4',
    'iPhone9,1',
    'iPhone9,2',
    'iPhone9,3',
    'iPhone9,4',
    'iPhone10,1',
    'iPhone10,2',
    'iPhone10,4',
    'iPhone10,5',
    'iPhone12,8',
    'iPhone14,6',
  ]),
  nnapiIgnoreAndroidDeviceModelPrefix: texts(['Pixel 6', 'SM-G970F']),

  FETCH_DEFAULT_TIMEOUT: number(5000),
  FETCH_DEFAULT_MAXIMUM_ATTEMPTS: number(3),

  INGESTION_ALPHA_DOMAIN: deployed(),
  INGESTION_BETA_DOMAIN: deployed(),
  INGESTION_PROD_DOMAIN: deployed(),
  INGESTION_ALPHA_APIKEY: deployed(),
  INGESTION_BETA_APIKEY: deployed(),
  INGESTION_PROD_APIKEY: deployed(),
  INGESTION_OBTAIN_CREDENTIALS_PATH: text('/v1/mobile/credentials'),
  INGESTION_AIW_HTTP_INGESTION_PROTOCOL: text('https:'),
  INGESTION_WAI_SESSION_TYPE: text('WAISession'),
  INGESTION_CREDENTIALS_WAI_DOMAIN: text('wai'),

  ARVEX_API_URL: deployed(),
  ARVEX_ARTIFACT_TYPE: text('orvel-wai'),
  ARVEX_POSE_VERSION_IOS: text('3.3.9'),
  ARVEX_POSE_VERSION_ANDROID: text('3.3.9'),
  ARVEX_REPS_COUNT_VERSION_IOS: text('2.2.2'),
  ARVEX_REPS_COUNT_VERSION_ANDROID: text('2.2.2'),
  ARVEX_FORM_MODEL_VERSION_IOS: text('1.3.0'),
  ARVEX_FORM_MODEL_VERSION_ANDROID: text('1.3.0'),

  /** The zoom of the trainer's clips, in percent. */
  VIDEO_ZOOM_DEFAULT: number(100),
  // Volumes are from 0 to 3.
  VOLUME_TRAINER: number(3),
  VOLUME_SFX: number(3),
  VOLUME_MUSIC_IOS: number(1.05),
  VOLUME_MUSIC_ANDROID: number(0.3),
  SUBTITLES_FONT_SIZE: number(19),
});

export type AiwConfiguration = v.InferOutput<typeof Document>;

export const defaultConfig: AiwConfiguration = v.parse(Document, {});

let inForce = defaultConfig;

/**
 * Settings for workouts that can change without a new build. Read each value when it's used, as
 * every workout loads them again.
 */
export const remoteConfig = {
  get current(): AiwConfiguration {
    return inForce;
  },
};

/** Applies the document. Without one, the defaults are used. Throws if it isn't an object. */
export function applyRemoteDocument(document: unknown = {}): void {
  inForce = v.parse(Document, document);
}

const getConfiguredMusicVolume = (): number =>
  isIOS() ? inForce.VOLUME_MUSIC_IOS : inForce.VOLUME_MUSIC_ANDROID;

/**
 * Loads the configuration before each workout. Never rejects: without a usable document, the
 * defaults are used.
 */
export async function initAiwRemoteConfiguration(): Promise<void> {
  AiwLogger.info('Initializing remote configuration');
  try {
    const document = await RemoteConfiguration.getRemoteConfiguration('RivuzeAiw-1.0');
    // Only the names are logged, as some values are keys of services.
    AiwLogger.info(`Remote configuration received: ${Object.keys(document).join(', ')}`);
    applyRemoteDocument(document);
  } catch (error) {
    AiwLogger.error(`Error fetching remote configuration. [error: ${describeError(error)}]`);
    AiwLogger.warn(
      'Initialization of remote configuration failed. Using default configuration as fallback',
    );
    applyRemoteDocument();
  }
  AiwLogger.info('Updating state with Remote Configuration values');
  dispatch(aiwActionCreators.setUserTrainerVolume(inForce.VOLUME_TRAINER));
  dispatch(aiwActionCreators.setUserMusicVolume(getConfiguredMusicVolume()));
}

/** Whether this is an old iPhone with a small screen. */
export const isOldIOS = (): boolean =>
  isIOS() && inForce.oldIOSDevices.includes(BuildInfo.getDeviceModel());

export type IngestionStage = 'ALPHA' | 'BETA' | 'PROD';

const STAGES = { debug: 'ALPHA', alpha: 'ALPHA', beta: 'BETA', store: 'PROD' } as const;

/** The stage for which this build was made. */
export const getIngestionStage = (): IngestionStage => STAGES[BuildInfo.getAppBuildType()];

const INGESTION_SETTINGS = {
  ALPHA: { domain: 'workoutIngestionAlphaHost', apiKey: 'workoutIngestionAlphaApiKey' },
  BETA: { domain: 'workoutIngestionBetaHost', apiKey: 'workoutIngestionBetaApiKey' },
  PROD: { domain: 'workoutIngestionHost', apiKey: 'workoutIngestionApiKey' },
} as const;

export interface IngestionEndpoint {
  /** The host's name. */
  domain: string;
  apiKey: string;
}

export function ingestionEndpointOf(stage: IngestionStage): IngestionEndpoint {
  const settings = INGESTION_SETTINGS[stage];
  return {
    domain: inForce[`INGESTION_${stage}_DOMAIN`] ?? buildSettings.get(settings.domain),
    apiKey: inForce[`INGESTION_${stage}_APIKEY`] ?? buildSettings.get(settings.apiKey),
  };
}

export const getDataIngestionDomain = (): IngestionEndpoint =>
  ingestionEndpointOf(getIngestionStage());

export const getArtifactsAddress = (): string =>
  inForce.ARVEX_API_URL ?? `${buildSettings.get('artifactsEndpoint')}/v2/deviceArtifacts/`;
