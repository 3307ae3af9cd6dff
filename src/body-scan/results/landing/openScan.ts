import { navigate } from '#core/navigation';

import { vbcMetricsRecorder } from '../../common';

export function openScan(): void {
  vbcMetricsRecorder.startLatencyTimer('VBCTakeScanToCF');
  navigate('TwirlCaptureNavigationWrapper', {});
}
