import { useIsBandWell } from '#connectivity/devices';
import { useStoreSelector } from '#core/store';
import type { FirmwareInformation } from '#native';

interface BandForSchedules {
  /** "ConnectedAndHealthy", the band's connection status where it is neither, or null at first. */
  sessionStatus: string | null;
  firmwareInformation: FirmwareInformation | null;
}

/** What a screen has to know before it sends the band a schedule. */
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

/** Whether the band still lacks an enrolled person's voice, or their hours. */
export const useIsBandWithoutVoice = (): boolean =>
  useStoreSelector(({ verrinDomain }) => {
    const { accessory, enrollment } = verrinDomain ?? {};
    return enrollment?.enrollmentStatus === true && accessory?.deviceAudioCaptureIntended === false;
  });
