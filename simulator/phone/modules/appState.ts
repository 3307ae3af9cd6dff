import type { AppStateEvents, AppStateModule, AppStateStatus } from '#native';
import { simulatedState } from '#simulator/state';

import { simulateModule } from '../bridge/simulateModule';

const status = simulatedState<AppStateStatus>('phone.appState', () => 'active', { fleeting: true });

const { emit } = simulateModule<AppStateModule, AppStateEvents>('AppState', {
  get currentState() {
    return status.get();
  },
});

export const appState = {
  current: () => status.get(),

  set(next: AppStateStatus) {
    if (next === status.get()) return;
    status.set(next);
    emit('change', next);
  },
};
