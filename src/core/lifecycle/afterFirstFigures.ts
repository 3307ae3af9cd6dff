import { ONE_SECOND_MS } from '#platform/utilities';

import { whenSeen } from './firstLook';
import { whenIdle } from './whenIdle';

/**
 * How long to wait for home's figures. Together with the longest wait for an idle moment, that's
 * five seconds.
 */
const LONGEST_WAIT_MS = 4.5 * ONE_SECOND_MS;

let haveShown = false;
const waiting = new Set<() => void>();

/** Notes that home has drawn its first card, or that there won't be one. */
export function noteFirstFigures(): void {
  haveShown = true;
  for (const goOn of waiting) goOn();
}

/**
 * Waits for the first idle moment after home has shown figures, for at most five seconds. Before
 * anybody looks at the application, it doesn't resolve. Use it for work that people don't notice at
 * once, such as a sync.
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
