import { BuildInfo } from '#platform/utilities';
import { isPitchWithinThreshold, startAngleStreaming } from '#ui/phone-level';

import { isMockCamera } from '../../services/catalog';

/** How far the phone may lean back, in degrees. */
export const LEVEL_BAND = { minimumAngle: 15, maximumAngle: 25 };

export const isLevel = (pitch: number): boolean =>
  isPitchWithinThreshold(pitch, LEVEL_BAND.minimumAngle, LEVEL_BAND.maximumAngle);

/** Whether the phone can't be leaned against anything, as in a simulator. */
export const hasNoStand = (): boolean => isMockCamera() || BuildInfo.isSimulator();

const STANDING_PITCH = -15;
const STANDING_DELAY_MS = 1000;

/** Reports the phone's angle until the returned function is called. */
export function followPitch(listener: (pitch: number) => void): () => void {
  if (!hasNoStand()) return startAngleStreaming(listener);
  const timer = setTimeout(() => listener(STANDING_PITCH), STANDING_DELAY_MS);
  return () => clearTimeout(timer);
}
