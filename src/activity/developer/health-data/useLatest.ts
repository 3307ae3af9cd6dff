import { useEffect, useState } from 'react';

import type { FetchPolicy } from '#platform/health-data';

export interface LatestSource<Type, Entry> {
  initialType: Type;
  /** Asks for the latest entries. Undefined if errors have left no list in the answer. */
  request: (type: Type, fetchPolicy: FetchPolicy) => Promise<Entry[] | undefined>;
  onFailure: (error: unknown) => void;
}

interface Load<Type> {
  type: Type;
  fetchPolicy: FetchPolicy;
}

/**
 * Loads the service's latest entries of one type. Entries stay while they are reloaded, and if that
 * fails.
 */
export function useLatest<Type, Entry>(source: LatestSource<Type, Entry>) {
  const [load, setLoad] = useState<Load<Type>>({
    type: source.initialType,
    fetchPolicy: 'cache-first',
  });
  const [ended, setEnded] = useState<Load<Type>>();
  const [entries, setEntries] = useState<Entry[]>();

  useEffect(() => {
    // An answer for a type that is no longer chosen is ignored.
    let isWanted = true;
    async function run() {
      try {
        const found = await source.request(load.type, load.fetchPolicy);
        if (isWanted && found) setEntries(found);
      } catch (error) {
        if (isWanted) source.onFailure(error);
      }
      if (isWanted) setEnded(load);
    }

    void run();
    return () => {
      isWanted = false;
    };
  }, [source, load]);

  const isLoading = ended !== load;
  return {
    type: load.type,
    /** The entries. Undefined until there has been an answer for this type. */
    entries,
    isLoading,
    refresh: () => {
      if (!isLoading) setLoad({ type: load.type, fetchPolicy: 'no-cache' });
    },
    choose: (type: Type) => {
      setEntries(undefined);
      setLoad({ type, fetchPolicy: 'no-cache' });
    },
  };
}
