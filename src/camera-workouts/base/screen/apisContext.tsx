import type { ComponentType } from 'react';
import { BehaviorSubject } from 'rxjs';

import { AiwLogger, type TaggedLogger } from '#camera-workouts/vocabulary';
import { useBehaviorSubject } from '#platform/utilities';

import type { ComponentTag } from '../files/ComponentTag';
import type { ScreenApis } from './ScreenApis';

const present = new BehaviorSubject<ScreenApis | undefined>(undefined);

/** The engine fills it for each workout. Its results still need it, so the next workout replaces it. */
export const apisContext = {
  fill: (apis: ScreenApis): void => present.next(apis),
};

/** Only inside of what `withConsumingDefaultPageContext` draws. */
export function useApisContext(): ScreenApis {
  const [apis] = useBehaviorSubject(present);
  if (!apis) throw new Error('No workout has begun yet.');
  return apis;
}

/** Draws a workout's page or view, and nothing before the first workout. */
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
