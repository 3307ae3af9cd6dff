import { act } from '@testing-library/react';
import { expect } from 'vitest';

import { commonStagedOobeUpdateProfile, dispatch } from '#core/store';
import { processorTimeOf, untilFastEnough } from '#simulator/testing';

/** Expects that nothing on the screen is redrawn while other domains dispatch. */
export async function expectNoRedraws(): Promise<void> {
  let draws = 0;
  const observer = new MutationObserver(() => (draws += 1));
  observer.observe(document.body, { subtree: true, childList: true, attributes: true });

  await untilFastEnough(() => {
    const time = processorTimeOf(() => {
      for (let weight = 0; weight < 1000; weight += 1) {
        dispatch(commonStagedOobeUpdateProfile({ weight }));
      }
    });
    expect(time).toBeLessThan(100);
  });
  await act(async () => {});
  observer.disconnect();
  expect(draws).toBe(0);
}
