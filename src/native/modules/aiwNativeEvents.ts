import * as v from 'valibot';

import { nativeEvent } from '../nativeEvent';

// What happens on the phone during a camera workout.

export type ThermalState = 'nominal' | 'fair' | 'serious' | 'critical';

const Thermal = v.object({ state: v.picklist(['nominal', 'fair', 'serious', 'critical']) });
const Displays = v.object({
  /** Beside the phone's own. */
  externalDisplays: v.number(),
});

export interface AiwNativeEvents {
  callIncoming: unknown;
  callDialing: unknown;
  callConnected: unknown;
  /** Also of a call that was refused. */
  callDisconnected: unknown;
  /**
   * Something else on the phone sounds: a call, an alarm. A call's own event can come before or
   * after.
   */
  audioInterruptStarted: unknown;
  audioInterruptEnded: unknown;
  /** The headphones were pulled out, or have gone away. */
  oldAudioDeviceDisconnected: unknown;
  /** iOS alone: whatever has played or recorded sound has to begin anew. */
  mediaServiceReset: unknown;
  thermalStateChanged: { state: ThermalState };
  displaysChanged: { externalDisplays: number };
}

const aiwEvent = <Name extends keyof AiwNativeEvents>(
  name: Name,
  schema: v.GenericSchema<unknown, AiwNativeEvents[Name]>,
) => nativeEvent('AiwNativeEventEmitter', name, schema);

/** Each takes a listener, and returns the function that stops it. */
export const aiwNativeEvents = {
  callIncoming: aiwEvent('callIncoming', v.unknown()),
  callDialing: aiwEvent('callDialing', v.unknown()),
  callConnected: aiwEvent('callConnected', v.unknown()),
  callDisconnected: aiwEvent('callDisconnected', v.unknown()),
  audioInterruptStarted: aiwEvent('audioInterruptStarted', v.unknown()),
  audioInterruptEnded: aiwEvent('audioInterruptEnded', v.unknown()),
  oldAudioDeviceDisconnected: aiwEvent('oldAudioDeviceDisconnected', v.unknown()),
  mediaServiceReset: aiwEvent('mediaServiceReset', v.unknown()),
  thermalStateChanged: aiwEvent('thermalStateChanged', Thermal),
  displaysChanged: aiwEvent('displaysChanged', Displays),
};
