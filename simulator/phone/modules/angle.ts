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

/** The angles as the phone tells them: leaning back is less than 0. */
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
  /** Puts the phone upright or on its side. Until then it stands as the application shows itself. */
  rotate: phoneStand.rotate,
  current,
  /** The phone falls on its back. A person who obeys puts it up again. */
  fall() {
    phoneStand.fall();
    orderPerson('putPhoneUp');
  },
  /** Whether the application listens. */
  isWatched: () => streams.get().size > 0,
};
