export class NetworkNotReachableError extends Error {
  /** The name is written out, because a release bundle shortens those of classes. */
  override readonly name = 'NetworkNotReachableError';
}
