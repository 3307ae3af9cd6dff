import { useEffect, useRef, useState } from 'react';

import { AiwLogger, perfNow } from '#camera-workouts/vocabulary';

const log = AiwLogger.withTag('useMeasureTime');

/**
 * Measures the milliseconds from when the name is set until `isDone` is true. The result is only
 * returned for one render, so that it's recorded once.
 */
export function useMeasureTime(name: string | undefined, isDone: boolean): number | undefined {
  const start = useRef<number>(undefined);
  const [elapsed, setElapsed] = useState<number>();

  useEffect(() => {
    start.current = name === undefined ? undefined : perfNow();
    if (name !== undefined) log.debug(`Start measuring time for ${name}`);
  }, [name]);

  useEffect(() => {
    if (!isDone || start.current === undefined) return;
    const time = perfNow() - start.current;
    start.current = undefined;
    log.debug(`Stop measuring time for ${name}, time=${time}`);
    setElapsed(time);
  }, [isDone, name]);

  useEffect(() => {
    // oxlint-disable-next-line react/set-state-in-effect -- What has been told is over.
    if (elapsed !== undefined) setElapsed(undefined);
  }, [elapsed]);

  return elapsed;
}
