import { getState } from '#core/store';
import { NativeAuthentication } from '#native';
import { BuildInfo, describeError, Log } from '#platform/utilities';

import type { AnalyticsAttributes } from './AnalyticsEvent';

const TAG = 'AnalyticsDefaultAttribute';

type AttributeGetter = () => AnalyticsAttributes | Promise<AnalyticsAttributes>;

const getters = new Set<AttributeGetter>();

/** Adds the getter's attributes to every event, until the returned function is called. */
export function registerAttributeGetter(getter: AttributeGetter): () => void {
  getters.add(getter);
  return () => void getters.delete(getter);
}

async function ask(getter: AttributeGetter): Promise<AnalyticsAttributes> {
  try {
    return await getter();
  } catch (error) {
    Log.error(
      TAG,
      `Can't get default attributes for analytics with error: ${describeError(error)}`,
    );
    return {};
  }
}

/** The present attributes of all registered getters. */
async function getDefaultAttributes(): Promise<AnalyticsAttributes[]> {
  return Promise.all([...getters].map(ask));
}

function getConnectedDeviceDSN(): string | undefined {
  try {
    return getState().common?.accessory?.deviceInformation?.serialNumber;
  } catch {
    // An event may be logged before the store exists.
    return undefined;
  }
}

let askWhoIsSignedIn = async (): Promise<string> => NativeAuthentication.getDirectedId();

/**
 * Installs the function that reads the account's id. The authentication room calls it, because it
 * logs events itself, and can't be imported here.
 */
export function installDirectedId(getDirectedId: typeof askWhoIsSignedIn): void {
  askWhoIsSignedIn = getDirectedId;
}

async function readDirectedId(): Promise<string | undefined> {
  try {
    return (await askWhoIsSignedIn()) || undefined;
  } catch (error) {
    Log.error(TAG, `Can't get directedId for analytics with error: ${describeError(error)}`);
    return undefined;
  }
}

/**
 * Adds the default attributes. An event's own ones override the registered ones, which override
 * those of build, band and account.
 */
export async function withDefaultAttributes(
  own: AnalyticsAttributes,
): Promise<Record<string, string>> {
  const fixed = {
    appDsn: BuildInfo.getDeviceSerialNumber(),
    appVersion: BuildInfo.getApplicationVersion(),
    appBuildType: BuildInfo.getAppBuildType(),
    appBuildNumber: BuildInfo.getApplicationBuildNumber(),
    deviceDSN: getConnectedDeviceDSN() ?? '',
  };
  const [directedId, registered] = await Promise.all([readDirectedId(), getDefaultAttributes()]);

  const merged: Record<string, string> = {};
  for (const layer of [{ directedId }, fixed, ...registered, own]) {
    for (const [key, value] of Object.entries(layer)) if (value !== undefined) merged[key] = value;
  }
  return merged;
}
