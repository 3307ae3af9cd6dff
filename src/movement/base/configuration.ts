import * as v from 'valibot';

import { braskMetrics } from '#movement/for-workouts';
import { RemoteConfiguration } from '#platform/configuration';
import {
  buildSettings,
  DEFAULT_NON_ARVEX_TIMEOUT_MILLIS,
  defaultRetryCount,
  defaultRetryTimeout,
} from '#platform/utilities';

import { BRASK_LOG_TAG } from './log';

const RivuzeBraskRemoteConfigName = 'RivuzeBrask-1.0';

const Milliseconds = v.optional(v.pipe(v.number(), v.minValue(1)));

const Configuration = v.object({
  /** Which way the native storage module uploads. */
  isTransferUtilEnabled: v.optional(v.boolean(), false),
  braskClientSideTimeoutMs: Milliseconds,
  clientRetryTimeout: Milliseconds,
});

export type BraskRemoteConfig = v.InferOutput<typeof Configuration>;

/** Asks each time. It rejects when there is no such document, or it can't be used. */
export async function fetchRemoteConfig(): Promise<BraskRemoteConfig> {
  const document = await RemoteConfiguration.getRemoteConfiguration(RivuzeBraskRemoteConfigName);
  return v.parse(Configuration, document);
}

let remote: Partial<BraskRemoteConfig> = {};
let local: { domain: string; apiKey: string } | undefined;

/** From then on every request follows it. */
export function updateClientConfigParamsWithRemoteConfig(config: BraskRemoteConfig): void {
  remote = config;
}

/** For developers: another stage of the services. Without one it's the build's own again. */
export function updateClientConfigParamsWithLocalConfig(domain?: string, apiKey?: string): void {
  local = domain && apiKey ? { domain, apiKey } : undefined;
}

/** Read each where it's used: they change during a run. */
export const clientConfigParams = {
  /** The host of the movement services. */
  get braskDomain() {
    return local?.domain ?? buildSettings.get('movementHost');
  },
  get braskApiKey() {
    return local?.apiKey ?? buildSettings.get('movementKey');
  },
  get braskClientSideTimeoutMs() {
    return remote.braskClientSideTimeoutMs ?? DEFAULT_NON_ARVEX_TIMEOUT_MILLIS;
  },
  clientRetryCount: defaultRetryCount,
  get clientRetryTimeout() {
    return remote.clientRetryTimeout ?? defaultRetryTimeout;
  },
  /** The catalog's item that greets who has never been filmed. */
  get braskFtueCatalogId() {
    return buildSettings.get('exerciseCatalogWelcomeItemId');
  },
};

/**
 * What all operations of the movement services have in common:
 *
 *     const endSession = apiToImplementation({ ...braskOperation, name, … }, ...braskServices);
 */
export const braskOperation = {
  getApiKey: () => clientConfigParams.braskApiKey,
  getTimeLimitMs: () => clientConfigParams.braskClientSideTimeoutMs,
  metrics: braskMetrics,
};

export const braskServices = [() => clientConfigParams.braskDomain, BRASK_LOG_TAG] as const;
