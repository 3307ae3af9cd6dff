// Functions that wait for a silo's data. They never start a load, and resolve with null when the
// time is up.

import type { DataListener, DataSilo, SettledState } from '#platform/silo';

type Watched<Request, Data> = Pick<
  DataSilo<Request, Data>,
  'addDataListener' | 'removeDataListener'
>;

function waitForSettledState<Request, Data>(
  silo: Watched<Request, Data>,
  request: Request,
  { limitMs, acceptsCached }: { limitMs: number; acceptsCached: boolean },
): Promise<SettledState<Data> | null> {
  return new Promise((resolve) => {
    const timer = setTimeout(() => end(null), limitMs);
    let isPresentState = true;

    const listener: DataListener<Data> = (_, state) => {
      if (state.type !== 'Loading' && (acceptsCached || !isPresentState)) end(state);
    };

    function end(state: SettledState<Data> | null) {
      clearTimeout(timer);
      silo.removeDataListener(request, listener);
      resolve(state);
    }

    // A silo tells a watcher of cached data before this returns, but not of a load that is under
    // way: so the next outcome counts even if no "Loading" was heard.
    silo.addDataListener(request, listener, false);
    isPresentState = false;
  });
}

/**
 * Resolves with the silo's present data, or else with the outcome of the load that runs or comes
 * next.
 */
export function waitForSiloData<Request, Data>(
  silo: Watched<Request, Data>,
  request: Request,
  limitMs: number,
): Promise<SettledState<Data> | null> {
  return waitForSettledState(silo, request, { limitMs, acceptsCached: true });
}

/** Resolves with the outcome of the next load, whatever data the silo has now. */
export function waitForNextSiloLoad<Request, Data>(
  silo: Watched<Request, Data>,
  request: Request,
  limitMs: number,
): Promise<SettledState<Data> | null> {
  return waitForSettledState(silo, request, { limitMs, acceptsCached: false });
}
