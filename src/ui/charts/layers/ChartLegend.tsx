import { use, useLayoutEffect } from 'react';

import { ChartContext } from '../frame/chartContext';
import { type LegendEntry, LegendRow } from '../frame/LegendRow';

function EntryOfFrame({ name, color, opacity }: LegendEntry) {
  const add = use(ChartContext)?.addLegendEntry;
  useLayoutEffect(() => add?.({ name, color, opacity }), [add, name, color, opacity]);
  return null;
}

/**
 * The legend of a chart. In a frame, all legends form one row at its top. Elsewhere, it stays where
 * it is put.
 */
export function ChartLegend({ entries }: { entries: readonly LegendEntry[] }) {
  if (!use(ChartContext)) return <LegendRow entries={entries} />;
  return entries.map((entry, index) => <EntryOfFrame key={index} {...entry} />);
}
