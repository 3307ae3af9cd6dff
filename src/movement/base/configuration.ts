import * as v from 'valibot';

import { braskMetrics } from '#movement/for-workouts';
import { RemoteConfiguration } from '#platform/configuration';
import {
  ANSWER_LIMIT_MS,
  buildSettings,
  defaultRetryCount,
  defaultRetryTimeout,
} from '#platform/utilities';

import { BRASK_LOG_TAG } from './log';

const RivuzeBraskRemoteConfigName = 'RivuzeBrask-1.0';

const Milliseconds = v.optional(v.pipe(v.number(), v.minValue(1)));

const Configuration = v.object({
  /** Selects how the native storage module uploads. */
  isTransferUtilEnabled: v.optional(v.boolean(), false),
  braskClientSideTimeoutMs: Milliseconds,
  clientRetryTimeout: Milliseconds,
});

export type BraskRemoteConfig = v.InferOutput<typeof Configuration>;

/** Fetches the document each time. Rejects if there is none, or it isn't usable. */
export async function fetchRemoteConfig(): Promise<BraskRemoteConfig> {
  const document = await RemoteConfiguration.getRemoteConfiguration(RivuzeBraskRemoteConfigName);
  return v.parse(Configuration, document);
}

let remote: Partial<BraskRemoteConfig> = {};
let local: { domain: string; apiKey: string } | undefined;

/** Has every request follow the document from now on. */
export function updateClientConfigParamsWithRemoteConfig(config: BraskRemoteConfig): void {
  remote = config;
}

/**
 * Lets developers choose another stage of the services. Without arguments, it's the build's own
 * again.
 */
export function updateClientConfigParamsWithLocalConfig(domain?: string, apiKey?: string): void {
  local = domain && apiKey ? { domain, apiKey } : undefined;
}

/** Settings of the services. Always read them where they are used, as they change during a run. */
export const clientConfigParams = {
  /** The host of the movement services. */
  get braskDomain() {
    return local?.domain ?? buildSettings.get('movementHost');
  },
  get braskApiKey() {
    return local?.apiKey ?? buildSettings.get('movementKey');
  },
  get braskClientSideTimeoutMs() {
    return remote.braskClientSideTimeoutMs ?? ANSWER_LIMIT_MS;
  },
  clientRetryCount: defaultRetryCount,
  get clientRetryTimeout() {
    return remote.clientRetryTimeout ?? defaultRetryTimeout;
  },
  /** The catalog item that greets people who have never been filmed. */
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
