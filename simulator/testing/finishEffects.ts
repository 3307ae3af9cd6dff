import { configure, getConfig } from '@testing-library/react';
import { flushSync } from 'react-dom';
import { createRoot } from 'react-dom/client';

/**
 * Runs React's effects before a wait ends, and before each event. In a browser, a button takes its
 * new action in an effect, which on a busy machine comes well after the draw, while a phone's takes
 * it with the draw. A test could press in between. Answers how to end this.
 */
export function finishEffects(): () => void {
  const { asyncWrapper, eventWrapper } = getConfig();
  const elsewhere = createRoot(document.createElement('div'));
  let draws = 0;

  // React runs pending effects before it draws anything.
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
