import { getZpcDependencies } from './dependencies';

/**
 * Starts to measure a time. The returned function reads it in milliseconds. It's undefined if the
 * application was in the background meanwhile.
 */
export function startStopwatch(): () => number | undefined {
  const { appState, performance } = getZpcDependencies();
  const start = performance.now();

  return () => {
    const end = performance.now();
    return appState.appWasBackgrounded(start, end) ? undefined : end - start;
  };
}
