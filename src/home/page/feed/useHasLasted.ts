import { useEffect, useState } from 'react';

/** Whether `condition` has held for so long without a break. Another `round` starts over. */
export function useHasLasted(condition: boolean, milliseconds: number, round: unknown): boolean {
  const [lasted, setLasted] = useState<{ round: unknown }>();

  useEffect(() => {
    if (!condition) return undefined;
    const timer = setTimeout(() => setLasted({ round }), milliseconds);
    return () => {
      clearTimeout(timer);
      setLasted(undefined);
    };
  }, [condition, milliseconds, round]);

  return condition && lasted !== undefined && lasted.round === round;
}
