import { addAngleSteamerEventListener, type PhoneAngle } from '#native';

const INTERVAL_SECONDS = 0.06;

type PitchedAngle = PhoneAngle & { pitch: number };

const hasPitch = (angle: PhoneAngle): angle is PitchedAngle => angle.pitch !== undefined;

/** Reports pitch and roll, until the returned function is called. */
export function startFullAngleStreaming(listener: (angle: PitchedAngle) => void): () => void {
  return addAngleSteamerEventListener(INTERVAL_SECONDS, (angle) => {
    if (hasPitch(angle)) listener(angle);
  });
}

/** Reports only the pitch, until the returned function is called. */
export function startAngleStreaming(listener: (pitch: number) => void): () => void {
  return startFullAngleStreaming(({ pitch }) => listener(pitch));
}
