/** In milliseconds. Each is read when its wait begins, so a test or the preview may shorten it. */
export const setUpDurations = {
  /** Without any device. */
  search: 30_000,
  /** For a device that has the Wi-Fi's password: without a sign of it by then, it has joined. */
  knownDevice: 10_000,
  /** Gives a second device the time to turn up. */
  autoConnect: 5000,
  autoConnectInDebugBuild: 2000,
  /** For a call of the native module, and for a step of which it reports nothing. */
  silence: 15_000,
  /** Until the device has said which networks it sees. */
  connection: 30_000,
  /** Until the device is in the Wi-Fi. */
  joining: 60_000,
  /** For a cloud service's answer. */
  serviceAnswer: 15_000,
  /** Before the wake-up light's endpoint is asked for, or set, again. Five times at most. */
  wakeLightRetry: 1000,
  /** A success is seen before the next page comes. */
  nextPage: 1500,
};
