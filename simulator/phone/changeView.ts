import { simulatedState } from '#simulator/state';

import { onKill } from './bridge/runningApplication';
import { appState, followAppState } from './modules/appState';
import { platform } from './modules/platform';

/** How long after the return Android draws its first picture. Timers that are overdue come before it. */
const FRAME_MS = 16;

/** Changes that wait for the return, oldest first. */
const held = simulatedState<readonly (() => void)[]>('phone.heldViews', () => [], {
  fleeting: true,
});

const isAway = () => appState.current() === 'background';

/** Changes a native view. In the background, Android only does that on the return. */
export function changeView(change: () => void): void {
  const isAndroid = platform.current().name === 'android';
  if (isAndroid && (isAway() || held.get().length > 0)) held.update((all) => [...all, change]);
  else change();
}

function drawHeld() {
  if (isAway()) return;
  const changes = held.get();
  held.set([]);
  for (const change of changes) change();
}

onKill(() => held.set([]));
followAppState(() => {
  if (!isAway() && held.get().length > 0) setTimeout(drawHeld, FRAME_MS);
});
