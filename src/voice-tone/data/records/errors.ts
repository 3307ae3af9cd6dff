export class NetworkNotReachableError extends Error {
  /** Written out: a release bundle shortens those of classes. */
  override readonly name = 'NetworkNotReachableError';
}
