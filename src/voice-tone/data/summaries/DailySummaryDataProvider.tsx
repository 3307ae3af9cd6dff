import {
  createContext,
  useEffect,
  useMemo,
  useState,
  type Dispatch,
  type PropsWithChildren,
  type SetStateAction,
} from 'react';

import { subscribeToPersonChange } from '#platform/authentication';

import type { VbmDailySummary } from '../records';
import { onToneDeletion } from './uiUpdates';

/** Values by day, with keys of `serializeTimeWindow`. */
type ByDay<Value> = Readonly<Partial<Record<string, Value>>>;

interface DailySummaryData {
  dataMap: ByDay<VbmDailySummary>;
  loadingMap: ByDay<boolean>;
  /** The error of each day whose last load has failed. */
  errorMap: ByDay<Error>;

  // These functions replace a whole map:
  setDataMap: (map: ByDay<VbmDailySummary>) => void;
  setLoadingMap: (map: ByDay<boolean>) => void;
  setErrorMap: (map: ByDay<Error>) => void;

  // These functions replace a single day:
  addData: (entry: readonly [day: string, summary: VbmDailySummary]) => void;
  addLoading: (entry: readonly [day: string, isLoading: boolean]) => void;
  addError: (entry: readonly [day: string, error: Error | undefined]) => void;
}

const doNothing = () => {};

export const DailySummaryDataContext = createContext<DailySummaryData>({
  dataMap: {},
  loadingMap: {},
  errorMap: {},
  setDataMap: doNothing,
  setLoadingMap: doNothing,
  setErrorMap: doNothing,
  addData: doNothing,
  addLoading: doNothing,
  addError: doNothing,
});

function addTo<Value>(setMap: Dispatch<SetStateAction<ByDay<Value>>>) {
  return ([day, value]: readonly [string, Value | undefined]) =>
    setMap((map) => ({ ...map, [day]: value }));
}

/**
 * Shares the days' data between landing page and tile. It runs at every start, so keep it small.
 */
export function DailySummaryDataProvider({ children }: PropsWithChildren) {
  const [dataMap, setDataMap] = useState<ByDay<VbmDailySummary>>({});
  const [loadingMap, setLoadingMap] = useState<ByDay<boolean>>({});
  const [errorMap, setErrorMap] = useState<ByDay<Error>>({});

  // This object has to stay the same, because screens reload their day when it changes.
  const setters = useMemo(
    () => ({
      setDataMap,
      setLoadingMap,
      setErrorMap,
      addData: addTo(setDataMap),
      addLoading: addTo(setLoadingMap),
      addError: addTo(setErrorMap),
    }),
    [],
  );

  useEffect(() => {
    function empty() {
      setDataMap({});
      setLoadingMap({});
      setErrorMap({});
    }
    const stops = [subscribeToPersonChange(empty), onToneDeletion(empty)];
    return () => stops.forEach((stop) => stop());
  }, []);

  const value = useMemo(
    () => ({ dataMap, loadingMap, errorMap, ...setters }),
    [dataMap, loadingMap, errorMap, setters],
  );

  return <DailySummaryDataContext value={value}>{children}</DailySummaryDataContext>;
}
