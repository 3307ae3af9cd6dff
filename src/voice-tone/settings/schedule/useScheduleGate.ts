import { useState } from 'react';

import { isValidFirmware, SCHEDULE_FIRMWARE_VERSION, useAccessoryState } from '../../data/band';
import { vbmCounterMetricsRecorder, vbmDomainLogEvent } from '../../features';

type Obstacle = 'not connected' | 'old firmware';

const recordRate = (name: string, value: number) =>
  vbmCounterMetricsRecorder.recordCounter(name, 'rate', value);

/**
 * Checks whether the band can take a schedule now. If not, the obstacle shows until it is
 * dismissed.
 */
export function useScheduleGate() {
  const { sessionStatus, firmwareInformation } = useAccessoryState();
  const [obstacle, setObstacle] = useState<Obstacle | null>(null);

  function findObstacle(): Obstacle | null {
    if (sessionStatus !== 'ConnectedAndHealthy') return 'not connected';
    return isValidFirmware(SCHEDULE_FIRMWARE_VERSION, firmwareInformation) ? null : 'old firmware';
  }

  function pass(): boolean {
    const found = findObstacle();
    setObstacle(found);
    return found === null;
  }

  /** Does the same check, and records it under the place where it was needed. */
  function passAndRecord(origin: string): boolean {
    const found = findObstacle();
    recordRate('VbmScheduleSettingsBandNotConnectedError', found === 'not connected' ? 1 : 0);
    if (found === 'not connected') {
      void vbmDomainLogEvent({
        name: 'vbm_time_windows_band_not_connected',
        attributes: { origin },
        metrics: {},
      });
    } else {
      recordRate('VbmScheduleSettingsFwUpdateRequiredError', found ? 1 : 0);
    }
    if (found === 'old firmware') {
      void vbmDomainLogEvent({
        name: 'vbm_time_windows_fw_update_required',
        attributes: { firmwareVersion: String(firmwareInformation?.version), origin },
        metrics: {},
      });
    }
    setObstacle(found);
    return found === null;
  }

  return { obstacle, dismiss: () => setObstacle(null), pass, passAndRecord };
}

export type ScheduleGate = ReturnType<typeof useScheduleGate>;
