import { getPairedDevices } from '#connectivity/devices';
import { isDigitalOnlyExperienceAvailable } from '#platform/configuration';
import { useAsyncLoader } from '#platform/loading';
import { describeError, executeWithTimeout, Log, ONE_SECOND_MS } from '#platform/utilities';

type RemovalKind = 'remove' | 'removeAndSignOut';

const LIMIT_MS = 5 * ONE_SECOND_MS;

async function isOfUseWithoutBand(): Promise<boolean> {
  const devices = await getPairedDevices();
  return devices.length > 1 || isDigitalOnlyExperienceAvailable();
}

async function chooseRemovalKind(): Promise<RemovalKind> {
  try {
    return (await executeWithTimeout(isOfUseWithoutBand, LIMIT_MS)) ? 'remove' : 'removeAndSignOut';
  } catch (error) {
    // Nobody is signed out on a guess.
    Log.warn('DevicePage', `The account's other devices are unknown: ${describeError(error)}`);
    return 'remove';
  }
}

/** Nothing until it is known. It is chosen once: an open sheet must not change what it does. */
export const useRemovalKind = (): RemovalKind | undefined =>
  useAsyncLoader(chooseRemovalKind).value;
