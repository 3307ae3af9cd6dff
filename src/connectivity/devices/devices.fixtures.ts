import {
  commonInit,
  commonManifestStore,
  dispatch,
  initializeStatumFromManifests,
} from '#core/store';
import { simulatedPhone } from '#simulator/phone';

import { deviceInformationHandler, initializeDeviceInformationHandler } from '.';

/** Signs in without a device, and starts what the devices need. */
export function startWithoutDevices(): void {
  simulatedPhone.reset({ signedIn: true });
  initializeStatumFromManifests({ common: commonManifestStore });
  dispatch(commonInit());
  initializeDeviceInformationHandler(deviceInformationHandler);
}
