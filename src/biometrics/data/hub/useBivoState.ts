import { useState, useSyncExternalStore } from 'react';

import type { BivoDataState, BivoListener } from './BivoDataState';
import { isSameData } from './isSameData';

const LOADING = { type: 'Loading', data: null } as const;

export type Select<Data, Figures> = (data: Data) => Figures | null;

type Listen<Data> = (listener: BivoListener<Data>) => () => void;

/** What one screen has heard of one key. */
function follow<Data, Figures>(key: string | null, listen: Listen<Data>) {
  let heard: BivoDataState<Data> = LOADING;
  let shown: BivoDataState<Figures> = LOADING;
  let shownFor: { heard: BivoDataState<Data>; select: Select<Data, Figures> } | undefined;

  return {
    key,

    subscribe: (redraw: () => void) =>
      listen((state) => {
        heard = state;
        redraw();
      }),

    /** Gives the same object for as long as the figures are the same. */
    read(select: Select<Data, Figures>): BivoDataState<Figures> {
      if (shownFor?.heard === heard && shownFor.select === select) return shown;
      shownFor = { heard, select };

      const next = { ...heard, data: heard.data === null ? null : select(heard.data) };
      if (!isSameData(next, shown)) shown = next;
      return shown;
    },
  };
}

/** Begins at "Loading" with each new key, and listens until the key changes or the screen closes. */
export function useBivoState<Data, Figures>(
  key: string | null,
  listen: Listen<Data>,
  select: Select<Data, Figures>,
): BivoDataState<Figures> {
  const [last, setFollower] = useState(() => follow<Data, Figures>(key, listen));

  // A new key takes effect during the draw, so that no frame shows the last key's figures under it.
  const follower = last.key === key ? last : follow<Data, Figures>(key, listen);
  if (follower !== last) setFollower(follower);

  return useSyncExternalStore(follower.subscribe, () => follower.read(select));
}
