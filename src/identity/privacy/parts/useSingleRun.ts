import { useRef, useState } from 'react';

/** Runs slow actions one at a time: while one is running, other presses are ignored. */
export function useSingleRun() {
  const isTaken = useRef(false);
  const [isRunning, setIsRunning] = useState(false);

  function run(work: () => Promise<unknown>, onFailure: (error: unknown) => void): void {
    if (isTaken.current) return;
    isTaken.current = true;
    setIsRunning(true);
    void work()
      .catch(onFailure)
      .finally(() => {
        isTaken.current = false;
        setIsRunning(false);
      });
  }

  return { isRunning, run };
}
