import type { AngleStreamerEvents, AngleStreamerModule } from '#native';
import { simulatedState } from '#simulator/state';

import { onKill } from '../bridge/runningApplication';
import { simulateModule } from '../bridge/simulateModule';

type Side = 'portrait' | 'landscape';

/** A new phone leans on its shelf as the camera features want it. */
const stand = simulatedState('phone.angle', () => ({ degrees: 20, side: 'portrait' as Side }));

const streams = simulatedState<ReadonlyMap<string, ReturnType<typeof setInterval>>>(
  'phone.angle.streams',
  () => new Map(),
  { fleeting: true },
);

/** The back of the phone is lower than its front: such a lean counts as less than nothing. */
function read() {
  const { degrees, side } = stand.get();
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
  lean: (degrees: number) => stand.update((before) => ({ ...before, degrees })),
  rotate: (side: Side) => stand.update((before) => ({ ...before, side })),
  current: () => stand.get(),
  /** Whether the application listens. */
  isWatched: () => streams.get().size > 0,
};
