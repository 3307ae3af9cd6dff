import {
  deviceInformationHandler,
  initializeDeviceInformationHandler,
} from '#connectivity/devices';
import {
  commonInit,
  commonManifestStore,
  dispatch,
  initializeStatumFromManifests,
} from '#core/store';
import { rivuzeVbcManifest } from '#manifest/body-scan';
import { simulatedPhone } from '#simulator/phone';
import { forgetPerson } from '#simulator/testing';

import { clearPreferencesInAsyncStorage } from './push/preferenceStorage';

/** Signed in, with notices allowed. */
export async function preparePhone(options: { paired?: boolean } = {}): Promise<void> {
  simulatedPhone.reset({ signedIn: true, ...options });
  simulatedPhone.notifications.setStatus('Authorized');
  initializeStatumFromManifests({ common: commonManifestStore, vbcDomain: rivuzeVbcManifest });
  dispatch(commonInit());
  initializeDeviceInformationHandler(deviceInformationHandler);
  await forgetPerson();
  await clearPreferencesInAsyncStorage();
}
