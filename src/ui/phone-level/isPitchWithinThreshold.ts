/**
 * Whether the pitch is between the two angles, in degrees and including them. Their signs don't
 * matter: a phone that leans back has a negative pitch.
 */
export function isPitchWithinThreshold(
  pitch: number | undefined,
  minimumAngle: number,
  maximumAngle: number,
): boolean {
  return pitch !== undefined && -maximumAngle <= pitch && pitch <= -minimumAngle;
}
