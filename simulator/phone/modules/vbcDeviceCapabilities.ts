import type { VbcDeviceCapabilitiesModule } from '#native';
import { simulatedState } from '#simulator/state';

import { simulateModule } from '../bridge/simulateModule';

const drawsBodyModels = simulatedState('phone.drawsBodyModels', () => true);

simulateModule<VbcDeviceCapabilitiesModule>('VbcDeviceCapabilities', {
  get BODY_MODEL_RENDERING() {
    return drawsBodyModels.get();
  },
});

export const capabilities = {
  drawsBodyModels: () => drawsBodyModels.get(),
  /** Sets whether the phone can draw body models. It only matters on Android. */
  setDrawsBodyModels: drawsBodyModels.set,
};
