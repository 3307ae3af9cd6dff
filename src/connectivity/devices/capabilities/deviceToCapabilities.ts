/*
 * Works out what one device can do by joining a fixed table for its model with the phone's answers
 * about that very device. The device type is first mapped to a name, which selects the table row
 * and decides whether the phone is asked at all. The result covers a single device, and combining
 * several is left to the caller.
 */
import type { AccessoryCapabilities, CapabilitySupport } from '#core/store';
import type { BandCapability, DeviceTypeAndSerial } from '#native';

import { mapDeviceTypeWithDevice3Support, type DeviceName } from '../deviceNames';
import { DeviceCapabilityStore } from './DeviceCapabilityStore';

/** The capabilities of a device. Missing ones aren't known. */
export type DeviceCapabilities = Partial<AccessoryCapabilities>;

/**
 * The `Record` over `DeviceName` makes the compiler demand a row for each new name.
 */
const PLATFORM_CAPABILITIES: Record<DeviceName, DeviceCapabilities> = {
  rossel: { liveFitnessData: 'UNKNOWN', toneAnalysis: 'SUPPORTED' },
  qzv: { liveFitnessData: 'UNKNOWN', toneAnalysis: 'UNSUPPORTED' },
  orvel_device_3: { liveFitnessData: 'UNKNOWN', toneAnalysis: 'UNSUPPORTED' },
  unknown: { liveFitnessData: 'UNKNOWN', toneAnalysis: 'UNKNOWN' },
};

async function retrieveConnectivityCapabilities(
  name: DeviceName,
  device: DeviceTypeAndSerial,
): Promise<DeviceCapabilities> {
  // The four reported capabilities stay absent for an unknown model, and merging counts absent
  // ones as `UNKNOWN`, not as `UNSUPPORTED`.
  if (name === 'unknown') return {};

  async function ask(capability: BandCapability): Promise<CapabilitySupport> {
    const isSupported = await DeviceCapabilityStore.supportsCapabilityForDevice(device, capability);
    return isSupported ? 'SUPPORTED' : 'UNSUPPORTED';
  }

  // The names on the left match the questions by position, so both lists must keep the same order.
  // One failed question rejects the whole call.
  const [hapticFeedback, textMessageForwarding, phoneCalls, mediaControls] = await Promise.all([
    ask('HapticFeedback'),
    ask('TextMessageForwarding'),
    ask('PhoneCalls'),
    ask('MediaControls'),
  ]);
  return { hapticFeedback, textMessageForwarding, phoneCalls, mediaControls };
}

/**
 * The capabilities of a device: those of its model, and what the phone knows about the device
 * itself.
 */
export async function deviceToCapabilities(
  deviceType: string,
  serialNumber: string,
): Promise<DeviceCapabilities> {
  const name = mapDeviceTypeWithDevice3Support(deviceType);
  const reported = await retrieveConnectivityCapabilities(name, { deviceType, serialNumber });
  return { ...PLATFORM_CAPABILITIES[name], ...reported };
}
