import { useRef, useState } from 'react';

import { usePageEvent } from '#core/navigation';
import { Persons } from '#platform/persons';

import { withLatency } from '../metrics';
import { personalizationController } from '../persons/personalizationController';
import type { LoadPersonsResult } from '../persons/results';

interface Household {
  /** The persons. While they are reloaded, the last ones stay. */
  result?: LoadPersonsResult;
  currentPersonId?: string | null;
  isLoading: boolean;
}

/**
 * The account's persons. They are also reloaded on each return, as one may have been added
 * meanwhile.
 */
export function useHousehold() {
  const [household, setHousehold] = useState<Household>({ isLoading: true });
  const latestLoad = useRef(0);

  async function load() {
    const thisLoad = ++latestLoad.current;
    setHousehold((before) =>
      before.result?.resultType === 'LoadPersonsSuccessful'
        ? { ...before, isLoading: true }
        : { isLoading: true },
    );
    const [result, currentPersonId] = await Promise.all([
      withLatency('LoadPersons', personalizationController.loadPersons),
      Persons.getCurrentPersonId().catch(() => null),
    ]);
    if (thisLoad !== latestLoad.current) return;
    setHousehold({ result, currentPersonId, isLoading: false });
  }

  const reload = () => void load();
  usePageEvent('didFocus', reload);
  return { ...household, reload };
}
