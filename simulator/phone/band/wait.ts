import { simulatedState } from '#simulator/state';

/** A new object on each new phone. */
const lifetime = simulatedState('band.lifetime', () => ({}), { fleeting: true });

/** After a reset it never settles, so that nothing of one phone reaches the next. */
export function wait(ms: number): Promise<void> {
  const began = lifetime.get();
  return new Promise((resolve) => {
    setTimeout(() => {
      if (lifetime.get() === began) resolve();
    }, ms);
  });
}
