import { createContext, use, useLayoutEffect } from 'react';

import { createCustomError } from '#platform/utilities';

import { boundsOf } from './bounds';
import type { ChartLayout, Extent } from './layOutChart';
import type { LegendEntry } from './LegendRow';
import type { Register } from './useRegister';

interface Chart extends ChartLayout {
  addExtent: Register<Extent>;
  addLegendEntry: Register<LegendEntry>;
}

type Values = readonly (number | null | undefined)[];

const LayerOutsideChartError = createCustomError('LayerOutsideChartError');

export const ChartContext = createContext<Chart | undefined>(undefined);

function useFrame(): Chart {
  const chart = use(ChartContext);
  if (!chart) throw new LayerOutsideChartError('A layer has to lie in a RivuzeChartFrame.');
  return chart;
}

/** The positions of values in the surrounding frame. */
export const useChart: () => ChartLayout = useFrame;

/**
 * Tells the frame which values a layer has to show. Without a fixed domain, the frame makes room
 * for them.
 */
export function useChartExtent({ x = [], y = [] }: { x?: Values; y?: Values }): void {
  const { addExtent } = useFrame();
  const [left, right] = boundsOf(x) ?? [];
  const [low, high] = boundsOf(y) ?? [];

  useLayoutEffect(
    () => addExtent({ x: boundsOf([left, right]), y: boundsOf([low, high]) }),
    [addExtent, left, right, low, high],
  );
}
