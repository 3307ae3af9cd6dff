import type { AppStateEvents, AppStateModule, AppStateStatus } from '#native';
import { simulatedState, subscribeToSimulatedState } from '#simulator/state';

import { simulateModule } from '../bridge/simulateModule';
import { platform } from './platform';

interface OtherApplication {
  name: string;
  /** What the other application was asked to show, such as an address. */
  shows: string;
}

const status = simulatedState<AppStateStatus>('phone.appState', () => 'active', { fleeting: true });
const inFront = simulatedState<OtherApplication | null>('phone.otherApplication', () => null, {
  fleeting: true,
});
const isCovered = simulatedState('phone.isCovered', () => false, { fleeting: true });

const { emit } = simulateModule<AppStateModule, AppStateEvents>('AppState', {
  get currentState() {
    return status.get();
  },
});

const followers = new Set<() => void>();
let latest = status.get();

// A new phone also has the application in front.
subscribeToSimulatedState(() => {
  if (status.get() === latest) return;
  latest = status.get();
  for (const follow of followers) follow();
});

/**
 * Lets the phone react as the application comes and goes. The application hears of it afterwards.
 */
export function followAppState(follow: () => void): void {
  followers.add(follow);
}

export const appState = {
  current: () => status.get(),

  set(next: AppStateStatus) {
    isCovered.set(false);
    if (next === status.get()) return;
    inFront.set(null);
    status.set(next);
    emit('change', next);
  },

  /** Opens another application, until ours is "active" again. */
  leaveFor(other: OtherApplication) {
    appState.set('background');
    inFront.set(other);
  },
  otherApplication: () => inFront.get(),

  /** Whether a page of the system covers the application, which is seen behind it. */
  isCovered: () => isCovered.get(),

  /**
   * Waits for an answer on a page of the system that covers the application. Android's is an activity
   * of its own, which brings ours into the background, and hands on the answer once ours is back.
   */
  async whileCovered<Answer>(answer: Promise<Answer>): Promise<Answer> {
    const isAndroid = platform.current().name === 'android';
    const covered = isAndroid ? 'background' : 'inactive';
    const uncover = () => {
      if (isCovered.get()) appState.set('active');
    };

    appState.set(covered);
    isCovered.set(true);
    await answer;
    if (isAndroid) uncover();
    else setTimeout(uncover);
    return answer;
  },
};
