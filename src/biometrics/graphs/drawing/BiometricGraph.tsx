import type { ComponentProps } from 'react';

import type { BiometricGraphProps } from '#biometrics/graph-data';
import { RivuzeHypnogram } from '#ui/biometrics';

import { TemperatureGraph } from './TemperatureGraph';
import { TimeGraph } from './TimeGraph';

/** Touch handlers. Only the hypnogram has a use for them. */
type TouchProps = Pick<
  ComponentProps<typeof RivuzeHypnogram>,
  'onDraggingChange' | 'setRequestDismiss'
>;

/** A graph as wide as its place, with its own gutters. Custom graphs are drawn by their caller. */
export function BiometricGraph<Schema>(props: BiometricGraphProps<Schema> & TouchProps) {
  switch (props.graphType) {
    case 'bar':
    case 'line':
      return <TimeGraph {...props} />;
    case 'temperature':
      return <TemperatureGraph {...props} />;
    case 'hypnogram':
      return <RivuzeHypnogram {...props} />;
    case 'custom':
      return null;
  }
}
