/**
 * Durations in milliseconds. Each is read when its wait begins, so tests and the preview may
 * shorten them.
 */
export const pairingDurations = {
  /** How long the list of bands stays hidden while it fills. */
  accessoryList: 2000,
  /** How long to wait for a second band before connecting to the only one. */
  autoConnect: 3000,
  autoConnectInDebugBuild: 4000,
  scan: 30_000,
  /** How long to wait for the bond. The person may have to answer the phone's question first. */
  bond: 90_000,
  /** The limit of a step for which the phone reports neither success nor failure. */
  silence: 30_000,
  /** The limit for the second attempt of a session or a link. */
  recovery: 10_000,
  /** The limit for an answer of the linked band, and the pause before it's asked again. */
  answer: 5000,
  askAgain: 1000,
  nextPage: 1500,
};
