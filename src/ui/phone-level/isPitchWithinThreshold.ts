/**
 * Both angles are magnitudes: a phone that leans back has a negative pitch. In degrees, bounds
 * included.
 */
export function isPitchWithinThreshold(
  pitch: number | undefined,
  minimumAngle: number,
  maximumAngle: number,
): boolean {
  return pitch !== undefined && -maximumAngle <= pitch && pitch <= -minimumAngle;
}
