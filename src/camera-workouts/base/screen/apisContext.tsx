import type { ComponentType } from 'react';
import { BehaviorSubject } from 'rxjs';

import { AiwLogger, type TaggedLogger } from '#camera-workouts/vocabulary';
import { useBehaviorSubject } from '#platform/utilities';

import type { ComponentTag } from '../files/ComponentTag';
import type { ScreenApis } from './ScreenApis';

const present = new BehaviorSubject<ScreenApis | undefined>(undefined);

/**
 * The engine's functions for the screens. They stay after the workout, as its results need them,
 * until the next workout replaces them.
 */
export const apisContext = {
  fill: (apis: ScreenApis): void => present.next(apis),
};

/** Only use this in components that are wrapped in `withConsumingDefaultPageContext`. */
export function useApisContext(): ScreenApis {
  const [apis] = useBehaviorSubject(present);
  if (!apis) throw new Error('No workout has begun yet.');
  return apis;
}

/** Renders a page or view of a workout. Before the first workout, it renders nothing. */
export function withConsumingDefaultPageContext<Props extends object>(
  Screen: ComponentType<Props>,
): ComponentType<Props> {
  return function InWorkout(props: Props) {
    const [apis] = useBehaviorSubject(present);
    return apis ? <Screen {...props} /> : null;
  };
}

export function useEventLoggers(tag?: ComponentTag): {
  log: TaggedLogger;
} & Pick<ScreenApis, 'analytics' | 'metrics'> {
  const { metrics, analytics } = useApisContext();
  return { log: tag ? AiwLogger.withTag(tag) : AiwLogger, metrics, analytics };
}
