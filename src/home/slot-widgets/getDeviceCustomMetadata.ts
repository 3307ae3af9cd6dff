import { getPairedDevices } from '#connectivity/devices';
import { deviceTypeNameMap, getDeviceOobeDateTime } from '#home/device-onboarding';
import { metricsRecorder, slotWidgetsLog } from '#home/feed';
import { describeError, executeWithTimeout, monotonicNow } from '#platform/utilities';

const TIME_LIMIT_MS = 2000;

async function readEpochs(): Promise<Record<string, string>> {
  const devices = await getPairedDevices();
  const names = devices.flatMap(({ namespace }) => deviceTypeNameMap.get(namespace) ?? []);
  const entries = await Promise.all(
    names.map(async (name) => {
      const epoch = (await getDeviceOobeDateTime(name))?.toUnixInteger();
      return epoch ? [[`oobeEpoch_${name}`, String(epoch)] as const] : [];
    }),
  );
  return Object.fromEntries(entries.flat());
}

/**
 * When each of the account's devices was set up, in seconds since the epoch. It never rejects:
 * the service then chooses as for somebody without devices.
 */
export async function getDeviceCustomMetadata(): Promise<Record<string, string>> {
  const startedAt = monotonicNow();
  try {
    const epochs = await executeWithTimeout(readEpochs, TIME_LIMIT_MS);
    const elapsed = monotonicNow() - startedAt;
    metricsRecorder.recordDuration('getDevicesInfo', 'ExecutionTime, Success', elapsed);
    return epochs;
  } catch (error) {
    slotWidgetsLog.warn(`[getDevicesInfo] The devices are unknown: ${describeError(error)}`);
    return {};
  }
}
