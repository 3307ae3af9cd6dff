/** What helps a tester to watch and steer a workout. Each shows if its option is on. */
export function DebugOverlays() {
  return null;
}
