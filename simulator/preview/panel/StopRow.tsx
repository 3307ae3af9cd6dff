import type { simulatedPhone } from '#simulator/phone';

import { Action, Actions } from './controls';

interface StopRowProps {
  stop: ReturnType<typeof simulatedPhone.steps.stops>[number];
  /** The step's name in this section. */
  name: string;
}

/** A stop that is set or has a step waiting, and the two ways to leave it. */
export function StopRow({ stop, name }: StopRowProps) {
  return (
    <div className="row">
      <p>
        {stop.isReached ? 'Waits' : 'Will stop'} {stop.moment} {name}
      </p>
      <Actions>
        <Action label="Go on" onPress={() => stop.goOn()} />
        <Action label="Fail" onPress={() => stop.fail()} />
      </Actions>
    </div>
  );
}
