import { useEffect, useMemo, useState } from 'react';

import type { DataListener, DataSilo, DataSiloState } from './DataSilo';

type Watchable<Request, Data> = Pick<
  DataSilo<Request, Data>,
  'addDataListener' | 'removeDataListener'
> & {
  buildKey(request: Request): string;
  /**
   * The first state for a key: "Success" with cached data, or else "Loading". It's the same object
   * while nothing changes.
   */
  getFirstState(key: string): DataSiloState<Data>;
};

/**
 * A hook with the state of a request. Only a change of the request's key matters, not a new object.
 */
export function useDataSilo<Request, Data>(
  request: Request,
  silo: Watchable<Request, Data>,
  shouldLoad: boolean,
): DataSiloState<Data> {
  const key = useMemo(() => silo.buildKey(request), [silo, request]);
  const begin = () => ({ key, request, state: silo.getFirstState(key) });
  const [last, setShown] = useState(begin);

  // This runs while drawing, so that no frame shows the last key's data under the new one.
  const shown = last.key === key ? last : begin();
  if (shown !== last) setShown(shown);

  const watched = shown.request;
  useEffect(() => {
    const show: DataListener<Data> = (heardKey, state) =>
      setShown((now) => (now.key === heardKey && now.state !== state ? { ...now, state } : now));

    show(key, silo.getFirstState(key));
    silo.addDataListener(watched, show, shouldLoad);
    return () => silo.removeDataListener(watched, show);
  }, [silo, key, watched, shouldLoad]);

  return shown.state;
}
