import { ONE_SECOND_MS } from '#platform/utilities';

import { whenSeen } from './firstLook';
import { whenIdle } from './whenIdle';

/** With the longest wait for an idle moment, five seconds. */
const LONGEST_WAIT_MS = 4.5 * ONE_SECOND_MS;

let haveShown = false;
const waiting = new Set<() => void>();

/** For home, once its first card is drawn or there is none to come. */
export function noteFirstFigures(): void {
  haveShown = true;
  for (const goOn of waiting) goOn();
}

/**
 * The first idle moment after home has shown figures, or five seconds from now, but never before somebody
 * looks: for all that a person who opens the application doesn't look for at once, such as a sync.
 */
export async function afterFirstFigures(): Promise<void> {
  await whenSeen();
  await new Promise((resolve) => {
    const timer = setTimeout(goOn, LONGEST_WAIT_MS);

    function goOn() {
      clearTimeout(timer);
      waiting.delete(goOn);
      resolve(whenIdle());
    }

    waiting.add(goOn);
    if (haveShown) goOn();
  });
}
