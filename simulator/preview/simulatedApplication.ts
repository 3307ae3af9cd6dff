import { simulatedPhone } from '#simulator/phone';
import { simulatedState } from '#simulator/state';

const running = simulatedState('preview.running', () => false, { fleeting: true });
// Not simulated state: no reset may let a new run pass for an earlier one.
let starts = 0;

/** A phone passes through "inactive" on its way to the background. */
function leave() {
  if (simulatedPhone.appState.current() === 'active') simulatedPhone.appState.set('inactive');
  simulatedPhone.appState.set('background');
}

/** What a tap on its icon does: starts the application, or brings it back. */
function open() {
  simulatedPhone.appState.set('active');
  if (running.get()) return;
  starts += 1;
  running.set(true);
}

/** What a tap on a link to it does. */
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
  isOnScreen: () => running.get() && simulatedPhone.appState.current() !== 'background',
  countStarts: () => starts,
  open,
  openLink,
  leave,
  kill,
  restart,
};
