import { simulatedState } from '#simulator/state';

/** This object is replaced for each new phone. */
const lifetime = simulatedState('band.lifetime', () => ({}), { fleeting: true });

/**
 * Waits that long. After a reset it never settles, so that nothing from one phone reaches the next.
 */
export function wait(ms: number): Promise<void> {
  const began = lifetime.get();
  return new Promise((resolve) => {
    setTimeout(() => {
      if (lifetime.get() === began) resolve();
    }, ms);
  });
}
