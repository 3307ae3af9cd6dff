import { createContext, useEffect, useState, type PropsWithChildren } from 'react';

import { onAppStateChange } from '#native';

import {
  getCardImpressions,
  onCardImpressionsEmptied,
  storeCardImpressions,
  type ImpressionMap,
} from './cardImpressions';

/**
 * The cards that have been seen, to which each newly seen one is added. Undefined until the stored
 * ones are read.
 */
export const CardsImpressionContext = createContext<ImpressionMap | undefined>(undefined);

/** Reads the impressions, and stores them each time the application goes to the background. */
export function CardsImpressionContextProvider({ children }: PropsWithChildren) {
  const [impressions, setImpressions] = useState<ImpressionMap>();

  useEffect(() => {
    let awaited: Promise<ImpressionMap> | undefined;
    let held: ImpressionMap | undefined;

    async function load() {
      held = undefined;
      setImpressions(undefined);
      const reading = getCardImpressions();
      awaited = reading;
      const read = await reading;
      if (awaited !== reading) return;
      held = read;
      setImpressions(read);
    }

    void load();
    const stopFollowingPerson = onCardImpressionsEmptied(() => void load());
    const stopFollowingApp = onAppStateChange((state) => {
      if (state === 'background' && held) void storeCardImpressions(held);
    });

    return () => {
      awaited = undefined;
      stopFollowingPerson();
      stopFollowingApp();
    };
  }, []);

  return <CardsImpressionContext value={impressions}>{children}</CardsImpressionContext>;
}
