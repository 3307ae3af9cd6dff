import { configure, getConfig } from '@testing-library/react';
import { flushSync } from 'react-dom';
import { createRoot } from 'react-dom/client';

/**
 * In a browser a button takes its new action in an effect, which on a busy machine comes well after
 * the draw; a phone's takes it with the draw. A test is quick enough to press in between. Answers how
 * to end this.
 */
export function finishEffectsBeforeEvents(): () => void {
  const { eventWrapper } = getConfig();
  const elsewhere = createRoot(document.createElement('div'));
  let events = 0;

  configure({
    eventWrapper: (dispatch) =>
      eventWrapper(() => {
        // Before React draws anything, it runs the effects that are left.
        flushSync(() => elsewhere.render((events += 1)));
        return dispatch();
      }),
  });
  return () => configure({ eventWrapper });
}
