import type { Report } from '../BandEvent';
import type { NamedStates } from '../BandState';
import type { BandIdentity } from '../models';

export function reportMicrophone({ model }: BandIdentity, reasons: number): Report[] {
  if (!model.capabilities.includes('ToneAnalysis')) return [];
  return [
    { payloadType: 'MicrophoneAudioCapturePossibleStateEvent', payloadValue: reasons },
    { payloadType: 'MicrophoneStateEvent', payloadValue: reasons },
  ];
}

function reportState(identity: BandIdentity, name: string, value: boolean | number): Report[] {
  switch (name) {
    case 'AudioCapturePossible':
      return reportMicrophone(identity, Number(value));
    case 'AudioCaptureOngoing':
      return [{ payloadType: 'MicrophoneAudioCaptureOngoingStateEvent', payloadValue: !!value }];
    case 'BleHeartRateBroadcastEnabled':
      return [
        {
          payloadType: 'BleHeartRateBroadcastEnabledStateEvent',
          payloadValue: { enabled: !!value },
        },
      ];
    case 'BleHeartRatePairedDevices':
      return [{ payloadType: 'BleHeartRatePairedDevicesStateEvent', payloadValue: Number(value) }];
    default:
      return [{ payloadType: 'AccessoryStateEvent', payloadValue: { name, value } }];
  }
}

export function reportStates(identity: BandIdentity, states: Partial<NamedStates>): Report[] {
  return Object.entries(states).flatMap(([name, value]) => reportState(identity, name, value));
}
