import { use, useLayoutEffect } from 'react';

import { ChartContext } from '../frame/chartContext';
import { type LegendEntry, LegendRow } from '../frame/LegendRow';

function EntryOfFrame({ name, color, opacity }: LegendEntry) {
  const add = use(ChartContext)?.addLegendEntry;
  useLayoutEffect(() => add?.({ name, color, opacity }), [add, name, color, opacity]);
  return null;
}

/** In a frame all legends join in one row at its top. Anywhere else it stands where it is put. */
export function ChartLegend({ entries }: { entries: readonly LegendEntry[] }) {
  if (!use(ChartContext)) return <LegendRow entries={entries} />;
  return entries.map((entry, index) => <EntryOfFrame key={index} {...entry} />);
}
