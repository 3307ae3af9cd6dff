import * as v from 'valibot';

import { ifReadable } from '../ifReadable';
import { nativeEvent } from '../nativeEvent';
import { openText } from '../openText';
import { AccessorySchema, DeviceInformationSchema, type AccessorySessionStatus } from './accessory';

export type ScannerEventValue = 'Started' | 'AccessoryFound' | 'Completed' | 'Cancelled' | 'Failed';

export type SessionEventValue =
  | 'Created'
  | 'Connected'
  | 'Disconnected'
  | 'Failed'
  | 'Released'
  | 'Disposed'
  | 'TransportChanged';

export type LinkEventValue = 'Linked' | 'LinkFailed' | 'Unlinked' | 'UnlinkFailed';

const FirmwareUpdateSchema = v.object({
  state: v.picklist(['Idle', 'InProgress', 'Completed', 'CompletedWithError', 'Unknown']),
  /** The progress, from 0 to 1. */
  progress: ifReadable(v.number()),
});
export type FirmwareUpdateState = v.InferOutput<typeof FirmwareUpdateSchema>['state'];

const LiveFitnessCategorySchema = v.picklist(['heartRate', 'steps', 'calories']);
export type LiveFitnessCategory = v.InferOutput<typeof LiveFitnessCategorySchema>;

function bandEvent<const Type extends string, Value extends v.GenericSchema>(
  payloadType: Type,
  payloadValue: Value,
) {
  return v.object({
    payloadType: v.literal(payloadType),
    accessory: AccessorySchema,
    payloadValue,
  });
}

const ConnectivityEventSchema = v.variant('payloadType', [
  v.object({
    payloadType: v.literal('ScannerEvent'),
    /** The band that was found. */
    accessory: ifReadable(AccessorySchema),
    payloadValue: openText<ScannerEventValue>(),
  }),
  bandEvent('SessionEvent', openText<SessionEventValue>()),
  bandEvent('LinkEvent', openText<LinkEventValue>()),
  bandEvent('AccessorySessionEvent', openText<AccessorySessionStatus>()),
  bandEvent('DeviceInformationEvent', DeviceInformationSchema),
  bandEvent('FirmwareUpdateStatusEvent', FirmwareUpdateSchema),
  // The band has a log that can be read: 0 is its usual one, and 1 that of a crash.
  bandEvent('AccessoryLogEvent', v.object({ logType: v.number() })),
  // A changed setting. The payload is the record's header and payload in Base64.
  bandEvent('AccessorySettingEvent', v.string()),
  // Live data. The payload is a Base64 text with biometric data points.
  bandEvent('LiveFitnessDataEvent', v.string()),
  // The band has ended the live stream of these categories by itself.
  bandEvent('StopLiveFitnessDataEvent', v.fallback(v.array(LiveFitnessCategorySchema), [])),
  // These two events contain the reasons why no audio can be captured, like the state
  // "AudioCapturePossible".
  bandEvent('MicrophoneStateEvent', v.number()),
  bandEvent('MicrophoneAudioCapturePossibleStateEvent', v.number()),
  bandEvent('MicrophoneAudioCaptureOngoingStateEvent', v.boolean()),
  bandEvent('BleHeartRateBroadcastEnabledStateEvent', v.object({ enabled: v.boolean() })),
  bandEvent('BleHeartRatePairedDevicesStateEvent', v.number()),
  // A change of a state that doesn't have its own event.
  bandEvent(
    'AccessoryStateEvent',
    v.object({ name: v.string(), value: v.union([v.boolean(), v.number()]) }),
  ),
]);

export type ConnectivityEvent = v.InferOutput<typeof ConnectivityEventSchema>;

export interface ConnectivityEvents {
  ConnectivityEvent: ConnectivityEvent;
}

/** Listens to events of all bands. Unknown types are reported and dropped. */
export const addConnectivityEventListener = nativeEvent<ConnectivityEvent>(
  'Connectivity',
  'ConnectivityEvent',
  ConnectivityEventSchema,
);
