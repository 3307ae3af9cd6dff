import { useEffect, useState } from 'react';

import { fetchWeekOfSteps, type WeekOfSteps } from './fetchWeekOfSteps';
import { authenticationCodeOf } from './useSession';

type Load = { status: 'loading' | 'empty' | 'failed' } | { status: 'loaded'; week: WeekOfSteps };

async function load(): Promise<Load> {
  try {
    const week = await fetchWeekOfSteps();
    return week ? { status: 'loaded', week } : { status: 'empty' };
  } catch (error) {
    // A new account has no person yet, and so no steps.
    return { status: authenticationCodeOf(error) === 'PERSON_NOT_FOUND' ? 'empty' : 'failed' };
  }
}

export function useWeekOfSteps() {
  const [steps, setSteps] = useState<Load>({ status: 'loading' });

  useEffect(() => {
    if (steps.status === 'loading') void load().then(setSteps);
  }, [steps.status]);

  return { steps, tryAgain: () => setSteps({ status: 'loading' }) };
}
