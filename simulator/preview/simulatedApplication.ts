import { simulatedPhone } from '#simulator/phone';
import { simulatedState } from '#simulator/state';

const { appState } = simulatedPhone;

const running = simulatedState('preview.running', () => false, { fleeting: true });
// The number of starts. It isn't simulated state, because a reset must not make a new run look like
// an earlier one.
let starts = 0;

/** Leaves the application. A phone passes through "inactive" on its way to the background. */
function leave() {
  if (appState.current() === 'active') appState.set('inactive');
  appState.set('background');
}

/** Taps the application's icon, which starts it or brings it back. */
function open() {
  appState.set('active');
  if (running.get()) return;
  starts += 1;
  running.set(true);
}

/** Taps a link to the application. */
function openLink(url: string) {
  simulatedPhone.links.tap(url);
  open();
}

function kill() {
  simulatedPhone.kill();
  running.set(false);
}

function restart() {
  kill();
  open();
}

/** The application as the phone runs it, in the preview's frame. */
export const simulatedApplication = {
  isRunning: () => running.get(),
  isOnScreen: () => running.get() && (appState.current() !== 'background' || appState.isCovered()),
  countStarts: () => starts,
  open,
  openLink,
  leave,
  kill,
  restart,
};
