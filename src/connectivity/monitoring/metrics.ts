import { Connectivity, type Accessory } from '#connectivity/accessory';
import {
  applyDecorators,
  createMetrics,
  platformMetricRecorder,
  successRatePromiseFunction,
  timedPromiseFunction,
} from '#platform/metrics';
import { getAppState, Log } from '#platform/utilities';

export const CONNECTIVITY_SERVICE = 'BluetoothConnectivity';

export const deviceMonitoringMetrics = createMetrics({ serviceName: 'RivuzeDeviceMonitoring' });

/** Counts a session when the phone wakes the application for an event of the band. */
export function handleBluetoothEventForAppSessionMetric(): void {
  if (getAppState() !== 'background') return;

  Log.debug('SessionStarted', 'Emitting backgournd session started metric');
  platformMetricRecorder.recordCounter('SessionStarted', 'Count');
}

export const getAllFitnessData = applyDecorators(
  CONNECTIVITY_SERVICE,
  'getAllFitnessData',
  timedPromiseFunction,
  successRatePromiseFunction,
)(async (band: Accessory) => Connectivity.getAllFitnessData(band));
