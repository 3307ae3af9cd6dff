import type { TaggedLogger } from '#camera-workouts/vocabulary';
import { NativeUtils } from '#native';
import { BuildInfo } from '#platform/utilities';

import { ComponentTag } from '../files/ComponentTag';

export interface DeviceState {
  isCharging(): Promise<boolean>;
  /** Returns the battery level in percent. */
  getBatteryLevel(): Promise<number>;
  dispose(): void;
}

// The simulator has no battery. It's always charging, and its level falls a little with each
// reading.
let simulatedLevel = 40 + Math.floor(Math.random() * 50);

export function createDeviceState({ logger }: { logger: TaggedLogger }): DeviceState {
  const log = logger.withTag(ComponentTag.DeviceState);
  return {
    isCharging: async () => BuildInfo.isSimulator() || NativeUtils.isCharging(),
    async getBatteryLevel() {
      if (!BuildInfo.isSimulator()) return NativeUtils.getBatteryLevel();
      simulatedLevel -= 0.1;
      return simulatedLevel;
    },
    dispose: () => log.info('Disposing DeviceState'),
  };
}
