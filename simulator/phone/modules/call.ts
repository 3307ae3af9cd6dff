import { simulatedState } from '#simulator/state';

import { appState } from './appState';

type CallStatus = 'none' | 'ringing' | 'talking';

const status = simulatedState<CallStatus>('phone.call', () => 'none', { fleeting: true });

function change(from: CallStatus, to: CallStatus) {
  if (status.get() !== from)
    throw new Error(`The phone's call is "${status.get()}", not "${from}".`);
  status.set(to);
}

/** Somebody calls. Ringing covers the application, and an answered call takes its place. */
export const call = {
  status: () => status.get(),

  ring() {
    change('none', 'ringing');
    if (appState.current() === 'active') appState.set('inactive');
  },
  decline() {
    change('ringing', 'none');
    if (appState.current() === 'inactive') appState.set('active');
  },
  answer() {
    change('ringing', 'talking');
    appState.leaveFor({ name: 'Phone', shows: 'A call' });
  },
  hangUp() {
    change('talking', 'none');
    appState.set('active');
  },
};
