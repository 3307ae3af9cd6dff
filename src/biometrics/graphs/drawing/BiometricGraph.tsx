import type { ComponentProps } from 'react';

import type { BiometricGraphProps } from '#biometrics/graph-data';
import { RivuzeHypnogram } from '#ui/biometrics';

import { TemperatureGraph } from './TemperatureGraph';
import { TimeGraph } from './TimeGraph';

/** Only the hypnogram takes touches. */
type TouchProps = Pick<
  ComponentProps<typeof RivuzeHypnogram>,
  'onDraggingChange' | 'setRequestDismiss'
>;

/** As wide as its place, with gutters of its own. A custom graph is its caller's to draw. */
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
