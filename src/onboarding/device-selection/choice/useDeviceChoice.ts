import { useRef, useState } from 'react';

import {
  hasUserSkippedStoredAccessoryPairing,
  removeHasUserSkippedStoredAccessoryPairing,
} from '#connectivity/accessory';
import { OrvelDevice3, type DeviceName } from '#connectivity/devices';
import { saveUserPairedOrvelSolvy } from '#connectivity/removal';
import { logFailure, setChosenDeviceName, type OobeTransitions } from '#onboarding/progress';
import { executeWithTimeout } from '#platform/utilities';
import { describeFailure } from '#ui/strings';
import { toastApi } from '#ui/toasts';

import { findDeviceToReplace } from '../replacing/findDeviceToReplace';
import { getString } from '../strings';

interface Replacement {
  chosen: DeviceName;
  replaced: DeviceName;
  visible: boolean;
}

function showFailure(error: unknown): void {
  logFailure('Choosing a device')(error);
  toastApi.showToast({
    toastID: 'oobe_device_selection_error_toast',
    toastCategory: 'oobe',
    toastType: 'error',
    text: describeFailure(error, getString('oobe_device_selection_error')),
  });
}

/**
 * Stores the chosen device and completes the page. If another device has to be replaced first, it's
 * removed or kept.
 */
export function useDeviceChoice({ onTransition }: OobeTransitions) {
  const [replacement, setReplacement] = useState<Replacement>();
  const isChoosing = useRef(false);

  async function handOn(chosen: DeviceName, keepsDevice = false) {
    // Otherwise a restart would skip this band's pairing, as an earlier one was skipped.
    const takesBackSkip = chosen !== OrvelDevice3 && (await hasUserSkippedStoredAccessoryPairing());
    if (takesBackSkip) await removeHasUserSkippedStoredAccessoryPairing();
    if (keepsDevice) await saveUserPairedOrvelSolvy();
    await setChosenDeviceName(chosen);
    onTransition({
      DeviceSelected: {
        chosenDeviceName: chosen,
        keepsDevice,
        ...(takesBackSkip && { hadSkippedPairing: true }),
      },
    });
  }

  async function askOrHandOn(chosen: DeviceName) {
    const replaced = await executeWithTimeout(() => findDeviceToReplace(chosen));
    if (replaced) setReplacement({ chosen, replaced, visible: true });
    else await handOn(chosen);
  }

  function choose(chosen: DeviceName) {
    if (isChoosing.current) return;
    isChoosing.current = true;
    void askOrHandOn(chosen)
      .catch(showFailure)
      .finally(() => (isChoosing.current = false));
  }

  // The sheet keeps its texts while it slides out.
  const close = () => setReplacement((open) => open && { ...open, visible: false });

  const sheet = replacement && {
    visible: replacement.visible,
    deviceName: replacement.replaced,
    onCancel: close,
    onSettled(keepsDevice: boolean) {
      close();
      handOn(replacement.chosen, keepsDevice).catch(showFailure);
    },
  };
  return { choose, sheet };
}
