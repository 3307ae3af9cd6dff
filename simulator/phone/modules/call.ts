import { simulatedState } from '#simulator/state';

import { appState } from './appState';
import { type AudioOrder, tellCallEvent } from './interruptions';
import { tellPhoneEvent } from './phoneEvents';

type CallStatus = 'none' | 'ringing' | 'talking';

const status = simulatedState<CallStatus>('phone.call', () => 'none', { fleeting: true });

const audioOrder = simulatedState<AudioOrder>('phone.call.audio', () => 'audio last', {
  fleeting: true,
});

function change(from: CallStatus, to: CallStatus) {
  if (status.get() !== from)
    throw new Error(`The phone's call is "${status.get()}", not "${from}".`);
  status.set(to);
}

/** Phone calls. Ringing is a banner above the application, and an answered call takes its place. */
export const call = {
  status: () => status.get(),

  /**
   * Makes the phone ring. `order` is whether it first tells of the call or of its sound, until the
   * call is over.
   */
  ring(order: AudioOrder = 'audio last') {
    change('none', 'ringing');
    audioOrder.set(order);
    tellPhoneEvent('callIncoming');
    tellCallEvent('callIncoming', 'audioInterruptStarted', order);
  },
  decline() {
    change('ringing', 'none');
    tellPhoneEvent('notificationEnded');
    tellCallEvent('callDisconnected', 'audioInterruptEnded', audioOrder.get());
  },
  answer() {
    change('ringing', 'talking');
    tellPhoneEvent('callConnected');
    tellCallEvent('callConnected');
    appState.leaveFor({ name: 'Phone', shows: 'A call' });
  },
  hangUp() {
    change('talking', 'none');
    tellPhoneEvent('notificationEnded');
    tellCallEvent('callDisconnected', 'audioInterruptEnded', audioOrder.get());
    appState.set('active');
  },

  /** Calls somebody. */
  dial() {
    change('none', 'talking');
    audioOrder.set('audio last');
    tellCallEvent('callDialing', 'audioInterruptStarted');
    appState.leaveFor({ name: 'Phone', shows: 'A call' });
  },
};
