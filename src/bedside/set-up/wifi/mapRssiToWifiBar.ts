/** The weakest signal, in dBm, of one bar to four. */
const BARS = [-85, -75, -65, -55];

/** How many bars a network's icon shows: none to four. */
export const mapRssiToWifiBar = (signalStrength: number): number =>
  BARS.filter((weakest) => signalStrength >= weakest).length;
