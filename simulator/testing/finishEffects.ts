import { configure, getConfig } from '@testing-library/react';
import { flushSync } from 'react-dom';
import { createRoot } from 'react-dom/client';

/**
 * In a browser a button takes its new action in an effect, which on a busy machine comes well after
 * the draw; a phone's takes it with the draw. A test is quick enough to press in between. With this
 * the effects are through when a wait ends, and before an event. Answers how to end this.
 */
export function finishEffects(): () => void {
  const { asyncWrapper, eventWrapper } = getConfig();
  const elsewhere = createRoot(document.createElement('div'));
  let draws = 0;

  // Before React draws anything, it runs the effects that are left.
  const finish = () => flushSync(() => elsewhere.render((draws += 1)));

  configure({
    asyncWrapper: async (wait) => {
      const result = await asyncWrapper(wait);
      eventWrapper(finish);
      return result;
    },
    eventWrapper: (dispatch) =>
      eventWrapper(() => {
        finish();
        return dispatch();
      }),
  });
  return () => configure({ asyncWrapper, eventWrapper });
}
