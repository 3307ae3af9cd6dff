import { useState } from 'react';

import { simulatedPhone } from '#simulator/phone';

import { Action, Actions, Choice } from './controls';
import { StopRow } from './StopRow';

const { steps } = simulatedPhone;

interface StepStopsProps {
  /** The steps where something can be interrupted, in order, by their names in the panel. */
  choices: ReadonlyMap<string, string>;
  /** The step that is selected at first. */
  first: string;
}

/** Controls that stop a step. Until it continues, the application can be killed there. */
export function StepStops({ choices, first }: StepStopsProps) {
  const [name, setName] = useState(first);
  const step = choices.get(name) ?? name;
  // A stop is listed by its pattern at first, and by the step's full name once that waits.
  const stops = steps
    .stops()
    .flatMap((stop) =>
      [...choices].flatMap(([label, pattern]) =>
        stop.step.includes(pattern) ? [{ label, stop }] : [],
      ),
    );

  return (
    <>
      <Choice label="Step" options={[...choices.keys()]} value={name} onChange={setName} />
      <Actions>
        <Action label="Stop before it" onPress={() => steps.stopBefore(step)} />
        <Action label="Stop after it" onPress={() => steps.stopAfter(step)} />
      </Actions>
      {stops.map(({ label, stop }, index) => (
        <StopRow key={index} stop={stop} name={label.toLowerCase()} />
      ))}
    </>
  );
}
