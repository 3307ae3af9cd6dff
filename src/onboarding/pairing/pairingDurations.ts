/** In milliseconds. Each is read when its wait begins, so a test or the preview may shorten it. */
export const pairingDurations = {
  /** Lets the list fill before it shows. */
  accessoryList: 2000,
  /** Gives a second band the time to turn up. */
  autoConnect: 3000,
  autoConnectInDebugBuild: 4000,
  scan: 30_000,
  /** The person may have to answer the phone's question first. */
  bond: 90_000,
  /** For a step of which the phone reports neither success nor failure. */
  silence: 30_000,
  /** For the second try of a session or a link. */
  recovery: 10_000,
  /** For one answer of the linked band, and before it is asked again. */
  answer: 5000,
  askAgain: 1000,
  nextPage: 1500,
};
