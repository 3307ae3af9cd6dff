import type { OrvelDeviceName } from '#connectivity/devices';

import type { PairingHelpAssets, PairingTutorialAssets } from './PairingAssets';
import {
  createQzvPairingHelpBottomSheetAssetsHelper,
  createQzvPairingTutorialAssetsHelper,
} from './qzvAssets';
import {
  createRosselPairingHelpBottomSheetAssetsHelper,
  createRosselPairingTutorialAssetsHelper,
} from './rosselAssets';

/** Returns a band's texts and pictures. An unknown one gets those of the band without a screen. */
export function createAssetsHelper(
  deviceName: OrvelDeviceName,
): PairingHelpAssets & PairingTutorialAssets {
  return deviceName === 'qzv'
    ? {
        ...createQzvPairingTutorialAssetsHelper(),
        ...createQzvPairingHelpBottomSheetAssetsHelper(),
      }
    : {
        ...createRosselPairingTutorialAssetsHelper(),
        ...createRosselPairingHelpBottomSheetAssetsHelper(),
      };
}
