import {
  commonInit,
  commonManifestStore,
  dispatch,
  initializeStatumFromManifests,
} from '#core/store';
import { simulatedPhone } from '#simulator/phone';

import { deviceInformationHandler, initializeDeviceInformationHandler } from '.';

/** Signed in without a device, and started as far as the devices need it. */
export function startWithoutDevices(): void {
  simulatedPhone.reset({ signedIn: true });
  initializeStatumFromManifests({ common: commonManifestStore });
  dispatch(commonInit());
  initializeDeviceInformationHandler(deviceInformationHandler);
}
