import * as v from 'valibot';

import { ifReadable } from '../ifReadable';
import { nativeEvent } from '../nativeEvent';
import { nativeModule } from '../nativeModule';

/**
 * In degrees, 0 when the phone is plumb. Both angles come each time, however it stands: the other one is
 * about 0 then. An event without a pitch is dropped.
 */
export interface PhoneAngle {
  /** How an upright phone leans: -20 is 20 degrees back. Absent while the phone has no reading. */
  pitch?: number;
  /**
   * How a phone on its side leans. On the long side that is down in "landscapeRight", -20 is 20 degrees
   * back. On the other one it goes beyond 90: the same lean is -160 there.
   */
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
