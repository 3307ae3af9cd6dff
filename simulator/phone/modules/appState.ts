import type { AppStateEvents, AppStateModule, AppStateStatus } from '#native';
import { simulatedState } from '#simulator/state';

import { simulateModule } from '../bridge/simulateModule';

interface OtherApplication {
  name: string;
  /** What it was asked to show, such as an address. */
  shows: string;
}

const status = simulatedState<AppStateStatus>('phone.appState', () => 'active', { fleeting: true });
const inFront = simulatedState<OtherApplication | null>('phone.otherApplication', () => null, {
  fleeting: true,
});

const { emit } = simulateModule<AppStateModule, AppStateEvents>('AppState', {
  get currentState() {
    return status.get();
  },
});

export const appState = {
  current: () => status.get(),

  set(next: AppStateStatus) {
    if (next === status.get()) return;
    inFront.set(null);
    status.set(next);
    emit('change', next);
  },

  /** Another application comes to the front, until ours is "active" again. */
  leaveFor(other: OtherApplication) {
    appState.set('background');
    inFront.set(other);
  },
  otherApplication: () => inFront.get(),
};
