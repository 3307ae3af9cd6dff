/*
 * Forwards capability questions to the native module and wraps each call in metrics. Arguments and
 * answers pass through this code unchanged, and nothing is cached here, so each call asks the
 * native side again.
 */
import {
  NativeDeviceCapabilities,
  type DeviceCapabilitiesModule,
  type DeviceTypeAndSerial,
} from '#native';
import { createMetrics, DECORATED_METRICS } from '#platform/metrics';

/**
 * The keys under `metrics` match the names given to `decorateAsync` below. A newly decorated
 * method needs its entry here too.
 */
const { decorateAsync } = createMetrics({
  serviceName: 'DeviceCapabilityStoreApp',
  pivots: ['OrvelDeviceType'],
  metrics: {
    getDevicesWithCapability: DECORATED_METRICS,
    supportsCapabilityForDevice: DECORATED_METRICS,
  },
});

/** Finds the capabilities of single devices by their names. */
export const DeviceCapabilityStore: DeviceCapabilitiesModule = {
  getDevicesWithCapability: decorateAsync('getDevicesWithCapability')(async (capability: string) =>
    NativeDeviceCapabilities.getDevicesWithCapability(capability),
  ),
  supportsCapabilityForDevice: decorateAsync('supportsCapabilityForDevice')(
    async (device: DeviceTypeAndSerial, capability: string) =>
      NativeDeviceCapabilities.supportsCapabilityForDevice(device, capability),
  ),
};
