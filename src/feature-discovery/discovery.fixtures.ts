/*
 * Brings the simulated phone and the store to a known state before a test. The store has to exist
 * before `commonInit` is dispatched, as `dispatch` throws without one.
 */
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

/** Prepares a phone on which somebody is signed in, and notices are allowed. */
export async function preparePhone(options: { paired?: boolean } = {}): Promise<void> {
  // The reset comes first, so that it can't undo the permission that is set after it.
  simulatedPhone.reset({ signedIn: true, ...options });
  simulatedPhone.notifications.setStatus('Authorized');
  initializeStatumFromManifests({ common: commonManifestStore, vbcDomain: rivuzeVbcManifest });
  dispatch(commonInit());
  initializeDeviceInformationHandler(deviceInformationHandler);
  await forgetPerson();
  await clearPreferencesInAsyncStorage();
}
