import type { AngleStreamerEvents, AngleStreamerModule } from '#native';
import { simulatedState } from '#simulator/state';

import { onKill } from '../bridge/runningApplication';
import { simulateModule } from '../bridge/simulateModule';
import { orderPerson } from '../camera/person';
import { phoneStand } from './phoneStand';
import { screen } from './screen';

const streams = simulatedState<ReadonlyMap<string, ReturnType<typeof setInterval>>>(
  'phone.angle.streams',
  () => new Map(),
  { fleeting: true },
);

function current() {
  const { degrees, side } = phoneStand.current();
  return { degrees, side: side ?? (screen.isLandscape() ? 'landscape' : 'portrait') };
}

/** The phone's angles. They are less than 0 when it leans back. */
function read() {
  const { degrees, side } = current();
  return side === 'portrait' ? { pitch: -degrees, roll: 0 } : { pitch: 0, roll: -degrees };
}

function stop(streamId: string) {
  clearInterval(streams.get().get(streamId));
  streams.update((all) => new Map([...all].filter(([id]) => id !== streamId)));
}

function start(streamId: string, intervalSeconds: number) {
  const timer = setInterval(() => {
    // Streams of an earlier phone don't continue on a new one.
    if (streams.get().has(streamId)) emit('angle', { streamId, ...read() });
    else clearInterval(timer);
  }, intervalSeconds * 1000);
  streams.update((all) => new Map([...all, [streamId, timer]]));
}

const { emit } = simulateModule<AngleStreamerModule, AngleStreamerEvents>(
  'AngleStreamer',
  { start, stop },
  { takesNoSteps: true },
);

onKill(() => {
  for (const streamId of streams.get().keys()) stop(streamId);
});

export const angle = {
  lean: phoneStand.lean,
  /**
   * Puts the phone upright or on its side. Until then, it follows the application's orientation.
   */
  rotate: phoneStand.rotate,
  current,
  /** Makes the phone fall on its back. A person who obeys puts it up again. */
  fall() {
    phoneStand.fall();
    orderPerson('putPhoneUp');
  },
  /** Whether the application listens to the angles. */
  isWatched: () => streams.get().size > 0,
};
