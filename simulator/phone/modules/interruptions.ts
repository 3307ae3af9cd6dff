import type { AiwNativeEvents, ThermalState } from '#native';

import { simulateModule } from '../bridge/simulateModule';
import { tellPhoneEvent } from './phoneEvents';
import { platform } from './platform';

const { emit } = simulateModule<object, AiwNativeEvents>('AiwNativeEventEmitter', {});

export type CallEvent = 'callIncoming' | 'callDialing' | 'callConnected' | 'callDisconnected';
type AudioEvent = 'audioInterruptStarted' | 'audioInterruptEnded';

/** Whether the phone first tells of a call or of its sound. Phones differ in that. */
export type AudioOrder = 'audio first' | 'audio last';

export function tellCallEvent(call: CallEvent, audio?: AudioEvent, order?: AudioOrder): void {
  if (audio && order === 'audio first') emit(audio, null);
  emit(call, null);
  if (audio && order !== 'audio first') emit(audio, null);
}

const headphoneFollowers = new Set<() => void>();

/** Lets the phone react as the headphones are pulled out, or run out of power. */
export function followHeadphones(follow: () => void): void {
  headphoneFollowers.add(follow);
}

/** Interruptions other than calls. */
export const interruptions = {
  soundAlarm: () => emit('audioInterruptStarted', null),
  stopAlarm() {
    emit('audioInterruptEnded', null);
    tellPhoneEvent('notificationEnded');
  },
  pullOutHeadphones() {
    for (const follow of headphoneFollowers) follow();
    emit('oldAudioDeviceDisconnected', null);
  },
  /** Restarts the phone's sound service, as after a crash. Only iOS tells the application. */
  resetMediaService() {
    if (platform.current().name === 'ios') emit('mediaServiceReset', null);
  },
  heatUp: (state: ThermalState) => emit('thermalStateChanged', { state }),
  connectDisplays: (externalDisplays: number) => emit('displaysChanged', { externalDisplays }),
};
