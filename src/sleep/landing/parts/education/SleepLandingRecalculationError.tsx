/** Not built yet. */
export function SleepLandingRecalculationError() {
  return null;
}
