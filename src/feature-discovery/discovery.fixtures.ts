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
import { Authentication } from '#platform/authentication';
import { simulatedPhone } from '#simulator/phone';

import { clearPreferencesInAsyncStorage } from './push/preferenceStorage';

/** Signed in, with notices allowed. */
export async function preparePhone(options: { paired?: boolean } = {}): Promise<void> {
  simulatedPhone.reset({ signedIn: true, ...options });
  simulatedPhone.notifications.setStatus('Authorized');
  initializeStatumFromManifests({ common: commonManifestStore });
  dispatch(commonInit());
  initializeDeviceInformationHandler(deviceInformationHandler);
  // What the last test has left in memory goes with its person.
  await Authentication.clearCurrentPersonId();
  await Authentication.setCurrentPersonId('person-maya');
  await clearPreferencesInAsyncStorage();
}
