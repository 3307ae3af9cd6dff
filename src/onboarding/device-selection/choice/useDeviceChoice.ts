import { useRef, useState } from 'react';

import {
  hasUserSkippedStoredAccessoryPairing,
  removeHasUserSkippedStoredAccessoryPairing,
} from '#connectivity/accessory';
import { OrvelDevice3, type DeviceName } from '#connectivity/devices';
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

/** A choice is stored and handed on, once the device that stands in its way is removed. */
export function useDeviceChoice({ onTransition }: OobeTransitions) {
  const [replacement, setReplacement] = useState<Replacement>();
  const isChoosing = useRef(false);

  async function handOn(chosen: DeviceName) {
    // Else a restart during this band's pairing would take it for the one that was skipped.
    const takesBackSkip = chosen !== OrvelDevice3 && (await hasUserSkippedStoredAccessoryPairing());
    if (takesBackSkip) await removeHasUserSkippedStoredAccessoryPairing();
    await setChosenDeviceName(chosen);
    onTransition({
      DeviceSelected: {
        chosenDeviceName: chosen,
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

  // The sheet keeps its texts while it slides away.
  const close = () => setReplacement((open) => open && { ...open, visible: false });

  const sheet = replacement && {
    visible: replacement.visible,
    deviceName: replacement.replaced,
    onCancel: close,
    onRemoved() {
      close();
      handOn(replacement.chosen).catch(showFailure);
    },
  };
  return { choose, sheet };
}
