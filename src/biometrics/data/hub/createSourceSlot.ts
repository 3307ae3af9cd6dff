import { createLogger, describeError } from '#platform/utilities';

const log = createLogger('BivoData');

type Detach = () => void;

/** The place of one domain's source. Listeners that come before the source wait in their order. */
export function createSourceSlot<Source>() {
  const queue = new Set<(source: Source) => void>();
  let registered: Source | undefined;

  function enqueue(attach: (source: Source) => Detach): Detach {
    let detach: Detach | undefined;
    let hasLeft = false;

    function step(source: Source) {
      const stop = attach(source);
      // A listener may leave when it hears its first state, before the source has returned.
      if (hasLeft) stop();
      else detach = stop;
    }

    queue.add(step);
    return () => {
      hasLeft = true;
      queue.delete(step);
      detach?.();
    };
  }

  return {
    attach: (attach: (source: Source) => Detach): Detach =>
      registered ? attach(registered) : enqueue(attach),

    /** A second source serves only the listeners that come after it. */
    initialize: (source: Source): void => {
      registered = source;
      for (const step of queue) {
        queue.delete(step);
        try {
          step(source);
        } catch (error) {
          log.error(`A waiting listener could not be attached: ${describeError(error)}`);
        }
      }
    },

    reset(): void {
      registered = undefined;
      queue.clear();
    },
  };
}
