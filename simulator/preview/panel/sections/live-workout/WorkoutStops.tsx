import { useState } from 'react';

import { simulatedPhone } from '#simulator/phone';

import { Action, Actions, Choice } from '../../controls';
import { StopRow } from '../../StopRow';

const KEYS = 'ACTIVITY_ONGOING_LIVE_WORK_OUT_SESSION';

/** Where a workout can be cut off, in the order of its life. */
const STEPS = new Map([
  ['Storing the start', `KeyValueStore.setMany ${KEYS}_START_TIME`],
  ['Telling the band', 'Connectivity.setIntState'],
  ['Creating the session', 'ManualCreateActivitySession'],
  ['Updating the session', 'ManualUpdateActivitySession'],
  ['Storing a pause', `KeyValueStore.setItem ${KEYS}_PAUSE_START_TIME`],
  ['Storing the stop', `KeyValueStore.setItem ${KEYS}_STOP_TIME`],
  [
    'Storing the waiting record',
    'KeyValueStore.setItem ACTIVITY_UNSAVED_LIVE_WORK_OUT_SESSION_ID_LIST',
  ],
  ['Clearing up', `KeyValueStore.removeMany ${KEYS}_START_TIME`],
]);

const { steps } = simulatedPhone;

/** Until a stop is left, the application can be killed there. */
export function WorkoutStops() {
  const [name, setName] = useState('Creating the session');
  const step = STEPS.get(name) ?? name;
  // A stop has the pattern first, and the step's full name once that waits.
  const stops = steps
    .stops()
    .flatMap((stop) =>
      [...STEPS].flatMap(([label, pattern]) =>
        stop.step.includes(pattern) ? [{ label, stop }] : [],
      ),
    );

  return (
    <>
      <Choice label="Step" options={[...STEPS.keys()]} value={name} onChange={setName} />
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
