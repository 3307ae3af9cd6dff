/*
 * Finds the endpoint of a device's wake-up light through GraphQL, and previews a brightness
 * through the lighting service. It adds no metrics of its own, so one object serves all
 * registrations.
 */
import * as v from 'valibot';

import { graphOperations, lightingRoutes } from '#bedside/contract';
import { anyAnswer } from '#bedside/requests';

import type { SmartLightsApi } from './AlarmServices';
import { askLighting } from './askLighting';
import { askGraph } from './graph/askGraph';

/**
 * A device that hasn't registered its light yet has no endpoint, and `getEndpointId` then answers
 * undefined.
 */
const Answer = v.object({ wakeLightEndpoint: v.nullish(v.object({ id: v.string() })) });

export const smartLightsApi: SmartLightsApi = {
  async getEndpointId(serialNumber) {
    const query = graphOperations.getWakeLightEndpoint;
    const { wakeLightEndpoint } = await askGraph({ query }, { serialNumber }, Answer);
    return wakeLightEndpoint?.id;
  },

  async previewBrightness(deviceType, serialNumber, brightness) {
    const parameters = { deviceType, serialNumber };
    await askLighting(lightingRoutes.previewBrightness, parameters, anyAnswer, {
      body: { brightness },
    });
  },
};
