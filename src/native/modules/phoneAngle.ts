import * as v from 'valibot';

import { ifReadable } from '../ifReadable';
import { nativeEvent } from '../nativeEvent';
import { nativeModule } from '../nativeModule';

/**
 * The phone's angles in degrees. They are 0 when the phone is vertical. Both angles are always
 * sent, and the one that doesn't fit the phone's position is about 0. Events without a pitch are
 * dropped.
 */
export interface PhoneAngle {
  /**
   * The angle of an upright phone: -20 means that it leans back by 20 degrees. Undefined while the
   * phone has no reading.
   */
  pitch?: number;
  /**
   * The angle of a phone on its side. On the long side that is down in "landscapeRight", -20 means
   * that it leans back by 20 degrees. On the other side, the angle goes beyond 90: the same
   * position is -160 there.
   */
  roll?: number;
}

/**
 * The angles come from the system's own gravity (`CMDeviceMotion`, `TYPE_GRAVITY`), which leaves out
 * how a floor shakes: a single reading beyond the limits interrupts whoever jumps before the phone.
 */
export interface AngleStreamerModule {
  /** Starts a stream of angles. Each stream has its own interval. */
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

/** Reports the phone's angles, about once every interval, until the returned function is called. */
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
