import { useCallback, useState } from 'react';

import type { KeptPlaces } from '#shopping-list';
import type { ListItem } from '#shopping-list/contract';
import { localIdOf } from '#shopping-list/sdk';

import { useReloadTimer } from './useReloadTimer';

const NONE: KeptPlaces = new Map();

/**
 * A ticked item stays where it is until nobody has ticked anything for a second. Else the next one
 * would come under the finger.
 */
export function useKeptPlaces() {
  const [kept, setKept] = useState(NONE);
  const closeUpSoon = useReloadTimer(useCallback(() => setKept(NONE), []));

  const keepPlace = useCallback(
    (item: ListItem) => {
      setKept((before) => new Map([[localIdOf(item), item.completed], ...before]));
      closeUpSoon();
    },
    [closeUpSoon],
  );

  return { kept, keepPlace };
}
