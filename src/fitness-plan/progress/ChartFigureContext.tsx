import { createContext, useMemo, useState, type PropsWithChildren } from 'react';

/**
 * Tells lists of figures on the chart's page whether the goal's figure already stands above them.
 */
export const ChartFigureContext = createContext({
  isFigureInChart: false,
  tellFigure: (_isShown: boolean) => {},
});

export function ChartFigureProvider({ children }: PropsWithChildren) {
  const [isFigureInChart, tellFigure] = useState(false);
  const value = useMemo(() => ({ isFigureInChart, tellFigure }), [isFigureInChart]);
  return <ChartFigureContext value={value}>{children}</ChartFigureContext>;
}
