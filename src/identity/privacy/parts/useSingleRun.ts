import { useRef, useState } from 'react';

/** For presses that start something slow: while one runs, the next does nothing. */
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
