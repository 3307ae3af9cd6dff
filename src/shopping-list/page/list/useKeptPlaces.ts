import { useCallback, useState } from 'react';

import { ONE_SECOND_MS } from '#platform/utilities';
import type { KeptPlaces } from '#shopping-list';
import type { ListItem } from '#shopping-list/contract';
import { localIdOf } from '#shopping-list/sdk';

import { useReloadTimer } from './useReloadTimer';

const NONE: KeptPlaces = new Map();

/** Longer than the pause between two ticks of somebody who goes through a shop or a recipe. */
const CLOSE_UP_AFTER_MS = 4 * ONE_SECOND_MS;

/**
 * A ticked item stays where it is until nobody has ticked anything for a while. Otherwise the next
 * item would slide under the finger.
 */
export function useKeptPlaces() {
  const [kept, setKept] = useState(NONE);
  const closeUpSoon = useReloadTimer(
    useCallback(() => setKept(NONE), []),
    CLOSE_UP_AFTER_MS,
  );

  const keepPlace = useCallback(
    (item: ListItem) => {
      setKept((before) => new Map([[localIdOf(item), item.completed], ...before]));
      closeUpSoon();
    },
    [closeUpSoon],
  );

  return { kept, keepPlace };
}
