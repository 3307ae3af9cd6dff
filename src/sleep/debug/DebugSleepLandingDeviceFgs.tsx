/** Not built yet: the foot of the landing page. It is loaded only in a debug build. */
export default function DebugSleepLandingDeviceFgs() {
  return null;
}
