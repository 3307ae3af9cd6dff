/** The weakest signals for one to four bars, in dBm. */
const BARS = [-85, -75, -65, -55];

/** The number of bars on a network's icon, from none to four. */
export const mapRssiToWifiBar = (signalStrength: number): number =>
  BARS.filter((weakest) => signalStrength >= weakest).length;
