import { simulatedState } from '#simulator/state';

import { appState } from './appState';
import { tellPhoneEvent } from './phoneEvents';

type CallStatus = 'none' | 'ringing' | 'talking';

const status = simulatedState<CallStatus>('phone.call', () => 'none', { fleeting: true });

function change(from: CallStatus, to: CallStatus) {
  if (status.get() !== from)
    throw new Error(`The phone's call is "${status.get()}", not "${from}".`);
  status.set(to);
}

/** Somebody calls. Ringing is a banner above the application, and an answered call takes its place. */
export const call = {
  status: () => status.get(),

  ring() {
    change('none', 'ringing');
    tellPhoneEvent('callIncoming');
  },
  decline() {
    change('ringing', 'none');
    tellPhoneEvent('notificationEnded');
  },
  answer() {
    change('ringing', 'talking');
    tellPhoneEvent('callConnected');
    appState.leaveFor({ name: 'Phone', shows: 'A call' });
  },
  hangUp() {
    change('talking', 'none');
    tellPhoneEvent('notificationEnded');
    appState.set('active');
  },

  /** Something else has come up and gone, such as an alarm. */
  endNotification: () => tellPhoneEvent('notificationEnded'),
};
