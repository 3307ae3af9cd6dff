import { getZpcDependencies } from './dependencies';

/** Gives a way to read the milliseconds since now. A span that left the foreground has none. */
export function startStopwatch(): () => number | undefined {
  const { appState, performance } = getZpcDependencies();
  const start = performance.now();

  return () => {
    const end = performance.now();
    return appState.appWasBackgrounded(start, end) ? undefined : end - start;
  };
}
