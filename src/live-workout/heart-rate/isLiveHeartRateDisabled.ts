import { getState, subscribe, type CapabilitySupport } from '#core/store';
import { Log } from '#platform/utilities';

const TAG = 'LiveHeartRateFeatureGate';

const readCapability = () => getState().common?.accessory.capabilities.liveFitnessData ?? 'UNKNOWN';

const doesSupportLiveFitnessData = (capability: CapabilitySupport) => capability === 'SUPPORTED';

function followCapability(onChange: (isDisabled: boolean) => void): void {
  // Each follower has its own value: with a shared one, only the first would be told about a
  // change.
  let lastSeen: CapabilitySupport | undefined;

  subscribe(() => {
    const capability = readCapability();
    if (capability === lastSeen) return;

    Log.debug(TAG, `capability liveFitnessData changed. Was ${lastSeen} is now ${capability}`);
    lastSeen = capability;
    onChange(!doesSupportLiveFitnessData(capability));
  });
}

/**
 * Whether live heart rate is off. True until the band has said that it supports it. `onChange` is
 * called with the answer at the store's next change, and then with each new one for as long as the
 * application runs.
 */
export async function isLiveHeartRateDisabled(
  onChange?: (isDisabled: boolean) => void,
): Promise<boolean> {
  if (onChange) followCapability(onChange);

  const capability = readCapability();
  if (doesSupportLiveFitnessData(capability)) return false;

  Log.debug(TAG, `liveFitnessData not supported (${capability})`);
  return true;
}
