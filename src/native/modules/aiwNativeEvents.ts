import * as v from 'valibot';

import { nativeEvent } from '../nativeEvent';

// Events on the phone during a camera workout.

export type ThermalState = 'nominal' | 'fair' | 'serious' | 'critical';

const Thermal = v.object({ state: v.picklist(['nominal', 'fair', 'serious', 'critical']) });
const Displays = v.object({
  /** The number of displays besides the phone's own. */
  externalDisplays: v.number(),
});

export interface AiwNativeEvents {
  // From Android 12 on, the shell learns of calls by `AudioManager.addOnModeChangedListener`. A
  // `TelephonyCallback` needs `READ_PHONE_STATE`, for which nobody is asked here.
  callIncoming: unknown;
  callDialing: unknown;
  callConnected: unknown;
  /** A call has ended or was refused. */
  callDisconnected: unknown;
  /**
   * Another sound has started on the phone, such as a call or an alarm. A call's own event can come
   * before or after this. The application's own films and sounds don't count, so Android's shell
   * goes by the usage that an `AudioPlaybackCallback` names. It can't go by the audio focus, as that
   * belongs to the film.
   */
  audioInterruptStarted: unknown;
  audioInterruptEnded: unknown;
  /** The headphones were removed or disconnected. */
  oldAudioDeviceDisconnected: unknown;
  /** On iOS, everything that plays or records sound has to start again. */
  mediaServiceReset: unknown;
  thermalStateChanged: { state: ThermalState };
  displaysChanged: { externalDisplays: number };
}

const aiwEvent = <Name extends keyof AiwNativeEvents>(
  name: Name,
  schema: v.GenericSchema<unknown, AiwNativeEvents[Name]>,
) => nativeEvent('AiwNativeEventEmitter', name, schema);

/** Functions that add a listener, and return a function that removes it. */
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
