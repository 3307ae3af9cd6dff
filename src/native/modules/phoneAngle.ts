import * as v from 'valibot';

import { ifReadable } from '../ifReadable';
import { nativeEvent } from '../nativeEvent';
import { nativeModule } from '../nativeModule';

/**
 * In degrees. Upright a phone has a pitch: 0 when it's plumb, less when it leans back. On its side,
 * a roll.
 */
export interface PhoneAngle {
  /** Absent while the phone has no reading. */
  pitch?: number;
  roll?: number;
}

export interface AngleStreamerModule {
  /** Each stream has a pace of its own. */
  start(streamId: string, intervalSeconds: number): void;
  stop(streamId: string): void;
}

export interface AngleStreamerEvents {
  angle: PhoneAngle & { streamId: string };
}

const AngleStreamer = nativeModule<AngleStreamerModule>('AngleStreamer');

const onAngle = nativeEvent<AngleStreamerEvents['angle']>(
  'AngleStreamer',
  'angle',
  v.object({
    streamId: v.string(),
    pitch: ifReadable(v.number()),
    roll: ifReadable(v.number()),
  }),
);

let streamsStarted = 0;

/** Tells how the phone stands, about once every interval, until the returned function is called. */
export function addAngleSteamerEventListener(
  intervalSeconds: number,
  listener: (angle: PhoneAngle) => void,
): () => void {
  streamsStarted += 1;
  const id = `angle ${streamsStarted}`;
  const stopListening = onAngle(({ streamId, ...angle }) => {
    if (streamId === id) listener(angle);
  });
  AngleStreamer.start(id, intervalSeconds);

  let isRunning = true;
  return () => {
    if (!isRunning) return;
    isRunning = false;
    stopListening();
    AngleStreamer.stop(id);
  };
}
