/**
 * Records every real timer from now on, so that they can be stopped with the application. Otherwise
 * they would continue in the test's worker, and load code into whichever file runs next.
 */
export function watchTimers() {
  const { setTimeout, setInterval } = globalThis;
  const started = new Set<Parameters<typeof clearTimeout>[0]>();

  const noting = <Start extends typeof setTimeout | typeof setInterval>(start: Start) =>
    new Proxy(start, {
      apply(target, self, args) {
        const timer = Reflect.apply(target, self, args);
        started.add(timer);
        return timer;
      },
    });

  globalThis.setTimeout = noting(setTimeout);
  globalThis.setInterval = noting(setInterval);

  return {
    clearAll() {
      for (const timer of started) clearTimeout(timer);
      started.clear();
    },
    stopWatching() {
      Object.assign(globalThis, { setTimeout, setInterval });
    },
  };
}
