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
    // If the other devices can't be loaded, the person stays signed in.
    Log.warn('DevicePage', `The account's other devices are unknown: ${describeError(error)}`);
    return 'remove';
  }
}

/**
 * What the button does. Undefined until it's known. It doesn't change later, as the sheet may be
 * open.
 */
export const useRemovalKind = (): RemovalKind | undefined =>
  useAsyncLoader(chooseRemovalKind).value;
