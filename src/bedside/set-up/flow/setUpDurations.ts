/**
 * Durations in milliseconds. Each is read when its wait begins, so a test or the preview can
 * shorten it.
 */
export const setUpDurations = {
  /** How long to search before giving up. */
  search: 30_000,
  /**
   * How long to look for a device that has the Wi-Fi's password. If it isn't found by then, it has
   * joined.
   */
  knownDevice: 10_000,
  /** How long to wait for a second device. */
  autoConnect: 5000,
  autoConnectInDebugBuild: 2000,
  /** The limit until the device has reported its networks. */
  connection: 30_000,
  /** The limit until the device has joined the Wi-Fi. */
  joining: 60_000,
  /** The limit for a cloud service's answer. */
  serviceAnswer: 15_000,
  /**
   * The pause before the wake-up light's endpoint is requested or set again. There are five
   * attempts at most.
   */
  wakeLightRetry: 1000,
  /** How long a success shows before the next page comes. */
  nextPage: 1500,
};
