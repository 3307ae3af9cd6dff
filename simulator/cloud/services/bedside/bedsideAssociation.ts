/*
 * Removes a device from the account that the bearer token stands for. The type and serial number
 * in the path must both match one of that account's devices; otherwise nothing is deregistered and
 * the answer is a 404 with its own error type.
 */
import { deregisterDevice } from '#simulator/people';

import { done, json } from '../../serving/answers';
import type { Service } from '../../serving/Service';
import { findDevice } from './accountDevices';

const HOST = 'bedside-association.simulated.test';

/** Takes devices out of accounts. They come in over the phone's device discovery. */
export const bedsideAssociation = {
  host: HOST,
  settings: { bedsideAssociationHost: HOST },
  routes: {
    /** @invented */ 'DELETE /v1/associations/:deviceType/:serialNumber': (request, parameters) => {
      const device = findDevice(request, parameters);
      if (!device) {
        const message = 'The account has no such device.';
        return json({ status: 404, type: 'DEVICE_NOT_FOUND', message }, 404);
      }
      deregisterDevice(device.identifier);
      return done();
    },
  },
} satisfies Service;
