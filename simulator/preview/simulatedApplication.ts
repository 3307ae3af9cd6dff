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

/** Lets the application read what it only reads at its start. */
function startAgain() {
  if (running.get()) restart();
}

/**
 * Changes the clock while the phone lies in a pocket. The application's timers don't jump with it,
 * so in front it would miss midnight, and go on showing the old day.
 */
function changeClock(change: () => void) {
  const isInFront = running.get() && appState.current() === 'active';
  if (isInFront) leave();
  change();
  if (isInFront) open();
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
  startAgain,
  changeClock,
};
