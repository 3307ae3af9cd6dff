import { useIsBandWell } from '#connectivity/devices';
import { useStoreSelector } from '#core/store';
import type { FirmwareInformation } from '#native';

interface BandForSchedules {
  /**
   * The session's status: "ConnectedAndHealthy", or another connection status of the band. Null at
   * first.
   */
  sessionStatus: string | null;
  firmwareInformation: FirmwareInformation | null;
}

/** The band's state that a screen needs before it sends a schedule. */
export function useAccessoryState(): BandForSchedules {
  const isWell = useIsBandWell();
  const status = useStoreSelector(({ common }) => common?.accessory.accessoryStatus) ?? 'Undefined';
  const firmware = useStoreSelector(({ common }) => common?.accessory.firmwareInformation);

  const otherStatus = status === 'Undefined' ? null : status;
  return {
    sessionStatus: isWell ? 'ConnectedAndHealthy' : otherStatus,
    firmwareInformation: firmware ?? null,
  };
}

/** Whether the band still lacks the voice or the schedule of an enrolled person. */
export const useIsBandWithoutVoice = (): boolean =>
  useStoreSelector(({ verrinDomain }) => {
    const { accessory, enrollment } = verrinDomain ?? {};
    return enrollment?.enrollmentStatus === true && accessory?.deviceAudioCaptureIntended === false;
  });
