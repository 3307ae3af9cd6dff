import { createContext, type PropsWithChildren, useEffect, useMemo, useState } from 'react';

import { subscribeToPersonChange } from '#platform/authentication';

import type { InsightWidget } from './InsightWidget';

type ByKey<Value> = Readonly<Partial<Record<string, Value>>>;

interface WidgetMaps {
  dataMap: ByKey<readonly InsightWidget[]>;
  loadingMap: ByKey<boolean>;
  errorMap: ByKey<Error>;
}

interface WidgetOperations {
  addData: (pair: [key: string, data: readonly InsightWidget[]]) => void;
  addLoading: (pair: [key: string, isLoading: boolean]) => void;
  /** A call without an error changes nothing. */
  addError: (pair: [key: string, error?: Error]) => void;
  setErrorMap: (errorMap: ByKey<Error>) => void;
}

const EMPTY: WidgetMaps = { dataMap: {}, loadingMap: {}, errorMap: {} };
const doNothing = () => {};

/** What is known of the insights that screens have asked for, by their key. */
export const InsightWidgetDataContext = createContext<WidgetMaps & WidgetOperations>({
  ...EMPTY,
  addData: doNothing,
  addLoading: doNothing,
  addError: doNothing,
  setErrorMap: doNothing,
});

export function InsightWidgetDataContextProvider({ children }: PropsWithChildren) {
  const [maps, setMaps] = useState(EMPTY);

  useEffect(() => subscribeToPersonChange(() => setMaps(EMPTY)), []);

  const operations = useMemo((): WidgetOperations => {
    const merge = (name: keyof WidgetMaps, [key, value]: [string, unknown?]) =>
      setMaps((earlier) => ({ ...earlier, [name]: { ...earlier[name], [key]: value } }));

    return {
      addData: (pair) => merge('dataMap', pair),
      addLoading: (pair) => merge('loadingMap', pair),
      addError: (pair) => pair[1] && merge('errorMap', pair),
      setErrorMap: (errorMap) => setMaps((earlier) => ({ ...earlier, errorMap })),
    };
  }, []);

  const value = useMemo(() => ({ ...maps, ...operations }), [maps, operations]);
  return <InsightWidgetDataContext value={value}>{children}</InsightWidgetDataContext>;
}
