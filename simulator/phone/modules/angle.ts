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

/** The back of the phone is lower than its front: such a lean counts as less than nothing. */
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
    // A new phone knows nothing of the streams of the one before.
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
  /** Until then it lies as the application shows itself. */
  rotate: phoneStand.rotate,
  current,
  /** On its back. Whoever obeys puts it up again. */
  fall() {
    phoneStand.fall();
    orderPerson('putPhoneUp');
  },
  /** Whether the application listens. */
  isWatched: () => streams.get().size > 0,
};
