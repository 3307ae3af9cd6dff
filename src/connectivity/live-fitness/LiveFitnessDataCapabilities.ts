import { getStoredAccessoryDeviceInformation } from '#connectivity/accessory';
import { commonAccessorySetCapabilities, dispatch, type CapabilitySupport } from '#core/store';
import { NativeDeviceCapabilities, type BandCapability } from '#native';
import { describeError } from '#platform/utilities';

import { LiveFitnessDataMetrics } from './LiveFitnessDataMetrics';
import { log } from './log';

type Origin = 'Initialization' | 'SessionEvent' | 'Foregrounding';

const CAPABILITY: BandCapability = 'LiveFitnessData';

async function supportsLiveFitness(): Promise<CapabilitySupport> {
  const band = await getStoredAccessoryDeviceInformation();
  if (!band) return 'UNKNOWN';

  const device = { deviceType: band.deviceType, serialNumber: band.serialNumber };
  const isSupported = await NativeDeviceCapabilities.supportsCapabilityForDevice(
    device,
    CAPABILITY,
  );
  return isSupported ? 'SUPPORTED' : 'UNSUPPORTED';
}

async function askForSupport(origin: Origin): Promise<CapabilitySupport> {
  try {
    const support = await supportsLiveFitness();
    LiveFitnessDataMetrics.recordCounter('supportsLiveFitness', 'SuccessRate', 1);
    log.info(
      `supportsLiveFitness returned ${support} from ${origin} call. Interpreting this as boolean: ${support === 'SUPPORTED'}`,
    );
    return support;
  } catch (error) {
    LiveFitnessDataMetrics.recordCounter('supportsLiveFitness', 'SuccessRate', 0);
    log.info(
      `Error calling supportsLiveFitness from ${origin} call. Error: ${describeError(error)}`,
    );
    return 'UNKNOWN';
  }
}

async function refresh(origin: Origin): Promise<void> {
  const liveFitnessData = await askForSupport(origin);
  const rate = liveFitnessData === 'SUPPORTED' ? 1 : 0;
  LiveFitnessDataMetrics.recordCounter('capabilities', 'SupportRate', rate);
  dispatch(commonAccessorySetCapabilities({ liveFitnessData }));
}

/** Stores whether the band can stream live data. It's "UNKNOWN" if nobody can tell. */
export const LiveFitnessDataCapabilities = {
  refresh,
  initialize: () => refresh('Initialization'),
};
