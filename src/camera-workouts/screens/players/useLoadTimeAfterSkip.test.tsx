import { expect, test } from 'vitest';

import { actions, change, pass, renderInWorkout } from './inWorkout.fixtures';
import { useLoadTimeAfterSkip } from './useLoadTimeAfterSkip';

test('what somebody waits for after NEXT counts from the last press, and once', async () => {
  let onLoaded = () => {};
  function Players() {
    onLoaded = useLoadTimeAfterSkip();
    return null;
  }
  const { reported } = await renderInWorkout(<Players />, 'WORKOUT');
  onLoaded();
  await change(actions.setUserSkippedExercise('round_1-0'));
  await pass(5);
  await change(actions.setUserSkippedExercise('round_1-1'));
  await pass(2);
  onLoaded();
  onLoaded();
  expect(reported).toEqual(['loaded after skip 2000']);
});
