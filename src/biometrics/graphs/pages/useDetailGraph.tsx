import { type ReactNode, useMemo, useState } from 'react';

import {
  type BaseLines,
  type BiometricGraphProps,
  createBiometricGraphProps,
  type GraphDescription,
  type SourcePoint,
} from '#biometrics/graph-data';
import type { TimeWindow } from '#platform/relative-time';
import { describeError, Log } from '#platform/utilities';

import { BiometricGraph } from '../drawing/BiometricGraph';

export interface DetailGraphData<Schema, Point> {
  /** The graph is laid out again when this or `schema` is another object, so keep both stable. */
  graphProps?: GraphDescription<Schema, Point>;
  /** What the page has loaded, for the getters of `graphProps`. */
  schema: Schema;
  /** Whether the graph is loading, with nothing to show yet. */
  isLoading: boolean;
  baseLineValues?: BaseLines['baseLineValues'];
}

interface DetailGraph {
  graph: ReactNode;
  /** The graph's figures can't be drawn. */
  isBroken: boolean;
  /** A finger is moving along the graph. */
  isDragging: boolean;
}

function renderGraph<Schema>(
  props: BiometricGraphProps<Schema>,
  onDraggingChange: (isDragging: boolean) => void,
) {
  if (props.graphType === 'custom') return props.renderGraph(props.data, props.timeWindow);
  return <BiometricGraph {...props} onDraggingChange={onDraggingChange} />;
}

export function useDetailGraph<Schema, Point extends SourcePoint>(
  timeWindow: TimeWindow,
  { graphProps, schema, isLoading, baseLineValues }: DetailGraphData<Schema, Point>,
  hasFailed: boolean,
): DetailGraph {
  const [isDragging, setIsDragging] = useState(false);

  const drawn = useMemo(() => {
    if (!graphProps) return { graph: null, isBroken: false };

    try {
      const props = createBiometricGraphProps(
        timeWindow,
        graphProps,
        schema,
        isLoading,
        hasFailed,
        baseLineValues,
      );
      return { graph: renderGraph(props, setIsDragging), isBroken: false };
    } catch (error) {
      Log.error('BiometricDetailPage', `The graph can't be drawn: ${describeError(error)}`);
      return { graph: null, isBroken: true };
    }
  }, [timeWindow, graphProps, schema, isLoading, hasFailed, baseLineValues]);

  return { ...drawn, isDragging };
}
