import { createContext, useMemo, useState, type PropsWithChildren } from 'react';

/** Whoever lists figures on the chart's page knows whether the goal's stands above it already. */
export const ChartFigureContext = createContext({
  isFigureInChart: false,
  tellFigure: (_isShown: boolean) => {},
});

export function ChartFigureProvider({ children }: PropsWithChildren) {
  const [isFigureInChart, tellFigure] = useState(false);
  const value = useMemo(() => ({ isFigureInChart, tellFigure }), [isFigureInChart]);
  return <ChartFigureContext value={value}>{children}</ChartFigureContext>;
}
